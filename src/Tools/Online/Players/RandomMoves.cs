using Orvane.Logic.ObjectCore;

namespace Tools;

/// <summary>Makes moves as a device would send them: one answer, and the automatic steps after it that are the same device's.</summary>
public sealed class RandomMoves(int seed)
{
    private readonly RandomPlayer _player = new(seed);

    public MoveInfo_core Next(GameModel game, Duties duties, int seat)
    {
        game = game.GetCopy();
        var move = new MoveInfo_core { PlayerID = seat };
        var action = Duties.GetAutomaticAnswer(game) ?? _player.Decide(game, game.generateExpectedActionsListForFirstAction());
        while (action is not null)
        {
            move.Actions.Add(action.GetCopy());
            game.PerformAction(action, PerformType_Core.Manually);
            action = duties.AnsweredBy(game) == seat ? Duties.GetAutomaticAnswer(game) : null;
        }

        return move;
    }
}
