namespace Client;

/// <summary>
/// Where controller, states and animations find the views of the game. Each feature adds its own in a file of its folder.
/// </summary>
public sealed partial class ViewControllersManager : ViewControllersManager_core
{
    private BoardLoader _boardLoader = null!;

    /// <summary>None until a board is loaded.</summary>
    public BoardController BoardController => _boardLoader.LoadedBoardController!;
    public PerspectiveCameraController CameraController { get; private set; } = null!;
    public FighterCreator FighterCreator { get; private set; } = null!;
    public FighterUICanvasController FighterUICanvasController { get; private set; } = null!;
    public AnimationsController AnimationsController { get; private set; } = null!;

    /// <summary>All views of the game screen, around a board that is loaded already.</summary>
    public static ViewControllersManager Build(BoardLoader boardLoader) => SceneObject.New<ViewControllersManager>("Views", null, views =>
    {
        views._boardLoader = boardLoader;
        views.CameraController = BoardCamera.Build(views.BoardController, views);
        views.FighterCreator = SceneObject.New<FighterCreator>("Fighter Creator");
        views.FighterUICanvasController = FighterUICanvasController.Build();
        views.AnimationsController = SceneObject.New<AnimationsController>("Animations", null,
            animations => animations.Setup(views.BoardController, views.CameraController, views.FighterUICanvasController));
        views.BuildHudViews();
        views.BuildCardViews();
        views.BuildFightViews();
        views.BuildChat();
        BoardOverview.Build(views);
    });

    /// <summary>Gives every view its game. The game's <see cref="GameplayHelper"/> must be the current one.</summary>
    public void Setup(GameModel game)
    {
        BoardController.Setup(game, FighterCreator);
        FighterUICanvasController.Setup(BoardController, CameraController);
        SetupCardViews(game);
        SetupHudViews(game);
        SetupFightViews(game);
    }

    partial void BuildHudViews();

    partial void BuildCardViews();

    partial void BuildFightViews();

    partial void SetupHudViews(GameModel game);

    partial void SetupCardViews(GameModel game);

    partial void SetupFightViews(GameModel game);
}
