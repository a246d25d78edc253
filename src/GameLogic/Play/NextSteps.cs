namespace Orvane.Logic;

/// <summary>
/// What happens by itself at the screen of one person, and whether he can take a click back. The screen performs the steps that this gives,
/// and its signs tell what this foresees. When a step happens, and how it looks, is up to the screen.
/// </summary>
/// <param name="game">As it stands.</param>
/// <param name="person">Who sits at the screen.</param>
/// <param name="duties">Who gives the answers of an online game; none in a local one.</param>
/// <param name="isHeldBack">Whether the done step at this place is known to this device alone. In a local game every one is.</param>
public sealed class NextSteps(GameModel game, int person, Duties? duties = null, Func<int, bool>? isHeldBack = null)
{
    private const int TheGame = LogicConsts_core.ControllerActionPlayerID, MostSteps = 200;

    /// <summary>The last choice was the person's, and neither it nor anything after it is final.</summary>
    public bool IsLastChoiceOpen =>
        game.AllLastDoneTimelineElements is [{ WasDoneManually: true } choice, ..] steps && choice.EAD.OwnerPlayerId == person
        && steps.All(step => step.EAD.OwnerPlayerId == person || step.EAD.OwnerPlayerId == TheGame)
        && game.CanUndoAllLastDoneActions() && IsHeldBack(game.Timeline.DoneActions.Count - steps.Count);

    /// <summary>The person may take his last choice back now.</summary>
    public bool CanGoBack => IsLastChoiceOpen && !EndsWayBack(game.GetFirstExpected());

    /// <summary>The game at the choice of the action that the person has begun since. None where a part of it is final.</summary>
    public GameModel? FindStartOfAction()
    {
        var before = game.GetCopy();
        while (before.GetFirstExpected() is not StartActionEAD)
        {
            if (!IsHeldBack(before.Timeline.DoneActions.Count - 1) || before.UndoAction(person) != ActionStatus_core.Ok)
                return null;
        }

        return before;
    }

    /// <summary>
    /// What the person may answer: his own choices, those of the game itself, and what he answers in place of a computer player, or of a
    /// person who is out and gone. Nothing while somebody else goes on.
    /// </summary>
    public List<ExpectedActionData_core> FindExpected()
    {
        var isOnline = duties is not null && !Duties.IsOver(game);
        if (person == LogicConsts_core.InvalidId || (isOnline && duties!.AnsweredBy(game) != person))
            return [];
        List<ExpectedActionData_core> expected =
            [.. game.GenerateExpectedActionsList(person), .. game.GenerateExpectedActionsList(TheGame)];
        var owner = game.GetFirstExpectedOwnerId();
        if (game.GetFirstExpected() is { } first && first.HasComponentOfType<AlternativeOwnerIDWhenOriginalIsAI>()
            && game.GetPlayerType(owner).IsAI())
            expected.Add(first);
        else if (isOnline && owner != person && game.GetPlayerWithId(owner)?.PlayerType == PlayerType.Human)
            expected.AddRange(game.GenerateExpectedActionsList(owner));
        expected.RemoveAll(action => action.HasComponentOfType<AlwaysLegalTag_core>());
        return expected;
    }

    /// <summary>The next step where nobody is asked. Every screen performs it wherever it stands.</summary>
    /// <param name="expected">What the person may answer.</param>
    public PerformedActionData_core? FindAutomatic(IReadOnlyList<ExpectedActionData_core> expected)
    {
        if (expected is not [var first, ..])
            return null;
        // Who has nothing to take back needn't close it before somebody else acts.
        return first is ConfirmPassActionToOtherPlayerEAD && !IsLastChoiceOpen
            ? new ConfirmPassActionToOtherPlayerPAD(first.OwnerPlayerId)
            : AutomaticAnswers.For(game, [first], first.OwnerPlayerId);
    }

