namespace Client;

// Who acts now, and which state handles it. Everybody may ask for a decision at any time; one routine makes them, one after the other.
public sealed partial class GameplayController
{
    private const int MostIdleDecisions = 20;

    private bool _decisionWanted;
    private bool _isDeciding;
    private bool _showsAutomaticSteps;

    private enum DecideCurrentStateActionType { LocalPlayerState, AIOrNotLocalPlayerState, Replay, LocalPlayerConvertedToAI }

    /// <summary>What the local player may answer now. Replaced after every action, never edited.</summary>
    public IReadOnlyList<ExpectedActionData_core> ExpectedActionsForLocalPlayer { get; private set; } = [];

    /// <summary>The state on the screen is the right one for the game as it stands, and is not showing an answer.</summary>
    public bool IsAtRest => currentState is { IsBusy: false } && !_decisionWanted && !_isDeciding;

    /// <summary>Nothing moves on until the person at this screen does something.</summary>
    public bool IsWaitingForPlayer => IsAtRest && currentState is not AIOrNotLocalState;

    /// <summary>Only notes the wish: no code of the game runs on the caller's stack.</summary>
    public void decideCurrentState() => _decisionWanted = true;

    /// <summary>Whether the local player may answer an action of exactly this kind.</summary>
    public bool CurrentExpectedActionsForLocalPlayerContains<T>([NotNullWhen(true)] out T? found) where T : ExpectedActionData_core =>
        gameplayHelper.Expects(out found);

    /// <summary>Whether the hero's ability asks for something.</summary>
    public bool AnyExpectedForLocalPlayerSourceComponent(PlayerCharacterType hero) =>
        ExpectedActionsForLocalPlayer.Any(action => ActionHelper.IsActionFromSpecialAbility(action, hero));

    private void CacheExpectedForLocalPlayer() => ExpectedActionsForLocalPlayer = gameplayHelper.NextSteps.FindExpected();

    private Routine ServeDecisions()
    {
        var idle = 0;
        while (true)
        {
            yield return Wait.Until(() => _decisionWanted && currentState is not { IsBusy: true });
            var version = ModelVersion;
            _isDeciding = true;
            // A routine of its own, so that a fault in one decision doesn't end all later ones.
            var decision = Start(DecideCurrentStateEnumerator());
            if (decision.IsRunning)
                yield return Wait.While(() => decision.IsRunning);
            _isDeciding = _showsAutomaticSteps = false;
            RefreshMainButtons();
            RememberSeenSteps();

            idle = _decisionWanted && version == ModelVersion ? idle + 1 : 0;
            if (idle == MostIdleDecisions)
            {
                DebugLogger_core.LogError($"{currentState?.GetType().Name} asks for decision after decision, and nothing changes.");
                _decisionWanted = false;
            }
        }
    }

    private Routine DecideCurrentStateEnumerator()
    {
        if (gameModel.IsTutorialMode)
        {
            yield return Wait.Inner(PlayTutorialSteps());
            _decisionWanted = false;
        }

        while (!gameModel.IsTutorialMode)
        {
            yield return Wait.Inner(Views.AnimationsController.AnimateStateTransition());
            while (IsPaused && IsNextStepAutomatic())
                yield return Wait.NextFrame;
            _decisionWanted = false;
            if (GetCurrentStateType() != DecideCurrentStateActionType.LocalPlayerState
                || !ActionHelper.MakeAutomaticActionForGivenExpectedList(this, ExpectedActionsForLocalPlayer, out var pad))
                break;
            yield return Wait.Inner(ShowAutomaticStep(pad));
        }

        _showsAutomaticSteps = false;
        switch (GetCurrentStateType())
        {
            case DecideCurrentStateActionType.AIOrNotLocalPlayerState:
                SetNewState(typeof(AIOrNotLocalState));
                break;
            case DecideCurrentStateActionType.Replay:
                SetNewState(typeof(ReplayState));
                break;
            case DecideCurrentStateActionType.LocalPlayerConvertedToAI:
                KickLocalPlayerFromRoomForInactivity();
                break;
            default:
                ProceedDecideCurrentState();
                break;
        }
    }

    private bool IsNextStepAutomatic() => GetCurrentStateType() == DecideCurrentStateActionType.LocalPlayerState
        && gameplayHelper.NextSteps.FindAutomatic(ExpectedActionsForLocalPlayer) is not null;

    private Routine ShowAutomaticStep(PerformedActionData_core pad)
    {
        if (!_showsAutomaticSteps)
            currentState?.OnAnswered();
        _showsAutomaticSteps = true;
        yield return Wait.Inner(ShowPerformed(pad));
    }

    /// <summary>Shows a step that has just been performed, whoever took it and whether or not for the first time.</summary>
    /// <returns>Runs until that is over, and takes no frame when there is nothing to show.</returns>
    internal Routine ShowPerformed(PerformedActionData_core pad, bool pauses = true)
    {
        var isShown = false;
        Views.AnimationsController.AnimateLastPAD(pad, gameModel, () =>
        {
            // Drawn cards follow each other closely, and each flight sets its counts right by itself.
            if (pad is not DrawCardPAD)
                RefreshVisibleViews();
            isShown = true;
        }, pauses);
        return UntilShown();

        Routine UntilShown()
        {
            while (!isShown)
                yield return Wait.NextFrame;
        }
    }

    private DecideCurrentStateActionType GetCurrentStateType()
    {
        CacheExpectedForLocalPlayer();
        return MoveInfoManager.PeekFirstMoveInfoType() switch
        {
            _ when gameModel.IsTutorialMode => DecideCurrentStateActionType.LocalPlayerState,
            _ when ProceedingReplay => DecideCurrentStateActionType.Replay,
            MoveInfoType_core.AI or MoveInfoType_core.NotLocal => DecideCurrentStateActionType.AIOrNotLocalPlayerState,
            _ when gameplayHelper.IsLocalPlayerConvertedToAI() => DecideCurrentStateActionType.LocalPlayerConvertedToAI,
            _ when gameplayHelper.CanAnyAIMakeAnyMovesNow(out _) || ExpectedActionsForLocalPlayer.Count == 0 =>
                DecideCurrentStateActionType.AIOrNotLocalPlayerState,
            _ => DecideCurrentStateActionType.LocalPlayerState,
        };
    }

    private void ProceedDecideCurrentState()
    {
        RefreshVisibleViews();
        MoveInfoManager.AskAgain();
        if (StateChain.Choose(this) is not { } state)
        {
            DebugLogger_core.LogWarning($"No state answers {gameModel.GetFirstExpected()?.GetType().Name}.");
            setupUpperTooltip("", 0, -1);
            return;
        }

        SetNewState(state);
        currentState!.ShowSchemeCardIfForgotten();
        if (currentState.ShouldUpperHintBeRefreshedNow())
            refreshTooltipBasedOnGameModelState(true);
    }

    /// <summary>A state of the same type stays, with all that it remembers, and is only refreshed.</summary>
    private void SetNewState(Type type)
    {
        if (currentState?.GetType() == type)
        {
            currentState.Refresh();
            return;
        }

        currentState?.Exit();
        currentState = (GameplayControllerState)Activator.CreateInstance(type)!;
        currentState.Enter(this);
    }
}
