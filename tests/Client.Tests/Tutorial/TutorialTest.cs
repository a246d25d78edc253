/*
 * Starts a tutorial chapter and plays it the way a player with a mouse would. Inputs maps names to
 * actions on the screen, RightInputs names those that the current request wants, and Give performs
 * one of them. Follow joins these: it gives the right inputs, rests after each, and fails if the
 * step stays the same. Begin must come first, since the other members read the controller and
 * views of the open scene.
 */
using Client.Tests.Game;

namespace Client.Tests.Tutorial;

/// <summary>A tutorial on the screen, and a player with a mouse who knows what each step asks for.</summary>
public abstract class TutorialTest : GameTest
{
    /// <summary>
    /// The pointer is parked here after clicks and drags, so that it does not keep hovering over
    /// what it touched.
    /// </summary>
    private static readonly Vector2 Aside = new(100, 540);

    protected static TutorialController Tutorial => Controller.TutorialController!;
    /// <summary>
    /// Looked up at each use, so it changes as soon as a step is taken; keep it in a local to
    /// compare before and after.
    /// </summary>
    protected static ExpectedActionData_core Asked => Model.GetFirstExpected()!;
    protected static CustomInteractabilityButton_core BackButton => Views.PlayersPanelController.PlayersPanelLeftContent.BackButton;

    protected static string StepName =>
        $"step {Tutorial.CurrentStep?.stepInChapter} ({Tutorial.CurrentStep?.elementName} {(Asked as TutorialDialogEAD)?.MessageKey})";

    /// <summary>Every input that some step asks for, by a name.</summary>
    protected static Dictionary<string, Action> Inputs
    {
        // Builds a new dictionary at each read. It holds the panels, spaces and cards of that
        // moment, while positions are worked out only when an action runs. Cards outside the row,
        // and heroes while their panels are hidden, have no entry, so looking them up throws.
        get
        {
            Dictionary<string, Action> inputs = new()
            {
                ["ManeuverButton"] = () => Press(Buttons.ManeuverButton.Object),
                ["SkipButton"] = () => Press(Buttons.SkipButton.Object),
                ["ConfirmButton"] = () => Press(Buttons.ConfirmButton.Object),
                ["UndoButton"] = () => Press(BackButton.Object),
                ["FightClose"] = () => Press(Views.FightPhaseWindowController.CombatSummaryView.Object.GetInChildren<Button>()?.Object),
            };
            foreach (var player in Views.HeroesPanelController.IsVisible ? Model.Players : [])
            {
                var panel = Views.HeroesPanelController.GetHeroPanelOfPlayer(player.Id)!.HeroPanelBarController;
                inputs[$"{player.PlayerCharacterType}"] = () => Press(panel.Object.GetInChildren<HeroSpecialAbilityIcon>()!.Object);
            }

            foreach (var space in Views.BoardController.SpaceControllers)
                inputs[$"space {space.SpaceID}"] = () =>
                    ClickOnBoard(Views.CameraController.MainCamera.ToScreen(space.Place.Position).AsVector2());
            foreach (var slot in Hand.CardsScroll!.CardsViews.Where(slot => slot.IsInRow))
            {
                inputs[$"play {slot.CardView.CardID}"] = () => Touch(slot, point => ClickAt(point, 0));
                inputs[$"read {slot.CardView.CardID}"] = () => Touch(slot, point => ClickAt(point, 1));
                inputs[$"drag {slot.CardView.CardID}"] = () => Touch(slot, DragOntoBoard);
            }

            return inputs;
        }
    }

    /// <summary>The names of the inputs that the step takes, one after the other.</summary>
    protected static string[] RightInputs => Asked switch
    {
        TutorialClickButtonEAD click => [$"{click.ButtonToClick}"],
        TutorialMoveEAD move => [$"space {move.expectedPosition}"],
        TutorialSelectFighterEAD choice => [$"space {SpaceOf(choice.expectedFighterID)}"],
        TutorialSelectCardDetailsEAD details => [$"read {details.expectedCardID}"],
        TutorialBoostManeuverEAD boost => [$"play {boost.expectedCardID}", "ConfirmButton"],
        TutorialSelectCardToAttackEAD attack => [$"play {attack.allowedCards[0]}"],
        TutorialSelectCardForDefenceEAD defence => [$"play {defence.allowedCards[0]}"],
        TutorialClickHeroInfoEAD info => [$"{info.playerCharacterType}"],
        _ => [],
    };

    /// <summary>
    /// Gives the first place of a fighter that may stand on several; one without a place throws.
    /// </summary>
    protected static int SpaceOf(FighterID fighter) => Model.GetFighterOfId(fighter)!.PlacesOnBoard[0];

    /// <summary>
    /// The scene opens with the game data set just before it. The controller must exist before
    /// Rest, which reads it in each frame.
    /// </summary>
    protected void Begin(int chapter)
    {
        Restart(step: 1 / 20f);
        GlobalPrefsExtensions.CombatSpeed = 0;
        GameplayScene.NewGame(TutorialController.GetTutorialNewGameData(0, chapter)!);
        Open(GameplayScene.Name);
        Until(() => GameplayHelper.Instance?.Controller is not null);
        Rest();
    }

