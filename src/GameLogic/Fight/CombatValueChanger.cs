namespace Orvane.Logic;

/// <summary>One change to a side's value in a fight: a boost that is added, or a value that replaces the card's.</summary>
public readonly record struct CombatValueChanger(int BoostValue, int SetValue, CombatValueChangerSourceType SourceType, CardID SourceCardID,
    bool IsCancelled = false) : IDescribedValue<CombatValueChanger>
{
    /// <summary>The <see cref="SetValue"/> of a boost.</summary>
    public const int SetsNothing = -1;

    public static CombatValueChanger CreateBoost(int boostValue, CombatValueChangerSourceType source) =>
        CreateBoost(boostValue, source, CardID.Invalid);

    public static CombatValueChanger CreateBoost(int boostValue, CombatValueChangerSourceType source, CardID sourceCard) =>
        new(boostValue, SetsNothing, source, sourceCard);

    public static CombatValueChanger CraeteSetValue(int valueToSet, CombatValueChangerSourceType source) =>
        CraeteSetValue(valueToSet, source, CardID.Invalid);

    public static CombatValueChanger CraeteSetValue(int valueToSet, CombatValueChangerSourceType source, CardID sourceCard) =>
        new(0, valueToSet, source, sourceCard);

    public CombatValueChanger Described(StateFields f) => new(f.Value(nameof(BoostValue), BoostValue), f.Value(nameof(SetValue), SetValue),
        f.Value(nameof(SourceType), SourceType), f.Value(nameof(SourceCardID), SourceCardID), f.Value(nameof(IsCancelled), IsCancelled));
}
