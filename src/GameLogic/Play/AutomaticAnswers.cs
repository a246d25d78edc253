/*
 * Turns a list of expected actions into one ready answer, or into null when a person or decider
 * has to choose. `For` looks up each action's exact type in `Table` and takes the match with the
 * lowest row, so the order of rows is a priority. If no row applies, it passes the first open
 * question to `WithoutPlayer`, which answers for defeated players and where a choice would change
 * nothing. The code only builds answers and leaves performing them to the caller: `GameRun.Step`
 * hands in the whole list and asks its decider on null, while `NextSteps.FindAutomatic` hands in a
 * single action.
 */
namespace Orvane.Logic;

/// <summary>
/// Answers the expected actions that need nobody's decision. The table belongs to the rules: the controller, the computer opponent,
/// the tools and the tests all move a game on with it.
/// </summary>
public static class AutomaticAnswers
{
    /// <summary>When several kinds are expected at once, the one that stands first here is answered.</summary>
    private static readonly Answer[] Table =
    [
        Row<StartMovementTriggerEAD>(player => new StartMovementTriggerPAD(player)),
        Row<StartMovementEAD>(player => new StartMovementPAD(player)),
        WhenAlone<FinishCurrentMovementEAD>(player => new FinishCurrentMovementPAD(player)),
        WhenAlone<EndActionEAD>(player => new EndActionPAD(player)),
        WhenAlone<EndYourTurnEAD>(player => new EndYourTurnPAD(player)),
        Row<SelectFighterAsAttackerTriggerEAD>(player => new SelectFighterAsAttackerTriggerPAD(player)),
        Row<SelectFighterAsDefenderTriggerEAD>(player => new SelectFighterAsDefenderTriggerPAD(player)),
        Row<StartGameEAD>(player => new StartGamePAD(player)),
        Row<ConfirmStartMainGameEAD>(player => new ConfirmStartMainGamePAD(player)),
        Row<SelectStartPositionTriggerEAD>(player => new SelectStartPositionTriggerPAD(player)),
        Row<SelectCardAsFightExtraBoostTriggerEAD>(player => new SelectCardAsFightExtraBoostTriggerPAD(player)),
        Row<ChangeAliceSizeEAD>(_ => new ChangeAliceSizePAD()),
        Row<SelectCardToDiscardTriggerEAD>(_ => new SelectCardToDiscardTriggerPAD()),
        Row<SelectFighterForSchemeTriggerEAD>(player => new SelectFighterForSchemeTriggerPAD(player)),
        Row<DealDamageTriggerEAD>(_ => new DealDamageTriggerPAD()),
        Row<RespawnSidekickTriggerEAD>(player => new RespawnSidekickTriggerPAD(player)),
        Row<IncreaseCurrentCombatValueTriggerEAD>(_ => new IncreaseCurrentCombatValueTriggerPAD()),
        Row<IncreaseCurrentCombatValueEAD>(_ => new IncreaseCurrentCombatValuePAD()),
        Row<SetCombatValueEAD>(_ => new SetCombatValuePAD()),
        Row<DiscardRandomCardTriggerEAD>(_ => new DiscardRandomCardTriggerPAD()),
        Row<DiscardRandomCardEAD>(_ => new DiscardRandomCardPAD()),
        Row<TriggerTakeVoyageCardsFromDiscardEAD>(_ => new TriggerTakeVoyageCardsFromDiscardPAD()),
        Row<RecoverHealthTriggerEAD>(player => new RecoverHealthTriggerPAD(player)),
        Row<RecoverHealthEAD>((action, _) => new RecoverHealthPAD(ConcernedPlayer(action))),
        Row<DiscardTopCardAndAddItsBoostToFightEAD>(_ => new DiscardTopCardAndAddItsBoostToFightPAD()),
        Row<MarkOpponentHandAsSeenEAD>(player => new MarkOpponentHandAsSeenPAD(player)),
        Row<SwapAliceSizeEAD>(_ => new SwapAliceSizePAD()),
        Row<RestlessSpiritsTriggerEAD>(player => new RestlessSpiritsTriggerPAD(player)),
        Row<RestlessSpiritsDrawCardTriggerEAD>(player => new RestlessSpiritsDrawCardTriggerPAD(player)),
        Row<DrawCardFromRevealTriggerEAD>(player => new DrawCardFromRevealTriggerPAD(player)),
        Row<SelectCardFromRevealToPutBackTriggerEAD>(player => new SelectCardFromRevealToPutBackTriggerPAD(player)),
        Row<SelectFighterToDealDamageInFighterZoneTriggerEAD>(player => new SelectFighterToDealDamageInFighterZoneTriggerPAD(player)),
        Row<ActivateDamageShieldToTheEndOfTheBattleEAD>(_ => new ActivateDamageShieldToTheEndOfTheBattlePAD()),
        Row<SetRageEAD>(player => new SetRagePAD(player)),
        Row<IncreaseRageEAD>(_ => new IncreaseRagePAD()),
        Row<IncreaseBattleValueByRageEAD>(_ => new IncreaseBattleValueByRagePAD()),
        Row<SpendRageEAD>(player => new SpendRagePAD(player)),
        Row<SwapFightersTriggerEAD>(player => new SwapFightersTriggerPAD(player)),
        Row<DefeatFighterTriggerEAD>(player => new DefeatFighterTriggerPAD(player)),
        Row<VigorAndCourageCardEAD>(player => new VigorAndCourageCardPAD(player)),
        Row<AddRageByLastCardOnDiscardEAD>(player => new AddRageByLastCardOnDiscardPAD(player)),
        Row<GainExtraActionEAD>(player => new GainExtraActionPAD(player)),
        Row<DiscardRandomCardFromHandAndBoostOwnerBattleEAD>(_ => new DiscardRandomCardFromHandAndBoostOwnerBattlePAD()),
        Row<BoostOwnerBattleValueByLastCardOnTargetDiscardEAD>(_ => new BoostOwnerBattleValueByLastCardOnTargetDiscardPAD()),
        Row<ReturnCardFromTopDiscardEAD>(player => new ReturnCardFromTopDiscardPAD(player)),
        Row<ReturnBattleCardToHandEAD>(player => new ReturnBattleCardToHandPAD(player)),
        Row<DrawCardTriggerEAD>(player => new DrawCardTriggerPAD(player)),
        Row<StealFromTheRichCardEAD>(player => new StealFromTheRichCardPAD(player)),
        Row<DrawCardsBasedOnDamageDealtEAD>(player => new DrawCardsBasedOnDamageDealtPAD(player)),
        Row<MasterOfDisguiseCardTriggerEAD>(player => new MasterOfDisguiseCardTriggerPAD(player)),
        Row<SelectOpponentToDiscardCardOfYourChoiceTriggerEAD>(player => new SelectOpponentToDiscardCardOfYourChoiceTriggerPAD(player)),
        Row<MakeChoiceToSwapOpponentsCardValueAndBoostTriggerEAD>(player =>
            new MakeChoiceToSwapOpponentsCardValueAndBoostTriggerPAD(player)),
        Row<TriggerRecoverHealthToASpecificValueEAD>(player => new TriggerRecoverHealthToASpecificValuePAD(player)),
        Row<SelectOpponentForConfirmSuspicionsTriggerEAD>(player => new SelectOpponentForConfirmSuspicionsTriggerPAD(player)),
        Row<DiscardOpponentsCardAndDealDamageToOpponentHeroEqualtToItsBoostEAD>(player =>
            new DiscardOpponentsCardAndDealDamageToOpponentHeroEqualtToItsBoostPAD(player)),
        Row<MakeOpponentAttackCardPrintedValuePredictionTriggerEAD>(player =>
            new MakeOpponentAttackCardPrintedValuePredictionTriggerPAD(player)),
        Row<DealDamageEAD>(_ => new DealDamagePAD()),
        Row<ChangeFightPhaseEAD>(player => new ChangeFightPhasePAD(player)),
        Row<CancelAllOponentFightEffectsEAD>(_ => new CancelAllOponentFightEffectsPAD()),
        Row<IgnoreOpponentsCardsValueEAD>(_ => new IgnoreOpponentsCardsValuePAD()),
        Row<RevealCardsUsedToFightEAD>(player => new RevealCardsUsedToFightPAD(player)),
        Row<ResolveFightEAD>(player => new ResolveFightPAD(player)),
        Row<ShowFightSummaryEAD>(player => new ShowFightSummaryPAD(player)),
        Row<DefeatFighterEAD>(player => new DefeatFighterPAD(player)),
        Row<DrawCardEAD>((action, player) => new DrawCardPAD(player, ConcernedPlayer(action))),
        Row<ConfirmEndGameEAD>(player => new ConfirmEndGamePAD(player)),
        Row<SwapJekyllHydePersonalityEAD>(player => new SwapJekyllHydePersonalityPAD(player)),
        Row<TakeTopCardToHandAndDealBoostDamageEAD>(player => new TakeTopCardToHandAndDealBoostDamagePAD(player)),
        Row<TriggerDiscardCardsToIncreaseFightValueEAD>(player => new TriggerDiscardCardsToIncreaseFightValuePAD(player)),
        Row<RecoverHealthBasedOnCircumstancesTriggerEAD>(player => new RecoverHealthBasedOnCircumstancesTriggerPAD(player)),
        Row<ReturnOpponentSelectedAttackCardEAD>(player => new ReturnOpponentSelectedAttackCardPAD(player)),
        Row<RaveningSeductionCardTriggerEAD>(player => new RaveningSeductionCardTriggerPAD(player)),
        Row<IncreaseCurrentCombatValueByOpponentBoostEAD>(player => new IncreaseCurrentCombatValueByOpponentBoostPAD(player)),
        Row<IncreaseCombatValueForEachSidekickInOpponentZoneEAD>(player => new IncreaseCombatValueForEachSidekickInOpponentZonePAD(player)),
        Row<DoMyBiddingCardTriggerEAD>(player => new DoMyBiddingCardTriggerPAD(player)),
        Row<DealDamageToFighterBasedOnAdjacentFightersEAD>(player => new DealDamageToFighterBasedOnAdjacentFightersPAD(player)),
        Row<TriggerMarkOpponentHandAsSeenEAD>(player => new TriggerMarkOpponentHandAsSeenPAD(player)),
        Row<SelectNewPositionTriggerEAD>(player => new SelectNewPositionTriggerPAD(player)),
        Row<RemoveFighterFromBoardEAD>(player => new RemoveFighterFromBoardPAD(player)),
        WhenAlone<EndYourTurnEarlyEAD>(player => new EndYourTurnEarlyPAD(player)),
        Row<TeleportToFogTriggerEAD>(player => new TeleportToFogTriggerPAD(player)),
        Row<StartFogMovementTriggerEAD>(player => new StartFogMovementTriggerPAD(player)),
        Row<StartFogMovementEAD>(player => new StartFogMovementPAD(player)),
        Row<DrawXCardsAndDiscardYFromHandEAD>(player => new DrawXCardsAndDiscardYFromHandPAD(player)),
        Row<InvisibleManImpossibleToSeeEAD>(player => new InvisibleManImpossibleToSeePAD(player)),
        Row<InvisibleManConfoundTriggerEAD>(player => new InvisibleManConfoundTriggerPAD(player)),
        Row<StepLightlyDealDamageEAD>(player => new StepLightlyDealDamagePAD(player)),
        Row<MakeChoiceMoveFogOrInvisibleManTriggerEAD>(player => new MakeChoiceMoveFogOrInvisibleManTriggerPAD(player)),
    ];

