/*
 * Records the size a fighter had before a change, and undo writes that size back into the
 * fighter's AliceSizeComponent.
 */
namespace Orvane.Logic;

/// <summary>Alice's size was chosen.</summary>
public sealed class ChangedAliceSizeRAD(AliceSize oldSize, FighterID fighterID) : ResultActionData_core
{
    public AliceSize OldSize { get; private set; } = oldSize;
    public FighterID FighterID { get; private set; } = fighterID;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        OldSize = f.Value(nameof(OldSize), OldSize);
        FighterID = f.Value(nameof(FighterID), FighterID);
    }
}

public sealed partial class GameModel
{
    internal ActionStatus_core undoResult_ChangedAliceSizeRAD(ChangedAliceSizeRAD rad) => SetAliceSizeBack(rad.FighterID, rad.OldSize);

    private ActionStatus_core SetAliceSizeBack(FighterID fighterID, AliceSize size)
    {
        // A fighter that isn't found and one without a size are both answered with WrongFighter,
        // before anything is changed.
        if (GetFighterOfId(fighterID)?.GetFirstComponentOfType<AliceSizeComponent>() is not { } alice)
            return ActionStatus.WrongFighter;
        alice.Size = size;
        return ActionStatus_core.Ok;
    }
}
