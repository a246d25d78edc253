/*
 * Queues the choice of a fighter for the current scheme, with the candidates that
 * GetAvalibleFighters gives for the scheme's card and the answering player. CurrentSchemeInfo must
 * be set by then.
 */
namespace Orvane.Logic;

/// <summary>Works out which fighters can carry out the scheme.</summary>
public sealed class SelectFighterForSchemeTriggerEAD(int ownerId) : ExpectedActionData_core(ownerId);
public sealed class SelectFighterForSchemeTriggerPAD(int ownerId) : PerformedActionData_core(ownerId);

public sealed partial class GameModel
{
    internal ActionStatus_core performAction_SelectFighterForSchemeTriggerPAD(SelectFighterForSchemeTriggerPAD pad)
    {
        Timeline.AddEAD(
            new SelectFighterForSchemeEAD(GetAvalibleFighters(CurrentSchemeInfo!.CardID, pad.OwnerPlayerId), pad.OwnerPlayerId));
        return ActionStatus_core.Ok;
    }
}
