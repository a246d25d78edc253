namespace Orvane.Logic.Enums;

/// <summary>What a counted increase of a combat value counts.</summary>
public enum IncreaseDamageTriggerType
{
    Invalid = 0,
    VoyageCadsCountInDiscard = 1,
}