    /// <summary>
    /// The next step of a question that leaves the person no choice. He sees it happen, and presses nothing. None of these belongs into the
    /// table of <see cref="AutomaticAnswers"/>: other devices would give them, too.
    /// </summary>
    public PerformedActionData_core? FindOnlyStep()
    {
        if (game.GetFirstExpected() is not { } question)
            return null;
        var owner = question.OwnerPlayerId;
        return question switch
        {
            // They only wait until something has been seen.
            StartYourTurnEAD or SelectCardForDefenceTriggerEAD or FinishSchemeEAD or TakeCardsFomDiscardEAD
                or GetSpecificCardsFromDeckAndDiscardEAD or KingArthurProphecyEAD or PlaceCardFromDrawPileOnRevealedEAD
                or SelectBattleOpponentCardFromHandToDiscardTriggerEAD => First(),
            FinishMarkOpponentHandAsSeenEAD when game.GetPlayerWhoseHandIsShown(owner) is null => First(),
            FinishFightEAD finish when EndsByItself(finish) => First(),

            // A single fighter, space or card
            SelectFighterAsAttackerEAD { Fighters.Count: 1 } or SelectFighterAsDefenderEAD { FightersToSelect.Count: 1 } => First(),
            SelectFighterForSchemeEAD => First(),
            SelectFighterToDealDamageEAD { Fighters.Count: 1 } when IsDealtByTopCard() => First(),
            SelectStartPositionEAD { FighterType: FighterType.Hero, FieldsID.Count: 1 } or SelectNewPositionEAD { FieldsID.Count: 1 }
                or SetAliceSizeEAD { AliceSizes.Count: 1 } => First(),
            SelectCardFromRevealToPutBackEAD when game.Players[owner].Deck.CardsRevealed.Count == 1 => First(),
            SelectCardToDiscardEAD { CardList.Count: 0 } => First(),
            DiscardCardAndTakeDamageEqualToItsBoostEAD { CardsToSelectFrom.Count: 0 } => new SkipPAD_Core(owner),

            // An opponent
            SelectOpponentForConfirmSuspicionsEAD { OpponentsIDs.Count: < 2 }
                or SelectPlayerForMasterOfDisguiseCardEAD { AvailableOpponentsIDs.Count: < 2 }
                or SelectOpponentForStealFromTheRichCardEAD { Opponents.Count: < 2 } => First(),
            // These take a card at once, so that even a single one is confirmed.
            SelectOpponentToDiscardCardOfYourChoiceEAD { OpponentsIDs: var opponents } when !HoldCards(opponents) => First(),
            SelectOponentToDiscardCardVigorAndCourageEAD { Opponents: var opponents } when !HoldCards(opponents) => First(),

            // A jump to the token that has just moved
            TeleportToFogEAD { TypeOfTeleport: ToWhatFieldsMoveFighter.LastMoved } => First(),
            ConfirmTeleportToFogEAD when game.Timeline.GetLastDoneTimelineElement()?.EAD
                is TeleportToFogEAD { TypeOfTeleport: ToWhatFieldsMoveFighter.LastMoved } => First(),

            // What has been answered already
            ConfirmAttackCardBoostEAD when game.Timeline.GetLastPerformedAction() is SkipPAD_Core => First(),
            MakeChoiceToSwapOpponentsCardPrintedAndBoostValuesEAD when AreValuesOfOpponentEqual(owner) =>
                new MakeChoiceToSwapOpponentsCardPrintedAndBoostValuesPAD(
                    owner, MakeChoiceToSwapOpponentsCardPrintedAndBoostValuesPAD.SelectedOption.KeepValues),
            ProceedSchemeEAD when !MustConfirmScheme() => First(),

            ContinueMovementEAD when game.CurrentMovementData is { CurrentFighterData: null, StillAvailableFighters: [var only] } =>
                new SelectFighterToStartMovePAD(only, owner),
            ContinueFogMovementEAD when game.CurrentFogMovementData is { CurrentFogData: null, StillAvailableFogs: [var only] } =>
                new SelectFogToMovePAD(only, owner),
            ContinueMovementEAD when game.CurrentMovementData is { CurrentFighterData: null, StillAvailableFighters: [] } =>
                FinishMovement(),
            ContinueFogMovementEAD when game.CurrentFogMovementData is { CurrentFogData: null, StillAvailableFogs: [] } =>
                FinishMovement(),
            _ => null,
        };

        PerformedActionData_core? First() => OfferedAnswers.PickTo(question, game, _ => 0);

        // Nobody defeats his own hero without having been asked.
        PerformedActionData_core? FinishMovement()
        {
            var finish = new FinishCurrentMovementPAD(owner);
            return AnswerCost.Of(game, person, finish).DefeatsHero ? null : finish;
        }
    }

    /// <summary>
    /// Whether the person can't take a click back any more once all that follows from it by itself has happened. Who closes the result of a
    /// fight loses nothing by it where he couldn't go back before.
    /// </summary>
    /// <param name="click">All steps for which it stands.</param>
    public bool IsFinal(IReadOnlyList<GivenAnswer> click) =>
        (click is not [{ Action: FinishFightPAD }, ..] || CanGoBack) && TryOut(click) is null;

