namespace Client.Board;

/// <summary>The small effects of a space. Each is made when it is first needed.</summary>
internal sealed class SpaceEffects(SceneObject space)
{
    private static readonly Color ember = Color.Bytes(253, 13, 4), white = Color.White, yellow = Colors.GetColor(Colors.Selected);

    private Particles? endangeredHover, availableHover, endangeredSelected, availableSelected;
    private Particles? basicSelectedSmoke, endangeredSelectedSparks, healingParticles, holyAvailable, holySelected;

    public Particles EndangeredHover => endangeredHover ??= Make("Endangered Hover", "particle_drop", 5, 0.9f, 0.22f, Colors.GetColor(Colors.Endangered));
    public Particles AvailableHover => availableHover ??= Make("Available Hover", "particle_glow", 7, 0.8f, 0.2f, yellow);
    public Particles EndangeredSelected => endangeredSelected ??= Make("Endangered Selected", "particle_glow", 16, 2.2f, 0.6f, yellow);
    public Particles AvailableSelected => availableSelected ??= Make("Available Selected", "particle_spark", 8, 2.1f, 0.24f, yellow);
    public Particles BasicSelectedSmoke => basicSelectedSmoke ??= Make("Selected Smoke", "particle_smoke", 4, 1.3f, 0.5f, yellow, p => p.Colors = Smoke(yellow));
    public Particles EndangeredSelectedSparks => endangeredSelectedSparks ??= Make("Endangered Sparks", "particle_chip", 12, 2.4f, 0.2f, ember);
    public Particles HolyAvailable => holyAvailable ??= Make("Holy Available", "particle_spark", 6, 1.4f, 0.2f, Colors.GetColor(Colors.Available));
    public Particles HolySelected => holySelected ??= Make("Holy Selected", "particle_spark", 9, 1.6f, 0.24f, yellow);

    public Particles Healing => healingParticles ??= Make("Healing", "particle_spark", 0, 2, 0.3f, Colors.GetColor(Colors.Available), p =>
        (p.Burst, p.Loop, p.Duration, p.Lifetime) = (26, false, 0.4f, 1.1f));

    /// <summary>Shows or hides an effect without making one only to hide it.</summary>
    public static void Set(Particles? existing, Func<Particles> effect, bool visible)
    {
        if (visible || existing is not null)
            (existing ?? effect()).Object.SetActive(visible);
    }

    public void SetHover(bool endangered, bool available)
    {
        Set(endangeredHover, () => EndangeredHover, endangered);
        Set(availableHover, () => AvailableHover, available);
    }

    public void SetSelected(bool available, bool endangered)
    {
        Set(availableSelected, () => AvailableSelected, available);
        Set(basicSelectedSmoke, () => BasicSelectedSmoke, available);
        Set(endangeredSelected, () => EndangeredSelected, endangered);
        Set(endangeredSelectedSparks, () => EndangeredSelectedSparks, endangered);
    }

    public void SetHoly(bool available, bool selected)
    {
        Set(holyAvailable, () => HolyAvailable, available);
        Set(holySelected, () => HolySelected, selected);
    }

    /// <summary>What whirls quicker and whiter under the pointer.</summary>
    public void ShowHovered(bool hovered)
    {
        if (basicSelectedSmoke is { } smoke)
        {
            smoke.Spin = Turn(hovered ? 5 : 0);
            smoke.Colors = Smoke(hovered ? white : yellow);
        }

        if (endangeredSelected is { } selected)
        {
            selected.Spin = Turn(hovered ? 5 : 0);
            selected.Colors = new Gradient([(0, hovered ? white : yellow), (1, ember)], [(0, 0), (0.5f, 70 / 255f), (0.785f, 88 / 255f), (1, 0)]);
        }

        if (endangeredSelectedSparks is { } sparks)
            sparks.Spin = Turn(hovered ? 2 : 1);
    }

    // Thin enough to read the space through it.
    private static Gradient Smoke(Color tone) => new([(0, tone), (1, tone)], [(0, 0), (0.3f, 0.3f), (0.5f, 35 / 255f), (1, 0)]);

    private static float Turn(float speed) => speed * 180 / MathF.PI;

    private Particles Make(string name, string sprite, float rate, float speed, float size, Color color, Action<Particles>? configure = null)
    {
        Particles effect = null!;
        SceneObject.New(name, space, o =>
        {
            o.Place.LocalPosition = new Vector3(0, 0.2f, 0);
            effect = o.Add<Particles>(p =>
            {
                (p.Rate, p.Loop, p.Lifetime, p.Speed, p.Size, p.Sprite) = (rate, true, 1.1f, speed, size, Resources.Sprite("Board", sprite));
                p.Colors = new Gradient([(0, color), (1, color)], [(0, 0), (0.15f, 0.9f), (1, 0)]);
                configure?.Invoke(p);
            });
            o.SetActive(false);
        });
        return effect;
    }
}
