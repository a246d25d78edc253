using System.Globalization;

namespace Core;

/// <summary>
/// Counts what the player does. Each counter is stored under its key, with a hash beside it; its number is its place in the list.
/// </summary>
public sealed class StatisticsController_core
{
    private const string DefinitionsPath = "Scriptables/Statistics/StatisticsCollection";
    private const string CheckSuffix = "Check";

    private readonly string[] _keys = Resources.Data<string[]>(DefinitionsPath) ?? [];

    public event Action<string>? OnStatValueChanged;

    public bool DoesStatWithKeyExists(string statKeyName) => _keys.Contains(statKeyName);

    /// <summary>Empty for a number that no counter has.</summary>
    public string GetStatKeyName(int statID)
    {
        if (_keys.ElementAtOrDefault(statID) is { } key)
            return key;
        EngineLog.Write(LogKind.Warning, "Statistic with given ID does not exists!");
        return "";
    }

    public int GetIntStatValue(int statID) => GetIntStatValue(GetStatKeyName(statID));

    /// <summary>-1 for a counter that does not exist, has not counted yet, or was changed by hand.</summary>
    public int GetIntStatValue(string statKeyName)
    {
        if (!DoesStatWithKeyExists(statKeyName) || Prefs.GetInt(statKeyName) is var value && value < 1)
            return -1;
        return !PlatformVerifier.AreStoredCountersSecured
            || RecordHash.Fits(GetRecord(statKeyName, value), Prefs.GetText(statKeyName + CheckSuffix))
            ? value
            : -1;
    }

    /// <summary>False when there is nothing to add or no such counter.</summary>
    public bool IncreaseStatValue(string statKeyName, int value)
    {
        if (value <= 0 || !DoesStatWithKeyExists(statKeyName))
            return false;
        var sum = (int)Math.Min(int.MaxValue, Math.Max(0L, GetIntStatValue(statKeyName)) + value);
        Prefs.Set(statKeyName, sum);
        Prefs.Set(statKeyName + CheckSuffix, RecordHash.Of(GetRecord(statKeyName, sum)));
        OnStatValueChanged?.Invoke(statKeyName);
        return true;
    }

    private static string GetRecord(string key, int value) => key + value.ToString(CultureInfo.InvariantCulture);
}
