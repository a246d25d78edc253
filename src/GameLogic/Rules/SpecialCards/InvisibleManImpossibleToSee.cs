/*
 * Sets the combat value of the other side of the fight to 0 and tags that side against further
 * changes.
 */
namespace Orvane.Logic;

/// <summary>Impossible to See: the opponent's value can't be changed any more.</summary>
public sealed class InvisibleManImpossibleToSeeEAD(int ownerId)
    : ExpectedActionData_core(ownerId, canBeUndo: UndoStateType_core.CanNotBeUndo);

public sealed class InvisibleManImpossibleToSeePAD(int ownerId) : PerformedActionData_core(ownerId);

public sealed partial class GameModel
{
    internal ActionStatus_core performAction_InvisibleManImpossibleToSeePAD(InvisibleManImpossibleToSeePAD pad)
    {
        // Without an opposing side there is nothing to change, and the action still succeeds.
        if (GetFightSideAgainst(pad.OwnerPlayerId) is not { } opponent)
            return ActionStatus_core.Ok;
        var value = new SetCombatValueEAD(opponent.FighterID.PlayerID, setValue: 0, CombatValueChangerSourceType.CardEffect);
        // The new step takes over the card source of the answered one.
        Timeline.AddEAD(WithCardSource(value, Answered<InvisibleManImpossibleToSeeEAD>()));
        return AddToSide(opponent, new CardValuModificationDisableTag(staticValueOfCard: 0));
    }
}
