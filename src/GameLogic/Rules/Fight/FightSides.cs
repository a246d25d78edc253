namespace Orvane.Logic;

// Who can fight whom, and what each side brings along.
public sealed partial class GameModel
{
    /// <summary>Whether the player has a living fighter who may play the card.</summary>
    public bool HasCasterFromCardOnBoard(int ownerPlayerID, CardID cardID)
    {
        var card = CardManager.GetCardWithIdOrNULL(cardID)!;
        var player = Players[ownerPlayerID];
        if (!player.GetAllFighters().Exists(fighter => fighter.IsAlive && (fighter.Type & card.FighterType) != 0))
            return false;
        if (player.GetFirstComponentOfType<JekyllAndHydeAbilityPlayerComponent>() is not { } ability
            || card.FighterType != FighterType.Hero)
            return true;
        if (card.GetFirstComponentOfType<JekyllAndHydeCardComponent>() is { } required)
            return required.RequiredPersonality == ability.Personality;
        DebugLogger_core.LogError($"Karta {card.Name} nie posiada wypełnionego taga dla postaci Jekyll And Hyde");
        return true;
    }

    /// <summary>Whether one of the player's fighters of this type could attack somebody.</summary>
    public bool HasAnyOpponentInRange(int playerID, FighterType type)
    {
        var player = Players[playerID];
        return (type & FighterType.Hero) != 0 && HasAnyOpponentInRange(player.Heroes)
            || (type & FighterType.Sidekick) != 0 && HasAnyOpponentInRange(player.SideKicks);
    }

    /// <summary>The player's living fighters who may play the card, heroes first.</summary>
    public List<FighterID> GetAvalibleFighters(CardID cardID, int ownerPlayerID)
    {
        var type = CardManager.GetCardWithIdOrNULL(cardID)!.FighterType;
        var fighters = new List<FighterID>();
        foreach (var fighter in Players[ownerPlayerID].GetAllFighters())
        {
            if (fighter.IsAlive && (fighter.Type & type) != 0)
                fighters.Add(fighter.fighterID);
        }

        return fighters;
    }

    /// <summary>
    /// Melee fighters reach the spaces beside them, ranged ones their whole zone too, as far as no closed door is in the way.
    /// </summary>
    public List<FighterID> GetDefendersInRange(FighterID attacker)
    {
        var defenders = new List<FighterID>();
        if (GetFighterOfId(attacker) is not { PlacesOnBoard: [var place, ..], AttackType: var attackType })
            return defenders;
        if (attackType == AttackType.Range)
            defenders.AddRange(GetOpponenFightersInFields(attacker.PlayerID, GetFieldsInRangeForRangedAttack(Board.Fields[place])));

        foreach (var beside in GetOpponenFightersInFields(attacker.PlayerID, GetNeighboursOf(place)))
        {
            if (!defenders.Contains(beside))
                defenders.Add(beside);
        }

        return defenders;
    }

    public void SetAttackerForFight(int playerID, FighterID fighterID, CardID cardID)
    {
        var side = new PlayerFightInfo(fighterID, cardID);
        if (Players[playerID].GetFighterOfID(fighterID)?.GetFirstComponentOfType<AliceSizeComponent>() is { Size: AliceSize.Big })
            AddAbilityBoost(side, LogicConst.AliceAbilityAttackBoost, CombatValueChangerSourceType.AliceAbility);
        CurrentFightInfo!.Attacker = side;
    }

    public void SetDefenderForFight(int playerID, FighterID fighterID)
    {
        var side = new PlayerFightInfo(fighterID, CardID.Invalid);
        CurrentFightInfo!.Defender = side;
        if (Players[playerID].GetFighterOfID(fighterID) is not { } fighter)
            return;
        if (fighter.GetFirstComponentOfType<AliceSizeComponent>() is { Size: AliceSize.Small })
            AddAbilityBoost(side, LogicConst.AliceAbilityDefenseBoost, CombatValueChangerSourceType.AliceAbility);
        if (InvisibleManIsOnTheFog.IsOnTheFog(playerID, this))
            AddAbilityBoost(side, LogicConst.InvisibleManAbilityDefenseBoost, CombatValueChangerSourceType.InvisibleManAbility);
    }

    /// <summary>The spaces of a zone that closed doors don't cut off.</summary>
    private List<BoardField> GetFieldsInRangeForRangedAttack(BoardField startingPlace) =>
        removeFieldsBlockedByDoors(Board.GetFieldsOfType(startingPlace), startingPlace);

    private static void AddAbilityBoost(PlayerFightInfo side, int boost, CombatValueChangerSourceType source) =>
        side.CombatValueChangers = side.CombatValueChangers.Add(CombatValueChanger.CreateBoost(boost, source));
}
