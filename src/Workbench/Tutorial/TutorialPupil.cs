/*
 * Plays the tutorial with scripted input and throws as soon as it stalls, takes a wrong input or
 * ends unlike the rehearsed script. Follow sets up the fields that the other methods read, then
 * alternates AwaitLesson, which runs the engine until input is asked for, with Learn, which
 * answers until the step changes. Without a picture folder, BeDifficult first goes through the
 * chapter forwards, back, and forwards again, comparing states. Faults of looks don't stop the
 * run, but gather in Complaints.
 */
namespace Workbench;

/// <summary>
/// Follows the tutorial from the main menu, by its dialogs and arrows alone. It moves the board about, and walks the wrong way where it
/// may. In its first chapter it also tries what is not asked, and at the end goes back through the whole chapter and does it again.
/// </summary>
/// <param name="usesGamepad">In place of the mouse.</param>
/// <param name="pictures">A folder for a picture of every step. The pupil tries nothing else then.</param>
public sealed class TutorialPupil(bool usesGamepad, string? pictures = null)
{
    /// <summary>
    /// All are seconds. Hold and push times are divided by Time.Delta where a number of steps is
    /// needed: at 0.02 a step, a push of 0.5 lasts 25 steps.
    /// </summary>
    private const float Patience = 60, Glance = 0.3f, Rest = 0.6f, HoldSeconds = 1.2f, PushSeconds = 0.5f;
    private const int MostTries = 4;

    /// <summary>
    /// The fixed seed gives the device the same random sequence in every run, so a failure can be
    /// repeated.
    /// </summary>
    private readonly IDevice _device = usesGamepad ? new GamepadDevice(new Random(1)) : new MouseDevice(new Random(1));
    private readonly List<string> _complaints = [];
    private GameplayController _gameplay = null!;
    private TutorialController _tutorial = null!;
    private TutorialScreen _screen = null!;
    private string _lesson = "the start";
    private int _pictured;

    /// <summary>What looked wrong on the way, a line each.</summary>
    public IReadOnlyList<string> Complaints => _complaints;

    private GameModel Game => _gameplay.gameModel;
    private bool IsInHeroWindow => _tutorial.viewControllersManager.InfoAboutHeroWindow.State == ViewState.OPENED;
    /// <summary>
    /// False as well when nothing is expected, or when the expected action is no tutorial move.
    /// </summary>
    private bool MayGoAstray => Game.GetFirstExpected() is TutorialMoveEAD { allowMistakes: true };
    private bool IsOver => !Game.IsTutorialMode;
    /// <summary>
    /// Waiting alone isn't enough: the screen must be still and must show a dialog or point at
    /// something.
    /// </summary>
    private bool IsAsked =>
        _gameplay.IsWaitingForPlayer && _screen.IsStill && (TutorialScreen.Dialog is not null || _screen.FindPointedAt().Count > 0);

    /// <summary>From the start of a chapter until the tutorial hands the game over.</summary>
    /// <exception cref="GameFaultException">The tutorial stands still, lets a wrong input through, or differs from its script.</exception>
    public void Follow(int chapter)
    {
        MenuWay.StartTutorial(chapter);
        // The controller and its gameplay appear some time after the menu is left, and the fields
        // below can't be set before both are there.
        Await(() => Objects.First<TutorialController>()?.gameplayController is not null);
        _tutorial = Objects.First<TutorialController>()!;
        _gameplay = _tutorial.gameplayController;
        _screen = new TutorialScreen(_tutorial.viewControllersManager);
        if (usesGamepad)
            ScriptedInput.Pad(PadButton.LeftStick, 3);
        // Leaves the pupil at the last step of the chapter that waits for input, still unanswered.
        // The loop below carries on from there.
        if (pictures is null)
            BeDifficult(chapter);
        while (AwaitLesson())
            Learn();

        // The expected end comes from playing the same tutorial as a rehearsal, described by the
        // same method, so the two strings can be compared directly.
        var script = Describe(TutorialRehearsal.Play(ContentFolder.Find()));
        if (Describe(Game) != script)
            throw new GameFaultException($"The script ends with {script}, the screen with {Describe(Game)}.");
        Pass(2 * Rest);
        Look("the game");
    }

