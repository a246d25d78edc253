namespace Orvane.Logic.Enums;

/// <summary>When a card effect applies; also the phase of a fight.</summary>
public enum TimingType
{
    Invalid = 0,
    Scheme = 1,
    FightStart = 2,
    FightDurning = 3,
    FightAfter = 4,
}
