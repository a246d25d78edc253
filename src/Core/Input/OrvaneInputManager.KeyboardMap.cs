namespace Core;

/// <summary>The player's own keys, stored with the preferences.</summary>
public sealed partial class OrvaneInputManager
{
    /// <summary>Other keys than the usual ones are in force.</summary>
    public bool CustomKeyboardMapIsBeingUsed { get; internal set; }

    public KeyboardMap? GetCurrentKeyboardMap() => _player?.Keyboard;

    public void SetDefaultMaps()
    {
        _player?.LoadDefaults();
        CustomKeyboardMapIsBeingUsed = false;
    }

    /// <summary>A stored map that does not fit the present actions is from another version and is forgotten.</summary>
    private void LoadKeyboardMap()
    {
        CustomKeyboardMapIsBeingUsed = false;
        var stored = GlobalPrefs_core.Instance.KeyboardMap;
        if (stored.Length == 0 || _player is null)
            return;
        var usual = _player.Keyboard?.BindingCount;
        _player.AddKeyboard(stored);
        CustomKeyboardMapIsBeingUsed = _player.Keyboard?.BindingCount == usual;
        if (CustomKeyboardMapIsBeingUsed)
            return;
        _player.LoadDefaults();
        GlobalPrefs_core.Instance.KeyboardMap = "";
    }
}
