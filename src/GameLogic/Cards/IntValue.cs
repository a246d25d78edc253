namespace Orvane.Logic;

/// <summary>A number that is either fixed or follows a player's rage.</summary>
public readonly record struct IntValue(IntValue.ValueTypes ValueType, int Value)
{
    public IntValue(int value) : this(ValueTypes.Concrete, value) { }

    public IntValue(ValueTypes valueType) : this(valueType, -1) { }

    public enum ValueTypes
    {
        Undefined = 0,
        Concrete = 1,
        RageValue = 2,

        /// <summary>How many options of The Ancient Heirloom the rage pays for.</summary>
        HeirloomCost = 3,
    }
}

public sealed partial class GameModel
{
    /// <summary>-1 for an undefined value. A player without a raging fighter on the board has no rage.</summary>
    public int GetIntValue(IntValue intValue, int ownerPlayerId)
    {
        var rage = GetRageComponent(ownerPlayerId)?.Rage ?? 0;
        return intValue.ValueType switch
        {
            IntValue.ValueTypes.Concrete => intValue.Value,
            IntValue.ValueTypes.RageValue => rage,
            IntValue.ValueTypes.HeirloomCost => rage == LogicConst.MaxRage ? 2 : rage > 0 ? 1 : 0,
            _ => -1,
        };
    }
}
