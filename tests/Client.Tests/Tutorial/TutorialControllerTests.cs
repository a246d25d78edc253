/*
 * Tests the order in which a tutorial performs its steps, with a controller that has no screen and
 * steps that write their names into a log. Start builds a game and the chapters, initializes the
 * controller and lets it run until a step has to wait. Answer performs the waiting step and runs
 * on to the next wait, and UndoInGameplay takes steps back. The tests compare the log, which tells
 * order and animation, with the name of the step now waited for.
 */
namespace Client.Tests.Tutorial;

/// <summary>How chapters are loaded, performed and taken back, with steps that only note what is done to them.</summary>
public sealed class TutorialControllerTests : ClientFixture
{
    private const TutorialElementExecutionType Automatic = TutorialElementExecutionType.Automatic;
    private const TutorialElementExecutionType Half = TutorialElementExecutionType.HalfAutomatic;
    private const TutorialElementExecutionType Click = TutorialElementExecutionType.WaitForClick;
    private const TutorialElementExecutionType Custom = TutorialElementExecutionType.Custom;

    private readonly List<string> _log = [];
    private Bare _tutorial = null!;

    /// <summary>
    /// Null when there is no current step.
    /// </summary>
    private string? Waiting => _tutorial.CurrentStep?.elementName;

    [Fact]
    public void A_later_chapter_catches_up_on_the_earlier_ones_without_animation()
    {
        // Chapter 3 loads 2, which loads 1, so the steps run from the innermost outwards: "a" and
        // "b" pass at once though "a" would normally wait for a click, "c" is animated, and "d"
        // waits.
        Start(3, [Note("a", Click)], [Load(1), Note("b", Half)], [Load(2), Note("c"), Note("d", Click)]);
        Assert.Equal(["a at once", "b at once", "c"], _log);
        Assert.Equal("d", Waiting);
        Assert.Equal(3, _tutorial.Game.TutorialData!.Chapter);
        // Steps caught up on must not count as the player's own, because going back stops at steps
        // done manually.
        Assert.DoesNotContain(_tutorial.Game.Timeline.DoneActions, step => step.WasDoneManually);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_next_chapter_follows_whatever_it_begins_with(bool beginsWithLoad)
    {
        // The single step of chapter 1 is automatic, so the run crosses into chapter 2 unasked. If
        // that begins by loading chapter 1, "a" must still appear once and not be replayed.
        Start(1, [Note("a")], [beginsWithLoad ? Load(1) : new ScriptableTutorialSetBoostValue(0, 0), Note("b"), Note("c", Custom)]);
        Assert.Equal(["a", "b"], _log);
        Assert.Equal("c", Waiting);
        Assert.Equal(2, _tutorial.Game.TutorialData!.Chapter);
    }

    [Fact]
    public void Going_back_stops_at_a_question_that_a_step_has_opened_but_never_at_the_one_it_starts_from()
    {
        Start(1, [Note("hello", Click), Note("opens", Half), Note("move", Custom), Note("closes"), Note("well done", Click)]);
        // Performs "hello" by hand; "opens" then follows by itself and "move" waits. The second
        // answer performs "move", after which "closes" runs and "well done" waits.
        _tutorial.Answer(PerformType_Core.Manually);
        _tutorial.Answer(PerformType_Core.Automatically);
        Assert.Equal("well done", Waiting);

        _log.Clear();
        _tutorial.UndoInGameplay();
        // Three steps are taken back, latest first, and "opens" is then performed once more, so
        // that its question is there again when "move" waits.
        Assert.Equal(["not closes", "not move", "not opens", "opens"], _log);
        Assert.Equal("move", Waiting);
        _tutorial.UndoInGameplay();
        // The second undo starts at "move" and must not stop there again, so it reaches "hello".
        Assert.Equal("hello", Waiting);
    }

    [Fact]
    public void A_missing_chapter_and_a_refused_step_are_told()
    {
        // Two faults are expected: one for the chapter that does not exist, one for the step that
        // the game refuses. The refusal also ends the run, so "never" is not logged.
        ExpectFault("Nie znaleziono rozdziału 0_7", "Name: ScriptableTutorialEnemyPlayCard");
        Start(1, [Load(7), new ScriptableTutorialEnemyPlayCard(new CardID(0, 4, 0)), Note("never")]);
        Assert.Empty(_log);
    }

    [Theory]
    [InlineData(1, 1)]
    [InlineData(0, 0)]
    public void Only_chapters_of_the_first_arc_have_a_game(int arc, int chapter) =>
        Assert.Null(TutorialController.GetTutorialNewGameData(arc, chapter));

    private static ScriptableTutorialLoadChapter_core Load(int chapter) => new(0, chapter);

    private NotingStep Note(string name, TutorialElementExecutionType type = Automatic) => new(_log, type) { Name = name };

    private void Start(int chapter, params ScriptableTutorialElement_core[][] chapters)
    {
        _tutorial = SceneObject.New<Bare>("Tutorial");
        // The game must be in place before the controller is initialized and run, because the
        // overrides in Bare work on it.
        _tutorial.Game = GameplayScene.NewGame(TutorialController.GetTutorialNewGameData(0, chapter)!);
        // Chapters are numbered by their position: the first array becomes chapter 1 of arc 0.
        _tutorial.tutorialChapters = [.. chapters.Select((steps, index) => new ScriptableTutorialChapter_core(0, index + 1, steps))];
        _tutorial.InitializeTutorial(_tutorial.Game);
        _tutorial.GoOn();
    }

    /// <summary>
    /// Changes nothing in the game; its dummy actions can be undone, so it travels through the
    /// timeline like a real step while its view calls fill the log.
    /// </summary>
    private sealed class NotingStep(List<string> log, TutorialElementExecutionType type) : ScriptableTutorialElement_core
    {
        public override TutorialElementExecutionType GetExecutionType() => type;

        public override ExpectedActionData_core GetEAD() => new TutorialDummyEAD_core(TheGame, UndoStateType_core.CanBeUndo);

        public override PerformedActionData_core GetPAD() => new TutorialDummyPAD_core(TheGame);

        public override void viewChangesOnAutomaticAction(TutorialController_core controller, bool isAnimated) =>
            log.Add(isAnimated ? Name : $"{Name} at once");

        public override void viewChangesOnAutomaticUndo(TutorialController_core controller, bool isAnimated) => log.Add($"not {Name}");
    }

    /// <summary>A tutorial without a screen.</summary>
    private sealed class Bare : TutorialController_core
    {
        public GameModel Game { get; set; } = null!;

        public void GoOn()
        {
            // Ends at the first status other than Ok, be it a step that waits or one that is
            // refused.
            while (PerformAutomaticAction(false) == ActionStatus_core.Ok)
            {
            }
        }

        public void Answer(PerformType_Core how)
        {
            Assert.Equal(ActionStatus_core.Ok, PerformNextAction(how));
            GoOn();
        }

        public override void UndoInGameplay()
        {
            // The last element is fetched before the undo, since afterwards it is no longer the
            // last one done. The loop ends when nothing is left, when the game refuses, or after a
            // step that was done manually.
            while (Game.Timeline.GetLastDoneTimelineElement() is { } last && Game.UndoAction(-1) == ActionStatus_core.Ok)
            {
                OnTutorialUndo(last);
                if (last.WasDoneManually)
                    break;
            }
        }

        /// <summary>
        /// Hands the action straight to the game model, with no gameplay controller in between.
        /// </summary>
        protected override ActionStatus_core PerformAutomaticActionOnGameplayController(PerformedActionData_core pad,
            PerformType_Core performType) =>
            Game.PerformAction(pad, performType);

        protected override void RefreshViews()
        {
        }
    }
}
