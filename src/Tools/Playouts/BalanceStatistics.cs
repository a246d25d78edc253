namespace Tools.Play;

/// <summary>What tells a fair set of decks beside the wins of each hero: lopsided pairs, the first turn, and how games end.</summary>
public sealed class BalanceStatistics
{
    private const int PairsTold = 3;

    private readonly Lock _gate = new();
    private readonly Dictionary<(PlayerCharacterType Winner, PlayerCharacterType Loser), int> _wins = [];
    private int _games, _wonByFirst, _exhausted, _turns;

    public void Add(GameModel game, int winnerTeam)
    {
        var (winner, loser) = (game.Players[winnerTeam], game.Players[1 - winnerTeam]);
        var lastBlow = game.Timeline.GetDoneTimelineElementOfExpectedType<DefeatFighterEAD>(-1)[0].EAD as DefeatFighterEAD;
        lock (_gate)
        {
            _games++;
            _turns += game.CurrentRoundNumber;
            _wonByFirst += GameModel.GetTeamIDForPlayer(game.firstTurnOwnerPlayerId) == winnerTeam ? 1 : 0;
            _exhausted += loser.Deck.CardsOnDrawPile.Count == 0 && lastBlow!.DamageSource.Type == DamageSource.DamageSourceType.Game
                ? 1
                : 0;
            var pair = (winner.PlayerCharacterType, loser.PlayerCharacterType);
            _wins[pair] = _wins.GetValueOrDefault(pair) + 1;
        }
    }

    public void Print(TextWriter output)
    {
        var pairs = from pair in _wins
                    let played = pair.Value + _wins.GetValueOrDefault((pair.Key.Loser, pair.Key.Winner))
                    orderby (double)pair.Value / played descending, pair.Key
                    select $"{TypedNames.NameOf(pair.Key.Winner)} beat {TypedNames.NameOf(pair.Key.Loser)} {pair.Value} of {played}";
        output.WriteLine($"most lopsided: {string.Join(", ", pairs.Take(PairsTold))}");
        output.WriteLine($"first player won {100.0 * _wonByFirst / _games:0} %, ended by exhaustion {100.0 * _exhausted / _games:0} %, "
            + $"{(double)_turns / _games:0} turns a game");
    }
}
