namespace Client;

/// <summary>Maneuver, skip and confirm, around the actions of the turn. What a click does is up to the listeners.</summary>
public sealed class PlayersPanelRightButtonsContent : Component
{
    private const float ButtonAnimationDuration = 0.35f;

    private static readonly Color DefaultManeuverButtonColor = Color.Hex("747090"), HydeManeuverIconColor = Color.Hex("59B859");

    private GameplayConfirmButton _confirmButton = null!;
    private OpacityGroup _maneuver = null!, _skip = null!;
    private SceneObject _maneuverButtonWarning = null!, _confirmButtonWarning = null!, _skipButtonWarning = null!;
    private Image _maneuverButtonColor = null!, _maneuverGlow = null!, _maneuverIcon = null!, _hydeIconGround = null!;
    private string? _confirmWarning;

    public event Action? OnManeuverButtonClicked, OnConfirmButtonClicked, OnSkipButtonClicked;

    public CustomInteractabilityButton_core ManeuverButton { get; private set; } = null!;
    public CustomInteractabilityButton_core SkipButton { get; private set; } = null!;
    public CustomInteractabilityButton_core ConfirmButton => _confirmButton.Button;
    public ConfirmButtonType ConfirmIcon => _confirmButton.IconSetter.CurrentIconType;

    /// <summary>From its first moment to the last in which it may be pressed: it fades away more slowly.</summary>
    public bool IsSkipOffered { get; private set; }

    public ConfirmButtonAnimationController AnimationController { get; private set; } = null!;

    internal ActionIndicatorsController Actions { get; private set; } = null!;
    internal HoldRing ConfirmRing { get; private set; } = null!;
    internal HoldRing SkipRing { get; private set; } = null!;

    public static PlayersPanelRightButtonsContent Build(SceneObject canvas) =>
        LowerCorner.Build(canvas, "Right Buttons", HudUi.BottomRight).Add<PlayersPanelRightButtonsContent>(content =>
        {
            content.Actions = ActionIndicatorsController.Build(content.Object);
            content.BuildConfirm();
            content.BuildSkip();
            content.BuildManeuver();
        });

    public void SetManeuverButtonVisible(bool visible) => _maneuver.FadeActive(visible, ButtonAnimationDuration);

    /// <param name="text">None hides the sign.</param>
    public void SetManeuverButtonWarning(string? text) => HudUi.Warn(_maneuverButtonWarning, text);

    public void SetConfirmButtonInteractable(bool interactable)
    {
        _confirmButton.CustomInteractable = interactable;
        SetConfirmButtonWarning(_confirmWarning);
    }

    /// <summary>The warning shows only while the button works.</summary>
    public void SetConfirmButtonWarning(string? text)
    {
        _confirmWarning = text;
        HudUi.Warn(_confirmButtonWarning, _confirmButton.CustomInteractable ? text : null);
    }

    public void SetConfirmButtonIcon(ConfirmButtonType type, bool animated) => _confirmButton.SetIcon(type, animated);

    public void SetRageValueOnConfirm(int rage) => _confirmButton.IconSetter.SetRageValue(rage);

    public void ShowAndPlaySwordsAnimation() => AnimationController.Play();

    public void StopAndDisableSwordsAnimation() => AnimationController.Stop();

    public void SetSkipButtonVisible(bool visible, bool animated)
    {
        IsSkipOffered = visible;
        _skip.FadeActive(visible, animated ? ButtonAnimationDuration : 0);
    }

    /// <inheritdoc cref="SetManeuverButtonWarning"/>
    public void SetSkipButtonWarning(string? text) => HudUi.Warn(_skipButtonWarning, text);

