namespace Engine;

/// <summary>Runs routines across frames.</summary>
public static class Scheduler
{
    /// <summary>Makes waits for the end of the frame last until the next frame.</summary>
    public static bool EndOfFrameIsNextFrame { get; set; }

    /// <summary>Starts a routine that no inactive object ends; it ends when the owner, if there is one, is destroyed.</summary>
    public static RoutineHandle Run(Routine routine, SceneObject? owner = null) => default;

    public static RoutineHandle CallLater(float seconds, Action action, bool real = false) => default;

    public static void Stop(RoutineHandle handle) { }
}
