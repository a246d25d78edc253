namespace Orvane.Logic;

/// <summary>How much damage an effect deals.</summary>
public readonly record struct Damage(Damage.DmgValueTypes ValueType, int Value) : IDescribedValue<Damage>
{
    public Damage(int value) : this(DmgValueTypes.Concrete, value) { }

    public Damage(DmgValueTypes valueType) : this(valueType, -1) { }

    public enum DmgValueTypes
    {
        Undefined = 0,
        Concrete = 1,

        /// <summary>The printed value of the card that the opponent in the fight has committed.</summary>
        CurrentBattleOpponentCardBaseValue = 2,
    }

    public Damage Described(StateFields f) => new(f.Value(nameof(ValueType), ValueType), f.Value(nameof(Value), Value));
}