    /// <summary>A maneuver hurts Mr. Hyde, so his button looks different.</summary>
    public void RefreshManeuverButtonForMrHyde(JekyllAndHydePersonality personality)
    {
        var isHyde = personality == JekyllAndHydePersonality.Hyde;
        _maneuverButtonColor.Sprite = SpritesManager_core.GetSpriteFromUIAtlas(isHyde ? "jekyllhyde_maneuver_bg" : "button_color");
        _maneuverButtonColor.Color = isHyde ? Color.White : DefaultManeuverButtonColor;
        _hydeIconGround.Enabled = isHyde;
        _maneuverIcon.Color = isHyde ? HydeManeuverIconColor : Theme.Cream;
        ShowGlow(GlobalPrefs_core.Instance.ColorblindModeOn);
    }

    protected override void Created() => GlobalPrefs_core.Instance.OnColorblindModePrefsChanged += ShowGlow;

    protected override void Destroyed() => GlobalPrefs_core.Instance.OnColorblindModePrefsChanged -= ShowGlow;

    private void ShowGlow(bool isColorblind) =>
        _maneuverGlow.Color = _hydeIconGround.Enabled ? Colors.GetColor(Colors.Endangered) : Theme.Playable;

    private void BuildConfirm()
    {
        _confirmButton = GameplayConfirmButton.Build(Object, () => OnConfirmButtonClicked?.Invoke());
        AnimationController = ConfirmButtonAnimationController.Build(_confirmButton.Object);
        _confirmButtonWarning = HudUi.Warning(_confirmButton.Object, 22);
        var glyph = HudUi.Glyph(_confirmButton.Object, ActionType.Next, HudUi.BottomRight, 20, 20);
        _confirmButton.IconSetter.ShadeAlong(glyph);
        ConfirmRing = HoldRing.Build(glyph).Hidden();
    }

    private void BuildSkip()
    {
        _skip = HudUi.Group(Object, "Skip Place").Pin(right: 196, bottom: 114, width: 220, height: 56).FadedOut();
        SkipButton = Ui.Button(_skip.Object, "LKey_Skip Button", ButtonKind.Quiet, "fast-forward-button",
            () => OnSkipButtonClicked?.Invoke(), TextStyle.PanelName).Named("Skip").Stretch();
        _skipButtonWarning = HudUi.Warning(SkipButton.Object);
        SkipRing = HoldRing.Build(HudUi.Glyph(SkipButton.Object, ActionType.Next, HudUi.TopLeft, 2, 2));
    }

    private void BuildManeuver()
    {
        _maneuver = HudUi.Group(Object, "Maneuver Place").Pin(right: 196, bottom: 114, width: 220, height: 76).FadedOut();
        ManeuverButton = Ui.Pressable(_maneuver.Object, "Maneuver", () => OnManeuverButtonClicked?.Invoke(), button =>
        {
            var o = button.Stretch().Object;
            _maneuverGlow = Ui.Picture(o, "Glow", "glow", Color.White).Stretch(-Theme.ShadowMargin - 2);
            _maneuverButtonColor = Ui.Picture(o, "Face", SpritesManager_core.GetSpriteFromUIAtlas("button_color"));
            Ui.Picture(o, "Line", "frame", Theme.Cream.WithAlpha(0.6f)).Stretch(7);
            button.TargetGraphic = Ui.Picture(o, "Light", "button-face", Color.White).Stretch(4);
            _hydeIconGround = Ui.Picture(o, "Icon Ground", "disc-large", Theme.Ink).Pin(left: 13, width: 44, height: 44);
            _maneuverIcon = Ui.Icon(o, "ic_confirm_maneuver", 38).Pin(left: 16);
            Ui.Text(o, "LKey_Maneuver Button", TextStyle.PanelName).Pin(right: 18, width: 142, height: 34);
            _maneuverButtonWarning = HudUi.Warning(o);
            HudUi.Glyph(o, ActionType.SpecialAction02, HudUi.TopLeft, 2, 2);
        });
        RefreshManeuverButtonForMrHyde(JekyllAndHydePersonality.NoType);
    }
}
