/*
 * Turns an expected action into a concrete answer to it. PickTo matches the type of the action and
 * builds the answer, calling the roll function it was given wherever something has to be picked.
 * RandomPlayer passes its seeded generator as that function and so gets a random answer.
 * OnlyAnswerTo passes one that returns 0 and notes whether it was asked to pick between several,
 * so the same switch also tells whether there is just one answer. A new case must therefore make
 * its picks through roll, or OnlyAnswerTo takes a real choice for a forced one.
 */
namespace Orvane.Logic;

/// <summary>Knows for every expected action that needs a decision which answers it offers.</summary>
public static class OfferedAnswers
{
    /// <summary>A confirmation, or a choice without an alternative: what is expected has this one answer.</summary>
    public static PerformedActionData_core? OnlyAnswerTo(IReadOnlyList<ExpectedActionData_core> expected, GameModel game)
    {
        // With no card to defend with, skipping is all that is left. This stands before the test
        // for skippable actions because it applies whether or not the action is marked as one, and
        // because PickTo would return null for the empty card list.
        if (expected is [SelectCardForDefenceEAD { Cards: [] } defence])
            return new SkipPAD_Core(defence.OwnerPlayerId);
        // An empty list, two or more expected actions, or a single one that may be skipped all
        // leave the player something to decide, so there is no only answer.
        if (expected is not [{ CanBeSkipped: not SkipStateType_core.CanBeSkipped } single])
            return null;

        // Also where all cards go, their order on the pile is a choice.
        var hasChoice = single is SelectCardToDiscardEAD { HowManyCardToDiscard: > 1 };
        // A dry run of the pick: returning 0 takes the first choice each time, which is the right
        // answer if no roll had more than one side. A lone card to discard is returned as it is;
        // with three cards and one to discard, the first roll has 3 sides and the answer is
        // dropped.
        var answer = PickTo(single, game, sides =>
        {
            // Once true it stays true, so one real choice among several rolls is enough. A roll
            // with one side can only give 0 and does not count.
            hasChoice |= sides > 1;
            return 0;
        });
        // Reads hasChoice only after PickTo has run, since the rolls set it. The result is also
        // null when PickTo found nothing to offer.
        return hasChoice ? null : answer;
    }

