using Engine.Platform;

namespace Engine;

/// <summary>
/// The one fixed set of lights: a warm key light from the upper left and the front, a cool fill from the right, a warm rim from behind.
/// </summary>
public sealed class Light
{
    public Color Ambient { get; set; } = new(0.34f, 0.36f, 0.44f);

    /// <summary>Where the light goes, not where it comes from.</summary>
    public Vector3 KeyDirection { get; set; } = new(0.55f, -1, 0.62f);
    public Color Key { get; set; } = new(0.86f, 0.78f, 0.64f);
    public Vector3 FillDirection { get; set; } = new(-0.8f, -0.35f, 0.2f);
    public Color Fill { get; set; } = new(0.13f, 0.18f, 0.26f);
    public Vector3 RimDirection { get; set; } = new(-0.35f, -0.25f, -0.9f);
    public Color Rim { get; set; } = new(0.34f, 0.30f, 0.24f);

    /// <summary>
    /// How much of it reaches a place of the screen, 0 to 1 in both axes from the lower left: a pool of light, dark edges behind controls.
    /// </summary>
    public Func<Vector2, float>? OnScreen { get; set; }

    /// <summary>Another number for other lights. What <see cref="OnScreen"/> does is seen in the colors of each thing.</summary>
    internal ulong Look => Fingerprint.MixAll<Color>(
        Fingerprint.MixAll<Vector3>(0, [KeyDirection, FillDirection, RimDirection]), [Ambient, Key, Fill, Rim]);

    internal float At(Vector3 world, in Matrix4x4 toScreen) => At(Vector4.Transform(world, toScreen));

    /// <param name="seen">A place as the camera's matrices give it.</param>
    internal float At(Vector4 seen)
    {
        if (OnScreen is not { } light)
            return 1;
        return seen.W < 0.1f ? 0 : light(new Vector2(0.5f + 0.5f * seen.X / seen.W, 0.5f + 0.5f * seen.Y / seen.W));
    }
}
