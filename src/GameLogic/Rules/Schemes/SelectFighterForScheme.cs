/*
 * Lets the player pick the fighter for the current scheme. The pick must be in the list of the
 * SelectFighterForSchemeEAD it answers, and is kept in CurrentSchemeInfo, which has to be set
 * before performing or undoing.
 */
namespace Orvane.Logic;

/// <summary>The fighter that carries out the scheme.</summary>
public sealed class SelectFighterForSchemeEAD(IReadOnlyList<FighterID> fighterIDs, int ownerId) : ExpectedActionData_core(ownerId)
{
    public IReadOnlyList<FighterID> FighterIDs { get; private set; } = fighterIDs;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        FighterIDs = f.List(nameof(FighterIDs), FighterIDs);
    }
}

public sealed class SelectFighterForSchemePAD(FighterID fighter, int ownerId) : PerformedActionData_core(ownerId)
{
    public FighterID Fighter { get; private set; } = fighter;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        Fighter = f.Value(nameof(Fighter), Fighter);
    }
}

public sealed partial class GameModel
{
    /// <summary>
    /// The list in the offer decides alone, so a fighter that exists but wasn't offered is refused.
    /// </summary>
    internal ActionStatus_core isActionLegal_SelectFighterForSchemePAD(SelectFighterForSchemePAD pad) =>
        Expected<SelectFighterForSchemeEAD>(pad).FighterIDs.Contains(pad.Fighter) ? ActionStatus_core.Ok : ActionStatus.FighterNotInList;

    internal ActionStatus_core performAction_SelectFighterForSchemePAD(SelectFighterForSchemePAD pad)
    {
        CurrentSchemeInfo!.FighterID = pad.Fighter;
        return ActionStatus_core.Ok;
    }

    internal ActionStatus_core undoPerformAction_SelectFighterForSchemePAD(SelectFighterForSchemePAD pad)
    {
        // The value before the pick isn't kept, so undo takes it to have been FighterID.Invalid.
        CurrentSchemeInfo!.FighterID = FighterID.Invalid;
        return ActionStatus_core.Ok;
    }
}
