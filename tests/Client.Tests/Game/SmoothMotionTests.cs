/*
 * Steps the engine frame by frame and checks what is visible in each frame, because a flicker or a
 * leap would be missed by a look at the end alone. Each test brings the game to its moment and
 * then either measures inside the condition given to Until or steps in a loop of its own. Several
 * also check that the motion was really seen, since a test that watches nothing would pass.
 */
namespace Client.Tests.Game;

/// <summary>Looked at frame by frame, as an eye sees it: nothing is there for a moment only, and nothing leaps.</summary>
public sealed class SmoothMotionTests : GameTest
{
    [Fact]
    public void A_place_in_the_opponents_row_is_empty_until_the_drawn_card_lands()
    {
        Watch(GameMoment.Find("Sinbad,Bigfoot,Sarpedon,1", (_, last) => last is StartManeuverPAD { OwnerPlayerId: 1 }));
        var row = Views.HeroesPanelController.GetHeroPanelOfPlayer(1)!.CardsScroll!;
        // Counts each card away from its place in each frame, to prove that a flight was seen at
        // all.
        var flying = 0;
        List<CardContainer> slots = [];
        Until(() =>
        {
            slots.Clear();
            row.Object.GetAllInChildren(slots);
            foreach (var slot in slots)
            {
                var place = slot.RoatetedContent.WorldBox();
                // A card is away when its centre is further from the centre of its place than the
                // place is wide.
                var isAway = Vector2.Distance(slot.CardTransform.WorldBox().Centre, place.Centre) > place.Width;
                Assert.False(isAway && SceneQuery.IsVisible(slot.RoatetedContent.Object), "There is something in its place.");
                flying += isAway ? 1 : 0;
            }

            // Without the count the wait could end before the card has set out.
            return flying > 0 && !Hand.IsAnimating && slots.All(slot => !slot.IsAnimating);
        }, 30);
    }

    [Fact]
    public void The_board_glides_while_a_fight_is_announced()
    {
        Watch(GameMoment.Find("Sinbad,Bigfoot,Sarpedon,1", (game, last) => last.OwnerPlayerId == 1
            && game.GetFirstExpected() is SelectCardForDefenceTriggerEAD && game.CurrentFightInfo?.Defender?.FighterID.PlayerID == Person));
        Until(() => Views.FightIntroPanel.IsAnimating, 90);
        // Each frame counts with the largest move of any space: way adds these up, and farthest
        // keeps the greatest.
        var (places, farthest, way) = (PlacesOfSpaces(), 0f, 0f);
        while (Views.FightIntroPanel.IsAnimating)
        {
            EngineHost.Step();
            var next = PlacesOfSpaces();
            // Where the camera goes to, the board moves less than elsewhere.
            var moved = next.Zip(places, Vector2.Distance).Max();
            farthest = Math.Max(farthest, moved);
            way += moved;
            places = next;
        }

        // A board that stands still would pass the check for leaps, so it must have moved first.
        Assert.True(way > 200, $"The board moves only {way:0} pixels.");
        // The limit grows with the way. Of 400 pixels, a single frame must take less than 50.
        Assert.True(farthest < way / 8, $"Of {way:0} pixels it went {farthest:0} in one frame.");

        // Places are measured on the screen, so a move of the camera counts as a move of the
        // board.
        static List<Vector2> PlacesOfSpaces() => [.. Views.BoardController.SpaceControllers
            .Select(space => Views.CameraController.MainCamera.ToScreen(space.Place.Position).AsVector2())];
    }

    [Fact]
    public void The_card_of_an_attack_stays_in_view_until_the_announcement_covers_it()
    {
        StartAt("Sinbad,Medusa,Sarpedon,1", game =>
            Asks<ConfirmAttackerAndDefenderSelectionEAD>(game) && game.Players[Person].Deck.CardsOnDrawPile.Count > 3);
        // Taken before the click, so that the loop follows this very card whatever becomes of
        // Hand.PlayedCard.
        var card = Hand.PlayedCard!.CardView.Object;
        ScriptedInput.Click(Buttons.ConfirmButton.Object);
        var announced = 0;
        // Counts the frames in which the announcement runs while the card is still watched. A card
        // that vanishes together with its start gives about one and fails.
        Until(() =>
        {
            announced += Views.FightIntroPanel.IsAnimating ? 1 : 0;
            return !SceneQuery.IsVisible(card);
        });
        Assert.True(announced > 10, $"The card is gone {announced} frames after the announcement has begun.");
    }

