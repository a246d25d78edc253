using DoorMode = Orvane.Logic.BreadthFirstSearch.DoorMode;
using MovePointType = Orvane.Logic.HowManyMovePoints.MovePointType;

namespace Orvane.Logic;

/// <summary>Where a fighter can go; the three lists have the same order.</summary>
public sealed class MoveFighterData
{
    public List<int> Fields { get; } = [];

    /// <summary>The distance of each space.</summary>
    public List<int> RangeList { get; } = [];

    /// <summary>The doors on the way to each space.</summary>
    public List<IReadOnlyList<BreadthFirstSearch.Stop>> Doors { get; } = [];
}
