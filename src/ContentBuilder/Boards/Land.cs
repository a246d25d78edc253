using static ContentBuilder.Pixels;

namespace ContentBuilder;

/// <summary>What grows or stands between the spaces: a model, its usual size, and how often it comes compared with the others.</summary>
/// <param name="IsOutside">It stands in the surroundings, not on the land.</param>
/// <param name="Turn">Degrees; left out, each stands as it likes.</param>
public sealed record Growth(string Model, float Scale, int Share, bool IsOutside = false, float? Turn = null);

/// <summary>A small picture in a corner of the map; all look towards the middle.</summary>
public sealed record Ornament(string Icon, float Size, uint Color, bool IsMirrored = false);

/// <summary>A point of the map with the coast around it.</summary>
public readonly struct Spot(Coast coast, Vector2 place)
{
    public Vector2 Place { get; } = place;
    public float X => Place.X;
    public float Y => Place.Y;

    /// <summary>Below 0 on land, above 0 outside.</summary>
    public float Distance { get; } = coast.At(place);

    /// <summary>The unsteady hand of the carver.</summary>
    public float Wobble { get; } = Noise.Layered(place.X * 1.3f, place.Y * 1.3f, 3, 5) - 0.5f;

    public float DistanceAt(float right, float down) => coast.At(Place + new Vector2(right, down));
}

/// <summary>The country of a board: its paper, its edge, and what lies around it.</summary>
public abstract class Land
{
    public virtual CoastShape Coast => new();
    public virtual Vector3 Paper => Rgb(0xEAD8B2);

    /// <summary>How strongly the colors of the zones tint the paper.</summary>
    public virtual float Wash => 0.38f;

    /// <summary>The bank that is seen where the land ends towards the player.</summary>
    public virtual float BankHeight => 0.62f;
    public virtual (Vector3 Top, Vector3 Foot) Bank => (Rgb(0xB08A5E), Rgb(0x6A4A38));

    /// <summary>The measuring bars of the frame.</summary>
    public virtual uint Accent => 0xA8442A;

    public abstract IReadOnlyList<Growth> Growths { get; }

    /// <summary>The room that each growth has, in units.</summary>
    public virtual float GrowthDistance => 1.05f;

    /// <summary>How much of the land stays free of growth, from 0 to 1.</summary>
    public virtual float Openness => 0.5f;
    public virtual float OutsideDistance => 2.4f;

    /// <summary>For tall scenery, which would hide the number of a starting place behind it.</summary>
    public virtual float StartNumberDistance => 0;

    /// <summary>The color of the surroundings; the distance of the spot is above 0.</summary>
    public abstract Vector3 ColorAround(in Spot spot);

    /// <summary>Where small pictures are printed into the surroundings: the four corners, from the upper left clockwise.</summary>
    public static readonly IReadOnlyList<Vector2> OrnamentPlaces =
        [new(-16.1f, -10.1f), new(16.1f, -10.1f), new(16.1f, 10.1f), new(-16.1f, 10.1f)];

    /// <summary>What is printed there, from icons.</summary>
    public abstract IReadOnlyList<Ornament> Ornaments { get; }

    public static Land Of(LandKind kind) => kind switch
    {
        LandKind.Isle => new Isle(),
        LandKind.Garden => new Garden(),
        LandKind.Desert => new Desert(),
        LandKind.Forest => new Forest(),
        LandKind.Snow => new Snow(),
        LandKind.Moor => new Moor(),
        _ => new City(),
    };

    /// <summary>Parallel cuts, one a unit: 1 in a cut, 0 between.</summary>
    protected internal static float Cuts(float along, float width) => MathF.Abs(along - MathF.Floor(along) - 0.5f) * 2 < width ? 1 : 0;
}
