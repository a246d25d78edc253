using System.Security.Cryptography;
using System.Text;

namespace Core;

/// <summary>
/// Encrypts texts with a pass phrase. The same text and phrase always give the same result, so that encrypted keys are found again.
/// </summary>
public static class AES
{
    private const int Rounds = 1000;
    private const int KeySize = 32;

    // These values are not secret, but must never change.
    private static readonly byte[] _saltBytes = "b7Kq2XwZ"u8.ToArray();
    private static readonly byte[] _initVectorBytes = "t4!Lm9#cVx2@Qe7s"u8.ToArray();

    public static string Encrypt(string plainText, string passPhrase) =>
        Convert.ToBase64String(Make(passPhrase).EncryptCbc(Encoding.UTF8.GetBytes(plainText), _initVectorBytes));

    /// <summary>White space at the end of the text is lost.</summary>
    /// <exception cref="FormatException">The text is no Base64.</exception>
    /// <exception cref="CryptographicException">The text is damaged or was encrypted with another phrase.</exception>
    public static string Decrypt(string cipherText, string passPhrase) =>
        Encoding.UTF8.GetString(Make(passPhrase).DecryptCbc(Convert.FromBase64String(cipherText.Replace(' ', '+')), _initVectorBytes))
            .TrimEnd();

    private static Aes Make(string passPhrase)
    {
        var aes = Aes.Create();
        aes.Key = Rfc2898DeriveBytes.Pbkdf2(passPhrase, _saltBytes, Rounds, HashAlgorithmName.SHA1, KeySize);
        return aes;
    }
}
