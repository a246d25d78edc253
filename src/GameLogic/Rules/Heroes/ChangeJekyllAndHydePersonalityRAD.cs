/*
 * Records a change of personality so that it can be taken back. Undo finds the player's ability
 * component and writes the old personality into it. The new personality is kept in the record, but
 * undo doesn't read it.
 */
namespace Orvane.Logic;

/// <summary>The doctor became his other self.</summary>
public sealed class ChangeJekyllAndHydePersonalityRAD(
    int playerId, JekyllAndHydePersonality oldPersonality, JekyllAndHydePersonality newPersonality)
    : ResultActionData_core
{
    public int PlayerId { get; private set; } = playerId;
    public JekyllAndHydePersonality OldPersonality { get; private set; } = oldPersonality;
    public JekyllAndHydePersonality NewPersonality { get; private set; } = newPersonality;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        PlayerId = f.Value(nameof(PlayerId), PlayerId);
        OldPersonality = f.Value(nameof(OldPersonality), OldPersonality);
        NewPersonality = f.Value(nameof(NewPersonality), NewPersonality);
    }
}

public sealed partial class GameModel
{
    internal ActionStatus_core undoResult_ChangeJekyllAndHydePersonalityRAD(ChangeJekyllAndHydePersonalityRAD rad)
    {
        // A missing player and a player without this component both end here, with nothing
        // changed.
        if (GetPlayerWithId(rad.PlayerId)?.GetFirstComponentOfType<JekyllAndHydeAbilityPlayerComponent>() is not { } ability)
            return ActionStatus_core.InvalidPlayerID;
        // Writes the stored value instead of toggling, so the outcome doesn't depend on the
        // present personality.
        ability.Personality = rad.OldPersonality;
        return ActionStatus_core.Ok;
    }
}
