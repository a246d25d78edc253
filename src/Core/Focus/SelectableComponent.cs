namespace Core;

/// <summary>Something that can hold the focus of gamepad and keyboard. It is enabled, and so listens, only while it holds it.</summary>
public abstract class SelectableComponent : Component
{
    private const int LongestChain = 10;

    [Configured] public SelectableComponent? selectableUp, selectableDown, selectableLeft, selectableRight;
    [Configured] public SelectableComponentGraphics? selectableComponentGraphics;
    [Configured] public List<SelectableComponentGraphics> additionalSelectableComponentGraphics = [];
    [Configured] public bool clickOnEnter, ignoreOnAutomaticTransitions, interactableWhenOnKeyboard = true;

    /// <summary>False from a click to the end of its frame.</summary>
    protected bool _canClick = true;

    /// <summary>It holds the focus without having shown it yet.</summary>
    protected bool _silentEnter;

    public event Action? OnEnter, OnExit;

    /// <summary>Tells whether the click came from entering.</summary>
    public event Action<bool>? OnClicked;

    public bool CanBeClicked { get; set; } = true;
    public bool Selected { get; protected set; }
    public bool IgnoreOnAutomaticTransitions => ignoreOnAutomaticTransitions;

    /// <summary>It stands in a window. In a game arrow keys move the board, and hand and panels are the gamepad's alone.</summary>
    public bool IsLedByKeys => Object.GetInParents<FocusArea>(inactive: true) is { } area
        ? area.interactableWhenOnKeyboard
        : Object.GetInParents<ViewController>(inactive: true) is not null;

    protected static OrvaneInputManager Hub => OrvaneInputManager.Instance;

    /// <summary>Whether it can take the focus now.</summary>
    public abstract bool IsActive();

    /// <summary>Takes the focus, or hands it on in the given direction to the first neighbour that can.</summary>
    public virtual bool Enter(NavigationDirection fromDirection, bool animating = true)
    {
        var found = FirstActive(fromDirection);
        if (found is not null && EventSystem.HoldsBack?.Invoke(found.Object) != true)
            found.ProceedEnter(animating);
        return found is not null;
    }

    /// <summary>The focus shows only with the next button or direction.</summary>
    public virtual bool SilentEnter(NavigationDirection fromDirection, bool animating = true)
    {
        var found = FirstActive(fromDirection);
        found?.ProceedSilentEnter(animating);
        return found is not null;
    }

    public virtual void Exit(bool animating = true)
    {
        Selected = false;
        Enabled = false;
        HideSelectableGraphics();
        Exited();
    }

    public SelectableComponent? GetSelectableInDirection(NavigationDirection direction)
    {
        var neighbour = direction switch
        {
            NavigationDirection.UP => selectableUp,
            NavigationDirection.DOWN => selectableDown,
            NavigationDirection.LEFT => selectableLeft,
            NavigationDirection.RIGHT => selectableRight,
            _ => null,
        };
        return Objects.Exists(neighbour) ? neighbour : null;
    }

    public virtual SelectableComponent? GetFirstActiveSelectable(NavigationDirection direction, ref int iterationCounter)
    {
        iterationCounter++;
        if (IsActive())
            return this;
        return iterationCounter > LongestChain
            ? null
            : GetSelectableInDirection(direction)?.GetFirstActiveSelectable(direction, ref iterationCounter);
    }

    public virtual void OnDirectionSelected(NavigationDirection navigationDirection)
    {
        if (!Selected || !TakesDirections || Wake())
            return;
        if (GetSelectableInDirection(navigationDirection)?.Enter(navigationDirection) == true && Hub.CurrentSelectedComponent != this)
            Exit();
    }

    /// <summary>A direction that changes its value instead of leading away.</summary>
    public virtual bool Keeps(NavigationDirection direction) => false;

    /// <summary>A button that works this control in place of its window.</summary>
    internal virtual bool Uses(ActionType buttonType) => false;

    internal bool TakesDirections => interactableWhenOnKeyboard || Hub.CurrentControllType != ControllType.KEYBOARD;

    /// <summary>The player begins to see that it holds the focus.</summary>
    internal void Light()
    {
        ShowSelectableGraphics();
        Entered();
    }

    /// <summary>It holds the focus still, but the mouse has taken over.</summary>
    internal virtual void Unlight() => HideSelectableGraphics();

    protected abstract void OnConfirmClicked(bool autoClick);

    protected override void Created()
    {
        if (Selected)
        {
            ProceedEnter(true);
            return;
        }

        Enabled = false;
        HideSelectableGraphics();
    }

    protected override void BecameActive()
    {
        Hub.OnButtonDown += Hear;
        Hub.OnDirectionSelected += Hear;
        Hub.OnTooltipsToggleValueChanged += OnTooltipValueChanged;
        _canClick = true;
    }

    protected override void BecameInactive()
    {
        if (!OrvaneInputManager.IsInputManagerInstanceActive)
            return;
        Hub.OnButtonDown -= Hear;
        Hub.OnDirectionSelected -= Hear;
        Hub.OnTooltipsToggleValueChanged -= OnTooltipValueChanged;
    }

    protected virtual void ProceedEnter(bool animating)
    {
        Selected = true;
        Enabled = true;
        if (Hub.ShouldShowSelection)
            ShowSelectableGraphics();
        Hub.SetCurrentSelected(this);
        Arrive();
    }

    protected virtual void ProceedSilentEnter(bool animating)
    {
        Selected = true;
        Enabled = true;
        _silentEnter = true;
        Hub.SetCurrentSelected(this);
    }

    protected virtual void ShowSelectableGraphics()
    {
        foreach (var display in Displays())
            display.Show(isFirstShow: true);
    }

    protected virtual void HideSelectableGraphics()
    {
        foreach (var display in Displays())
            display.Hide();
    }

    protected virtual void OnClick(bool autoClick)
    {
        if (!Object.ActiveInHierarchy)
            return;
        _canClick = false;
        Start(AllowNextClick());
        OnClicked?.Invoke(autoClick);

        Routine AllowNextClick()
        {
            yield return Wait.EndOfFrame;
            _canClick = true;
        }
    }

    protected virtual void OnButtonDown(ActionType buttonType)
    {
        if (!Wake() && buttonType == ActionType.Confirm && CanBeClicked)
            OnConfirmClicked(false);
    }

    protected virtual void OnTooltipValueChanged(bool value) { }

    protected virtual void Entered() => OnEnter?.Invoke();

    protected virtual void Exited() => OnExit?.Invoke();

    /// <summary>Ends a silent focus; false when there was none.</summary>
    protected bool Wake()
    {
        if (!_silentEnter)
            return false;
        _silentEnter = false;
        Arrive();
        return true;
    }

    private void Hear(ActionType buttonType)
    {
        if (!Hub.IsFocusCovered(Object))
            OnButtonDown(buttonType);
    }

    private void Hear(NavigationDirection direction)
    {
        if (!Hub.IsFocusCovered(Object))
            OnDirectionSelected(direction);
    }

    private void Arrive()
    {
        if (clickOnEnter && CanBeClicked)
            OnConfirmClicked(true);
        Entered();
    }

    private SelectableComponent? FirstActive(NavigationDirection direction)
    {
        var tested = 0;
        return GetFirstActiveSelectable(direction, ref tested);
    }

    private IEnumerable<SelectableComponentGraphics> Displays() =>
        additionalSelectableComponentGraphics.Prepend(selectableComponentGraphics).Where(Objects.Exists)!;
}
