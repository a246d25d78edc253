/*
 * Tests the guides of the tutorial in the running scene: dialogs, their buttons and plates, and
 * the lookup of guides by id. Most tests begin a chapter, follow it until a certain kind of action
 * is asked for, and then click, hover or step frames at a chosen moment. Tutorial.CurrentStepId,
 * read before and after, tells whether an input has read on or was ignored. Others measure the box
 * of a plate against cards and words, or drive a guide directly.
 */
namespace Client.Tests.Tutorial;

/// <summary>The ids of guides, and what the chapters don't show of dialogs and guides.</summary>
public sealed class TutorialGuideTests : TutorialTest
{
    /// <summary>A point of each, where no other lies on it.</summary>
    private static List<Vector2> CardsInHand() => [.. Hand.CardsScroll!.CardsViews.Where(slot => slot.IsInRow)
        .Select(slot => slot.RoatetedContent.ToWorld(new Vector3(-150, 190, 0)).AsVector2())];

    /// <summary>
    /// Looked up by id at each use, so every read gives the guide registered at that moment.
    /// </summary>
    private static TutorialCharacterDialog Merlin => (TutorialCharacterDialog)TutorialID_core.Find(GuideIds.MerlinOnBoard)!;

    [Fact]
    public void An_id_stays_with_its_first_guide_until_that_is_destroyed()
    {
        // The first fault belongs to the second guide with the same id, the other to the lookup
        // after the first guide is gone.
        ExpectFault("TutorialElements contains key Twice");
        ExpectFault("Nie znaleziono elementu o id Twice");
        var (first, second) = (Guide(), Guide());
        EngineHost.Step();

        // The second guide lost the contest for the id, so its end must not remove the entry of
        // the first.
        Objects.Destroy(second.Object);
        EngineHost.Step();
        Assert.Same(first, TutorialID_core.Find("Twice"));
        Objects.Destroy(first.Object);
        EngineHost.Step();
        Assert.Null(TutorialID_core.Find("Twice"));

        // Builds a guide whose id is always "Twice", so two calls are enough for a clash.
        static TutorialVisualElementsArray_core Guide() => SceneObject.New<TutorialVisualElementsArray_core>("Guide", null, guide =>
            guide.Object.Add<TutorialID_core>(id =>
                id.Setup(guide, guide.Object.Add<TutorialIDCreatorConst>(creator => creator.tutorialID = "Twice"))));
    }

    [Fact]
    public void A_dialog_grows_with_what_is_added_and_stays_closed_when_it_is_closed_while_the_camera_moves()
    {
        Begin(2);
        // Text and box are kept from before the extension, to compare with afterwards.
        var (text, plate, goesOn) = (Merlin.Text, Merlin.Box, false);
        new ScriptableTutorialExtendDialogAfterDelay(GuideIds.MerlinOnBoard, "LKey_Tutorial Dialogue Welcome")
            .postActionAnimation(Tutorial, () => goesOn = true);
        Until(() => goesOn);
        Assert.Equal($"{text} {LanguageManager.GetLocalized("LKey_Tutorial Dialogue Welcome")}", Merlin.Text);
        Assert.True(Merlin.Box.Height > plate.Height);

        // Takes the camera to other spaces first, so that showing the dialog has to move it back;
        // the assertion that it is animating confirms this.
        Views.AnimationsController.MoveCameraToSpaces([0, 1], null);
        Until(() => !Views.CameraController.IsAnimating);
        Merlin.Disable(false);
        Merlin.EnableWithFightersInView(Views, animated: true);
        Assert.True(Views.CameraController.IsAnimating);
        // Closes the dialog while the camera is still on its way. The arrival must not open it
        // after all, which is why the test rests before it looks.
        Merlin.Disable(false);
        Rest();
        Assert.False(Merlin.IsOpen);
    }

    [Fact]
    public void The_next_button_is_there_while_a_dialog_waits_to_be_read_and_reads_on_by_one()
    {
        Begin(3);
        FollowUntil(() => Model.CurrentFightInfo is not null && Asked is TutorialDialogEAD);
        var next = ((TutorialCharacterDialog)TutorialID_core.Find(GuideIds.MerlinInFight)!).NextButton.Object;

        ScriptedInput.Click(next);
        Rest();
        // One click leads to the step right behind the dialog; a click that counted twice would be
        // past "Damage".
        Assert.Equal("Damage", Tutorial.CurrentStep!.elementName);

        FollowUntil(() => Asked is TutorialClickButtonEAD);
        // Once a button of the game is asked for, there is nothing to read on and the next button
        // must be gone.
        Assert.False(next.ActiveInHierarchy);
    }

