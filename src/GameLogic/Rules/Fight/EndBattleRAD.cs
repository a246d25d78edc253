namespace Orvane.Logic;

/// <summary>A fight ended.</summary>
public sealed class EndBattleRAD(FightData fight) : ResultActionData_core
{
    public FightData Fight { get; private set; } = fight;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        Fight = f.Object(nameof(Fight), Fight);
    }
}

public sealed partial class GameModel
{
    internal ActionStatus_core undoResult_EndBattleRAD(EndBattleRAD rad)
    {
        // The record belongs to the history, which copies of the game share: the game goes on with a fight of its own.
        CurrentFightInfo = rad.Fight.GetCopy();
        return ActionStatus_core.Ok;
    }
}
