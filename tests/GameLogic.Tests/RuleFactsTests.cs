/*
 * Checks single numbers of the rules, each as a named fact with an expected value and a function
 * that measures it in a game of its own. Facts about set-up come from a real game that random
 * players bring to its first turn. The others use Position, which puts two heroes on the ladder
 * board, and helpers that can be chained to lead to the decision or state in question. Most
 * measurements count what the game offers or subtract the health left from 10.
 */
using static Orvane.Logic.Enums.PlayerCharacterType;

namespace GameLogic.Tests;

/// <summary>The rules that have a number in them, a line each. What only one hero can do stands with the heroes.</summary>
public sealed class RuleFactsTests
{
    /// <summary>Cards of King Arthur's: some for him alone, some for all, and one for Merlin.</summary>
    private const int Excalibur = 4, HolyGrail = 14, AidTheChosenOne = 0, Regroup = 9, Prophecy = 8, RestlessSpirits = 10;

    /// <summary>
    /// The measure is a function, so a game is built only when its fact is tested. Some numbers
    /// follow from the set-up: a hand of 9 leaves 2 to discard because 7 may be kept, a boost of 5
    /// added to a move of 2 gives 7, and from corner 0 the hero reaches 0, 1, 2, 6 and 7. Where a
    /// state and not a count is checked, -1 stands for the wrong state.
    /// </summary>
    private static readonly Dictionary<string, (int Expected, Func<int> Measure)> Facts = new()
    {
        ["cards in the opening hand"] = (5, () => AfterSetUp(SinbadPlayer, AlicePlayer).Players[0].cardInHand.Count),
        ["cards in a deck"] = (30, () => AfterSetUp(SinbadPlayer, AlicePlayer).CardManager.CadrsAsList(0).Count),
        ["place of the second player in the order of turns"] = (1, () => StartOf(AfterSetUp(SinbadPlayer, AlicePlayer), 1)),
        ["partners of the first of four players"] =
            (2, () => AfterSetUp(SinbadPlayer, AlicePlayer, MedusaPlayer, BeowulfPlayer).GetTeam(0)[1].Id),

        ["actions in a turn"] =
            (2, () => AfterSetUp(SinbadPlayer, AlicePlayer).Timeline.ExpectedActions.Count(element => element.EAD is StartActionEAD)),
        ["cards to discard of nine at the end of a turn"] = (2, () => EndTurnWith(9).Asked<SelectCardToDiscardEAD>().HowManyCardToDiscard),
        ["cards to discard of eight"] = (1, () => EndTurnWith(8).Asked<SelectCardToDiscardEAD>().HowManyCardToDiscard),
        ["cards to discard of seven"] = (0, () => EndTurnWith(7).Game.GetFirstExpected() is StartYourTurnEAD ? 0 : -1),
        ["turns counted once the first player has begun"] = (1, () => Begin(AfterSetUp(SinbadPlayer, AlicePlayer)).CurrentRoundNumber),

        ["cards drawn by a maneuver"] = (1, () => Maneuver().Game.Players[0].cardInHand.Count),
        ["damage to a fighter whose player has no card to draw"] = (2, () => 10 - Maneuver(withCards: false).Hero.HitPointsLeft),
        ["spaces that a hero who moves 2 reaches from a corner, his own included"] =
            (5, () => Moving(Maneuver()).Asked<MoveFighterEAD>().Fields.Count),
        ["points after a boost of 5"] = (7, () => Boost(Moving(Maneuver())).Game.CurrentMovementData!.CurrentFighterData!.MovesLeft),
        ["cards that can boost after one has"] = (0, () => Boost(Moving(Maneuver(hand: [0]))).Game.GetCardsToBoostManeuver().Count),
        ["points left after closing a door"] = (2, () => UseDoor(times: 1)),
        ["points left after opening it again"] = (1, () => UseDoor(times: 2)),

        ["fighters who can attack with Aid the Chosen One"] = (2, () => Attackers(AidTheChosenOne)),
        ["fighters who can attack with Excalibur"] = (1, () => Attackers(Excalibur)),
        ["cards with which Merlin can defend"] = (1, DefencesOfMerlin),
        ["fighters who can play Prophecy without Merlin"] = (1, () =>
            Arthur(Prophecy, withMerlin: false).Answer(new StartSchemeWithCardPAD(new CardID(0, Prophecy, 0), 0))
                .Asked<SelectFighterForSchemeEAD>().FighterIDs.Count),
        ["schemes of Merlin's to play with him"] = (1, () => Schemes(withMerlin: true)),
        ["schemes of Merlin's to play without him"] = (0, () => Schemes(withMerlin: false)),

        ["damage of 5 against no card"] = (5, () => 10 - Fight(attack: 0, defence: -1).Enemy.HitPointsLeft),
        ["damage of 5 against 5"] = (0, () => 10 - Fight(attack: 0, defence: 5).Enemy.HitPointsLeft),
        ["player who wins a tie"] = (1, () => Fight(attack: 0, defence: 5).Game.CurrentFightInfo!.WinnerID),
        ["health of a fighter who had 3 and takes 5"] = (0, () => Fight(attack: 0, defence: -1, health: 3).Enemy.HitPointsLeft),
        ["team that wins when the other hero falls"] =
            (0, () => ((EndGameEAD)Fight(attack: 0, defence: -1, health: 3).Game.GetFirstExpected()!).EndGameData.winnerTeam),
    };

