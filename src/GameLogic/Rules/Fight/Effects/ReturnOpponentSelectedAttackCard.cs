/*
 * Takes the attacker's selected card out of the fight, moves it back to his hand and cancels its
 * waiting effects. The side is left with the card Invalid until another one is selected. The
 * legality check makes sure of a fight, an attacker and a selected card, so the perform step
 * doesn't test for them.
 */
namespace Orvane.Logic;

/// <summary>Puts the attack card back into the attacker's hand.</summary>
public sealed class ReturnOpponentSelectedAttackCardEAD(int ownerId)
    : ExpectedActionData_core(ownerId, canBeUndo: UndoStateType_core.CanNotBeUndo);

public sealed class ReturnOpponentSelectedAttackCardPAD(int ownerId) : PerformedActionData_core(ownerId);

public sealed partial class GameModel
{
    internal ActionStatus_core isActionLegal_ReturnOpponentSelectedAttackCardPAD(ReturnOpponentSelectedAttackCardPAD pad)
    {
        if (CurrentFightInfo is null)
            return ActionStatus_core.Unknown;
        return CurrentFightInfo.Attacker is { } attacker && attacker.SelectedCardID != CardID.Invalid
            ? ActionStatus_core.Ok
            : ActionStatus_core.NotAllConditionWereFullfilled;
    }

    internal ActionStatus_core performAction_ReturnOpponentSelectedAttackCardPAD(ReturnOpponentSelectedAttackCardPAD pad)
    {
        var attacker = CurrentFightInfo!.Attacker!;
        // Kept in a local because the side's field is cleared before the move and the cancelling,
        // which both need the id.
        var card = attacker.SelectedCardID;
        Timeline.AddRADToCurrentAction(new SelectedCardChangedRAD(attacker.FighterID.PlayerID, card));
        Timeline.AddRADToCurrentAction(new ReturnOpponentSelectedAttackCardRAD(card));
        attacker.SelectedCardID = CardID.Invalid;
        MoveCardFromHolderToHolderWithRad(card, CardHolderType.ReviledPile, CardHolderType.Hand);
        // All three tests must hold, so other effects of the attacker stay expected, as do those
        // without a CardSource. CancelExpected tags the matches and leaves them in the list.
        CancelExpected(expected => GetEffectTargetPlayerID(expected) == attacker.FighterID.PlayerID
            && expected.HasComponentOfType<CardEffectTag>() && expected.GetFirstComponentOfType<CardSource>()?.CardID == card);
        return ActionStatus_core.Ok;
    }
}
