namespace Engine;

/// <summary>Moves every running animation on, once a frame, in the order in which they were started.</summary>
public static class Tweener
{
    private static readonly List<Motion?> Running = [];
    private static int _gaps;

    internal static int Slots => Running.Count;

    /// <summary>The animation in a slot; none where one has ended.</summary>
    internal static Motion? At(int slot) => Running[slot];

    public static void Step(float delta)
    {
        // What a callback starts joins in the next frame.
        for (int i = 0, count = Running.Count; i < count; i++)
        {
            if (Running[i] is not { } motion)
                continue;
            try
            {
                motion.Step(motion.StartFrame == Time.Frame ? 0 : delta);
            }
            catch (Exception e)
            {
                // A tween that throws is killed, or it would throw in every frame.
                motion.Drop();
                EngineHost.Report(e, motion.GetType().Name);
            }
        }
        CloseGaps();
    }

    /// <summary>Ends all animations that live on a destroyed object, without callbacks.</summary>
    public static void Drop(SceneObject destroyed)
    {
        for (int i = 0, count = Running.Count; i < count; i++)
            Running[i]?.Lose(destroyed);
    }

    public static void CrossFade(Graphic graphic, Color tint, float seconds) => TintFade.Start(graphic, tint, seconds);

    public static void Reset()
    {
        foreach (var motion in Running)
            if (motion is not null)
                motion.Slot = -1;
        Running.Clear();
        _gaps = 0;
        LayoutAnimation.Reset();
        TintFade.Reset();
    }

    internal static void Add(Motion motion)
    {
        if (motion.IsRunning)
            return;
        motion.Slot = Running.Count;
        motion.StartFrame = Time.Frame;
        Running.Add(motion);
    }

    internal static void Remove(Motion motion)
    {
        if (!motion.IsRunning)
            return;
        Running[motion.Slot] = null;
        motion.Slot = -1;
        _gaps++;
    }

    private static void CloseGaps()
    {
        if (_gaps == 0)
            return;
        var kept = 0;
        for (var i = 0; i < Running.Count; i++)
        {
            if (Running[i] is not { } motion)
                continue;
            motion.Slot = kept;
            Running[kept++] = motion;
        }
        Running.RemoveRange(kept, Running.Count - kept);
        _gaps = 0;
    }
}
