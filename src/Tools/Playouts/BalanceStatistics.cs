/*
 * Sums up finished games of two teams. Add works out winner, loser and the kind of ending, then
 * updates the totals and the PairStatistics under one lock, as that class has none of its own.
 * Print takes no lock and belongs after the last Add.
 */
namespace Tools;

/// <summary>What tells a fair set of decks beside the wins of each hero: lopsided pairs, the first turn, and how games end.</summary>
public sealed class BalanceStatistics
{
    private readonly Lock _gate = new();
    private readonly PairStatistics _pairs = new();
    private int _exhausted, _turns;

    public void Add(GameModel game, int winnerTeam)
    {
        // The team number serves as player index, so it must be 0 or 1.
        var (winner, loser) = (game.Players[winnerTeam], game.Players[1 - winnerTeam]);
        var lastBlow = game.Timeline.GetDoneTimelineElementOfExpectedType<DefeatFighterEAD>(-1)[0].EAD as DefeatFighterEAD;
        lock (_gate)
        {
            _turns += game.CurrentRoundNumber;
            // Exhaustion needs both: an empty draw pile of the loser and damage dealt by the game
            // itself.
            _exhausted += loser.Deck.CardsOnDrawPile.Count == 0 && lastBlow!.DamageSource.Type == DamageSource.DamageSourceType.Game
                ? 1
                : 0;
            _pairs.Add(winner.PlayerCharacterType, loser.PlayerCharacterType,
                firstWon: GameModel.GetTeamIDForPlayer(game.firstTurnOwnerPlayerId) == winnerTeam);
        }
    }

    public void Print(TextWriter output)
    {
        output.WriteLine($"most lopsided: {_pairs.TellMostLopsided()}");
        output.WriteLine($"first player won {100 * _pairs.FirstPlayersShare:0} %, ended by exhaustion "
            + $"{100.0 * _exhausted / _pairs.Games:0} %, {(double)_turns / _pairs.Games:0} turns a game");
    }
}
