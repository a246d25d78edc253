/*
 * Records a swap of Alice's size by the size she had before, which the undo hands to
 * SetAliceSizeBack with the fighter's ID.
 */
namespace Orvane.Logic;

/// <summary>Alice's size was turned round.</summary>
public sealed class SwappedAliceSizeRAD(AliceSize oldSize, FighterID fighterID) : ResultActionData_core
{
    public AliceSize OldSize { get; private set; } = oldSize;
    public FighterID FighterID { get; private set; } = fighterID;

    /// <summary>
    /// Each property is passed to f under its own name and takes what f returns, hence the private
    /// setters.
    /// </summary>
    public override void Describe(StateFields f)
    {
        base.Describe(f);
        OldSize = f.Value(nameof(OldSize), OldSize);
        FighterID = f.Value(nameof(FighterID), FighterID);
    }
}

public sealed partial class GameModel
{
    internal ActionStatus_core undoResult_SwappedAliceSizeRAD(SwappedAliceSizeRAD rad) => SetAliceSizeBack(rad.FighterID, rad.OldSize);
}
