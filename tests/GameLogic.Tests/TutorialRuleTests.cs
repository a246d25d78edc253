/*
 * Feeds scripted tutorial steps into a game, answers them and checks the status, the resulting
 * state and the way back by undo. The constructor runs anew for each test, so each has its own
 * game with the fighters placed and three known cards in hand. Do and Try put one expected step
 * into the timeline and answer it; Do also demands that the answer is accepted.
 */
using static Orvane.Logic.Enums.PlayerCharacterType;

namespace GameLogic.Tests;

/// <summary>The kinds of actions that only a tutorial knows, on Sarpedon: King Arthur on 0, Alice on 29.</summary>
public sealed class TutorialRuleTests
{
    /// <summary>
    /// Steps of the script itself are owned by this id and not by player 0 or 1.
    /// </summary>
    private const int Script = LogicConsts_core.ControllerActionPlayerID;

    private static readonly FighterID Arthur = new(0, 0);
    /// <summary>
    /// The first number is the owner, so LookingGlass belongs to player 1. The constructor deals
    /// the others but not Prophecy, which serves as the card that isn't held.
    /// </summary>
    private static readonly CardID Excalibur = new(0, 4, 0), Regroup = new(0, 9, 0), Prophecy = new(0, 8, 0), LookingGlass = new(1, 6, 0);

    /// <summary>
    /// Without mistakes only the expected space counts, however far it is: 21 is accepted from 0.
    /// With mistakes the reach is checked too: 1 is in reach but not the goal, while 11 is the goal
    /// but out of reach, and each gets its own status.
    /// </summary>
    private static readonly Dictionary<string, (ExpectedActionData_core Step, PerformedActionData_core Answer, ActionStatus_core Status)>
        Answers = new()
        {
            ["a far space that is expected"] = (Move(21, mistakes: false), new TutorialMovePAD(0, 21, 2), ActionStatus_core.Ok),
            ["a far wrong space"] = (Move(11, mistakes: false), new TutorialMovePAD(0, 21, 2), ActionStatus.FieldNotAtList),
            ["a mistake in reach"] = (Move(11, mistakes: true), new TutorialMovePAD(0, 1, 2), ActionStatus.FieldNotAtList),
            ["the right space out of reach"] = (Move(11, mistakes: true), new TutorialMovePAD(0, 11, 1), ActionStatus.FieldNotInRange),
            ["another player's fighter"] = (new TutorialSelectFighterEAD(0, Arthur), new TutorialSelectFighterPAD(0, new FighterID(1, 0)),
                ActionStatus.FighterNotInList),
            ["another hero's window"] = (new TutorialClickHeroInfoEAD(Script, AlicePlayer, 100, ""),
                new TutorialClickHeroInfoPAD(Script, KingArthurPlayer), ActionStatus.InvalidTargetValue),
            ["a card that isn't held"] =
                (new TutorialPlayCardEAD(0, Regroup), new TutorialPlayCardPAD(0, Prophecy), ActionStatus.NoCardInPile),
            ["another card of the hand"] =
                (new TutorialPlayCardEAD(0, Regroup), new TutorialPlayCardPAD(0, Excalibur), ActionStatus.CardNotAtList),
            ["another attack"] = (new TutorialSelectCardToAttackEAD(0, [Excalibur]), new TutorialSelectCardToAttackPAD(0, Regroup),
                ActionStatus.CardNotAtList),
            ["a held card on top of the deck"] = (new TutorialSetCardAtTopOfDeckEAD(Script),
                new TutorialSetCardAtTopOfDeckPAD(Script, Regroup), ActionStatus.CardNotAtList),
        };

    private readonly GameModel _game;

