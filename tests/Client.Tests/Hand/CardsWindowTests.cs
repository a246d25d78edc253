/*
 * Checks the window in which cards are looked at, chosen and put in order, and the grid that shows
 * piles of cards. The tests act through scripted clicks and drags on Slots, which reads the
 * window's current row at each use. They then compare the window's selection or order, and the
 * hand behind it, with the model.
 */
namespace Client.Tests.Hand;

public sealed class CardsWindowTests : HandTest
{
    private OverviewAndSelectCardsWindow Window => Stage.Views.OverviewAndSelectCardsWindow;
    private IReadOnlyList<CardContainer> Slots => Window.CardsScroll.CardsViews;

    [Fact]
    public void The_newest_choice_wins_and_outlasts_a_look_at_the_board()
    {
        Show("cards-window");
        // Two cards can be chosen here. After 4 and 1, card 7 takes the place of 1, the second
        // click on 7 gives it back, and 0 fills the gap, which leaves 4 and 0.
        foreach (var card in new[] { 4, 1, 7, 7, 0 })
            Click(Slots[card]);
        Assert.Equal([Stage.Cards[4], Stage.Cards[0]], Window.GetSelectedCardIDs());

        foreach (var state in new[] { ViewState.MINIMISED, ViewState.OPENED })
        {
            // The same point is clicked twice: the first click minimises the window, the second
            // opens it again.
            ScriptedInput.MoveTo(new Vector2(960, 236));
            EngineHost.Step(2);
            ScriptedInput.Click();
            Pass(0.6f);
            Assert.Equal(state, Window.State);
        }

        // Listed by slot and not by the order of the clicks, hence 0 before 4.
        Assert.Equal([0, 4], Enumerable.Range(0, Slots.Count).Where(i => Slots[i].CardView.IsSelected));
    }

    [Fact]
    public void After_a_discard_the_other_cards_are_back_in_the_hand()
    {
        Show("cards-window");
        Click(Slots[2]);
        Click(Slots[5]);
        // The model loses the two cards before the window animates, so the hand can be compared
        // with it afterwards.
        Stage.Game.Players[0].cardInHand = [.. Stage.Cards.Except(Window.GetSelectedCardIDs())];
        var (discarded, returned) = (0, 0);
        // Subscribed before the animation starts, so that no return is missed.
        Hand.OnAllCardsFinishedReturnAnimating += () => returned++;
        Window.AnimateDiscardSelectedCards(0, () => discarded++);
        Window.HideOnFade();
        MovePointerAway();
        Assert.Equal((1, 1, ViewState.CLOSED), (discarded, returned, Window.State));
        Assert.Equal(Stage.Cards, Row.GetAllCardIDs());
        Assert.All(Row.CardsViews, AssertAtHome);
        List<CardView> shown = [];
        Hand.Object.GetAllInChildren(shown);
        // Counts all views below the hand, so a discarded card that was left there would make it
        // more than 7.
        Assert.Equal(7, shown.Count);
    }

    [Fact]
    public void Of_the_selected_cards_the_one_furthest_right_can_be_taken_alone()
    {
        Show("cards-window");
        // The right card is clicked first, so the last one clicked and the one furthest right are
        // different cards.
        Click(Slots[5]);
        Click(Slots[2]);
        Window.AnimateTakeLastSelectedCard(0);
        MovePointerAway();
        Assert.Same(Slots[5], Assert.Single(Slots, slot => !slot.IsOn));
        Assert.False(Window.IsAnimating);
    }

    /// <summary>
    /// A drag of 40 pixels is too short, 300 reaches the other card, 700 goes past it, and -300
    /// leads away from it.
    /// </summary>
    [Theory, InlineData(40, false), InlineData(300, true), InlineData(700, true), InlineData(-300, false)]
    public void A_card_that_is_dragged_onto_or_past_the_other_takes_its_place(float way, bool exchanged)
    {
        Show("cards-window-order");
        var before = Window.GetCardIDsFromChangeableOrderScroll();
        ScriptedInput.Drag(PointOf(Slots[0]), PointOf(Slots[0]) + new Vector2(way, 0));
        MovePointerAway();
        Assert.All(Slots, AssertAtHome);
        Assert.True(Slots[0].Place.Position.X < Slots[1].Place.Position.X);
        // The order is read after the reset, so the exchange must outlast it.
        Window.ResetChangeableOrderCardsScroll();
        Assert.Equal(exchanged ? [before[1], before[0]] : before, Window.GetCardIDsFromChangeableOrderScroll());
    }

    [Fact]
    public void An_empty_hand_is_shown_as_one()
    {
        Show("cards-window-empty-hand");
        Assert.Equal(ViewState.OPENED, Window.State);
        Assert.Contains("The hand is empty.", SceneQuery.TextsOnScreen());
        Assert.Contains("Sinbad’s hand", SceneQuery.TextsOnScreen());
    }

    [Fact]
    public void The_grid_labels_the_last_copies_and_a_later_fill_ends_an_earlier_one()
    {
        Show("hand");
        var grid = CardContentCreator.Build(Hand.Object);
        var designs = Stage.Game.CardManager.CadrsAsList(0).GroupBy(card => card.IndexAtDeck);
        var copies = designs.First(cards => cards.Count() >= 3).Take(3).ToList();
        // This fill is still under way when the next one starts. The face-down card shows that it
        // had already begun.
        grid.Start(grid._FillContainerWithCards(Stage.Game.Players[1].cardInHand, CardContentCreator.HideType.HideHidden));
        Assert.False(grid.CardViews[0].IsFaceUp);
        grid.Start(grid._FillContainerWithCards(copies, CardContentCreator.HideType.ShowAll, [copies[0]], [copies[2]]));
        Pass(0.2f);
        // One copy is in the hand and one is discarded, so the last two of the three views get the
        // labels and the first has none, although copies[0] was the one given for the hand.
        // Exactly three views are on, so nothing of the earlier fill remains.
        Assert.Equal([null, "HAND", "DISCARD"], grid.CardViews.Where(view => view.IsOn)
            .Select(view => view.Object.Child("Label under Card")?.Get<Label>()!.Text));
    }
}
