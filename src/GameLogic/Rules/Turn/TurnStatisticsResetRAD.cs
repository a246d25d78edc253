namespace Orvane.Logic;

/// <summary>A new turn began, and with it the count of what is only counted for a turn.</summary>
public sealed class TurnStatisticsResetRAD(int bigfootDistance) : ResultActionData_core
{
    public int BigfootDistance { get; private set; } = bigfootDistance;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        BigfootDistance = f.Value(nameof(BigfootDistance), BigfootDistance);
    }
}

public sealed partial class GameModel
{
    internal ActionStatus_core undoResult_TurnStatisticsResetRAD(TurnStatisticsResetRAD rad)
    {
        BattleTrackedStats.BigfootCurentTurnTraveledDistance = rad.BigfootDistance;
        return ActionStatus_core.Ok;
    }
}
