/*
 * Plays, drags, reads and returns cards of prepared hands by scripted mouse and gamepad, then
 * checks where each card lies and what the hand reports. A test opens its scene with Show, acts,
 * lets frames pass so that the animations can end, and only then compares. Tests of other window
 * sizes call Restart before Show, so the hand is laid out for that size from the start. Several
 * tests compare tuples, so one assertion covers a card's place and the state of the hand together.
 */
namespace Client.Tests.Hand;

/// <summary>Sinbad has a scheme in the middle of his hand, and nobody in reach for the other cards.</summary>
public sealed class PlayingCardsTests : HandTest
{
    /// <summary>
    /// Looked up anew at each use, so it is whichever card stands third at that moment. Tests that
    /// must follow one card through a change of the row keep it in a local.
    /// </summary>
    private CardContainer Scheme => Row.CardsViews[2];

    [Theory, InlineData(1920, 1080), InlineData(1024, 768), InlineData(900, 700)]
    public void Each_of_twelve_cards_can_be_reached_and_is_lifted_whole_onto_the_screen(int width, int height)
    {
        Restart(width, height);
        Show("hand-full");
        foreach (var slot in Row.CardsViews)
        {
            ScriptedInput.MoveTo(PointOf(slot));
            Pass(0.4f);
            Assert.Same(slot, Assert.Single(Row.CardsViews, card => card.IsSlideOut));
            var box = slot.CardTransform.WorldBox();
            Assert.True(box.X >= 0 && box.Y >= 0 && box.Right <= width, $"{box}");
        }

        // With the pointer gone the last card has to sink back as well, so all twelve are compared
        // with their resting place.
        MovePointerAway();
        Assert.All(Row.CardsViews, AssertAtHome);
    }

    [Fact]
    public void A_narrow_window_leaves_every_card_its_pennant()
    {
        Restart(900, 700);
        Show("hand-full");
        Hand.Setup(0, [.. Stage.Cards.Take(7)]);
        Pass(1);
        var slots = Hand.GetAllCardContainersRectTransforms();
        // The distance between two left edges is the strip of the first card that stays uncovered.
        // It must be wider than a third of the card, even with seven cards in a window of 900.
        Assert.True(slots[1].Position.X - slots[0].Position.X > slots[0].WorldBox().Width / 3);
    }

    [Theory, InlineData(1280, 720, 12), InlineData(1024, 768, 7), InlineData(900, 700, 7)]
    public void Every_card_of_a_full_hand_shows_its_boost(int width, int height, int cards)
    {
        Restart(width, height);
        Show("hand-full");
        Hand.Setup(0, [.. Stage.Cards.Take(cards)]);
        Pass(1);
        var slots = Row.CardsViews;
        Assert.Equal(cards, slots.Count);
        for (var i = 0; i < slots.Count; i++)
        {
            var boost = slots[i].CardView.AdditionalInfo.Object.Find("Boost")!.Rect!.WorldBox();
            // A card is covered from the left edge of its right neighbour on, so its boost must
            // end before that. The last card has no neighbour and is bounded by the window, for
            // example 1280.
            var end = i + 1 < slots.Count ? slots[i + 1].CardTransform.WorldBox().X : width;
            Assert.True(boost.Y >= 0 && boost.Right <= end, $"card {i}: {boost} reaches over {end}");
        }
    }

    [Fact]
    public void A_card_that_slides_under_the_resting_pointer_grows_only_when_the_pointer_moves()
    {
        Show("hand");
        var point = PointOf(Scheme);
        // Playing the scheme makes the row close up, and a neighbour comes to lie under the
        // pointer, which has not left its place.
        Click(Scheme);
        Pass(1);
        // A nudge of one unit each way is not enough to lift the neighbour. The pointer is inside
        // it, yet it stays down until the longer move of about ten units below.
        ScriptedInput.MoveTo(point + Vector2.One);
        Pass(0.5f);
        var neighbour = Assert.Single(Row.CardsViews, card => card.IsPointerInside);
        Assert.Equal((Scheme, false), (Hand.PlayedCard, neighbour.IsSlideOut));

        ScriptedInput.MoveTo(point - new Vector2(0, 10));
        // One frame only, so that the card is caught while it has begun to rise and is still
        // animating.
        EngineHost.Step();
        Assert.Equal((true, true), (neighbour.IsSlideOut, neighbour.IsAnimating));
    }

