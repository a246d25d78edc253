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

    protected override PerformedActionData_core? ConfirmedAnswer => this switch
    {
        { _choice: { } choice } => choice.Answer,
        _ when Expects<ConfirmPassActionToOtherPlayerEAD>() => new ConfirmPassActionToOtherPlayerPAD(CurrentPlayerId),
        _ when Expects<ConfirmAttackCardBoostEAD>() => new ConfirmAttackCardBoostPAD(CurrentPlayerId),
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
            OnCloseOnSummaryClicked();
        else
            base.OnConfirmButtonClicked();
    }

    // Rage that is being spent stays spent.
    public override ButtonInteractableResult ShouldBackButtonBeInteractable() =>
        _choice is BeowulfCardsSubstates || GameModel.Timeline.GetLastPerformedAction() is SelectCardAsFightExtraBoostTriggerPAD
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
        if (!IsNewQuestion)
            return;
        CloseChoice();
        RefreshHand();
        _boostableState.RefreshCardsToBoost(Expects<SelectCardAsFightExtraBoostEAD>(out var boost) ? boost.CardsToSelect : null);
        if (!IsDuringFight)
            return;

        ShowRevealedFight(animated: Expects<ConfirmAttackCardBoostEAD>());
        if (Expects<FinishFightEAD>(out var finish))
            RefreshFinishFightState(finish);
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
        _choice = FightChoice.For(Parent.ExpectedActionsForLocalPlayer[0],
            new FightChoice.Stage(GameplayHelper, ViewControllersManager, RefreshMainButtons));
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
        PerformAction(answer, PerformType_Core.Automatically);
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
            RefreshFightViewsAfterCardsRevealed();
            Show(FightWindow);
        }
    }

    private void RefreshFinishFightState(FinishFightEAD finish)
    {
        // Online this device also ends a fight for a person who is away, and nobody is kept waiting by one who is out.
        var reader = GameModel.WhatPlayerShouldDoAlternativeOwnerAction(finish, out var isBetweenComputers);
        var endsByItself = !GameModel.IsTutorialMode
            && (isBetweenComputers || (Parent.IsOnlineGame && (reader != LocalPlayerId || Duties.IsOut(GameModel, LocalPlayerId))));
        var isNew = !GameplayHelper.FightHelper.WasCombatSummaryAlreadyShowed(GameModel);
        Summary.ShowWinnerOf(GameModel.CurrentFightInfo!, isNew);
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
        if (TakesInput && Expects<FinishFightEAD>())
            Parent.Confirm([new FinishFightPAD(CurrentPlayerId)], () => FinishFight(withADelay: false));
    }

    private void FinishFight(bool withADelay)
    {
        HoldDecision(LongestFinish);
        Summary.SetCloseButtonVisible(false);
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
