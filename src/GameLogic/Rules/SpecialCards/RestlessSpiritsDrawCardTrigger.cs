/*
 * Rewards a defeat brought about by Restless Spirits: the trigger lists this step after the choice
 * of spaces, and it looks back through the done part of the timeline.
 */
namespace Orvane.Logic;

/// <summary>Restless Spirits: draws a card when the spirits defeated somebody.</summary>
public sealed class RestlessSpiritsDrawCardTriggerEAD(int ownerId) : ExpectedActionData_core(ownerId);
public sealed class RestlessSpiritsDrawCardTriggerPAD(int ownerId) : PerformedActionData_core(ownerId);

public sealed partial class GameModel
{
    internal ActionStatus_core performAction_RestlessSpiritsDrawCardTriggerPAD(RestlessSpiritsDrawCardTriggerPAD pad)
    {
        // The trigger's type is given as the bound of the search, which ties the defeat to this
        // card.
        if (Timeline.GetLastDoneTimelineElementWithEADOfTypeTBeforeTypeG<DefeatFighterEAD, RestlessSpiritsTriggerEAD>() is not null)
            Timeline.AddEAD(new DrawCardEAD(pad.OwnerPlayerId));
        return ActionStatus_core.Ok;
    }
}
