namespace Orvane.Logic;

/// <summary>How one type of printed effect becomes an expected action.</summary>
/// <param name="ModifiersRead">How many modifiers the type reads; <see cref="NoModifiers"/> when it does not look at them at all.</param>
public sealed record EffectType(int ModifiersRead, Func<EffectCall, ExpectedActionData_core> Build)
{
    public const int NoModifiers = -1;

    /// <summary>Whether the modifiers are enough. A type that reads none of them may still want the list to be there.</summary>
    public bool CanRead(int[]? modifiers) => ModifiersRead == NoModifiers || modifiers is not null && modifiers.Length >= ModifiersRead;
}

/// <summary>One printed effect of one copy of a card, as the builders of <see cref="EffectTypes"/> read it.</summary>
public readonly record struct EffectCall(CardID Card, int[] Modifiers,
    Func<IReadOnlyList<IReadOnlyList<ExpectedActionData_core>>> GetOptions)
{
    /// <summary>The owner of the card.</summary>
    public int Player => Card.PlayerID;

    public int this[int index] => Modifiers[index];
}
