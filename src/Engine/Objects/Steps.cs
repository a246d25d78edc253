/*
 * Calls components' steps in the order in which they joined. The two repeated steps use slot
 * lists, and each component stores its slots, so leaving needs no search; first-frame steps wait
 * in a list that is emptied as it runs.
 */
namespace Engine;

/// <summary>Runs the steps that components have in a frame.</summary>
internal static class Steps
{
    private const int MostRounds = 100;

    private static readonly StepList EveryFrame = new();
    private static readonly StepList AfterUpdates = new();
    private static List<Component> _firstFrames = [];
    private static List<Component> _firstFramesNow = [];

    // Kept, so that tidying up makes no garbage.
    private static readonly Action<Component, int> EveryFrameMoved = (c, slot) => c.EveryFrameSlot = slot;
    private static readonly Action<Component, int> AfterUpdatesMoved = (c, slot) => c.AfterUpdatesSlot = slot;

    /// <summary>The component became active.</summary>
    public static void Join(Component c)
    {
        var kind = ComponentKind.Of(c);
        // Joining again after the first frame doesn't queue it twice.
        c.AwaitsFirstFrame = kind.FirstFrame && !c.HadFirstFrame;
        if (c.AwaitsFirstFrame)
            _firstFrames.Add(c);
        if (kind.EveryFrame)
            c.EveryFrameSlot = EveryFrame.Add(c);
        if (kind.AfterUpdates)
            c.AfterUpdatesSlot = AfterUpdates.Add(c);
    }

    /// <summary>
    /// Leaves holes, so it may run during a walk; with slots at -1, a second call does nothing.
    /// </summary>
    public static void Leave(Component c)
    {
        if (c.EveryFrameSlot >= 0)
            EveryFrame.Remove(c.EveryFrameSlot);
        if (c.AfterUpdatesSlot >= 0)
            AfterUpdates.Remove(c.AfterUpdatesSlot);
        c.EveryFrameSlot = c.AfterUpdatesSlot = -1;
    }

    /// <summary>Runs the first-frame steps that are due, and those that become due by it.</summary>
    public static void RunFirstFrames()
    {
        // What joins during a round goes to the other list, as changing the walked one would make
        // foreach throw. After 100 rounds the rest waits for the next call.
        for (var round = 0; _firstFrames.Count > 0 && round < MostRounds; round++)
        {
            (_firstFrames, _firstFramesNow) = (_firstFramesNow, _firstFrames);
            foreach (var c in _firstFramesNow)
                c.RunFirstFrame();
            _firstFramesNow.Clear();
        }
    }

    public static void RunEveryFrame()
    {
        EveryFrame.Tidy(EveryFrameMoved);
        // The count is fixed beforehand: whoever joins meanwhile starts at the next call, and
        // whoever leaves is null and skipped.
        for (int i = 0, count = EveryFrame.Count; i < count; i++)
            EveryFrame[i]?.RunEveryFrame();
    }

    public static void RunAfterUpdates()
    {
        AfterUpdates.Tidy(AfterUpdatesMoved);
        for (int i = 0, count = AfterUpdates.Count; i < count; i++)
            AfterUpdates[i]?.RunAfterUpdates();
    }

    /// <summary>
    /// Components keep the slot numbers they had.
    /// </summary>
    public static void Reset()
    {
        EveryFrame.Clear();
        AfterUpdates.Clear();
        _firstFrames.Clear();
        _firstFramesNow.Clear();
    }
}
