using System.Globalization;

namespace Core;

/// <summary>How a counter is held against a number.</summary>
public enum EvaluatingCondition { Invalid, ExactValue, EqualOrHigher }

public enum ConditionCheckResult { Invalid, ConditionsFullfiled, ConditionsNotFullfiled, StatKeyDoesNotExist }

/// <summary>
/// Counts what the player does. Each counter is stored under its key, with a hash beside it; its number is its place in the list.
/// </summary>
public sealed class StatisticsController_core
{
    private const string DefinitionsPath = "Scriptables/Statistics/StatisticsCollection";
    private const string CheckSuffix = "Check";

    private readonly string[] _keys = Resources.Data<string[]>(DefinitionsPath) ?? [];

    public event Action<string>? OnStatValueChanged;

    public bool DoesStatWithIDExists(int statID) => statID >= 0 && statID < _keys.Length;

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
        SetStatValue(statKeyName, (int)Math.Min(int.MaxValue, Math.Max(0L, GetIntStatValue(statKeyName)) + value));
        OnStatValueChanged?.Invoke(statKeyName);
        return true;
    }

    /// <summary>Tells nobody, so it unlocks nothing. False for a negative value or no such counter.</summary>
    public bool SetStatValue(string statKeyName, int value)
    {
        if (value < 0 || !DoesStatWithKeyExists(statKeyName))
            return false;
        Prefs.Set(statKeyName, value);
        Prefs.Set(statKeyName + CheckSuffix, RecordHash.Of(GetRecord(statKeyName, value)));
        return true;
    }

    public ConditionCheckResult HasStatReachedCertainValue(string statKeyName, int targetValue, EvaluatingCondition evaluatingCondition)
    {
        if (!DoesStatWithKeyExists(statKeyName))
            return ConditionCheckResult.StatKeyDoesNotExist;
        var value = GetIntStatValue(statKeyName);
        return evaluatingCondition switch
        {
            EvaluatingCondition.ExactValue when value == targetValue => ConditionCheckResult.ConditionsFullfiled,
            EvaluatingCondition.EqualOrHigher when value >= targetValue => ConditionCheckResult.ConditionsFullfiled,
            EvaluatingCondition.ExactValue or EvaluatingCondition.EqualOrHigher => ConditionCheckResult.ConditionsNotFullfiled,
            _ => ConditionCheckResult.Invalid,
        };
    }

    private static string GetRecord(string key, int value) => key + value.ToString(CultureInfo.InvariantCulture);
}
