namespace Orvane.Logic;

// What a card is worth in a fight.
public sealed partial class GameModel
{
    /// <summary>Every boost is added; of the changes that set a value the last one holds.</summary>
    public static CardCombatValueHelperData CalculateBattlePoints(Card? card, IReadOnlyList<CombatValueChanger> changers)
    {
        if (card is null)
            return default;
        var value = card.PrintedValue;
        var boost = 0;
        for (var i = 0; i < changers.Count; i++)
        {
            if (changers[i].IsCancelled)
                continue;
            boost += changers[i].BoostValue;
            if (changers[i].SetValue != CombatValueChanger.SetsNothing)
                value = changers[i].SetValue;
        }

        return new CardCombatValueHelperData(card.PrintedValue, value, boost);
    }

    public static CardCombatValueHelperData CalculateBattlePoints(PlayerFightInfo? side, Card? card) =>
        side is null || side.HasComponentOfType<IgnoreCardValueTagComponent>()
            ? default
            : CalculateBattlePoints(card, side.CombatValueChangers);

    /// <summary>False when the opponent's card has fixed the value of the player's side, or keeps all damage from his own.</summary>
    public bool CanValueStillCount(int playerID) =>
        GetFightSideOf(playerID) is { } side
        && !side.HasComponentOfType<IgnoreCardValueTagComponent>() && !side.HasComponentOfType<CardValuModificationDisableTag>()
        && (side == CurrentFightInfo!.Defender || CurrentFightInfo.Defender?.HasComponentOfType<DamageShiledTag>() != true);

    /// <summary>The player's side of the fight in progress.</summary>
    public PlayerFightInfo? GetFightSideOf(int playerID) =>
        CurrentFightInfo?.Attacker?.FighterID.PlayerID == playerID ? CurrentFightInfo.Attacker
        : CurrentFightInfo?.Defender?.FighterID.PlayerID == playerID ? CurrentFightInfo.Defender
        : null;

    /// <summary>The fighter with which the player takes part in the fight; a partner's doesn't count.</summary>
    public Fighter? GetFighterInFight(int playerID) => GetFightSideOf(playerID) is { } side ? GetFighterOfId(side.FighterID) : null;

    /// <summary>The side that fights against the player.</summary>
    public PlayerFightInfo? GetFightSideAgainst(int playerID) =>
        CurrentFightInfo?.PlayerID == playerID ? CurrentFightInfo.Defender : CurrentFightInfo?.Attacker;

    /// <summary>The player who fights against this one.</summary>
    public Player? GetBattleOpponent(int playerID) => GetPlayerWithId(GetFightSideAgainst(playerID)?.FighterID.PlayerID ?? -1);

    /// <summary>The one player whom an effect names, or the opponent in the fight.</summary>
    public Player? GetTargetPlayer(Target target, int ownerId) => target.Type switch
    {
        Target.TargetType.Concrete => GetPlayerWithId(target.Value),
        Target.TargetType.BattleOpponent => GetBattleOpponent(ownerId),
        _ => null,
    };

    public TimingType GetCurrentFightPhase() => CurrentFightInfo?.CurrentPhase ?? TimingType.Invalid;

    /// <summary>Tutorials show fights that no rule has started.</summary>
    public void SetTutorialCachedFight(FightData? fight)
    {
        if (IsTutorialMode)
            CurrentFightInfo = fight;
        else
            DebugLogger_core.LogError("ie używaj tej funkcji poza tutorialem!");
    }

    /// <summary>
    /// The basket symbol on top of the player's discard pile; all of them when there is no single one. A card that boosts the maneuver
    /// under way is as good as discarded.
    /// </summary>
    public LittleRedBasketItem GetLittleRedBasketItem(Player? player)
    {
        var discarded = CurrentMovementData is { CardsUsedToBoost: [_, ..] boosts } movement && movement.PlayerID == player?.Id
            ? boosts
            : player?.Deck.CardsOnDiscard;
        return discarded is [.., var top]
            && CardManager.GetCardWithIdOrNULL(top)!.GetComponentsOfType<LittleRedBasketSymbolCardComponent>() is [var symbol]
                ? symbol.BasketItem
                : LittleRedBasketItem.Wild;
    }
}

/// <summary>What a side's card counts in a fight, before both are added up.</summary>
public readonly record struct CardCombatValueHelperData(int UsedCardPrintedValue, int CardValue, int TotalBoost)
{
    public int TotalValue => CardValue + TotalBoost;
}
