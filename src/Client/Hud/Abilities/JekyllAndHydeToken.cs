namespace Client;

/// <summary>The token that turns over the figure.</summary>
public sealed class JekyllAndHydeToken : Component
{
    public void RotateToPersonality(JekyllAndHydePersonality personality, Action? done) => done?.Invoke();
}
