/*
 * Plays games against the computer up to the fall of a fighter and checks what follows: watching
 * on, the result window, giving up, and the statistics. The tests of the interface reach that
 * moment through StartAt or Watch, then drive the running scene with scripted input and wait with
 * Until before they assert. The test of earnings opens no scene: it plays a found moment out in
 * the model alone and asks what either side has earned. Saved games and statistics are read only
 * after the main menu has loaded again.
 */
namespace Client.Tests.Game;

public sealed class DefeatTests : GameTest
{
    /// <summary>
    /// Four heroes, then the board, then a number. Alice comes first, so she is the hero of the
    /// person at the screen; the test of giving up relies on this when it looks for her lost game.
    /// </summary>
    private const string GameOfFour = "Alice,RobinHood,Beowulf,SherlockHolmes,Sarpedon,1";

    [Fact]
    public void A_game_of_four_goes_on_to_its_end_when_the_player_is_out_and_watches()
    {
        Restart(1280, 720, step: 1 / 10f);
        StartAt(GameOfFour, game => Asks<ConfirmSurrenderOrSpectateEAD>(game));
        Assert.IsType<ConfirmSurrenderOrSpectateState>(Controller.currentState);

        MenuWay.Press("Spectate Button");
        // No more answers are given for the player. Should the game wait for him at anything but
        // its end, the wait would stop there and the check of the state below would fail.
        Until(() => Controller.IsWaitingForPlayer, 3600);

        Assert.IsType<EndGameState>(Controller.currentState);
    }

    /// <summary>Without him, nothing happens in a local game that he would have to see.</summary>
    [Fact]
    public void Whoever_is_out_watches_on_where_he_has_left_the_game()
    {
        // For the others it isn't over soon.
        StartAt(GameOfFour, game => Asks<ConfirmSurrenderOrSpectateEAD>(game)
            && game.Players.Skip(1).All(player => player.Heroes[0].HitPointsLeft > 5));
        MenuWay.Press("Spectate Button");
        // Twenty further actions show that the game runs without him before he leaves it, so what
        // is continued below is a game already being watched.
        WatchSteps(20);

        PressInPauseMenu("Exit to main menu");
        MenuWay.Continue();
        // The instance can be missing while the scene changes, and its controller may not have a
        // state yet; both must be there before the lines below use them.
        Until(() => GameplayHelper.Instance?.Controller is { currentState: not null });

        Assert.False(Controller.ProceedingReplay);
        WatchSteps(20);

        // Counts from the number at the moment of the call, so actions that came with the
        // continued game don't pass for new ones: with 140 done it waits for 160.
        static void WatchSteps(int count)
        {
            var seen = Model.Timeline.DoneActions.Count;
            Until(() => Model.Timeline.DoneActions.Count >= seen + count, 120);
        }
    }

    /// <summary>
    /// With two heroes the fall of one decides the game, so the final screen is expected. With
    /// four, the others can play on and the window for a defeat in teams is expected.
    /// </summary>
    [Theory]
    [InlineData("Sinbad,Medusa,Sarpedon,1", typeof(FinalScreenWindow))]
    [InlineData("Alice,Medusa,Sinbad,Dracula,Sarpedon,1", typeof(Defeat2vs2Window))]
    public void Who_falls_while_he_reads_a_card_closes_it_and_sees_the_result(string game, Type result)
    {
        // The moment must be the fall itself, outside a fight and in another's turn, with cards
        // left in hand to read. The list pattern at the end matches only a list of exactly one, so
        // moments where somebody else has also lost all heroes are passed over.
        Watch(GameMoment.Find(game, (model, step) => model.CurrentFightInfo is null && model.TurnOwnerPlayerId != Person
            && model.Timeline.GetLastDoneActionWithCertainPAD(step)?.EAD is DefeatFighterEAD { FighterToRemove.PlayerID: Person }
            && model.isPlayerDefeated(model.Players[Person]) && model.Players[Person].cardInHand.Count > 0
            && model.Players.Where(player => player.Heroes.All(hero => hero.HitPointsLeft <= 0)).ToList() is [{ Id: Person }]));
        // The computer may first go on with a fight.
        Until(() => Model.CurrentFightInfo is null && Views.FightPhaseWindowController.State == ViewState.CLOSED, 60);
        ScriptedInput.MoveTo(Hand.CardsScroll!.FirstInRow!.Object);
        ScriptedInput.Click((int)MouseButton.Right);
        var window = Views.viewControllers.Single(result.IsInstanceOfType);
        // The result opens while the card is still being read, so from here on two things lie over
        // each other and input has to reach the upper one.
        Until(() => window.State == ViewState.OPENED, 60);
        EngineHost.Step(180);
        ScriptedInput.Pad(PadButton.LeftStick);
        Assert.True(Hand.IsCardDetailsVisable);
        // While the card is open, the focus must not show on the window beneath it, or the gamepad
        // would seem to act there.
        Assert.False(SceneQuery.IsVisible(SceneQuery.Find("Focus/Corners")!));

        // The second press can't be meant for what has lain under the card.
        ScriptedInput.Pad(PadButton.B);
        EngineHost.Step(16);
        ScriptedInput.Pad(PadButton.X);
        EngineHost.Step(60);
        // Both halves are compared at once: the card is closed by B, and the window is still open,
        // so X, only 16 steps later, has not pressed anything in it.
        Assert.Equal((false, ViewState.OPENED), (Hand.IsCardDetailsVisable, window.State));
        // Holding back the second press must not leave the window dead: after the pause its button
        // can be clicked and the focus shows again.
        Assert.True(SceneQuery.CanClick(window.Object.GetInChildren<Button>()!.Object));
        Assert.True(SceneQuery.IsVisible(SceneQuery.Find("Focus/Corners")!));
    }

