using Orvane.AI;

namespace Workbench;

/// <summary>
/// The scene "integration:Alice,Medusa": sets up a game of two heroes through the rules alone and asks the computer for the first move.
/// It shows nothing; whatever goes wrong is an error in the log.
/// </summary>
public sealed class IntegrationTest : Component, IDecider
{
    [Configured] public BoardAuthoring board { get; set; } = null!;
    [Configured] public PlayerCharacterType fighter1 { get; set; }
    [Configured] public PlayerCharacterType fighter2 { get; set; }

    /// <summary>What the computer would play; none until the run has come so far.</summary>
    public ComputedMove? FirstMove { get; private set; }

    public static void Register() => Scenes.RegisterFamily("integration", heroes => SceneObject.New<IntegrationTest>("Run", null, run =>
    {
        var names = heroes.Split(',');
        run.board = new BoardReader(ContentFolder.Find()).Load(MapType.Sarpedon);
        run.fighter1 = TypedNames.ReadHero(names[0]);
        run.fighter2 = TypedNames.ReadHero(names[^1]);
    }));

    public void TestIntegracyjnyKart()
    {
        var setUp = new NewGameData
        {
            MapType = MapType.Sarpedon,
            PlayersData =
                [new NewPlayerData("DUMMY 1", fighter1, PlayerType.Human), new NewPlayerData("DUMMY 2", fighter2, PlayerType.Human)],
        };
        var game = new GameModel(setUp, new StandardDeckLoader(ContentFolder.Find()));
        game.CreateGame(board.GetBoardModel());
        game.StartGame();
        PerformeCreateGame(game);
        PerformAutomaticAction(game);
        FirstMove = new AIAlghoritmerFasada(game).ComputeMove(game.GetFirstExpectedOwnerId());
        if (FirstMove.Fallback != Fallback.None)
            EngineLog.Write(LogKind.Error, $"TUTAJ SIĘ WYWALOŁO!!!!! {FirstMove.Fault}");
    }

    /// <summary>Every fighter takes the first space that is offered, every hero his first choice.</summary>
    PerformedActionData_core? IDecider.Decide(GameModel game, IReadOnlyList<ExpectedActionData_core> expected) =>
        expected.Where(RandomPlayer.IsOpen).Select(action => OfferedAnswers.PickTo(action, game, _ => 0))
            .FirstOrDefault(answer => answer is not null);

    protected override void FirstFrame() => TestIntegracyjnyKart();

    private void PerformeCreateGame(GameModel game)
    {
        var run = new GameRun(game, [this, this]);
        while (run.Answers is not [.., { Action: ConfirmStartMainGamePAD }])
            run.Step();
    }

    private void PerformAutomaticAction(GameModel game)
    {
        var run = new GameRun(game, [this, this]);
        while (game.GetFirstExpectedOwnerId() is var owner
            && AutomaticAnswers.For(game, game.GenerateExpectedActionsList(owner), owner) is not null)
            run.Step();
    }
}
