namespace Client;

/// <summary>The heroes with their packs, and which heroes and skins can be played.</summary>
public static class HeroDataHelper
{
    public static IReadOnlyList<HeroData> HeroesList => ContentCatalogue.Heroes;

    public static HeroData? GetHero(PlayerCharacterType hero) => HeroesList.FirstOrDefault(data => data.HeroType == hero);

    public static SkirmoraDLC GetDLCForHeroType(PlayerCharacterType hero) => GetHero(hero)?.SkirmoraDLC ?? SkirmoraDLC.Invalid;

    public static bool IsAvailable(PlayerCharacterType hero) =>
        DLCManagerSkirmora.Instance.IsDLCAvailableReleaseWise(GetDLCForHeroType(hero));

    public static List<PlayerCharacterType> GetAvailableHeroList() => [.. HeroesList.Select(data => data.HeroType).Where(IsAvailable)];

    /// <summary>Those that can be played come first.</summary>
    public static List<HeroData> GetAllHeroesSortedByNameAndAvailability() =>
        [.. HeroesList.OrderBy(data => !IsAvailable(data.HeroType)).ThenBy(data => data.HeroType.ToString(), StringComparer.Ordinal)];

    /// <summary>The wanted skin where it can be played, else the one that the player picked last, else the usual one.</summary>
    public static SkinType GetPlayableSkin(PlayerCharacterType hero, SkinType wanted = SkinType.Invalid) =>
        new[] { wanted, GlobalPrefs_core.Instance.GetPreferredSkinType(hero) }
            .FirstOrDefault(AvailableSkinsProvider.GetAvailableSkins(hero).Contains, SkinType.Basic);
}
