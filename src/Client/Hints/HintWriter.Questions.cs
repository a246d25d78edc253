/*
 * Turns the action that the game expects from the reader into the sentences of a hint. Ask comes
 * first: it handles the questions that can need several sentences or a delay, and hands the others
 * to FindQuestion, where null means that there is nothing to say. The sentences are returned,
 * while the delay and the ability icon are written into the HintMessage that is passed along. The
 * remaining methods each word one kind of question from the state of the game and its timeline.
 */
using static Client.HintHelper;

namespace Client;

// What the reader is asked.
internal sealed partial class HintWriter
{
    /// <summary>Who knows what to do is told only after some seconds.</summary>
    public const float EndTurnDelay = 2, ActionDelay = 4;

    /// <summary>
    /// Where a question can come up both inside and outside a scheme, Scheme being null decides
    /// between the first two keys.
    /// </summary>
    private const string ConfirmToContinue = "LKey_Confirm To Continue", ConfirmScheme = "LKey_Confirm Scheme",
        ChooseOneEffect = "LKey_Choose One Effect";

    private static Sentence Say(string key, params object[] parts) => new(key, parts);

    /// <summary>
    /// Sets the delay on the caller's hint as a side effect, and wraps the sentence in an array so
    /// that it fits the switch in Ask.
    /// </summary>
    private static Sentence[] After(float seconds, HintMessage hint, Sentence sentence)
    {
        hint.delay = seconds;
        return [sentence];
    }

    /// <summary>
    /// Not an iterator itself, so icon and delay are set as soon as it is called. AskForMove and
    /// AskToPassOn are iterators: their code runs only when the sentences are enumerated.
    /// </summary>
    private IEnumerable<Sentence> Ask(ExpectedActionData_core question, HintMessage hint)
    {
        // Setting the icon first is enough: HintMessage.Add changes the type only from NotFound,
        // so a sentence added later leaves the icon type in place.
        if (question.GetFirstComponentOfType<SpecialAbilitySourceTag>() is { } ability)
            hint.ShowAbilityOf(ability.PlayerCharacterType);
        // The arm for Dracula's bite has to stand before the last one, since FindQuestion also
        // knows SelectFighterToDealDamageEAD but would give only the first of the two sentences.
        return question switch
        {
            StartActionEAD => AskForAction(hint),
            ContinueMovementEAD => AskForMove(),
            SelectCardToDiscardEAD discard => AskToDiscard(discard),
            ConfirmPassActionToOtherPlayerEAD => AskToPassOn(),
            ConfirmEndTurnEAD => After(EndTurnDelay, hint, Say("LKey_End The Turn")),
            SelectFighterToDealDamageEAD bite when ActionHelper.IsActionFromSpecialAbility(
                game.Timeline.GetLastDoneTimelineElement()?.EAD, PlayerCharacterType.DraculaPlayer) =>
                [AskWhoIsHurt(bite, hint), Say("LKey_Then You Draw")],
            _ => FindQuestion(question, hint) is { } sentence ? [sentence] : [],
        };
    }