    /// <summary>
    /// Writes a game as text for comparison. Cards in hand are sorted, so their order doesn't
    /// count, and of the draw pile only the number of cards does.
    /// </summary>
    private static string Describe(GameModel game) => string.Join("; ", game.Players.Select(player => string.Join(' ',
        [
            .. player.GetAllFighters().Select(fighter => $"{fighter.HitPointsLeft}@{string.Concat(fighter.PlacesOnBoard)}"),
            .. player.cardInHand.Select(card => $"{card}").Order(), $"deck {player.Deck.CardsOnDrawPile.Count}",
        ])));

    /// <summary>
    /// The condition is never true, so the engine runs for the whole time.
    /// </summary>
    private static void Pass(float seconds) => EngineHost.StepUntil(() => false, seconds);

    private void BeDifficult(int chapter)
    {
        // Chapters count from 1 and the list from 0. The search then finds the last step that
        // waits for a click or is custom, passing over the one that closes the hero window, and
        // GoToEnd stops there.
        var steps = TutorialChapters.All[chapter - 1].TutorialElements.ToList();
        var last = steps.FindLastIndex(step => step is not ScriptableTutorialCloseHeroInfoState
            && step.GetExecutionType() is TutorialElementExecutionType.WaitForClick or TutorialElementExecutionType.Custom);
        AwaitLesson();
        var first = _tutorial.CurrentStepId;
        var games = new Dictionary<int, string>();
        GoToEnd(triesAllElse: true);
        // In the window about a hero the shoulder buttons leaf through its pages.
        while (_tutorial.CurrentStepId != first && !(usesGamepad && IsInHeroWindow))
        {
            // On the way back each step is compared with what the first pass stored for it.
            GoBack();
            Compare();
        }

        // The second pass forward tries nothing extra, but is still compared step by step.
        GoToEnd(triesAllElse: false);

        void GoToEnd(bool triesAllElse)
        {
            // Compare runs before the loop and after each round, so the last step is compared as
            // well, though it isn't answered.
            for (Compare(); _tutorial.CurrentStep!.stepInChapter != last; Compare())
            {
                // A click anywhere reads on.
                if (triesAllElse && !MayGoAstray && (usesGamepad || !_tutorial.NextButtonShouldBeVisible()))
                    TryAllElse();
                Learn();
                AwaitLesson();
            }
        }

        // However a step is reached, the game and the screen are the same.
        void Compare()
        {
            // The first visit to a step stores its state under the step's id. On later visits
            // TryAdd fails, and the stored text has to equal the new one: game, dialog and what is
            // pointed at.
            var now = $"{Describe(Game)}; \"{TutorialScreen.Dialog?.Text}\", {string.Join(", ", _screen.FindPointedAt())}";
            if (!games.TryAdd(_tutorial.CurrentStepId, now) && games[_tutorial.CurrentStepId] != now)
                throw new GameFaultException($"At {_lesson} there was {games[_tutorial.CurrentStepId]}, and now {now}.");
        }
    }

    /// <summary>False when the tutorial is over.</summary>
    private bool AwaitLesson()
    {
        // The question may vanish again while the screen settles, so it must hold both before and
        // after the rest. Otherwise the wait starts over.
        do
        {
            Await(() => IsOver || IsAsked);
            Pass(Rest);
        }
        while (!IsOver && !IsAsked);

        // Kept for the messages of later faults: the dialog's text, or the step's name if there is
        // no dialog.
        _lesson = $"\"{TutorialScreen.Dialog?.Text ?? _tutorial.CurrentStep?.elementName}\"";
        return !IsOver;
    }

