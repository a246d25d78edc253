namespace Orvane.Logic.Enums;

/// <summary>Side of a fight.</summary>
public enum FightParticipantType
{
    Invalid = 0,
    Attacker = 1,
    Defender = 2,
}
