/*
 * Checks the flights of cards to and from the hand, above all when something disturbs them on
 * their way. A flight must report its end, and the hand must afterwards show the cards of the
 * model, each in its place. Most tests show the stage, start a flight, let some time pass, then
 * stop or refill the row and compare it with Stage.Cards. ShownCards also sees cards in flight, so
 * doubles and leftovers are noticed.
 */
using Scale = Client.PlayerCardsPanel.AnimationCardScale;

namespace Client.Tests.Hand;

public sealed class CardFlightTests : HandTest
{
    private const string CheckMark = "Option/Content/Box/Icon";

    /// <summary>
    /// Brings methods with different parameters into one form, so that a test can run each flight
    /// by its name.
    /// </summary>
    private static readonly Dictionary<string, Action<PlayerCardsPanel, CardContainer?, Action>> Flights = new()
    {
        ["centre"] = (hand, slot, done) => hand.AnimateCardToCenterAnd(slot, Scale.HoveredScale, done),
        ["left"] = (hand, slot, done) => hand.AnimateCardToCenterAndLeft(slot, Scale.PlayedCard, done),
        ["edge"] = (hand, slot, done) => hand.AnimateCardToCenterAndOverUpperEdge(slot, Scale.PlayedCard, 0.4f, done),
        ["scheme"] = (hand, slot, done) => hand.AnimateCardToUpperEdgeWithScaleDownAndOverUpperEdge(slot, Scale.PlayedScheme, done),
        ["discard"] = (hand, slot, done) => hand.AnimateCardToCenterAndDiscard(slot, hand.CardsScroll, Scale.PlayedAICard, null, done),
    };

    public static TheoryData<string> FlightNames => [.. Flights.Keys];

    [Theory, MemberData(nameof(FlightNames))]
    public void A_flight_calls_back_once_whatever_happens_and_the_next_fill_mends_the_hand(string flight)
    {
        Show("hand");
        // The first disturbance does nothing, so the plain flight is checked as well.
        Action[] disturbances =
        [
            () => { }, () => Hand.RefreshForPlayer(0, true), () => Hand.Setup(0, []), () => Row.StopAllAnimations(), Hand.HideCards,
            () => Hand.ReturnAllCards(true),
        ];
        foreach (var disturb in disturbances)
        {
            var calls = 0;
            Flights[flight](Hand, Row.CardsViews[1], () => calls++);
            // The disturbance comes 0.2 seconds into the flight. The three seconds after it leave
            // time for a second, unwanted callback.
            Pass(0.2f);
            disturb();
            Pass(3);
            Assert.Equal((1, false), (calls, Hand.IsAnimating));
            // The refill mends the hand for this check and also for the next disturbance, which
            // starts from the same row.
            Hand.RefreshForPlayer(0, true);
            Pass(0.6f);
            Assert.Equal(Stage.Cards, Row.GetAllCardIDs());
            Assert.All(Row.CardsViews, AssertAtHome);
        }

        // Without a card there is nothing to wait for, so the callback must come before the method
        // returns. No frame is stepped in between.
        var calledAtOnce = false;
        Flights[flight](Hand, null, () => calledAtOnce = true);
        Assert.True(calledAtOnce);
    }

    /// <summary>
    /// With -1 the hand is filled before the flight begins and not again. With 0.2 it is filled in
    /// frame 12, with 0.6 in frame 36.
    /// </summary>
    [Theory, InlineData(-1), InlineData(0.2f), InlineData(0.6f)]
    public void A_drawn_card_is_never_seen_twice_whenever_the_hand_is_filled(float fillAfter)
    {
        Show("hand");
        var player = Stage.Game.Players[0];
        var (drawn, calls) = (player.Deck.CardsOnDrawPile[0], 0);
        // The model owns the card before it flies, so a refill on the way could show it in the row
        // while it is still in the air.
        player.cardInHand = [.. player.cardInHand, drawn];
        if (fillAfter < 0)
            Hand.RefreshForPlayer(0, true);
        Hand.AnimateGainCard(Row, drawn, true, false, () => calls++);
        for (var frame = 0; frame < 70; frame++)
        {
            if (frame == (int)(fillAfter * 60))
                Hand.RefreshForPlayer(0, true);
            EngineHost.Step();
            // Exactly one view in each frame: none would be a gap, two would be the card seen
            // twice.
            Assert.Single(ShownCards(), view => view.CardID == drawn);
        }

        Assert.Equal(1, calls);
        Assert.Equal(Stage.Cards, Row.GetAllCardIDs());
        Assert.All(Row.CardsViews, AssertAtHome);
    }

