/*
 * Puts single steps about cards before a game, answers them and checks the piles, the hand, who
 * has seen a card and whether the step can be undone. The usual path is to set a pile, call Expect
 * with the question and Answer with the decision, while IsActionLegal only asks whether a decision
 * would be accepted. xUnit creates the class anew for each test, so each starts with its own
 * Position. Piles are lists with the top card at the end.
 */
using static Orvane.Logic.Enums.CardHolderType;
using static Orvane.Logic.Enums.PlayerCharacterType;

namespace GameLogic.Tests.Cards;

public sealed class CardPileTests
{
    private readonly Position _position = new(BeowulfPlayer, heroAt: 2, enemyAt: 3);

    private GameModel Game => _position.Game;

    [Fact]
    public void A_drawn_card_is_seen_by_its_player_and_stays_drawn_unless_it_was_the_last()
    {
        Game.Players[0].SetStack(DrawPile, [Card(1), Card(2)]);

        _position.Expect(new DrawCardEAD(0));
        Assert.Equal([Card(2)], Game.Players[0].cardInHand);
        Assert.True(Game.CardManager.WasSeenBy(Card(2), 0));
        Assert.False(Game.CardManager.WasSeenBy(Card(2), 1));
        Assert.Equal(ActionStatus_core.ActionCannotBeUndo, Game.UndoAction(0));

        // Card 1 is now the last of the pile: drawing it can be undone, and the undo also wipes
        // the note that player 0 saw it.
        _position.Expect(new DrawCardEAD(0));
        Assert.Equal(ActionStatus_core.Ok, Game.UndoAction(0));
        Assert.Equal([Card(1)], Game.Players[0].GetStack(DrawPile));
        Assert.False(Game.CardManager.WasSeenBy(Card(1), 0));
    }

    [Fact]
    public void The_cards_a_developer_has_chosen_are_stacked_in_their_order()
    {
        List<CardID> pile = [Card(1), Card(2), Card(3)];
        // Card 1, named first, ends on top with card 2 under it; 9 is not in the pile and is
        // passed over, and 3, which was not chosen, sinks to the bottom.
        TestSettings.ChosenCards[(TestSettings_core.TestingDeveloper, BeowulfPlayer)] = [Card(1), Card(9), Card(2)];

        TestSettings.TakeCardsAtTopOfDeck(Game, pile);
        // ChosenCards is static, so it is emptied before the assertion, which could otherwise fail
        // and leave the choice to later tests.
        TestSettings.ChosenCards.Clear();

        Assert.Equal([Card(3), Card(2), Card(1)], pile);
    }

    [Fact]
    public void Who_cannot_draw_is_exhausted()
    {
        Game.Players[0].SetStack(DrawPile, []);
        _position.Place(Game.Players[0].SideKicks[0], 8).Expect(new DrawCardEAD(0));

        // The hero and the sidekick placed on 8 end at 8 hit points; the other sidekick, given no
        // place here, ends at 10.
        Assert.Equal([8, 8, 10], Game.Players[0].GetAllFighters().Select(fighter => fighter.HitPointsLeft));
    }

