namespace Engine;

public enum ScreenKeyboardStatus { Shown, Done, Cancelled, Closed }

/// <summary>A keyboard on the screen itself. A desktop has none.</summary>
public sealed class ScreenKeyboard
{
    public ScreenKeyboardStatus Status { get; set; }
}
