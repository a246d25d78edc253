namespace Core;

/// <summary>
/// Marks a sound of wood, paper or air that plays no notes. Each time it is a little higher or lower, and louder or softer, as in life.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class UntunedAttribute : Attribute
{
    /// <summary>What is heard several times in a row has more than one recording.</summary>
    public int Recordings { get; init; } = 1;
}
