namespace Client;

/// <summary>Answers the pause menu.</summary>
public sealed class PauseMenuControler : Component
{
    public static void Show() { }

    public static void StartSameGameAgain() { }
}
