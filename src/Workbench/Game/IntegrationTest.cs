using Orvane.AI;

namespace Workbench;

/// <summary>
/// The scene "integration:Alice,Medusa": sets up a game of two heroes through the rules alone and asks the computer for the first move.
/// It shows nothing; whatever goes wrong is an error in the log.
/// </summary>
public sealed class IntegrationTest : Component
{
    private const string Crashed = "TUTAJ SIĘ WYWALOŁO!!!!!";

    [Configured] public BoardAuthoring board { get; set; } = null!;
    [Configured] public PlayerCharacterType fighter1 { get; set; }
    [Configured] public PlayerCharacterType fighter2 { get; set; }

    /// <summary>None until the run has begun.</summary>
    public GameModel? Game { get; private set; }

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
        var game = Game = new GameModel(setUp, new StandardDeckLoader(ContentFolder.Find()));
        game.CreateGame(board.GetBoardModel());
        game.StartGame();
        PerformeCreateGame(game);
        var first = game.TurnOwnerPlayerId;
        PerformAutomaticAction(game, first);
        FirstMove = new AIAlghoritmerFasada(game).ComputeMove(first);
        if (FirstMove.Fallback != Fallback.None)
            EngineLog.Write(LogKind.Error, $"{Crashed} {FirstMove.Fault}");
    }

    public static void PerformeCreateGame(GameModel game)
    {
        var run = RunOf(game);
        run.Step();
        // Who is first to set up is drawn by lot.
        for (var players = game.Players.Count; players > 0; players--)
            PlaceHeroesFlow(game, game.Timeline.ExpectedActions.First(step => step.EAD is ConfirmAllStartChoicesEAD).EAD.OwnerPlayerId);
        while (run.Answers is not [.., { Action: ConfirmStartMainGamePAD }])
            run.Step();
    }

    /// <summary>Answers until the player has confirmed his choices before the game.</summary>
    public static void PlaceHeroesFlow(GameModel game, int playerId)
    {
        var run = RunOf(game);
        while (run.Answers is not [.., { Action: ConfirmAllStartChoicesPAD confirmed }] || confirmed.OwnerPlayerId != playerId)
            run.Step();
    }

    /// <summary>Answers what needs no decision, for the player and for the game itself.</summary>
    public static void PerformAutomaticAction(GameModel game, int playerId)
    {
        var run = RunOf(game);
        while (game.GetFirstExpectedOwnerId() is var owner && (owner == playerId || owner == LogicConsts_core.ControllerActionPlayerID)
            && AutomaticAnswers.For(game, game.GenerateExpectedActionsList(owner), owner) is not null)
            run.Step();
    }

    /// <summary>The answerer's next decision, with all that follows by itself before and after it.</summary>
    public static void PerformActionAndAutomatic(GameModel game, IAnswerer answerer, int playerId)
    {
        PerformAutomaticAction(game, playerId);
        if (answerer.GetAnswer() is not { } answer || game.PerformAction(answer, PerformType_Core.Manually) != ActionStatus_core.Ok)
            EngineLog.Write(LogKind.Error, Crashed);
        PerformAutomaticAction(game, playerId);
    }

    protected override void FirstFrame() => TestIntegracyjnyKart();

    private static GameRun RunOf(GameModel game) => new(game, [.. game.Players.Select(_ => new FirstChoice())]);

    /// <summary>Every fighter takes the first space that is offered, every hero his first choice.</summary>
    private sealed class FirstChoice : IDecider
    {
        public PerformedActionData_core? Decide(GameModel game, IReadOnlyList<ExpectedActionData_core> expected) =>
            expected.Where(RandomPlayer.IsOpen).Select(action => OfferedAnswers.PickTo(action, game, _ => 0))
                .FirstOrDefault(answer => answer is not null);
    }
}
