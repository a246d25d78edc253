/*
 * Finds the words of a hint by asking a chain of For methods about the expected actions. Each of
 * them looks for its kinds through Expected and returns null to pass the question on. Besides
 * returning text, they may write a delay, a player or an ability into the HintMessage they are
 * handed. ForPassingOn starts the whole search again for the action that was done last.
 */
using static Orvane.Logic.Enums.PlayerCharacterType;

namespace Client;

// Which of the expected actions gives the hint. The order is behaviour: the first kind that is there decides, even with an empty text;
// then only the plain words for a choice are left.
public sealed partial class HintHelper
{
    /// <summary>
    /// The message is changed along the way and then goes to Found together with the chosen text.
    /// </summary>
    public string getHintMessageBasedOnExpecteedActionsList(IReadOnlyList<ExpectedActionData_core> actions, HintMessage message)
    {
        var expected = new Expected(actions);
        // ForSecretOfAnother has to stay first, because ForTurn and ForCardEffects would answer
        // the same actions with the very words it holds back.
        var text = ForSecretOfAnother(expected) ?? ForDamageAndDraws(expected, message) ?? ForTurn(expected, message)
            ?? ForMovesAndSetUp(expected, message) ?? ForCardEffects(expected, message) ?? ForFog(expected)
            ?? ForTutorial(actions, message)
            ?? ForDiscardByValue(expected);
        // An empty string ends the chain above just as a real text does, but here it counts as no
        // text, so ForOtherChoices still gets its turn.
        return Found(string.IsNullOrEmpty(text) ? ForOtherChoices(actions) : text, message);
    }

    /// <summary>Nobody is asked without being told what for.</summary>
    private static string ForOtherChoices(IEnumerable<ExpectedActionData_core> actions) =>
        TextOrNothing(actions.Select(action => action switch
    {
        SelectOpponentToDiscardCardOfYourChoiceEAD { OpponentsIDs.Count: 1 }
            or SelectOponentToDiscardCardVigorAndCourageEAD { Opponents.Count: 1 } => "LKey_Confirm Scheme",
        SelectOpponentForConfirmSuspicionsEAD or SelectOpponentForStealFromTheRichCardEAD or SelectOpponentToDiscardCardOfYourChoiceEAD
            or SelectPlayerForMasterOfDisguiseCardEAD or SelectOponentToDiscardCardVigorAndCourageEAD => "LKey_Hint Choose Opponent",
        MakeChoiceForStealFromTheRichCardEAD => "LKey_Choose One Effect",
        ChooseHowManyCardsDrawToTakeAndPutBackEAD => "LKey_Hint How Many Cards",
        ConfirmSuspicionCardEAD => "LKey_Hint Name A Value",
        MasterOfDisguiseCardEAD => "LKey_Hint Swap Places",
        FinishMasterOfDisguiseCardEAD or SwapFightersEAD => "LKey_Hint Confirm Swap",
        SelectTargetForRaveningSeductionEAD => "LKey_Hint Choose Fighter To Move",
        SelectJekyllAndHydePersonalityEAD => "LKey_Hint Choose Personality",
        ContinueFogMovementEAD => "LKey_Hint Move Fog",
        ConfirmNewPositionEAD or ConfirmAttackCardBoostEAD => "LKey_Confirm To Continue",
        _ => null,
    }).FirstOrDefault(key => key is not null));

    /// <summary>
    /// Lets a single return expression set the delay and yield the text, which comes back
    /// unchanged.
    /// </summary>
    private static string After(float seconds, HintMessage message, string text)
    {
        message.delay = seconds;
        return text;
    }

    /// <summary>The words for these choices would tell a hidden boost, or that a hand holds no defense.</summary>
    private string? ForSecretOfAnother(Expected expected) =>
        (expected.Find<ConfirmAttackCardBoostEAD>()?.OwnerPlayerId ?? expected.Find<SelectCardForDefenceEAD>()?.OwnerPlayerId) is { } owner
        && owner != helper.GetLocalPlayerID()
            ? Text("LKey_Wait", NameOf(owner))
            : null;

