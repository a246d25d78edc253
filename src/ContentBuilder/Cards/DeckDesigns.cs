/*
 * Gathers the deck designs in one list, which CardPictures walks to build every picture and Get
 * searches by hero.
 */
namespace ContentBuilder;

/// <summary>The pictures of all decks.</summary>
public static class DeckDesigns
{
    public static readonly IReadOnlyList<DeckDesign> All =
    [
        AliceCards.Deck, KingArthurCards.Deck, MedusaCards.Deck, SinbadCards.Deck, BeowulfCards.Deck, LittleRedCards.Deck,
        BigfootCards.Deck,
        RobinHoodCards.Deck, SherlockHolmesCards.Deck, DraculaCards.Deck, JekyllHydeCards.Deck, InvisibleManCards.Deck,
    ];

    /// <summary>
    /// Throws InvalidOperationException when no deck has this hero.
    /// </summary>
    public static DeckDesign Get(PlayerCharacterType hero) => All.First(deck => deck.Hero == hero);
}
