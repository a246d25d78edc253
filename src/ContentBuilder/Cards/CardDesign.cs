namespace ContentBuilder;

/// <summary>The picture of one card: the number of the card in its deck, its title for those who read the recipe, and the recipe.</summary>
public sealed record CardDesign(int Id, string Title, Print Print);

/// <summary>All pictures of a deck.</summary>
public sealed record DeckDesign(PlayerCharacterType Hero, IReadOnlyList<CardDesign> Cards)
{
    public string Word => EnumsLogic.GetPlayerCharacterTypeAsHeroNameString(Hero);

    public string GetName(CardDesign card) => $"card_artwork_{Hero.ToDeckID()}_{card.Id:00}";
}
