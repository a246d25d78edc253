namespace Client;

/// <summary>The achievements that a single moment of a game earns, by their place in the list. The others follow from statistics.</summary>
public enum AchievementId
{
    Win = 0,
    OnlineWin = 1,
    OnlineTeamWin = 2,
    DefeatInFirstRound = 5,
    WinWithEmptyDeck = 6,
    WinWithEmptyHand = 7,
    CancelEffects = 8,
    BoostManeuver = 9,
    BoostAttack = 10,
    HandOfTen = 11,
    SmallAliceDefeats = 16,
    KingArthurDefeatsMedusa = 20,
    GazeOfStone = 24,
    BeowulfWinsAtHome = 32,
    WinWithWildBasket = 36,
    BigfootsLongWalk = 40,
    WinWithAllOutlaws = 44,
    DraculasGreatBoost = 48,
    VanishInTeamGame = 52,
    TenTransformations = 56,
    RightPrediction = 60,
}
