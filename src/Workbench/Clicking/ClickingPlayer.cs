/*
 * Drives a game from its start to the final screen by taking offers found on the screen, and
 * reports the outcome as a ClickResult. Play runs a start routine that ends in Enter, which binds
 * the helpers to the current GameplayController; PlayToEnd then alternates between Wait and a
 * decision, mostly made in Act. Wait advances the engine, looks for faults and notes progress, so
 * time should pass through it wherever faults matter. A GameFaultException from any depth ends the
 * game and becomes the fault of the result. Choices draw on one seeded Random, and an additional
 * draw shifts all later ones.
 */
namespace Workbench;

/// <summary>
/// Plays a whole game through the screen alone, in a client that is started already. It chooses by its seed among what is marked,
/// likes to attack, and now and then goes back, opens a window or clicks where nothing is asked.
/// </summary>
public sealed partial class ClickingPlayer
{
    /// <summary>
    /// The names with "OneIn" are odds: 50 means a chance of 1 in 50 at each roll.
    /// </summary>
    private const int MostClicksInVain = 400, KeptClicks = 6, EscapesOneIn = 50, GoesBackOneIn = 80, MostStepsBack = 30;
    private const float Glance = 0.3f, RestSeconds = 3, LongestSilence = 120;

    private readonly ClickGame _setting;
    /// <summary>
    /// Shared with the device, so its draws and the player's form one sequence.
    /// </summary>
    private readonly Random _chance;
    private readonly IDevice _device;
    private readonly Queue<string> _lastClicks = new();
    /// <summary>
    /// _reached collects names of input states as well as of animation rows; _rows takes the rows
    /// that were not reached.
    /// </summary>
    private readonly SortedSet<string> _reached = [], _rows = [], _heard = [];
    private readonly HashSet<string> _pictured = [];
    private readonly List<SignedClick> _signedClicks = [];
    /// <summary>
    /// This and the three helpers below are null until Enter has run, and are replaced whenever a
    /// game is entered again.
    /// </summary>
    private GameplayController _controller = null!;
    private ScreenOffers _offers = null!;
    private ScreenCheck _check = null!;
    private SignWatch _signs = null!;
    /// <summary>
    /// _steps follows the timeline and falls when moves are taken back; _mostSteps is its highest
    /// value so far and does not fall.
    /// </summary>
    private int _clicks, _clicksAtProgress, _mostSteps, _steps;
    /// <summary>
    /// _changedAt is the time of the last click or change in the timeline, _progressAt that of the
    /// last step beyond _mostSteps. The first tells whether the screen is at rest, the second
    /// whether the game is stuck.
    /// </summary>
    private double _changedAt, _progressAt;

    private ClickingPlayer(ClickGame setting, HurriedHand? hurriedHand = null)
    {
        _setting = setting;
        _hurriedHand = hurriedHand;
        _chance = new Random(setting.Seed);
        _device = setting.UsesGamepad ? new GamepadDevice(_chance) : new MouseDevice(_chance);
    }

    /// <summary>Every input state, as <see cref="ClickResult.Reached"/> names them.</summary>
    public static IEnumerable<string> States => StateChain.States.Select(state => state.Name);

    private ViewControllersManager Views => _controller.viewControllersManager;
    private string StateName => _controller.currentState?.GetType().Name ?? "no state";
    /// <summary>
    /// Waits for the animation to end as well, so that the last picture shows the finished window.
    /// </summary>
    private bool IsOver => Views.GetControllerOfType<FinalScreenWindow>() is { State: ViewState.OPENED, IsAnimating: false };

    /// <param name="setting">The game.</param>
    /// <param name="hurriedHand">Gives all answers, if there is one.</param>
    public static ClickResult Play(ClickGame setting, HurriedHand? hurriedHand = null)
    {
        var player = new ClickingPlayer(setting, hurriedHand);
        return player.Play(player.StartLocalGame);
    }

