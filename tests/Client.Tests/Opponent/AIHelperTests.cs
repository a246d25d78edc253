/*
 * Tests how AIHelper answers requests for a computer player's move. The constructor plays a seeded
 * game up to the choice of a start position, makes it the current one and writes the helper's
 * three events into a list as words. The tests then send requests, let frames pass and compare
 * that list, so both the number and the order of the answers count.
 */
namespace Client.Tests.Opponent;

public sealed class AIHelperTests : ClientFixture
{
    private readonly AIHelper _helper;
    private readonly List<string> _events = [];
    private readonly int _asked;

    public AIHelperTests()
    {
        var content = ContentFolder.Find();
        var setUp = new NewGameData
        {
            Seed = 1,
            PlayersData = [new NewPlayerData("A", PlayerCharacterType.MedusaPlayer, PlayerType.AIEasy),
                new NewPlayerData("B", PlayerCharacterType.AlicePlayer, PlayerType.AIEasy)],
        };
        var game = new GameModel(setUp, new StandardDeckLoader(content));
        game.CreateGame(new BoardReader(content).Load(MapType.Sarpedon).GetBoardModel());
        game.StartGame();
        var run = new GameRun(game, []);
        // Stops with the question still open, so that there is a move to ask for and _asked is the
        // player who owes it.
        while (game.GetFirstExpected() is not SelectStartPositionEAD)
            run.Step();
        game.SetThisInstanceAsCurrent();
        _asked = game.GetFirstExpectedOwnerId();

        _helper = SceneObject.New<AIHelper>("Opponent");
        // A null move gives null > 0, which is false, so it is noted as "nothing", just like a
        // move without actions.
        _helper.OnAIPlayerTurnCalculationReady += (_, _, move) => _events.Add(move?.Actions.Count > 0 ? "move" : "nothing");
        _helper.OnUndoGameModelToLegalAIStateRequested += () => _events.Add("undo");
        _helper.OnReloadGameplaySceneRequested += () => _events.Add("reload");
    }

    [Fact]
    public void A_request_is_answered_once_in_a_later_frame_and_leaves_the_game_alone()
    {
        var before = StateText.HashOf(GameModel.Instance!);
        _helper.RequestMoveInfoForPlayer(_asked);
        _helper.RequestMoveInfoForPlayer(_asked);
        Assert.Empty(_events);

        EngineHost.Step(5);

        Assert.Equal(["move"], _events);
        Assert.Equal(before, StateText.HashOf(GameModel.Instance!));
    }

    [Fact]
    public void Failures_in_a_row_ask_for_an_undo_and_then_for_a_reload()
    {
        ExpectFault("AI nie potrafi");
        // The two players have the ids 0 and 1, so the exclusive or gives the other one, from whom
        // no move is expected.
        var notAsked = _asked ^ 1;
        foreach (var player in (int[])[notAsked, notAsked, _asked, .. Enumerable.Repeat(notAsked, 7)])
        {
            _helper.RequestMoveInfoForPlayer(player);
            // A request made while the thread still runs would not be answered on its own, as the
            // test above shows.
            Until(() => !_helper.AiThreadRunning);
        }

        // Two failures and a move start the count afresh. Of the seven failures that follow, the
        // third brings the undo and the sixth the reload.
        Assert.Equal(["nothing", "nothing", "move", "nothing", "nothing", "undo", "nothing", "nothing", "reload", "nothing"], _events);
    }

    [Fact]
    public void The_move_for_a_scene_that_was_left_is_dropped()
    {
        _helper.RequestMoveInfoForPlayer(_asked);
        _helper.Object.SetActive(false);
        _helper.Object.SetActive(true);

        EngineHost.Step(5);

        Assert.Empty(_events);
        Assert.False(_helper.AiThreadRunning);
    }
}
