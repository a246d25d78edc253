namespace Orvane.Logic;

/// <summary>On a performed action: an achievement that is unlocked once the action can no longer be undone.</summary>
public sealed class AchievementUnlockedComponent(string achievementKeyName, int receiverLocalPlayerId) : FixedComponent_core
{
    public string AchievementKeyName { get; private set; } = achievementKeyName;
    public int ReceiverLocalPlayerId { get; private set; } = receiverLocalPlayerId;

    public override void Describe(StateFields f)
    {
        AchievementKeyName = f.Value(nameof(AchievementKeyName), AchievementKeyName);
        ReceiverLocalPlayerId = f.Value(nameof(ReceiverLocalPlayerId), ReceiverLocalPlayerId);
    }
}

/// <summary>On a performed action: a statistic that changes once the action can no longer be undone.</summary>
public sealed class StatisticsChangeComponent(string statKeyName, int statID, float valueToAdd, ValueBaseType_core valueBaseType,
    int receiverLocalPlayerId) : FixedComponent_core
{
    public string StatKeyName { get; private set; } = statKeyName;
    public int StatID { get; private set; } = statID;
    public float ValueToAdd { get; private set; } = valueToAdd;
    public ValueBaseType_core ValueBaseType { get; private set; } = valueBaseType;
    public int ReceiverLocalPlayerId { get; private set; } = receiverLocalPlayerId;

    public override void Describe(StateFields f)
    {
        StatKeyName = f.Value(nameof(StatKeyName), StatKeyName);
        StatID = f.Value(nameof(StatID), StatID);
        ValueToAdd = f.Value(nameof(ValueToAdd), ValueToAdd);
        ValueBaseType = f.Value(nameof(ValueBaseType), ValueBaseType);
        ReceiverLocalPlayerId = f.Value(nameof(ReceiverLocalPlayerId), ReceiverLocalPlayerId);
    }
}
