/*
 * Tests that undo reverses each listed kind of result record. Changes maps a record type to an
 * action that writes the record and makes the matching change by hand, the way the game would. The
 * test builds a game with a movement, a fog movement, a fight and a scheme all under way, applies
 * one entry within a current action, closes that action and undoes it. States are compared as
 * text, and a copy taken before the undo shows whether two games with a common history disturb
 * each other.
 */
using static Orvane.Logic.Enums.PlayerCharacterType;

namespace GameLogic.Tests;

/// <summary>Every kind of result record: the change that it tells of is made, written down and taken back.</summary>
public sealed class ResultUndoTests
{
    private static readonly CardID Card = new(0, 3, 0);
    private static readonly CardID SeenCard = new(0, 4, 0);
    private static readonly FighterID Beowulf = new(0, 0);
    private static readonly FighterID Alice = new(1, 0);

    /// <summary>
    /// Each entry records first and changes afterwards, because most records hold the old value,
    /// which is gone once the change is made. Record and change must tell of the same thing, or
    /// undo can't lead back to the state from before.
    /// </summary>
    private static readonly Dictionary<Type, Action<GameModel>> Changes = new()
    {
        [typeof(TurnOwnerPlayerDidChangedRAD)] = game =>
        {
            Record(game, new TurnOwnerPlayerDidChangedRAD(game.TurnOwnerPlayerId, 0));
            game.TurnOwnerPlayerId = 0;
        },
        [typeof(CardMovedRAD)] = game =>
        {
            // The card's place in the draw pile has to be read while it is still there, as undo
            // must put it back at that place and not just on the pile.
            Record(game, new CardMovedRAD(
                CardHolderType.DrawPile, CardHolderType.DiscardPile, Card, 0, game.Players[0].GetCardIndex(CardHolderType.DrawPile, Card)));
            game.Players[0].RemoveCardFromStack(CardHolderType.DrawPile, Card);
            game.Players[0].AddCardToStack(CardHolderType.DiscardPile, Card);
        },
        [typeof(FinishMovementRAD)] = game =>
        {
            // The record gets the movement data object itself, and undo has to bring it back after
            // the game has let go of it. The fog movement, fight and scheme below work alike.
            Record(game, new FinishMovementRAD(game.CurrentMovementData!));
            game.CurrentMovementData = null;
        },
        [typeof(FinishFogMovementRAD)] = game =>
        {
            Record(game, new FinishFogMovementRAD(game.CurrentFogMovementData!));
            game.CurrentFogMovementData = null;
        },
        [typeof(EndBattleRAD)] = game =>
        {
            Record(game, new EndBattleRAD(game.CurrentFightInfo!));
            game.CurrentFightInfo = null;
        },
        [typeof(EndSchemeRAD)] = game =>
        {
            Record(game, new EndSchemeRAD(game.CurrentSchemeInfo!));
            game.CurrentSchemeInfo = null;
        },
        [typeof(MarkAsSeenRAD)] = game =>
        {
            // One record covers several players, so the change needs a call for each id in its
            // list.
            Record(game, new MarkAsSeenRAD(Card, [0, 2]));
            game.CardManager.SeenCard(Card, 0);
            game.CardManager.SeenCard(Card, 2);
        },
        [typeof(ForgottenCardRAD)] = game =>
        {
            // Player 1 was shown this card when the game was built; otherwise there would be
            // nothing to forget.
            Record(game, new ForgottenCardRAD(SeenCard, 1));
            game.CardManager.UnSeenCard(SeenCard, 1);
        },
        [typeof(ChangedAliceSizeRAD)] = game => SetAliceSize(game, old => new ChangedAliceSizeRAD(old, Alice)),
        [typeof(SwappedAliceSizeRAD)] = game => SetAliceSize(game, old => new SwappedAliceSizeRAD(old, Alice)),
        [typeof(ChangedRageRAD)] = game =>
        {
            var rage = game.GetFighterOfId(Beowulf)!.GetFirstComponentOfType<RageComponent>()!;
            Record(game, new ChangedRageRAD(rage.Rage, Beowulf));
            rage.Rage = 3;
        },
        [typeof(HealthRecoveredRAD)] = game =>
        {
            // Holds the amount and not the old health, so undo has to take off exactly the 2
            // points added below.
            Record(game, new HealthRecoveredRAD(2, Beowulf));
            game.GetFighterOfId(Beowulf)!.HitPointsLeft += 2;
        },
        [typeof(FighterStartPositionChangedRAD)] = game =>
        {
            var fighter = game.GetFighterOfId(Beowulf)!;
            Record(game, new FighterStartPositionChangedRAD(fighter.PositionAtTheBeginningOfTurn, Beowulf));
            fighter.PositionAtTheBeginningOfTurn = [9];
        },
        [typeof(FightPhaseChangedRAD)] = game =>
        {
            Record(game, new FightPhaseChangedRAD(game.CurrentFightInfo!.CurrentPhase));
            game.CurrentFightInfo.CurrentPhase = TimingType.FightAfter;
        },
        [typeof(BoostBattleByCardRAD)] = game =>
        {
            // The flag for the defender and the card must fit the side and the source of the
            // changer added below.
            Record(game, new BoostBattleByCardRAD(defender: true, Card));
            var side = game.CurrentFightInfo!.Defender!;
            // Add gives back a new collection, so the result has to be assigned.
            side.CombatValueChangers =
                side.CombatValueChangers.Add(CombatValueChanger.CreateBoost(2, CombatValueChangerSourceType.CardEffect, Card));
        },
        [typeof(ChangeJekyllAndHydePersonalityRAD)] = game =>
        {
            // Player 2 is Jekyll and Hyde by the order of heroes in InTheMiddleOfEverything; the
            // record holds the old personality and the new one.
            Record(game, new ChangeJekyllAndHydePersonalityRAD(2, JekyllAndHydePersonality.Jekyll, JekyllAndHydePersonality.Hyde));
            game.Players[2].GetFirstComponentOfType<JekyllAndHydeAbilityPlayerComponent>()!.Personality = JekyllAndHydePersonality.Hyde;
        },
        [typeof(ChangedFighterPositionRAD)] = game =>
        {
            var fighter = game.GetFighterOfId(Beowulf)!;
            // Takes the position at the beginning of the move, the places until now and the new
            // place. All three are needed, since the change touches both of the fighter's lists.
            Record(game, new ChangedFighterPositionRAD(fighter.PositionAtTheBeginningOfMove, fighter.PlacesOnBoard, [8], Beowulf));
            // The old field is found through the fighter's places, so it must be cleared before
            // they are replaced. Board and fighter have to name the same field afterwards.
            game.Board.Fields[fighter.PlacesOnBoard[0]].fighterId = FighterID.Invalid;
            game.Board.Fields[8].fighterId = Beowulf;
            fighter.PositionAtTheBeginningOfMove = fighter.PlacesOnBoard = [8];
        },
        [typeof(ChangedFogPositionRAD)] = game =>
        {
            var tokens = game.Players[3].GetFirstComponentOfType<InvisibleManFogComponent>()!;
            // The field modified last is read here, before it becomes 4 below; undo needs the old
            // one.
            Record(game, new ChangedFogPositionRAD(-1, -1, new Fog(1, 4, 3), tokens.LastModifiedFogFieldById));
            tokens.MoveFog(1, 4);
            tokens.MoveStartingFog(1, 4);
            tokens.LastModifiedFogFieldById = 4;
        },
        [typeof(SelectedCardChangedRAD)] = game =>
        {
            Record(game, new SelectedCardChangedRAD(0, game.CurrentFightInfo!.Attacker!.SelectedCardID));
            game.CurrentFightInfo.Attacker.SelectedCardID = new CardID(0, 4, 0);
        },
        [typeof(ReturnOpponentSelectedAttackCardRAD)] = game =>
        {
            // The change is a tag on the first action still expected, so undo has to reach into
            // the expected actions too. The draw effect added to the game has this same card as
            // its source.
            Record(game, new ReturnOpponentSelectedAttackCardRAD(Card));
            game.Timeline.ExpectedActions[0].EAD.AddComponent(new CancelledTag_Core());
        },
    };

