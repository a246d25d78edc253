namespace Client;

/// <summary>Drives one game on the screen: the one road into the model, and the choice of the state that handles each moment.</summary>
public sealed partial class GameplayController : Component
{
    public GameModel gameModel { get; private set; } = null!;
    public ViewControllersManager viewControllersManager { get; private set; } = null!;
    public GameplayHelper gameplayHelper { get; private set; } = null!;
    public bool ProceedingReplay { get; private set; }

    /// <summary>What the local player may answer now. Replaced after every action, never edited.</summary>
    public IReadOnlyList<ExpectedActionData_core> ExpectedActionsForLocalPlayer { get; private set; } = [];

    public static GameplayController Build(GameModel game, ViewControllersManager views) =>
        SceneObject.New<GameplayController>("Gameplay Controller", null, controller =>
        {
            controller.gameModel = game;
            controller.viewControllersManager = views;
        });

    public ActionStatus_core PerformAction(PerformedActionData_core pad, PerformType_Core performedType) =>
        gameModel.PerformAction(pad, performedType);

    protected override void FirstFrame()
    {
        var board = viewControllersManager.BoardController;
        if (gameModel.IsGameInitlialized)
        {
            gameModel.InitializeAfterLoadFromSave();
            board.LoadBoard(gameModel.Board);
        }
        else
        {
            gameModel.CreateGame(board.GetBoardModel());
            gameModel.StartGame();
        }

        gameplayHelper = new GameplayHelper(gameModel, viewControllersManager, this).MakeCurrent();
        ExpectedActionsForLocalPlayer = gameplayHelper.FindExpectedForLocalPlayer();
        viewControllersManager.Setup(gameModel);
    }
}
