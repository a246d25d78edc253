/*
 * Collects two pairs of tables, what the games contain (_cards, _effects) and what took place in
 * them (_played, _happened), and PrintMissing tells the difference. Add fills both from a game's
 * card lists and its done actions, so it belongs after the game has been played. The tables
 * outlive a single game, so a card counts as played once any game showed it.
 */
using System.Collections.Concurrent;
using Orvane.Logic.ObjectCore;

namespace Tools;

/// <summary>Notes over many games which cards were played and which of their effects happened.</summary>
public sealed class ReachedCards
{
    private readonly ConcurrentDictionary<(PlayerCharacterType Hero, int Card), string> _cards = new();
    private readonly ConcurrentDictionary<(PlayerCharacterType Hero, int Card), bool> _played = new();
    /// <summary>
    /// The value is the name of the card that first brought the effect, as an example for the
    /// report.
    /// </summary>
    private readonly ConcurrentDictionary<string, string> _effects = new();
    private readonly ConcurrentDictionary<string, bool> _happened = new();

    public void Add(GameModel game)
    {
        foreach (var player in game.Players)
        {
            foreach (var card in game.CardManager.CadrsAsList(player.Id))
                AddCard(player.PlayerCharacterType, game.CardManager.GetCardWithIdOrNULL(card)!);
        }

        foreach (var step in game.Timeline.DoneActions)
        {
            foreach (var result in step.Results)
            {
                // A fight card counts by its move from the hand to this pile, a scheme by its own
                // answer below.
                if (result is CardMovedRAD { From: CardHolderType.Hand, To: CardHolderType.ReviledPile } shown)
                    _played[(game.Players[shown.PlayerID].PlayerCharacterType, shown.Card.IndexAtDeck)] = true;
            }

            if (step.PAD is StartSchemeWithCardPAD scheme)
                _played[(game.Players[scheme.OwnerPlayerId].PlayerCharacterType, scheme.SchemeCard.IndexAtDeck)] = true;
            // An effect without an answer, or one passed over, hasn't happened. The type name must
            // match the one that AddCard takes from ExpectedToInvoke.
            if (step.PAD is not (null or PassingPAD_core) && step.EAD.HasComponentOfType<CardEffectTag>())
                _happened[step.EAD.GetType().Name] = true;
        }
    }

    public void PrintMissing(TextWriter output)
    {
        foreach (var ((hero, card), name) in _cards.Where(card => !_played.ContainsKey(card.Key)).OrderBy(card => card.Key))
            output.WriteLine($"never played: {TypedNames.NameOf(hero)} {card}, {name}");
        foreach (var (effect, card) in _effects.Where(effect => !_happened.ContainsKey(effect.Key)).OrderBy(effect => effect.Key))
            output.WriteLine($"never happened: {effect}, as on {card}");
        output.WriteLine($"played {_played.Count} of {_cards.Count} cards, {_happened.Count} of {_effects.Count} effects happened");
    }

    private void AddCard(PlayerCharacterType hero, Card card)
    {
        // A known card has had its effects listed already.
        if (!_cards.TryAdd((hero, card.ID.IndexAtDeck), card.Name))
            return;
        foreach (var effect in card.Effects)
            _effects.TryAdd(effect.ExpectedToInvoke.GetType().Name, card.Name);
    }
}
