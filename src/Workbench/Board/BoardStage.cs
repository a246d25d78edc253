/*
 * Builds the parts that a scene with a board shares and binds a game to them. Callers go in a
 * fixed order: Build loads the map, NewGame creates the rules' side of the game, and Setup then
 * adds the figures and plates. Between the last two the caller may start the game or put fighters
 * on their fields.
 */
namespace Workbench;

/// <summary>A board with its camera, ready for a game.</summary>
internal sealed record BoardStage(BoardController Board, FighterCreator Creator, PerspectiveCameraController Camera,
    FighterUICanvasController Fighters, AnimationsController Animations)
{
    public static BoardStage Build(MapType map)
    {
        var creator = SceneObject.New("Fighter Creator").Add<FighterCreator>();
        var loader = SceneObject.New("Board Loader").Add<BoardLoader>();
        // Has to run before LoadedBoardController is read, as camera and animations are built on
        // that board.
        loader.LoadBoard(map);
        var board = loader.LoadedBoardController!;
        var camera = BoardCamera.Build(board);
        var fighters = FighterUICanvasController.Build();
        var animations = SceneObject.New("Animations").Add<AnimationsController>(a => a.Setup(board, camera, fighters));
        return new BoardStage(board, creator, camera, fighters, animations);
    }

    /// <summary>A new game on this board, its fighters still beside it.</summary>
    public GameModel NewGame(IReadOnlyList<PlayerCharacterType> heroes, int seed)
    {
        var setUp = new NewGameData
        {
            MapType = Board.MapType,
            Seed = seed,
            PlayersData = [.. heroes.Select(hero => new NewPlayerData($"{hero}", hero, PlayerType.Human, SkinType.Basic))],
        };
        var game = new GameModel(setUp, new StandardDeckLoader(ContentFolder.Find()));
        game.CreateGame(Board.GetBoardModel());
        // Code such as StillBoard.ShowDoors reaches the game through this instance, so a later
        // game takes the place of an earlier one.
        GameModelBase_core.Instance = game;
        return game;
    }

    /// <summary>Figures and plates for the fighters of the game.</summary>
    public void Setup(GameModel game)
    {
        Board.Setup(game, Creator);
        Fighters.Setup(Board, Camera);
    }
}
