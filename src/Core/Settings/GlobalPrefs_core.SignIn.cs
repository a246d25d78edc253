using System.Globalization;
using System.Security.Cryptography;

namespace Core;

// What is remembered about the player's accounts. Names, passwords and the names of their entries are stored encrypted.
public sealed partial class GlobalPrefs_core
{
    /// <summary>Decrypted texts lose white space at their end; this keeps it.</summary>
    private const string EndMark = "|";

    public bool AutoLogin { get => GetBool("autoL", true); set => SetBool("autoL", value); }

    /// <summary>The way to sign in that was used last.</summary>
    public int DefaultAuthorizationProviderId { get => Prefs.GetInt("authProvider"); set => Prefs.Set("authProvider", value); }

    public string UsernameForAutologin { get => GetEncrypted("userMulti"); set => SetEncrypted("userMulti", value); }
    public string PasswordForAutologin { get => GetEncrypted("passMulti"); set => SetEncrypted("passMulti", value); }

    /// <summary>The address of the chosen server, which may hold its key.</summary>
    public string ServerLine { get => GetEncrypted("server"); set => SetEncrypted("server", value); }

    public bool WasUserLogedAtLeastOnce => GetBool("logedPrefsKey", false);

    /// <summary>The player has accepted the privacy policy.</summary>
    public bool PrivacyPolicy { get => GetBool("agreeToPrivacyPolicy", false); set => SetBool("agreeToPrivacyPolicy", value); }

    public long LastGlobalChatMessageTimestamp
    {
        get => GetLong("LatGlobalChatMessageTimestamp"); set => SetLong("LatGlobalChatMessageTimestamp", value);
    }

    /// <summary>When the texts were last asked for on the maker's server.</summary>
    public long LastLocalizationDownloadTime { get => GetLong("LastNewsDate"); set => SetLong("LastNewsDate", value); }

    public void SetUserAsLogedAtLeastOnce() => SetBool("logedPrefsKey", true);

    private static long GetLong(string key, long byDefault = 0) =>
        long.TryParse(Prefs.GetText(key), NumberStyles.Integer, CultureInfo.InvariantCulture, out var value) ? value : byDefault;

    private static void SetLong(string key, long value) => Prefs.Set(key, value.ToString(CultureInfo.InvariantCulture));

    /// <summary>Empty when nothing is remembered or when it can't be read any more.</summary>
    internal static string GetEncrypted(string key)
    {
        var stored = Prefs.GetText(AES.Encrypt(key, InstallationSecret.PassPhrase));
        if (stored == "")
            return "";
        try
        {
            var text = AES.Decrypt(stored, InstallationSecret.PassPhrase);
            return text.EndsWith(EndMark, StringComparison.Ordinal) ? text[..^EndMark.Length] : text;
        }
        catch (Exception e) when (e is FormatException or CryptographicException)
        {
            return "";
        }
    }

    internal static void SetEncrypted(string key, string value) =>
        Prefs.Set(AES.Encrypt(key, InstallationSecret.PassPhrase),
            value == "" ? "" : AES.Encrypt(value + EndMark, InstallationSecret.PassPhrase));
}
