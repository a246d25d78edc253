using System.Buffers.Text;
using System.Security.Cryptography;
using System.Text;

namespace Server;

/// <summary>Makes tokens and checks keys. Only a token's hash is ever stored.</summary>
internal static class Secrets
{
    public static string NewToken() => Base64Url.EncodeToString(RandomNumberGenerator.GetBytes(32));

    public static string Hash(string token) => Convert.ToHexStringLower(Digest(token));

    /// <summary>Takes the same time however much of the key is right. Nothing fits an empty key.</summary>
    public static bool Fits(string? given, string key) =>
        key != "" && CryptographicOperations.FixedTimeEquals(Digest(given ?? ""), Digest(key));

    private static byte[] Digest(string text) => SHA256.HashData(Encoding.UTF8.GetBytes(text));
}