    /// <summary>Until the game has been waiting for the player for a while.</summary>
    protected static void Rest()
    {
        // Counts the checks in a row in which the game waits and the hand is still. More than 40
        // are needed, and one busy check sets the count to 0: after 40 calm ones and a busy one,
        // another 41 must follow. This keeps a short pause between two animations from passing for
        // the end.
        var calm = 0;
        Assert.True(EngineHost.StepUntil(() => (calm = Controller.IsWaitingForPlayer && !Hand.IsAnimating ? calm + 1 : 0) > 40, 120),
            $"Nothing is asked at {StepName}. {string.Join('\n', EngineLog.Faults)}");
        // The next button comes in the frame after the last word.
        List<TutorialCharacterDialog> dialogs = [];
        Objects.FindAll(dialogs);
        Until(() => !dialogs.Exists(dialog => dialog.IsAnimating));
        EngineHost.Step();
    }

    /// <summary>Does what the step asks for, and waits for the next one.</summary>
    protected static void Follow() => Follow(RightInputs);

    protected static void Follow(IEnumerable<string> inputs)
    {
        var (step, name) = (Tutorial.CurrentStepId, StepName);
        // With no right input, as for a dialog, DefaultIfEmpty yields a single null, which Give
        // turns into a click anywhere or Escape. A boost has two inputs, and the rest between them
        // lets the card settle before confirming.
        foreach (var input in inputs.DefaultIfEmpty())
        {
            Give(input);
            Rest();
        }

        Assert.True(Tutorial.CurrentStepId != step, $"The right answer is not taken at {name}.");
    }

    /// <param name="input">None reads on, or closes the window about a hero.</param>
    protected static void Give(string? input)
    {
        // An input that the screen does not offer throws here, which fails the test at once.
        if (input is not null)
            Inputs[input]();
        else if (Asked is TutorialCloseHeroInfoEAD)
            ScriptedInput.Key(Key.Escape);
        else
            ClickAnywhere();
    }

    protected static void FollowUntil(Func<bool> isThere)
    {
        // The condition is asked before each step, so nothing is done if it already holds. It runs
        // once per step, and callers also use it to record.
        while (!isThere())
        {
            Assert.True(Model.IsTutorialMode, "The tutorial ends first.");
            Follow();
        }
    }

    protected static void OpenDeck() => Press(Views.HeroesPanelController.CurrentHeroPanel.HeroPanelBarController.DeckButton.Object);

    private static void Press(SceneObject? control)
    {
        // Does nothing for a control that is missing, inactive, or has no control at its point. An
        // unavailable button thus counts as a click without effect instead of an error.
        if (control is { ActiveInHierarchy: true } && SceneQuery.At(SceneQuery.PointOf(control))?.Rect is not null)
            ClickAt(SceneQuery.PointOf(control), 0);
    }

    private static void ClickAnywhere()
    {
        // Tries 14 points from 15% to 80% of the width, so x = 288 to 1536 on a screen 1920 wide,
        // and takes the first with no control under it. First throws if all are covered. With card
        // details open, a fixed point at the left edge is used instead.
        var points = Enumerable.Range(3, 14).Select(i => new Vector2(Screen.Width * i / 20f, Screen.Height * 0.4f)).ToList();
        ClickAt(Hand.IsCardDetailsVisable ? new Vector2(20, Screen.Height / 2f) : points.First(point => SceneQuery.At(point)?.Rect is null),
            0);
    }

    private static void ClickOnBoard(Vector2 point)
    {
        // The reverse of Press: a control over the space would catch the click, so it is left out.
        if (SceneQuery.At(point)?.Rect is null)
            ClickAt(point, 0);
    }

    private static void Touch(CardContainer slot, Action<Vector2> touch)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        slot.CardTransform.Corners(corners);
        // A point 15% of the way from corner 1 to the opposite corner 3: for (100, 300) and (200,
        // 100) it is (115, 270). Nothing is touched if a guide's dialog covers it.
        var point = Vector3.Lerp(corners[1], corners[3], 0.15f).AsVector2();
        if (SceneQuery.At(point) is { Rect: not null } hit && hit.GetInParents<TutorialCharacterDialog>() is null)
            touch(point);
        EngineHost.Step(10);
    }

    private static void DragOntoBoard(Vector2 point)
    {
        // Keeps the x of the card and ends at 60% of the height, which is 648 on a screen 1080
        // high.
        ScriptedInput.Drag(point, point with { Y = Screen.Height * 0.6f });
        ScriptedInput.MoveTo(Aside);
    }

    private static void ClickAt(Vector2 point, int button)
    {
        ScriptedInput.MoveTo(point);
        ScriptedInput.Click(button);
        ScriptedInput.MoveTo(Aside);
    }
}
