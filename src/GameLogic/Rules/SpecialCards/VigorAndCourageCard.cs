/*
 * Adds the choice of who discards, with the opponents looked up as this step runs. An empty list
 * gets no special case; the choice is added all the same.
 */
namespace Orvane.Logic;

/// <summary>Vigor and Courage: works out who can be made to discard.</summary>
public sealed class VigorAndCourageCardEAD(int ownerId) : ExpectedActionData_core(ownerId);
public sealed class VigorAndCourageCardPAD(int ownerId) : PerformedActionData_core(ownerId);

public sealed partial class GameModel
{
    internal ActionStatus_core performAction_VigorAndCourageCardPAD(VigorAndCourageCardPAD pad)
    {
        Timeline.AddEAD(new SelectOponentToDiscardCardVigorAndCourageEAD(GetOpponentsToChooseFrom(pad.OwnerPlayerId), pad.OwnerPlayerId));
        return ActionStatus_core.Ok;
    }
}
