namespace Core;

/// <summary>Knows whether the player still writes, although his text field is gone.</summary>
public sealed partial class OrvaneInputManager
{
    /// <summary>Whoever pauses so long has seen that nothing takes his letters any more.</summary>
    private const double Pause = 1;

    private static readonly Key[] KeysThatLeave = [Key.Escape, Key.Tab, Key.Left, Key.Right, Key.Up, Key.Down];

    private bool _hasField, _isTakenAhead;

    /// <summary>The last frame in which he did something that may lead out of a field.</summary>
    private int _leavesInFrame = -1;
    private double _struckAt;

    /// <summary>A field was taken from him. What he strikes was meant for it, and is no command, until he has paused.</summary>
    private bool _writesOn;

    /// <summary>Return was struck in a text field.</summary>
    internal void NoteSubmit() => _leavesInFrame = Time.Frame;

    /// <summary>A text field has come into focus, maybe only after the frame's look at it.</summary>
    internal void NoteEdit() => _hasField = true;

    /// <summary>A text field has lost the focus. Before the frame's events are told, that isn't the player's doing.</summary>
    internal void NoteEndOfEdit() => _isTakenAhead = EngineHost.Phase < Phase.Events;

    private void FollowWriting()
    {
        if (Array.Exists(KeysThatLeave, Input.Down))
            _leavesInFrame = Time.Frame;
        var hadField = _hasField;
        _hasField = EventSystem.Field is not null;
        // A click leads out at once, but a key that a page hears only after this.
        var isLeft = Input.Down(MouseButton.Left) || Input.Up(MouseButton.Left) || _leavesInFrame >= Time.Frame - 1;
        var isTaken = hadField && !_hasField && (_isTakenAhead || !isLeft);
        _isTakenAhead = false;
        var isWriting = _player is { AnyKeyDown: true } && _leavesInFrame != Time.Frame && !Input.Down("Submit");
        if (isTaken || isWriting)
            _struckAt = Time.Watched;
        _writesOn = (isTaken || _writesOn) && !_hasField && CurrentControllType != ControllType.CONTROLLER
            && Time.Watched - _struckAt < Pause;
    }
}
