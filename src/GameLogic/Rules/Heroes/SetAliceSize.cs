/*
 * Lets a player choose Alice's size from the sizes listed in the offer. The answer carries the
 * size alone, and performing it takes the fighter from the answered offer. The old size goes to
 * the timeline before the new one is written.
 */
namespace Orvane.Logic;

/// <summary>Whether Alice starts big or small.</summary>
public sealed class SetAliceSizeEAD(FighterID fighterID, IReadOnlyList<AliceSize> aliceSizes, int ownerId)
    : ExpectedActionData_core(ownerId)
{
    public FighterID FighterID { get; private set; } = fighterID;
    public IReadOnlyList<AliceSize> AliceSizes { get; private set; } = aliceSizes;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        FighterID = f.Value(nameof(FighterID), FighterID);
        AliceSizes = f.List(nameof(AliceSizes), AliceSizes);
    }
}

public sealed class SetAliceSizePAD(AliceSize size, int ownerId) : PerformedActionData_core(ownerId)
{
    public AliceSize Size { get; private set; } = size;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        Size = f.Value(nameof(Size), Size);
    }
}

public sealed partial class GameModel
{
    /// <summary>
    /// The list in the offer decides which sizes are legal: if it holds just one size, the other
    /// gets WrongAliceSize.
    /// </summary>
    internal ActionStatus_core isActionLegal_SetAliceSizePAD(SetAliceSizePAD pad) =>
        Expected<SetAliceSizeEAD>(pad).AliceSizes.Contains(pad.Size) ? ActionStatus_core.Ok : ActionStatus.WrongAliceSize;

    internal ActionStatus_core performAction_SetAliceSizePAD(SetAliceSizePAD pad)
    {
        var fighterID = Answered<SetAliceSizeEAD>().FighterID;
        if (GetFighterOfId(fighterID)?.GetFirstComponentOfType<AliceSizeComponent>() is not { } alice)
            return ActionStatus.WrongFighter;
        // alice.Size must be read here, before the assignment below, or the record would hold the
        // new size.
        Timeline.AddRADToCurrentAction(new ChangedAliceSizeRAD(alice.Size, fighterID));
        alice.Size = pad.Size;
        return ActionStatus_core.Ok;
    }
}
