/*
 * Runs a loop on the answerer's own copy of the game: see what is expected, get an answer, record
 * it, perform it. Performing is what leads the answerer on, since its next decision is read from
 * that same copy. An answer that the rules refuse ends in an exception, not in a shorter move.
 */
namespace Orvane.AI;

/// <summary>
/// Turns an answerer's line into one move: the player's answers up to the end of his action, or until somebody else acts.
/// </summary>
public sealed class AIMoveInfoGenerator(IAnswerer answerer, int playerID)
{
    private const int TheGame = LogicConsts_core.ControllerActionPlayerID;

    private GameModel Game => answerer.GameModel;

    /// <exception cref="GameFaultException">No answer is found, or the rules refuse one.</exception>
    public ComputedMove GenerateMoveInfo()
    {
        var move = new MoveInfo_core { PlayerID = playerID };
        var steps = new List<int>();
        var expected = AkcjeAutomatyczne.ExpectedOf(Game, playerID);
        while (expected.Count > 0)
        {
            var answer = Answer(expected);
            // An answer that fails this test is neither recorded nor performed; the move ends just
            // before it.
            if (!BelongsToTheMove(answer))
                break;
            move.Actions.Add(answer);
            // Counted before the answer is performed: one given after 7 done steps is noted as 7.
            steps.Add(Game.Timeline.DoneActions.Count);
            var status = Game.PerformAction(answer.GetCopy(), PerformType_Core.Manually);
            if (status != ActionStatus_core.Ok)
                throw new GameFaultException($"Error w PerformAction {status} ({answer.GetType().Name})");
            if (answer is ConfirmEndTurnPAD or EndActionPAD)
                break;

            // The player's own actions come first, because Answer seeks an automatic answer for
            // the owner of the first entry.
            expected = [.. AkcjeAutomatyczne.ExpectedOf(Game, playerID), .. AkcjeAutomatyczne.ExpectedOf(Game, TheGame)];
            if (expected.Any(action => action is ConfirmEndGameEAD or EndGameEAD
                || action.HasComponentOfType<AlternativeOwnerIDWhenOriginalIsAI>()))
                break;
        }

        return new ComputedMove(move, steps);
    }

    /// <summary>
    /// Needs a list that is not empty.
    /// </summary>
    private PerformedActionData_core Answer(List<ExpectedActionData_core> expected) =>
        AkcjeAutomatyczne.AutomaticPAD(Game, expected[0].OwnerPlayerId)
        ?? answerer.GetAnswer()
        ?? throw new GameFaultException(
            $"Brak ruchu dla listy {string.Join(", ", expected.Select(action => $"{action.GetType().Name} {action.OwnerPlayerId}"))}");

    private bool BelongsToTheMove(PerformedActionData_core answer) =>
        answer.OwnerPlayerId == playerID || GameModel.GetEffectTargetPlayerID(answer) == playerID || answer is DealDamagePAD;
}
