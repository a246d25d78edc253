namespace Client;

/// <summary>
/// From the reveal to the end of a fight: extra boosts, the choices of card effects, and the summary, whose button ends it.
/// </summary>
public sealed class ResolveFightState : FightState
{
    /// <summary>A fight between computers is left standing for a while before it ends.</summary>
    private const float LongestFinish = 15;
    private const float ReadingTime = 1.5f;

    private BoostableStateComponent boostableState = null!;
    private FightChoice? _choice;

    protected override PerformedActionData_core? ConfirmedAnswer => this switch
    {
        { _choice: { } choice } => choice.Answer,
        _ when Expects<ConfirmPassActionToOtherPlayerEAD>() => new ConfirmPassActionToOtherPlayerPAD(currentPlayerId),
        _ when Expects<ConfirmAttackCardBoostEAD>() => new ConfirmAttackCardBoostPAD(currentPlayerId),
        _ => null,
    };

    private CombatSummaryView Summary => FightWindow.CombatSummaryView;

    public override ViewController? WhichViewControllerShouldBeActiveNow() =>
        _choice?.Window ?? base.WhichViewControllerShouldBeActiveNow();

    public override ConfirmButtonType WhatIconTypeShouldConfirmButtonShow()
    {
        if (_choice is not BeowulfCardsSubstates rage)
            return ConfirmButtonType.Check;
        Buttons.SetRageValueOnConfirm(rage.RageToSpend);
        return ConfirmButtonType.Rage;
    }

    // The summary's button and the confirm button do the same, so that the pointer can stay where it is.
    public override ButtonInteractableResult ShouldConfirmButtonBeInteractable() =>
        Expects<FinishFightEAD>() ? ButtonInteractableResult.TRUE : base.ShouldConfirmButtonBeInteractable();

    public override void OnConfirmButtonClicked()
    {
        if (Expects<FinishFightEAD>())
            onCloseOnSummaryClicked();
        else
            base.OnConfirmButtonClicked();
    }

    // Rage that is being spent stays spent.
    public override ButtonInteractableResult ShouldBackButtonBeInteractable() =>
        _choice is BeowulfCardsSubstates || gameModel.Timeline.GetLastPerformedAction() is SelectCardAsFightExtraBoostTriggerPAD
            ? ButtonInteractableResult.FALSE
            : ButtonInteractableResult.NOT_IMPLEMENTED;

    public override ButtonInteractableResult ShouldSkipButtonBeVisible() =>
        When(Expects<SelectCardAsFightExtraBoostEAD>() || Expects<SelectOptionsFromListEAD>());

    public override bool ShouldUpperHintBeRefreshedNow() => _choice?.OnlyAnswer is null;

    public override bool FocusOnToggles() => _choice?.Focus() ?? false;

    public override void OnAnswered()
    {
        base.OnAnswered();
        CloseChoice();
    }

    protected override void onEnter()
    {
        base.onEnter();
        Listen<Action>(handler => Summary.OnCloseButtonClicked += handler, handler => Summary.OnCloseButtonClicked -= handler,
            onCloseOnSummaryClicked);
        boostableState = OfferBoosts(makeSelectCardAsBoostAction,
            BoostableStateComponent.AfterBoostAnimationBehaviour.ANIMATE_TO_CENTER_AND_UPPER_EDGE);
    }

    protected override void RefreshState()
    {
        if (!IsNewQuestion)
            return;
        CloseChoice();
        RefreshHand();
        boostableState.RefreshCardsToBoost(Expects<SelectCardAsFightExtraBoostEAD>(out var boost) ? boost.CardsToSelect : null);
        if (!IsDuringFight)
            return;

        ShowRevealedFight(animated: Expects<ConfirmAttackCardBoostEAD>());
        if (Expects<FinishFightEAD>(out var finish))
            refreshFinishFightState(finish);
        else if (boost is not null)
            Gamepad.SelectCards();
        else
            OpenChoice();
    }

    protected override void onExit()
    {
        CloseChoice();
        if (!gameModel.IsTutorialMode)
            Summary.SetCloseButtonVisible(false);
        viewControllersManager.CardEffectLabelsController.SetHoverAvailable(false);
    }

    private bool makeSelectCardAsBoostAction(CardID card) => performAction(new SelectCardAsFightExtraBoostPAD(card, currentPlayerId));

    private void OpenChoice()
    {
        _choice = FightChoice.For(parent.ExpectedActionsForLocalPlayer[0],
            new FightChoice.Stage(gameplayHelper, viewControllersManager, refreshMainButtons));
        if (_choice?.OnlyAnswer is { } answer)
        {
            DecideAfter(AnswerAndTellWhy(answer));
            return;
        }

        if (_choice?.Window is not null)
            MakeRoomForCardsWindow();
        _choice?.Open();
        _choice?.Focus();
    }

    private Routine AnswerAndTellWhy(PerformedActionData_core answer)
    {
        HintBar.FightTooltipController.SetText(LanguageManager.GetLocalized("LKey_Both Values Are The Same"), -1, true);
        yield return Wait.Seconds(ReadingTime);
        performAction(answer, PerformType_Core.Automatically);
    }

    private void CloseChoice()
    {
        if (_choice is not { } choice)
            return;
        _choice = null;
        choice.Close();
        // The attack may have another card now.
        if (choice.Window is not null && IsDuringFight)
        {
            refreshFightViewsAfterCardsRevealed();
            Show(FightWindow);
        }
    }

    private void refreshFinishFightState(FinishFightEAD finish)
    {
        // Online this device also ends a fight for a person who is away, and nobody is kept waiting by one who is out.
        var reader = gameModel.WhatPlayerShouldDoAlternativeOwnerAction(finish, out var isBetweenComputers);
        var endsByItself = !gameModel.IsTutorialMode
            && (isBetweenComputers || (parent.IsOnlineGame && (reader != localPlayerId || Duties.IsOut(gameModel, localPlayerId))));
        var isNew = !gameplayHelper.FightHelper.WasCombatSummaryAlreadyShowed(gameModel);
        Summary.ShowWinnerOf(gameModel.CurrentFightInfo!, isNew);
        Summary.SetCloseButtonVisible(!endsByItself);
        viewControllersManager.AnimationsController.SetColorsForAllEffectsAsUsedEffects();
        FightWindow.WaitAndSelect();
        // In a tutorial the click on the summary is a step of its own.
        if (gameModel.IsTutorialMode)
            AnswerAutomatically(new FinishFightPAD(currentPlayerId));
        else if (endsByItself)
            FinishFight(withADelay: true);
    }

    private void onCloseOnSummaryClicked()
    {
        if (TakesInput && Expects<FinishFightEAD>())
            parent.Confirm([new FinishFightPAD(currentPlayerId)], () => FinishFight(withADelay: false));
    }

    private void FinishFight(bool withADelay)
    {
        HoldDecision(LongestFinish);
        Summary.SetCloseButtonVisible(false);
        viewControllersManager.AnimationsController.AnimateFinishFight(gameModel, withADelay, Once.Wrap(() =>
        {
            performAction(new FinishFightPAD(currentPlayerId));
            PutFightAway();
            HintBar.SetupTooltip(null, -1, true);
            parent.RefreshVisibleViews();
            decideNextState();
        }));
    }
}
