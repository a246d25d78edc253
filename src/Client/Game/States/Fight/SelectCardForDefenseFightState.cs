using CardViewState = Client.CardViewSelection.CardViewState;

namespace Client;

/// <summary>
/// The player is attacked: he sees the intro, lays a card on his side of the fight window and confirms it, or goes without.
/// Sherlock Holmes may then guess the value of the attack.
/// </summary>
public sealed class SelectCardForDefenseFightState : FightState
{
    private const float DefencelessPromptDelay = 4;

    private CardContainer? currentSelectedCard;
    private RoutineHandle _defencelessPrompt;

    protected override PerformedActionData_core? ConfirmedAnswer => this switch
    {
        { IsPredicting: true } => Values.GetSelectedOptionsList() is [var value]
            ? new MakeOpponentAttackCardPrintedValuePredictionPAD(currentPlayerId, value)
            : null,
        { currentSelectedCard: { } slot } => new SelectCardForDefencePAD(slot.CardView.CardID, currentPlayerId),
        _ => isDefenceless ? new SkipPAD_Core(currentPlayerId) : null,
    };

    private ChooseValueForCardEffectWindow Values => FightWindow.ChooseValueForCardEffectWindow;
    private FightIntroPanel Intro => viewControllersManager.FightIntroPanel;
    private PlayerFightInfo Attacker => gameModel.CurrentFightInfo!.Attacker!;
    private PlayerFightInfo Defender => gameModel.CurrentFightInfo!.Defender!;
    private bool IsPredicting => Expects<MakeOpponentAttackCardPrintedValuePredictionEAD>();
    private bool isDefenceless => Expects<SelectCardForDefenceEAD>(out var defence) && defence.Cards.Count == 0;

    public override ButtonInteractableResult ShouldBackButtonBeInteractable() => When(currentSelectedCard is not null);

    public override ButtonInteractableResult ShouldSkipButtonBeVisible() => When(!isDefenceless && !IsPredicting);

    public override bool FocusOnToggles() => IsPredicting && FocusOn(Values);

    public override bool Undo()
    {
        TakeCardBack();
        return true;
    }

    public override void OnConfirmButtonClicked()
    {
        if (ConfirmedAnswer is not { } answer)
            return;
        Answer(answer);
        if (answer is MakeOpponentAttackCardPrintedValuePredictionPAD prediction)
        {
            Values.Object.SetActive(false);
            FightWindow.PredictionAnimationControllerLeft.Setup(prediction.PredictedValue);
            FightWindow.PredictionAnimationControllerLeft.ShowModule();
        }

        EndChoice();
    }

    public override void OnSkipButtonClicked()
    {
        TakeCardBack();
        base.OnSkipButtonClicked();
        EndChoice();
    }

    protected override void onEnter()
    {
        base.onEnter();
        Listen<PlayerCardsPanel.RequestPlayCardHandler>(handler => Hand.RequestPlayCard += handler,
            handler => Hand.RequestPlayCard -= handler,
            onPlayCardRequested);
        Listen<Action<CardContainer>>(handler => Hand.OnCardSuccessfullyPlayedByClick += handler,
            handler => Hand.OnCardSuccessfullyPlayedByClick -= handler, onCardSuccessfullyPlayed);
        Listen<Action<CardContainer>>(handler => Hand.OnCardSuccessfullyPlayedByReleasing += handler,
            handler => Hand.OnCardSuccessfullyPlayedByReleasing -= handler, onCardSuccessfullyPlayed);
        Listen<Action>(handler => Hand.OnPlayedCardDraggedBack += handler, handler => Hand.OnPlayedCardDraggedBack -= handler,
            () =>
            {
                if (TakesInput)
                    TakeCardBack();
            });
        RefreshButtonsOn(handler => Values.OnToggleValuesChanged += handler, handler => Values.OnToggleValuesChanged -= handler);
        Gamepad.SelectCards();
    }

    protected override void RefreshState()
    {
        if (!IsNewQuestion)
            return;
        MarkOnlyFighters();
        if (Expects<SelectCardForDefenceTriggerEAD>())
        {
            selectCardForDefenceTrigger();
            return;
        }

        RefreshHand();
        ShowSides();
        Show(FightWindow);
        CenterCameraOnFighters(!Intro.IsAnimating);
        if (Expects<SelectCardForDefenceEAD>(out var defence))
            refreshSelectCardForDefense(defence);
        else if (Expects<MakeOpponentAttackCardPrintedValuePredictionEAD>(out var prediction))
            AskForValue(Values, prediction.LegalPredictionValues, ChooseValueForCardEffectWindow.ToggleDescriptionType.Value);
    }

