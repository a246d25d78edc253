namespace Core;

/// <summary>Knows whether the player still writes, although his text field is gone.</summary>
public sealed partial class OrvaneInputManager
{
    /// <summary>Whoever pauses so long has seen that nothing takes his letters any more.</summary>
    private const double Pause = 1;

    private static readonly Key[] KeysThatLeave = [Key.Escape, Key.Tab, Key.Left, Key.Right, Key.Up, Key.Down];

    private bool _hasField;

    /// <summary>The last frame in which he did something that may lead out of a field.</summary>
    private int _leavesInFrame = -1;
    private double _struckAt;

    /// <summary>A field was taken from him. What he strikes was meant for it, and is no command, until he has paused.</summary>
    private bool _writesOn;

    /// <summary>Return was struck in a text field.</summary>
    internal void NoteSubmit() => _leavesInFrame = Time.Frame;

    private void FollowWriting()
    {
        if (Input.Down(MouseButton.Left) || Input.Up(MouseButton.Left) || Array.Exists(KeysThatLeave, Input.Down))
            _leavesInFrame = Time.Frame;
        var hadField = _hasField;
        _hasField = EventSystem.Field is not null;
        var isTaken = hadField && !_hasField && _leavesInFrame < Time.Frame - 1; // a key that a page hears leads out after this
        if (isTaken || _player is { AnyKeyDown: true })
            _struckAt = Time.Watched;
        _writesOn = (isTaken || _writesOn) && !_hasField && CurrentControllType != ControllType.CONTROLLER
            && Time.Watched - _struckAt < Pause;
    }
}
