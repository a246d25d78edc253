/*
 * Ends the current scheme: it records the scheme in an EndSchemeRAD, moves its card from hand to
 * discard pile and clears CurrentSchemeInfo.
 */
namespace Orvane.Logic;

/// <summary>Puts the scheme card away.</summary>
public sealed class FinishSchemeEAD(int ownerId) : ExpectedActionData_core(ownerId);
public sealed class FinishSchemePAD(int ownerId) : PerformedActionData_core(ownerId);

public sealed partial class GameModel
{
    internal ActionStatus_core performAction_FinishSchemePAD(FinishSchemePAD pad)
    {
        var scheme = CurrentSchemeInfo!;
        // undoResult_EndSchemeRAD restores CurrentSchemeInfo from this record. The local variable
        // keeps the card id readable after the property is cleared below.
        Timeline.AddRADToCurrentAction(new EndSchemeRAD(scheme));
        MoveCardWithRAD(scheme.CardID, pad.OwnerPlayerId, CardHolderType.Hand, CardHolderType.DiscardPile);
        CurrentSchemeInfo = null;
        CheckPlayedCardHasSeenCounterpartAndReturnPlayersWhoSeenIt(pad.OwnerPlayerId, scheme.CardID);
        return ActionStatus_core.Ok;
    }
}
