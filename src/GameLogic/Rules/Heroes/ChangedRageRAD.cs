/*
 * Records a fighter's rage before a change, and undo writes it back.
 */
namespace Orvane.Logic;

/// <summary>A fighter's rage changed.</summary>
public sealed class ChangedRageRAD(int oldRage, FighterID fighterID) : ResultActionData_core
{
    public int OldRage { get; private set; } = oldRage;
    public FighterID FighterID { get; private set; } = fighterID;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        OldRage = f.Value(nameof(OldRage), OldRage);
        FighterID = f.Value(nameof(FighterID), FighterID);
    }
}

public sealed partial class GameModel
{
    internal ActionStatus_core undoResult_ChangedRageRAD(ChangedRageRAD rad)
    {
        if (GetFighterOfId(rad.FighterID)?.GetFirstComponentOfType<RageComponent>() is not { } rage)
            return ActionStatus.NoRageComponent;
        // Restores the total, not a difference: a gain of 3 at one below MaxRage adds only 1, so
        // subtracting 3 would go too low.
        rage.Rage = rad.OldRage;
        return ActionStatus_core.Ok;
    }
}
