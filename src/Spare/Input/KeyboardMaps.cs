namespace Spare;

/// <summary>For a window in which the player binds his own keys.</summary>
public static class KeyboardMaps
{
    extension(OrvaneInputManager manager)
    {
        /// <summary>Puts the map in force without storing it.</summary>
        public void SetNewKeyboardMap(KeyboardMap? map)
        {
            if (map is null || Actions.Player(0) is not { } player)
                return;
            player.AddKeyboard(map.ToJson());
            manager.CustomKeyboardMapIsBeingUsed = true;
        }

        public void SaveCurrentKeyboardMap()
        {
            if (manager.GetCurrentKeyboardMap() is { } map)
                GlobalPrefs_core.Instance.KeyboardMap = map.ToJson();
        }
    }
}
