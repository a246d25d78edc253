using Orvane.Logic;
using Orvane.Logic.Enums;

namespace Tools.ContentBuilder;

/// <summary>The picture of one card: the number of the card in its deck, its title for those who read the recipe, and the recipe.</summary>
public sealed record CardDesign(int Id, string Title, Print Print);

/// <summary>All pictures of a deck. Decks are numbered as in the names of the pictures.</summary>
public sealed record DeckDesign(PlayerCharacterType Hero, IReadOnlyList<CardDesign> Cards)
{
    public int Number => Hero.ToDeckID();

    public string GetPath(CardDesign card) => $"atlases/Cards/card_artwork_{Number}_{card.Id:00}.jpg";
}
