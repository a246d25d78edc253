namespace Engine;

/// <summary>Named actions that keys and gamepad buttons are bound to.</summary>
public static class Actions
{
    private const string File = "Configuration Data/InputActions";
    private const int ReadyIn = 2;

    private static ActionPlayer? _player;

    public static event Action? BecameReady;

    /// <summary>There is one player, number 0; none before the actions are ready.</summary>
    public static ActionPlayer? Player(int id) => id == 0 ? _player : null;

    internal static void Advance()
    {
        if (_player is not null)
        {
            _player.Advance();
            return;
        }

        if (Time.Frame < ReadyIn)
            return;
        _player = new ActionPlayer(Resources.Data<Dictionary<string, ActionBinding>>(File) ?? []);
        _player.Advance();
        Guard.Run(BecameReady, "input listener");
    }

    internal static void Reset()
    {
        _player = null;
        BecameReady = null;
    }
}

public enum Source { None, Keyboard, Pad }

public enum PadAxis { None, LeftStickX, LeftStickY, RightStickX, RightStickY, LeftTrigger, RightTrigger }

/// <summary>What an action is bound to: one button or axis of the gamepad, and keys with what each of them counts for.</summary>
internal sealed record ActionBinding(PadButton? Pad = null, PadAxis Axis = PadAxis.None, Dictionary<Key, float>? Keys = null);