    /// <summary>
    /// Maps each kind to its index in `Table`, and that index doubles as its priority:
    /// `StartMovementTriggerEAD` is 0, `StartGameEAD` is 7. This field must stay below `Table`,
    /// because static initializers run in textual order and would otherwise read null. Two rows of
    /// one kind make `ToDictionary` throw, which breaks the whole class at its first use.
    /// </summary>
    private static readonly Dictionary<Type, int> RowOf =
        Table.Select((answer, row) => (answer.Kind, row)).ToDictionary(entry => entry.Kind, entry => entry.row);

    /// <param name="expected">What is expected now.</param>
    /// <param name="playerId">Who gives the answer: the owner of the first expected action.</param>
    /// <returns>The answer, or null where somebody has to decide.</returns>
    public static PerformedActionData_core? For(GameModel game, IReadOnlyList<ExpectedActionData_core> expected, int playerId)
    {
        // Starts above every possible row, so the first match is always taken. Afterwards it holds
        // the row of `found` and means nothing while `found` is null.
        var first = int.MaxValue;
        // `question` keeps the first action that no row took at its turn. It counts only if
        // `found` is still null after the loop, so a table answer anywhere in the list goes before
        // an open question, even one that stands earlier.
        ExpectedActionData_core? found = null, question = null;
        // The whole list is read even after a match, since a later action may have a lower row.
        // With `StartGameEAD` (row 7) followed by `StartMovementEAD` (row 1), the movement is
        // answered.
        for (var i = 0; i < expected.Count; i++)
        {
            var action = expected[i];
            // This kind ends the search at once and overrides a match found earlier in the list.
            // With something left to place the result is null, so neither the table nor
            // `WithoutPlayer` gets to confirm the start for the player.
            if (action is ConfirmAllStartChoicesEAD)
                return HasNothingToPlace(game, playerId) ? new ConfirmAllStartChoicesPAD(playerId) : null;
            // The lookup goes by runtime type, so a class derived from a listed kind doesn't
            // match. The strict comparison keeps the earlier of two actions of one kind. An
            // `EndActionEAD` beside another choice fails the test for being alone and becomes the
            // question instead; beside nothing but a `ChangePlayerTypeEAD_core` it is answered.
            if (RowOf.TryGetValue(action.GetType(), out var row) && row < first && (!Table[row].OnlyAlone || IsAlone(expected)))
                (first, found) = (row, action);
            else if (action is not ChangePlayerTypeEAD_core)
                question ??= action;
        }

        // The answer is made out in the name of `playerId`, not of the owner of `found`. Rows that
        // need to know more read it from the action itself.
        if (found is not null)
            return Table[first].Give(found, playerId);
        // `question` is null for an empty list, or for one that holds nothing but offers to change
        // the player type. In tutorial mode open questions are left to the player, while the rows
        // of the table are still answered above.
        return question is null || game.IsTutorialMode ? null : WithoutPlayer(game, question);
    }

