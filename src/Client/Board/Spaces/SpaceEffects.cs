/*
 * Holds the particle effects of one space and switches them on and off for its view. The Set
 * methods take flags for what should be seen and make an effect only when it must be shown; after
 * that it is kept and merely hidden. ShowHovered and Recolor change effects that already exist, so
 * ShowHovered has to follow SetSelected to reach an effect made there.
 */
namespace Client;

/// <summary>The small effects of a space. Each is made when it is first needed.</summary>
internal sealed class SpaceEffects(SceneObject space)
{
    /// <summary>
    /// Yellow is read once, when the type is initialized, and shared by all spaces.
    /// </summary>
    private static readonly Color Ember = Color.Bytes(253, 13, 4), White = Color.White, Yellow = Colors.GetColor(Colors.Selected);

    private Particles? _endangeredHover, _availableHover, _endangeredSelected, _availableSelected;
    private Particles? _basicSelectedSmoke, _endangeredSelectedSparks, _healingParticles, _holyAvailable, _holySelected;

    /// <summary>
    /// Reading one of these properties makes the effect if it is missing. Code that only wants to
    /// know whether it exists must look at the field.
    /// </summary>
    public Particles EndangeredHover =>
        _endangeredHover ??= Make("Endangered Hover", "particle_drop", 5, 0.9f, 0.22f, Colors.GetColor(Colors.Endangered));
    public Particles AvailableHover => _availableHover ??= Make("Available Hover", "particle_glow", 7, 0.8f, 0.2f, Yellow);
    public Particles EndangeredSelected => _endangeredSelected ??= Make("Endangered Selected", "particle_glow", 16, 2.2f, 0.6f, Yellow);
    public Particles AvailableSelected => _availableSelected ??= Make("Available Selected", "particle_spark", 8, 2.1f, 0.24f, Yellow);
    public Particles BasicSelectedSmoke =>
        _basicSelectedSmoke ??= Make("Selected Smoke", "particle_smoke", 4, 1.3f, 0.5f, Yellow, p => p.Colors = Smoke(Yellow));
    public Particles EndangeredSelectedSparks =>
        _endangeredSelectedSparks ??= Make("Endangered Sparks", "particle_chip", 12, 2.4f, 0.2f, Ember);
    public Particles HolyAvailable =>
        _holyAvailable ??= Make("Holy Available", "particle_spark", 6, 1.4f, 0.2f, Theme.Playable);
    public Particles HolySelected => _holySelected ??= Make("Holy Selected", "particle_spark", 9, 1.6f, 0.24f, Yellow);

    /// <summary>
    /// One burst instead of a steady stream: the rate is 0 and Loop is off. The caller has to
    /// activate the object, play it and hide it again.
    /// </summary>
    public Particles Healing => _healingParticles ??= Make("Healing", "particle_spark", 0, 2, 0.3f, Theme.Playable, p =>
    {
        p.Burst = 26;
        p.Loop = false;
        p.Duration = 0.4f;
        p.Lifetime = 1.1f;
    });

    /// <summary>Shows or hides an effect without making one only to hide it.</summary>
    private static void Set(Particles? existing, Func<Particles> effect, bool visible)
    {
        // The property is passed as a function so that it is not read, and nothing is made, when a
        // missing effect should be hidden.
        if (visible || existing is not null)
            (existing ?? effect()).Object.SetActive(visible);
    }

    /// <summary>
    /// Endangered comes first here but second in SetSelected. Both are plain flags, so the compiler
    /// will not notice a swap.
    /// </summary>
    public void SetHover(bool endangered, bool available)
    {
        Set(_endangeredHover, () => EndangeredHover, endangered);
        Set(_availableHover, () => AvailableHover, available);
    }

    public void SetSelected(bool available, bool endangered)
    {
        Set(_availableSelected, () => AvailableSelected, available);
        Set(_basicSelectedSmoke, () => BasicSelectedSmoke, available);
        Set(_endangeredSelected, () => EndangeredSelected, endangered);
        Set(_endangeredSelectedSparks, () => EndangeredSelectedSparks, endangered);
    }

    public void SetHoly(bool available, bool selected)
    {
        Set(_holyAvailable, () => HolyAvailable, available);
        Set(_holySelected, () => HolySelected, selected);
    }

    /// <summary>What whirls quicker and whiter under the pointer.</summary>
    public void ShowHovered(bool hovered)
    {
        // Null means that the space has not yet been selected in this way, and there is nothing to
        // change.
        if (_basicSelectedSmoke is { } smoke)
        {
            // Turn(5) is about 286 degrees; without the pointer the smoke does not spin at all.
            smoke.Spin = Turn(hovered ? 5 : 0);
            smoke.Colors = Smoke(hovered ? White : Yellow);
        }

        if (_endangeredSelected is { } selected)
        {
            selected.Spin = Turn(hovered ? 5 : 0);
            // Replaces the plain gradient from Make, also when called with false. The color runs
            // to Ember while the opacity peaks at about 0.35, late in the particle's life.
            selected.Colors =
                new Gradient([(0, hovered ? White : Yellow), (1, Ember)], [(0, 0), (0.5f, 70 / 255f), (0.785f, 88 / 255f), (1, 0)]);
        }

        // The sparks keep turning without the pointer, at about 57 degrees, and at twice that
        // under it.
        if (_endangeredSelectedSparks is { } sparks)
            sparks.Spin = Turn(hovered ? 2 : 1);
    }

    /// <summary>The color of what can be entered has changed.</summary>
    public void Recolor()
    {
        // These two are the effects made with Theme.Playable. One that does not exist yet is left
        // alone and takes the color of the moment when it is made.
        _holyAvailable?.Colors = Flash(Theme.Playable);
        _healingParticles?.Colors = Flash(Theme.Playable);
    }

    /// <summary>
    /// One color throughout; only the opacity moves, from 0 up to 0.9 at 15 percent of the way and
    /// back to 0.
    /// </summary>
    private static Gradient Flash(Color color) => new([(0, color), (1, color)], [(0, 0), (0.15f, 0.9f), (1, 0)]);

    // Thin enough to read the space through it.
    private static Gradient Smoke(Color tone) => new([(0, tone), (1, tone)], [(0, 0), (0.3f, 0.3f), (0.5f, 35 / 255f), (1, 0)]);

    /// <summary>
    /// From radians to degrees.
    /// </summary>
    private static float Turn(float speed) => speed * 180 / MathF.PI;

    private Particles Make(string name, string sprite, float rate, float speed, float size, Color color,
        Action<Particles>? configure = null) =>
        SceneObject.New<Particles>(name, space, effect =>
        {
            // Starts hidden, so whoever asks for an effect must also activate it.
            effect.Hidden().Place.LocalPosition = new Vector3(0, 0.2f, 0);
            effect.Rate = rate;
            effect.Loop = true;
            effect.Lifetime = 1.1f;
            effect.Speed = speed;
            effect.Size = size;
            effect.Sprite = Resources.Sprite("Board", sprite);
            effect.Colors = Flash(color);
            // Runs last, so that it can override the values set above, as Healing does with Loop
            // and Lifetime.
            configure?.Invoke(effect);
        });
}
