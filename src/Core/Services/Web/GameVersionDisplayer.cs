namespace Core;

/// <summary>Shows the program's version in the label of its object.</summary>
public sealed class GameVersionDisplayer : Component
{
    protected override void BecameActive() => Object.Get<Label>()?.Text = $"v{GameVersionManager.ClientAppVersion}";
}
