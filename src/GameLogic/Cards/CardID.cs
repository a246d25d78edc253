namespace Orvane.Logic;

/// <summary>Identity of one physical card: whose deck, which card of that deck, which copy of it.</summary>
public readonly record struct CardID(int PlayerID, int IndexAtDeck, int IndexOfCopy) : IDescribedValue<CardID>
{
    /// <summary>Stands for no card.</summary>
    public static readonly CardID Invalid = new(-1, -1, -1);

    /// <summary>Views use this text as a key.</summary>
    public override string ToString() => $"{PlayerID}_{IndexAtDeck}_{IndexOfCopy}";

    public CardID Described(StateFields f) =>
        new(f.Value(nameof(PlayerID), PlayerID), f.Value(nameof(IndexAtDeck), IndexAtDeck), f.Value(nameof(IndexOfCopy), IndexOfCopy));
}
