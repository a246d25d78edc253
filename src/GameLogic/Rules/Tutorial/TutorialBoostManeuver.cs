/*
 * Scripted discard of one given card to boost a maneuver. The expected step holds the card and the
 * dialog texts, the answer holds the card that was picked, and the model compares the two before
 * it moves the card from the hand to the discard pile.
 */
namespace Orvane.Logic;

/// <summary>The player discards the card that the script names, to boost a maneuver.</summary>
public sealed class TutorialBoostManeuverEAD(
    int ownerId, CardID expectedCardID, string dialogElementId, string dialogMessage, string dialogMistakeMessage)
    : ExpectedActionData_core(ownerId)
{
    public CardID expectedCardID { get; private set; } = expectedCardID;
    public string dialogElementId { get; private set; } = dialogElementId;
    public string dialogMessage { get; private set; } = dialogMessage;
    public string dialogMistakeMessage { get; private set; } = dialogMistakeMessage;

    /// <summary>
    /// Each property is replaced by what StateFields returns for it. The property name is also the
    /// field name, so renaming a property changes the name under which it is described.
    /// </summary>
    public override void Describe(StateFields f)
    {
        base.Describe(f);
        expectedCardID = f.Value(nameof(expectedCardID), expectedCardID);
        dialogElementId = f.Value(nameof(dialogElementId), dialogElementId);
        dialogMessage = f.Value(nameof(dialogMessage), dialogMessage);
        dialogMistakeMessage = f.Value(nameof(dialogMistakeMessage), dialogMistakeMessage);
    }
}

public sealed class TutorialBoostManeuverPAD(int ownerId, CardID selectedCardID) : PerformedActionData_core(ownerId)
{
    public CardID selectedCardID { get; private set; } = selectedCardID;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        selectedCardID = f.Value(nameof(selectedCardID), selectedCardID);
    }
}

public sealed partial class GameModel
{
    /// <summary>
    /// Only the card ids are compared here; whether the card is in the hand shows up when it is
    /// moved.
    /// </summary>
    internal ActionStatus_core isActionLegal_TutorialBoostManeuverPAD(TutorialBoostManeuverPAD pad) =>
        Expected<TutorialBoostManeuverEAD>(pad).expectedCardID == pad.selectedCardID
            ? ActionStatus_core.Ok
            : ActionStatus.CardNotAtList;

    internal ActionStatus_core performAction_TutorialBoostManeuverPAD(TutorialBoostManeuverPAD pad)
    {
        // A move that reports false ends the step with NoCardInPile instead of Ok.
        if (!MoveCardWithRAD(pad.selectedCardID, pad.OwnerPlayerId, CardHolderType.Hand, CardHolderType.DiscardPile))
            return ActionStatus.NoCardInPile;
        return ActionStatus_core.Ok;
    }
}