    /// <summary>Finishes a game that is on the screen already.</summary>
    public static ClickResult PlayOn(ClickGame setting)
    {
        var player = new ClickingPlayer(setting);
        return player.Play(player.Enter);
    }

    /// <summary>
    /// The settings are chosen before the start routine, so they hold from the first moment of the
    /// game. Only a GameFaultException is turned into a result; other exceptions pass through to
    /// the caller.
    /// </summary>
    private ClickResult Play(Action start)
    {
        string? fault = null;
        Sounds.Played += Hear;
        try
        {
            ChooseSettings();
            start();
            PlayToEnd();
        }
        catch (GameFaultException found)
        {
            fault = $"{found.Message}\n{Describe()}";
        }

        NoteRows();
        Sounds.Played -= Hear;
        return new ClickResult(
            fault, _clicks, [.. _reached], [.. _rows], _reloads, [.. _heard], _hurriedPresses, _unmeant, _signedClicks);

        void Hear(string sound) => _heard.Add(sound);
    }

    /// <summary>
    /// Taken from the seed without a draw from _chance: seeds 3 and 6 give 0.5, seeds 4 and 5 give
    /// 0.
    /// </summary>
    private void ChooseSettings() => GlobalPrefsExtensions.CombatSpeed = _setting.Seed % 3 == 0 ? 0.5f : 0;

    /// <summary>
    /// Two equal heroes can't be chosen in the menus, so such a game is loaded directly as a scene.
    /// All three ways meet in Enter.
    /// </summary>
    private void StartLocalGame()
    {
        if (_setting.IsNearlyWon)
            ContinueNearlyWonGame();
        // The menus seat no hero twice.
        else if (_setting.Heroes.Distinct().Count() == _setting.Heroes.Count)
            MenuWay.StartGame(_setting);
        else
            Scenes.LoadAsync($"game:{_setting.Words}");
        Enter();
    }

    private void PlayToEnd()
    {
        while (!IsOver)
        {
            Wait(Glance);
            // Gives up after more than 400 clicks without a new step, or after 120 + 400 * 0.3 =
            // 240 seconds without one. The time limit leaves room for a glance before each of the
            // clicks.
            if (_clicks - _clicksAtProgress > MostClicksInVain || Time.Now - _progressAt > LongestSilence + MostClicksInVain * Glance)
                throw new GameFaultException("The game does not go on.");
            if (_leavesAt is not null)
                LeaveOnce();
            // Without Resumes this makes no draw, so the option leaves the sequence of other games
            // untouched. A player who holds back does not act, but may still wait for the other
            // device.
            if (LeavesNow)
                LeaveAndComeBack();
            else if (!IsHoldingBack)
                Act();
            else if (IsOtherDeviceDue)
                AwaitOtherDevice();
        }

        Wait(RestSeconds);
        KeepPicture("end");
    }

    private void Enter()
    {
        // Running out of time is not reported here; the next statement throws if there is no
        // controller by then.
        EngineHost.StepUntil(() => Objects.First<GameplayController>() is { currentState: not null }, LongestSilence);
        _controller = Objects.First<GameplayController>()
            ?? throw new GameFaultException($"No game begins. {string.Concat(EngineLog.Faults)}");
        // These hold on to the views and the model of one controller, so each entry needs new
        // ones. The signed clicks go into the same list, which thus spans all entries.
        _offers = new ScreenOffers(Views);
        _check = new ScreenCheck(_controller.gameModel, Views, _controller.gameplayHelper.GetLocalPlayerID());
        _signs = new SignWatch(_controller, _setting.Words, _signedClicks);
        // The time spent on loading must not count as a standstill.
        _progressAt = Time.Now;
        var game = _controller.gameModel;
        // Compares the heroes in order, so the right heroes in the wrong seats are a fault too.
        if (game.MapType != _setting.Map || !game.Players.Select(player => player.PlayerCharacterType).SequenceEqual(_setting.Heroes))
            throw new GameFaultException("Another game begins than the one that was chosen.");
    }