    /// <summary>
    /// Nobody is asked where there is nothing to choose, and nobody waits for a player who is out: what is left for him to decide gets
    /// the simplest answer. Only he himself puts away the fight in which he fell, and decides whether to watch.
    /// </summary>
    private static PerformedActionData_core? WithoutPlayer(GameModel game, ExpectedActionData_core question)
    {
        // Asks about the owner of the question, who needn't be the `playerId` given to `For`. For
        // the two excepted kinds `isOut` is false whatever the state of the player, so they go on
        // below as if he were still in the game.
        var isOut = question is not (FinishFightEAD or ConfirmSurrenderOrSpectateEAD)
            && game.isPlayerDefeated(game.GetPlayerWithId(question.OwnerPlayerId));
        // A question that can't be skipped needs a real answer, so this branch has to come before
        // the skips below. For a player who is out the picker returns 0 at every choice, which
        // makes the result the same when the game is repeated. Everybody else gets an answer only
        // in the cases of `AnswerInVain`.
        if (question.CanBeSkipped != SkipStateType_core.CanBeSkipped)
            return isOut ? OfferedAnswers.PickTo(question, game, _ => 0) : AnswerInVain(game, question);
        // Only questions that may be skipped get here. Skipping comes before the look at a forced
        // option, so a list in which no option is worth choosing is skipped rather than answered
        // with its first one.
        if (isOut || OffersNothing(game, question))
            return new SkipPAD_Core(question.OwnerPlayerId);
        // At least one option is worth choosing by now. Where the game says that the list leaves
        // no choice, index 0 is given; in all other cases null sends the question back to the
        // caller.
        return question is SelectOptionsFromListEAD list && game.LeavesNoChoice(list)
            ? new SelectOptionsFromListPAD(list.OwnerPlayerId, [0])
            : null;
    }

