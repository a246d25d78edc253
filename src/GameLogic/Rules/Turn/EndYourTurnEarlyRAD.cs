namespace Orvane.Logic;

/// <summary>A turn ended before all its actions were used. The timeline itself remembers where they stood.</summary>
public sealed class EndYourTurnEarlyRAD(int howManyActionsWereLeft, int playerId) : ResultActionData_core
{
    public int HowManyActionsWereLeft { get; private set; } = howManyActionsWereLeft;
    public int PlayerId { get; private set; } = playerId;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        HowManyActionsWereLeft = f.Value(nameof(HowManyActionsWereLeft), HowManyActionsWereLeft);
        PlayerId = f.Value(nameof(PlayerId), PlayerId);
    }
}

public sealed partial class GameModel
{
    internal ActionStatus_core undoResult_EndYourTurnEarlyRAD(EndYourTurnEarlyRAD rad) => ActionStatus_core.Ok;
}
