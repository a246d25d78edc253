namespace Engine;

/// <summary>The system's clipboard; a text of our own when there is none.</summary>
public static class Clipboard
{
    public static string Text { get; set; } = "";
}
