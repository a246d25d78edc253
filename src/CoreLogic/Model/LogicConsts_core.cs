using System.Numerics;

namespace Orvane.Logic;

/// <summary>Fixed ids of the engine, and two operations on bits.</summary>
public class LogicConsts_core
{
    public const int InvalidValue = -1;
    public const int InvalidId = -1;

    /// <summary>Owner of the actions that belong to the game itself rather than to a player.</summary>
    public const int ControllerActionPlayerID = 9999;

    public static int NumBitsSet(uint x) => BitOperations.PopCount(x);

    /// <summary>Place of the highest bit; all bits set when <paramref name="x"/> is 0.</summary>
    public static uint FloorLog2(uint x) => x == 0 ? uint.MaxValue : (uint)BitOperations.Log2(x);
}