    [Fact]
    public void A_card_goes_to_a_point_of_the_screen_and_from_there_over_the_upper_edge()
    {
        Show("hand");
        var (slot, point, ends) = (Scheme, new Vector3(400, 700, 0), 0);
        // Each of the two movements adds one to the counter when it ends, so the final 2 shows
        // that both callbacks ran and neither ran twice.
        slot.AnimateWorldPositionTo(Hand.Rect, point, 1, () => ends++);
        Pass(0.5f);
        Assert.True(Vector3.Distance(point, Hand.GetAllCardsRectTransforms()[2].Position) < 0.5f);
        Hand.Start(Hand.AnimateCardOverUpperEdgeOfScreen(slot, PlayerCardsPanel.AnimationCardScale.PlayedCard, 0.2f, () => ends++));
        Pass(0.55f);
        Assert.True(slot.CardTransform.Position.Y > point.Y);
        Pass(0.5f);
        Assert.Equal((2, 4), (ends, Hand.GetCardsInHand()));
    }

    [Fact]
    public void A_clicked_card_lies_at_the_left_through_fills_and_comes_back_to_its_place()
    {
        Show("hand");
        var (scheme, home) = (Scheme, Scheme.Place.Position);
        Click(scheme);
        MovePointerAway();
        Assert.Same(scheme, Hand.PlayedCard);
        Assert.Equal(16, scheme.CardTransform.WorldBox().X, 0.5f);

        // A refill and a repeated order to lie at the left must change nothing for a card that is
        // already there: it keeps its distance of 16 from the edge, and no new animation is
        // running a moment later.
        Hand.RefreshForPlayer(0, true);
        Hand.SetCardPlayedState(scheme.CardView.CardID, PlayerCardsPanel.CardPosition.LEFT);
        Pass(0.1f);
        Assert.Equal((16, 4, false), (MathF.Round(scheme.CardTransform.WorldBox().X), Hand.GetCardsInHand(), Hand.IsAnimating));

        Hand.ReturnCurrentSelectedCardBackToHand(true);
        Pass(1);
        AssertAtHome(scheme);
        // The place in the row is compared with the one noted before the click, since the card
        // could be at rest and yet in another slot.
        Assert.Equal((home, true), (scheme.Place.Position, scheme.CardView.CardViewSelection.IsOffered));
    }

    /// <summary>
    /// Height and card decide together. Card 2 is accepted at 600 even when dragged 800 to the
    /// left, but 240 is too low and 1200 too high, while card 0 is refused at the same 600.
    /// </summary>
    [Theory]
    [InlineData(2, 0, 600, true)]
    [InlineData(2, -800, 600, true)] // flat, over the other cards
    [InlineData(2, 0, 240, false)]
    [InlineData(2, 0, 1200, false)] // beyond the window
    [InlineData(0, 0, 600, false)]
    public void A_dragged_card_is_played_only_above_the_hand_and_when_it_is_accepted(int card, float way, float y, bool played)
    {
        Show("hand");
        var slot = Row.CardsViews[card];
        ScriptedInput.Drag(PointOf(slot), new Vector2(PointOf(slot).X + way, y));
        MovePointerAway();
        Assert.Equal(played ? slot : null, Hand.PlayedCard);
        // When nothing was played the filter lets every card through, so the refused card itself
        // must have come home, too.
        Assert.All(Row.CardsViews.Where(other => other != Hand.PlayedCard), AssertAtHome);
    }

