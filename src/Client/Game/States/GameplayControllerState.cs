namespace Client;

/// <summary>
/// One kind of decision on the screen: it marks what may be chosen and turns clicks into an action. A state lives from its entry until a
/// decision picks another type; while the same type is picked again it is only refreshed.
/// </summary>
public abstract partial class GameplayControllerState
{
    private const float LongestAnimation = 7.5f;

    private readonly List<RoutineHandle> coroutines = [];
    private readonly List<Action> _cleanUps = [];
    private RoutineHandle _watchdog;
    private int _refreshedVersion = -1;
    private bool _isLeft;

    /// <summary>It is showing an answer: it takes no input, and no decision is made until it asks for one.</summary>
    public bool IsBusy { get; private set; }

    public virtual bool ShouldCameraBeLocked => false;

    protected GameplayController parent { get; private set; } = null!;
    protected GameModel gameModel => parent.gameModel;
    protected GameplayHelper gameplayHelper => parent.gameplayHelper;
    protected ViewControllersManager viewControllersManager => parent.viewControllersManager;
    protected int localPlayerId { get; private set; }

    /// <summary>The owner of the first expected action.</summary>
    protected int currentPlayerId { get; private set; }

    /// <summary>False when the state is refreshed though the game stands where it stood: what the player has picked then stays.</summary>
    protected bool IsNewQuestion { get; private set; }

    /// <summary>Clicks count only now.</summary>
    protected bool TakesInput => !_isLeft && parent.IsAtRest;

    /// <summary>The game still stands where it stood at the last refresh.</summary>
    protected bool IsAsking => _refreshedVersion == parent.ModelVersion && !IsBusy;

    /// <summary>What the confirm button would answer; none while something is missing for it.</summary>
    protected virtual PerformedActionData_core? ConfirmedAnswer => null;

    /// <summary>All steps for which a click on the confirm button stands.</summary>
    protected internal virtual IReadOnlyList<PerformedActionData_core> ConfirmedSteps => ConfirmedAnswer is { } answer ? [answer] : [];

    public virtual void OnUpdate() { }

    public virtual ButtonInteractableResult ShouldConfirmButtonBeInteractable() =>
        When(ConfirmedAnswer is { } answer && IsLegal(answer));

    /// <summary>Without an answer the button works when the last choice can be taken back.</summary>
    public virtual ButtonInteractableResult ShouldBackButtonBeInteractable() => ButtonInteractableResult.NOT_IMPLEMENTED;

    /// <summary>Asked only when the rules allow a skip.</summary>
    public virtual ButtonInteractableResult ShouldSkipButtonBeVisible() => ButtonInteractableResult.NOT_IMPLEMENTED;

    public virtual ConfirmButtonType WhatIconTypeShouldConfirmButtonShow() => ConfirmButtonType.Check;

    /// <summary>Whether the back button can't take back what the confirm button would do.</summary>
    public virtual bool IsConfirmationFinal() =>
        ConfirmedSteps is [_, ..] steps && !gameplayHelper.ActionHelper.CanBeTakenBack(steps);

    public virtual UndoStateType_core CanSkipActionBeUndo() => UndoStateType_core.Invalid;

    /// <summary>The window without which the question can't be answered. It comes back when another one has pushed it aside.</summary>
    public virtual ViewController? WhichViewControllerShouldBeActiveNow() => null;

    /// <summary>False while the state shows a hint of its own.</summary>
    public virtual bool ShouldUpperHintBeRefreshedNow() => true;

    public virtual void OnConfirmButtonClicked()
    {
        if (ConfirmedAnswer is { } answer)
            Answer(answer);
    }

    public virtual void OnSkipButtonClicked()
    {
        parent.SkipCurrentAction(PerformType_Core.Manually, currentPlayerId);
        decideNextState();
    }

    /// <returns>True when the state has taken back something of its own; false leaves the undo to the controller.</returns>
    public virtual bool Undo()
    {
        viewControllersManager.FighterTooltipController.ClearAllTooltips();
        return false;
    }

    /// <summary>Gives the gamepad's focus to the options beside a card.</summary>
    /// <returns>False when the state shows none.</returns>
    public virtual bool FocusOnToggles() => false;

    /// <summary>
    /// The question is answered and automatic steps are shown before the next one: nothing must look as if it could be chosen.
    /// </summary>
    public virtual void OnAnswered()
    {
        MarkOnlyFighters();
        UnmarkHand();
        CloseAskingWindows();
        viewControllersManager.FighterTooltipController.ClearAllTooltips();
    }

    internal void Enter(GameplayController controller)
    {
        parent = controller;
        refreshPlayerIds();
        var entry = "Enter: " + GetType().Name;
        DebugLogger_core.LogInfo(entry);
        AnalyticsHelper_core.Instance.SetCrashReportLog(entry);
        viewControllersManager.FighterTooltipController.ClearAllTooltips();
        if (!IsDuringFight)
            PutFightAway();
        onEnter();
        Refresh();
    }

    internal void Refresh()
    {
        refreshPlayerIds();
        IsNewQuestion = _refreshedVersion != parent.ModelVersion;
        _refreshedVersion = parent.ModelVersion;
        RefreshState();
    }

    internal void Exit()
    {
        _isLeft = true;
        foreach (var routine in coroutines)
            stopCoroutineOnParent(routine);
        onExit();
        foreach (var cleanUp in _cleanUps)
            cleanUp();
        CloseAskingWindows();
        Abandon();
        // The marks of a tutorial belong to its steps, and outlast states.
        if (gameModel.IsTutorialMode)
            return;
        Board.SetAllSpacesAsNormal();
        UnmarkHand();
    }