    /// <summary>
    /// Narrow patterns stand before wide ones: the top of the deck before any other side, a single
    /// opponent, who needs only a confirmation, before the choice among several. Some arms match
    /// only if there is something to tell, so a single size for Alice or an empty list of cards to
    /// select from ends in null. The number of cards to put back is capped by the hand: 3 such
    /// steps with 2 cards held ask for 2.
    /// </summary>
    private Sentence? FindQuestion(ExpectedActionData_core question, HintMessage hint) => question switch
    {
        // Before the game
        SelectStartPositionEAD start => AskForStart(start),
        ConfirmAllStartChoicesEAD => Say("LKey_Confirm Your Setup"),
        SetAliceSizeEAD { AliceSizes.Count: > 1 } => Say("LKey_ChooseSize"),

        // Fights
        SelectFighterAsAttackerEAD => Say("LKey_Choose Attacker"),
        SelectFighterAsDefenderEAD => Say("LKey_Choose Opposing Fighter"),
        ConfirmAttackerAndDefenderSelectionEAD => Say("LKey_Confirm Attack"),
        SelectCardForDefenceEAD defence => Say(defence.Cards.Count == 0 ? "LKey_No Defense" : "LKey_Defense"),
        SelectCardAsFightExtraBoostEAD => Say("LKey_Boost_This_Attack"),
        ConfirmAttackCardBoostEAD => AskToConfirmBoost(),
        DiscardCardsToIncreaseFightValueEAD discard => AskToDiscardForValue(discard),
        MakeOpponentAttackCardPrintedValuePredictionEAD => Say("LKey_Guess Attack Hint"),
        MakeChoiceToSwapOpponentsCardPrintedAndBoostValuesEAD => Say("LKey_Swap Values Hint"),
        SelectNewAttackCardForOpponentEAD => Say("LKey_9_04_Help_0"),

        // Cards
        DrawCardFromRevealEAD => Say("LKey_1_08_Help_0", CountInARow<DrawCardFromRevealEAD>()),
        SelectCardFromRevealToPutBackEAD { DeckSide: DeckSide.Top } => Say("LKey_1_08_Help_1"),
        SelectCardFromRevealToPutBackEAD => Say("LKey_Set Order On Bottom Of Your Deck"),
        SelectCardFromHandToPutBackEAD => Say("LKey_11_00_Help",
            Math.Min(CountInARow<SelectCardFromHandToPutBackEAD>(), game.Players[reader].cardInHand.Count)),
        ChooseHowManyCardsDrawToTakeAndPutBackEAD => Say("LKey_Hint How Many Cards"),
        DiscardCardAndTakeDamageEqualToItsBoostEAD { CardsToSelectFrom: [var first, ..] } =>
            Say("LKey_Chosen Value Discard", game.CardManager.GetCardWithIdOrNULL(first)!.PrintedValue),
        ConfirmCardToBoostManeuverEAD boost =>
            Say("LKey_Discard To Boost", game.CardManager.GetCardWithIdOrNULL(boost.BoostCard)!.PrintedBoostValue),
        BigFootMakeChoiceToDrawCardAtEndOfTheTurnEAD => Say("LKey_You May Draw"),

        // Effects of cards and abilities
        SelectOptionsFromListEAD list => AskForOptions(list),
        SelectFighterToDealDamageEAD choice => AskWhoIsHurt(choice, hint),
        RemnantOfValorCardEAD when game.Players[reader].SideKicks is [var sidekick, ..] =>
            Say("LKey_Hit All Around", LogicConst.RemnantOfValorDamage, NameOf(sidekick.fighterID)),
        RespawnSidekickEAD respawn => Say("LKey_Choose Place Of Return", NameOf(respawn.FighterID)),
        ConfirmSidekickPlacementEAD => Say(Scheme is null ? ConfirmToContinue : ConfirmScheme),
        SelectNewPositionEAD => Say("LKey_11_13_Help"),
        SwapFightersEAD swap => Say("LKey_May Swap", NameOf(swap.Fighter1), NameOf(swap.Fighter2)),
        RestlessSpiritsSelectSpaceEAD => Say("LKey_1_10_Help_0"),
        RestlessSpiritsSelectAdjacentSpaceEAD => Say("LKey_1_10_Help_1"),
        ProceedSchemeEAD or VanishTriggerEAD => Say(ConfirmScheme),
        SelectOpponentToDiscardCardOfYourChoiceEAD { OpponentsIDs.Count: 1 }
            or SelectOponentToDiscardCardVigorAndCourageEAD { Opponents.Count: 1 } => Say(ConfirmScheme),
        SelectOpponentForConfirmSuspicionsEAD or SelectOpponentForStealFromTheRichCardEAD or SelectOpponentToDiscardCardOfYourChoiceEAD
            or SelectPlayerForMasterOfDisguiseCardEAD or SelectOponentToDiscardCardVigorAndCourageEAD => Say("LKey_Hint Choose Opponent"),
        ConfirmSuspicionCardEAD => Say("LKey_Hint Name A Value"),
        MasterOfDisguiseCardEAD => Say("LKey_Hint Swap Places"),
        FinishMasterOfDisguiseCardEAD => Say("LKey_Hint Confirm Swap"),
        SelectTargetForRaveningSeductionEAD => Say("LKey_Hint Choose Fighter To Move"),
        SelectJekyllAndHydePersonalityEAD => Say("LKey_Hint Choose Personality"),
        MakeChoiceForStealFromTheRichCardEAD or MakeChoiceMoveFogOrInvisibleManEAD or MakeChoiceDiscardOrLetMoveFogsEAD =>
            Say(ChooseOneEffect),

        // Fog
        ContinueFogMovementEAD => AskForFog(),
        TeleportToFogEAD => Say("LKey_Move To Fog", NameOf(reader)),
        ConfirmTeleportToFogEAD or ConfirmNewPositionEAD => Say(ConfirmToContinue),
        _ => null,
    };

