/*
 * Turns the losing team into the final result: the winner is derived from it, the player ids of
 * both teams are collected, and the end of the game is added under the controller's id instead of
 * a player's.
 */
namespace Orvane.Logic;

/// <summary>A team has lost all its heroes; the game ends.</summary>
public sealed class ConfirmEndGameEAD(int looserTeam, int ownerId)
    : ExpectedActionData_core(ownerId, canBeUndo: UndoStateType_core.CanNotBeUndo)
{
    public int LooserTeam { get; private set; } = looserTeam;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        LooserTeam = f.Value(nameof(LooserTeam), LooserTeam);
    }
}

public sealed class ConfirmEndGamePAD(int ownerId) : PerformedActionData_core(ownerId);

public sealed partial class GameModel
{
    internal ActionStatus_core performAction_ConfirmEndGamePAD(ConfirmEndGamePAD pad)
    {
        var looserTeam = Answered<ConfirmEndGameEAD>().LooserTeam;
        // Flipping the lowest bit turns 0 into 1 and 1 into 0, so this relies on two teams with
        // those numbers.
        var winnerTeam = looserTeam ^ 1;
        Timeline.AddEAD(new EndGameEAD(
            new EndGameData(looserTeam, winnerTeam, IdsOfTeam(winnerTeam), IdsOfTeam(looserTeam)),
            LogicConsts_core.ControllerActionPlayerID));
        return ActionStatus_core.Ok;

        List<int> IdsOfTeam(int team) => [.. GetTeam(team).Select(player => player.Id)];
    }
}
