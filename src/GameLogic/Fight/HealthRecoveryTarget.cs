/*
 * Tells which fighter is healed; an unset value reads as Invalid.
 */
namespace Orvane.Logic.Enums;

/// <summary>Who regains health.</summary>
public enum HealthRecoveryTarget
{
    Invalid = 0,
    YourCombatFighter = 1,
    YourFirstAliveHero = 2,
    YourFirstAliveSidekick = 3,
}
