/*
 * Pairs a kind of range with a number; as the struct is readonly, Described builds a new pair from
 * what the StateFields returns.
 */
namespace Orvane.Logic;

/// <summary>How far each fog token may move.</summary>
public readonly record struct HowManyFogMovePoints(HowManyFogMovePoints.MovePointType type, int value)
    : IDescribedValue<HowManyFogMovePoints>
{
    public enum MovePointType
    {
        Invalid = 0,
        Concrete = 1,
        AnySpaceObligatory = 777,
        AnyUnoccupiedSpace = 888,
        AnySpace = 999,
    }

    public HowManyFogMovePoints Described(StateFields f) => new(f.Value(nameof(type), type), f.Value(nameof(value), value));
}