    /// <summary>
    /// The keys are the test cases, so a new entry in Changes is tested without further work.
    /// </summary>
    public static TheoryData<Type> Records => [.. Changes.Keys];

    [Theory, MemberData(nameof(Records))]
    public void Undo_brings_back_the_state_from_before(Type record)
    {
        var game = InTheMiddleOfEverything();
        // Taken before the action becomes current, because undoing the whole action makes it
        // expected again.
        var before = StateText.Of(game);

        // Records are attached to the current action, so there must be one before the change runs.
        Assert.True(game.Timeline.MoveExpectedActionToCurrent(new EndActionPAD(0)));
        Changes[record](game);
        game.Timeline.MoveCurrentActionToDone();
        var after = StateText.Of(game);
        // Copied after the change and before the undo, so the copy has the same step in its
        // history and can undo it by itself.
        var copy = game.GetCopy();

        Assert.Equal(ActionStatus_core.Ok, game.FullUndo());
        Assert.Equal(before, StateText.Of(game));
        // What undo put back is the game's own: changing it leaves the shared history, and so the copy, as it was.
        game.CurrentMovementData!.HowManyCardsCanBeUsedToBoost++;
        game.CurrentFightInfo!.Attacker!.DamageReceived++;
        game.CurrentSchemeInfo!.FighterID = Alice;
        // The copy must still show the changed state, although the game's restored objects have
        // been altered just above.
        Assert.Equal(after, StateText.Of(copy));
        Assert.Equal(ActionStatus_core.Ok, copy.FullUndo());
        Assert.Equal(before, StateText.Of(copy));
    }

