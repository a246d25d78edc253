namespace Core;

/// <summary>Follows the player from one device to another.</summary>
public sealed partial class OrvaneInputManager
{
    /// <summary>Pixels in one frame from which on a moving mouse counts as taken in hand.</summary>
    private const float MouseTakenFrom = 10;

    /// <summary>Where the mouse is reported while it is not over the window.</summary>
    private static readonly Vector2 Elsewhere = new(-1);

    private Vector2 _prevMousePosition;

    /// <summary>The last gamepad was taken away.</summary>
    public event Action? OnControllersDisconnected;

    public event Action? OnFirstControllerConnected;

    public ControllType CurrentControllType { get; private set; } = ControllType.MOUSE_OR_TOUCH;

    /// <summary>Shows gamepad buttons whatever the player holds; the keyboard is then never taken for his device.</summary>
    public bool GamepadIconsAlwaysVisible { get; private set; }

    public bool ShouldGamepadIconsBeVisible => _player is not null && CurrentControllType == ControllType.CONTROLLER;

    /// <summary>Only on a desktop is the keyboard ever taken for the player's device.</summary>
    private bool CanKeyboardLead => PlatformVerifier.IsStandalonePlatform && !GamepadIconsAlwaysVisible;

    public void SetGamepadIconsAlwaysVisible(bool visible) => GamepadIconsAlwaysVisible = visible;

    private void CheckControlType()
    {
        var type = FindControlType();
        // A window that is put away and comes back moves no mouse: it is where it was.
        if (Input.Mouse != Elsewhere)
            _prevMousePosition = Input.Mouse;
        if (type == CurrentControllType || type == ControllType.KEYBOARD && !CanKeyboardLead)
            return;
        SwitchTo(type);
        OnControllTypeChanged?.Invoke(type);
    }

    /// <summary>Only buttons of a gamepad lead to the gamepad: keys serve the same actions.</summary>
    private ControllType FindControlType()
    {
        var isMouseMoved = Input.Mouse != Elsewhere && !Input.IsMouseCarried
            && Vector2.DistanceSquared(_prevMousePosition, Input.Mouse) > MouseTakenFrom * MouseTakenFrom;
        var isMouseUsed = isMouseMoved || Input.Down(MouseButton.Left) || Input.Down(MouseButton.Right);
        return CurrentControllType switch
        {
            ControllType.MOUSE_OR_TOUCH when _player is null => ControllType.MOUSE_OR_TOUCH,
            ControllType.MOUSE_OR_TOUCH when _player.AnyKeyDown => ControllType.KEYBOARD,
            ControllType.MOUSE_OR_TOUCH when _player.AnyPadDown => ControllType.CONTROLLER,
            ControllType.MOUSE_OR_TOUCH => ControllType.MOUSE_OR_TOUCH,
            _ when isMouseUsed => ControllType.MOUSE_OR_TOUCH,
            ControllType.CONTROLLER when _player is { AnyKeyDown: true } => ControllType.KEYBOARD,
            ControllType.KEYBOARD when !Input.AnyDown && _player is { AnyPadDown: true } => ControllType.CONTROLLER,
            var same => same,
        };
    }

    private void SwitchTo(ControllType type)
    {
        // A direction that the gamepad's stick already held beside the mouse first has to rest or to wait.
        _canHandleDirectionalInput = type != ControllType.CONTROLLER || CurrentControllType == ControllType.KEYBOARD;
        CurrentControllType = type;
        // The keyboard goes on from a focus that the gamepad has shown.
        if (type == ControllType.CONTROLLER)
            ShowFocus();
        else if (type == ControllType.MOUSE_OR_TOUCH)
            HideFocus();
        if (type == ControllType.MOUSE_OR_TOUCH)
            SetTooltipsAlwaysVisible(false);
        if (type != ControllType.KEYBOARD)
            Cursor.Visible = type == ControllType.MOUSE_OR_TOUCH && CursorCanBeVisible();
        Cursor.Locked = !Cursor.Visible;
    }

    private void WhenPadConnected(Pad pad)
    {
        if (_player is not null && Input.Pads.Count == 1)
            OnFirstControllerConnected?.Invoke();
    }

    private void WhenPadDisconnected(Pad pad)
    {
        if (Input.Pads.Count == 0)
            OnControllersDisconnected?.Invoke();
    }
}
