namespace Engine;

/// <summary>What a routine waits for before it goes on.</summary>
public readonly struct Wait
{
    internal enum Kind : byte { NextFrame, EndOfFrame, Seconds, RealSeconds, Until, While, Routine, Operation, Task, Inner }

    internal readonly Kind What;
    internal readonly float Time;
    internal readonly object? Subject;
    internal readonly RoutineHandle Handle;

    private Wait(Kind what, float time = 0, object? subject = null, RoutineHandle handle = default)
    {
        What = what;
        Time = time;
        Subject = subject;
        Handle = handle;
    }

    public static Wait NextFrame => default;
    public static Wait EndOfFrame => new(Kind.EndOfFrame);
    public static Wait Seconds(float s) => new(Kind.Seconds, s);
    public static Wait RealSeconds(float s) => new(Kind.RealSeconds, s);
    public static Wait Until(Func<bool> condition) => new(Kind.Until, 0, condition);
    public static Wait While(Func<bool> condition) => new(Kind.While, 0, condition);

    /// <summary>Another routine that runs by itself: it goes on when this one is stopped.</summary>
    public static Wait For(RoutineHandle handle) => new(Kind.Routine, 0, null, handle);
    public static Wait For(Operation operation) => new(Kind.Operation, 0, operation);
    public static Wait For(Task task) => new(Kind.Task, 0, task);

    /// <summary>A routine that belongs to the waiting one and ends with it.</summary>
    public static Wait Inner(Routine routine) => new(Kind.Inner, 0, routine);
}