    public TutorialRuleTests()
    {
        var content = ContentFolder.Find();
        var setUp = new NewGameData
        {
            MapType = MapType.Sarpedon,
            Seed = 1,
            TutorialData = new TutorialData_core { Chapter = 1, TutorialMode = TutorialMode.Enabled },
            PlayersData =
            [
                new NewPlayerData("King Arthur", KingArthurPlayer, PlayerType.Human),
                new NewPlayerData("Alice", AlicePlayer, PlayerType.AIEasy),
            ],
        };
        _game = new GameModel(setUp, new StandardDeckLoader(content));
        _game.CreateGame(new BoardReader(content).Load(MapType.Sarpedon).GetBoardModel());
        _game.StartGame();
        // The script has to be started before it can place fighters or cards. Do checks each
        // status, so a broken set-up fails here and not later in a test.
        Do(new TutorialStartGameEAD(Script), new TutorialStartGamePAD(Script));
        Place(FighterCharacterType.KingArthur, FighterType.Hero, 0);
        Place(FighterCharacterType.KingArthur, FighterType.Sidekick, 5);
        Place(FighterCharacterType.Alice, FighterType.Hero, 29);
        Place(FighterCharacterType.Alice, FighterType.Sidekick, 28);
        foreach (var card in (CardID[])[Excalibur, Regroup, LookingGlass])
        {
            // A drawn card comes from the top of the deck, so laying it there first decides which
            // one its owner gets. Arthur ends up with Excalibur and Regroup, Alice with
            // LookingGlass.
            Do(new TutorialSetCardAtTopOfDeckEAD(Script), new TutorialSetCardAtTopOfDeckPAD(Script, card));
            _game.FeedTimelineWithPreparedTimeline([new DrawCardEAD(card.PlayerID)]);
            // The run gets no deciders, since drawing a card asks nobody.
            new GameRun(_game, []).Step();
        }
    }

    /// <summary>
    /// Only the names go to the theory, and the test looks up the step by its name. A failing case
    /// is then reported in words.
    /// </summary>
    public static TheoryData<string> AnswerNames => [.. Answers.Keys];

    [Theory]
    [MemberData(nameof(AnswerNames))]
    public void An_answer_gets_its_status(string name) => Assert.Equal(Answers[name].Status, Try(Answers[name].Step, Answers[name].Answer));

    [Fact]
    public void A_move_after_mistakes_frees_the_true_start_and_is_taken_back_to_it()
    {
        // Puts Arthur on 10 as if he had strayed, while the step below still gives 0 as his start.
        // From 10 the space 11 is in reach, though the same answer is refused when he stands on 0.
        _game.TutorialMoveFighter(Arthur, 10);
        Do(Move(11, mistakes: true), new TutorialMovePAD(0, 11, 1));
        // All spaces are searched, so a trace of him left on 0 or 10 would show up as a second
        // number.
        Assert.Equal([11], _game.Board.Fields.Where(field => field.fighterId == Arthur).Select(field => field.Id));

        // He has to return to 0, the start that the step names, and not to 10 where he stood just
        // before.
        Assert.Equal(ActionStatus_core.Ok, _game.UndoAction(-1));
        Assert.Equal([0], _game.Board.Fields.Where(field => field.fighterId == Arthur).Select(field => field.Id));
        // The board and the fighter each know the place, and both have to be set back.
        Assert.Equal([0], _game.GetFighterOfId(Arthur)!.PlacesOnBoard);
    }

