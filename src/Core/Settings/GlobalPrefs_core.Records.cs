using System.Globalization;
using System.Security.Cryptography;
using System.Text;

namespace Core;

// Counters and achievements. A hash stands beside each, so that a value changed by hand doesn't count.
public sealed partial class GlobalPrefs_core
{
    // Fixed for ever: what is stored was made with them.
    private const string HashPrefix = "vR8mQz3LtK", HashSuffix = "w5HxYd";
    private const string CheckSuffix = "Check", DateSuffix = "_DATE";

    /// <summary>On phones other programs can't reach the counters, which count there without their hash.</summary>
    public static bool areAchivementsCounterOnCurrentPlatformSecured =>
        !PlatformVerifier.IsCurrentPlatformAnyAndroidPlatform && !PlatformVerifier.IsCurrentPlatform(PlatformVerifier.PlatformType.iOS);

    public static string GetHash(string input) =>
        Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(HashPrefix + input + HashSuffix)));

    public static bool VerifyHash(string input, string hash) => GetHash(input).Equals(hash, StringComparison.OrdinalIgnoreCase);

    public int getValueOfAchievementCounter(string key) =>
        Prefs.GetInt(key) is > 0 and var value && IsGenuine(key, TextOf(value)) ? value : 0;

    public void increaseAchievementCounterByValue(int value, string key) => Prefs.Change(values =>
    {
        var counted = values.GetValueOrDefault(key) is int and > 0 and var stored && IsGenuine(values, key, TextOf(stored)) ? stored : 0;
        var raised = int.CreateSaturating((long)counted + value);
        values[key] = raised;
        values[key + CheckSuffix] = GetHash(key + TextOf(raised));
    });

    public void UnlockAchievement(string id) => SetAchievement(id, GlobalConsts_core.NowTimeInMilliseconds);

    public bool IsAchievementUnlocked(string id) => GetAchievementUnlockTime(id) != -1 && VerifyHash(id, Prefs.GetText(id));

    /// <summary>On the clock of <see cref="GlobalConsts_core"/>; -1 while it is locked.</summary>
    public long GetAchievementUnlockTime(string id) => GetLong(id + DateSuffix, byDefault: -1);

    internal static float GetFloatCounter(string key) =>
        Prefs.GetFloat(key) is > 0 and var value && IsGenuine(key, TextOf(value)) ? value : 0;

    internal static void IncreaseFloatCounter(string key, float value) => Prefs.Change(values =>
    {
        var counted = values.GetValueOrDefault(key) is float and > 0 and var stored && IsGenuine(values, key, TextOf(stored)) ? stored : 0;
        values[key] = counted + value;
        values[key + CheckSuffix] = GetHash(key + TextOf(counted + value));
    });

    internal static void SetCounter(string key, int value)
    {
        Prefs.Set(key, value);
        Prefs.Set(key + CheckSuffix, GetHash(key + TextOf(value)));
    }

    internal static void SetCounter(string key, float value)
    {
        Prefs.Set(key, value);
        Prefs.Set(key + CheckSuffix, GetHash(key + TextOf(value)));
    }

    internal static void SetAchievement(string id, long unlockTime)
    {
        Prefs.Set(id, GetHash(id));
        SetLong(id + DateSuffix, unlockTime);
    }

    private static bool IsGenuine(string key, string value) =>
        !areAchivementsCounterOnCurrentPlatformSecured || VerifyHash(key + value, Prefs.GetText(key + CheckSuffix));

    private static bool IsGenuine(Dictionary<string, object> values, string key, string value) =>
        !areAchivementsCounterOnCurrentPlatformSecured
        || (values.GetValueOrDefault(key + CheckSuffix) is string hash && VerifyHash(key + value, hash));

    private static string TextOf(int value) => value.ToString(CultureInfo.InvariantCulture);

    private static string TextOf(float value) => value.ToString("G7", CultureInfo.InvariantCulture);
}
