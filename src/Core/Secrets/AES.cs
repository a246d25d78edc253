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
    private static readonly byte[] SaltBytes = "b7Kq2XwZ"u8.ToArray();
    private static readonly byte[] InitVectorBytes = "t4!Lm9#cVx2@Qe7s"u8.ToArray();

    public static string Encrypt(string plainText, string passPhrase, string salt = "", string initVector = "") =>
        Convert.ToBase64String(EncryptToBytes(plainText, passPhrase, salt, initVector));

    public static byte[] EncryptToBytes(string plainText, string passPhrase, string salt = "", string initVector = "") =>
        EncryptToBytes(Encoding.UTF8.GetBytes(plainText), passPhrase, salt, initVector);

    /// <summary>An empty salt or vector stands for the built-in one; a vector has 16 bytes.</summary>
    public static byte[] EncryptToBytes(byte[] plainBytes, string passPhrase, string salt = "", string initVector = "")
    {
        using var aes = Make(passPhrase, salt);
        return aes.EncryptCbc(plainBytes, BytesOf(initVector, InitVectorBytes));
    }

    /// <exception cref="FormatException">The text is no Base64.</exception>
    public static string Decrypt(string cipherText, string passPhrase, string salt = "", string initVector = "") =>
        Decrypt(Convert.FromBase64String(cipherText.Replace(' ', '+')), passPhrase, salt, initVector);

    /// <summary>White space at the end of the text is lost.</summary>
    /// <exception cref="CryptographicException">The data is damaged or was encrypted with another phrase.</exception>
    public static string Decrypt(byte[] cipherBytes, string passPhrase, string salt = "", string initVector = "")
    {
        using var aes = Make(passPhrase, salt);
        return Encoding.UTF8.GetString(aes.DecryptCbc(cipherBytes, BytesOf(initVector, InitVectorBytes))).TrimEnd();
    }

    private static Aes Make(string passPhrase, string salt)
    {
        var aes = Aes.Create();
        aes.Key = Rfc2898DeriveBytes.Pbkdf2(passPhrase, BytesOf(salt, SaltBytes), Rounds, HashAlgorithmName.SHA1, KeySize);
        return aes;
    }

    private static byte[] BytesOf(string text, byte[] builtIn) => text == "" ? builtIn : Encoding.UTF8.GetBytes(text);
}