    /// <param name="roll">Answers a number below the given one and so picks among the answers.</param>
    /// <returns>One of the answers; null when the action offers none, or needs nobody's decision.</returns>
    public static PerformedActionData_core? PickTo(ExpectedActionData_core action, GameModel game, Func<int, int> roll)
    {
        // Goes into the answers as the player who gives them, and is the key into game.Players
        // where a case offers cards from that player's hand or revealed cards.
        var owner = action.OwnerPlayerId;
        // Confirmations build their answer without a roll; the others roll once or more. With a
        // seeded roll the number and order of these calls, and the order of the choices, decide
        // the outcome, so changing them changes what a seed plays. Amounts are rolled inclusively:
        // a minimum of 1 and a maximum of 3 give 1 + roll(3), so 1 to 3, and a discard of 2 that
        // may be skipped gives roll(3), so 0 to 2 cards. An action without a case gives null.
        return action switch
        {
            // Set-up
            SelectStartPositionEAD e => One(e.FieldsID, field => new SelectStartPositionPAD(field, owner)),
            SetAliceSizeEAD e => One(e.AliceSizes, size => new SetAliceSizePAD(size, owner)),
            ConfirmAllStartChoicesEAD => new ConfirmAllStartChoicesPAD(owner),

            // Turn
            StartYourTurnEAD => new StartYourTurnPAD(owner),
            ConfirmEndTurnEAD => new ConfirmEndTurnPAD(owner),
            ConfirmPassActionToOtherPlayerEAD => new ConfirmPassActionToOtherPlayerPAD(owner),
            ConfirmSurrenderOrSpectateEAD => new ConfirmSurrenderOrSpectatePAD(owner),
            SelectJekyllAndHydePersonalityEAD => One(
                [JekyllAndHydePersonality.Jekyll, JekyllAndHydePersonality.Hyde],
                personality => new SelectJekyllAndHydePersonalityPAD(owner, personality)),
            BigFootMakeChoiceToDrawCardAtEndOfTheTurnEAD => One(
                [BigFootAbilityChoiceType.DrawCard, BigFootAbilityChoiceType.EndTurn],
                choice => new BigFootMakeChoiceToDrawCardAtEndOfTheTurnPAD(choice, owner)),

            // Movement
            StartManeuverEAD => new StartManeuverPAD(owner),
            SelectFighterToStartMoveEAD e => One(e.Fighters, fighter => new SelectFighterToStartMovePAD(fighter, owner)),
            MoveFighterEAD e => One(OtherFields(e.Fields, game), field => new MoveFighterPAD(field, owner)),
            FinishCurrentFighterMoveEAD => new FinishCurrentFighterMovePAD(owner),
            FinishCurrentMovementEAD => new FinishCurrentMovementPAD(owner),
            SelectCardToBoostManeuverEAD e => One(e.CardsToSelect, card => new SelectCardToBoostManeuverPAD(card, owner)),
            ConfirmCardToBoostManeuverEAD => new ConfirmCardToBoostManeuverPAD(owner),
            ChangeDoorStateEAD e => One(e.LineIdsWithDoors, line => new ChangeDoorStatePAD(owner, line)),
            SwapFightersEAD => new SwapFightersPAD(owner),
            SelectNewPositionEAD e => One(e.FieldsID, field => new SelectNewPositionPAD(field, owner)),
            ConfirmNewPositionEAD => new ConfirmNewPositionPAD(owner),

            // Fog
            SelectFogToMoveEAD e => One(e.Fogs, fog => new SelectFogToMovePAD(fog, owner)),
            MoveFogEAD e => One(e.Fields, field => new MoveFogPAD(field, owner)),
            FinishCurrentFogMovementEAD => new FinishCurrentFogMovementPAD(owner),
            TeleportToFogEAD e => One(e.FieldsID, field => new TeleportToFogPAD(field, owner)),
            ConfirmTeleportToFogEAD => new ConfirmTeleportToFogPAD(owner),
            MakeChoiceDiscardOrLetMoveFogsEAD => One(
                [MakeChoiceDiscardOrLetMoveFogsPAD.SelectedOption.DiscardCard, MakeChoiceDiscardOrLetMoveFogsPAD.SelectedOption.MoveFogs],
                option => new MakeChoiceDiscardOrLetMoveFogsPAD(option, owner)),
            MakeChoiceMoveFogOrInvisibleManEAD => One(
                [MakeChoiceMoveFogOrInvisibleManPAD.SelectedOption.MoveInvisibleMan,
                    MakeChoiceMoveFogOrInvisibleManPAD.SelectedOption.MoveFog],
                option => new MakeChoiceMoveFogOrInvisibleManPAD(option, owner)),
            VanishTriggerEAD => new VanishTriggerPAD(owner),

            // Fight
            StartFightWithCardEAD e => One(e.Cards, card => new StartFightWithCardPAD(card, owner)),
            SelectFighterAsAttackerEAD e => One(e.Fighters, fighter => new SelectFighterAsAttackerPAD(fighter, owner)),
            SelectFighterAsDefenderEAD e => One(e.FightersToSelect, fighter => new SelectFighterAsDefenderPAD(fighter, owner)),
            ConfirmAttackerAndDefenderSelectionEAD => new ConfirmAttackerAndDefenderSelectionPAD(owner),
            SelectCardForDefenceTriggerEAD => new SelectCardForDefenceTriggerPAD(owner),
            SelectCardForDefenceEAD e => One(e.Cards, card => new SelectCardForDefencePAD(card, owner)),
            SelectCardAsFightExtraBoostEAD e => One(e.CardsToSelect, card => new SelectCardAsFightExtraBoostPAD(card, owner)),
            ConfirmAttackCardBoostEAD => new ConfirmAttackCardBoostPAD(owner),
            FinishFightEAD => new FinishFightPAD(owner),
            SelectNewAttackCardForOpponentEAD e => One(e.Cards, card => new SelectNewAttackCardForOpponentPAD(owner, card)),
            MakeOpponentAttackCardPrintedValuePredictionEAD e => One(
                e.LegalPredictionValues, value => new MakeOpponentAttackCardPrintedValuePredictionPAD(owner, value)),
            MakeChoiceToSwapOpponentsCardPrintedAndBoostValuesEAD => One(
                [
                    MakeChoiceToSwapOpponentsCardPrintedAndBoostValuesPAD.SelectedOption.SwapValues,
                    MakeChoiceToSwapOpponentsCardPrintedAndBoostValuesPAD.SelectedOption.KeepValues,
                ],
                option => new MakeChoiceToSwapOpponentsCardPrintedAndBoostValuesPAD(owner, option)),
            DiscardCardsToIncreaseFightValueEAD e => One<CardID?>(
                [null, .. e.AvailableCards], card => new DiscardCardsToIncreaseFightValuePAD(owner, card)),

            // Damage
            SelectFighterToDealDamageEAD e => One(e.Fighters, fighter => new SelectFighterToDealDamagePAD(fighter, owner)),
            RespawnSidekickEAD e => One(e.Places, place => new RespawnSidekickPAD(place, owner)),
            ConfirmSidekickPlacementEAD => new ConfirmSidekickPlacementPAD(owner),

            // Cards
            SelectCardToDiscardEAD e => new SelectCardToDiscardPAD(
                Some(e.CardList, e.MaySkip ? roll(e.HowManyCardToDiscard + 1) : e.HowManyCardToDiscard), owner),
            SelectBattleOpponentCardFromHandToDiscardTriggerEAD => new SelectBattleOpponentCardFromHandToDiscardTriggerPAD(owner),
            SelectOpponentToDiscardCardOfYourChoiceEAD e => OneOrNobody(
                e.OpponentsIDs, opponent => new SelectOpponentToDiscardCardOfYourChoicePAD(owner, opponent)),
            DiscardCardAndTakeDamageEqualToItsBoostEAD e => One(
                e.CardsToSelectFrom, card => new DiscardCardAndTakeDamageEqualToItsBoostPAD(owner, card)),
            FinishMarkOpponentHandAsSeenEAD => new FinishMarkOpponentHandAsSeenPAD(owner),
            PlaceCardFromDrawPileOnRevealedEAD => new PlaceCardFromDrawPileOnRevealedPAD(owner),
            DrawCardFromRevealEAD => One(game.Players[owner].Deck.CardsRevealed, card => new DrawCardFromRevealPAD(card, owner)),
            SelectCardFromRevealToPutBackEAD => One(
                game.Players[owner].Deck.CardsRevealed, card => new SelectCardFromRevealToPutBackPAD(card, owner)),
            SelectCardFromHandToPutBackEAD => One(game.Players[owner].cardInHand, card => new SelectCardFromHandToPutBackPAD(card, owner)),
            ChooseHowManyCardsDrawToTakeAndPutBackEAD e => new ChooseHowManyCardsDrawToTakeAndPutBackPAD(
                owner, e.MinToChoose + roll(e.MaxToChoose - e.MinToChoose + 1)),
            TakeCardsFomDiscardEAD => new TakeCardsFomDiscardPAD(owner),
            GetSpecificCardsFromDeckAndDiscardEAD => new GetSpecificCardsFromDeckAndDiscardPAD(owner),

            // Schemes
            StartSchemeWithCardEAD e => One(e.CardsToPlay, card => new StartSchemeWithCardPAD(card, owner)),
            SelectFighterForSchemeEAD e => One(e.FighterIDs, fighter => new SelectFighterForSchemePAD(fighter, owner)),
            ProceedSchemeEAD => new ProceedSchemePAD(owner),
            FinishSchemeEAD => new FinishSchemePAD(owner),
            SelectOptionsFromListEAD e => PickOptions(e),

            // Special cards
            KingArthurProphecyEAD => new KingArthurProphecyPAD(owner),
            RemnantOfValorCardEAD => new RemnantOfValorCardPAD(owner),
            RestlessSpiritsSelectSpaceEAD e => One(e.AvailableSpaces, space => new RestlessSpiritsSelectSpacePAD(owner, space)),
            RestlessSpiritsSelectAdjacentSpaceEAD e => One(
                e.AvailableSpaces, space => new RestlessSpiritsSelectAdjacentSpacePAD(owner, space)),
            SelectOponentToDiscardCardVigorAndCourageEAD e => OneOrNobody(
                e.Opponents, opponent => new SelectOponentToDiscardCardVigorAndCouragePAD(opponent, owner)),
            SelectOpponentForStealFromTheRichCardEAD e => OneOrNobody(
                e.Opponents, opponent => new SelectOpponentForStealFromTheRichCardPAD(opponent, owner)),
            MakeChoiceForStealFromTheRichCardEAD => One(
                [StealFromTheRichChoiceType.Discard, StealFromTheRichChoiceType.LetOpponentDraw],
                choice => new MakeChoiceForStealFromTheRichCardPAD(choice, owner)),
            SelectPlayerForMasterOfDisguiseCardEAD e => OneOrNobody(
                e.AvailableOpponentsIDs, opponent => new SelectPlayerForMasterOfDisguiseCardPAD(owner, opponent)),
            MasterOfDisguiseCardEAD e => new MasterOfDisguiseCardPAD(owner, game.Players[e.OpponentID].Heroes[0].fighterID),
            FinishMasterOfDisguiseCardEAD e => new FinishMasterOfDisguiseCardPAD(owner, e.OpponentID),
            SelectOpponentForConfirmSuspicionsEAD e => OneOrNobody(
                e.OpponentsIDs, opponent => new SelectOpponentForConfirmSuspicionsPAD(owner, opponent)),
            ConfirmSuspicionCardEAD e => One(e.PossibleValues, value => new ConfirmSuspicionCardPAD(owner, value)),
            SelectTargetForRaveningSeductionEAD e => One(
                e.AvailableTargetsIDs, target => new SelectTargetForRaveningSeductionPAD(owner, target)),
            _ => null,
        };

        // Picks one choice evenly if roll is even. An empty list gives null before any roll, so
        // roll is not asked for a number below 0 sides. A null among the choices is a choice like
        // the others: the fight value discard puts it first to stand for no card, and so has an
        // answer even without available cards.
        PerformedActionData_core? One<T>(IReadOnlyList<T> choices, Func<T, PerformedActionData_core> answer) =>
            choices.Count == 0 ? null : answer(choices[roll(choices.Count)]);

        // For effects that must go on even if there is no player to pick: an empty list is
        // answered with InvalidId instead of null. No roll happens then, so OnlyAnswerTo sees it
        // as a forced answer.
        PerformedActionData_core OneOrNobody(IReadOnlyList<int> players, Func<int, PerformedActionData_core> answer) =>
            One(players, answer) ?? answer(LogicConsts_core.InvalidId);

        // Keeps howMany of the choices by dropping random ones until that many are left. Out of 5
        // with 2 to keep, it rolls with 5, 4 and 3 sides. What remains stays in its original
        // order, and if there are no more than howMany to begin with, all are kept without a roll.
        List<T> Some<T>(IEnumerable<T> choices, int howMany)
        {
            // A copy, because the loop removes from it and the list of the action must stay whole.
            var left = choices.ToList();
            while (left.Count > howMany)
                left.RemoveAt(roll(left.Count));
            return left;
        }

        // Picks a set of options by their index in the list of actions to choose from. Null means
        // that too few are open or that the set it ended with cannot be chosen.
        PerformedActionData_core? PickOptions(SelectOptionsFromListEAD list)
        {
            // A missing list counts as no open options. That is still answerable with an empty
            // selection if the minimum is 0.
            var open = list.GetActionsToChooseFrom(game)?.Count ?? 0;
            // The upper bound is whichever is smaller, the open options or the allowed number.
            // With 4 open, a minimum of 1 and a maximum of 2, this is 2, and the roll below has 2
            // sides and selects 1 or 2 options.
            var most = Math.Min(open, list.MaxActionsToChoose);
            // Must come before the roll, whose number of sides would otherwise be 0 or negative.
            if (most < list.MinToActionsToChoose)
                return null;
            // The indexes start in ascending order, and removing some of them keeps that order.
            var selected = Some(Enumerable.Range(0, open), list.MinToActionsToChoose + roll(most - list.MinToActionsToChoose + 1));
            // Together they may cost more rage than there is.
            while (!game.CanChooseOptions(list, selected) && selected.Count > list.MinToActionsToChoose)
                selected.RemoveAt(roll(selected.Count));
            // Asked again because the loop also ends when the selection is down to the minimum,
            // where it may still not be allowed.
            return game.CanChooseOptions(list, selected) ? new SelectOptionsFromListPAD(owner, selected) : null;
        }
    }

    /// <summary>A fighter's own space is in reach too, but no step.</summary>
    private static List<int> OtherFields(IReadOnlyList<int> fields, GameModel game)
    {
        // Only valid during a movement with a current fighter that the game can find; otherwise
        // this throws. PickTo calls it just for MoveFighterEAD.
        var fighter = game.GetFighterOfId(game.CurrentMovementData!.CurrentFighterData!.fighterID)!;
        // The result can be empty when the fighter's own space was the only one in reach. One then
        // returns null, so that no move to the same place is offered.
        return [.. fields.Where(field => !fighter.PlacesOnBoard.Contains(field))];
    }
}
