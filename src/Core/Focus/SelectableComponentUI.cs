namespace Core;

/// <summary>Lets the control on its object take the focus: entering is like hovering, and Confirm submits it.</summary>
[Cloneable]
public class SelectableComponentUI : SelectableComponent
{
    private const float StickAtRest = 0.1f;

    [Configured] public SoundOnEnter playSoundOnEnter = SoundOnEnter.Enable;
    [Configured] public bool HoverEventEnabled = true;

    /// <summary>The focus has begun to hover over its control, as the pointer would.</summary>
    private bool _hovers;

    public enum SoundOnEnter { Invalid = 0, Enable = 1, Disable = 2 }

    private Control? Control => Object.Get<Control>();

    /// <summary>Who knows the menus taps quickly through them, and means each tap. Back leads out of them again.</summary>
    private bool IsInMenu => Object.GetInParents<MainMenuWindowTemplate_core>() is not null;

    private TextTooltipTrigger? TooltipTrigger => field ??= Object.GetInChildren<TextTooltipTrigger>(inactive: true);

    public bool HasFocusedInputField() => Object.Get<InputField>() is { IsEditing: true };

    public override bool IsActive() => Object.ActiveInHierarchy && Control is null or { Interactable: true };

    internal override void Unlight()
    {
        base.Unlight();
        EndHover();
    }

    /// <summary>
    /// On a page of the menus and in a pop-up Space ticks the box and opens the list that has the frame, as everywhere on a desktop. In the
    /// game it confirms what is ticked, and so does a gamepad's X, the same action, everywhere.
    /// </summary>
    internal override bool Uses(ActionType buttonType) => buttonType == ActionType.Next
        && Hub.CurrentControllType == ControllType.KEYBOARD && Hub.ShouldShowSelection && IsLedByKeys && !Hub.IsFocusCovered(Object)
        && (IsInMenu || Object.GetInParents<PopUpWindow>() is not null)
        && Control is Toggle { Group: null } or Dropdown;

    protected override void OnButtonDown(ActionType buttonType) => base.OnButtonDown(Uses(buttonType) ? ActionType.Confirm : buttonType);

    protected override void OnConfirmClicked(bool autoClick)
    {
        if (!_canClick || (!autoClick && !IsInMenu && Control is { } control && !PressJudge.IsMeantFor(control)))
            return;
        this.Submit();
        OnClick(autoClick);
    }

    protected override void Entered()
    {
        if (Hub.FocusBeforeDirection is not null)
            Control?.Notice();
        if (Hub.TooltipsAlwaysVisible)
            ShowTooltip();
        base.Entered();
        if (!Hub.ShouldShowSelection)
            return;
        Hub.TypeIntoFocus();
        Hover();
        var stick = Vector2.Abs(Hub.NavigationDirectionVector);
        if (playSoundOnEnter == SoundOnEnter.Enable && Hub.CurrentControllType == ControllType.CONTROLLER
            && Math.Max(stick.X, stick.Y) > StickAtRest)
            FxSingleton_core.Instance.PlayFx(SoundType_core.SoundOnEnterInGamepad);
    }

    protected override void Exited()
    {
        base.Exited();
        EndHover();
        if (HasFocusedInputField())
            EventSystem.Select(null);
    }

    protected override void OnTooltipValueChanged(bool value)
    {
        if (value)
            ShowTooltip();
        else if (TooltipTrigger is not null)
            TextTooltip.Existing?.Dismiss();
    }

    private void Hover()
    {
        _hovers = HoverEventEnabled;
        if (HoverEventEnabled)
            this.Send(EventKind.PointerEnter);
        ScrollIntoView.ScrollIfNeeded(this);
    }

    /// <summary>What the pointer itself lies on stays lit once the mouse is used again.</summary>
    private void EndHover()
    {
        if (_hovers && !(Hub.CurrentControllType == ControllType.MOUSE_OR_TOUCH && EventSystem.MousePointer.Hovered.Contains(Object)))
            this.Send(EventKind.PointerExit);
        _hovers = false;
    }

    private void ShowTooltip()
    {
        if (TooltipTrigger is { } trigger)
            trigger.Show();
        else
            TextTooltip.Existing?.Dismiss();
    }
}
