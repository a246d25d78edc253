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

        var (before, seenFocus) = (CurrentControllType, SeenFocus);
        CheckControlType();
        KeepFocus(); // the key that takes the place of the mouse finds a focus to show
        FollowWriting();
        if (CurrentControllType == ControllType.MOUSE_OR_TOUCH)
            TakeFocusAlong();
        if (CurrentControllType != ControllType.MOUSE_OR_TOUCH && !IsLocked && !_writesOn && _player is not null && IsHeard(before))
            ReadActions(_player, seenFocus, isFirstPress: before != CurrentControllType);
        else
            RestSticks();
        TypeIntoFocus();
    }

    /// <summary>The press with which somebody turns from the mouse to the gamepad does nothing else.</summary>
    private bool IsHeard(ControllType before) =>
        CurrentControllType == ControllType.KEYBOARD || before != ControllType.MOUSE_OR_TOUCH;

    protected override void Destroyed()
    {
        if (!SingleInstance.Release(ref _singletonInstance, this))
            return;
        Input.PadConnected -= WhenPadConnected;
        Input.PadDisconnected -= WhenPadDisconnected;
    }
}
