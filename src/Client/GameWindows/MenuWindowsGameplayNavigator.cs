namespace Client;

/// <summary>Menu windows over the game.</summary>
public sealed class MenuWindowsGameplayNavigator : Component
{
    public bool IsAnyWindowVisible() => false;
}
