namespace Workbench;

/// <summary>What the open scene offers to scripts. It goes with the scene.</summary>
internal sealed class SceneCommands : Component
{
    public Dictionary<string, Action<string>> Offered { get; } = [];
}
