using System.Runtime.InteropServices;

namespace Engine.Platform;

/// <summary>Numbers that stand for how something looks. Two different looks as good as never get the same one.</summary>
internal static class Fingerprint
{
    public static ulong Mix(ulong a, ulong b)
    {
        var high = Math.BigMul(a ^ 0xA0761D6478BD642F, b ^ 0xE7037ED1A0B428DB, out var low);
        return high ^ low;
    }

    /// <param name="start">What was mixed so far.</param>
    /// <param name="values">Whole numbers and floats without gaps between them.</param>
    public static ulong MixAll<T>(ulong start, ReadOnlySpan<T> values) where T : unmanaged
    {
        var words = MemoryMarshal.Cast<T, uint>(values);
        var i = 0;
        for (; i + 1 < words.Length; i += 2)
            start = Mix(start, words[i] | (ulong)words[i + 1] << 32);
        return i < words.Length ? Mix(start, words[i]) : start;
    }

    public static ulong MixAll<T>(ulong start, in T value) where T : unmanaged =>
        MixAll(start, new ReadOnlySpan<T>(in value));
}