    /// <summary>
    /// The usual sentence waits for ActionDelay. After a skipped choice of personality the delay is
    /// left as it was, and the personality kept is named before the actions.
    /// </summary>
    private IEnumerable<Sentence> AskForAction(HintMessage hint)
    {
        var choices = game.GenerateExpectedActionsList(reader);
        // Read from the same list of choices that the game generates for the reader, so the hint
        // names an attack or a scheme only when one can be started.
        var (canFight, canScheme) = (choices.Exists(choice => choice is StartFightWithCardEAD),
            choices.Exists(choice => choice is StartSchemeWithCardEAD));
        // With a scheme to play but no attack, (false, true) names scheme or maneuver; with
        // neither, only the maneuver is left.
        var actions = Say((canFight, canScheme) switch
        {
            (true, true) => "LKey_Choose Action",
            (true, false) => "LKey_Choose Attack Or Maneuver",
            (false, true) => "LKey_Choose Scheme Or Maneuver",
            _ => "LKey_Only Maneuver",
        });
        // Who has skipped the choice between Jekyll and Hyde is told which of them he is.
        return game.Timeline.GetLastDoneTimelineElement() is { EAD: SelectJekyllAndHydePersonalityEAD, PAD: SkipPAD_Core }
            ? [Say($"LKey_Hint Stay {game.Players[reader].GetFirstComponentOfType<JekyllAndHydeAbilityPlayerComponent>()!.Personality}"),
                actions]
            : After(ActionDelay, hint, actions);
    }

    private IEnumerable<Sentence> AskToDiscard(SelectCardToDiscardEAD discard)
    {
        var count = discard.HowManyCardToDiscard;
        // The first card tells whose cards they are, and its owner is named if he is not the
        // reader. A null or empty list goes on to the sentences about the reader's own hand.
        if (discard.CardList is [var card, ..] && card.PlayerID != reader)
            return [Say("LKey_Choose Cards Of Another", count, NameOf(card.PlayerID))];
        var sentence = Say("LKey_Discard To Limit", count);
        // Without a card that demands it, this is the end of a turn.
        return Fight is null && Scheme is null ? [Say("LKey_Over Hand Limit", LogicConst.MaxCards), sentence] : [sentence];
    }

    /// <summary>Also tells what has just happened, where there are words for it.</summary>
    private IEnumerable<Sentence> AskToPassOn()
    {
        // The request comes first and the event second. Tell gets a HintMessage of its own, so
        // whatever it sets there does not reach the hint being built.
        yield return Say("LKey_Pass Action To Other Player");
        if (game.GetLastDoneAction()?.EAD is { } last && Tell(last, new HintMessage()) is { } before)
            yield return before;
    }

    private Sentence AskForStart(SelectStartPositionEAD start)
    {
        // The owner of the start position is looked up, not the reader.
        var player = game.Players[start.OwnerPlayerId];
        // Counts the fog fields whose FieldId is -1: with the values -1, 7 and -1 the sentence
        // says 2.
        if (start.FighterType == FighterType.Fog)
            return Say("LKey_Starting Space Fog",
                player.GetFirstComponentOfType<InvisibleManFogComponent>()!.FogFields.Count(fog => fog.FieldId == -1));
        // The wording goes by how many sidekicks the player has, the number by how many fighters
        // are not on the board. With three sidekicks and one left to place, it is still the
        // sentence for several, with the number 1.
        return player.SideKicks.Count > 1
            ? Say("LKey_Starting Space Sidekicks", player.GetAllFighterNotOnBoard().Count)
            : Say("LKey_Starting Space Sidekick");
    }

    /// <summary>
    /// Only the last value changer counts, and only if it comes from a boost or from King Arthur's
    /// ability; its BoostValue is then shown. Without a fight side, with an empty list or with
    /// another source last, the plain confirmation is used.
    /// </summary>
    private Sentence AskToConfirmBoost() => game.GetFightSideOf(reader)?.CombatValueChangers is
        [.., { SourceType: CombatValueChangerSourceType.Boost or CombatValueChangerSourceType.KingsArthurAbility, BoostValue: var boost }]
        ? Say("LKey_Confirm Attack Boost", boost)
        : Say(ConfirmToContinue);