    [Fact]
    public void A_click_reads_on_as_soon_as_half_of_the_words_can_be_seen_and_not_before()
    {
        Begin(1);
        FollowUntil(() => Asked is TutorialDialogEAD { MessageKey: "LKey_Tutorial Dialogue Health" });
        var alice = (TutorialCharacterDialog)TutorialID_core.Find(GuideIds.AliceOnBoard)!;
        Give(null);
        Until(() => alice.IsOpen);
        var step = Tutorial.CurrentStepId;
        // Eight frames after the dialog opens its words are not far enough, so the answer that
        // follows must leave the step as it was.
        EngineHost.Step(8);
        Give(null);
        Assert.Equal(step, Tutorial.CurrentStepId);

        Until(() => alice.Speaks);
        var words = alice.Object.GetInChildren<WipeMask>()!;
        // Makes sure that the words are still being uncovered; if the animation had ended, the
        // next answer would prove nothing about reading on early.
        Assert.True(alice.IsAnimating && words.Edge > 0);
        Give(null);
        Assert.NotEqual(step, Tutorial.CurrentStepId);
    }

    /// <summary>Where the same speaker goes on, his plate only fades in, and its words are all there at once.</summary>
    [Fact]
    public void A_double_click_passes_over_no_sentence_and_a_slow_one_reads_on()
    {
        Begin(1);
        var welcome = Merlin.Text;
        Give(null);
        Until(() => Merlin.Text != welcome && Asked is TutorialDialogEAD);
        var step = Tutorial.CurrentStepId;
        // Comes as soon as the new sentence is up, like the second half of a double click, and
        // must not skip it.
        Give(null);
        Assert.Equal(step, Tutorial.CurrentStepId);
        // Eight frames are enough here, though they were too few in the test above, because the
        // same speaker goes on and his words need no uncovering.
        EngineHost.Step(8);
        Give(null);
        Assert.NotEqual(step, Tutorial.CurrentStepId);
    }

    [Fact]
    public void The_maneuver_button_can_be_clicked_as_soon_as_it_glows()
    {
        Begin(2);
        var maneuver = Buttons.ManeuverButton.Object;
        // Reads on every 10 frames until the button shows; an answer that comes too early is
        // simply ignored and given again.
        while (!maneuver.ActiveInHierarchy)
        {
            Give(null);
            EngineHost.Step(10);
        }

        EngineHost.Step(10);
        var step = Tutorial.CurrentStepId;
        // Uses a real click on the button, so anything that covers or blocks it while it glows
        // would fail the test.
        ScriptedInput.Click(maneuver);
        EngineHost.Step(2);
        Assert.NotEqual(step, Tutorial.CurrentStepId);
    }

    [Fact]
    public void In_a_fight_Merlins_plate_keeps_off_the_hand_from_which_he_lets_choose()
    {
        Begin(3);
        FollowUntil(() => Asked is TutorialSelectCardForDefenceEAD);
        var plate = ((TutorialCharacterDialog)TutorialID_core.Find(GuideIds.MerlinInFight)!).Box;
        // An empty intersection with every card in the row means that the plate hides none of the
        // cards to choose from.
        Assert.All(Hand.CardsScroll!.CardsViews.Where(slot => slot.IsInRow),
            slot => Assert.True(plate.Intersect(slot.CardTransform.WorldBox()).IsEmpty));
    }

    [Fact]
    public void Merlins_plate_leaves_the_words_free_that_refuse_a_card()
    {
        Begin(3);
        FollowUntil(() => Asked is TutorialSelectCardToAttackEAD);
        foreach (var card in CardsInHand())
        {
            ScriptedInput.MoveTo(card);
            EngineHost.Step(20);
            // A card that is on offer would not be refused, so there would be no words to compare
            // the plate with.
            if (Hand.CardsScroll!.CardsViews.Any(slot => slot is { IsSlideOut: true, CardView.CardViewSelection.IsOffered: true }))
                continue;
            ScriptedInput.Click();
            EngineHost.Step(20);
            // Hovering and clicking are each given 20 frames, so plate and refusal have had time
            // to take their places before they are compared.
            Assert.True(Merlin.Box.Intersect(SceneQuery.Find("Refusal/Reason")!.Rect!.WorldBox()).IsEmpty);
        }
    }

