/*
 * Carries a fight across the screen, from the intro with both fighters through the reveal, the
 * clash and the summary to the return to the board. AddFightRows ties the steps to these stages,
 * and the public Animate methods start the same routines for other callers. Most stages run as a
 * routine wrapped in Then, which calls the finish afterwards, so a stage that stops early for want
 * of a fight does not hold up the game. Stages open the fight window themselves where they need
 * it, since a move or flying cards may have put it away. Long stages renew the watchdog between
 * their parts.
 */
namespace Client;

// The course of a fight: intro, reveal, resolution, summary and end.
public sealed partial class AnimationsController
{
    private const float RevealCardsDelay = 1, FinishFightDelay = 5;
    private const float StandardShowCombatSummaryDuration = 1.5f, QuickShowCombatSummaryDuration = 0.3f;

    /// <summary>Where Holmes names the value of the attack, in his deck.</summary>
    private const int PredictionCard = 5;

    /// <summary>From the second fight on, one that somebody else ends stays on the screen for a while.</summary>
    public bool FinishFightAnimationShouldBeWithADelay { get; private set; }

    /// <summary>
    /// Fast mode shortens the stay of the result from 1.5 to 0.3 seconds.
    /// </summary>
    private static float ShowCombatSummaryDuration =>
        GlobalPrefsExtensions.IsFastMode ? QuickShowCombatSummaryDuration : StandardShowCombatSummaryDuration;

    /// <summary>A fight begins in which somebody else chooses the defence. Its window stays shut until the reveal.</summary>
    /// <param name="model">The game.</param>
    /// <param name="forceHide">The attacker's banner shows the back of a card, whoever he is.</param>
    public void AnimateNonLocalSelectCardForDefence(GameModel model, bool forceHide)
    {
        // Both sides must be known already. Otherwise there is no intro, and the row that called
        // this finishes as soon as the intro panel is idle.
        if (model.CurrentFightInfo is not { Attacker: { } attacker, Defender: { } defender })
            return;
        FightHelper.GetPlayerAndFighterTypeForFighterId(attacker.FighterID, out var attackingPlayer, out var attackerType);
        FightHelper.GetPlayerAndFighterTypeForFighterId(defender.FighterID, out var defendingPlayer, out var defenderType);
        Views.FightIntroPanel.SetupBattleCharacterViews(attackingPlayer, defendingPlayer, attackerType, defenderType);
        Views.FightIntroPanel.AnimateShowAndHide(() =>
        {
            // The attacker's card goes behind the bands. It comes back on his banner.
            Views.PlayerCardsPanel.ReturnCurrentSelectedCardBackToHand(false);
            Views.PlayerCardsPanel.RefreshForCurrentTurnOwner();
            FightHelper.CenterCameraOnFightersAndRotateFighters(Views, model, true);
        });
        // Runs while the intro is still playing, as AnimateShowAndHide does not block. The labels
        // are therefore filled before the window is opened at the reveal.
        FightHelper.FillLabels(FightWindow, LocalPlayerId, forceHide ? CardID.Invalid : attacker.SelectedCardID, false);
        FightHelper.SetAttackerAsSelectedAndDefenderAsEndangered(model, _board);
        FightWindow.RefreshCombatValues(false);
        Views.HeroesPanelController.Hide(true);
    }

    public void AnimateRevealCards(GameModel model, Action onFinished) => Start(Then(TurnCardsOver(model), onFinished));

    /// <summary>
    /// Without a current fight the routine ends at once and onFinished still follows.
    /// </summary>
    public void AnimateResolveFight(GameModel model, Action onFinished) => Start(Then(AnimateResolveFightEnumerator(model), onFinished));

    public void AnimateShowCombatSummary(GameModel model, Action onFinished) => Start(Then(ShowCombatSummaryEnumerator(model), onFinished));

    /// <summary>
    /// Passes onFinished into the routine instead of using Then, because it may be null.
    /// </summary>
    public void AnimateFinishFight(GameModel model, bool withADelay, Action? onFinished) =>
        Start(AnimateFinishFightEnumerator(model, withADelay, onFinished));

    /// <summary>Puts a fight that was on its way out back on the screen at once.</summary>
    public void revertFightPhaseExit() => FightWindow.Open(false);

    /// <summary>Clears the board for a move that is no part of the fight.</summary>
    public Routine MakeRoomForMove()
    {
        // During a fight the camera goes out to all fighters first, so that the board is in view
        // when the window has closed.
        if (FightHelper.IsDuringFight())
            MoveCameraToAllFighters(null);
        return CloseFightWindow();
    }

