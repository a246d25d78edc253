/*
 * Checks that the global preferences tell their listeners, and that the data for signing in is
 * stored encrypted with a secret file in the data folder. Changing App.DataFolder takes that
 * secret away, and the stored password then reads as empty. The last test checks the encryption by
 * itself.
 */
namespace Core.Tests;

public sealed class PreferencesTests : CoreTest
{
    /// <summary>
    /// This one object serves all tests of the class, so handlers that are added to it have to be
    /// removed again.
    /// </summary>
    private static readonly GlobalPrefs_core Preferences = GlobalPrefs_core.Instance;

    [Fact]
    public void Settings_tell_their_listeners()
    {
        var told = new List<object>();
        Preferences.OnMusicOnPrefsChanged += Tell;
        Preferences.OnForce60FPSPrefsChanged += TellRate;
        Preferences.MusicVolume = GlobalConsts_core.MusicDefaultVolume; // unchanged, and told all the same
        Preferences.Force60FPS = true; // unchanged
        Preferences.Force60FPS = false;
        Preferences.OnMusicOnPrefsChanged -= Tell;
        Preferences.OnForce60FPSPrefsChanged -= TellRate;
        // Three of the settings were assigned, but only two calls were told: the volume tells each
        // assignment, the frame rate only a real change.
        Assert.Equal([GlobalConsts_core.MusicDefaultVolume, false], told);
        Assert.Equal(30, App.TargetRate);

        void Tell(float value) => told.Add(value);
        void TellRate(bool value) => told.Add(value);
    }

    [Fact]
    public void Passwords_are_stored_encrypted_with_a_secret_of_this_installation()
    {
        Preferences.PasswordForAutologin = "open sesame ";
        Preferences.UsernameForAutologin = "Ali";
        Assert.Equal(("open sesame ", "Ali"), (Preferences.PasswordForAutologin, Preferences.UsernameForAutologin));
        // The old place for the password must stay empty. The space at the end of the password has
        // to survive the round trip.
        Assert.False(Prefs.Has("passMulti"));
        var secret = Path.Combine(App.DataFolder, "installation.key");
        // Unix file modes can't be read on Windows, where the call throws.
        if (!OperatingSystem.IsWindows())
            Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(secret));

        Preferences.UsernameForAutologin = "";
        Assert.Equal("", Preferences.UsernameForAutologin);

        // The stored password is still the same, but the new folder doesn't hold the secret that
        // it was encrypted with.
        App.DataFolder = Directory.CreateDirectory(Path.Combine(App.DataFolder, "other")).FullName;
        Assert.Equal("", Preferences.PasswordForAutologin);
    }

    [Fact]
    public void A_secret_that_another_program_holds_is_not_replaced()
    {
        ExpectFault("can't be read");
        Preferences.PasswordForAutologin = "open sesame";
        string home = App.DataFolder, other = Directory.CreateDirectory(Path.Combine(home, "other")).FullName;
        // FileShare.None keeps everybody else from opening the secret. The password reads as empty
        // meanwhile, but a new secret must not be written, as the password would then be lost for
        // good; the next check proves that it is not.
        using (new FileStream(Path.Combine(home, "installation.key"), FileMode.Open, FileAccess.Read, FileShare.None))
            Assert.Equal("", ReadAnew());
        Assert.Equal("open sesame", ReadAnew());

        string ReadAnew()
        {
            App.DataFolder = other;
            // The value is of no interest. Reading it in another folder makes the preferences drop
            // the secret they remember, so the next read has to open the file at home.
            _ = Preferences.PasswordForAutologin;
            App.DataFolder = home;
            return Preferences.PasswordForAutologin;
        }
    }

    [Fact]
    public void Encryption_is_the_same_each_time_and_refuses_what_is_damaged()
    {
        var secret = AES.Encrypt("ąbc  ", "phrase");
        // The fixed result guards stored texts: if the encryption changed, they could no longer be
        // read.
        Assert.Equal("iUebV8ijZsEGJDtP0nazJH==", secret);
        var salted = AES.EncryptToBytes("ąbc  ", "phrase", "own salt", "sixteen letters!");
        Assert.NotEqual(secret, Convert.ToBase64String(salted));
        // The two spaces at the end do not come back, and callers can't rely on them.
        Assert.Equal("ąbc", AES.Decrypt(salted, "phrase", "own salt", "sixteen letters!"));
        Assert.Equal("ąbc", AES.Decrypt(secret.Replace('+', ' '), "phrase"));
        Assert.ThrowsAny<System.Security.Cryptography.CryptographicException>(() => AES.Decrypt(secret, "another phrase"));
        Assert.Throws<FormatException>(() => AES.Decrypt("?", "phrase"));
    }
}