    /// <summary>
    /// Does at most one thing per glance. If there is nothing worth at least a Stroll, it lets
    /// RestSeconds pass without a change before it looks for a way back.
    /// </summary>
    private void Act()
    {
        var offers = _offers.Find();
        if (_chance.Next(25) == 0)
            _device.Fidget();
        else if (IsOtherDeviceDue && _chance.Next(4) != 0)
            AwaitOtherDevice();
        else if (offers.Exists(offer => offer.Liking >= Offer.Stroll))
            Choose(offers);
        else if (Time.Now - _changedAt > RestSeconds)
            LookForWayBack(offers);
    }

    private void Choose(List<Offer> offers)
    {
        // Now and then it clicks while things still move, as an impatient person does.
        if (!_controller.IsWaitingForPlayer && _chance.Next(6) != 0)
            return;
        // With a picture folder, a moment not yet pictured is pondered first, since Ponder takes
        // the picture. Once it is in _pictured, the player goes on to answer.
        if (_chance.Next(8) == 0
            || (_setting.Pictures is not null && _controller.IsWaitingForPlayer && !_pictured.Contains(NameOfMoment())))
        {
            Ponder();
            return;
        }

        if (_chance.Next(EscapesOneIn) == 0)
            _device.Escape();
        else if (_chance.Next(GoesBackOneIn) == 0)
            GoBackAsFarAsPossible();
        else
            Take(Pick(offers));
    }

    /// <summary>
    /// Picks in proportion to Liking. With likings 1 and 3 and a roll of 2, the first leaves 1 and
    /// the second -2, so the second is taken. The last offer serves when rounding leaves a
    /// remainder. The list must not be empty.
    /// </summary>
    private Offer Pick(List<Offer> offers)
    {
        var roll = _chance.NextSingle() * offers.Sum(offer => offer.Liking);
        return offers.Find(offer => (roll -= offer.Liking) <= 0) ?? offers[^1];
    }

    private void GoBackAsFarAsPossible()
    {
        bool IsBack(Offer offer) => offer.Target.Object.GetInParents<PlayersPanelLeftContent>() is not null;
        // The offers are searched again after each step, as the screen has changed; the limit ends
        // the loop if the way back does not.
        for (var tries = 0; tries < MostStepsBack && _offers.Find().Find(IsBack) is { } back; tries++)
        {
            Take(back);
            Wait(Glance);
            EngineHost.StepUntil(() => _controller.IsWaitingForPlayer, RestSeconds);
        }

        // Taking moves back is a good test of the screen, so it is compared with the model
        // afterwards.
        Ponder();
    }

    // Nothing is asked: a window may lie over the game, or the one that asks may be put aside.
    private void LookForWayBack(List<Offer> offers)
    {
        // Starts the rest period anew, so a failed attempt is followed by a pause and not by
        // another one at the next glance.
        _changedAt = Time.Now;
        var ways = offers.FindAll(offer => offer.Liking > 0.1f);
        if (ways.Count > 0 && _chance.Next(2) == 0)
            Take(Pick(ways));
        else
            _device.Escape();
    }

    /// <summary>
    /// Everything is noted before the press, because the press may change the state or remove the
    /// target. The device acts itself when TakeHurriedly declines, which it does if there is no
    /// hurried hand.
    /// </summary>
    private void Take(Offer offer)
    {
        _clicks++;
        _changedAt = Time.Now;
        _lastClicks.Enqueue($"{Time.Now:0.0} s, {StateName}: {offer}");
        if (_lastClicks.Count > KeptClicks)
            _lastClicks.Dequeue();
        // Who holds a gamepad's button too long may press another one than he wanted.
        if (_hurriedHand is null || !_setting.UsesGamepad)
            _signs.Note(offer.Target);
        if (!TakeHurriedly(offer))
            _device.Take(offer);
    }

