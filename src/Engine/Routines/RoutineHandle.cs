namespace Engine;

/// <summary>Stands for a started routine; an empty handle counts as done.</summary>
public readonly struct RoutineHandle : IEquatable<RoutineHandle>
{
    internal readonly Run? Run;
    internal readonly int Version;

    internal RoutineHandle(Run run) : this(run, run.Version) { }

    internal RoutineHandle(Run run, int version)
    {
        Run = run;
        Version = version;
    }

    public bool IsRunning => Run is not null && Run.Version == Version;
    public bool IsDone => !IsRunning;

    /// <summary>It was stopped, refused or failed instead of coming to its end.</summary>
    internal bool WasCutShort => Run is not null && Run.WasCutShort(Version);

    public bool Equals(RoutineHandle other) => Run == other.Run && Version == other.Version;
    public override bool Equals(object? obj) => obj is RoutineHandle other && Equals(other);
    public override int GetHashCode() => HashCode.Combine(Run, Version);
    public static bool operator ==(RoutineHandle a, RoutineHandle b) => a.Equals(b);
    public static bool operator !=(RoutineHandle a, RoutineHandle b) => !a.Equals(b);
}
