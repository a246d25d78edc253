using System.Numerics;

namespace Orvane.AI;

/// <summary>The numbers of the set bits of a mask, from the lowest.</summary>
public struct Bits(ulong mask)
{
    private ulong _left = mask;

    public int Current { get; private set; }

    public static int Count(ulong mask) => BitOperations.PopCount(mask);

    public static int First(ulong mask) => BitOperations.TrailingZeroCount(mask);

    public static bool Has(ulong mask, int bit) => (mask >> bit & 1) != 0;

    /// <summary>The mask of one bit; empty for <see cref="InvalidID"/>.</summary>
    public static ulong Of(int bit) => bit < 0 ? 0 : 1ul << bit;

    public static ulong Of(IEnumerable<int> bits) => bits.Aggregate(0ul, (all, bit) => all | Of(bit));

    public readonly Bits GetEnumerator() => this;

    public bool MoveNext()
    {
        if (_left == 0)
            return false;
        Current = First(_left);
        _left &= _left - 1;
        return true;
    }
}
