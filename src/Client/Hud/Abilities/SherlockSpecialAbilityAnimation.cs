namespace Client;

/// <summary>Sherlock Holmes' cards can't be canceled: his icon flies out of his label to say so, and back.</summary>
public sealed class SherlockSpecialAbilityAnimation : Component
{
    private const float fadeTime = 0.6f, textFadeTime = 0.4f, iconDefaultSize = 200, TextHeight = -140, Blinks = 4;

    private static readonly Color Red = Color.Hex("D72A2E");

    private OpacityGroup mainMotion = null!, textContainerMotion = null!;
    private Rectangle iconToAnimate = null!, leftIcon = null!, rightIcon = null!;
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
            animation.leftIcon = leftIcon;
            animation.rightIcon = rightIcon;
            animation.mainMotion = o.Add<OpacityGroup>(group => group.BlocksPointer = false);
            animation.textContainerMotion = Ui.Panel(o, "Strip",
                strip => animation._text = Ui.Text(strip, "LKey_Cannot Be Canceled", TextStyle.WindowTitle).Stretch(Theme.Gap))
                .Pin(width: 400, height: 64).Add<OpacityGroup>();
            var icon = SceneObject.New("Icon", o).Pin(width: iconDefaultSize, height: iconDefaultSize);
            HudUi.Rays(icon, 1.7f * iconDefaultSize, HudUi.Gold);
            Ui.Picture(icon, "Sign", SpritesManager.GetHeroAbilitySprite(PlayerCharacterType.SherlockHolmesPlayer, true));
            icon.ToFirst();
            animation.iconToAnimate = icon.Rect!;
            o.SetActive(false);
        });

    public void Show(IconSource iconSource, Action? done)
    {
        _run?.Complete();
        Object.SetActive(true);
        var source = iconSource == IconSource.LeftPanel ? leftIcon : rightIcon;
        var (home, small) = (source.WorldCentre, new Vector3(source.Size.X / iconDefaultSize));
        iconToAnimate.Position = home;
        iconToAnimate.LocalScale = small;
        mainMotion.Alpha = 0;
        textContainerMotion.Alpha = 0;
        textContainerMotion.Rect!.AnchoredPosition = new Vector2(-iconDefaultSize, TextHeight);

        var run = new Sequence();
        Fly(0, Place.Position, Vector3.One, 1);
        run.Insert(fadeTime, Tweens.Fade(textContainerMotion, 1, textFadeTime))
            .Insert(fadeTime, Tweens.Anchored(textContainerMotion.Rect, new Vector2(0, TextHeight), textFadeTime).Ease(Ease.InOutCubic));
        for (var i = 0; i < Blinks; i++)
            run.Append(Tweens.Tint(_text, i % 2 == 0 ? Red : Color.White, textFadeTime));
        Fly(fadeTime + (Blinks + 2) * textFadeTime, home, small, 0);
        _run = run.OnComplete(() =>
        {
            Object.SetActive(false);
            done?.Invoke();
        });

        void Fly(float at, Vector3 position, Vector3 scale, float alpha) => run
            .Insert(at, Tweens.Position(iconToAnimate, position, fadeTime).Ease(Ease.InOutCubic))
            .Insert(at, Tweens.Scale(iconToAnimate, scale, fadeTime))
            .Insert(at, Tweens.Fade(mainMotion, alpha, fadeTime));
    }

    protected override void Destroyed() => _run?.Kill();
}
