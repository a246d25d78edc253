namespace Orvane.Logic;

/// <summary>A board as it stands in its file: zones, spaces, lines and doors for the rules, places and land for the eye.</summary>
public sealed record BoardFile
{
    /// <summary>The size of every map. Its middle is the origin, x grows to the right, z away from the player.</summary>
    public const float Width = 36, Depth = 24;

    public required MapType Map { get; init; }
    public required IReadOnlyList<ZoneRecord> Zones { get; init; }
    public required IReadOnlyList<SpaceRecord> Spaces { get; init; }

    /// <summary>Pairs of spaces.</summary>
    public required IReadOnlyList<int[]> Lines { get; init; }
    public IReadOnlyList<int[]> InnerLines { get; init; } = [];
    public IReadOnlyList<DoorRecord> Doors { get; init; } = [];
    public required LandRecord Land { get; init; }

    public static string GetPath(MapType map) => $"Prefabs/Boards/Board {map}.json";

    /// <summary>The printed map.</summary>
    public static string GetGroundPath(MapType map) => $"Prefabs/Boards/Ground {map}.jpg";
}

/// <summary>How a zone looks: its color as six hexadecimal digits, and the pattern that tells it without color.</summary>
public sealed record ZoneRecord(TerrainType Type, string Color, ZonePattern Pattern);

public enum ZonePattern { Slants, Scallops, Grass, Waves, Bricks, Crosses, Dots, Planks, Flakes }

/// <summary>A space. Players start on the numbered places in the order of their turns, the first on 0.</summary>
public sealed record SpaceRecord(int Id, float X, float Z, TerrainType Type, int? Start = null);

/// <summary>Two lines whose doors open and close as one, and the spaces that have other zones while they are closed.</summary>
public sealed record DoorRecord(int[] Line, int[] Pair, IReadOnlyList<ClosedDoorRecord> WhenClosed);

/// <summary>The zones of a space while a door is closed.</summary>
public sealed record ClosedDoorRecord(int Space, TerrainType Type);

/// <summary>The country that the board lies in: its kind decides palette and ground, landmarks stand at fixed places.</summary>
public sealed record LandRecord(LandKind Kind, IReadOnlyList<LandmarkRecord> Landmarks)
{
    /// <summary>Lakes, bays and groves inside the land: x, z and radius of each.</summary>
    public IReadOnlyList<float[]> Gaps { get; init; } = [];

    /// <summary>Walls between spaces: the x and z of both ends.</summary>
    public IReadOnlyList<float[]> Walls { get; init; } = [];
}

public enum LandKind { Isle, Garden, Desert, Forest, Snow, Moor, City }

/// <summary>A piece of scenery. It is turned by degrees, clockwise as the player sees it from above.</summary>
public sealed record LandmarkRecord(string Model, float X, float Z, float Scale = 1, float Turn = 0);

/// <summary>Everything that stands on the map of a board, as the content builder strewed it: landmarks, trees, rocks, houses.</summary>
public sealed record BoardScenery(IReadOnlyList<LandmarkRecord> Pieces)
{
    public static string GetPath(MapType map) => $"Prefabs/Boards/Scenery {map}.json";

    /// <summary>The mesh of a piece.</summary>
    public static string GetModelPath(string model) => $"Models/Scenery/{model}.mesh";
}
