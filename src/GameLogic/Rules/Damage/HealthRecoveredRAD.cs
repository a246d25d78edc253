namespace Orvane.Logic;

/// <summary>A fighter's health changed by other means than damage.</summary>
public sealed class HealthRecoveredRAD(int howMuch, FighterID fighterID) : ResultActionData_core
{
    /// <summary>What was really gained; negative where health was lost.</summary>
    public int HowMuch { get; private set; } = howMuch;

    public FighterID FighterID { get; private set; } = fighterID;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        HowMuch = f.Value(nameof(HowMuch), HowMuch);
        FighterID = f.Value(nameof(FighterID), FighterID);
    }
}

public sealed partial class GameModel
{
    internal ActionStatus_core undoResult_HealthRecoveredRAD(HealthRecoveredRAD rad)
    {
        if (GetFighterOfId(rad.FighterID) is not { } fighter)
            return ActionStatus.WrongFighter;
        fighter.HitPointsLeft -= rad.HowMuch;
        return ActionStatus_core.Ok;
    }
}
