namespace Core;

/// <summary>Keys that stand for swipes. A swipe moves the content, so each answers to the opposite arrow.</summary>
public static class KeyboardInputManager_Core
{
    public static bool IsSwipeUpKeyDown() => Input.Down(Key.Down) || Input.Down(Key.S);

    public static bool IsSwipeDownKeyDown() => Input.Down(Key.Up) || Input.Down(Key.W);

    public static bool IsSwipeLeftKeyDown() => Input.Down(Key.Right) || Input.Down(Key.D);

    public static bool IsSwipeRightKeyDown() => Input.Down(Key.Left) || Input.Down(Key.A);
}
