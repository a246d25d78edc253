namespace Core.Tests;

public sealed class PreferencesTests : CoreTest
{
    private static readonly GlobalPrefs_core _prefs = GlobalPrefs_core.Instance;

    [Fact]
    public void Settings_tell_their_listeners()
    {
        var told = new List<object>();
        _prefs.OnMusicOnPrefsChanged += Tell;
        _prefs.OnForce60FPSPrefsChanged += TellRate;
        _prefs.MusicVolume = GlobalConsts_core.MusicDefaultVolume; // unchanged, and told all the same
        _prefs.Force60FPS = true; // unchanged
        _prefs.Force60FPS = false;
        _prefs.OnMusicOnPrefsChanged -= Tell;
        _prefs.OnForce60FPSPrefsChanged -= TellRate;
        Assert.Equal([GlobalConsts_core.MusicDefaultVolume, false], told);
        Assert.Equal(30, App.TargetRate);

        void Tell(float value) => told.Add(value);
        void TellRate(bool value) => told.Add(value);
    }

    [Fact]
    public void Passwords_are_stored_encrypted_with_a_secret_of_this_installation()
    {
        _prefs.PasswordForAutologin = "open sesame ";
        _prefs.UsernameForAutologin = "Ali";
        Assert.Equal(("open sesame ", "Ali"), (_prefs.PasswordForAutologin, _prefs.UsernameForAutologin));
        Assert.False(Prefs.Has("passMulti"));
        var secret = Path.Combine(App.DataFolder, "installation.key");
        if (!OperatingSystem.IsWindows())
            Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(secret));

        _prefs.UsernameForAutologin = "";
        Assert.Equal("", _prefs.UsernameForAutologin);

        App.DataFolder = Directory.CreateDirectory(Path.Combine(App.DataFolder, "other")).FullName;
        Assert.Equal("", _prefs.PasswordForAutologin);
    }

    [Fact]
    public void A_secret_that_another_program_holds_is_not_replaced()
    {
        ExpectFault("can't be read");
        _prefs.PasswordForAutologin = "open sesame";
        string home = App.DataFolder, other = Directory.CreateDirectory(Path.Combine(home, "other")).FullName;
        using (new FileStream(Path.Combine(home, "installation.key"), FileMode.Open, FileAccess.Read, FileShare.None))
            Assert.Equal("", ReadAnew());
        Assert.Equal("open sesame", ReadAnew());

        string ReadAnew()
        {
            App.DataFolder = other;
            _ = _prefs.PasswordForAutologin;
            App.DataFolder = home;
            return _prefs.PasswordForAutologin;
        }
    }

    [Fact]
    public void Encryption_is_the_same_each_time_and_refuses_what_is_damaged()
    {
        var secret = AES.Encrypt("ąbc  ", "phrase");
        Assert.Equal("iUajZ1pwRwHRJPrU6cetWA==", secret);
        var salted = AES.EncryptToBytes("ąbc  ", "phrase", "own salt", "sixteen letters!");
        Assert.NotEqual(secret, Convert.ToBase64String(salted));
        Assert.Equal("ąbc", AES.Decrypt(salted, "phrase", "own salt", "sixteen letters!"));
        Assert.Equal("ąbc", AES.Decrypt(secret.Replace('+', ' '), "phrase"));
        Assert.ThrowsAny<System.Security.Cryptography.CryptographicException>(() => AES.Decrypt(secret, "another phrase"));
        Assert.Throws<FormatException>(() => AES.Decrypt("?", "phrase"));
    }
}
