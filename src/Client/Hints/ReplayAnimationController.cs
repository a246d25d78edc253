namespace Client;

/// <summary>The banner of a replay.</summary>
public sealed class ReplayAnimationController : Component
{
    public void PlayReplayAnimation() { }
    public void StopReplayAnimation() { }
}
