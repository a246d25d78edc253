namespace Orvane.Logic;

/// <summary>The numbers of the rules.</summary>
public static class LogicConst
{
    /// <summary>Hand limit at the end of a turn.</summary>
    public const int MaxCards = 7;
    public const int MaxRage = 3;
    public const int CardsToDrawAtTheStartOfTheGame = 5;
    public const int MaxPlayers = 4;
    public const int MinPlayers = 2;

    /// <summary>Damage to each fighter of a player who must draw from an empty pile.</summary>
    public const int DamageWhenExhausted = 2;
    public const int CostOfOpeningADoor = 1;

    public const int AliceAbilityAttackBoost = 2;
    public const int AliceAbilityDefenseBoost = 1;
    public const int RestlessSpiritsDamage = 2;
    public const int RemnantOfValorDamage = 1;
    public const int MasterOfDisguiseDamage = 1;
    public const int StepLightlyDamage = 1;
    public const int StepLightlyDamageFromFog = 3;
    public const int RaveningSeductionMoveRange = 2;

    /// <summary>Besides the one that was played.</summary>
    public const int DoMyBiddingLeastCards = 2;
    public const int ProphecyCardsShown = 4;
    public const int ProphecyCardsTaken = 2;
    public const int BeowulfStartRage = 1;
    public const int RobinHoodSpecialAbilityMoveRange = 2;
    public const int DraculaSpecialAbilityDamage = 1;
    public const int DraculaSpecialAbilityCardsToDraw = 1;
    public const JekyllAndHydePersonality JekyllAndHydeStartPersonality = JekyllAndHydePersonality.Jekyll;
    public const int HydeSpecialAbilityDaage = 1;

    public const int FogTokenCount = 3;
    public const int InvisibleManAbilityDefenseBoost = 1;
    public const int InvisibleManConfoundCardToDiscard = 1;
    public const int VanishRecoverHealth = 1;
}
