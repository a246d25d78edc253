namespace Client;

/// <summary>
/// One kind of decision on the screen: it marks what may be chosen and turns clicks into an action. A state lives from its entry until a
/// decision picks another type; while the same type is picked again it is only refreshed.
/// </summary>
public abstract partial class GameplayControllerState
{
    private const float LongestAnimation = 7.5f;

    private readonly List<RoutineHandle> _coroutines = [];
    private readonly List<Action> _cleanUps = [];
    private RoutineHandle _watchdog;
    private int _refreshedVersion = -1;
    private bool _isLeft;

    /// <summary>It is showing an answer: it takes no input, and no decision is made until it asks for one.</summary>
    public bool IsBusy { get; private set; }

    public virtual bool ShouldCameraBeLocked => false;

    /// <summary>No choice is lost by a press here, so none comes too soon.</summary>
    public virtual bool TakesAnyPress => false;

    protected GameplayController Parent { get; private set; } = null!;
    protected GameModel GameModel => Parent.gameModel;
    protected GameplayHelper GameplayHelper => Parent.gameplayHelper;
    protected ViewControllersManager ViewControllersManager => Parent.viewControllersManager;
    protected int LocalPlayerId { get; private set; }

    /// <summary>The owner of the first expected action.</summary>
    protected int CurrentPlayerId { get; private set; }

    /// <summary>False when the state is refreshed though the game stands where it stood: what the player has picked then stays.</summary>
    protected bool IsNewQuestion { get; private set; }

    /// <summary>Clicks count only now.</summary>
    protected bool TakesInput => !_isLeft && Parent.IsAtRest;

    /// <summary>The game still stands where it stood at the last refresh.</summary>
    protected bool IsAsking => _refreshedVersion == Parent.ModelVersion && !IsBusy;

    /// <summary>The player has picked something that the game doesn't know yet. <see cref="Undo"/> takes it back.</summary>
    protected virtual bool HasOwnPick => false;

    /// <summary>What the confirm button would answer; none while something is missing for it.</summary>
    protected virtual PerformedActionData_core? ConfirmedAnswer => null;

    /// <summary>All steps for which a click on the confirm button stands.</summary>
    protected internal virtual IReadOnlyList<GivenAnswer> ConfirmedSteps =>
        ConfirmedAnswer is { } answer ? GivenAnswer.ByOneClick(answer) : [];

    /// <summary>The next step where the question leaves the player no choice. The state shows it, and asks for nothing.</summary>
    protected PerformedActionData_core? OnlyStep => GameplayHelper.NextSteps.FindOnlyStep();

    public virtual void OnUpdate() { }

    public virtual ButtonInteractableResult ShouldConfirmButtonBeInteractable() =>
        When(ConfirmedAnswer is { } answer && IsLegal(answer));

    /// <summary>Without an answer the button works when the last choice can be taken back.</summary>
    public virtual ButtonInteractableResult ShouldBackButtonBeInteractable() =>
        HasOwnPick ? ButtonInteractableResult.TRUE : ButtonInteractableResult.NOT_IMPLEMENTED;

    /// <summary>Asked only when the rules allow a skip.</summary>
    public virtual ButtonInteractableResult ShouldSkipButtonBeVisible() => ButtonInteractableResult.NOT_IMPLEMENTED;

