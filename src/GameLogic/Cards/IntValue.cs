namespace Orvane.Logic;

/// <summary>A number that is fixed or follows the rage of the owner's fighter.</summary>
public readonly record struct IntValue(IntValue.ValueTypes ValueType, int Value) : IDescribedValue<IntValue>
{
    public IntValue(int value) : this(ValueTypes.Concrete, value) { }

    public IntValue(ValueTypes valueType) : this(valueType, -1) { }

    public enum ValueTypes
    {
        Undefined = 0,
        Concrete = 1,
        RageValue = 2,

        /// <summary>2 at full rage, 1 with less, 0 without any.</summary>
        HeirloomCost = 3,
    }

    public IntValue Described(StateFields f) => new(f.Value(nameof(ValueType), ValueType), f.Value(nameof(Value), Value));
}
