namespace Engine;

/// <summary>The one place where the engine's parts join the frame. Called at every start, after a reset.</summary>
internal static class EngineParts
{
    internal static void AddAll()
    {
        // One line a part, as in:
        // EngineHost.Add(new LayoutPhase(), Phase.Layout);      an IFramePhase with its phases
        // EngineHost.Add(new TweenLife());                      an IObjectLife
        // EngineHost.OnReset(Tweener.Reset);                    clears static state
    }
}