    /// <summary>
    /// A choice of whom to hurt goes before the damage itself, and both go before a draw that
    /// stands in the same list.
    /// </summary>
    private string? ForDamageAndDraws(Expected expected, HintMessage message)
    {
        if (expected.Find<SelectFighterToDealDamageEAD>() is { } choice)
            return GetLocalizedMessageFromSelectFighterToDealDamage(choice, message);
        if (expected.Find<DealDamageEAD>() is { } damage)
            return GetLocalizedMessageForDealDamage(damage, message);
        // The player handed to WordsOf is the one the effect is aimed at, who need not be the
        // owner of the action.
        if (expected.Find<CancelAllOponentFightEffectsEAD>() is { } cancel)
            return WordsOf(GameModel.GetEffectTargetPlayerID(cancel), Text("LKey_CancelAllFightEffects"), message);

        // A draw for another player yields null, so the later methods may still find something to
        // say in the same list.
        return expected.Find<DrawCardEAD>() is { } draw && GameModel.GetEffectTargetPlayerID(draw) == helper.GetLocalPlayerID()
            ? GetLocalizedMessageForDrawCard(draw)
            : null;
    }

    /// <summary>
    /// Lists can hold several of these kinds at once, and the earlier test wins: where both a
    /// maneuver and the end of the turn are open, the hint is about the actions.
    /// </summary>
    private string? ForTurn(Expected expected, HintMessage message)
    {
        if (expected.Find<SelectCardAsFightExtraBoostEAD>() is { } boost)
        {
            // The tag is optional; without it the text is the same and the message shows no
            // ability from here.
            if (boost.GetFirstComponentOfType<SpecialAbilitySourceTag>() is { } ability)
                message.ShowAbilityOf(ability.PlayerCharacterType);
            return Text("LKey_Boost_This_Attack");
        }

        if (expected.Has<ConfirmAttackerAndDefenderSelectionEAD>())
            return Text("LKey_Confirm Attack");
        if (expected.Has<SelectFighterAsDefenderEAD>())
            return Text("LKey_Choose Opposing Fighter");
        if (expected.Has<SelectFighterAsAttackerEAD>())
            return Text("LKey_Choose Attacker");
        // Words about Jekyll or Hyde go on a line above the action hint, and then no delay is set
        // here. Otherwise the hint gets actionHintDelay.
        if (expected.Has<StartManeuverEAD>())
            return WhoStays() is { } stays
                ? $"{stays}\n{Text(KeyForActions(expected))}"
                : After(actionHintDelay, message, Text(KeyForActions(expected)));
        if (expected.Has<ConfirmEndTurnEAD>())
            return After(endTurnDelay, message, Text("LKey_End The Turn"));
        // An empty list of cards is itself news about the hand, which is why ForSecretOfAnother
        // has to be asked before this.
        if (expected.Find<SelectCardForDefenceEAD>() is { } defence)
            return Text(defence.Cards.Count == 0 ? "LKey_No Defense" : "LKey_Defense");
        // Without such an action the pattern fails and the method ends with null; past this point
        // count is set.
        if (expected.Find<SelectCardToDiscardEAD>() is not { HowManyCardToDiscard: var count })
            return null;
        // The text for a single card takes no number. A count of 3 puts 3 into the other text, and
        // outside a fight or scheme the line about the hand limit is put above either.
        var discard = count == 1 ? Text("LKey_Discard 1 card") : Text("LKey_Discard To Limit", count);
        // Without a card that demands it, this is the end of a turn.
        return Fight is null && Scheme is null ? $"{Text("LKey_Over Hand Limit", LogicConst.MaxCards)}\n{discard}" : discard;
    }

