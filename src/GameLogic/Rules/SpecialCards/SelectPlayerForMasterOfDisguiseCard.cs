/*
 * Settles whose hero is impersonated and adds the card's effect for the two players. The trigger
 * lists only opponents with a hero, and nobody at all if the player has none, so heroes are not
 * looked up again here. The answer is checked against that list before it is performed.
 */
namespace Orvane.Logic;

/// <summary>Master of Disguise: the opponent whose hero is impersonated.</summary>
public sealed class SelectPlayerForMasterOfDisguiseCardEAD(int ownerId, IReadOnlyList<int> availableOpponentsIDs)
    : ExpectedActionData_core(ownerId)
{
    public IReadOnlyList<int> AvailableOpponentsIDs { get; private set; } = availableOpponentsIDs;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        AvailableOpponentsIDs = f.List(nameof(AvailableOpponentsIDs), AvailableOpponentsIDs);
    }
}

public sealed class SelectPlayerForMasterOfDisguiseCardPAD(int ownerId, int selectedOpponentID) : PerformedActionData_core(ownerId)
{
    /// <summary>-1 for nobody.</summary>
    public int SelectedOpponentID { get; private set; } = selectedOpponentID;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        SelectedOpponentID = f.Value(nameof(SelectedOpponentID), SelectedOpponentID);
    }
}

public sealed partial class GameModel
{
    /// <summary>
    /// The test is shared with other opponent choices through IsOffered, so a change there reaches
    /// those cards too.
    /// </summary>
    internal ActionStatus_core isActionLegal_SelectPlayerForMasterOfDisguiseCardPAD(SelectPlayerForMasterOfDisguiseCardPAD pad) =>
        IsOffered(pad.SelectedOpponentID, Expected<SelectPlayerForMasterOfDisguiseCardEAD>(pad).AvailableOpponentsIDs)
            ? ActionStatus_core.Ok
            : ActionStatus_core.InvalidPlayerID;

    internal ActionStatus_core performAction_SelectPlayerForMasterOfDisguiseCardPAD(SelectPlayerForMasterOfDisguiseCardPAD pad)
    {
        // Choosing nobody is a valid end of the card; the check keeps -1 from reaching the effect
        // as a player id.
        if (pad.SelectedOpponentID != -1)
            Timeline.AddEAD(new MasterOfDisguiseCardEAD(pad.OwnerPlayerId, pad.SelectedOpponentID));
        return ActionStatus_core.Ok;
    }
}
