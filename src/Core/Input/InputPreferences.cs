namespace Core;

/// <summary>What the player has chosen about keys and mouse.</summary>
internal static class InputPreferences
{
    private const string KeyboardMapKey = "keyboardMap", MapBorderScrollingKey = "MapBorderScrolling";

    internal static string KeyboardMap
    {
        get => Prefs.GetText(KeyboardMapKey, "");
        set => Prefs.Set(KeyboardMapKey, value);
    }

    /// <summary>The board moves while the mouse is at the edge of the window.</summary>
    internal static bool MapBorderScrolling => Prefs.GetInt(MapBorderScrollingKey, 1) > 0;
}
