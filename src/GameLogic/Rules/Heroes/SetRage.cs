/*
 * Gives a fighter the rage named in the offer, and holds the rage helpers that spending shares.
 * The answer carries neither amount nor fighter; both come from the answered offer. ChangeRage
 * writes the value and records the old one, for this action and for SpendRage alike.
 */
namespace Orvane.Logic;

/// <summary>The rage with which a fighter starts.</summary>
public sealed class SetRageEAD(int rage, FighterID fighterID, int ownerId) : ExpectedActionData_core(ownerId)
{
    public int Rage { get; private set; } = rage;
    public FighterID FighterID { get; private set; } = fighterID;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        Rage = f.Value(nameof(Rage), Rage);
        FighterID = f.Value(nameof(FighterID), FighterID);
    }
}

public sealed class SetRagePAD(int ownerId) : PerformedActionData_core(ownerId);

public sealed partial class GameModel
{
    internal ActionStatus_core performAction_SetRagePAD(SetRagePAD pad)
    {
        var expected = Answered<SetRageEAD>();
        return GetFighterOfId(expected.FighterID) is { } fighter ? ChangeRage(fighter, expected.Rage) : ActionStatus.WrongFighter;
    }

    /// <summary>The player's fighter on the board who knows rage.</summary>
    public Fighter? GetRageFighter(int playerID) =>
        GetPlayerWithId(playerID)?.GetAllFighterOnBoard().Find(fighter => fighter.HasComponentOfType<RageComponent>());

    /// <summary>
    /// Null when the player is unknown or has no fighter with rage on the board.
    /// </summary>
    public RageComponent? GetRageComponent(int playerID) => GetRageFighter(playerID)?.GetFirstComponentOfType<RageComponent>();

    /// <summary>Nothing changes when the fighter has just been defeated.</summary>
    private ActionStatus_core ChangeRage(Fighter? fighter, int rage)
    {
        // An absent fighter, or one with no RageComponent, still ends in Ok. An unchanged value
        // leaves no record: setting 2 on a rage of 2 adds nothing to the timeline.
        if (fighter?.GetFirstComponentOfType<RageComponent>() is { } component && component.Rage != rage)
        {
            Timeline.AddRADToCurrentAction(new ChangedRageRAD(component.Rage, fighter.fighterID));
            component.Rage = rage;
        }

        return ActionStatus_core.Ok;
    }
}
