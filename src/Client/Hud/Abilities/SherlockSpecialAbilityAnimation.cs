/*
 * Flies Sherlock's icon from a label's ability icon to the middle, slides in a text strip that
 * blinks, and flies the icon back. Build keeps the two source icons and leaves the object
 * inactive; Show reads the chosen icon's place and size at that moment and lays everything out on
 * one sequence of 3.6 seconds. The outer opacity group holds icon and strip, so the flight back
 * also fades the text.
 */
namespace Client;

/// <summary>Sherlock Holmes' cards can't be canceled: his icon flies out of his label to say so, and back.</summary>
public sealed class SherlockSpecialAbilityAnimation : Component
{
    private const float FadeTime = 0.6f, TextFadeTime = 0.4f, IconDefaultSize = 200, TextHeight = -140, Blinks = 4;

    private static readonly Color Red = Color.Hex("D72A2E");

    private OpacityGroup _mainMotion = null!, _textContainerMotion = null!;
    private Rectangle _iconToAnimate = null!, _leftIcon = null!, _rightIcon = null!;
    private Label _text = null!;
    private Tween? _run;

    public enum IconSource { Invalid, LeftPanel, RightPanel }

    /// <param name="parent">It plays in its middle.</param>
    /// <param name="leftIcon">The ability icon of the left label.</param>
    /// <param name="rightIcon">That of the right one.</param>
    public static SherlockSpecialAbilityAnimation Build(SceneObject parent, Rectangle leftIcon, Rectangle rightIcon) =>
        SceneObject.New<SherlockSpecialAbilityAnimation>("Sherlock Holmes", parent, animation =>
        {
            var o = animation.Pin(y: 120, width: 0, height: 0).Object;
            animation._leftIcon = leftIcon;
            animation._rightIcon = rightIcon;
            animation._mainMotion = o.Add<OpacityGroup>(group => group.BlocksPointer = false);
            animation._textContainerMotion = Ui.Panel(o, "Strip",
                strip => animation._text = Ui.Text(strip, "LKey_Cannot Be Canceled", TextStyle.WindowTitle).Stretch(Theme.Gap))
                .Pin(width: 400, height: 64).Add<OpacityGroup>();
            var icon = SceneObject.New("Icon", o).Pin(width: IconDefaultSize, height: IconDefaultSize);
            HudUi.Rays(icon, 1.7f * IconDefaultSize, HudUi.Gold);
            Ui.Picture(icon, "Sign", SpritesManager.GetHeroAbilitySprite(PlayerCharacterType.SherlockHolmesPlayer, true));
            icon.ToFirst();
            animation._iconToAnimate = icon.Rect!;
            o.SetActive(false);
        });

    public void Show(IconSource iconSource, Action? done)
    {
        // Completed before the object is switched on, because the end of a run switches it off.
        _run?.Complete();
        Object.SetActive(true);
        // Anything but LeftPanel takes the right icon.
        var source = iconSource == IconSource.LeftPanel ? _leftIcon : _rightIcon;
        // The scale makes the big icon as wide as its source: a source 50 wide gives 50 / 200 =
        // 0.25.
        var (home, small) = (source.WorldCentre, new Vector3(source.Size.X / IconDefaultSize));
        _iconToAnimate.Position = home;
        _iconToAnimate.LocalScale = small;
        _mainMotion.Alpha = 0;
        _textContainerMotion.Alpha = 0;
        _textContainerMotion.Rect!.AnchoredPosition = new Vector2(-IconDefaultSize, TextHeight);

        var run = new Sequence();
        Fly(0, Place.Position, Vector3.One, 1);
        run.Insert(FadeTime, Tweens.Fade(_textContainerMotion, 1, TextFadeTime))
            .Insert(FadeTime, Tweens.Anchored(_textContainerMotion.Rect, new Vector2(0, TextHeight), TextFadeTime).Ease(Ease.InOutCubic));
        // Append starts at the present end of the sequence, so the blinks run from 1.0 to 2.6 s.
        // They must be added before the flight back is inserted, or they would follow it. Red and
        // white alternate, and the even number of blinks leaves the text white for the next run.
        for (var i = 0; i < Blinks; i++)
            run.Append(Tweens.Tint(_text, i % 2 == 0 ? Red : Color.White, TextFadeTime));
        // Starts at 0.6 + 6 * 0.4 = 3.0 s: one step for the text's entry, four for the blinks and
        // one of rest.
        Fly(FadeTime + (Blinks + 2) * TextFadeTime, home, small, 0);
        _run = run.OnComplete(() =>
        {
            Object.SetActive(false);
            done?.Invoke();
        });

        // Moves, scales and fades together over FadeTime, starting at the given second of the
        // sequence.
        void Fly(float at, Vector3 position, Vector3 scale, float alpha) => run
            .Insert(at, Tweens.Position(_iconToAnimate, position, FadeTime).Ease(Ease.InOutCubic))
            .Insert(at, Tweens.Scale(_iconToAnimate, scale, FadeTime))
            .Insert(at, Tweens.Fade(_mainMotion, alpha, FadeTime));
    }

    /// <summary>
    /// A killed run no longer touches the destroyed objects.
    /// </summary>
    protected override void Destroyed() => _run?.Kill();
}
