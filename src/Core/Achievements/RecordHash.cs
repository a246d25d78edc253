using System.Security.Cryptography;
using System.Text;

namespace Core;

/// <summary>Stands beside stored counters and achievements, so that a value changed by hand doesn't count.</summary>
internal static class RecordHash
{
    // Fixed for ever: what is stored was made with them.
    private const string Prefix = "vR8mQz3LtK";
    private const string Suffix = "w5HxYd";

    public static string Of(string record) => Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(Prefix + record + Suffix)));

    public static bool Fits(string record, string hash) => Of(record).Equals(hash, StringComparison.OrdinalIgnoreCase);
}