    [Fact]
    public void A_drawn_card_that_is_stopped_on_its_way_and_spent_does_not_arrive()
    {
        Show("hand");
        // The card isn't added to the model's hand, so after the stop nothing but the old flight
        // could bring it into the row.
        Hand.AnimateGainCard(Row, Stage.Game.Players[0].Deck.CardsOnDrawPile[0], true, false, null);
        Pass(0.1f);

        Row.StopAllAnimations();
        Hand.RefreshForPlayer(0, true);
        // Long enough for a flight that was not really stopped to arrive.
        Pass(2);

        Assert.Equal(Stage.Cards, Row.GetAllCardIDs());
    }

    /// <summary>Who skips a replay and asks for it again would see a card that is yet to be played.</summary>
    [Fact]
    public void A_card_of_another_player_that_is_stopped_on_its_way_out_is_gone_at_once()
    {
        Show("hand");
        // Built below the hand's object, where ShownCards finds its cards too.
        var row = PlayerCardsScroll.Build(Hand.Object, CardRowStyle.HeroPanel);
        var card = Stage.Game.Players[1].cardInHand[0];
        row.Setup([card], PlayerCardsScroll.AreCardsHidden.AllVissible);
        Hand.AnimateCardToCenterAndOverUpperEdge(row.GetCardContainer(card), Scale.PlayedAICard, 2, null);
        Pass(1);
        // Makes sure that the card is still on its way, or its absence after the stop would prove
        // nothing.
        Assert.Single(ShownCards(), view => view.CardID == card);

        row.StopAllAnimations();
        // No frame is stepped after the stop, so the card must be gone at once.
        Assert.DoesNotContain(ShownCards(), view => view.CardID == card);
    }

    [Fact]
    public void A_drawn_card_that_is_stopped_while_it_lands_lies_in_the_hand()
    {
        Show("hand");
        var drawn = Stage.Game.Players[0].Deck.CardsOnDrawPile[0];
        Hand.AnimateGainCard(Row, drawn, true, false, null);
        // Waits for the short phase in which the card already has its container in the row but
        // hasn't come to rest.
        Until(() => Row.GetCardContainer(drawn) is { IsDuringBackToHandAnimation: true });

        Row.StopAllAnimations();
        Pass(1);

        AssertAtHome(Row.GetCardContainer(drawn)!);
    }

    [Fact]
    public void The_face_of_a_hidden_card_is_in_no_frame()
    {
        Show("hand");
        var row = PlayerCardsScroll.Build(Hand.Object, CardRowStyle.HeroPanel);
        var medusa = Stage.Game.Players[1];
        row.Setup(medusa.cardInHand, PlayerCardsScroll.AreCardsHidden.SeenVissible);
        // Gaining, shuffling, playing and discarding are watched one after the other on the same
        // row, each to its callback.
        Watch(done => Hand.AnimateGainCard(row, medusa.Deck.CardsOnDrawPile[0], true, true, done));
        Watch(done => row.Start(row.ShuffleAndHideHand(done)));
        Watch(done => Hand.AnimateCardToCenterAndOverUpperEdge(row.CardsViews[0], Scale.HandScale, 0.4f, done));
        Watch(done => Hand.AnimateCardToCenterAndDiscard(row.CardsViews[0], row, Scale.HandScale, null, done));

        void Watch(Action<Action> start)
        {
            var isOver = false;
            start(() => isOver = true);
            Until(() =>
            {
                // Checked before isOver is returned, so the frame in which the flight ends is
                // looked at as well.
                Assert.DoesNotContain(ShownCards(), view => view.CardID.PlayerID == 1 && (view.IsFaceUp || view.IsSymbolic));
                return isOver;
            });
        }
    }

    [Theory, InlineData("options", CheckMark), InlineData("fight-options", CheckMark), InlineData("exhausted", "Exhausted Draw/Text")]
    public void What_the_opponent_chose_or_could_not_draw_is_shown(string flight, string path)
    {
        Open("flight:" + flight);
        var stage = SceneQuery.Find("Moment")!.Get<MomentStage>()!;
        var wasShown = false;
        Until(() =>
        {
            // Looked up in each frame, since the sign may exist only for a part of the flight. One
            // frame in which it is visible is enough.
            wasShown |= SceneQuery.Find(path) is { } sign && SceneQuery.IsVisible(sign);
            return stage.HasArrived;
        });
        Assert.True(wasShown);
    }

    /// <summary>
    /// Searches everything below the hand's object, not just its row, and gives a new list at each
    /// call.
    /// </summary>
    private List<CardView> ShownCards()
    {
        List<CardView> views = [];
        Hand.Object.GetAllInChildren(views);
        return views;
    }
}
