namespace Client;

/// <summary>What can stand before a hint: the icon of the ability that asks, or an hourglass while somebody else acts.</summary>
public abstract class TooltipControllerBase : Component
{
    private const float IconSize = 44, HourglassSize = 34, FlightTime = 1;

    protected HeroSpecialAbilityIcon? _specialAbilityIcon;
    protected SceneObject? _specialAbilityIconContainer, _waitAnimationContent;

    public void ShowCharacerAbilityIcon(PlayerCharacterType hero, bool visible, bool active)
    {
        if (_specialAbilityIcon is not { } icon)
            return;
        icon.Setup(hero, active);
        icon.Object.SetActive(visible);
        _specialAbilityIconContainer!.SetActive(true);
        _waitAnimationContent!.SetActive(false);
    }

    /// <summary>Lets the icon fly into its place from elsewhere on the screen.</summary>
    /// <param name="hero">Whose icon it is.</param>
    /// <param name="active">It shows lit.</param>
    /// <param name="from">In the world.</param>
    /// <param name="size">At the start, in units of the canvas.</param>
    public void ShowCharacerAbilityIconWithAnimation(PlayerCharacterType hero, bool active, Vector3 from, Vector2 size)
    {
        ShowCharacerAbilityIcon(hero, true, active);
        if (_specialAbilityIcon?.Rect is not { } icon)
            return;
        // It sets out from a banner, which lies above the hint.
        var layer = icon.Object.Get<Canvas>() ?? icon.Object.Add<Canvas>(canvas => canvas.Order = CanvasOrder.Banners + 1);
        // The place may still move while its hint opens, so the way is measured anew in each frame.
        FightLook.Glide(icon, 0, 1, FlightTime, share =>
        {
            icon.Position = Vector3.Lerp(from, _specialAbilityIconContainer!.Rect!.WorldCentre, share);
            icon.LocalScale = new Vector3(float.Lerp(size.X / IconSize, 1, share));
        }).Ease(Ease.InOutCubic).OnKill(() =>
        {
            layer.OwnOrder = false;
            icon.AnchoredPosition = default;
            icon.LocalScale = Vector3.One;
        });
        layer.OwnOrder = true;
    }

    public void ShowWaitAnimation() => _waitAnimationContent?.SetActive(true);

    /// <summary>Puts the places of the ability icon and of the hourglass into a row, before its text.</summary>
    protected void BuildSigns(SceneObject row)
    {
        _specialAbilityIconContainer = SceneObject.New("Ability", row).Size(IconSize, IconSize);
        _specialAbilityIcon = HeroSpecialAbilityIcon.Build(_specialAbilityIconContainer, IconSize);
        _waitAnimationContent = SceneObject.New("Wait", row).Size(HourglassSize, HourglassSize);
        Hourglass.Build(_waitAnimationContent, HourglassSize);
        HideSigns();
    }

    protected void HideSigns()
    {
        _specialAbilityIconContainer?.SetActive(false);
        _waitAnimationContent?.SetActive(false);
    }
}