    /// <summary>Shows the letters of the effects one after the other, on the cards and in the strip.</summary>
    public Routine StartDescriptionArrowsAnimation(IReadOnlyList<CardDescriptionElement>? orderedList, Action? onFinish)
    {
        if (orderedList is { Count: > 0 })
        {
            // Three letters take two pauses of DelayBeetwenCardEffects plus three fades, all
            // scaled, and then GetDelayAfterAnimation, which is not scaled. A null or empty list
            // skips all of it and goes straight to onFinish.
            yield return Wait.Seconds(AnimationsConsts.DelayBeetwenCardEffects * AnimationTimeScale);
            foreach (var effect in orderedList)
            {
                // The duration grows with the number of effects, so the watchdog is renewed for
                // each letter and not once for the whole list.
                RenewWatchdog();
                effect.CardDescriptionArrow.StartShowAnimation();
                // The strip has a container of labels per phase. All of them are asked for this
                // order number, so the code need not know in which phase the effect stands.
                foreach (var phase in FightStrip.FightTooltipElementControllersList)
                    phase.CardEffectLabelsContainer.ShowSingleLabel(effect.Order);
                yield return Wait.Seconds(CardEffectGraphicsElement.FadeDuration * AnimationTimeScale);
            }

            yield return Wait.Seconds(AnimationsConsts.DelayBeetwenCardEffects * AnimationTimeScale + GetDelayAfterAnimation);
        }

        onFinish?.Invoke();
    }

    private void AddFightRows()
    {
        // The intro is started without a routine of its own to wait for, so the finish is tied to
        // the moment when the panel stops animating.
        Row<SelectCardForDefenceTriggerPAD>((_, show) =>
        {
            AnimateNonLocalSelectCardForDefence(show.Model, false);
            Start(Then(WaitWhile(() => Views.FightIntroPanel.IsAnimating), show.Finish));
        });
        Row<RevealCardsUsedToFightPAD>((_, show) => AnimateRevealCards(show.Model, show.Finish));
        Row<ResolveFightPAD>((_, show) => AnimateResolveFight(show.Model, show.Finish));
        Row<ShowFightSummaryPAD>((_, show) => AnimateShowCombatSummary(show.Model, show.Delayed));
        // Who has put the result aside has read it.
        Row<FinishFightPAD>((_, show) => AnimateFinishFight(show.Model,
            FinishFightAnimationShouldBeWithADelay && Views.MaximizeOtherWindow.State == ViewState.CLOSED, show.Finish));
        // Robin Hood's move has its own row with the opposite test, so one trigger never matches
        // both. That row clears the board as well, after hiding the hint.
        Row<StartMovementTriggerPAD>((_, show) => show.Model.GetFirstExpected() is StartMovementEAD && !IsRobinsMove(show),
            (_, show) => Start(Then(MakeRoomForMove(), show.Finish)));
        // Counterpart of MakeRoomForMove: the camera returns to the fighters and the window comes
        // back. Outside a fight OpenFightWindow opens nothing.
        Row<FinishCurrentMovementPAD>((_, show) =>
        {
            FightHelper.CenterCameraOnFightersAndRotateFighters(Views, show.Model, true);
            Start(Then(OpenFightWindow(), show.Finish));
        });
    }

    /// <summary>
    /// Everything up to the opening of the window prepares it unseen: cards filled, then set as
    /// hidden, arrows and letters switched off, old summary gone. Moving the opening forward would
    /// show leftovers of the previous state.
    /// </summary>
    private Routine TurnCardsOver(GameModel model)
    {
        var window = FightWindow;
        RefreshHand();
        Views.GamepadSelectableController.LookAtFight();
        _litEffect = default;
        Views.CardEffectLabelsController.ResetCancelledState();
        FightHelper.RefreshCardViewsBasedOnFightData(GameplayHelper.Instance, window, false);
        FightHelper.SetKingsAthursBoostIfNeeded(window.GetLabel(FightParticipantType.Attacker), model.CurrentFightInfo?.Attacker, true);
        window.SetAsHidden();
        FightHelper.DisableAllOrderArrowsInCardsDescriptions(window);
        FightHelper.DisableAllEffectsLabelsInFightTooltipController(Views);
        foreach (var effect in window.Effects
            .OfType<CardDescriptionElementWithIcon>())
            effect.RefreshTextColor();
        RefreshConfirmAndSkipButtonInteractability();
        window.CombatSummaryView.Hide(false);
        Views.HeroesPanelController.Hide(true);
        yield return Wait.Inner(OpenFightWindow());
        // One second at normal scale, 0.3 in fast mode, for looking at the window before the cards
        // turn.
        yield return Wait.Seconds(RevealCardsDelay * AnimationTimeScale * (GlobalPrefsExtensions.IsFastMode ? 0.3f : 1));

        RenewWatchdog();
        window.RightFightLabel.PlayRevealAnimation();
        SoundType.Play(SoundType.ShowOpponentCard);
        yield return WaitFor(Views.UpperTooltipsController.RefreshTooltipMode);
        // The values and letters below belong to open cards, so they wait until no card in the
        // window is turning any more.
        yield return Wait.Inner(WaitWhile(window.IsAnyCardAnimatingReveal));
        RenewWatchdog();
        window.SetAsRevealed();
        window.RefreshCombatValues(true);
        // The order is worked out first, and the list it returns is then shown letter by letter.
        yield return Wait.Inner(StartDescriptionArrowsAnimation(FightHelper.SetupOrderInCardDescriptionArrows(Views, false), null));
        yield return Wait.Inner(ShowPrediction(model));
        RefreshHand();
    }

