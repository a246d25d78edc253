namespace Engine;

/// <summary>The system's clipboard; a text of our own when there is no window.</summary>
public static class Clipboard
{
    public static string Text
    {
        get => EngineHost.Window.Clipboard;
        set => EngineHost.Window.Clipboard = value;
    }
}
