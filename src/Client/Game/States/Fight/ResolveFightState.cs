/*
 * Leads the player through the questions that follow the reveal, one at a time. RefreshState
 * closes the previous choice, then shows the summary, offers boosts or opens a FightChoice,
 * depending on what the game expects. While a choice is open it supplies the answer, the focus and
 * possibly the window. Answering, a new question and leaving the state all go through CloseChoice,
 * so that no choice outlives its question.
 */
namespace Client;

/// <summary>
/// From the reveal to the end of a fight: extra boosts, the choices of card effects, and the summary, whose button ends it.
/// </summary>
public sealed class ResolveFightState : FightState
{
    /// <summary>A fight between computers is left standing for a while before it ends.</summary>
    private const float LongestFinish = 15;
    private const float ReadingTime = 1.5f;

    private BoostableStateComponent _boostableState = null!;
    private FightChoice? _choice;

    /// <summary>
    /// An open choice comes first, even when its answer is still null; the plain confirmations
    /// below count only when no choice is open.
    /// </summary>
    protected override PerformedActionData_core? ConfirmedAnswer => this switch
    {
        { _choice: { } choice } => choice.Answer,
        _ when Expects<FinishFightEAD>() => new FinishFightPAD(CurrentPlayerId),
        _ when Expects<ConfirmPassActionToOtherPlayerEAD>() => new ConfirmPassActionToOtherPlayerPAD(CurrentPlayerId),
        _ when Expects<ConfirmAttackCardBoostEAD>() => new ConfirmAttackCardBoostPAD(CurrentPlayerId),
        _ => null,
    };

    /// <summary>Both values are the same, and the player is told so.</summary>
    private bool LeavesValuesAsTheyAre => OnlyStep is MakeChoiceToSwapOpponentsCardPrintedAndBoostValuesPAD;

    private CombatSummaryView Summary => FightWindow.CombatSummaryView;

    public override ViewController? WhichViewControllerShouldBeActiveNow() =>
        _choice?.Window ?? base.WhichViewControllerShouldBeActiveNow();

    public override ConfirmButtonType WhatIconTypeShouldConfirmButtonShow()
    {
        if (_choice is not BeowulfCardsSubstates rage)
            return ConfirmButtonType.Check;
        // Asking for the icon also writes the rage to be spent on the button, so the number
        // follows the choice each time the icon is asked for.
        Buttons.SetRageValueOnConfirm(rage.RageToSpend);
        return ConfirmButtonType.Rage;
    }

    // The summary's button and the confirm button do the same, so that the pointer can stay where it is.
    public override void OnConfirmButtonClicked()
    {
        if (Expects<FinishFightEAD>())
            FinishFight(withADelay: false);
        else
            base.OnConfirmButtonClicked();
    }

    public override ButtonInteractableResult ShouldSkipButtonBeVisible() =>
        When(Expects<SelectCardAsFightExtraBoostEAD>() || Expects<SelectOptionsFromListEAD>());

    public override bool ShouldUpperHintBeRefreshedNow() => !LeavesValuesAsTheyAre;

    public override bool FocusOnToggles() => _choice?.Focus() ?? false;

    public override void OnAnswered()
    {
        base.OnAnswered();
        CloseChoice();
    }

    protected override void OnEnter()
    {
        base.OnEnter();
        Listen<Action>(handler => Summary.OnCloseButtonClicked += handler, handler => Summary.OnCloseButtonClicked -= handler,
            OnCloseOnSummaryClicked);
        _boostableState = OfferBoosts(MakeSelectCardAsBoostAction,
            BoostableStateComponent.AfterBoostAnimationBehaviour.ANIMATE_TO_CENTER_AND_UPPER_EDGE);
    }

    protected override void RefreshState()
    {
        // A refresh within the same question stops here, otherwise the open choice would be closed
        // and the player's ticks lost.
        if (!IsNewQuestion)
            return;
        CloseChoice();
        RefreshHand();
        // Null withdraws the boosts of an earlier question. The variable is used again below, to
        // tell a boost question from a choice.
        _boostableState.RefreshCardsToBoost(Expects<SelectCardAsFightExtraBoostEAD>(out var boost) ? boost.CardsToSelect : null);
        if (!IsDuringFight)
            return;

        ShowRevealedFight(animated: Expects<ConfirmAttackCardBoostEAD>());
        if (Expects<FinishFightEAD>())
            RefreshFinishFightState();
        else if (boost is not null)
            Gamepad.SelectCards();
        else
            OpenChoice();
    }

