namespace Core;

/// <summary>Turns the named actions of keyboard and gamepad into buttons and directions.</summary>
public sealed partial class OrvaneInputManager
{
    private const float MAX_DIRECTIONAL_INPUT_PAUSE_TIME = 0.3f, MIN_DIRECTIONAL_INPUT_PAUSE_TIME = 0.02f,
        DIRECTIONAL_INPUT_PAUSE_TIME_DELTA = 0.06f;
    private const float RIGHT_STICK_AS_DIRECTION_THRESHOLD = 0.5f;
    private const float CustomStickDeadzone = 0.2f;

    /// <summary>The names of the actions at their numbers, so that asking for them builds no text.</summary>
    private static readonly string[] Names = Enum.GetNames<ActionType>();

    private bool _canHandleDirectionalInput = true;
    private float _directionalInputTimer, _currentDirectionalInputPauseTime = MAX_DIRECTIONAL_INPUT_PAUSE_TIME;

    /// <summary>A direction was chosen; while it is held it comes again, faster and faster.</summary>
    public event Action<NavigationDirection>? OnDirectionSelected;

    /// <summary>In every frame in which the right stick points somewhere.</summary>
    public event Action<NavigationDirection>? OnRightStickDirectionSelected;

    /// <summary>Without a listener here, nobody hears of buttons that are held or come up either.</summary>
    public event Action<ActionType>? OnButtonDown;
    public event Action<ActionType>? OnButtonUp;
    public event Action<ActionType>? OnButtonPressed;
    public event Action<bool>? OnTooltipsToggleValueChanged;

    /// <summary>The navigation buttons count as the left stick.</summary>
    public bool DPadIsDirectionalInput { get; set; }
    public bool TooltipsAlwaysVisible { get; private set; }
    public NavigationDirection NavigationDirection { get; private set; }
    public Vector2 NavigationDirectionVector { get; private set; }
    public Vector2 LeftStick { get; private set; }
    public Vector2 RightStick { get; private set; }

    public float LeftTrigger { get; private set; }
    public float RightTrigger { get; private set; }
    public float TriggersAsAxis => RightTrigger - LeftTrigger;

    /// <param name="player">The actions.</param>
    /// <param name="seenFocus">Where the player has seen the focus before this press.</param>
    /// <param name="isFirstPress">He has just changed to this device.</param>
    private void ReadActions(ActionPlayer player, SelectableComponent? seenFocus, bool isFirstPress)
    {
        // The focus must be seen before a press moves or uses it.
        var isFocusUnseen = CurrentSelectedComponent != seenFocus;
        ReadDirections(player, isFocusUnseen);
        if (Input.Down(Key.Tab))
            GoOn(isFocusUnseen);
        ReadRightStick(player);
        // A message with one button leaves nothing to choose.
        var hasChoice = Cover is not PopUpWindowWithMessage_core { CancelButton.Object.ActiveSelf: false };
        ReadButtons(player, hasChoice && (isFocusUnseen || isFirstPress && seenFocus is null));
        // A stick that is held still sends nothing that the window could notice.
        if (LeftStick != default || RightStick != default || TriggersAsAxis != 0)
            Calm.Interrupt();
    }

    /// <summary>Nobody may follow what a stick or trigger showed when it was last heard.</summary>
    private void RestSticks()
    {
        LeftStick = RightStick = NavigationDirectionVector = default;
        LeftTrigger = RightTrigger = 0;
    }

    private void ReadDirections(ActionPlayer player, bool onlyShowsFocus)
    {
        if (!_canHandleDirectionalInput)
        {
            _directionalInputTimer += Time.Delta;
            if (_directionalInputTimer >= _currentDirectionalInputPauseTime)
            {
                _currentDirectionalInputPauseTime =
                    Math.Max(_currentDirectionalInputPauseTime - DIRECTIONAL_INPUT_PAUSE_TIME_DELTA, MIN_DIRECTIONAL_INPUT_PAUSE_TIME);
                _directionalInputTimer = 0;
                _canHandleDirectionalInput = true;
            }
        }

        LeftStick = ReadStick(player, ActionType.LeftStickHorizontal, ActionType.LeftStickVertical);
        var direction = LeftStick + (DPadIsDirectionalInput ? ReadNavigationButtons(player) : default);
        NavigationDirectionVector = direction;
        if (_canHandleDirectionalInput && OnDirectionSelected is { } listeners)
        {
            _canHandleDirectionalInput = false;
            if (IsDirection(direction) && CurrentSelectedComponent is not null)
                ShowFocus();
            if (!onlyShowsFocus)
                Tell(direction, listeners, true);
        }

        if (!IsDirection(direction))
        {
            _canHandleDirectionalInput = true;
            _directionalInputTimer = 0;
            _currentDirectionalInputPauseTime = MAX_DIRECTIONAL_INPUT_PAUSE_TIME;
        }

        LeftTrigger = player.Axis(Names[(int)ActionType.LeftTrigger]);
        RightTrigger = player.Axis(Names[(int)ActionType.RightTrigger]);
    }