    /// <summary>Who has skipped the choice between Jekyll and Hyde is told which of them he is.</summary>
    private string? WhoStays() =>
        gameModel.Timeline.GetLastDoneTimelineElement() is { EAD: SelectJekyllAndHydePersonalityEAD choice, PAD: SkipPAD_Core }
            ? Text($"LKey_Hint Stay {helper.GetJekyllAndHydePersonality(gameModel.GetPlayerWithId(choice.OwnerPlayerId))}")
            : null;

    /// <summary>
    /// Answers two questions, whether a fight and whether a scheme can start, with one of four
    /// keys. The maneuver is taken for granted, as the caller has already found StartManeuverEAD.
    /// </summary>
    private static string KeyForActions(Expected expected)
    {
        var canScheme = expected.Has<StartSchemeWithCardEAD>();
        return expected.Has<StartFightWithCardEAD>()
            ? canScheme ? "LKey_Choose Action" : "LKey_Choose Attack Or Maneuver"
            : canScheme ? "LKey_Choose Scheme Or Maneuver" : "LKey_Only Maneuver";
    }

    /// <summary>
    /// Covers respawning, placing, moving, the fight summary and the set-up at the start, in this
    /// order of precedence.
    /// </summary>
    private string? ForMovesAndSetUp(Expected expected, HintMessage message)
    {
        if (expected.Find<RespawnSidekickEAD>() is { } respawn)
        {
            // For any other hero the key is null, and this method still returns here without
            // looking at the kinds below.
            return TextOrNothing(HeroOf(respawn.OwnerPlayerId) switch
            {
                RobinHoodPlayer => "LKey_7_02_Help",
                MedusaPlayer or DraculaPlayer => "LKey_2_10_Help_0",
                _ => null,
            });
        }

        // ProceedSchemeEAD counts only while the current scheme needs a confirmation before it
        // starts; in other cases it is passed over.
        if (expected.Has<ConfirmSidekickPlacementEAD>()
            || (expected.Has<ProceedSchemeEAD>()
                && helper.CardsHelper.CurrentSchemeType == SchemeConfirmType.NeedConfirmBeforeStartingScheme))
            return GetLocalizedMessageForConfirmScheme();
        // With a single size there is nothing to choose. The empty string, unlike null, keeps the
        // later methods from being asked.
        if (expected.Find<SetAliceSizeEAD>() is { } size)
            return size.AliceSizes.Count > 1 ? Text("LKey_ChooseSize") : "";
        // FinishCurrentMovementEAD does not count beside ContinueFogMovementEAD: that movement is
        // the fog's, and its words come from further down the chain or from ForOtherChoices.
        if (expected.Has<ContinueMovementEAD>() || expected.Has<SelectFighterToStartMoveEAD>()
            || expected.Has<FinishCurrentFighterMoveEAD>()
            || (expected.Has<FinishCurrentMovementEAD>() && !expected.Has<ContinueFogMovementEAD>()))
            return GetLocalizedMessageForMovementState(ref message);
        if (expected.Has<ShowFightSummaryEAD>() || expected.Has<FinishFightEAD>())
            return GetLocalizedMessageForShowFightSummary(message);
        if (expected.Find<SelectStartPositionEAD>() is { } start)
            return GetLocalizedMessageForSelectStartPosition(start);
        // Who has placed nothing is not asked.
        return expected.Find<ConfirmAllStartChoicesEAD>() is { } setUp
            && AutomaticAnswers.For(gameModel, [setUp], setUp.OwnerPlayerId) is null
            ? Text("LKey_Confirm Your Setup")
            : null;
    }