    /// <summary>
    /// Whether the scheme that has been begun waits for a button. No card is spent by the click on it alone, and none does what is final,
    /// or in vain, before the player has read so.
    /// </summary>
    public bool MustConfirmScheme()
    {
        if (game.GetFirstExpected() is not ProceedSchemeEAD { OwnerPlayerId: var owner })
            return false;
        var proceed = new ProceedSchemePAD(owner);
        return TryOut([new GivenAnswer(proceed, PerformType_Core.Automatically)]) is not { CurrentSchemeInfo: not null }
            || AnswerCost.FindPartsInVain(game).Any() || AnswerCost.Of(game, person, proceed).DefeatsHero;
    }

    /// <summary>Whether the way back ends at this question, whatever was done before.</summary>
    private bool EndsWayBack(ExpectedActionData_core? question) => question switch
    {
        null or EndGameEAD or StartYourTurnEAD or ConfirmSurrenderOrSpectateEAD => true,
        // The player takes back what he picks for these, and nothing else.
        SelectCardForDefenceEAD or MakeOpponentAttackCardPrintedValuePredictionEAD or SelectCardFromHandToPutBackEAD => true,
        // Rage that is being spent stays spent.
        SelectCardAsFightExtraBoostEAD => !question.HasComponentOfType<SpecialAbilitySourceTag>(),
        SelectOptionsFromListEAD { ActionsToChooseFrom: { } options } => game.CurrentFightInfo is not null
            && options.Any(option => option.Any(action => action is SpendRageEAD))
            && !options[0].Any(action => action is DefeatFighterTriggerEAD),
        _ => false,
    };

    private bool IsHeldBack(int step) => isHeldBack?.Invoke(step) ?? true;

    private bool HoldCards(IReadOnlyList<int> players) => players.Any(player => game.Players[player].cardInHand.Count > 0);

    /// <summary>
    /// Online this device also ends a fight for a person who is away, and nobody is kept waiting by one who is out.
    /// </summary>
    private bool EndsByItself(FinishFightEAD finish)
    {
        var reader = game.WhatPlayerShouldDoAlternativeOwnerAction(finish, out var isBetweenComputers);
        return !game.IsTutorialMode
            && (isBetweenComputers || (duties is not null && (reader != person || Duties.IsOut(game, person))));
    }

    /// <summary>The card that was turned over says how much it is, and nothing is to be decided any more.</summary>
    private bool IsDealtByTopCard() => game.CurrentSchemeInfo is { } scheme && game.CardManager.GetCardWithIdOrNULL(scheme.CardID)!
        .GetEffectsOfTimming(TimingType.Scheme).Exists(effect => effect.ExpectedToInvoke is TakeTopCardToHandAndDealBoostDamageEAD);

    private bool AreValuesOfOpponentEqual(int owner)
    {
        var card = game.CardManager.GetCardWithIdOrNULL(game.GetFightSideAgainst(owner)?.SelectedCardID ?? CardID.Invalid);
        return Math.Max(0, card?.PrintedValue ?? 0) == Math.Max(0, card?.PrintedBoostValue ?? 0);
    }

    /// <summary>Performs a click and what follows from it on a copy.</summary>
    /// <returns>The game at the person's next question; none where the click can't be taken back from there.</returns>
    private GameModel? TryOut(IReadOnlyList<GivenAnswer> click)
    {
        var trial = game.GetCopy();
        var (start, isKept) = (trial.Timeline.DoneActions.Count, false);
        var after = new NextSteps(trial, person, duties, IsStillHere);
        foreach (var step in click)
        {
            if (!TryPerform(step with { Action = step.Action.GetCopy() }))
                return null;
        }

        for (var steps = 0; steps < MostSteps; steps++)
        {
            var expected = after.FindExpected();
            if (expected.Count == 0)
                return null;
            if ((after.FindAutomatic(expected) ?? after.FindOnlyStep()) is not { } next)
                break;
            // It is a choice of its own on the timeline, and Back would take only that one back.
            if (next is FinishFightPAD || !TryPerform(new GivenAnswer(next, PerformType_Core.Automatically)))
                return null;
        }

        return after.CanGoBack ? trial : null;

        bool IsStillHere(int step) => IsHeldBack(step) || (isKept && step >= start);

        bool TryPerform(GivenAnswer step)
        {
            var place = trial.Timeline.DoneActions.Count;
            var status = trial.PerformAction(step.Action, step.How);
            if (status == ActionStatus_core.NotAllConditionWereFullfilled)
            {
                var isOver = new ConditionNotFullfilledPAD_Core(trial.GetFirstExpectedOwnerId());
                status = trial.PerformAction(isOver, PerformType_Core.Automatically);
            }

            // Once a step is sent, everything up to it is final.
            isKept = status == ActionStatus_core.Ok && duties?.IsHeldBackBy(person, trial, place, after.IsLastChoiceOpen) != false;
            return isKept;
        }
    }
}
