namespace Client;

/// <summary>What the confirm button shows: an icon, an hourglass while somebody else acts, or the rage that will be spent.</summary>
public sealed class ConfirmButtonIconSetter : Component
{
    private const float AnimationDuration = 1, IconSize = 74, IconHeight = 14, DisabledAlpha = 0.45f;

    private Image _icon = null!;
    private SceneObject _hourglassAnimation = null!;
    private TwoLooks _shade = null!;
    private bool _isInteractable;
    private ConfirmButtonRageComponent _confirmButtonRageComponent = null!;
    private Label _caption = null!, _skipCaption = null!;
    private Tween? _change, _pause;
    private ConfirmButtonType _shown;

    /// <summary>What was set last. An hourglass appears a moment later.</summary>
    public ConfirmButtonType CurrentIconType { get; private set; }

    public static ConfirmButtonIconSetter Build(SceneObject parent) => SceneObject.New<ConfirmButtonIconSetter>("Icon", parent, setter =>
    {
        var o = setter.Object;
        o.Rect!.Stretch();
        var caption = TextStyle.GameButton with { Size = 19 };
        setter._icon = Ui.Icon(o, "ic_confirm_check", IconSize).Pin(y: IconHeight);
        setter._hourglassAnimation = Hourglass.Build(o, IconSize).Object;
        setter._confirmButtonRageComponent = ConfirmButtonRageComponent.Build(o).Pin(y: IconHeight - 8);
        setter._caption = Ui.Text(o, "LKey_Confirm", caption).Pin(y: -38, width: 116, height: 28);
        setter._skipCaption = Ui.Text(o, "LKey_Skip Button", caption).Pin(y: -38, width: 116, height: 28);
        setter._shade = o.Add<TwoLooks>(looks => looks.When = () => setter._isInteractable);
        setter.Shade(o).Stretch(5);
        setter.SetIcon(ConfirmButtonType.Check, false);
    });

    public void SetIcon(ConfirmButtonType iconType, bool animating)
    {
        if (iconType == CurrentIconType)
            return;
        CurrentIconType = iconType;
        _pause?.Kill();
        if (animating && iconType == ConfirmButtonType.Wait)
            _pause = Tweens.Timer(Theme.Moment, () => Show(iconType, animating), this);
        else
            Show(iconType, animating);
    }

    public void SetRageValue(int rage)
    {
        SetIcon(ConfirmButtonType.Rage, false);
        _confirmButtonRageComponent.SetRage(rage);
    }

    /// <summary>Out of use it goes dark, and not at once: it may be in use again a moment later.</summary>
    public void SetIconInteractable(bool interactable) => _isInteractable = interactable;

    /// <summary>The picture of the gamepad's button goes dark together with the icon.</summary>
    internal void ShadeAlong(SceneObject glyph) => Shade(glyph);

    private void Show(ConfirmButtonType iconType, bool animating)
    {
        if (iconType == _shown)
            return;
        var fadesOut = _icon.Object.ActiveSelf && _shown != ConfirmButtonType.Rage;
        _shown = iconType;
        _change?.Kill();
        var waits = iconType == ConfirmButtonType.Wait;
        _hourglassAnimation.SetActive(waits);
        _icon.Object.SetActive(!waits);
        _confirmButtonRageComponent.Object.SetActive(iconType == ConfirmButtonType.Rage);
        _caption.Object.SetActive(!waits && iconType != ConfirmButtonType.Replay);
        _skipCaption.Object.SetActive(iconType == ConfirmButtonType.Replay);
        if (waits)
            return;

        var sprite = SpritesManager_core.GetSpriteFromUIAtlas($"ic_confirm_{iconType}".ToLowerInvariant());
        _change = new Sequence()
            .Append(Tweens.Alpha(_icon, 0, fadesOut ? AnimationDuration / 2 : 0).OnComplete(() => _icon.Sprite = sprite))
            .Append(Tweens.Alpha(_icon, 1, AnimationDuration / 2));
        if (!animating)
            _change.Complete();
    }

    private Image Shade(SceneObject o)
    {
        var dark = Theme.Ink.WithAlpha(DisabledAlpha);
        var shade = Ui.Picture(o, "Overlay", "disc-large", dark);
        _shade.Add(shade, dark, dark.WithAlpha(0));
        return shade;
    }
}