    [Theory]
    [InlineData(DeckSide.Top, new[] { 0, 1, 3, 4, 5 })]
    [InlineData(DeckSide.Bottom, new[] { 5, 4, 3, 0, 1 })]
    public void Cards_looked_at_are_taken_or_put_back_in_the_order_of_choice(DeckSide side, int[] pileAfter)
    {
        Game.Players[0].SetStack(DrawPile, Cards(0, 1, 2, 3, 4, 5));
        _position.Expect(new ChooseHowManyCardsDrawToTakeAndPutBackEAD(0, minToChoose: 0, maxToChoose: 4, howManyToTake: 1, side));
        Assert.Equal(ActionStatus.TooMuch, Game.IsActionLegal(new ChooseHowManyCardsDrawToTakeAndPutBackPAD(0, 5)));

        _position.Answer(new ChooseHowManyCardsDrawToTakeAndPutBackPAD(0, 4));
        // The reveal may still be waiting as a step of its own, so it is answered only if it is
        // expected.
        if (Game.GetFirstExpected() is PlaceCardFromDrawPileOnRevealedEAD)
            _position.Answer(new PlaceCardFromDrawPileOnRevealedPAD(0));
        Assert.Equal(Cards(5, 4, 3, 2), Game.Players[0].GetStack(ReviledPile));
        Assert.Equal(ActionStatus.CardNotAtList, Game.IsActionLegal(new DrawCardFromRevealPAD(Card(0), 0)));

        _position.Answer(new DrawCardFromRevealPAD(Card(2), 0));
        // On top, 5 lands last and highest, giving 0, 1, 3, 4, 5; at the bottom each card slips
        // under the one before, giving 5, 4, 3, 0, 1.
        foreach (var card in Cards(3, 4, 5))
            _position.Answer(new SelectCardFromRevealToPutBackPAD(card, 0));
        Assert.Equal(Cards(pileAfter), Game.Players[0].GetStack(DrawPile));
        Assert.Equal(Cards(2), Game.Players[0].cardInHand);
    }

    [Fact]
    public void Cards_from_the_hand_go_back_on_top_and_an_empty_hand_is_not_asked()
    {
        Game.Players[0].SetStack(DrawPile, Cards(0, 1));
        _position.Expect(new DrawXCardsAndDiscardYFromHandEAD(howManyCardsToDraw: 1, howManyCardsToDiscard: 2, 0));

        Assert.Equal(ActionStatus.CardNotAtList, Game.IsActionLegal(new SelectCardFromHandToPutBackPAD(Card(0), 0)));
        // Card 1, just drawn, is the only one in hand, so the second of the two cards to give back
        // is not asked for.
        _position.Answer(new SelectCardFromHandToPutBackPAD(Card(1), 0));
        Assert.Equal(Cards(0, 1), Game.Players[0].GetStack(DrawPile));
        Assert.IsType<ConfirmEndTurnEAD>(Game.GetFirstExpected());
    }

    [Theory]
    [InlineData(new[] { 0, 2 }, false, 2)]
    [InlineData(new[] { 0 }, false, 110)]
    [InlineData(new[] { 0, 1, 2 }, false, 109)]
    [InlineData(new[] { 0, 0 }, false, 107)]
    [InlineData(new[] { 0, 5 }, false, 107)]
    [InlineData(new int[0], true, 2)]
    public void Discards_have_to_be_offered_and_of_the_right_number(int[] chosen, bool maySkip, int status)
    {
        // Give runs before the argument of Expect is evaluated, so the offer holds cards 0, 1 and
        // 2. Two of them, or none where skipping is allowed, give 2; one gives 110, three give
        // 109, and a card named twice or not held gives 107.
        _position.Give(0, Hand, 0, 1, 2).Expect(new SelectCardToDiscardEAD(Game.Players[0].cardInHand, 2, Hand, 0, maySkip));

        Assert.Equal(status, Game.IsActionLegal(new SelectCardToDiscardPAD(Cards(chosen), 0)).statusCode);
    }

    [Fact]
    public void Own_discards_can_be_taken_back_but_not_those_of_an_opponent()
    {
        _position.Give(0, Hand, 0, 1, 2).Give(1, Hand, 3)
            .Expect(new SelectCardToDiscardEAD(Game.Players[0].cardInHand, 2, Hand, 0, maySkip: false));
        _position.Answer(new SelectCardToDiscardPAD(Cards(2, 0), 0));
        Assert.Equal(Cards(2, 0), Game.Players[0].GetStack(DiscardPile));
        Assert.Equal(ActionStatus_core.Ok, Game.UndoAction(0));
        Assert.Equal(Cards(0, 1, 2), Game.Players[0].cardInHand);

        _position.Expect(new SelectOpponentToDiscardCardOfYourChoiceTriggerEAD(0))
            .Answer(new SelectOpponentToDiscardCardOfYourChoicePAD(0, 1));
        Assert.True(Game.CardManager.WasSeenBy(new CardID(1, 3, 0), 0));
        _position.Answer(new SelectCardToDiscardPAD([new CardID(1, 3, 0)], 0));
        // The opponent's hand was shown for the choice, so unlike the discard above this one
        // cannot be undone.
        Assert.Equal(ActionStatus_core.ActionCannotBeUndo, Game.UndoAction(0));
    }

