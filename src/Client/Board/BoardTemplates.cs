/*
 * Registers one template for each valid map, and builds the board in code when that template is
 * asked for. Build reads the authored board, then adds light, ground, scenery and spaces. The
 * BoardController comes last, because its Created collects the spaces from its children and
 * subscribes to the ground and the doors.
 */
namespace Client;

/// <summary>The boards as templates: "Prefabs/Boards/Board Sarpedon" and the others.</summary>
public static class BoardTemplates
{
    /// <summary>
    /// Ends in a space, so the map's name is appended directly. Inside this class the name hides
    /// the Path type for files.
    /// </summary>
    public const string Path = "Prefabs/Boards/Board ";

    private const float SpaceRadius = 1.475f;

    /// <summary>Makes the boards known; needed at each start of the engine.</summary>
    public static void Register()
    {
        ForgetPieces();
        // Figure models and shadows are kept outside the board, so they are dropped again after
        // each scene load.
        Scenes.Loaded += _ => ForgetPieces();
        // Only the key is registered here; the file of a map is read when its board is built.
        foreach (var map in Enum.GetValues<MapType>().Where(map => map != MapType.Invalid))
            Templates.Register(Path + map, () => Build(map));
    }

    private static void ForgetPieces()
    {
        FigureModels.Forget();
        PieceShadow.Forget();
    }

    private static SceneObject Build(MapType map)
    {
        var content = ContentFolder.Find();
        var authoring = new BoardReader(content).Load(map);
        authoring.GetBoardModel(); // numbers the lines, by which the doors are found
        return SceneObject.New($"Board {map}", null, board =>
        {
            board.Add<BoardLight>();
            board.Add<QualityMeter>();
            var ground = BoardGround.Build(board, map);
            var scenery = content.ReadJson<BoardScenery>(BoardScenery.GetPath(map));
            BoardLandscape.Build(board, scenery, authoring.File.Land.Landmarks.Count);
            BoardLife.Build(board, scenery, authoring.File.Land);
            foreach (var space in authoring.Fields)
                AddSpace(board, space, authoring.File.Zones);
            // AddDoors runs while the controller is being set up, so the doors are there before it
            // needs them.
            board.Add<BoardController>(b => b.Build(authoring, ground, AddDoors(board, authoring)));
        });
    }

    private static void AddSpace(SceneObject board, SpaceAuthoring authoring, IReadOnlyList<ZoneRecord> zones) =>
        SceneObject.New($"Space {authoring.FieldID}", board, o =>
        {
            o.Place.LocalPosition = new Vector3(authoring.X, 0, authoring.Z);
            o.Add<DiscCollider>(c =>
            {
                c.Radius = SpaceRadius;
                c.Height = 0.02f;
            });
            var clickable = o.Add<Clickable3D>();
            var view = SpaceView.Build(o, zones, authoring.ChangeTerrainTypeWhenDoorClosed is not null);
            o.Add<SpaceController>(s => s.Build(authoring, view, clickable));
        });

    /// <summary>
    /// The controller is added with the first line that has a door. Without one the result stays
    /// null, which BoardController takes as a board without doors.
    /// </summary>
    private static DoorsController? AddDoors(SceneObject board, BoardAuthoring authoring)
    {
        DoorsController? doors = null;
        foreach (var line in authoring.Lines)
        {
            if (line.Door is { } door)
                (doors ??= board.Add<DoorsController>()).Add(DoorView.Build(board, door));
        }

        return doors;
    }
}
