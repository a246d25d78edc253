namespace Orvane.Logic;

/// <summary>
/// A fog token of the Invisible Man and the space it lies on, -1 while it is off the board.
/// Two values that name the same token are equal wherever it lies; where it lies now is told by
/// <see cref="InvisibleManFogComponent"/> alone.
/// </summary>
public readonly record struct Fog(int FogId, int FieldId, int PlayerId) : IDescribedValue<Fog>
{
    public static readonly Fog Invalid = new(-1, -1, -1);

    public bool Equals(Fog other) => FogId == other.FogId && PlayerId == other.PlayerId;

    public override int GetHashCode() => HashCode.Combine(FogId, PlayerId);

    public Fog Described(StateFields f) =>
        new(f.Value(nameof(FogId), FogId), f.Value(nameof(FieldId), FieldId), f.Value(nameof(PlayerId), PlayerId));
}
