namespace Spare;

/// <summary>Draws the eye to a card: rays behind it, a gleam over its text, and brackets around one of its effects.</summary>
public sealed class CardViewAnimator : Component
{
    private const float behindCardRaysTotalAngle = -120, behindCardRaysFadeTime = 0.3f, behindCardRaysActiveTime = 0.4f;
    private const float descriptionRayAniationTime = 0.2f, descriptionBracketAniationTime = 0.15f, descriptionRayOffset = 230;

    private Image behindCardRays = null!, descriptionRay = null!;
    private CardBracketsAnimator bracketsAnimator = null!;
    private CardDescriptionView cardDescriptionView = null!;
    private CardDescriptionElement? actualSelectedElement;

    private static float TimeScale => AnimationsController.AnimationTimeScale;

    public static CardViewAnimator Build(CardView card) => card.Object.Add<CardViewAnimator>(animator =>
    {
        animator.cardDescriptionView = card.GetCardDescriptionView();
        animator.behindCardRays = Ui.Picture(card.Object, "Rays", "sunburst", Theme.Gold).Pin(width: 860, height: 860).Hidden();
        animator.behindCardRays.Object.ToFirst();
        var window = Ui.Area(animator.cardDescriptionView.Object, "Gleam Window", area => area.Add<RectMask>());
        animator.descriptionRay = CardParts.Part(window, "Gleam", "glow", Theme.Cream).Pin(width: 140, height: 400).Hidden();
        animator.bracketsAnimator = CardBracketsAnimator.Build(animator.cardDescriptionView.Object);
    });

    public void AnimateBehindCardRays(Action? done) =>
        Play(behindCardRays, behindCardRaysActiveTime + 2 * behindCardRaysFadeTime, done, way =>
    {
        var fadeShare = behindCardRaysFadeTime / (behindCardRaysActiveTime + 2 * behindCardRaysFadeTime);
        behindCardRays.Color = Theme.Gold.WithAlpha(MathF.Min(1, MathF.Min(way, 1 - way) / fadeShare));
        behindCardRays.Place.LocalAngles = new Vector3(0, 0, behindCardRaysTotalAngle * way);
    });

    public void AnimateDescriptionRay(Action? done) => Play(descriptionRay, descriptionRayAniationTime, done,
        way => descriptionRay.Rect!.AnchoredPosition = new Vector2((2 * way - 1) * descriptionRayOffset, 0));

    /// <summary>The brackets go to the first effect of this kind, and hide when there is none.</summary>
    public void AnimateBracketsToType(DescriptionElementType type, Color color, Action? done)
    {
        var (old, line) =
            (actualSelectedElement, type == DescriptionElementType.None ? null : cardDescriptionView.GetCardDescriptionElementType(type));
        actualSelectedElement = line;
        if (line == old)
        {
            done?.Invoke();
            return;
        }

        old?.SetColor(Color.White, animate: line is not null);
        line?.SetColor(color, animate: old is not null);
        if (line is null)
        {
            bracketsAnimator.AnimateHide(done);
            return;
        }

        bracketsAnimator.StopAllAlinations();
        bracketsAnimator.SetColor(color, animated: old is not null);
        var brackets = bracketsAnimator.Rect!;
        var start = brackets.AnchoredPosition;
        brackets.CopyFrom(line.Rect!);
        if (old is null)
        {
            bracketsAnimator.AnimateShow(done);
            return;
        }

        brackets.AnchoredPosition = start;
        Tweens.Anchored(brackets, line.Rect!.AnchoredPosition, descriptionBracketAniationTime * TimeScale).Ease(Ease.Linear);
        bracketsAnimator.AnimateUnlock(() => bracketsAnimator.AnimateLock(done));
    }

    private void Play(Image picture, float seconds, Action? done, Action<float> show)
    {
        if (!IsOn)
        {
            done?.Invoke();
            return;
        }

        show(0);
        picture.Object.SetActive(true);
        Tweens.To(() => 0, show, 1, seconds * TimeScale, picture).Ease(Ease.Linear).OnComplete(() =>
        {
            picture.Object.SetActive(false);
            done?.Invoke();
        });
    }
}