    protected override void OnExit()
    {
        CloseChoice();
        if (!GameModel.IsTutorialMode)
            Summary.SetCloseButtonVisible(false);
        ViewControllersManager.CardEffectLabelsController.SetHoverAvailable(false);
    }

    private bool MakeSelectCardAsBoostAction(CardID card) => PerformAction(new SelectCardAsFightExtraBoostPAD(card, CurrentPlayerId));

    private void OpenChoice()
    {
        // With equal values a swap changes nothing, so no panel opens: the reason is shown, and
        // the only step is answered after the reading time.
        if (LeavesValuesAsTheyAre)
        {
            DecideAfter(AnswerAndTellWhy(OnlyStep!));
            return;
        }

        // The first expected action alone decides the kind of choice. For may return null; then
        // nothing opens and ConfirmedAnswer falls through to the plain confirmations.
        _choice = FightChoice.For(Parent.ExpectedActionsForLocalPlayer[0],
            new FightChoice.Stage(GameplayHelper, ViewControllersManager, RefreshMainButtons));
        if (_choice?.Window is not null)
            MakeRoomForCardsWindow();
        _choice?.Open();
        _choice?.Focus();
    }

    private Routine AnswerAndTellWhy(PerformedActionData_core answer)
    {
        HintBar.FightTooltipController.SetText(LanguageManager.GetLocalized("LKey_Both Values Are The Same"), -1, true);
        yield return Wait.Seconds(ReadingTime);
        PerformAction(answer, PerformType_Core.Automatically);
    }

    private void CloseChoice()
    {
        if (_choice is not { } choice)
            return;
        // The field is emptied before Close runs, so whatever asks for the answer or the window
        // meanwhile finds no choice. It also makes a second call harmless, as when OnAnswered is
        // followed by OnExit.
        _choice = null;
        choice.Close();
        // The attack may have another card now.
        if (choice.Window is not null && IsDuringFight)
        {
            RefreshFightViewsAfterCardsRevealed();
            Show(FightWindow);
        }
    }

    private void RefreshFinishFightState()
    {
        var endsByItself = OnlyStep is FinishFightPAD;
        // Read before the summary is shown, because it tells whether this is the first showing.
        var isNew = !GameplayHelper.FightHelper.WasCombatSummaryAlreadyShowed(GameModel);
        Summary.ShowWinnerOf(GameModel.CurrentFightInfo!, isNew);
        // A fight whose only step is to finish it needs no click, so the button is hidden and
        // FinishFight runs with a delay below. In a tutorial the automatic answer takes precedence
        // over that.
        Summary.SetCloseButtonVisible(!endsByItself);
        ViewControllersManager.AnimationsController.SetColorsForAllEffectsAsUsedEffects();
        FightWindow.WaitAndSelect();
        // In a tutorial the click on the summary is a step of its own.
        if (GameModel.IsTutorialMode)
            AnswerAutomatically(new FinishFightPAD(CurrentPlayerId));
        else if (endsByItself)
            FinishFight(withADelay: true);
    }

    private void OnCloseOnSummaryClicked()
    {
        // Goes through the parent's confirmation with the same handler as the confirm button, so
        // both ways end in FinishFight.
        if (TakesInput && Expects<FinishFightEAD>())
            Parent.Confirm(ConfirmedSteps, OnConfirmButtonClicked);
    }

    private void FinishFight(bool withADelay)
    {
        HoldDecision(LongestFinish);
        Summary.SetCloseButtonVisible(false);
        // The finishing answer is sent only from the animation's callback. The fight is put away
        // after the answer, and deciding the next state comes last, when the views are already
        // refreshed.
        ViewControllersManager.AnimationsController.AnimateFinishFight(GameModel, withADelay, Once.Wrap(() =>
        {
            PerformAction(new FinishFightPAD(CurrentPlayerId));
            PutFightAway();
            HintBar.SetupTooltip(null, -1, true);
            Parent.RefreshVisibleViews();
            DecideNextState();
        }));
    }
}
