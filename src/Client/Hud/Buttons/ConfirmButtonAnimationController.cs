namespace Client;

/// <summary>The swords that invite to end the turn.</summary>
public sealed class ConfirmButtonAnimationController : Component
{
    public void Play() { }
    public void Stop() { }
}