    [Fact]
    public void A_game_that_is_given_up_after_a_question_counts_as_lost_once_and_can_not_be_continued()
    {
        StartAt(GameOfFour, game => Asks<ConfirmSurrenderOrSpectateEAD>(game));
        Assert.True(SavedGamesManager_core.Instance.IsAnyLocalGameUnfinished);

        List<Button> buttons = [];
        Views.Defeat2vs2Window.Object.GetAllInChildren(buttons);
        // Single throws if no button or more than one matches, so a second surrender button would
        // be noticed here.
        var surrender = buttons.Single(button => button.Object.Name.Contains("Surrender")).Object;
        // Cancelling has to lead back to the same question with the saved game untouched; only
        // then is the surrender confirmed.
        AnswerAfterSurrender("Cancel");
        Assert.IsType<ConfirmSurrenderOrSpectateState>(Controller.currentState);
        Assert.True(SavedGamesManager_core.Instance.IsAnyLocalGameUnfinished);
        AnswerAfterSurrender("Confirm");
        Until(() => Objects.First<MainMenuNavigator_core>() is not null && !SceneLoader_core.Instance.IsSceneLoading);

        SavedGamesManager_core.Instance.LookAgain();
        Assert.False(SavedGamesManager_core.Instance.IsAnyLocalGameToContinue);
        // Looks at the disk as well as at the manager, since a file left behind could offer the
        // lost game again.
        Assert.Empty(Directory.GetFiles(App.DataFolder, "SAVE_*.gam"));
        // The player was already out and was asked twice, yet exactly one defeat and one local
        // battle may be counted.
        Assert.Equal(1, StatsHelper.GetNumberOfWonOrLostGamesWithHero(PlayerCharacterType.AlicePlayer, StatsHelper.BattleResultType.Lost));
        Assert.Equal(1, StatsHelper.GetTotalNumberOfBattlesPlayedOfType(StatsHelper.BattleType.Local));

        void AnswerAfterSurrender(string answer)
        {
            ScriptedInput.Click(surrender);
            // The dialog needs time to appear before its button is looked up by name; the second
            // pause lets the answer take effect before the caller asserts.
            EngineHost.Step(60);
            ScriptedInput.Click(SceneQuery.Find("Buttons/" + answer)!);
            EngineHost.Step(60);
        }
    }

    [Fact]
    public void A_defeat_counts_for_the_player_whose_fighter_dealt_it()
    {
        foreach (var (type, statistic) in new[]
            { (FighterType.Hero, StatsHelper.DefeatedHeroesStatID), (FighterType.Sidekick, StatsHelper.DefeatedSidekicksStatID) })
        {
            // Searches for a fight won by the person in which the defender, a fighter of player 1,
            // has no hit points left. The type is compared too, so one round finds a fallen hero
            // and the other a sidekick.
            var moment = GameMoment.Find("Sinbad,Medusa,Sarpedon,1",
                (game, pad) => pad is DefeatFighterPAD && game.CurrentFightInfo?.WinnerID == Person
                && game.GetFighterOfId(game.CurrentFightInfo.Defender!.FighterID) is { HitPointsLeft: <= 0, fighterID.PlayerID: 1 } fallen
                && fallen.Type == type);
            var then = moment.PlayUpTo(moment.Answers.Count).Game;

            // The list must hold just the one statistic for this type of fighter; a hero that also
            // counted as a sidekick would fail.
            Assert.Equal([statistic], new Earnings(then, then.Players[Person], moment.Answers[^1].Action).Statistics);
            Assert.Empty(new Earnings(then, then.Players[1], moment.Answers[^1].Action).Statistics);
        }
    }
}
