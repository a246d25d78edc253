/*
 * Handles the defender's turn before the reveal, in up to three questions: a trigger that plays
 * the intro, the choice of a defence card, and a guess at the attack's printed value. A card
 * played from the hand is first requested, where its legality is checked and its slot noted, and
 * then placed on the left label. ConfirmedAnswer reads the noted slot, so each change of it is
 * followed by a refresh of the main buttons. Confirming and skipping both finish in EndChoice,
 * which clears the slot, the prompt and the hand's marks.
 */
using CardViewState = Client.CardViewSelection.CardViewState;

namespace Client;

/// <summary>
/// The player is attacked: he sees the intro, lays a card on his side of the fight window and confirms it, or goes without.
/// Sherlock Holmes may then guess the value of the attack.
/// </summary>
public sealed class SelectCardForDefenseFightState : FightState
{
    private const float DefencelessPromptDelay = 4;

    /// <summary>
    /// The hand's slot whose card lies on the left label, not yet confirmed; null when no card is
    /// laid.
    /// </summary>
    private CardContainer? _currentSelectedCard;
    private RoutineHandle _defencelessPrompt;

    /// <summary>
    /// The order matters: a guess needs exactly one ticked value, then a laid card is the answer.
    /// Confirming without a card means skipping only when no card is legal; with legal cards in
    /// hand the answer is null, and going without takes the skip button.
    /// </summary>
    protected override PerformedActionData_core? ConfirmedAnswer => this switch
    {
        { IsPredicting: true } => Values.GetSelectedOptionsList() is [var value]
            ? new MakeOpponentAttackCardPrintedValuePredictionPAD(CurrentPlayerId, value)
            : null,
        { _currentSelectedCard: { } slot } => new SelectCardForDefencePAD(slot.CardView.CardID, CurrentPlayerId),
        _ => IsDefenceless ? new SkipPAD_Core(CurrentPlayerId) : null,
    };

    protected override bool HasOwnPick => _currentSelectedCard is not null;

    private ChooseValueForCardEffectWindow Values => FightWindow.ChooseValueForCardEffectWindow;
    private FightIntroPanel Intro => ViewControllersManager.FightIntroPanel;
    /// <summary>
    /// Attacker and Defender may be read only while a fight with both sides exists.
    /// </summary>
    private PlayerFightInfo Attacker => GameModel.CurrentFightInfo!.Attacker!;
    private PlayerFightInfo Defender => GameModel.CurrentFightInfo!.Defender!;
    private bool IsPredicting => Expects<MakeOpponentAttackCardPrintedValuePredictionEAD>();
    private bool IsDefenceless => Expects<SelectCardForDefenceEAD>(out var defence) && defence.Cards.Count == 0;

    public override ButtonInteractableResult ShouldSkipButtonBeVisible() => When(!IsDefenceless && !IsPredicting);

    public override bool FocusOnToggles() => IsPredicting && FocusOn(Values);

    public override bool Undo()
    {
        TakeCardBack();
        return true;
    }

    public override void OnConfirmButtonClicked()
    {
        // The answer is taken before it is sent, since ConfirmedAnswer depends on the current
        // question and would read differently afterwards.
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
        // The card goes back first, so EndChoice finds no slot and does not redraw the sides for
        // it.
        TakeCardBack();
        base.OnSkipButtonClicked();
        EndChoice();
    }

    protected override void OnEnter()
    {
        base.OnEnter();
        Listen<PlayerCardsPanel.RequestPlayCardHandler>(handler => Hand.RequestPlayCard += handler,
            handler => Hand.RequestPlayCard -= handler,
            OnPlayCardRequested);
        Listen<Action<CardContainer>>(handler => Hand.OnCardSuccessfullyPlayedByClick += handler,
            handler => Hand.OnCardSuccessfullyPlayedByClick -= handler, OnCardSuccessfullyPlayed);
        Listen<Action<CardContainer>>(handler => Hand.OnCardSuccessfullyPlayedByReleasing += handler,
            handler => Hand.OnCardSuccessfullyPlayedByReleasing -= handler, OnCardSuccessfullyPlayed);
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
        // Refreshing within the same question must not redraw the sides, or a card that is laid
        // but not confirmed would be disturbed.
        if (!IsNewQuestion)
            return;
        MarkOnlyFighters();
        if (Expects<SelectCardForDefenceTriggerEAD>())
        {
            SelectCardForDefenceTrigger();
            return;
        }

        RefreshHand();
        ShowSides();
        Show(FightWindow);
        CenterCameraOnFighters(true);
        if (Expects<SelectCardForDefenceEAD>(out var defence))
            RefreshSelectCardForDefense(defence);
        else if (Expects<MakeOpponentAttackCardPrintedValuePredictionEAD>(out var prediction))
            AskForValue(Values, prediction.LegalPredictionValues, ChooseValueForCardEffectWindow.ToggleDescriptionType.Value);
    }

    protected override void OnExit() => Values.Object.SetActive(false);

