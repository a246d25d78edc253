/*
 * Offers the permitted numbers as toggles when a new question comes, and turns the selected one
 * into the answer on confirmation. Only when the game has accepted it do the toggles vanish and
 * the played card leave, after which the next step is decided.
 */
namespace Client;

/// <summary>Asks beside the played card how many cards to look at.</summary>
public sealed class ChooseHowManyCardsDrawState : GameplayControllerState
{
    private ChooseValueForCardEffectWindow Values => Hand.ChooseValueForCardEffectWindow;

    /// <summary>
    /// Exists only while exactly one value is selected; otherwise it is null and a confirmation
    /// does nothing.
    /// </summary>
    protected override PerformedActionData_core? ConfirmedAnswer =>
        Values.GetSelectedOptionsList() is [var count] ? new ChooseHowManyCardsDrawToTakeAndPutBackPAD(CurrentPlayerId, count) : null;

    public override bool FocusOnToggles() => FocusOn(Values);

    public override void OnConfirmButtonClicked()
    {
        if (ConfirmedAnswer is not { } answer || !PerformAction(answer))
            return;
        Values.Object.SetActive(false);
        SendPlayedCardAway(DecideWhenDone());
    }

    protected override void OnEnter() =>
        RefreshButtonsOn(handler => Values.OnToggleValuesChanged += handler, handler => Values.OnToggleValuesChanged -= handler);

    protected override void RefreshState()
    {
        if (!IsNewQuestion || !Expects<ChooseHowManyCardsDrawToTakeAndPutBackEAD>(out var choice))
            return;
        SetCardAsPlayed(OwnSchemeCard ?? CardID.Invalid);
        Hand.RefreshPositionOfChooseValueWindow();
        // From 2 to 4 gives Range(2, 3), that is 2, 3, 4. Max keeps the count from going below
        // zero, on which Enumerable.Range throws.
        AskForValue(Values, [.. Enumerable.Range(choice.MinToChoose, Math.Max(0, choice.MaxToChoose - choice.MinToChoose + 1))],
            ChooseValueForCardEffectWindow.ToggleDescriptionType.LookAtCards);
    }

    protected override void OnExit() => Values.Object.SetActive(false);
}
