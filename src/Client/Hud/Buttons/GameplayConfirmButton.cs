namespace Client;

/// <summary>The look of the round button that confirms a choice. It is green and has rays while it works.</summary>
public sealed class GameplayConfirmButton : Component
{
    private const float Size = 164, Inset = 94, RaysSize = 256;

    private static readonly Color DisableColor = Color.Hex("77777F");

    private readonly LastingUse _use = new();
    private OpacityGroup _rays = null!;
    private bool _looksUsable;

    public CustomInteractabilityButton_core Button { get; private set; } = null!;
    public ConfirmButtonIconSetter IconSetter { get; private set; } = null!;

    public bool CustomInteractable
    {
        get => Button.CustomInteractable;
        set => Button.CustomInteractable = value;
    }

    public static GameplayConfirmButton Build(SceneObject parent, Action clicked) => Ui.Pressable(parent, "Confirm", clicked, button =>
        button.Object.Add<GameplayConfirmButton>(view =>
        {
            var o = button.CentreFrom(HudUi.BottomRight, Inset, Inset, Size).Object;
            view.Button = button;
            // It lies over the panel of the actions, which must not shine through.
            o.Get<FadesOutOfUse>()!.Enabled = false;
            view._rays = HudUi.Group(parent, "Shine").CentreFrom(HudUi.BottomRight, Inset, Inset, Size).FadedOut();
            view._rays.Object.ToFirst();
            Ui.Picture(view._rays.Object, "Halo", "halo", Theme.Chosen.WithAlpha(0.6f)).Pin(width: RaysSize, height: RaysSize);
            HudUi.Rays(view._rays.Object, RaysSize, Theme.Chosen);
            var face = Ui.Picture(o, "Face", "button-round", Theme.Olive).Stretch(2);
            o.Add<TwoLooks>(looks => looks.When = () => view._looksUsable).Add(face, DisableColor, Theme.Olive);
            button.TargetGraphic = Ui.Picture(o, "Light", "disc-large", Color.White).Stretch(7);
            Ui.Picture(o, "Line", "ring-large", Theme.Cream.WithAlpha(0.6f)).Stretch(11);
            view.IconSetter = ConfirmButtonIconSetter.Build(o);
            view.CustomInteractable = false;
        })).Object.Get<GameplayConfirmButton>()!;

    public void SetIcon(ConfirmButtonType iconType, bool animating)
    {
        if (iconType != IconSetter.CurrentIconType)
            Button.Renew();
        IconSetter.SetIcon(iconType, animating);
    }

    protected override void AfterUpdates()
    {
        var looksUsable = _use.Follow(CustomInteractable);
        if (looksUsable == _looksUsable)
            return;
        _looksUsable = looksUsable;
        _rays.FadeActive(looksUsable, Theme.QuickFade);
        IconSetter.SetIconInteractable(looksUsable);
    }
}
