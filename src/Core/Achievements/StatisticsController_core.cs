/*
 * Keeps the player's counters, each defined with a key and one kind of number, and holds them
 * against targets. Calls by ID are turned into calls by key, and values pass to and from
 * GlobalPrefs_core only when the kind asked for is the kind defined. IncreaseStatValue raises
 * OnStatValueChanged after storing, which lets PlayerStatisticsAndAchievementsManager unlock what
 * has been reached; SetStatValue stays silent.
 */
namespace Core;

/// <summary>How a counter is held against a number.</summary>
public enum EvaluatingCondition { Invalid, ExactValue, EqualOrHigher }

/// <summary>
/// An unknown key is reported before an invalid kind or condition, so StatKeyDoesNotExist wins when
/// both apply.
/// </summary>
public enum ConditionCheckResult { Invalid, ConditionsFullfiled, ConditionsNotFullfiled, StatKeyDoesNotExist }

/// <summary>Counts what the player does. A counter reads -1 when it does not exist, has not counted yet, or was changed by hand.</summary>
public sealed class StatisticsController_core
{
    private const string DefinitionsPath = "Scriptables/Statistics/StatisticsCollection";
    private const int Nothing = -1;

    /// <summary>
    /// Carries the key of the counter, not its new value; a listener has to read that itself.
    /// </summary>
    public event Action<string>? OnStatValueChanged;

    /// <summary>
    /// A counter's ID is its index here, so reordering the definitions changes what an ID means.
    /// </summary>
    internal IReadOnlyList<StatisticStruct> Definitions { get; } = Resources.Data<StatisticStruct[]>(DefinitionsPath) ?? [];

    public bool DoesStatWithIDExists(int statID) => statID >= 0 && statID < Definitions.Count;

    public bool DoesStatWithKeyExists(string statKeyName) => Find(statKeyName) is not null;

    /// <summary>
    /// An unknown key gives Invalid, which HasStatReachedCertainValue refuses as a kind to compare.
    /// </summary>
    public ValueBaseType_core GetStatBaseValueType(string statKeyName) => Find(statKeyName)?.ValueBaseType ?? ValueBaseType_core.Invalid;

    /// <summary>Empty for a number that no counter has.</summary>
    public string GetStatKeyName(int statID)
    {
        if (DoesStatWithIDExists(statID))
            return Definitions[statID].StatKeyName;
        EngineLog.Write(LogKind.Warning, "Statistic with given ID does not exists!");
        return "";
    }

    public int GetIntStatValue(int statID) => GetIntStatValue(GetStatKeyName(statID));

    /// <summary>
    /// A Float counter is not converted: it reads -1 here, like an unknown key.
    /// </summary>
    public int GetIntStatValue(string statKeyName) => (int)Read(statKeyName, ValueBaseType_core.Int);

    public float GetFloatStatValue(int statID) => GetFloatStatValue(GetStatKeyName(statID));

    public float GetFloatStatValue(string statKeyName) => (float)Read(statKeyName, ValueBaseType_core.Float);

    public bool IncreaseStatValue(int statID, float value, ValueBaseType_core valueBaseType = ValueBaseType_core.Int) =>
        IncreaseStatValue(GetStatKeyName(statID), value, valueBaseType);

    /// <summary>False when there is nothing to add or no such counter: the key may come from another device.</summary>
    public bool IncreaseStatValue(string statKeyName, float value, ValueBaseType_core valueBaseType = ValueBaseType_core.Int)
    {
        // "is not > 0" also turns away NaN, which "<= 0" would let through. An unknown key yields
        // null, which differs from each kind, so one comparison covers both a missing counter and
        // a wrong kind.
        if (value is not > 0 || Find(statKeyName)?.ValueBaseType != valueBaseType)
            return false;
        // An Int counter takes only the whole part, and a value too large for an int becomes
        // int.MaxValue: 2.9 adds 2.
        if (valueBaseType == ValueBaseType_core.Float)
            GlobalPrefs_core.IncreaseFloatCounter(statKeyName, value);
        else
            GlobalPrefs_core.Instance.increaseAchievementCounterByValue(int.CreateSaturating(value), statKeyName);
        // Must follow the write, because UnlockWhatIsReached reads the counter again to compare it
        // with the threshold.
        OnStatValueChanged?.Invoke(statKeyName);
        return true;
    }

    /// <summary>Tells nobody, so it unlocks nothing. False for a negative value or no such counter.</summary>
    public bool SetStatValue(string statKeyName, float value, ValueBaseType_core valueBaseType = ValueBaseType_core.Int) =>
        value >= 0 && Write(statKeyName, value, valueBaseType);

    public ConditionCheckResult HasStatReachedCertainValue(int statID, float targetValue, ValueBaseType_core comparingValueBaseType,
        EvaluatingCondition evaluatingCondition) =>
        HasStatReachedCertainValue(GetStatKeyName(statID), targetValue, comparingValueBaseType, evaluatingCondition);

    public ConditionCheckResult HasStatReachedCertainValue(string statKeyName, float targetValue, ValueBaseType_core comparingValueBaseType,
        EvaluatingCondition evaluatingCondition)
    {
        if (!DoesStatWithKeyExists(statKeyName))
            return ConditionCheckResult.StatKeyDoesNotExist;
        if (comparingValueBaseType == ValueBaseType_core.Invalid || evaluatingCondition == EvaluatingCondition.Invalid)
            return ConditionCheckResult.Invalid;
        // A counter that has not counted comes back as -1, so it doesn't reach a target of 0.
        var value = Read(statKeyName, comparingValueBaseType);
        // Int counters hold whole numbers, so the target loses its fraction: 10.9 becomes 10, and
        // a count of 10 meets it under either condition.
        var target = comparingValueBaseType == ValueBaseType_core.Int ? MathF.Truncate(targetValue) : targetValue;
        // Invalid was returned above, so what is not ExactValue here is EqualOrHigher.
        var isReached = evaluatingCondition == EvaluatingCondition.ExactValue ? value == target : value >= target;
        return isReached ? ConditionCheckResult.ConditionsFullfiled : ConditionCheckResult.ConditionsNotFullfiled;
    }

    private StatisticStruct? Find(string key) => Definitions.FirstOrDefault(definition => definition.StatKeyName == key);

    private double Read(string key, ValueBaseType_core type)
    {
        if (Find(key)?.ValueBaseType != type)
            return Nothing;
        // The cast makes both branches double, which holds each int exactly; a float would round
        // 16777217 to 16777216.
        var value = type == ValueBaseType_core.Float
            ? (double)GlobalPrefs_core.GetFloatCounter(key)
            : GlobalPrefs_core.Instance.getValueOfAchievementCounter(key);
        // A stored 0 reads as -1 too, so a counter set to 0 looks like one that never counted.
        return value > 0 ? value : Nothing;
    }

    /// <summary>A number of the other kind is refused: it would take the counter's place.</summary>
    private bool Write(string key, double value, ValueBaseType_core type)
    {
        if (Find(key)?.ValueBaseType != type)
            return false;
        // Cast to the defined kind before storing; for Int the fraction is dropped, so 7.9 is
        // written as 7.
        if (type == ValueBaseType_core.Float)
            GlobalPrefs_core.SetCounter(key, (float)value);
        else
            GlobalPrefs_core.SetCounter(key, int.CreateSaturating(value));
        return true;
    }
}
