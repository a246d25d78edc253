namespace Core;

/// <summary>The one place that knows which device the player uses, and that turns named actions into events. It outlives scenes.</summary>
public sealed partial class OrvaneInputManager : Component
{
    private static OrvaneInputManager? _singletonInstance;

    private ActionPlayer? _player;

    public event Action<ControllType>? OnControllTypeChanged;

    public static OrvaneInputManager Instance => CreateInputManagerSingletonIfNotExist();

    /// <summary>Asks without creating it: for those that leave while the program ends.</summary>
    public static bool IsInputManagerInstanceActive => Objects.Exists(_singletonInstance);

    /// <summary>While the loading screen covers everything, no button or direction is told.</summary>
    public bool IsLocked { get; set; }

    /// <summary>Keys belong to a text field while it is edited.</summary>
    internal static bool IsTextTyped => EventSystem.IsTyping;

    public static OrvaneInputManager CreateInputManagerSingletonIfNotExist() =>
        SingleInstance.Get(ref _singletonInstance, () => SceneObject.New<OrvaneInputManager>("Input Manager"));

    protected override void Created()
    {
        if (!SingleInstance.Claim(ref _singletonInstance, this))
            return;
        Objects.KeepAcrossScenes(Object);
        Input.PadConnected += WhenPadConnected;
        Input.PadDisconnected += WhenPadDisconnected;
    }

    protected override void EveryFrame()
    {
        if (_player is null && Actions.Player(0) is { } player)
        {
            _player = player;
            LoadKeyboardMap();
        }

        WatchFocus();
        var before = CurrentControllType;
        CheckControlType();
        if (CurrentControllType == ControllType.MOUSE_OR_TOUCH)
            TakeFocusAlong();
        if (CurrentControllType != ControllType.MOUSE_OR_TOUCH && !IsLocked && _player is not null && IsHeard(_player, before))
            ReadActions(_player, isFirstPress: before != CurrentControllType);
        else
            RestSticks();
    }

    /// <summary>What is typed is no command, and the press that takes the gamepad in hand does nothing else.</summary>
    private bool IsHeard(ActionPlayer player, ControllType before) => CurrentControllType == ControllType.KEYBOARD
        ? !IsTextTyped
        : before == ControllType.CONTROLLER && !(IsTextTyped && player.AnyKeyDown);

    protected override void Destroyed()
    {
        if (!SingleInstance.Release(ref _singletonInstance, this))
            return;
        Input.PadConnected -= WhenPadConnected;
        Input.PadDisconnected -= WhenPadDisconnected;
    }
}
