namespace Orvane.Logic.Enums;

/// <summary>Conversions between heroes, fighters, decks and skins.</summary>
public static class EnumsLogic
{
    private static readonly string[] HeroNames =
        ["", .. GetAllPlayerCharacterTypes().Select(hero => hero.ToString().Replace("Player", ""))];

    /// <summary>"Sinbad", "JekyllHyde" ...; part of file names and text keys. Empty for no hero.</summary>
    public static string GetPlayerCharacterTypeAsHeroNameString(PlayerCharacterType hero) =>
        (uint)hero < (uint)HeroNames.Length ? HeroNames[(int)hero] : "";

    /// <summary>"ThePorter", "Harpy" ...; empty for heroes without sidekicks.</summary>
    public static string GetSidekickNameRelatedToPlayerCharacterType(PlayerCharacterType hero) =>
        HeroTable.Find(hero)?.Sidekicks?.Name ?? "";

    public static int ToIndex(this PlayerCharacterType hero) => (int)hero - 1;

    public static PlayerCharacterType ToPlayerCharacterType(this FighterCharacterType hero) =>
        Enum.IsDefined(hero) ? (PlayerCharacterType)hero : PlayerCharacterType.Invalid;

    public static FighterCharacterType ToFighterCharacterType(this PlayerCharacterType hero) =>
        Enum.IsDefined(hero) ? (FighterCharacterType)hero : FighterCharacterType.Invalid;

    public static List<PlayerCharacterType> GetAllPlayerCharacterTypes() =>
        [.. Enum.GetValues<PlayerCharacterType>().Where(hero => hero != PlayerCharacterType.Invalid)];

    /// <summary>The number that card pictures and card texts are named by; -1 for no hero.</summary>
    public static int ToDeckID(this PlayerCharacterType hero) => HeroTable.Find(hero)?.Deck ?? -1;

    public static PlayerCharacterType ToPlayerCharacterTypeFromDeckID(int deckID) =>
        HeroTable.FindDeck(deckID)?.Hero ?? PlayerCharacterType.Invalid;

    public static int ToPacketID(this SkinType skin) => (int)skin - 1;

    public static SkinType ToSkinType(int packetID) => (SkinType)(packetID + 1);
}
