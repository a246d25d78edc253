/*
 * Pairs a kind of range with a number for fighters, rebuilt by Described.
 */
namespace Orvane.Logic;

/// <summary>How far each fighter may move.</summary>
public readonly record struct HowManyMovePoints(HowManyMovePoints.MovePointType type, int value) : IDescribedValue<HowManyMovePoints>
{
    /// <summary>
    /// AnySpace is 2 here but 999 for fog, so never cast between the two enums.
    /// </summary>
    public enum MovePointType
    {
        Invalid = 0,
        Concrete = 1,
        AnySpace = 2,
        AnySpaceInFightersZone = 3,
        AnyAdjacentToHero = 4,
        AnyAdjacentToFightOpponent = 5,
    }

    public HowManyMovePoints Described(StateFields f) => new(f.Value(nameof(type), type), f.Value(nameof(value), value));
}
