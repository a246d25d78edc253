namespace Client.Tests.Tutorial;

/// <summary>The ids of guides, and what the chapters don't show of dialogs and guides.</summary>
public sealed class TutorialGuideTests : TutorialTest
{
    private static TutorialCharacterDialog Merlin => (TutorialCharacterDialog)TutorialID_core.Find(GuideIds.MerlinOnBoard)!;

    [Fact]
    public void An_id_stays_with_its_first_guide_until_that_is_destroyed()
    {
        ExpectFault("TutorialElements contains key Twice");
        ExpectFault("Nie znaleziono elementu o id Twice");
        var (first, second) = (Guide(), Guide());
        EngineHost.Step();

        Objects.Destroy(second.Object);
        EngineHost.Step();
        Assert.Same(first, TutorialID_core.Find("Twice"));
        Objects.Destroy(first.Object);
        EngineHost.Step();
        Assert.Null(TutorialID_core.Find("Twice"));

        static TutorialVisualElementsArray_core Guide() => SceneObject.New<TutorialVisualElementsArray_core>("Guide", null, guide =>
            guide.Object.Add<TutorialID_core>(id =>
                id.Setup(guide, guide.Object.Add<TutorialIDCreatorConst>(creator => creator.tutorialID = "Twice"))));
    }

    [Fact]
    public void A_dialog_grows_with_what_is_added_and_stays_closed_when_it_is_closed_while_the_camera_moves()
    {
        Begin(2);
        var (text, plate, goesOn) = (Merlin.Text, Merlin.Box, false);
        new ScriptableTutorialExtendDialogAfterDelay(GuideIds.MerlinOnBoard, "LKey_Tutorial Dialogue Welcome")
            .postActionAnimation(Tutorial, () => goesOn = true);
        Until(() => goesOn);
        Assert.Equal($"{text} {LanguageManager.GetLocalized("LKey_Tutorial Dialogue Welcome")}", Merlin.Text);
        Assert.True(Merlin.Box.Height > plate.Height);

        Views.AnimationsController.MoveCameraToSpaces([0, 1], null);
        Until(() => !Views.CameraController.IsAnimating);
        Merlin.Disable(false);
        Merlin.EnableWithFightersInView(Views, animated: true);
        Assert.True(Views.CameraController.IsAnimating);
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
        Assert.Equal("Damage", Tutorial.CurrentStep!.elementName);

        FollowUntil(() => Asked is TutorialClickButtonEAD);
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
        EngineHost.Step(8);
        Give(null);
        Assert.Equal(step, Tutorial.CurrentStepId);

        Until(() => alice.Speaks);
        var words = alice.Object.GetInChildren<WipeMask>()!;
        Assert.True(alice.IsAnimating && words.Edge > 0);
        Give(null);
        Assert.NotEqual(step, Tutorial.CurrentStepId);
    }

    [Fact]
    public void A_quick_second_click_where_the_back_button_was_goes_back_again_and_a_later_one_reads_on()
    {
        Begin(1);
        List<int> steps = [Tutorial.CurrentStepId];
        for (; steps.Count < 4; steps.Add(Tutorial.CurrentStepId))
            Follow();
        List<TutorialCharacterDialog> dialogs = [];
        Objects.FindAll(dialogs);

        GoBack();
        Assert.Equal(steps[2], Tutorial.CurrentStepId);
        ClickAfter(frames: 10);
        Assert.Equal(steps[1], Tutorial.CurrentStepId);
        ClickAfter(frames: 10);
        Assert.Equal(steps[0], Tutorial.CurrentStepId);
        ClickAfter(frames: 400);
        Assert.Equal(steps[1], Tutorial.CurrentStepId);
        Rest();
        Follow();
        Follow();

        GoBack();
        Assert.Equal(steps[2], Tutorial.CurrentStepId);
        ClickAfter(frames: 400);
        Assert.Equal(steps[3], Tutorial.CurrentStepId);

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
        Ui.Canvas("Screen", 0, canvas => guide.button = Ui.RoundButton(canvas, "next", clicked: () => clicks++).Pin(width: 64, height: 64));
        EngineHost.Step();

        guide.Disable(false);
        ScriptedInput.Click(guide.button.Object);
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
        Until(() => !figure.Object.ActiveSelf);
        guide.Enable(true);
        Assert.True(figure.IsModelVisible && figure.Object.ActiveSelf);
    }
}