    private Routine ShowPrediction(GameModel model)
    {
        // The index 5 alone names no hero, so the timeline must also hold a finished prediction.
        // If either is missing, the routine ends without a medal.
        if (model.CurrentFightInfo?.Defender?.SelectedCardID is not { IndexAtDeck: PredictionCard, PlayerID: var player }
            || model.Timeline.GetLastDoneTimelineElementWithEADOfTypeTBeforeTypeG<MakeOpponentAttackCardPrintedValuePredictionEAD,
                StartActionEAD>()?.PAD is not MakeOpponentAttackCardPrintedValuePredictionPAD prediction)
            yield break;
        // The medal appears on the side where the defender's label stands.
        var medal = FightWindow.GetLabelOf(player) == FightWindow.LeftFightLabel
            ? FightWindow.PredictionAnimationControllerLeft
            : FightWindow.PredictionAnimationControllerRight;
        medal.ShowModule();
        yield return WaitFor(shown =>
            medal.PlayOneShotOfPredictionAnimation(prediction.PredictedValue, prediction.predictionStatus, shown));
    }

    private Routine AnimateResolveFightEnumerator(GameModel model)
    {
        if (model.CurrentFightInfo is not { } fight)
            yield break;
        yield return Wait.Inner(OpenFightWindow());
        FightHelper.RefreshOrderInCardsDescriptions(Views);
        Views.CardEffectLabelsController.SetStateToAll(CardDescriptionGraphicsState.Default);
        FightStrip.RefreshFightPhase(null);
        FightWindow.RefreshCombatValues(true);
        HideSummary();
        // Each side is told whether it has won. If WinnerID matches neither label, both play the
        // losing part.
        foreach (var label in (FightWindowLabel[])[FightWindow.LeftFightLabel, FightWindow.RightFightLabel])
            label.PlayClash(label.PlayerId == fight.WinnerID);
        // The routine goes on just when the defender has won; otherwise the finish follows
        // directly after the clash has started.
        if (fight.WinnerID != fight.Defender?.FighterID.PlayerID)
            yield break;
        // No damage follows that would tell what became of the attack.
        RefreshUpperTooltipBasedOnGameModelState(true);
        yield return Wait.Seconds(ShowCombatSummaryDuration);
    }

    private Routine ShowCombatSummaryEnumerator(GameModel model)
    {
        if (model.CurrentFightInfo is not { } fight)
            yield break;
        FightHelper.RefreshCardViewsBasedOnFightData(GameplayHelper.Instance, FightWindow, false);
        RefreshConfirmAndSkipButtonInteractability();
        yield return Wait.Inner(OpenFightWindow());
        Views.GamepadSelectableController.LookAtFight();
        var summary = FightWindow.CombatSummaryView;
        summary.ShowWinnerOf(fight, true);
        // The summary goes on by time here, so it offers no button to close it.
        summary.SetCloseButtonVisible(false);
        FightWindow.ClearCheckboxes();
        // The reading time starts when the summary has fully appeared: 1.5 seconds, or 0.3 in fast
        // mode, times the time scale.
        yield return Wait.Inner(WaitWhile(() => summary.IsShowAnimating));
        yield return Wait.Seconds(ShowCombatSummaryDuration * AnimationTimeScale);
    }

    private Routine AnimateFinishFightEnumerator(GameModel model, bool withADelay, Action? done)
    {
        FightWindow.CombatSummaryView.SetCloseButtonVisible(false);
        if (withADelay)
        {
            yield return Wait.Inner(OpenFightWindow());
            yield return Wait.Inner(WaitWhile(() => FightWindow.CombatSummaryView.IsShowAnimating));
            // The waits before this may have used up part of the allowed time, and a stay of five
            // seconds follows.
            RenewWatchdog();
            // The fight may already be gone from the model when its end is shown; the strip is
            // refreshed just while there is one.
            if (model.CurrentFightInfo is not null)
                FightStrip.RefreshFightPhase(null);
            Views.CardEffectLabelsController.SetHoverAvailable(true);
            yield return Wait.Seconds(FinishFightDelay);
        }

        // The board, camera and hero panels are put back while the window still covers them or is
        // closing.
        _board.SetAllSpacesAsNormal();
        _board.SetDefaultRotationToAllFighters(true);
        MoveCameraToAllFighters(null);
        Views.FightVignette.Close();
        Views.MaximizeOtherWindow.Close();
        Views.HeroesPanelController.Show(true);
        yield return Wait.Inner(CloseFightWindow());
        // Summary and medals go after the window has closed, so that they do not vanish before the
        // player's eyes.
        FightWindow.CombatSummaryView.Hide(false);
        FightWindow.PredictionAnimationControllerLeft.HideModule();
        FightWindow.PredictionAnimationControllerRight.HideModule();
        // Set at the end of a fight, so the first one finishes without the delay and later ones
        // may have it.
        FinishFightAnimationShouldBeWithADelay = true;
        done?.Invoke();
    }
}
