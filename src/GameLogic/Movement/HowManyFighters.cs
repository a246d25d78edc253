namespace Orvane.Logic;

/// <summary>How many fighters, or fog tokens, may move.</summary>
public readonly record struct HowManyFighters(HowManyFighters.HowManyFightersType Type, int Value) : IDescribedValue<HowManyFighters>
{
    public static readonly HowManyFighters AnyNumber = new(HowManyFightersType.AnyNumber, 0);

    public HowManyFighters(int value) : this(HowManyFightersType.Concrete, value) { }

    /// <summary>Whether one more may move after so many.</summary>
    public bool AllowsMoreThan(int moved) => Type == HowManyFightersType.AnyNumber || Value == 0 || moved < Value;

    public enum HowManyFightersType
    {
        Invalid = 0,
        Concrete = 1,
        AnyNumber = 2,
    }

    public HowManyFighters Described(StateFields f) => new(f.Value(nameof(Type), Type), f.Value(nameof(Value), Value));
}
