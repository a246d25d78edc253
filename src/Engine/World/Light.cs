namespace Engine;

/// <summary>The one fixed set of lights: a warm key light from the upper left and the front, a cool fill from the right, a warm rim from behind.</summary>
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
}
