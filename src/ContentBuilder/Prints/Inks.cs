namespace ContentBuilder;

/// <summary>The four colors in which the ground of a print is cut; ink comes to them.</summary>
public readonly record struct Inks(uint Dark, uint Middle, uint Light, uint Sun);

/// <summary>A point of a stage while it is printed. U and V are measured in heights of the picture, V runs downwards.</summary>
public readonly record struct StageSpot(float U, float V, float Wobble, Stage Stage)
{
    public static readonly Vector3 Ink = Pixels.Rgb(Paints.Ink);

    public Vector3 Dark => Stage.Dark;
    public Vector3 Middle => Stage.Middle;
    public Vector3 Light => Stage.Light;
    public Vector3 Sun => Stage.Sun;
    public int Seed => Stage.Seed;

    /// <summary>One cut a unit of <paramref name="place"/>; true inside the cut, which takes the given share.</summary>
    public static bool IsCut(float place, float share) => MathF.Abs(place - MathF.Floor(place) - 0.5f) * 2 < share;

    /// <summary>A coast or ridge: higher and lower around the given height.</summary>
    public float Ridge(float height, float swing, float hills, int series) =>
        height - swing * (Noise.Layered(U * hills + series * 3.1f, series * 7.7f, 4, series) - 0.5f) * 2;
}