    private void Learn()
    {
        // The step is done when its id changes. The wrong move comes first, and is taken back, so
        // the right answer is still open for the loop.
        var step = _tutorial.CurrentStepId;
        if (MayGoAstray)
            WalkAstray();
        for (var tries = 0; _tutorial.CurrentStepId == step; tries++)
        {
            // Tries 0 to 3 are answered, and the fifth round throws.
            if (tries == MostTries)
                throw new GameFaultException($"At {_lesson}, nothing that is pointed at leads on: {_screen.DescribeInput()}.");
            Look($"{Game.TutorialData!.Chapter}");
            // Done once a step, and not for pictures, where the board should stay as the tutorial
            // shows it.
            if (tries == 0 && pictures is null)
                PushBoardAbout();
            Answer(tries);
            // If the step hasn't changed after the rest, the answer may have done a part of it, so
            // the next question is awaited before another try.
            if (!EngineHost.StepUntil(() => _tutorial.CurrentStepId != step, Rest))
                AwaitLesson();
        }
    }

    private void Answer(int tries)
    {
        if (_tutorial.NextButtonShouldBeVisible())
        {
            ReadOn();
            return;
        }

        // Takes the first thing pointed at. For a card the ways alternate: tries 0 and 2 use it
        // normally, 1 and 3 look at it, by holding A for 1.2 seconds or with the right mouse
        // button. Other targets are used the same way each time.
        var offer = _screen.FindPointedAt().FirstOrDefault() ?? throw new GameFaultException($"At {_lesson}, nothing is pointed at.");
        // A card that can't be played wants to be looked at.
        if (tries % 2 == 0 || offer.Target is not CardContainer)
            _device.Take(offer);
        else if (usesGamepad)
            ScriptedInput.Pad(PadButton.A, (int)(HoldSeconds / Time.Delta));
        else
            Click(offer.Point, button: 1);
    }

    private void ReadOn()
    {
        // With the mouse nothing is clicked if the dialog has no active button. Learn then counts
        // a try that led nowhere.
        if (usesGamepad)
            ScriptedInput.Pad(PadButton.RightShoulder);
        else if (TutorialScreen.Dialog?.NextButton.Object is { ActiveInHierarchy: true } next)
            Click(SceneQuery.PointOf(next));
    }

    private void GoBack()
    {
        var step = _tutorial.CurrentStepId;
        if (usesGamepad)
            ScriptedInput.Pad(PadButton.LeftShoulder);
        else if (TutorialScreen.Dialog?.BackButton.Object is { ActiveInHierarchy: true } back)
            Click(SceneQuery.PointOf(back));
        // AwaitLesson overwrites the lesson, so the old one is saved for the message.
        var from = _lesson;
        AwaitLesson();
        if (_tutorial.CurrentStepId == step)
            throw new GameFaultException($"From {from} there is no way back.");
        Look("going back");
    }

    private void TryAllElse()
    {
        // The state before the first click. Step and game must both stay the same after each one.
        var (step, game) = (_tutorial.CurrentStepId, Describe(Game));
        var asked = _screen.FindPointedAt().ConvertAll(offer => offer.Target);
        // One button of the gamepad serves both.
        var buttons = _tutorial.viewControllersManager.PlayersPanelController.PlayersPanelButtonContent;
        if (usesGamepad && asked.Contains(buttons.SkipButton))
            asked.Add(buttons.ConfirmButton);
        // The offers are listed before the first click, since clicks may change what the scene
        // holds while the loop runs.
        foreach (var offer in _screen.FindAllToClick().Where(offer => !asked.Contains(offer.Target)).ToList())
        {
            // A click beside a window closes it, which is what is asked there.
            if (IsInHeroWindow)
                return;
            // The dialog covers this point, so a click would land on it and not on the offer.
            if (TutorialScreen.Dialog?.Box.Contains(offer.Point) == true)
                continue;
            if (usesGamepad)
                _device.Take(offer);
            else
                Click(offer.Point);
            Pass(Glance);
            if (_tutorial.CurrentStepId != step || Describe(Game) != game)
                throw new GameFaultException($"At {_lesson}, {offer} changes the game.");
        }

        AwaitLesson();
    }