    [Theory, InlineData(0, 9), InlineData(0, 11), InlineData(12, 0), InlineData(12, 12)]
    public void An_unsteady_click_is_one_all_the_same(float x, float y)
    {
        Show("hand");
        ScriptedInput.Drag(PointOf(Scheme), PointOf(Scheme) + new Vector2(x, y), frames: 2);
        MovePointerAway();
        // Only a movement that rises more than 10 and more than it goes sideways counts as a drag.
        // So (0, 11) plays nothing because the card is let go low in the hand, while (0, 9), (12,
        // 0) and (12, 12) are still clicks.
        Assert.Equal(y > Math.Max(x, 10) ? null : Scheme, Hand.PlayedCard);
    }

    [Fact]
    public void Of_the_other_cards_none_stays_lifted_while_one_is_dragged_and_a_right_click_sends_it_home()
    {
        Show("hand");
        var (slot, edge) = (Row.CardsViews[1], Row.CardsViews[2]);
        // This spot beside the pennant of card 2 still belongs to card 1. From here a short move
        // crosses into card 2 while card 1 is held.
        ScriptedInput.MoveTo(PointOf(edge) - new Vector2(30, 40));
        Pass(0.5f);
        Assert.True(slot.IsSlideOut);
        ScriptedInput.Press();
        EngineHost.Step();
        ScriptedInput.MoveTo(PointOf(edge));
        EngineHost.Step();
        Assert.True(edge.IsPointerInside);
        ScriptedInput.MoveTo(new Vector2(1100, 600));
        Pass(0.5f);
        Assert.Same(slot, Row.DraggedCard);
        Assert.All(Row.CardsViews.Where(other => other != slot), AssertAtHome);

        // The right click is made over another card on purpose. Without a drag it would open the
        // details there, and the check after the release shows that it did not.
        ScriptedInput.MoveTo(PointOf(Row.CardsViews[3]));
        EngineHost.Step();
        ScriptedInput.Click(1);
        Assert.Null(Row.DraggedCard);
        ScriptedInput.Release();
        MovePointerAway();
        Assert.False(Hand.IsCardDetailsVisable);
        Assert.All(Row.CardsViews, AssertAtHome);
    }

    [Fact]
    public void The_board_scrolls_at_the_lower_edge_also_where_the_hand_lies()
    {
        Show("hand");
        GlobalPrefs_core.Instance.MapBorderScrolling = true;
        var camera = Stage.Views.CameraController;
        camera.SetCameraZoom(12, CameraControllerBase_core.ZoomAnimation.None);
        Pass(1);
        var start = camera.LookedAt.Z;
        // Two units above the lower edge the pointer is inside the card and in the scrolling
        // border at once, and both must notice it.
        ScriptedInput.MoveTo(PointOf(Scheme) with { Y = 2 });
        Pass(0.5f);
        Assert.True(Scheme.IsPointerInside);
        Assert.True(camera.LookedAt.Z < start - 1);
    }

    [Fact]
    public void A_refused_card_tells_why()
    {
        Show("hand");
        Assert.Contains("The Porter has no opposing fighter in reach.", ClickAndRead(1));
        // The turn is handed over in the model directly, so the second refusal has another reason
        // than the first.
        Stage.Game.TurnOwnerPlayerId = 1;
        Assert.Contains("It is not your turn.", ClickAndRead(0));
        Assert.Null(Hand.PlayedCard);

        string ClickAndRead(int card)
        {
            Click(Row.CardsViews[card]);
            Pass(0.5f);
            return SceneQuery.TextsOnScreen();
        }
    }

