namespace Orvane.AI;

/// <summary>The random numbers of one search: quick, and the same for a seed on every machine.</summary>
public class Chance(int seed)
{
    private ulong _state = unchecked((ulong)seed);

    /// <summary>From 0 to below the number of sides.</summary>
    public int Next(int sides)
    {
        var mixed = _state += 0x9E3779B97F4A7C15;
        mixed = (mixed ^ mixed >> 30) * 0xBF58476D1CE4E5B9;
        mixed = (mixed ^ mixed >> 27) * 0x94D049BB133111EB;
        return (int)((mixed >> 32) * (uint)sides >> 32);
    }

    /// <summary>The card that a random discard takes from a hand that is not empty.</summary>
    public virtual int PickDiscard(int player, uint hand) => PickCard(player, hand);

    /// <summary>One of the player's cards in a mask that is not empty.</summary>
    public int PickCard(int player, uint cards)
    {
        for (var passed = Next(Bits.Count(cards)); passed > 0; passed--)
            cards &= cards - 1;
        return player * MostCards + Bits.First(cards);
    }
}
