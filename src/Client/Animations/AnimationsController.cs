using System.Runtime.CompilerServices;

namespace Client;

/// <summary>Shows what has just been done in the rules. Whoever started an animation waits for its end and then goes on.</summary>
public sealed partial class AnimationsController : Component
{
    private const float KillAnimationAfter = 7.5f;

    private readonly List<AnimationRow> _rows = [];
    private BoardController _board = null!;
    private PerspectiveCameraController _cameraController = null!;
    private FighterUICanvasController _fighterCanvas = null!;

    /// <summary>None where a board is shown alone; only the board's own animations play then.</summary>
    private ViewControllersManager? _viewControllersManager;
    private RoutineHandle _killAnimationCoroutine;
    private double _watchedUntil;
    private int _stops;

    /// <summary>What the animation under way has waited for, and since when. It is told when the animation gets stuck or fails.</summary>
    private string _debug_AnimationCachedInfo = "";
    private double _debug_AnimationStartTime;

    /// <summary>An animation took too long; the game goes on without it.</summary>
    public event Action? OnAnimationStuck;

    /// <summary>The hint is to be made anew; tells whether an ability's icon may stand beside it.</summary>
    public event Action<bool>? RequestRefreshTooltipMessageBasedOnGameModelState;
    public event Func<bool>? IsProceedingReplay;

    /// <summary>What is shown concerns the local player, who reads it also when he skips what others do.</summary>
    public bool MustBeSeen { get; private set; }

    /// <summary>Seconds between the end of an animation and what follows; 0 in fast mode.</summary>
    public static float DefaultAfterAnimationDelay => GlobalPrefsExtensions.CombatSpeed;
    public static float AnimationTimeScale => GlobalPrefs_core.Instance.AnimationTimeScale;
    public static float GetDelayAfterAnimation => DefaultAfterAnimationDelay * AnimationTimeScale;

    /// <summary>Everything that can be shown. The first row that applies to an answer shows it.</summary>
    public IReadOnlyList<AnimationRow> Rows => _rows;

    private ViewControllersManager Views => _viewControllersManager!;
    private FightPhaseWindowController FightWindow => Views.FightPhaseWindowController;
    private FightTooltipController FightStrip => Views.UpperTooltipsController.FightTooltipController;
    private static FightHelper FightHelper => GameplayHelper.Instance!.FightHelper;
    private static int LocalPlayerId => GameplayHelper.Instance?.GetLocalPlayerID() ?? -1;

    /// <summary>The player wants to keep his view while others play. A fight is still brought between its banners.</summary>
    private bool IsCameraLeftAlone => !GlobalPrefs_core.Instance.FollowOpponentsCameraMovement
        && GameplayHelper.Instance?.Controller?.IsWatchingOthers == true && !IsFightWindowOpen;

    public void Setup(BoardController boardController, PerspectiveCameraController camera, FighterUICanvasController canvas)
    {
        _board = boardController;
        _cameraController = camera;
        _fighterCanvas = canvas;
        AddBoardRows();
    }

    /// <summary>Adds what needs the views around the board.</summary>
    public void Setup(ViewControllersManager views)
    {
        _viewControllersManager = views;
        AddTutorialRows();
        AddFightRows();
        AddEffectRows();
        AddHeroRows();
        AddCardRows();
    }

    /// <summary>
    /// Starts the animation of an answer that the model has just taken. Calls back at its end; at once when there is nothing to show.
    /// </summary>
    /// <param name="pad">The answer.</param>
    /// <param name="model">The game.</param>
    /// <param name="onAnimationFinish">Called once.</param>
    /// <param name="pauses">Whether there is time to take in what was shown. Who has chosen it himself needs none.</param>
    public void AnimateLastPAD(PerformedActionData_core? pad, GameModel model, Action? onAnimationFinish, bool pauses = true)
    {
        Stop(_killAnimationCoroutine);
        _debug_AnimationCachedInfo = "";
        _debug_AnimationStartTime = Time.Now;
        var stops = _stops;
        RoutineHandle watchdog = default;
        var finish = Once.Wrap(() =>
        {
            // Each animation has a watchdog of its own: a late one must not take that of the next away.
            Stop(watchdog);
            if (stops == _stops)
                onAnimationFinish?.Invoke();
        });
        var delayed = pauses ? Pause : finish;
        var show = new AnimationShow(model, FindStepOf(pad, model), finish, delayed);
        var row = pad is null ? null : _rows.Find(candidate => candidate.Applies(pad, show));
        // Between the steps of another player's move nobody decides anything, so his effects are lit here.
        var effect = pad is null ? null : FindUnlitEffect(model, show.LastDone?.EAD);
        if (pad is null || row is null && effect is null)
        {
            finish();
            return;
        }

        watchdog = Start(KillAnimationIfStuck(finish, pad));
        _killAnimationCoroutine = watchdog;
        if (effect is null)
            Animate();
        else
            Start(Then(AnimateChangeCardState(effect, show.LastDone!.EAD, model.GetCurrentFightPhase(), pauses: true), Animate));

        // The player sets its length, and nothing can get stuck in it.
        void Pause()
        {
            RenewWatchdog();
            Start(CallAfter(GetDelayAfterAnimation, finish));
        }

        void Animate()
        {
            RenewWatchdog();
            row?.WasReached = true;
            if (row is null)
                finish();
            else
                row.Animate(pad, show);
        }
    }

