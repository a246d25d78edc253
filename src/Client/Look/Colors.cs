using System.Collections.Concurrent;

namespace Client;

/// <summary>The game's own colors by what they mean, and those of the heroes.</summary>
public static class Colors
{
    public const string Hover = "F7E623", Selected = "F7E623", Endangered = "F7AE00", RandomHero = "998675";

    private static readonly ConcurrentDictionary<string, Color> colorDictionary = new();

    /// <summary>Who can't tell green from the yellow and orange of the other marks gets blue.</summary>
    public static string Available => GlobalPrefs_core.Instance.ColorblindModeOn ? "2FB4FF" : "21CA29";

    /// <summary>Hero, sidekick and ability, in the order of the characters.</summary>
    private static readonly (string Hero, string Sidekick, string Ability)[] Heroes =
    [
        ("F67A37", "D47404", "683317"), // Sinbad
        ("5B99CF", "4C99C6", "2F4F6B"), // Alice
        ("71A367", "649049", "2D4129"), // Medusa
        ("DB3938", "B02E25", "621A19"), // King Arthur
        ("558C86", "22514C", "2C4A45"), // Beowulf
        ("AC2224", "791A20", "891C1D"), // Little Red
        ("3D1A05", "3D1A05", "3D1A05"), // Bigfoot
        ("23782B", "23782B", "104215"), // Robin Hood
        ("CFAC2D", "957A15", "CFAC2D"), // Sherlock Holmes
        ("7C211A", "1C1C1D", "7C211A"), // Dracula
        ("59B859", "59B859", "59B859"), // Jekyll and Hyde
        ("5CADCE", "5CADCE", "5CADCE"), // Invisible Man
    ];

    public static Color GetColor(string hex) => colorDictionary.GetOrAdd(hex, Color.Hex);

    public static Color GetHeroColor(PlayerCharacterType hero) => Find((int)hero, of => of.Hero);

    public static Color GetHeroColor(PlayerCharacterType hero, HeroSelectionType selection) =>
        selection == HeroSelectionType.Random ? GetColor(RandomHero) : GetHeroColor(hero);

    /// <summary>White leaves a model untinted: so it is for Sherlock Holmes.</summary>
    public static Color GetHeroColor(FighterCharacterType hero) =>
        hero == FighterCharacterType.SherlockHolmes ? Color.White : Find((int)hero, of => of.Hero);

    public static Color GetSidekickColor(FighterCharacterType hero) => Find((int)hero, of => of.Sidekick);

    public static Color GetHeroAbilityColor(PlayerCharacterType hero) => Find((int)hero, of => of.Ability);

    /// <summary>Cards that attack and defend have a color of their own.</summary>
    public static Color GetCardTypeColor(CardType type) => type switch
    {
        _ when LogicConsts_core.NumBitsSet((uint)type) > 1 => Theme.Versatile,
        CardType.Attack => Theme.Attack,
        CardType.Defense => Theme.Defence,
        CardType.Scheme => Theme.Scheme,
        _ => Color.White,
    };

    private static Color Find(int hero, Func<(string Hero, string Sidekick, string Ability), string> which) =>
        hero >= 1 && hero <= Heroes.Length ? GetColor(which(Heroes[hero - 1])) : Color.White;
}