    /// <summary>Gives the only card that fits. Leaves the values of a fight as they are where no answer could change its outcome.</summary>
    private static PerformedActionData_core? AnswerInVain(GameModel game, ExpectedActionData_core question)
    {
        var owner = question.OwnerPlayerId;
        // The list pattern matches exactly one card: with two the player chooses, and with none
        // the result is null, too. Discarding for a higher value is declined with null as the
        // card, either because there is no card or because the owner's value can't count any more.
        // The printed values are kept only for the attacker's side; a defender is asked even if
        // his value no longer counts.
        return question switch
        {
            DiscardCardAndTakeDamageEqualToItsBoostEAD { CardsToSelectFrom: [var only] } =>
                new DiscardCardAndTakeDamageEqualToItsBoostPAD(owner, only),
            DiscardCardsToIncreaseFightValueEAD discard when discard.AvailableCards.Count == 0 || !game.CanValueStillCount(owner) =>
                new DiscardCardsToIncreaseFightValuePAD(owner, null),
            MakeChoiceToSwapOpponentsCardPrintedAndBoostValuesEAD
                when game.GetFightSideOf(owner) == game.CurrentFightInfo?.Attacker && !game.CanValueStillCount(owner) =>
                new MakeChoiceToSwapOpponentsCardPrintedAndBoostValuesPAD(
                    owner, MakeChoiceToSwapOpponentsCardPrintedAndBoostValuesPAD.SelectedOption.KeepValues),
            _ => null,
        };
    }

