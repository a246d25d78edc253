namespace Orvane.Logic;

// What the cards of a fight do, and what several rules of fights share.
public sealed partial class GameModel
{
    /// <summary>Appends copies of the card's effects of one moment, in the order of the card.</summary>
    /// <param name="effectsCancelled">Only what can't be cancelled is left.</param>
    public static void AddEffectToList(List<ExpectedActionData_core> list, Card? card, bool effectsCancelled, TimingType timing)
    {
        if (card is null)
            return;
        for (var i = 0; i < card.Effects.Count; i++)
        {
            var effect = card.Effects[i];
            if (effect.Timming == timing && (!effectsCancelled || effect.ExpectedToInvoke.HasComponentOfType<CantBeCancelledTag>()))
                list.Add(effect.ExpectedToInvoke.GetCopy());
        }
    }

    /// <summary>The defender's effects come before the attacker's.</summary>
    private void AddEffectsOfFight(List<ExpectedActionData_core> list, TimingType timing)
    {
        AddEffectsOfSide(CurrentFightInfo!.Defender!);
        AddEffectsOfSide(CurrentFightInfo.Attacker!);

        void AddEffectsOfSide(PlayerFightInfo side) =>
            AddEffectToList(list, CardManager.GetCardWithIdOrNULL(side.SelectedCardID), side.CardsEffectsCancelled, timing);
    }

    public CardCombatValueHelperData CalculateBattlePoints(PlayerFightInfo? side) =>
        side is null ? default : CalculateBattlePoints(side, CardManager.GetCardWithIdOrNULL(side.SelectedCardID));

    /// <summary>
    /// Online, a player closes what he could still take back before somebody else acts. To be called right before the list is put
    /// in front of what is expected.
    /// </summary>
    private void insertConfirmPassAxtionToOtherPlayerEADIfNeeded(List<ExpectedActionData_core> list)
    {
        if (GameNetworkMode != GameNetworkMode.Online)
            return;
        for (var i = 0; i < list.Count; i++)
        {
            var owner = list[i].OwnerPlayerId;
            var follower = i + 1 < list.Count ? list[i + 1] : Timeline.GetFirstExpected();
            if (follower is not null && follower.OwnerPlayerId != owner && owner != LogicConsts_core.ControllerActionPlayerID
                && list[i].CanBeUndo == UndoStateType_core.CanBeUndo)
                list.Insert(i + 1, new ConfirmPassActionToOtherPlayerEAD(owner));
        }
    }

    /// <summary>Adds the boost that is printed on a card, or what a lock on the side's value makes of it.</summary>
    private static void AddBoostOfCard(PlayerFightInfo side, Card card, CombatValueChangerSourceType source) =>
        AddChanger(side, CombatValueChanger.CreateBoost(Math.Max(0, card.PrintedBoostValue), source, card.ID));

    private static void AddChanger(PlayerFightInfo side, CombatValueChanger changer)
    {
        if (side.GetFirstComponentOfType<CardValuModificationDisableTag>() is { staticValueOfCard: var locked })
            changer = changer.SetValue == CombatValueChanger.SetsNothing ? changer with { BoostValue = locked } : changer with { SetValue = locked };
        side.CombatValueChangers = side.CombatValueChangers.Add(changer);
    }

    /// <summary>Moves a card between two piles of its player, whose team then knows it.</summary>
    private void moveCardFromHolderToHolderWithRad(CardID card, CardHolderType from, CardHolderType to)
    {
        foreach (var player in GetTeam(card.PlayerID))
            markAsSeenAndAddRADToCurrentAction(card, player.Id);
        moveCardWithRAD(card, card.PlayerID, from, to);
    }
}
