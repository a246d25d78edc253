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
    private void InsertConfirmPassActionToOtherPlayerEADIfNeeded(List<ExpectedActionData_core> list)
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

    /// <summary>The boost that is printed on a card; 0 for a card without one.</summary>
    private int GetBoostOf(CardID card) => Math.Max(0, CardManager.GetCardWithIdOrNULL(card)?.PrintedBoostValue ?? 0);

    /// <summary>Adds a change to the value of a player's side; undo brings the side back as it was.</summary>
    private ActionStatus_core ChangeValueOf(int playerID, CombatValueChanger changer)
    {
        if (GetFightSideOf(playerID) is not { } side)
            return ActionStatus.CurrentFightNULL;
        RememberSide(side);
        AddChanger(side, changer);
        return ActionStatus_core.Ok;
    }

    /// <summary>Marks a side for the rest of the fight; undo takes the mark off.</summary>
    private ActionStatus_core AddToSide(PlayerFightInfo? side, Component_core mark)
    {
        if (side is null)
            return ActionStatus_core.Unknown;
        RememberSide(side);
        side.AddComponent(mark);
        return ActionStatus_core.Ok;
    }

    private void RememberSide(PlayerFightInfo side) =>
        Timeline.AddRADToCurrentAction(new FightSideChangedRAD(side == CurrentFightInfo!.Defender, side.GetCopy()));

    private static void AddChanger(PlayerFightInfo side, CombatValueChanger changer)
    {
        if (side.GetFirstComponentOfType<CardValuModificationDisableTag>() is { staticValueOfCard: var locked })
            changer = changer.SetValue == CombatValueChanger.SetsNothing
                ? changer with { BoostValue = locked }
                : changer with { SetValue = locked };
        side.CombatValueChangers = side.CombatValueChangers.Add(changer);
    }

    /// <summary>Cancels what is still expected and answers which elements that are.</summary>
    private List<int> CancelExpected(Func<ExpectedActionData_core, bool> isMeant)
    {
        var cancelled = new List<int>();
        foreach (var element in Timeline.ExpectedActions)
        {
            if (!isMeant(element.EAD))
                continue;
            element.EAD.AddComponent(new CancelledTag_Core());
            cancelled.Add(element.Id);
        }

        return cancelled;
    }

    /// <summary>Moves a card between two piles of its player, whose team then knows it.</summary>
    private void MoveCardFromHolderToHolderWithRad(CardID card, CardHolderType from, CardHolderType to)
    {
        if (GetPlayerWithId(card.PlayerID)?.GetCardIndex(from, card) is not >= 0)
            return;
        MarkAsSeenByTeamAndAddRADToCurrentAction(card, card.PlayerID);
        MoveCardWithRAD(card, card.PlayerID, from, to);
    }
}
