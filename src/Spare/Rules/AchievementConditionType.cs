/*
 * Names the conditions under which achievements are earned. The numbers are written out, so moving
 * or inserting a member leaves the others' values alone, and an unset field of this type reads as
 * Invalid.
 */
namespace Orvane.Logic.Enums;

/// <summary>The condition of an achievement.</summary>
public enum AchievementConditionType
{
    Invalid = 0,
    WinFirstBattle = 1,
    Win1vs1OnlineBattle = 2,
    Win2vs2OnlineBattle = 3,
    WinXOnlineBattles = 4,
    DefeatFighterFirstTurn = 5,
    WinBattleWithNoCardsInDeck = 6,
    WinBattleWithNoCardsInHand = 7,
    CancelCardEffects = 8,
    BoostManeuver = 9,
    BoostAttack = 10,
    Have10OrMoreCardsInHand = 11,
    DefeatXSidekicks = 12,
    WinXBattlesAsHeroY = 13,
    DefeatFighterAsSmallAlice = 14,
    DefeatMedusaAsKingArthur = 15,
    DefeatHeroWithGazeOfStoneCard = 16,
    Play1001CardsAsSinbad = 17,
    WinAtZovevuAsBeowulf = 18,
    WinWithWildSymbolInBasket = 19,
}
