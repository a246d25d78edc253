namespace Client;

/// <summary>Shows what has just been done in the rules. Whoever started an animation waits for its end and then goes on.</summary>
public sealed partial class AnimationsController : Component
{
    private const float killAnimationAfter = 7.5f;

    /// <summary>A way to show one kind of answer.</summary>
    /// <param name="finish">The show is over.</param>
    /// <param name="delayed">The same after the usual pause.</param>
    private delegate void Animation(PerformedActionData_core pad, GameModel model, Action finish, Action delayed);

    /// <summary>By the exact kind of the answer. What isn't here has nothing to show.</summary>
    private Dictionary<Type, Animation> Animations => field ??= new()
    {
        [typeof(FinishCurrentFighterMovePAD)] = (_, _, _, delayed) => Start(RefreshBoardAndWaitForAnimations(delayed)),
        [typeof(DealDamagePAD)] = (pad, model, _, delayed) => animateDealDamage((DealDamagePAD)pad, model, delayed),
        [typeof(RecoverHealthPAD)] = (_, model, finish, _) => Start(animateRecoverHealthEnumerator(model, finish)),
        [typeof(DefeatFighterPAD)] = (_, model, _, delayed) => AnimateDefeatFighter(model, delayed),
        [typeof(SelectStartPositionPAD)] = (pad, model, _, delayed) =>
            AnimateSelectStartingPosition((SelectStartPositionPAD)pad, model, delayed),
    };

    private BoardController _board = null!;
    private PerspectiveCameraController _cameraController = null!;
    private FighterUICanvasController _fighterCanvas = null!;
    private RoutineHandle killAnimationCoroutine;

    /// <summary>An animation took too long; the game goes on without it.</summary>
    public event Action? OnAnimationStuck;

    /// <summary>Seconds between the end of an animation and what follows; 0 in fast mode.</summary>
    public static float DefaultAfterAnimationDelay => GlobalPrefsExtensions.CombatSpeed;
    public static float AnimationTimeScale => GlobalPrefs_core.Instance.AnimationTimeScale;
    public static float GetDelayAfterAnimation => DefaultAfterAnimationDelay * AnimationTimeScale;

    public void Setup(BoardController boardController, PerspectiveCameraController camera, FighterUICanvasController canvas)
    {
        _board = boardController;
        _cameraController = camera;
        _fighterCanvas = canvas;
    }

    /// <summary>
    /// Starts the animation of an answer that the model has just taken. Calls back at its end; at once when there is nothing to show.
    /// </summary>
    public void AnimateLastPAD(PerformedActionData_core? pad, GameModel model, Action onAnimationFinish)
    {
        Stop(killAnimationCoroutine);
        if (pad is null || !Animations.TryGetValue(pad.GetType(), out var animation))
        {
            onAnimationFinish();
            return;
        }

        // Each animation has a watchdog of its own: a late one must not take that of the next away.
        var isOver = false;
        RoutineHandle watchdog = default;
        watchdog = killAnimationCoroutine = Start(killAnimationIfStuck(Finish, pad));
        animation(pad, model, Finish, () => Start(FinishDelayed()));

        void Finish()
        {
            if (isOver)
                return;
            isOver = true;
            Stop(watchdog);
            onAnimationFinish();
        }

        Routine FinishDelayed()
        {
            yield return Wait.Seconds(GetDelayAfterAnimation);
            Finish();
        }
    }

    /// <summary>Nobody is called back any more.</summary>
    public void StopAllAnimations() => StopAll();

    /// <summary>Lets the figures travel to where the model has them.</summary>
    public Routine RefreshBoardAndWaitForAnimations(Action? afterDelay)
    {
        _board.Refresh(true);
        yield return Wait.While(_board.IsBoardAnimating);
        _board.RefreshHasCharacterOnSpaces();
        afterDelay?.Invoke();
    }

    private Routine killAnimationIfStuck(Action afterAnimationAction, PerformedActionData_core pad)
    {
        yield return Wait.Seconds(killAnimationAfter);
        OnAnimationStuck?.Invoke();
        DebugLogger_core.LogError($"Animacja utknęła! Sprawdź ścieżkę dla następującego PAD: {pad.GetType().Name}");
        afterAnimationAction();
    }
}
