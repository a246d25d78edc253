namespace ContentBuilder;

/// <summary>How a figure is seen on a print.</summary>
/// <param name="Middle">The point of the figure that lies at X and Y.</param>
/// <param name="X">In widths of the picture.</param>
/// <param name="Y">In heights of the picture, downwards.</param>
/// <param name="Units">Units of the figure that fill the height of the picture: fewer bring it closer.</param>
public sealed record View(Vector3 Middle, float X, float Y, float Units)
{
    /// <summary>From the upper left and the front, so that faces under hats stay lit.</summary>
    public static readonly Vector3 FromLeft = new(-0.42f, 0.42f, 0.85f);

    /// <summary>Reaches eyes under a deep brim.</summary>
    public static readonly Vector3 FromFront = new(-0.34f, 0.08f, 0.94f);

    public static readonly Vector3 FromRight = new(0.55f, 0.40f, 0.72f);

    /// <summary>As from a fire, for horror.</summary>
    public static readonly Vector3 FromBelow = new(-0.25f, -0.62f, 0.72f);

    /// <summary>Leaves the front in the dark.</summary>
    public static readonly Vector3 FromBehind = new(-0.75f, 0.45f, -0.42f);

    /// <summary>The eye goes around the figure, in radians: to the right of it when positive.</summary>
    public float Turn { get; init; }

    /// <summary>The eye looks down when positive.</summary>
    public float Down { get; init; }

    /// <summary>The figure leans on the picture, clockwise.</summary>
    public float Roll { get; init; }

    public Vector3 Light { get; init; } = FromLeft;

    /// <summary>How much of the shade falls on skin; below 1 a face in the shadow of hat and pipe stays clear.</summary>
    public float SkinShade { get; init; } = 1;

    /// <summary>Ghosts and shadows: all paints take on this color.</summary>
    public uint Tint { get; init; }

    /// <summary>How far they do, up to 1.</summary>
    public float Tinted { get; init; }
}