    /// <summary>
    /// Whatever an entry of Changes reads or clears has to exist here. The order of the heroes
    /// fixes the ids used there: Beowulf is 0, Alice 1, Jekyll and Hyde 2 and the Invisible Man 3.
    /// </summary>
    private static GameModel InTheMiddleOfEverything()
    {
        var game = TestGames.Start(BeowulfPlayer, AlicePlayer, JekyllHydePlayer, InvisibleManPlayer);
        game.CurrentMovementData = new MovementData(0, new HowManyMovePoints(HowManyMovePoints.MovePointType.Concrete, 2), [Beowulf],
            HowManyFighters.AnyNumber, 1, false, true)
        { CurrentFighterData = new SingleFighterMovementData(Beowulf, 0, 2) };
        game.CurrentFogMovementData = new FogMovementData(3, new HowManyFogMovePoints(HowManyFogMovePoints.MovePointType.Concrete, 2),
            [new Fog(0, 2, 3)], HowManyFighters.AnyNumber);
        game.CurrentFightInfo = new FightData(0)
        {
            Attacker = new PlayerFightInfo(Beowulf, Card),
            Defender = new PlayerFightInfo(Alice, CardID.Invalid),
        };
        game.CurrentSchemeInfo = new SchemeInfo(0, Card);
        game.CardManager.SeenCard(SeenCard, 1);

        var effect = new DrawCardEAD(0);
        effect.AddComponent(new CardSource(Card));
        effect.AddComponent(new CardEffectTag());
        game.Timeline.AddListOfEAD([new EndActionEAD(0), effect]);
        return game;
    }

    private static void Record(GameModel game, ResultActionData_core record) => game.Timeline.AddRADToCurrentAction(record);

    /// <summary>
    /// Shared by the two records of Alice's size: the caller builds its kind of record from the old
    /// size, read before Big replaces it.
    /// </summary>
    private static void SetAliceSize(GameModel game, Func<AliceSize, ResultActionData_core> record)
    {
        var alice = game.GetFighterOfId(Alice)!.GetFirstComponentOfType<AliceSizeComponent>()!;
        Record(game, record(alice.Size));
        alice.Size = AliceSize.Big;
    }
}
