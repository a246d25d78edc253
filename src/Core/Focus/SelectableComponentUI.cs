namespace Core;

/// <summary>Lets the control on its object take the focus: entering is like hovering, and Confirm submits it.</summary>
[Cloneable]
public class SelectableComponentUI : SelectableComponent
{
    private const float StickAtRest = 0.1f;

    [Configured] public SoundOnEnter playSoundOnEnter = SoundOnEnter.Enable;
    [Configured] public bool HoverEventEnabled = true;

    /// <summary>The Return that ends an edit must not begin the next one.</summary>
    protected bool ignoreSubmitOnceOnKeyboard;

    public enum SoundOnEnter { Invalid = 0, Enable = 1, Disable = 2 }

    private TextTooltipTrigger? tooltipTrigger => field ??= Object.GetInChildren<TextTooltipTrigger>(inactive: true);

    public bool HasFocusedInputField() => Object.Get<InputField>() is { IsEditing: true };

    public void ForceClick() => onButtonDown(ActionType.Confirm);

    public override bool IsActive() => Object.ActiveInHierarchy && Object.Get<Control>() is null or InputField or { Interactable: true };

    protected override void Created()
    {
        base.Created();
        Object.Get<InputField>()?.Ended += _ =>
            ignoreSubmitOnceOnKeyboard = Selected && Hub.CurrentControllType != ControllType.MOUSE_OR_TOUCH && Input.Down("Submit");
    }

    protected override void onConfirmClicked(bool autoClick)
    {
        if (!canClick)
            return;
        if (!ignoreSubmitOnceOnKeyboard)
            this.Submit();
        ignoreSubmitOnceOnKeyboard = false;
        onClick(autoClick);
    }

    protected override void onEnter()
    {
        if (Hub.TooltipsAlwaysVisible)
            ShowTooltip();
        base.onEnter();
        if (Hub.CurrentControllType == ControllType.MOUSE_OR_TOUCH)
            return;
        if (HoverEventEnabled)
            this.Send(EventKind.PointerEnter);
        ScrollIntoView.ScrollIfNeeded(this);
        var stick = Vector2.Abs(Hub.NavigationDirectionVector);
        if (playSoundOnEnter == SoundOnEnter.Enable && Hub.CurrentControllType == ControllType.CONTROLLER
            && Math.Max(stick.X, stick.Y) > StickAtRest)
            FxSingleton_core.Instance.PlayFx(SoundType_core.SoundOnEnterInGamepad);
    }

    protected override void onExit()
    {
        base.onExit();
        if (HoverEventEnabled)
            this.Send(EventKind.PointerExit);
        if (HasFocusedInputField())
            EventSystem.Select(null);
    }

    protected override void onTooltipValueChanged(bool value)
    {
        if (value)
            ShowTooltip();
        else if (tooltipTrigger is not null)
            TextTooltip.Existing?.Dismiss();
    }

    private void ShowTooltip()
    {
        if (tooltipTrigger is { } trigger)
            trigger.Show();
        else
            TextTooltip.Existing?.Dismiss();
    }
}
