namespace Orvane.Logic;

/// <summary>Makes a fighter vanish from the board; it comes back at the start of its player's turn.</summary>
public sealed class RemoveFighterFromBoardEAD(FighterID fighterID)
    : ExpectedActionData_core(LogicConsts_core.ControllerActionPlayerID)
{
    public FighterID FighterID { get; private set; } = fighterID;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        FighterID = f.Value(nameof(FighterID), FighterID);
    }
}

public sealed class RemoveFighterFromBoardPAD(int ownerId) : PerformedActionData_core(ownerId);
