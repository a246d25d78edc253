namespace Client;

/// <summary>What the confirm button shows: an icon, an hourglass while somebody else acts, or the rage that will be spent.</summary>
public sealed class ConfirmButtonIconSetter : Component
{
    private const float animationDuration = 1, IconSize = 74, IconHeight = 14, disabledAlpha = 0.45f;

    private Image icon = null!;
    private SceneObject hourglassAnimation = null!, disableBackground = null!;
    private SceneObject? gamepadDisableBackground;
    private ConfirmButtonRageComponent confirmButtonRageComponent = null!;
    private Label _caption = null!, _skipCaption = null!;
    private Tween? _change;

    public ConfirmButtonType CurrentIconType { get; private set; }

    public static ConfirmButtonIconSetter Build(SceneObject parent) => SceneObject.New<ConfirmButtonIconSetter>("Icon", parent, setter =>
    {
        var o = setter.Object;
        o.Rect!.Stretch();
        var caption = TextStyle.GameButton with { Size = 19 };
        setter.icon = Ui.Icon(o, "ic_confirm_check", IconSize).Pin(y: IconHeight);
        setter.hourglassAnimation = Hourglass.Build(o, IconSize).Object;
        setter.confirmButtonRageComponent = ConfirmButtonRageComponent.Build(o).Pin(y: IconHeight - 8);
        setter._caption = Ui.Text(o, "LKey_Confirm", caption).Pin(y: -38, width: 116, height: 28);
        setter._skipCaption = Ui.Text(o, "LKey_Skip Button", caption).Pin(y: -38, width: 116, height: 28);
        setter.disableBackground = Shade(o).Stretch(5);
        setter.SetIcon(ConfirmButtonType.Check, false);
    });

    public void SetIcon(ConfirmButtonType iconType, bool animating)
    {
        if (iconType == CurrentIconType)
            return;
        var fadesOut = icon.Object.ActiveSelf && CurrentIconType != ConfirmButtonType.Rage;
        CurrentIconType = iconType;
        _change?.Kill();
        var waits = iconType == ConfirmButtonType.Wait;
        hourglassAnimation.SetActive(waits);
        icon.Object.SetActive(!waits);
        confirmButtonRageComponent.Object.SetActive(iconType == ConfirmButtonType.Rage);
        _caption.Object.SetActive(!waits && iconType != ConfirmButtonType.Replay);
        _skipCaption.Object.SetActive(iconType == ConfirmButtonType.Replay);
        if (waits)
            return;

        var sprite = SpritesManager_core.GetSpriteFromUIAtlas($"ic_confirm_{iconType}".ToLowerInvariant());
        _change = new Sequence()
            .Append(Tweens.Alpha(icon, 0, fadesOut ? animationDuration / 2 : 0).OnComplete(() => icon.Sprite = sprite))
            .Append(Tweens.Alpha(icon, 1, animationDuration / 2));
        if (!animating)
            _change.Complete();
    }

    public void SetRageValue(int rage)
    {
        SetIcon(ConfirmButtonType.Rage, false);
        confirmButtonRageComponent.SetRage(rage);
    }

    public void SetIconInteractable(bool interactable)
    {
        disableBackground.SetActive(!interactable);
        gamepadDisableBackground?.SetActive(!interactable);
    }

    /// <summary>The picture of the gamepad's button goes dark together with the icon.</summary>
    internal void ShadeAlong(SceneObject glyph)
    {
        gamepadDisableBackground = Shade(glyph);
        gamepadDisableBackground.SetActive(disableBackground.ActiveSelf);
    }

    private static SceneObject Shade(SceneObject o) => Ui.Picture(o, "Overlay", "disc-large", Theme.Ink.WithAlpha(disabledAlpha)).Object;
}
