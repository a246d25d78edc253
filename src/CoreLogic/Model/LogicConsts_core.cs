using System.Numerics;

namespace Orvane.Logic;

/// <summary>Fixed ids of the engine, and an operation on bits.</summary>
public class LogicConsts_core
{
    public const int InvalidId = -1;

    /// <summary>Owner of the actions that belong to the game itself rather than to a player.</summary>
    public const int ControllerActionPlayerID = 9999;

    public static int NumBitsSet(uint x) => BitOperations.PopCount(x);
}
