namespace Orvane.Logic.Enums;

/// <summary>The stage of a fight as the client shows it.</summary>
public enum FightStateType
{
    Invalid = 0,
    DefenderSelectsCard = 1,
    DefenderSelectedBeforeReveal = 2,
    DuringFight = 3,
    FightResolved = 4,
    FightFinished = 5,
}