    /// <summary>
    /// Only the names are passed to the test, which looks up the function by name, so a failing
    /// case shows the rule in words.
    /// </summary>
    public static TheoryData<string> FactNames => [.. Facts.Keys];

    [Theory]
    [MemberData(nameof(FactNames))]
    public void Holds(string fact) => Assert.Equal(Facts[fact].Expected, Facts[fact].Measure());

    /// <summary>
    /// Uses the real decks and fixed seeds, so a fact is measured in the same game each time. It
    /// stops with the first turn expected but not begun, which is why the count of turns needs
    /// Begin.
    /// </summary>
    private static GameModel AfterSetUp(params PlayerCharacterType[] heroes)
    {
        var game = TestGames.Start(seed: 7, heroes, new StandardDeckLoader(ContentFolder.Find()));
        var run = new GameRun(game, [.. heroes.Select((_, player) => new RandomPlayer(player))]);
        while (game.GetFirstExpected() is not StartYourTurnEAD)
            run.Step();
        return game;
    }

    /// <summary>
    /// Counts on from whoever begins and wraps around: if player 1 of two begins, the next is (1 +
    /// 1) % 2 = 0. The result is the starting place of the field that his hero stands on.
    /// </summary>
    private static int StartOf(GameModel game, int playersAfterTheFirst) =>
        game.Board.Fields[game.Players[(game.firstTurnOwnerPlayerId + playersAfterTheFirst)
            % game.Players.Count].Heroes[0].PlacesOnBoard[0]].StartingPlaceID;

    private static GameModel Begin(GameModel game)
    {
        game.PerformAction(new StartYourTurnPAD(game.TurnOwnerPlayerId), PerformType_Core.Manually);
        return game;
    }

    /// <summary>
    /// Gives the hand the cards from 0 on and expects nothing but the end of the turn, so the
    /// discard is the next decision, if there is one.
    /// </summary>
    private static Position EndTurnWith(int cards) => new Position(SinbadPlayer, heroAt: 0, enemyAt: 5)
        .Give(0, CardHolderType.Hand, [.. Enumerable.Range(0, cards)]).Expect().Answer(new ConfirmEndTurnPAD(0));

    /// <summary>
    /// Ends after the maneuver has begun and its card is drawn. With the default empty hand, the
    /// drawn card is the only one held, and Boost then uses it.
    /// </summary>
    private static Position Maneuver(bool withCards = true, int heroAt = 0, params int[] hand)
    {
        // The hand is dealt before the pile may be emptied below, because Give takes its cards
        // from the draw pile.
        var position = new Position(SinbadPlayer, heroAt, enemyAt: 5).Give(0, CardHolderType.Hand, hand);
        if (!withCards)
            position.Game.Players[0].Deck.CardsOnDrawPile = [];
        return position.Expect(new StartActionEAD(0), new EndActionEAD(0)).Answer(new StartManeuverPAD(0));
    }

