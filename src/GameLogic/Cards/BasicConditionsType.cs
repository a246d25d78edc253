/*
 * Numbers the conditions one by one rather than as bits, so a value names a single condition and
 * can't be combined: 3 is a condition of its own, not 1 and 2 together.
 */
namespace Orvane.Logic.Enums;

/// <summary>The conditions of card effects.</summary>
public enum BasicConditionsType
{
    /// <summary>
    /// Being 0, this is what an unset field of this type holds.
    /// </summary>
    NoType = 0,
    IfYouWonTheCombat = 1,
    IsCurrentCombatDefenderAHero = 2,
    IsFighterStartPositionDifferentThanCurrentOne = 3,
    IfYouLostTheCombat = 4,
    HasRage = 5,
    CurrentLittleRedBasketEquals = 6,
    CurrentLittleRedBasketDoesNotEqual = 7,
    CurrentCombatFightersAreInMeleeRange = 8,
    HasFighterHealthInRange = 9,
    IsCurrentCombatDefenderASidekick = 10,
    CantBeCanceled = 11,
    AreHeroAndSidekickInMeleeRange = 12,
    HasAttackCardValuePredictionSucceded = 13,
    JekyllDefenderOrHydeAttacker = 14,
    IsFighterAlive = 15,
    InvisibleManIsOnTheFog = 16,
    InvisibleManStartedTurnOnTheFog = 17,
    InvisibleManIsNotOnTheFog = 18,
}