    [Fact]
    public void A_scripted_turn_is_played_and_taken_back()
    {
        // Counted after the set-up, so that the undoing below stops before it reaches the placed
        // fighters and dealt cards.
        var steps = _game.Timeline.DoneActions.Count;
        Do(new TutorialDummyEAD_core(Script, UndoStateType_core.CanBeUndo), new TutorialDummyPAD_core(Script));
        Do(new TutorialBoostManeuverEAD(0, Regroup, "", "", ""), new TutorialBoostManeuverPAD(0, Regroup));
        Do(new TutorialStartFightEAD(0), new TutorialStartFightPAD(0, 0, 0, Excalibur, 1, 0));
        Do(new TutorialSelectCardForDefenceEAD(1, [LookingGlass]), new TutorialSelectCardForDefencePAD(1, LookingGlass));
        Do(new TutorialRevealCardsForFightEAD(Script), new TutorialRevealCardsForFightPAD(Script));
        // The only option is to draw a card, and the answer picks it by its index 0.
        Do(new TutorialSelectCardOptionsEAD(1, [[new DrawCardEAD(1)]], 1, 1), new TutorialSelectCardOptionsPAD(1, [0]));
        Do(new TutorialEndTurnEAD(0), new TutorialEndTurnPAD(0));
        Assert.Equal([Regroup], _game.Players[0].Deck.CardsOnDiscard);
        // No step of this script finishes the fight, so both of its cards are still revealed and
        // only the boost lies on the discard pile.
        Assert.Equal([Excalibur, LookingGlass], _game.Players.SelectMany(player => player.Deck.CardsRevealed));
        Assert.Equal(1, _game.TurnOwnerPlayerId);

        // Goes by the count of done actions, so it doesn't matter how many of them one undo takes
        // back. A refused undo fails the assertion and so can't loop forever.
        while (_game.Timeline.DoneActions.Count > steps)
            Assert.Equal(ActionStatus_core.Ok, _game.UndoAction(-1));
        // The order within each hand has to be restored as well, and the card drawn by the option
        // has to be gone.
        Assert.Equal([Excalibur, Regroup, LookingGlass], _game.Players.SelectMany(player => player.cardInHand));
        Assert.Null(_game.CurrentFightInfo);
        Assert.Equal(0, _game.TurnOwnerPlayerId);
    }

    [Fact]
    public void After_the_script_the_game_is_played_to_its_end()
    {
        Do(new SetAliceSizeEAD(new FighterID(1, 0), [AliceSize.Small], 1), new SetAliceSizePAD(AliceSize.Small, 1));
        Do(new DisableTutorialEAD(Script), new DisableTutorialPAD(Script));
        Assert.False(_game.IsTutorialMode);
        Assert.IsType<StartActionEAD>(_game.GetFirstExpected());
        // Leaving the tutorial is final: undo must not lead back into the script.
        Assert.Equal(ActionStatus_core.ActionCannotBeUndo, _game.UndoAction(-1));
        new GameRun(_game, [new RandomPlayer(1), new RandomPlayer(2)]).PlayToEnd();
    }

    [Fact]
    public void An_arc_without_a_way_into_the_game_stays_a_tutorial()
    {
        _game.UpdateTutorialData(1, 1);
        // The same step is accepted in the test above, where the tutorial data are those of the
        // set-up. A refusal must leave the mode unchanged.
        Assert.NotEqual(ActionStatus_core.Ok, Try(new DisableTutorialEAD(Script), new DisableTutorialPAD(Script)));
        Assert.True(_game.IsTutorialMode);
    }

    /// <summary>
    /// Names 0 as the start wherever Arthur really stands; the test of a move after mistakes
    /// depends on that.
    /// </summary>
    private static TutorialMoveEAD Move(int to, bool mistakes) => new(0, Arthur, 0, to, mistakes, 2);

    private void Place(FighterCharacterType hero, FighterType type, int space) =>
        Do(new TutorialSetFighterPositionEAD(Script), new TutorialSetFighterPositionPAD(Script, hero, type, 0, space));

    private void Do(ExpectedActionData_core step, PerformedActionData_core answer) => Assert.Equal(ActionStatus_core.Ok, Try(step, answer));

    /// <summary>
    /// Returns the status without judging it, so that refusals can be tested. The step has to be
    /// fed first, since an answer is measured against what the timeline expects.
    /// </summary>
    private ActionStatus_core Try(ExpectedActionData_core step, PerformedActionData_core answer)
    {
        _game.FeedTimelineWithPreparedTimeline([step]);
        return _game.PerformAction(answer, PerformType_Core.Manually);
    }
}