    protected static ButtonInteractableResult When(bool condition) =>
        condition ? ButtonInteractableResult.TRUE : ButtonInteractableResult.FALSE;

    /// <summary>Listens to the views. <see cref="RefreshState"/> follows.</summary>
    protected virtual void onEnter() { }

    /// <summary>Shows what is expected now: after the entry, and whenever a decision picks this type of state again.</summary>
    protected virtual void RefreshState() { }

    /// <summary>Routines, listeners and the marks on board and hand end by themselves.</summary>
    protected virtual void onExit() { }

    /// <summary>Whether the local player may answer an action of exactly this kind.</summary>
    protected bool Expects<T>() where T : ExpectedActionData_core => gameplayHelper.Expects<T>();

    /// <inheritdoc cref="Expects{T}()"/>
    protected bool Expects<T>([NotNullWhen(true)] out T? found) where T : ExpectedActionData_core => gameplayHelper.Expects(out found);

    protected bool IsLegal(PerformedActionData_core pad) => gameModel.IsActionLegal(pad) == ActionStatus_core.Ok;

    /// <returns>Whether the rules took it.</returns>
    protected bool performAction(PerformedActionData_core pad, PerformType_Core performType = PerformType_Core.Manually) =>
        parent.PerformAction(pad, performType) == ActionStatus_core.Ok;

    /// <summary>Performs the player's choice and goes on, also when it was refused: the screen then follows the game again.</summary>
    protected void Answer(PerformedActionData_core pad)
    {
        performAction(pad);
        decideNextState();
    }

    /// <summary>The same, but the next question waits until the step has been shown as it is shown to everybody.</summary>
    protected void AnswerAndShow(PerformedActionData_core pad, PerformType_Core how = PerformType_Core.Manually)
    {
        if (performAction(pad, how))
            DecideAfter(parent.ShowPerformed(pad, pauses: false));
        else
            decideNextState();
    }

    /// <summary>Performs the steps that one click stands for, so that the back button takes them back together.</summary>
    protected void AnswerInOneGo(IEnumerable<PerformedActionData_core> pads)
    {
        var how = PerformType_Core.Manually;
        foreach (var pad in pads)
        {
            if (!performAction(pad, how))
            {
                DebugLogger_core.LogError($"The rules refuse {pad.GetType().Name} of {GetType().Name}.");
                return;
            }

            how = PerformType_Core.Automatically;
        }
    }

    /// <summary>Takes a step that leaves the player no choice. A refused one is not tried again.</summary>
    protected void AnswerAutomatically(PerformedActionData_core pad)
    {
        if (parent.IsLeaving)
            return;
        if (performAction(pad, PerformType_Core.Automatically))
            decideNextState();
        else
            DebugLogger_core.LogWarning($"The rules refuse {pad.GetType().Name} of {GetType().Name}.");
    }

    /// <summary>Takes the player's steps back until an action of this kind is expected again.</summary>
    /// <returns>False when something on the way is final.</returns>
    protected bool undoUntilStartAction<T>() where T : ExpectedActionData_core
    {
        while (!Expects<T>())
        {
            if (!parent.UndoMoveInGameModel(currentPlayerId))
                return false;
        }

        return true;
    }

    protected void decideNextState()
    {
        if (_isLeft)
            return;
        IsBusy = false;
        stopCoroutineOnParent(_watchdog);
        parent.decideCurrentState();
    }

    /// <summary>Makes the state busy until it asks for the next decision.</summary>
    /// <param name="longest">The game goes on after this many seconds in any case; none for what guards itself.</param>
    protected void HoldDecision(float? longest = LongestAnimation)
    {
        IsBusy = true;
        stopCoroutineOnParent(_watchdog);
        if (longest is { } seconds)
            _watchdog = startCoroutineOnParent(GoOnAfter(seconds));
    }

    /// <summary>Makes the state busy while an animation runs.</summary>
    /// <returns>The animation's completion, which asks for the next decision.</returns>
    protected Action DecideWhenDone()
    {
        HoldDecision();
        return Once.Wrap(decideNextState);
    }

    /// <summary>Makes the state busy while the routine runs, and asks for the next decision at its end.</summary>
    protected void DecideAfter(Routine routine)
    {
        var done = DecideWhenDone();
        startCoroutineOnParent(Run());

        Routine Run()
        {
            yield return Wait.Inner(routine);
            done();
        }
    }

    /// <summary>The routine ends with the state at the latest.</summary>
    protected RoutineHandle startCoroutineOnParent(Routine routine)
    {
        coroutines.RemoveAll(handle => handle.IsDone);
        var handle = parent.Start(routine);
        coroutines.Add(handle);
        return handle;
    }

    protected void stopCoroutineOnParent(RoutineHandle routine) => parent.Stop(routine);

    protected void AtExit(Action cleanUp) => _cleanUps.Add(cleanUp);

    /// <summary>Hears an event until the state is left.</summary>
    protected void Listen<THandler>(Action<THandler> add, Action<THandler> remove, THandler handler) where THandler : Delegate
    {
        add(handler);
        AtExit(() => remove(handler));
    }

    private void refreshPlayerIds()
    {
        currentPlayerId = gameModel.GetFirstExpectedOwnerId();
        localPlayerId = gameplayHelper.GetLocalPlayerID();
    }

    private Routine GoOnAfter(float seconds)
    {
        yield return Wait.Seconds(seconds);
        DebugLogger_core.LogError($"An animation of {GetType().Name} never came to its end.");
        decideNextState();
    }
}