    private void WalkAstray()
    {
        var (asking, goal) = (TutorialScreen.Dialog?.Text, _screen.FindPointedAt()[0].Point);
        // Of the free spaces that may be moved to, takes the one farthest from the space asked
        // for, so that the move is surely a different one if there is a choice.
        var away = _tutorial.Board.SpaceControllers.Where(space => space.IsAvailableToMove).Select(_screen.OfferOf)
            .Where(TutorialScreen.IsFree).MaxBy(offer => Vector2.Distance(offer.Point, goal));
        _device.Take(away!);
        Pass(Rest);
        AwaitLesson();
        // The tutorial has to answer with another text and point first at a control, which is then
        // used to take the move back.
        if (TutorialScreen.Dialog?.Text == asking || _screen.FindPointedAt() is not [{ Target: Control } back, ..])
            throw new GameFaultException($"At {_lesson}, a wrong move gets no help.");
        Look("astray");
        _device.Take(back);
        Pass(Rest);
        // Waits for the question to return, as Learn goes on to answer it properly.
        AwaitLesson();
    }

    private void Look(string moment)
    {
        Note(_screen.FindFaults());
        // The running number comes first, as in "01 going back.png", so the files sort in the
        // order they were taken. The folder is made if it doesn't exist.
        if (pictures is not null)
            InputScript.Take(Path.Combine(Directory.CreateDirectory(pictures).FullName, $"{++_pictured:00} {moment}.png"));
    }

    /// <summary>However the player moves the board, the dialog that goes with it must not hide what is asked for.</summary>
    private void PushBoardAbout()
    {
        // One push down and one right, then two left, since the first merely undoes the push to
        // the right, and one up. The dialog is checked after each.
        var (down, right) = (-Vector2.UnitY, Vector2.UnitX);
        foreach (var way in (Vector2[])[down, right, -right, -right, -down])
        {
            PushBoard(way);
            Pass(Rest);
            Note(_screen.FindFaultsOfDialog());
        }
    }

    private void PushBoard(Vector2 way)
    {
        if (usesGamepad)
        {
            // The stick is pushed against the way, because it steers the view and not the board.
            ScriptedInput.Stick(Side.Right, -way, (int)(PushSeconds / Time.Delta));
            return;
        }

        // Tries a grid of points from 20 to 80 percent of the screen, and keeps those with no
        // canvas on them. The one farthest back against the way comes first, which leaves the most
        // room to drag: on 1920 by 1080, a push right from x 384 ends at 816.
        var grips = from x in Enumerable.Range(2, 7)
                    from y in Enumerable.Range(2, 7)
                    let point = new Vector2(x * Screen.Width, y * Screen.Height) / 10
                    where SceneQuery.At(point)?.GetInParents<Canvas>() is null
                    orderby Vector2.Dot(point, way)
                    select point;
        // Drags from one point at most, and not at all when a canvas covers the whole grid.
        foreach (var grip in grips.Take(1))
            ScriptedInput.Drag(grip, grip + 0.4f * Screen.Height * way);
        MouseDevice.Rest();
    }

    /// <summary>
    /// Except drops repeats and what is already noted. The list is completed before it is added,
    /// because the query reads the same collection that AddRange changes.
    /// </summary>
    private void Note(IEnumerable<string> faults) =>
        _complaints.AddRange(faults.Select(fault => $"At {_lesson}: {fault}").Except(_complaints).ToList());

    private static void Click(Vector2 point, int button = 0)
    {
        ScriptedInput.MoveTo(point);
        // Gives the engine one step to notice the pointer in its new place before the button goes
        // down.
        EngineHost.Step();
        ScriptedInput.Click(button);
        MouseDevice.Rest();
    }

    private void Await(Func<bool> condition)
    {
        // A logged fault ends the wait too, and is reported even if the condition has come true.
        // Running out of time without either means that the tutorial stands still.
        var hasCome = EngineHost.StepUntil(() => condition() || EngineLog.Faults.Count > 0, Patience);
        if (EngineLog.Faults.Count > 0)
            throw new GameFaultException($"After {_lesson}: {EngineLog.Faults[0]}");
        // The controller may still be null here, as the first wait is the one that looks for it.
        if (!hasCome)
            throw new GameFaultException($"After {_lesson} the tutorial stands still, at {_tutorial?.CurrentStep?.elementName}.");
    }
}
