/*
 * Asks two questions in one state: first the opponent, through the base class, then the value,
 * through a window of the hand panel. Which one is on is read from the expected action each time,
 * not kept in a field, so the state follows the game after a step or an undo. Confirming a value
 * plays the result, and its end asks for the next decision.
 */
namespace Client;

/// <summary>Sherlock Holmes names an opponent and a value, and learns whether that opponent holds such a card.</summary>
public sealed class ConfirmSuspicionState : OpponentChoiceState
{
    protected override IReadOnlyList<int>? Opponents =>
        Expects<SelectOpponentForConfirmSuspicionsEAD>(out var offer) ? offer.OpponentsIDs : null;

    /// <summary>
    /// Without exactly one selected value, or while an opponent is still to be chosen, the base
    /// class decides the answer.
    /// </summary>
    protected override PerformedActionData_core? ConfirmedAnswer => Opponents is null && Values.GetSelectedOptionsList() is [var value]
        ? new ConfirmSuspicionCardPAD(CurrentPlayerId, value)
        : base.ConfirmedAnswer;

    private ChooseValueForCardEffectWindow Values => Hand.ChooseValueForCardEffectWindow;

    public override bool FocusOnToggles() => Opponents is null && FocusOn(Values);

    public override void OnConfirmButtonClicked()
    {
        // The property builds a new action at each read, so this one instance is both performed
        // and read for its predictionStatus afterwards.
        if (ConfirmedAnswer is not ConfirmSuspicionCardPAD suspicion)
        {
            base.OnConfirmButtonClicked();
            return;
        }

        if (!PerformAction(suspicion))
            return;
        Values.Object.SetActive(false);
        Hand.RefreshPositionOfPredictionAnimationModule();
        Hand.PredictionAnimationController.ShowModule();
        Hand.PredictionAnimationController.PlayOneShotOfPredictionAnimation(suspicion.NamedValue, suspicion.predictionStatus,
            DecideWhenDone());
    }

    protected override PerformedActionData_core Choose(int opponent) =>
        new SelectOpponentForConfirmSuspicionsPAD(CurrentPlayerId, opponent);

    protected override void OnEnter()
    {
        base.OnEnter();
        RefreshButtonsOn(handler => Values.OnToggleValuesChanged += handler, handler => Values.OnToggleValuesChanged -= handler);
    }

    protected override void RefreshState()
    {
        // The value window may still be open from the second question when the first is asked
        // again.
        if (Opponents is not null)
            Values.Object.SetActive(false);
        base.RefreshState();
    }

    protected override void RefreshNextStep()
    {
        if (!Expects<ConfirmSuspicionCardEAD>(out var offer))
            return;
        RefreshSelectedCardFromScheme();
        Hand.RefreshPositionOfChooseValueWindow();
        AskForValue(Values, offer.PossibleValues, ChooseValueForCardEffectWindow.ToggleDescriptionType.Value);
    }

    /// <summary>
    /// The window isn't registered with AllowPuttingAside here, so it is hidden by hand.
    /// </summary>
    protected override void OnExit() => Values.Object.SetActive(false);
}