    [Fact]
    public void Merlins_plate_stays_while_the_pointer_passes_over_the_hand_and_glides_off_a_card_that_is_read()
    {
        Begin(3);
        FollowUntil(() => Asked is TutorialSelectCardToAttackEAD);
        var cards = CardsInHand();
        // Five frames on a card count as passing over it: the plate may not move by more than 10
        // in any of them.
        foreach (var card in cards)
            Assert.InRange(RestOn(card, frames: 5).LongestStep, 0, 10);
        var moved = 0f;
        foreach (var card in cards)
        {
            var (way, longestStep) = RestOn(card, frames: 20);
            // A glide may cover 20 in a frame or half of the whole way, whichever is more: with a
            // way of 30 the limit is 20, with 100 it is 50. A jump over a longer way breaks it.
            Assert.True(longestStep <= Math.Max(20, way / 2), $"{longestStep} of {way}");
            moved += way;
        }

        // Guards against a plate that stays put throughout, which would pass the limits above.
        Assert.NotEqual(0, moved);

        // Way is the straight distance between the first and the last place, not the length of the
        // path, while LongestStep is the largest move between two frames.
        static (float Way, float LongestStep) RestOn(Vector2 card, int frames)
        {
            var (start, longest) = (Merlin.Box.Corner, 0f);
            ScriptedInput.MoveTo(card);
            for (var frame = 0; frame < frames; frame++)
            {
                var before = Merlin.Box.Corner;
                EngineHost.Step();
                longest = Math.Max(longest, Vector2.Distance(before, Merlin.Box.Corner));
            }

            return (Vector2.Distance(start, Merlin.Box.Corner), longest);
        }
    }

    [Fact]
    public void A_quick_second_click_where_the_back_button_was_goes_back_again_and_a_later_one_reads_on()
    {
        Begin(1);
        List<int> steps = [Tutorial.CurrentStepId];
        // Follows three times and notes the step after each, so the list ends with four ids, the
        // last being the current one.
        for (; steps.Count < 4; steps.Add(Tutorial.CurrentStepId))
            Follow();
        // Collected once; the dialog that is open is picked from the list anew at each going back.
        List<TutorialCharacterDialog> dialogs = [];
        Objects.FindAll(dialogs);

        GoBack();
        Assert.Equal(steps[2], Tutorial.CurrentStepId);
        // The pointer has not moved since the back button was clicked. Ten frames later the click
        // still means back, so the steps run from 3 to 2, 1 and 0.
        ClickAfter(frames: 10);
        Assert.Equal(steps[1], Tutorial.CurrentStepId);
        ClickAfter(frames: 10);
        Assert.Equal(steps[0], Tutorial.CurrentStepId);
        // After 400 frames the same spot means reading on, and step 0 leads to step 1.
        ClickAfter(frames: 400);
        Assert.Equal(steps[1], Tutorial.CurrentStepId);
        Rest();
        // Two more steps return to the last one noted, to try a late click after a single going
        // back as well.
        Follow();
        Follow();

        GoBack();
        Assert.Equal(steps[2], Tutorial.CurrentStepId);
        ClickAfter(frames: 400);
        Assert.Equal(steps[3], Tutorial.CurrentStepId);

        // Single throws unless exactly one dialog is open, so this also checks that two never
        // overlap.
        void GoBack() => ScriptedInput.Click(dialogs.Single(dialog => dialog.IsOpen).BackButton.Object);

        static void ClickAfter(int frames)
        {
            EngineHost.Step(frames);
            ScriptedInput.Click();
        }
    }

    [Fact]
    public void A_guide_keeps_a_button_from_being_pressed()
    {
        var clicks = 0;
        var guide = SceneObject.New<TutorialSetButtonInteractabillity_core>("Guide", null, _ => { });
        // The button is handed to the guide while the screen is being built, before the guide is
        // first switched.
        Ui.Canvas("Screen", 0, canvas => guide.button = Ui.RoundButton(canvas, "next", clicked: () => clicks++).Pin(width: 64, height: 64));
        EngineHost.Step();

        guide.Disable(false);
        ScriptedInput.Click(guide.button.Object);
        // The click is aimed at the button itself, so a count of 0 shows that the guide held it
        // back; after Enable the same click must count once.
        Assert.Equal(0, clicks);
        guide.Enable(false);
        ScriptedInput.Click(guide.button.Object);
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void A_figure_dissolves_and_comes_back_by_its_id()
    {
        Begin(2);
        var (guide, figure) = (TutorialID_core.Find("FighterController_Merlin")!, Views.BoardController.GetFighter(TutorialCast.Merlin)!);
        guide.Disable(true);
        // The figure is switched off when the dissolving ends and not at once, so the test waits
        // for it.
        Until(() => !figure.Object.ActiveSelf);
        guide.Enable(true);
        // No frame is stepped after Enable, so the figure has to be active and visible
        // immediately, even when it comes back animated.
        Assert.True(figure.IsModelVisible && figure.Object.ActiveSelf);
    }
}