    /// <param name="pad">The answer that was given for the local player; without it the newest one in the game.</param>
    public Routine AnimateLastDoneActionForLocalPlayer(PerformedActionData_core? pad = null)
    {
        if (GameModel.Instance is not { } model)
            yield break;
        var isOver = false;
        var stops = _stops;
        AnimateLastPAD(pad ?? model.Timeline.GetLastPerformedAction(), model, () => isOver = true);
        while (!isOver && stops == _stops)
            yield return Wait.NextFrame;
    }

    /// <summary>Nobody is called back any more.</summary>
    public void StopAllAnimations()
    {
        _stops++;
        MustBeSeen = false;
        _debug_AnimationCachedInfo = "";
        StopAll();
        if (_viewControllersManager is null)
            return;
        Views.FightIntroPanel.Stop();
        FightWindow.GetLabel(FightParticipantType.Attacker)?.ResetCardTransformToReferenceValues();
        StopHands();
    }

    private static TimelineElement_core? FindStepOf(PerformedActionData_core? pad, GameModel model) =>
        (pad is null ? null : model.Timeline.GetLastDoneActionWithCertainPAD(pad)) ?? model.Timeline.GetLastDoneTimelineElement();

    private static Routine CallAfter(float seconds, Action action)
    {
        yield return Wait.Seconds(seconds);
        action();
    }

    private void NoteWait(string what) => _debug_AnimationCachedInfo += $"\n{Time.Now - _debug_AnimationStartTime:0.00} s: {what}";

    /// <summary>Waits for a view, but never for longer than the watchdog would.</summary>
    private Routine WaitWhile(Func<bool> isBusy, [CallerArgumentExpression(nameof(isBusy))] string what = "")
    {
        NoteWait(what);
        for (var until = Time.Now + KillAnimationAfter; isBusy() && Time.Now < until;)
            yield return Wait.NextFrame;
    }

    /// <summary>Starts something that reports its end, and waits for that.</summary>
    private Wait WaitFor(Action<Action> start, [CallerArgumentExpression(nameof(start))] string what = "")
    {
        var isOver = false;
        start(() => isOver = true);
        return Wait.Inner(WaitWhile(() => !isOver, what));
    }

    private void Row<T>(Action<T, AnimationShow> animate) where T : PerformedActionData_core => Row((_, _) => true, animate);

    /// <summary>Adds a row for answers of exactly this kind.</summary>
    private void Row<T>(Func<T, AnimationShow, bool> when, Action<T, AnimationShow> animate, string? name = null)
        where T : PerformedActionData_core =>
        _rows.Add(new AnimationRow(name ?? typeof(T).Name, (pad, show) => pad.GetType() == typeof(T) && when((T)pad, show),
            (pad, show) => animate((T)pad, show)));

    /// <summary>A long animation that is getting on gives the watchdog its full time again.</summary>
    private void RenewWatchdog() => _watchedUntil = Time.Now + KillAnimationAfter;

    private Routine KillAnimationIfStuck(Action afterAnimationAction, PerformedActionData_core pad)
    {
        RenewWatchdog();
        while (Time.Now < _watchedUntil)
            yield return Wait.NextFrame;
        OnAnimationStuck?.Invoke();
        var step = Tutorial is { } tutorial ? $"{tutorial.GetElementDebugName(FindStepOf(pad, tutorial.Game)!.Id)} / " : "";
        DebugLogger_core.LogError(
            $"Animacja utknęła! Sprawdź ścieżkę dla następującego PAD: {step}{pad.GetType().Name}{_debug_AnimationCachedInfo}");
        EndFlights(afterAnimationAction);
    }
}
