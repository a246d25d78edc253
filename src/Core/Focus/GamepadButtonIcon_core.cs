namespace Core;

/// <summary>Shows the gamepad button of an action beside a control, while a gamepad is used.</summary>
public abstract class GamepadButtonIcon_core : Component
{
    public SelectableComponent? selectableComponent;
    public ActionType buttonType = ActionType.Confirm;

    /// <summary>Not only while the selectable holds the focus.</summary>
    public bool alwaysVisible;
    public bool changeToConfirmWhenEnter = true;
    public OpacityGroup? canvasGroup;
    public Image? icon;

    private static OrvaneInputManager Hub => OrvaneInputManager.Instance;

    protected abstract string ActionTypeToIconName(ActionType action);

    protected abstract void Show();

    protected abstract void Hide();

    protected virtual void OnEnter()
    {
        if (changeToConfirmWhenEnter)
            ShowGlyphOf(ActionType.Confirm);
        if (Hub.ShouldGamepadIconsBeVisible)
            Show();
    }

    protected virtual void OnExit()
    {
        ShowGlyphOf(buttonType);
        if (!alwaysVisible)
            Hide();
    }

    protected override void Created()
    {
        canvasGroup?.Alpha = 0;
        ShowGlyphOf(buttonType);
        selectableComponent?.OnEnter += OnEnter;
        selectableComponent?.OnExit += OnExit;
        Hub.OnControllersDisconnected += Hide;
        Hub.OnFirstControllerConnected += Follow;
        Hub.OnControllTypeChanged += Follow;
        Object.ToLast();
    }

    protected override void BecameActive() => Follow();

    protected override void BecameInactive() => canvasGroup?.Alpha = 0;

    protected override void Destroyed()
    {
        if (!OrvaneInputManager.IsInputManagerInstanceActive)
            return;
        Hub.OnControllersDisconnected -= Hide;
        Hub.OnFirstControllerConnected -= Follow;
        Hub.OnControllTypeChanged -= Follow;
    }

    private void Follow(ControllType type) => Follow();

    private void Follow()
    {
        if (Hub.ShouldGamepadIconsBeVisible && (alwaysVisible || selectableComponent is { Selected: true }))
            Show();
        else
            Hide();
    }

    private void ShowGlyphOf(ActionType action) =>
        icon?.Sprite = SpritesManager_core.GetSpriteForGamepadButtonIcon(ActionTypeToIconName(action));
}