    // Lets everything come to rest; if the game still waits for the person then, the screen has to tell the truth.
    private void Ponder()
    {
        var since = Time.Now;
        Wait(RestSeconds);
        // Something happened meanwhile, or the person is not asked: a difference would prove
        // nothing.
        if (_changedAt > since || !_controller.IsWaitingForPlayer)
            return;
        KeepPicture(NameOfMoment());
        if (_check.FindDifference() is null)
            return;
        // A first difference may come from a movement that is still under way. It counts as a
        // fault if it persists after another 9 seconds in which nothing changed.
        Wait(3 * RestSeconds);
        if (_changedAt <= since && _check.FindDifference() is { } difference)
            throw new GameFaultException(difference);
    }

    /// <summary>
    /// Needs Enter to have run, as _check is used in each round. The checks come before each engine
    /// step, and a wait of zero seconds does neither.
    /// </summary>
    private void Wait(float seconds)
    {
        for (var until = Time.Now + seconds; Time.Now < until; EngineHost.Step())
        {
            // An online scene that is being left takes its controller with it; AwaitReload enters
            // the new one before the checks go on.
            if (_controller is { IsOnlineGame: true, IsLeaving: true })
                AwaitReload();
            if ((EngineLog.Faults.Count > 0 ? EngineLog.Faults[0] : _check.FindSecret()) is { } fault)
                throw new GameFaultException(fault);
            NoteProgress();
        }
    }

    private void NoteProgress()
    {
        _reached.Add(StateName);
        _signs.Follow();
        // While the game is busy this keeps moving, so a patient player counts his rest from the
        // moment he is asked.
        if (!_controller.IsWaitingForPlayer)
            _busyAt = Time.Now;
        var steps = _controller.gameModel.Timeline.DoneActions.Count;
        if (steps == _steps)
            return;
        _steps = steps;
        _changedAt = Time.Now;
        // Steps that merely repeat what was taken back are no progress. After a record of 20 and a
        // return to 17, steps 18 to 20 leave the limits running and 21 resets them. Otherwise
        // going back and forth could last forever.
        if (steps <= _mostSteps)
            return;
        _mostSteps = steps;
        _progressed?.Invoke(steps);
        _clicksAtProgress = _clicks;
        _progressAt = Time.Now;
    }

    /// <summary>
    /// Has to run before a game is left, since the rows belong to the views of the present
    /// controller. Without a controller it adds nothing.
    /// </summary>
    private void NoteRows()
    {
        foreach (var row in Objects.Exists(_controller) ? Views.AnimationsController.Rows : [])
            (row.WasReached ? _reached : _rows).Add(row.Name);
    }

    private string NameOfMoment() => $"{StateName} {_controller.gameModel.GetFirstExpected()?.GetType().Name}";

    /// <summary>
    /// Takes one picture per name and does nothing without a folder. The number is the count after
    /// adding, so the third picture of seed 7 begins with "7-03".
    /// </summary>
    private void KeepPicture(string moment)
    {
        if (_setting.Pictures is { } folder && _pictured.Add(moment))
            InputScript.Take(
                Path.Combine(Directory.CreateDirectory(folder).FullName, $"{_setting.Seed}-{_pictured.Count:00} {moment}.png"));
    }

    private string Describe()
    {
        // No game was entered or its scene is gone, so there is no state to tell of and the
        // message stands alone.
        if (!Objects.Exists(_controller))
            return "";
        KeepPicture("fault");
        var expected = _controller.gameModel.generateExpectedActionsListForFirstAction();
        return $"""
              at {Time.Now:0.0} s, step {_steps}, in {StateName}
              expected: {string.Join(", ", expected.Select(action => $"{action.GetType().Name} of {action.OwnerPlayerId}"))}
              offered: {string.Join(", ", _offers.Find().Where(offer => offer.Liking > 0.1f))}
              last clicks:
                {string.Join("\n    ", _lastClicks)}
            """;
    }
}