    [Fact]
    public void The_details_close_at_a_click_beside_the_card_and_play_it_at_a_click_on_it()
    {
        Show("hand");
        Click(Scheme, button: 1);
        Pass(0.6f);
        // A refill while the details are open must not close them or shrink the card, which is
        // measured afterwards at 0.7 of 1080, that is 756.
        Hand.RefreshForPlayer(0, true);
        ScriptedInput.Click(SceneQuery.Find("Card Details/Show Legend")!);
        Assert.Equal(0.7f * 1080, Scheme.CardTransform.WorldBox().Height, 1);
        Assert.NotNull(SceneQuery.WithText("Scheme: play it as an action of its own."));
        Assert.Null(SceneQuery.WithText("Value in combat"));

        MovePointerAway();
        ScriptedInput.Click();
        Pass(1);
        Assert.False(Hand.IsCardDetailsVisable);
        AssertAtHome(Scheme);

        Click(Scheme, button: 1);
        // The enlarged card lies in the middle of the screen, so this click hits it and plays it.
        // The click before, near the upper edge, missed it and only closed the details.
        ScriptedInput.MoveTo(new Vector2(960, 540));
        Pass(0.6f);
        ScriptedInput.Click();
        Pass(0.3f);
        Assert.Equal((Scheme, false), (Hand.PlayedCard, Hand.IsCardDetailsVisable));
    }

    [Theory]
    [InlineData("hand-details", false)]
    [InlineData("hand-details-basket", true)]
    public void The_legend_tells_what_the_symbols_of_Little_Red_are_for(string scene, bool hasSymbols)
    {
        Show(scene);
        Pass(1);
        Assert.NotNull(SceneQuery.WithText("Copies in the deck"));
        // The comparison works both ways: the scene without symbols must not mention them at all.
        Assert.Equal(hasSymbols, SceneQuery.TextsOnScreen().Contains("in the basket while this card is on top of your discard pile"));
        Assert.Equal(hasSymbols, SceneQuery.TextsOnScreen().Contains("Happens only with this symbol in the basket"));
    }

    [Fact]
    public void The_gamepad_walks_along_the_hand_holds_for_details_and_presses_to_play()
    {
        Show("hand");
        ScriptedInput.ConnectPad();
        ScriptedInput.Pad(PadButton.B, 3);
        Hand.GamepadFocusCards();
        // The focus starts on the first card, so two pushes reach the third, which is the scheme.
        for (var i = 0; i < 2; i++)
        {
            Pass(0.3f);
            ScriptedInput.Stick(Side.Left, Vector2.UnitX, 2);
        }

        Assert.Same(Scheme, Assert.Single(Row.CardsViews, card => card.IsSlideOut));
        // The length of the press decides: 40 frames open the details and play nothing, 3 frames
        // play the card.
        ScriptedInput.Pad(PadButton.A, 40);
        Assert.Equal((true, null), (Hand.IsCardDetailsVisable, Hand.PlayedCard));
        ScriptedInput.Pad(PadButton.B);
        Pass(0.6f);
        Assert.Equal((false, true), (Hand.IsCardDetailsVisable, Scheme.IsSlideOut));
        ScriptedInput.Pad(PadButton.A, 3);
        EngineHost.Step();
        Assert.Same(Scheme, Hand.PlayedCard);
    }

    [Fact]
    public void Options_keep_to_their_limits()
    {
        Show("hand-options-rage");
        var options = Hand.PlayedCard!.CardView.CheckboxContent!;
        Tick(1, 2);
        Assert.Equal([1, 2], options.GetSelectedIndices());
        Tick(1, 2);
        Assert.False(options.IsRequiredAmountOfCheckboxesSelected());
        Tick(1, 1);
        Assert.Equal([1], options.GetSelectedIndices());

        options.Setup(PlayerCharacterType.BeowulfPlayer, [.. options.Rows.Select(row => row.Actions)], 1, 1,
            CheckboxContent.SelectionRulesType.ForbidUnchecking);
        // With exactly one option allowed, row 2 takes the place of row 0. The second click on it
        // changes nothing, because unchecking is forbidden, so index 2 stays alone.
        Tick(0, 2, 2);
        Assert.Equal((2, 1), (Assert.Single(options.GetSelectedIndices()), options.GetSelectedCount()));

        void Tick(params int[] rows) => Array.ForEach(rows, row => ScriptedInput.Click(options.Rows[row].Object));
    }

    [Fact]
    public void A_hand_at_rest_makes_no_garbage()
    {
        Show("hand-options-basket");
        // The scene gets two seconds to settle, so that what it allocates while opening is not
        // measured.
        Pass(2);
        AssertNoGarbage(() => Pass(3));
    }
}
