namespace Spare;

/// <summary>Knows the keys that stand for swipes. A swipe moves the content, so each answers to the opposite arrow.</summary>
public sealed class KeyboardInputManager_Core : Component
{
    public readonly List<Key> swipeUpKeys = [Key.Down, Key.S], swipeDownKeys = [Key.Up, Key.W];
    public readonly List<Key> swipeLeftKeys = [Key.Right, Key.D], swipeRightKeys = [Key.Left, Key.A];

    /// <summary>The last one that started.</summary>
    public static KeyboardInputManager_Core? Instance { get => SingleInstance.Find(field); private set; }

    public bool IsSwipeUpKeyDown() => swipeUpKeys.Exists(Input.Down);

    public bool IsSwipeDownKeyDown() => swipeDownKeys.Exists(Input.Down);

    public bool IsSwipeLeftKeyDown() => swipeLeftKeys.Exists(Input.Down);

    public bool IsSwipeRightKeyDown() => swipeRightKeys.Exists(Input.Down);

    protected override void FirstFrame() => Instance = this;
}
