namespace Spare;

/// <summary>The names of heroes and maps in the forms that headlines take.</summary>
public static class HeroAndMapNames
{
    extension(LocalizationHelper)
    {
        public static string GetHeroNameUppercase(PlayerCharacterType hero) => LocalizationHelper.GetHeroName(hero).ToUpperInvariant();

        public static string GetLocalizedMapName(MapType map) => LanguageManager.GetLocalized($"LKey_MapName_{map}").ToUpperInvariant();

        public static string GetRandomMapName() => LanguageManager.GetLocalized("LKey_MapName_Random");
    }
}