    protected override void onExit() => Values.Object.SetActive(false);

    private void selectCardForDefenceTrigger()
    {
        if (!performAction(new SelectCardForDefenceTriggerPAD(currentPlayerId), PerformType_Core.Automatically))
            return;
        FightWindow.PredictionAnimationControllerLeft.HideModule();
        FightWindow.PredictionAnimationControllerRight.HideModule();
        Intro.SetupBattleCharacterViews(PlayerOf(Attacker), PlayerOf(Defender), TypeOf(Attacker), TypeOf(Defender));
        Intro.AnimateShowAndHide(DecideWhenDone());
    }

    private void ShowSides()
    {
        if (isDefenceless)
        {
            FightWindow.SetLeftPanellAsDefenceless(PlayerOf(Defender), TypeOf(Defender));
        }
        else
        {
            FightWindow.SetLeftPanelAsDefender(PlayerOf(Defender), TypeOf(Defender), Defender.SelectedCardID != CardID.Invalid,
                Defender.SelectedCardID, gameModel.CardManager);
        }

        FightWindow.SetRightPanelAsAttacker(PlayerOf(Attacker), TypeOf(Attacker), CardID.Invalid, gameModel.CardManager);
        gameplayHelper.FightHelper.SetKingsAthursBoostIfNeeded(FightWindow.LeftFightLabel, Defender, true);
        gameplayHelper.FightHelper.SetKingsAthursBoostIfNeeded(FightWindow.RightFightLabel, Attacker, true);
        FightWindow.CombatSummaryView.Hide(false);
    }

    private void refreshSelectCardForDefense(SelectCardForDefenceEAD defence)
    {
        Hand.SetCardsAvailableState(defence.Cards, CardViewState.AVAILABLE_TO_SELECT);
        Hand.BoostAllCardsByValue(CardType.Defense, gameplayHelper.FightHelper.GetFightBoostValue(Defender), true);
        if (isDefenceless)
            _defencelessPrompt = startCoroutineOnParent(TellOfNoDefence());
    }

    private Routine TellOfNoDefence()
    {
        yield return Wait.While(() => Intro.IsAnimating);
        FightWindow.PlayDefencelessAnimation();
        yield return Wait.Seconds(DefencelessPromptDelay);
        FightWindow.ShowDefenselessPromptWithAnim();
    }

    private bool onPlayCardRequested(CardContainer slot, out bool setSelectedCardAsPlayed)
    {
        setSelectedCardAsPlayed = true;
        if (!TakesInput)
            return false;
        if (slot == currentSelectedCard)
        {
            TakeCardBack();
            return false;
        }

        if (!IsLegal(new SelectCardForDefencePAD(slot.CardView.CardID, currentPlayerId)))
            return false;
        Hide(Bar);
        Show(FightWindow);
        currentSelectedCard = slot;
        SoundType.Play(SoundType.PlayCard);
        refreshMainButtons();
        return true;
    }

    private void onCardSuccessfullyPlayed(CardContainer slot)
    {
        var label = FightWindow.LeftFightLabel;
        slot.SetAnchoredPositionTo(label.CardContainer, Vector2.Zero, 1, null, true);
        slot.CardView.EnableTooltip();
        label.CardTooltipsController.HideAndClearAllTooltips();
        if (gameplayHelper.HintHelper.GetWarningTooltipForCardIfExist(slot.CardView.CardID, out var warning))
            CardTooltipsController.SetMessageAndShowTooltip(label.CardTooltipsController.GetCardWarningTooltip(0)!, warning);
        Hand.GamepadFocusCards();
    }

    private void TakeCardBack()
    {
        currentSelectedCard = null;
        Hand.ReturnCurrentSelectedCardBackToHand(true);
        FightWindow.LeftFightLabel.CardTooltipsController.HideAndClearAllTooltips();
        refreshMainButtons();
    }

    // From here on the card is the window's own, and no longer the hand's.
    private void EndChoice()
    {
        stopCoroutineOnParent(_defencelessPrompt);
        FightWindow.HideDefenselessProptImmediately();
        FightWindow.LeftFightLabel.CardTooltipsController.HideAndClearAllTooltips();
        if (currentSelectedCard is not null)
            ShowSides();
        currentSelectedCard = null;
        Hand.ResetBoostValues(false);
        RefreshHand();
        UnmarkHand();
    }

    private Player PlayerOf(PlayerFightInfo side) => gameModel.Players[side.FighterID.PlayerID];

    private FighterType TypeOf(PlayerFightInfo side) => PlayerOf(side).GetFighterType(side.FighterID);
}
