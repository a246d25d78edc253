namespace Orvane.AI;

/// <summary>
/// One request for a computer player's next move. It copies the game when it is made, so any thread may compute it afterwards.
/// </summary>
public sealed class MoveRequest(GameModel game, int playerId)
{
    private readonly GameModel _game = game.GetCopy();

    /// <returns>A move without actions when not even the last resort has an answer.</returns>
    public MoveInfo_core Compute(CancellationToken cancel = default)
    {
        cancel.ThrowIfCancellationRequested();
        try
        {
            return new AIMoveInfoGenerator(new ChanceAnswerer(_game.GetCopy(), playerId), playerId).GenerateMoveInfo();
        }
        catch (GameFaultException fault)
        {
            DebugLogger_core.LogWarning($"AI ERROR \n MESSAGE: {fault.Message}");
            var move = new MoveInfo_core { PlayerID = playerId, MoveInfoType = MoveInfoType_core.AI };
            if (LastResort.AnswerFor(_game, playerId) is { } answer)
                move.Actions.Add(answer);
            return move;
        }
    }

    private sealed class ChanceAnswerer(GameModel game, int playerId) : IAnswerer
    {
        private readonly RandomPlayer _player = new(unchecked(game.Randomizer.TimeSeed + game.Timeline.DoneActions.Count));

        public GameModel GameModel => game;

        public PerformedActionData_core? GetAnswer() => _player.Decide(game, game.GenerateExpectedActionsList(playerId));
    }
}
