using System.Collections.Concurrent;

namespace Client;

/// <summary>The game's own colors by what they mean, and those of the heroes.</summary>
public static class Colors
{
    public const string Hover = "F7E623", Selected = "F7E623", Endangered = "F7AE00", RandomHero = "998675";

    private static readonly ConcurrentDictionary<string, Color> ColorDictionary = new();

    public static Color GetColor(string hex) => ColorDictionary.GetOrAdd(hex, Color.Hex);

    public static Color GetHeroColor(PlayerCharacterType hero) => GetColorOrWhite(HeroLooks.Find(hero)?.Color);

    public static Color GetHeroColor(PlayerCharacterType hero, HeroSelectionType selection) =>
        selection == HeroSelectionType.Random ? GetColor(RandomHero) : GetHeroColor(hero);

    /// <summary>White leaves a model untinted: so it is for Sherlock Holmes.</summary>
    public static Color GetHeroColor(FighterCharacterType hero) =>
        hero == FighterCharacterType.SherlockHolmes ? Color.White : GetHeroColor(hero.ToPlayerCharacterType());

    public static Color GetSidekickColor(FighterCharacterType hero) =>
        GetColorOrWhite(HeroLooks.Find(hero.ToPlayerCharacterType())?.SidekickColor);

    public static Color GetHeroAbilityColor(PlayerCharacterType hero) => GetColorOrWhite(HeroLooks.Find(hero)?.AbilityColor);

    /// <summary>Cards that attack and defend have a color of their own.</summary>
    public static Color GetCardTypeColor(CardType type) => type switch
    {
        _ when LogicConsts_core.NumBitsSet((uint)type) > 1 => Theme.Versatile,
        CardType.Attack => Theme.Attack,
        CardType.Defense => Theme.Defence,
        CardType.Scheme => Theme.Scheme,
        _ => Color.White,
    };

    private static Color GetColorOrWhite(string? hex) => hex is null ? Color.White : GetColor(hex);
}