    private void ReadRightStick(ActionPlayer player)
    {
        RightStick = ReadStick(player, ActionType.RightStickHorizontal, ActionType.RightStickVertical);
        if (OnRightStickDirectionSelected is { } listeners)
            Tell(RightStick, listeners, false);
    }

    private void ReadButtons(ActionPlayer player, bool confirmOnlyShowsFocus)
    {
        for (var action = ActionType.INVALID + 1; (int)action < Names.Length && OnButtonDown is not null; action++)
        {
            var name = Names[(int)action];
            if (confirmOnlyShowsFocus && action == ActionType.Confirm && player.Down(name))
            {
                ShowFocus();
                continue;
            }

            if (player.Down(name))
            {
                PressJudge.Tell(player.DownAt(name), OnButtonDown, action);
                if (action == ActionType.Help)
                    SetTooltipsAlwaysVisible(!TooltipsAlwaysVisible);
            }

            if (player.Up(name))
                PressJudge.Tell(player.DownAt(name), OnButtonUp, action);
            if (player.Held(name))
                PressJudge.Tell(player.DownAt(name), OnButtonPressed, action);
        }
    }

    private void SetTooltipsAlwaysVisible(bool visible)
    {
        if (TooltipsAlwaysVisible == visible)
            return;
        TooltipsAlwaysVisible = visible;
        DebugLogger_core.LogInfo($"Tooltips are now {(visible ? "visible" : "not visible")}");
        OnTooltipsToggleValueChanged?.Invoke(visible);
    }

    /// <summary>A diagonal counts as two directions, the vertical one last.</summary>
    private void Tell(Vector2 direction, Action<NavigationDirection> listeners, bool isNavigation)
    {
        if (direction.X >= RIGHT_STICK_AS_DIRECTION_THRESHOLD)
            TellOne(NavigationDirection.RIGHT);
        if (direction.X <= -RIGHT_STICK_AS_DIRECTION_THRESHOLD)
            TellOne(NavigationDirection.LEFT);
        if (direction.Y <= -RIGHT_STICK_AS_DIRECTION_THRESHOLD)
            TellOne(NavigationDirection.DOWN);
        if (direction.Y >= RIGHT_STICK_AS_DIRECTION_THRESHOLD)
            TellOne(NavigationDirection.UP);

        void TellOne(NavigationDirection one)
        {
            if (isNavigation)
                NavigationDirection = one;
            FocusBeforeDirection = CurrentSelectedComponent;
            listeners(one);
            FocusBeforeDirection = null;
        }
    }

    private static bool IsDirection(Vector2 direction) =>
        Math.Max(MathF.Abs(direction.X), MathF.Abs(direction.Y)) >= RIGHT_STICK_AS_DIRECTION_THRESHOLD;

    private static Vector2 ReadNavigationButtons(ActionPlayer player) => new(
        Held(player, ActionType.NavigationRight) - Held(player, ActionType.NavigationLeft),
        Held(player, ActionType.NavigationUp) - Held(player, ActionType.NavigationDown));

    private static int Held(ActionPlayer player, ActionType action) => player.Held(Names[(int)action]) ? 1 : 0;

    private static Vector2 ReadStick(ActionPlayer player, ActionType horizontal, ActionType vertical)
    {
        var stick = player.Axes(Names[(int)horizontal], Names[(int)vertical]);
        return new(MathF.Abs(stick.X) < CustomStickDeadzone ? 0 : stick.X, MathF.Abs(stick.Y) < CustomStickDeadzone ? 0 : stick.Y);
    }
}
