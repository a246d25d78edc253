namespace Engine;

/// <summary>Stands for a started routine; an empty handle counts as done.</summary>
public readonly struct RoutineHandle : IEquatable<RoutineHandle>
{
    public bool IsValid => false;
    public bool IsRunning => false;
    public bool IsDone => !IsRunning;

    public bool Equals(RoutineHandle other) => true;
    public override bool Equals(object? obj) => obj is RoutineHandle other && Equals(other);
    public override int GetHashCode() => 0;
}