    /// <summary>
    /// One test for each effect, the first match deciding. Where a branch returns an empty string
    /// instead of null, it has recognised its action but has no words for the case.
    /// </summary>
    private string? ForCardEffects(Expected expected, HintMessage message)
    {
        // The last changer supplies the number: with boosts of 1 and 3 the text gets 3. Without an
        // attacker or changers the text is empty, and ForOtherChoices has a general key for this
        // action.
        if (expected.Has<ConfirmAttackCardBoostEAD>())
            return Fight?.Attacker?.CombatValueChangers is [.., var last] ? Text("LKey_Confirm Attack Boost", last.BoostValue) : "";
        if (expected.Has<RestlessSpiritsSelectSpaceEAD>())
            return Text("LKey_1_10_Help_0");
        if (expected.Has<RestlessSpiritsSelectAdjacentSpaceEAD>())
            return Text("LKey_1_10_Help_1");
        // Applies only during a scheme that has a player. The number in the text is the count that
        // the timeline gives for draws of this kind by the same owner.
        if (expected.Find<DrawCardFromRevealEAD>() is { } take && Scheme is { PlayerID: not -1 })
            return Text(HeroOf(take.OwnerPlayerId) == JekyllHydePlayer ? "LKey_10_00_Help_0" : "LKey_1_08_Help_0",
                gameModel.Timeline.GetSoroundingActionsOfTypeCount<DrawCardFromRevealEAD>(take.OwnerPlayerId));
        if (expected.Find<RecoverHealthEAD>() is { } recover)
            return GetLocalizedMessageForRecoverHealth(recover);
        if (expected.Find<SelectOptionsFromListEAD>() is { } options)
            return GetLocalizedMessageForSelectOptionsFromList(options);
        if (expected.Has<RemnantOfValorCardEAD>())
            return Text("LKey_Confirm Scheme");
        // The side of the deck decides the words, and everything but the top gets the text for the
        // bottom.
        if (expected.Find<SelectCardFromRevealToPutBackEAD>() is { } putBack)
            return Text(putBack.DeckSide == DeckSide.Top ? "LKey_1_08_Help_1" : "LKey_Set Order On Bottom Of Your Deck");
        if (expected.Find<IgnoreOpponentsCardsValueEAD>() is { } ignored)
            return WordsOf(GameModel.GetEffectTargetPlayerID(ignored), Text("LKey_CardEffect_5_09"), message);
        if (expected.Find<DiscardRandomCardFromHandAndBoostOwnerBattleEAD>() is { } discard)
            return WordsOf(GameModel.GetEffectTargetPlayerID(discard), Text("LKey_CardEffect_5_05"), message);
        // If the boost card cannot be found there is no value to name, so the text stays empty.
        if (expected.Find<ConfirmCardToBoostManeuverEAD>() is { } boost)
            return gameModel.CardManager.GetCardWithIdOrNULL(boost.BoostCard) is { } card
                ? Text("LKey_Discard To Boost", card.PrintedBoostValue)
                : "";
        if (expected.Has<ConfirmPassActionToOtherPlayerEAD>())
            return ForPassingOn();
        if (expected.Find<IncreaseCurrentCombatValueByOpponentBoostEAD>() is { OwnerPlayerId: var looker })
            return WordsOf(looker, Text("LKey_CardEffect_9_08"), message);
        if (expected.Has<DiscardCardsToIncreaseFightValueEAD>())
            return Text("LKey_CardEffect_9_02");
        // Only Dracula has words for this effect; for another owner the text is empty and the
        // chain ends.
        if (expected.Find<IncreaseCombatValueForEachSidekickInOpponentZoneEAD>() is { } sisters)
            return HeroOf(sisters.OwnerPlayerId) == DraculaPlayer
                ? WordsOf(sisters.OwnerPlayerId, Text("LKey_CardEffect_9_06"), message)
                : "";
        if (expected.Has<MakeOpponentAttackCardPrintedValuePredictionEAD>())
            return Text("LKey_Guess Attack Hint");
        if (expected.Has<MakeChoiceToSwapOpponentsCardPrintedAndBoostValuesEAD>())
            return Text("LKey_Swap Values Hint");
        if (expected.Has<SelectNewAttackCardForOpponentEAD>())
            return Text("LKey_9_04_Help_0");
        // This is the last kind tested here, so its absence means null for the whole method.
        if (expected.Find<BigFootMakeChoiceToDrawCardAtEndOfTheTurnEAD>() is not { } bigfoot)
            return null;
        // The owner is noted in the message because the text itself does not name him.
        message.playerId = bigfoot.OwnerPlayerId;
        return Text("LKey_You May Draw");
    }

