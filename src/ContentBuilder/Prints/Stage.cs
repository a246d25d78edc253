namespace ContentBuilder;

/// <summary>The color of the sky at a point.</summary>
public delegate Vector3 SkyPrinter(in StageSpot spot);

/// <summary>Puts land over the sky, in several layers from far to near. False where there is none.</summary>
/// <param name="first">The first layer to print: a higher one gives only what stands in front of a subject.</param>
public delegate bool LandPrinter(in StageSpot spot, int first, ref Vector3 color);

/// <summary>The printed ground behind a subject: a sky (<see cref="Skies"/>) and a land (<see cref="Lands"/>) in a few inks.</summary>
public sealed record Stage(SkyPrinter Sky, LandPrinter Land, Inks Inks)
{
    /// <summary>Width of a card picture in heights.</summary>
    public const float Width = 666f / 680f;

    public float SunX { get; init; } = 0.5f;
    public float SunY { get; init; } = 0.40f;
    public float SunRadius { get; init; } = 0.18f;
    public int Rays { get; init; } = 46;

    /// <summary>Moves the land down, or up when negative.</summary>
    public float Lower { get; init; }

    public int Seed { get; init; } = 1;

    internal Vector3 Dark { get; } = Pixels.Rgb(Inks.Dark);
    internal Vector3 Middle { get; } = Pixels.Rgb(Inks.Middle);
    internal Vector3 Light { get; } = Pixels.Rgb(Inks.Light);
    internal Vector3 Sun { get; } = Pixels.Rgb(Inks.Sun);

    /// <param name="first">0 for the whole stage; higher for the near layers of the land alone.</param>
    public SKBitmap Print(int width, int height, int first = 0)
    {
        var picture = Pixels.NewPicture(width, height);
        picture.Paint((x, y, _) =>
        {
            float u = (x + 0.5f) / height, v = (y + 0.5f) / height;
            var spot = new StageSpot(u, v, Noise.Smooth(u * 14, v * 14, Seed) - 0.5f, this);
            var ground = spot with { V = v - Lower };
            var color = first == 0 ? Sky(spot) : default;
            return Land(ground, first, ref color) || first == 0 ? new Vector4(color, 1) : default;
        });
        return picture;
    }
}