    /// <summary>A defender without a card is no such case: he is told so.</summary>
    private static bool OffersNothing(GameModel game, ExpectedActionData_core question) => question switch
    {
        SelectFighterToDealDamageEAD damage => damage.Fighters.Count == 0,
        SelectOptionsFromListEAD list => !Enumerable.Range(0, list.ActionsToChooseFrom?.Count ?? 0)
            .Any(option => game.IsWorthChoosing(list, option)),
        SelectCardAsFightExtraBoostEAD => !game.CanValueStillCount(question.OwnerPlayerId),
        RemnantOfValorCardEAD => game.GetFightersThatWiilBeDealtDamageFromRemnantOfValor(question.OwnerPlayerId).Count == 0,
        _ => false,
    };

    /// <summary>A player with a lone hero and no fog tokens has no choice before the game; everybody else confirms his.</summary>
    private static bool HasNothingToPlace(GameModel game, int playerId) =>
        game.GetPlayerWithId(playerId) is { } player
        && player.GetAllFighters().Count == 1
        && !player.HasComponentOfType<InvisibleManFogComponent>();

    /// <summary>The standing offer to hand a player over to the computer is no alternative.</summary>
    private static bool IsAlone(IReadOnlyList<ExpectedActionData_core> expected) =>
        expected.Count(action => action is not ChangePlayerTypeEAD_core) == 1;

    /// <summary>
    /// Returns the player whom the effect is aimed at, and the owner where the action carries no
    /// such component. If player 0 owns a `DrawCardEAD` with target 1, the answer names 0 as the
    /// one who gives it and 1 as the one concerned. A target of 0 is a real player and doesn't fall
    /// back to the owner.
    /// </summary>
    private static int ConcernedPlayer(ExpectedActionData_core action) =>
        action.GetFirstComponentOfType<EffectTargetPlayerIDComponent>()?.TargetPlayerID ?? action.OwnerPlayerId;

    /// <summary>
    /// For rows whose answer depends on the action. The number of lambda parameters selects the
    /// overload: two come here, one goes to the next. `TEad` has no constraint, so a wrong type
    /// compiles and simply never matches.
    /// </summary>
    private static Answer Row<TEad>(Func<ExpectedActionData_core, int, PerformedActionData_core> give) =>
        new(typeof(TEad), OnlyAlone: false, give);

    /// <summary>
    /// Wraps the shorter lambda into the form that `Answer` stores and drops the action, so that
    /// `For` can call all rows alike.
    /// </summary>
    private static Answer Row<TEad>(Func<int, PerformedActionData_core> give) =>
        new(typeof(TEad), OnlyAlone: false, (_, player) => give(player));

    /// <summary>
    /// For steps that close something, such as a movement, an action or a turn: given beside
    /// another choice, they would take that choice away. The rule can only see the list that was
    /// passed in. A caller that passes a single action always finds it alone, unless it is the
    /// offer to change the player type.
    /// </summary>
    private static Answer WhenAlone<TEad>(Func<int, PerformedActionData_core> give) =>
        new(typeof(TEad), OnlyAlone: true, (_, player) => give(player));

    /// <summary>
    /// One row of the table. `Give` takes the matched action first and the answering player second;
    /// `OnlyAlone` is checked in `For` before the row can win, not when `Give` is called.
    /// </summary>
    private sealed record Answer(Type Kind, bool OnlyAlone, Func<ExpectedActionData_core, int, PerformedActionData_core> Give);
}