    private void SelectCardForDefenceTrigger()
    {
        // The trigger has no choice in it and is answered for the player. The intro plays only if
        // the game accepts the step, and the next decision is tied to the end of its animation.
        if (OnlyStep is not { } step || !PerformAction(step, PerformType_Core.Automatically))
            return;
        FightWindow.PredictionAnimationControllerLeft.HideModule();
        FightWindow.PredictionAnimationControllerRight.HideModule();
        Intro.SetupBattleCharacterViews(PlayerOf(Attacker), PlayerOf(Defender), TypeOf(Attacker), TypeOf(Defender));
        Intro.AnimateShowAndHide(DecideWhenDone());
    }

    private void ShowSides()
    {
        if (IsDefenceless)
        {
            FightWindow.SetLeftPanellAsDefenceless(PlayerOf(Defender), TypeOf(Defender));
        }
        else
        {
            FightWindow.SetLeftPanelAsDefender(PlayerOf(Defender), TypeOf(Defender), Defender.SelectedCardID != CardID.Invalid,
                Defender.SelectedCardID, GameModel.CardManager);
        }

        // The attacker's side gets CardID.Invalid whatever card he has played, so the defender is
        // not shown it before the reveal.
        FightWindow.SetRightPanelAsAttacker(PlayerOf(Attacker), TypeOf(Attacker), CardID.Invalid, GameModel.CardManager);
        GameplayHelper.FightHelper.SetKingsAthursBoostIfNeeded(FightWindow.LeftFightLabel, Defender, true);
        GameplayHelper.FightHelper.SetKingsAthursBoostIfNeeded(FightWindow.RightFightLabel, Attacker, true);
        FightWindow.CombatSummaryView.Hide(false);
    }

    private void RefreshSelectCardForDefense(SelectCardForDefenceEAD defence)
    {
        Hand.SetCardsAvailableState(defence.Cards, CardViewState.AVAILABLE_TO_SELECT);
        // The hand shows defence values with the fight's bonus included; EndChoice resets them.
        Hand.BoostAllCardsByValue(CardType.Defense, GameplayHelper.FightHelper.GetFightBoostValue(Defender), true);
        if (IsDefenceless)
            _defencelessPrompt = StartCoroutineOnParent(TellOfNoDefence());
    }

    private Routine TellOfNoDefence()
    {
        // Waits for the intro to end so that the two animations do not overlap. The prompt follows
        // 4 seconds later, unless EndChoice stops the routine first.
        yield return Wait.While(() => Intro.IsAnimating);
        FightWindow.PlayDefencelessAnimation();
        yield return Wait.Seconds(DefencelessPromptDelay);
        FightWindow.ShowDefenselessPromptWithAnim();
    }

    private bool OnPlayCardRequested(CardContainer slot, out bool setSelectedCardAsPlayed)
    {
        setSelectedCardAsPlayed = true;
        if (!TakesInput)
            return false;
        // Playing the laid card again takes it back, and the request is refused because nothing
        // new is played.
        if (slot == _currentSelectedCard)
        {
            TakeCardBack();
            return false;
        }

        if (!IsLegal(new SelectCardForDefencePAD(slot.CardView.CardID, CurrentPlayerId)))
            return false;
        Hide(Bar);
        Show(FightWindow);
        // Noted before the buttons are refreshed, as they depend on ConfirmedAnswer. Another legal
        // card simply replaces the noted slot.
        _currentSelectedCard = slot;
        SoundType.Play(SoundType.PlayCard);
        RefreshMainButtons();
        return true;
    }

    private void OnCardSuccessfullyPlayed(CardContainer slot)
    {
        var label = FightWindow.LeftFightLabel;
        slot.SetAnchoredPositionTo(label.CardContainer, Vector2.Zero, 1, null, true);
        slot.CardView.EnableTooltip();
        // Cleared first, since the card laid before may have left a warning that does not apply to
        // this one.
        label.CardTooltipsController.HideAndClearAllTooltips();
        if (GameplayHelper.HintHelper.GetWarningTooltipForCardIfExist(slot.CardView.CardID, out var warning))
            CardTooltipsController.SetMessageAndShowTooltip(label.CardTooltipsController.GetCardWarningTooltip(0)!, warning);
        Hand.GamepadFocusCards();
    }

    private void TakeCardBack()
    {
        _currentSelectedCard = null;
        Hand.ReturnCurrentSelectedCardBackToHand(true);
        FightWindow.LeftFightLabel.CardTooltipsController.HideAndClearAllTooltips();
        RefreshMainButtons();
    }

    // From here on the card is the window's own, and no longer the hand's.
    private void EndChoice()
    {
        // Without this the delayed prompt could still appear after the player has answered.
        StopCoroutineOnParent(_defencelessPrompt);
        FightWindow.HideDefenselessProptImmediately();
        FightWindow.LeftFightLabel.CardTooltipsController.HideAndClearAllTooltips();
        // Redraws the sides from the fight's own data once the answer is sent, so the left label
        // no longer depends on the hand's slot. It has to come before the slot is cleared.
        if (_currentSelectedCard is not null)
            ShowSides();
        _currentSelectedCard = null;
        Hand.ResetBoostValues(false);
        RefreshHand();
        UnmarkHand();
    }

    private Player PlayerOf(PlayerFightInfo side) => GameModel.Players[side.FighterID.PlayerID];

    private FighterType TypeOf(PlayerFightInfo side) => PlayerOf(side).GetFighterType(side.FighterID);
}
