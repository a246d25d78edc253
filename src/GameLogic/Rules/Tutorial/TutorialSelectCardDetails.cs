/*
 * Scripted look at the details of one given card. The expected step names the card, the answer
 * names the one that was opened, and the model lets the answer through only if they match.
 */
namespace Orvane.Logic;

/// <summary>The player opens the details of the card that the script names.</summary>
public sealed class TutorialSelectCardDetailsEAD(int ownerId, CardID expectedCardID) : ExpectedActionData_core(ownerId)
{
    public CardID expectedCardID { get; private set; } = expectedCardID;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        expectedCardID = f.Value(nameof(expectedCardID), expectedCardID);
    }
}

public sealed class TutorialSelectCardDetailsPAD(int ownerId, CardID selectedCardID) : PerformedActionData_core(ownerId)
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
    /// This compares ids and nothing else: where the card lies, in the hand or elsewhere, is not
    /// asked. Any other card gives CardNotAtList.
    /// </summary>
    internal ActionStatus_core isActionLegal_TutorialSelectCardDetailsPAD(TutorialSelectCardDetailsPAD pad) =>
        Expected<TutorialSelectCardDetailsEAD>(pad).expectedCardID == pad.selectedCardID
            ? ActionStatus_core.Ok
            : ActionStatus.CardNotAtList;
}
