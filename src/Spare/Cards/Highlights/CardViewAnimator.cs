/*
 * Runs three separate highlights on a card: turning rays, a gleam that crosses the description,
 * and brackets that mark one description element. Build must be used to add the component, since
 * the pictures and the brackets are set only there. Rays and gleam both go through Play, which
 * drives a share from 0 to 1 and hides the picture at the end. The brackets instead depend on the
 * element remembered from the last call, which decides whether they appear, slide or hide.
 */
namespace Spare;

/// <summary>Draws the eye to a card: rays behind it, a gleam over its text, and brackets around one of its effects.</summary>
public sealed class CardViewAnimator : Component
{
    private const float BehindCardRaysTotalAngle = -120, BehindCardRaysFadeTime = 0.3f, BehindCardRaysActiveTime = 0.4f;
    private const float DescriptionRayAnimationTime = 0.2f, DescriptionBracketAnimationTime = 0.15f, DescriptionRayOffset = 230;

    private Image _behindCardRays = null!, _descriptionRay = null!;
    private CardBracketsAnimator _bracketsAnimator = null!;
    private CardDescriptionView _cardDescriptionView = null!;
    private CardDescriptionElement? _actualSelectedElement;

    private static float TimeScale => AnimationsController.AnimationTimeScale;

    public static CardViewAnimator Build(CardView card) => card.Object.Add<CardViewAnimator>(animator =>
    {
        animator._cardDescriptionView = card.GetCardDescriptionView();
        animator._behindCardRays = Ui.Picture(card.Object, "Rays", "sunburst", Theme.Gold).Pin(width: 860, height: 860).Hidden();
        animator._behindCardRays.Object.ToFirst();
        // The mask cuts the gleam off where it passes the edges of the description.
        var window = Ui.Area(animator._cardDescriptionView.Object, "Gleam Window", area => area.Add<RectMask>());
        animator._descriptionRay = CardParts.Part(window, "Gleam", "glow", Theme.Cream).Pin(width: 140, height: 400).Hidden();
        animator._bracketsAnimator = CardBracketsAnimator.Build(animator._cardDescriptionView.Object);
    });

    public void AnimateBehindCardRays(Action? done) =>
        Play(_behindCardRays, BehindCardRaysActiveTime + 2 * BehindCardRaysFadeTime, done, way =>
    {
        // The run lasts 0.4 + 2 * 0.3 = 1 before scaling, so each fade takes a share of 0.3. At
        // way 0.15 or 0.85 the alpha is 0.15 / 0.3 = 0.5, and from 0.3 to 0.7 it stays at 1.
        var fadeShare = BehindCardRaysFadeTime / (BehindCardRaysActiveTime + 2 * BehindCardRaysFadeTime);
        _behindCardRays.Color = Theme.Gold.WithAlpha(MathF.Min(1, MathF.Min(way, 1 - way) / fadeShare));
        _behindCardRays.Place.LocalAngles = new Vector3(0, 0, BehindCardRaysTotalAngle * way);
    });

    public void AnimateDescriptionRay(Action? done) => Play(_descriptionRay, DescriptionRayAnimationTime, done,
        way => _descriptionRay.Rect!.AnchoredPosition = new Vector2((2 * way - 1) * DescriptionRayOffset, 0));

    /// <summary>The brackets go to the first effect of this kind, and hide when there is none.</summary>
    public void AnimateBracketsToType(DescriptionElementType type, Color color, Action? done)
    {
        var (old, line) =
            (_actualSelectedElement, type == DescriptionElementType.None ? null : _cardDescriptionView.GetCardDescriptionElementType(type));
        _actualSelectedElement = line;
        if (line == old)
        {
            done?.Invoke();
            return;
        }

        // The colors blend only when the brackets pass from one element to another; when they
        // first appear or hide, the change is immediate.
        old?.SetColor(Color.White, animate: line is not null);
        line?.SetColor(color, animate: old is not null);
        if (line is null)
        {
            _bracketsAnimator.AnimateHide(done);
            return;
        }

        _bracketsAnimator.StopAllAlinations();
        _bracketsAnimator.SetColor(color, animated: old is not null);
        var brackets = _bracketsAnimator.Rect!;
        // CopyFrom also moves the brackets, so their present position is kept here and put back
        // below. They then have the new element's size at once, while only the position slides.
        var start = brackets.AnchoredPosition;
        brackets.CopyFrom(line.Rect!);
        if (old is null)
        {
            _bracketsAnimator.AnimateShow(done);
            return;
        }

        brackets.AnchoredPosition = start;
        Tweens.Anchored(brackets, line.Rect!.AnchoredPosition, DescriptionBracketAnimationTime * TimeScale).Ease(Ease.Linear);
        _bracketsAnimator.AnimateUnlock(() => _bracketsAnimator.AnimateLock(done));
    }

    private void Play(Image picture, float seconds, Action? done, Action<float> show)
    {
        if (!IsOn)
        {
            done?.Invoke();
            return;
        }

        // The first look is set before the picture is switched on, or the end of its last run
        // would show for a moment.
        show(0);
        picture.Object.SetActive(true);
        Tweens.To(() => 0, show, 1, seconds * TimeScale, picture).Ease(Ease.Linear).OnComplete(() =>
        {
            picture.Object.SetActive(false);
            done?.Invoke();
        });
    }
}
