/*
 * Lists the decks that have designs and finds one by its hero.
 */
using Orvane.Logic.Enums;

namespace Tools.ContentBuilder;

/// <summary>The pictures of all decks.</summary>
public static class DeckDesigns
{
    public static readonly IReadOnlyList<DeckDesign> All = [KingArthurCards.Deck];

    /// <summary>
    /// Throws if the hero has no deck in the list.
    /// </summary>
    public static DeckDesign Get(PlayerCharacterType hero) => All.First(deck => deck.Hero == hero);
}
