/*
 * Follows one game through Watch, which looks at just the latest done action and therefore must
 * not miss an answer. The start of a turn or scheme stores a text of the state, and its end
 * compares that text with a new one. Equal texts make a scheme idle or a turn a circle, under the
 * further conditions checked there. The counters are indexed by player id.
 */
namespace Tools;

/// <summary>
/// Notes what the players of a game could as well have left: schemes that change nothing while there still are cards to draw, and
/// turns spent on walking away and back.
/// </summary>
public sealed class WastedMoves(GameModel game)
{
    private readonly List<(int Player, string Title)> _idleSchemes = [];
    private readonly int[] _schemes = new int[game.Players.Count];
    private readonly int[] _turns = new int[game.Players.Count];
    private readonly int[] _circles = new int[game.Players.Count];
    private string _beforeScheme = "", _beforeTurn = "";
    /// <summary>
    /// Both are reset when a turn starts; a fight or a scheme sets the second.
    /// </summary>
    private bool _hasMoved, _hasDoneMore;

    /// <summary>The titles of the schemes that changed nothing.</summary>
    public IEnumerable<string> IdleSchemesOf(int player) =>
        _idleSchemes.Where(scheme => scheme.Player == player).Select(scheme => scheme.Title);

    public int SchemesOf(int player) => _schemes[player];

    public int TurnsOf(int player) => _turns[player];

    public int CirclesOf(int player) => _circles[player];

    /// <summary>Is to be called after each answer.</summary>
    public void Watch()
    {
        // Needs at least one done action.
        switch (game.Timeline.DoneActions[^1].PAD)
        {
            case StartYourTurnPAD:
                (_beforeTurn, _hasMoved, _hasDoneMore) = (DescribePlaces(), false, false);
                break;
            case MoveFighterPAD:
                _hasMoved = true;
                break;
            case StartFightWithCardPAD:
                _hasDoneMore = true;
                break;
            case StartSchemeWithCardPAD start:
                _hasDoneMore = true;
                // Describe leaves the played card out of the hands, so that its own way from the
                // hand isn't taken for a change.
                _beforeScheme = Describe(start.SchemeCard);
                break;
            case FinishSchemePAD finish when game.Timeline.DoneActions[^1].Results.OfType<EndSchemeRAD>().FirstOrDefault() is { } end:
                _schemes[finish.OwnerPlayerId]++;
                // With an empty draw pile the scheme isn't noted, since there was no card to draw
                // instead.
                if (Describe(end.SchemeInfo.CardID) == _beforeScheme && game.Players[finish.OwnerPlayerId].Deck.CardsOnDrawPile.Count > 0)
                    _idleSchemes.Add((finish.OwnerPlayerId, game.CardManager.GetCardWithIdOrNULL(end.SchemeInfo.CardID)!.Name));
                break;
            case GainExtraActionPAD:
                // A gained action counts as a change: with the snapshot dropped, the running
                // scheme isn't noted as idle, even if everything else stays the same.
                _beforeScheme = "";
                break;
            case EndYourTurnPAD end:
                _turns[end.OwnerPlayerId]++;
                // A fighter who goes from space 3 to 5 and back to 3 makes a circle, if no fight
                // or scheme was started in the turn. The places of all players' fighters must
                // match, so a moved opponent prevents it too.
                _circles[end.OwnerPlayerId] += _hasMoved && !_hasDoneMore && DescribePlaces() == _beforeTurn ? 1 : 0;
                break;
        }
    }

    private string DescribePlaces() => string.Join(' ', from player in game.Players
                                                        from fighter in player.GetAllFighters()
                                                        select string.Join('+', fighter.PlacesOnBoard));

    /// <summary>Everything that a scheme may change, but the card itself.</summary>
    private string Describe(CardID scheme) => DescribePlaces() + string.Concat(game.Players.Select(player =>
        $"|{game.GetLittleRedBasketItem(player)}|{string.Concat(player.GetAllFighters().Select(StateText.Of))}"
        + $"|{string.Join(' ', player.cardInHand.Where(card => card != scheme).Select(card => $"{card}{IsKnown(card)}"))}"
        + $"|{string.Join(' ', player.Deck.CardsOnDrawPile)}"
        + $"|{string.Join(' ', player.GetFirstComponentOfType<InvisibleManFogComponent>()?.GetFoggedFields() ?? [])}"));

    /// <summary>
    /// Part of the description so that a scheme which merely reveals a card in hand counts as
    /// having changed something.
    /// </summary>
    private bool IsKnown(CardID card) =>
        game.Players.Any(player => player.Id != card.PlayerID && game.CardManager.WasSeenBy(card, player.Id));
}