    [Fact]
    public void A_card_that_is_chosen_for_defence_after_a_look_at_the_board_stays_in_view()
    {
        Open("fight defence");
        Settle();
        Click(SceneQuery.Find("Fight Window/Content/View board")!);
        var slot = Hand.CardsScroll!.CardsViews.First(card => card.CardView.CardViewSelection.IsOffered);
        // The pointer rests on the card for a second before the click, so that the click meets a
        // card that has settled under it.
        ScriptedInput.MoveTo(slot.CardTransform.WorldBox().Centre);
        EngineHost.Step(60);
        ScriptedInput.Click();
        for (var frame = 0; frame < 60; frame++)
        {
            // Checked before each step, so the frame straight after the click is included.
            Assert.True(SceneQuery.IsVisible(slot.CardView.Object), $"The card is gone {frame} frames after the click.");
            EngineHost.Step();
        }

        // In the end the card must hang in the fight window's left label, not merely be visible
        // somewhere.
        Assert.Same(Views.FightPhaseWindowController.LeftFightLabel.CardContainer.Object, slot.CardView.Object.Parent);
    }

    [Fact]
    public void Cards_that_the_next_question_is_about_stay_in_the_window()
    {
        // With at least four revealed cards, two or more are left over when two are taken.
        StartAt("KingArthur,Medusa,Sarpedon,1", game =>
            Asks<DrawCardFromRevealEAD>(game) && game.Players[Person].Deck.CardsRevealed.Count > 3);
        var window = Views.GetControllerOfType<OverviewAndSelectCardsWindow>()!;
        // A copy, so that both ends are picked from the row as it was before the clicks.
        List<CardContainer> slots = [.. window.CardsScroll.CardsViews];
        foreach (var taken in (CardContainer[])[slots[0], slots[^1]])
        {
            ScriptedInput.Click(taken.RoatetedContent.Object);
            EngineHost.Step(30);
        }

        // Listed before the confirmation, while the selection still tells which cards are left
        // over.
        List<CardID> others = [.. window.CardsScroll.GetAllCardIDs().Except(window.GetSelectedCardIDs())];
        ScriptedInput.Click(Buttons.ConfirmButton.Object);
        // CardsScroll is read anew in each frame, because the window changes to its other row on
        // the way. The cards must be visible in whichever row is current.
        for (var frame = 0; frame < 90; frame++, EngineHost.Step())
            Assert.All(others, card => Assert.True(window.CardsScroll.GetCardContainer(card) is { } slot
                && SceneQuery.IsVisible(slot.CardView.Object), $"A card is gone {frame} frames after the click."));
        Assert.Same(window.ChangeableOrderCardsScroll, window.CardsScroll);
    }

    [Fact]
    public void The_actions_of_the_last_turn_are_gone_when_their_panel_comes_back()
    {
        StartAtEndOfTurn(GameMoment.Find("Sinbad,Medusa,Sarpedon,1", (game, _) => Asks<StartYourTurnEAD>(game) && IsLeftAlone(game)));
        var panel = Views.ActionIndicatorsController.Object;
        ScriptedInput.Click(Buttons.ConfirmButton.Object);
        // The panel has to go first, or the next wait could end at once with the panel of the old
        // turn.
        Until(() => !panel.ActiveSelf);
        Until(() => Model.TurnOwnerPlayerId == Person && panel.ActiveSelf, 200);
        // Looked at as soon as the panel is back, when a leftover icon that only fades out would
        // still show.
        Assert.All(Views.ActionIndicatorsController.Indicators,
            circle => Assert.Equal(0, circle.Object.Child("Face")!.Child("Icon")!.Get<Image>()!.Color.A));
    }

    [Theory]
    [InlineData("asked:Sinbad,Medusa,Sarpedon,1,ConfirmEndTurn")]
    [InlineData("fight summary")]
    public void The_word_whom_the_game_waits_for_can_be_read_however_short_the_wait(string scene)
    {
        // Not a text of the game, so finding it on the screen can only come from this call.
        const string Word = "Somebody thinks.";
        Open(scene);
        Settle();
        var hints = Views.UpperTooltipsController;
        hints.Hide();
        EngineHost.Step(60);
        hints.ShowWaiting(Word, 1);
        EngineHost.Step(30);
        hints.Hide();
        // The hint counts as hidden at once, yet its word stays readable. It is shown for 30
        // frames, still visible 30 frames after Hide, and gone after another 60.
        Assert.Equal("", hints.GetText());
        EngineHost.Step(30);
        Assert.NotNull(SceneQuery.WithText(Word));
        EngineHost.Step(60);
        Assert.Null(SceneQuery.WithText(Word));
    }
}
