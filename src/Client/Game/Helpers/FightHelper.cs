namespace Client;

/// <summary>What the views ask about the fight in progress. It reads the model and never changes it.</summary>
public sealed partial class FightHelper(GameModel gameModel)
{
    public bool IsDuringFight() => gameModel.CurrentFightInfo is not null;

    public bool IsBeforeResolveFightAction() => IsDuringFight() && !WasDoneSince<ResolveFightEAD, StartActionEAD>(gameModel);

    public bool IsBeforeRevealCardsAction() => IsDuringFight() && !(gameModel.IsTutorialMode
        ? WasDoneSince<TutorialRevealCardsForFightEAD, StartActionEAD>(gameModel)
        : WasDoneSince<RevealCardsUsedToFightEAD, StartActionEAD>(gameModel));

    public bool WasCombatSummaryAlreadyShowed(GameModel? model) =>
        model is not null && WasDoneSince<ShowFightSummaryEAD, RevealCardsUsedToFightEAD>(model);

    public FightStateType GetCurrentFightStateType()
    {
        if (gameModel.CurrentFightInfo is not { } fight)
            return FightStateType.Invalid;
        var next = gameModel.GetFirstExpected();
        if (fight.WinnerID != -1)
            return next is FinishFightEAD ? FightStateType.FightFinished : FightStateType.FightResolved;
        if (gameModel.Timeline.GetGetDoneActionOfTypeExpectedTypeTUntilU<RevealCardsUsedToFightPAD, StartFightWithCardPAD>(-1).Count > 0)
            return FightStateType.DuringFight;
        return next is RevealCardsUsedToFightEAD ? FightStateType.DefenderSelectedBeforeReveal : FightStateType.DefenderSelectsCard;
    }

    /// <summary>The step that is expected; for a question that a card may put to the other side, that card's effect.</summary>
    public ExpectedActionData_core? GetActingStep()
    {
        var next = gameModel.GetFirstExpected();
        return next is MakeChoiceDiscardOrLetMoveFogsEAD or SelectCardToDiscardEAD or ContinueFogMovementEAD
            && !next.HasComponentOfType<CardEffectTag>()
            ? gameModel.Timeline.DoneActions.LastOrDefault(step => step.EAD.HasComponentOfType<CardEffectTag>())?.EAD
            : next;
    }

    public int GetAttackerFighterIndex() => gameModel.CurrentFightInfo?.Attacker?.FighterID.FighterIndex ?? 0;

    public int GetDefenderFighterIndex() => gameModel.CurrentFightInfo?.Defender?.FighterID.FighterIndex ?? 0;

    public void GetPlayerAndFighterTypeForFighterId(FighterID id, out Player? player, out FighterType type)
    {
        player = gameModel.GetPlayerWithId(id.PlayerID);
        type = player?.GetFighterType(id) ?? FighterType.Invalid;
    }

    /// <summary>What is printed on the card, whether or not it counts.</summary>
    public int GetFightBaseValue(PlayerFightInfo? side) => CardOf(side)?.PrintedValue ?? 0;

    /// <summary>
    /// The card's value with all boosts, also those that are still to come from a hero's ability. Without a card nothing counts, and
    /// neither does a card that is ignored.
    /// </summary>
    public int GetFightTotalValue(PlayerFightInfo? side, out int printedValue)
    {
        printedValue = GetFightBaseValue(side);
        return side is null || side.SelectedCardID == CardID.Invalid || side.HasComponentOfType<IgnoreCardValueTagComponent>()
            ? 0
            : GameModel.CalculateBattlePoints(side, CardOf(side)).CardValue + GetFightBoostValue(side);
    }

    public int GetFightBoostValue(PlayerFightInfo? side) => GetBoost(side).Sum(changer => changer.IsCancelled ? 0 : changer.BoostValue);

    /// <summary>What changes the side's value; while nothing does, what its hero's ability is going to add.</summary>
    public List<CombatValueChanger> GetBoost(PlayerFightInfo? side)
    {
        List<CombatValueChanger> boosts = [.. side?.CombatValueChangers ?? []];
        if (side is null || boosts.Count > 0 || !IsBeforeResolveFightAction())
            return boosts;

        var defends = side.FighterID == gameModel.CurrentFightInfo?.Defender?.FighterID;
        var size = gameModel.GetFighterOfId(side.FighterID)?.GetFirstComponentOfType<AliceSizeComponent>()?.Size;
        if (size == (defends ? AliceSize.Small : AliceSize.Big))
        {
            var boost = defends ? LogicConst.AliceAbilityDefenseBoost : LogicConst.AliceAbilityAttackBoost;
            boosts.Add(CombatValueChanger.CreateBoost(boost, CombatValueChangerSourceType.AliceAbility));
        }

        if (defends && InvisibleManIsOnTheFog.IsOnTheFog(side.FighterID.PlayerID, gameModel))
        {
            boosts.Add(CombatValueChanger.CreateBoost(LogicConst.InvisibleManAbilityDefenseBoost,
                CombatValueChangerSourceType.InvisibleManAbility));
        }

        return boosts;
    }

    /// <summary>What was only passed over, as the rest of the turn of a player who has fallen in it, begins nothing.</summary>
    private static bool WasDoneSince<TDone, TStart>(GameModel model)
    {
        var steps = model.Timeline.DoneActions;
        var last = steps.Count - 1;
        while (last >= 0 && (steps[last].PAD is null || steps[last].EAD is not (TDone or TStart)))
            last--;
        return last >= 0 && steps[last].EAD is TDone;
    }

    private Card? CardOf(PlayerFightInfo? side) => gameModel.CardManager.GetCardWithIdOrNULL(side?.SelectedCardID ?? CardID.Invalid);
}