    private static Position Moving(Position position) => position.Answer(new SelectFighterToStartMovePAD(position.Hero.fighterID, 0));

    /// <summary>
    /// Takes the first card in hand, so there must be one. To show that a second boost isn't
    /// allowed, the maneuver starts with a card in hand, and one is left over after the boost.
    /// </summary>
    private static Position Boost(Position position) =>
        position.Answer(new SelectCardToBoostManeuverPAD(position.Game.Players[0].cardInHand[0], 0))
            .Answer(new ConfirmCardToBoostManeuverPAD(0));

    /// <summary>
    /// The hero stands on field 3, next to the door, which is open at first. The first use closes
    /// it and leaves both points; the second opens it and leaves 2 - 1 = 1.
    /// </summary>
    private static int UseDoor(int times)
    {
        var position = Moving(Maneuver(heroAt: 3));
        // The door is asked for anew each time, so the test also fails if the hero may not use it
        // again.
        for (var i = 0; i < times; i++)
            position.Answer(new ChangeDoorStatePAD(0, position.Asked<ChangeDoorStateEAD>().LineIdsWithDoors[0]));
        return position.Game.CurrentMovementData!.CurrentFighterData!.MovesLeft;
    }

    /// <summary>King Arthur may act with one card in his hand. Merlin has fallen, or stands beside the enemy as he does.</summary>
    private static Position Arthur(int card, bool withMerlin = true)
    {
        // Needs the real decks, since the constants above are places in King Arthur's deck and not
        // in the made-up one.
        var position = new Position(KingArthurPlayer, heroAt: 2, enemyAt: 3, new StandardDeckLoader(ContentFolder.Find()));
        var merlin = position.Game.Players[0].SideKicks[0];
        // Sidekicks start beside the board, so Merlin has to be placed to take part. Field 9 is
        // next to the enemy on 3, which lets him attack as well as Arthur on 2.
        if (withMerlin)
            position.Place(merlin, 9);
        else
            merlin.HitPointsLeft = 0;
        // The card must be in hand before the actions are expected, because what is offered
        // depends on it.
        return position.Give(0, CardHolderType.Hand, card).Expect(new StartActionEAD(0), new EndActionEAD(0));
    }

    private static int Attackers(int card) => Arthur(card).Answer(new StartFightWithCardPAD(new CardID(0, card, 0), 0))
        .Asked<SelectFighterAsAttackerEAD>().Fighters.Count;

    /// <summary>
    /// The hand holds nothing but Merlin's scheme, so the count is 1 if it may be played and 0 if
    /// not.
    /// </summary>
    private static int Schemes(bool withMerlin) => Arthur(RestlessSpirits, withMerlin).Game.generateExpectedActionsListForFirstAction()
        .Count(action => action is StartSchemeWithCardEAD);

    /// <summary>With a card for all in his player's hand, and one for King Arthur.</summary>
    private static int DefencesOfMerlin()
    {
        var position = Arthur(Regroup).Give(0, CardHolderType.Hand, HolyGrail);
        // The fight is set up directly, with player 1 as the attacker, so that Merlin can be made
        // the defender without playing an attack.
        position.Game.CurrentFightInfo = new FightData(1);
        position.Game.SetDefenderForFight(0, position.Game.Players[0].SideKicks[0].fighterID);
        // Of the two cards in hand, Regroup is for all and Holy Grail for King Arthur alone, so
        // just one may be offered.
        return position.Expect(new SelectCardForDefenceTriggerEAD(0)).Answer(new SelectCardForDefenceTriggerPAD(0))
            .Asked<SelectCardForDefenceEAD>().Cards.Count;
    }

    private static Position Fight(int attack, int defence, int health = 10)
    {
        var position = new Position(SinbadPlayer, heroAt: 2, enemyAt: 3);
        // Set before the attack, so that a blow of 5 can bring down a fighter with 3. His health
        // then ends at 0 and not at -2.
        position.Enemy.HitPointsLeft = health;
        // Position.Fight stops before the fight is closed, so the winner can still be read from
        // CurrentFightInfo.
        return position.Fight(attack, defence);
    }
}
