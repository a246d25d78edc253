namespace Client;

/// <summary>Gives the ground another sky while its window is open: a hero's own, or a darker one.</summary>
public sealed class WindowSky : Component
{
    private PlayerCharacterType _hero;

    public float Brightness { get; set; } = 1;

    private MenuGround? Ground => field ??= Object.GetInParents<Canvas>(inactive: true)?.Object.GetInChildren<MenuGround>(inactive: true);

    public void Show(PlayerCharacterType hero)
    {
        _hero = hero;
        if (IsOn)
            Ground?.ShowSky(hero, Brightness);
    }

    protected override void BecameActive() => Show(_hero);

    protected override void BecameInactive() => Ground?.ShowSky(PlayerCharacterType.Invalid, 1);
}
