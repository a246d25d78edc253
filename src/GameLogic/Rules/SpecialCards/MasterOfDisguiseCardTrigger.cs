namespace Orvane.Logic;

/// <summary>Master of Disguise: works out whose hero can be impersonated.</summary>
public sealed class MasterOfDisguiseCardTriggerEAD(int ownerId) : ExpectedActionData_core(ownerId);
public sealed class MasterOfDisguiseCardTriggerPAD(int ownerId) : PerformedActionData_core(ownerId);

public sealed partial class GameModel
{
    internal ActionStatus_core performAction_MasterOfDisguiseCardTriggerPAD(MasterOfDisguiseCardTriggerPAD pad)
    {
        // Both heroes need a place to change.
        var opponents = GetHeroOfPlayerID(pad.OwnerPlayerId) is null
            ? []
            : GetOpponentsToChooseFrom(pad.OwnerPlayerId).FindAll(opponent => GetHeroOfPlayerID(opponent) is not null);
        Timeline.AddEAD(new SelectPlayerForMasterOfDisguiseCardEAD(pad.OwnerPlayerId, opponents));
        return ActionStatus_core.Ok;
    }
}