    /// <summary>
    /// Mostly about fog, but new positions and cards put back from the hand are answered here too.
    /// </summary>
    private string? ForFog(Expected expected)
    {
        if (expected.Has<MakeChoiceMoveFogOrInvisibleManEAD>() || expected.Has<MakeChoiceDiscardOrLetMoveFogsEAD>())
            return Text("LKey_Choose One Effect");
        if (expected.Has<TeleportToFogEAD>() || expected.Has<ConfirmTeleportToFogEAD>())
            return Text("LKey_CardEffect_11_07_1");
        // When only FinishCurrentFogMovementEAD is expected, Find returns null and the method
        // called gets that null.
        if (expected.Has<SelectFogToMoveEAD>() || expected.Has<FinishCurrentFogMovementEAD>())
            return GetLocalizedMessageForMoveFog(expected.Find<SelectFogToMoveEAD>());
        if (expected.Has<VanishTriggerEAD>())
            return GetLocalizedMessageForConfirmScheme();
        if (expected.Has<SelectNewPositionTriggerEAD>() || expected.Has<SelectNewPositionEAD>())
            return Text("LKey_11_13_Help");
        // A draw in the same list takes precedence over putting back: the result is null even
        // though the action is there.
        if (expected.Find<SelectCardFromHandToPutBackEAD>() is not { OwnerPlayerId: var owner } || expected.Has<DrawCardEAD>())
            return null;
        var asked = gameModel.Timeline.GetSoroundingActionsOfTypeCount<SelectCardFromHandToPutBackEAD>(owner);
        // The number never exceeds the hand: 3 actions with 2 cards left give 2.
        return Text("LKey_11_00_Help", Math.Min(asked, gameModel.Players[owner].cardInHand.Count));
    }

    /// <summary>Without a delay: its window has no words of its own.</summary>
    private string? ForDiscardByValue(Expected expected) =>
        !gameModel.IsTutorialMode && expected.Find<DiscardCardAndTakeDamageEqualToItsBoostEAD>()?.CardsToSelectFrom is [var first, ..]
        && gameModel.CardManager.GetCardWithIdOrNULL(first) is { } card
            ? Text("LKey_Chosen Value Discard", card.PrintedValue)
            : null;

    /// <summary>Also tells what has just happened, where there are words for it.</summary>
    private string ForPassingOn()
    {
        // Leaving out ConfirmPassActionToOtherPlayerEAD keeps the search from coming back here
        // without end, since ForCardEffects calls this method for that kind. The new HintMessage
        // takes whatever delay or player the inner search sets, so the caller's message is not
        // touched.
        var before = gameModel.GetLastDoneAction()?.EAD is { } last and not ConfirmPassActionToOtherPlayerEAD
            ? getHintMessageBasedOnExpecteedActionsList([last], new HintMessage())
            : "";
        // With no words for the last action the text is the plain request to pass on, without an
        // empty second line.
        return before.Length == 0 ? Text(passActionToOtherPlayerKey) : $"{Text(passActionToOtherPlayerKey)}\n{before}";
    }

    /// <summary>A list of actions that is asked for exact kinds.</summary>
    private readonly record struct Expected(IReadOnlyList<ExpectedActionData_core> Actions)
    {
        /// <summary>
        /// Null stands for a kind that is not in the list, so callers can go straight on with a
        /// pattern or with ??.
        /// </summary>
        public T? Find<T>() where T : ExpectedActionData_core =>
            ActionHelper.ExpectedListsContains<T>(Actions, out var found) ? found : null;

        public bool Has<T>() where T : ExpectedActionData_core => Find<T>() is not null;
    }
}