    public virtual ConfirmButtonType WhatIconTypeShouldConfirmButtonShow() => ConfirmButtonType.Check;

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
        Parent.SkipCurrentAction(PerformType_Core.Manually, CurrentPlayerId);
        DecideNextState();
    }

    /// <returns>True when the state has taken back something of its own; false leaves the undo to the controller.</returns>
    public virtual bool Undo()
    {
        ViewControllersManager.FighterTooltipController.ClearAllTooltips();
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
        ViewControllersManager.FighterTooltipController.ClearAllTooltips();
    }

    internal void Enter(GameplayController controller)
    {
        Parent = controller;
        RefreshPlayerIds();
        var entry = "Enter: " + GetType().Name;
        DebugLogger_core.LogInfo(entry);
        AnalyticsHelper_core.Instance.SetCrashReportLog(entry);
        ViewControllersManager.FighterTooltipController.ClearAllTooltips();
        if (!IsDuringFight)
            PutFightAway();
        else if (FightWindow.GetLabel(FightParticipantType.Attacker) is null)
            RefreshFightViewsAfterCardsRevealed(); // this screen has come up in the middle of the fight
        OnEnter();
        Refresh();
    }

    internal void Refresh()
    {
        RefreshPlayerIds();
        IsNewQuestion = _refreshedVersion != Parent.ModelVersion;
        _refreshedVersion = Parent.ModelVersion;
        RefreshState();
    }

    internal void Exit()
    {
        _isLeft = true;
        foreach (var routine in _coroutines)
            StopCoroutineOnParent(routine);
        OnExit();
        foreach (var cleanUp in _cleanUps)
            cleanUp();
        CloseAskingWindows();
        Abandon();
        // The marks of a tutorial belong to its steps, and outlast states.
        if (GameModel.IsTutorialMode)
            return;
        Board.SetAllSpacesAsNormal();
        UnmarkHand();
    }

    protected static ButtonInteractableResult When(bool condition) =>
        condition ? ButtonInteractableResult.TRUE : ButtonInteractableResult.FALSE;

    /// <summary>Listens to the views. <see cref="RefreshState"/> follows.</summary>
    protected virtual void OnEnter() { }

    /// <summary>Shows what is expected now: after the entry, and whenever a decision picks this type of state again.</summary>
    protected virtual void RefreshState() { }

    /// <summary>Routines, listeners and the marks on board and hand end by themselves.</summary>
    protected virtual void OnExit() { }

    /// <summary>Whether the local player may answer an action of exactly this kind.</summary>
    protected bool Expects<T>() where T : ExpectedActionData_core => GameplayHelper.Expects<T>();

    /// <inheritdoc cref="Expects{T}()"/>
    protected bool Expects<T>([NotNullWhen(true)] out T? found) where T : ExpectedActionData_core => GameplayHelper.Expects(out found);

    protected bool IsLegal(PerformedActionData_core pad) => GameModel.IsActionLegal(pad) == ActionStatus_core.Ok;

    /// <returns>Whether the rules took it.</returns>
    protected bool PerformAction(PerformedActionData_core pad, PerformType_Core performType = PerformType_Core.Manually) =>
        Parent.PerformAction(pad, performType) == ActionStatus_core.Ok;

    /// <summary>Performs the player's choice and goes on, also when it was refused: the screen then follows the game again.</summary>
    protected void Answer(PerformedActionData_core pad)
    {
        PerformAction(pad);
        DecideNextState();
    }

    /// <summary>The same, but the next question waits until the step has been shown as it is shown to everybody.</summary>
    protected void AnswerAndShow(PerformedActionData_core pad, PerformType_Core how = PerformType_Core.Manually)
    {
        if (PerformAction(pad, how))
            DecideAfter(Parent.ShowPerformed(pad, pauses: false));
        else
            DecideNextState();
    }

    /// <summary>Performs the steps that one click stands for.</summary>
    protected void AnswerInOneGo(IReadOnlyList<GivenAnswer> click)
    {
        foreach (var (pad, how) in click)
        {
            if (!PerformAction(pad, how))
            {
                DebugLogger_core.LogError($"The rules refuse {pad.GetType().Name} of {GetType().Name}.");
                return;
            }
        }
    }

    /// <summary>Takes a step that leaves the player no choice. A refused one is not tried again.</summary>
    protected void AnswerAutomatically(PerformedActionData_core pad)
    {
        if (Parent.IsLeaving)
            return;
        if (PerformAction(pad, PerformType_Core.Automatically))
            DecideNextState();
        else
            DebugLogger_core.LogWarning($"The rules refuse {pad.GetType().Name} of {GetType().Name}.");
    }

    /// <summary>Takes the player's steps back until an action of this kind is expected again.</summary>
    /// <returns>False when something on the way is final.</returns>
    protected bool UndoUntilStartAction<T>() where T : ExpectedActionData_core
    {
        while (!Expects<T>())
        {
            if (!Parent.UndoMoveInGameModel(CurrentPlayerId))
                return false;
        }

        return true;
    }

    protected void DecideNextState()
    {
        if (_isLeft)
            return;
        IsBusy = false;
        StopCoroutineOnParent(_watchdog);
        Parent.decideCurrentState();
    }

    /// <summary>Makes the state busy until it asks for the next decision.</summary>
    /// <param name="longest">The game goes on after this many seconds in any case; none for what guards itself.</param>
    protected void HoldDecision(float? longest = LongestAnimation)
    {
        IsBusy = true;
        StopCoroutineOnParent(_watchdog);
        if (longest is { } seconds)
            _watchdog = StartCoroutineOnParent(GoOnAfter(seconds));
    }

    /// <summary>Makes the state busy while an animation runs.</summary>
    /// <returns>The animation's completion, which asks for the next decision.</returns>
    protected Action DecideWhenDone()
    {
        HoldDecision();
        return Once.Wrap(DecideNextState);
    }

    /// <summary>Makes the state busy while the routine runs, and asks for the next decision at its end.</summary>
    protected void DecideAfter(Routine routine)
    {
        var done = DecideWhenDone();
        StartCoroutineOnParent(Run());

        Routine Run()
        {
            yield return Wait.Inner(routine);
            done();
        }
    }

    /// <summary>The routine ends with the state at the latest.</summary>
    protected RoutineHandle StartCoroutineOnParent(Routine routine)
    {
        _coroutines.RemoveAll(handle => handle.IsDone);
        var handle = Parent.Start(routine);
        _coroutines.Add(handle);
        return handle;
    }

    protected void StopCoroutineOnParent(RoutineHandle routine) => Parent.Stop(routine);

    protected void AtExit(Action cleanUp) => _cleanUps.Add(cleanUp);

    /// <summary>Hears an event until the state is left.</summary>
    protected void Listen<THandler>(Action<THandler> add, Action<THandler> remove, THandler handler) where THandler : Delegate
    {
        add(handler);
        AtExit(() => remove(handler));
    }

    private void RefreshPlayerIds()
    {
        CurrentPlayerId = GameModel.GetFirstExpectedOwnerId();
        LocalPlayerId = GameplayHelper.GetLocalPlayerID();
    }

    private Routine GoOnAfter(float seconds)
    {
        yield return Wait.Seconds(seconds);
        DebugLogger_core.LogError($"An animation of {GetType().Name} never came to its end.");
        DecideNextState();
    }
}