    [Fact]
    public void Chance_depends_on_the_game_alone()
    {
        // Eight cards make it unlikely that both games pick the same one by luck.
        _position.Give(1, Hand, 0, 1, 2, 3, 4, 5, 6, 7);
        var copy = Game.GetCopy();

        foreach (var game in new[] { Game, copy })
        {
            game.Timeline.AddListOfEAD([new DiscardRandomCardEAD(1, Hand), new ConfirmEndTurnEAD(0)]);
            Assert.Equal(ActionStatus_core.Ok, game.PerformAction(new DiscardRandomCardPAD(), PerformType_Core.Automatically));
        }

        Assert.Single(Game.Players[1].GetStack(DiscardPile));
        Assert.Equal(Game.Players[1].GetStack(DiscardPile), copy.Players[1].GetStack(DiscardPile));
    }

    [Fact]
    public void An_opponent_forgets_which_copy_of_a_card_he_saw()
    {
        var position = new Position(SinbadPlayer, heroAt: 2, enemyAt: 3, new StandardDeckLoader(ContentFolder.Find()));
        // The hero holds two copies and the opponent saw copy 0. Once copy 1 is played he cannot
        // tell which one is left, so the memory goes; undo brings it back.
        var played = position.Game.Players[0].Deck.CardsOnDrawPile.First(card => card.IndexOfCopy == 1);
        var seen = played with { IndexOfCopy = 0 };
        position.Game.Players[0].SetStack(Hand, [seen, played]);
        position.Game.CardManager.SeenCard(seen, 1);

        position.Game.CurrentSchemeInfo = new SchemeInfo(0, played);
        position.Expect(new FinishSchemeEAD(0)).Answer(new FinishSchemePAD(0));
        Assert.False(position.Game.CardManager.WasSeenBy(seen, 1));
        position.Game.UndoAction(0);
        Assert.True(position.Game.CardManager.WasSeenBy(seen, 1));
    }

    [Fact]
    public void Options_are_counted_among_those_that_are_open_and_have_to_be_paid()
    {
        var rage = Game.GetRageComponent(0)!;
        rage.Rage = 1;
        _position.Expect(
            new SelectOptionsFromListEAD(0, [Option(cost: 2, draws: 1), Option(cost: 1, draws: 2), Option(cost: 1, draws: 3)], 1, 2));

        // With 1 rage the option for 2 is closed, and the other two become numbers 0 and 1. Both
        // together cost 2, number 2 does not exist, and number 1 pays 1 and draws 3.
        Assert.Equal(ActionStatus_core.Unknown, Game.IsActionLegal(new SelectOptionsFromListPAD(0, [0, 1])));
        Assert.Equal(ActionStatus_core.Unknown, Game.IsActionLegal(new SelectOptionsFromListPAD(0, [2])));
        _position.Answer(new SelectOptionsFromListPAD(0, [1]));
        Assert.Equal((0, 3), (rage.Rage, Game.Players[0].cardInHand.Count));

        static ExpectedActionData_core[] Option(int cost, int draws)
        {
            var spend = new SpendRageEAD(cost, 0);
            spend.AddComponent(new HasRage(cost, 0));
            return [spend, .. Enumerable.Range(0, draws).Select(_ => new DrawCardEAD(0))];
        }
    }

    private static CardID Card(int index) => new(0, index, 0);

    private static CardID[] Cards(params int[] indexes) => [.. indexes.Select(Card)];
}