    /// <summary>Of a hand that two persons share, only one of them may offer his cards.</summary>
    private Sentence AskToDiscardForValue(DiscardCardsToIncreaseFightValueEAD discard)
    {
        // Cards that require no personality give null, and Distinct keeps that null as a value of
        // its own.
        var persons = discard.AvailableCards.Select(card => game.CardManager.GetCardWithIdOrNULL(card)!)
            .Select(card => card.GetFirstComponentOfType<JekyllAndHydeCardComponent>()?.RequiredPersonality).Distinct().ToList();
        // A personality is named only if every available card requires the same one. Hyde and null
        // make two entries, and a lone null fails the inner pattern, so both get the general
        // sentence.
        return persons is [{ } person]
            ? Say("LKey_Discard For Value Of One", LocalizationHelper.NamePersonality(person), discard.ValuePerCard)
            : Say("LKey_Discard For Value", discard.ValuePerCard);
    }

    private Sentence AskForOptions(SelectOptionsFromListEAD list)
    {
        // A null list is treated as no options.
        var open = list.GetActionsToChooseFrom(game) ?? [];
        // The count is tested because All is true for an empty list. Each option must hold at
        // least one action, as the first one tells its kind.
        if (open.Count > 0 && open.All(option => option[0] is ReturnBattleCardToHandEAD or ReturnCardFromTopDiscardEAD))
            return Say("LKey_ChooseCardToReturn");
        // With one option there is nothing to choose, so the reader is asked to confirm; skipping
        // is mentioned only outside a scheme.
        if (open.Count == 1)
            return Say(Scheme is null ? "LKey_Confirm Or Skip" : ConfirmScheme);
        // Finds the largest number of options that can be taken together. CanChoose tries the ones
        // that spend the least rage: for costs of 2, 0 and 1, a count of 2 tries those of 0 and 1.
        // A count of 1 passes without a test, so Last finds an entry whenever the range has one.
        // If 3 are allowed but only 2 can be paid, the result is 2.
        var most = Enumerable.Range(1, Math.Min(list.MaxActionsToChoose, open.Count)).Last(count => CanChoose(list, open, count));
        // If the most that can be chosen is also the least that must be, the number is told as
        // exact, otherwise as an upper limit.
        return most == 1 ? Say(ChooseOneEffect)
            : Say(most == list.MinToActionsToChoose ? "LKey_Choose Several" : "LKey_Choose Up To", most);
    }

    /// <summary>Whether the cheapest options, so many of them, can be paid together.</summary>
    private bool CanChoose(SelectOptionsFromListEAD list, IReadOnlyList<IReadOnlyList<ExpectedActionData_core>> open, int count) =>
        count == 1 || game.CanChooseOptions(list, [.. Enumerable.Range(0, open.Count)
            .OrderBy(option => open[option].OfType<SpendRageEAD>().Sum(spend => spend.HowMany)).Take(count)]);

    private Sentence AskWhoIsHurt(SelectFighterToDealDamageEAD choice, HintMessage hint)
    {
        // Outside a fight and a scheme the damage is put down to the hero's own ability, so his
        // icon is shown beside the text.
        if (Fight is null && Scheme is null)
            hint.ShowAbilityOf(game.Players[reader].PlayerCharacterType);
        // The step before has worked out the fighters, and knows beside whom they stand.
        var hero = game.GetHeroOfPlayerID(reader);
        // The wording depends on the trigger that was done just before this question. A target
        // beside the hero or in his zone names the hero, one beside a sidekick names the first
        // sidekick on the board. If that fighter is missing, or another step came before, only the
        // amount of damage is told.
        return game.Timeline.GetLastDoneTimelineElement()?.EAD switch
        {
            DealDamageTriggerEAD { Target.Type: Target.TargetType.AdjacentToOwnerHero } when hero is not null =>
                Say("LKey_Choose Hurt Beside", choice.DealDamage, NameOf(hero.fighterID)),
            DealDamageTriggerEAD { Target.Type: Target.TargetType.AdjacentToOwnerSidekick }
                when game.Players[reader].SideKicks.FirstOrDefault(sidekick => sidekick.IsOnBoard) is { } sidekick =>
                Say("LKey_Choose Hurt Beside", choice.DealDamage, NameOf(sidekick.fighterID)),
            SelectFighterToDealDamageInFighterZoneTriggerEAD { TargetFighterAffiliation: FighterAffiliation.Enemy } when hero is not null =>
                Say("LKey_Choose Hurt In Zone", choice.DealDamage, NameOf(hero.fighterID)),
            _ => Say("LKey_10_10_Help", choice.DealDamage),
        };
    }

    /// <summary>
    /// The timeline does the counting, for the reader and the action type T. It lets a sentence
    /// name a total, such as how many cards to draw, where the game asks in single steps.
    /// </summary>
    private int CountInARow<T>() where T : ExpectedActionData_core => game.Timeline.GetSoroundingActionsOfTypeCount<T>(reader);
}
