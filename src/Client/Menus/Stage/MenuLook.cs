namespace Client;

/// <summary>The large pictures of the menus, and the names that stand beside them.</summary>
public static class MenuLook
{
    public static readonly Color HaloColor = Color.Hex("F6DDA8");

    public static Sprite? Part(string name) => Resources.Sprite("Standards", name);

    public static Sprite? Picture(string path) => Resources.Texture($"Pictures/{path}")?.ToSprite();

    /// <summary>For no hero it is an empty base, as the sky is the common one.</summary>
    public static Sprite? Figure(PlayerCharacterType hero, SkinType skin) => Picture(hero == PlayerCharacterType.Invalid
        ? "Figures/random"
        : $"Figures/{Word(hero)}_{(int)(skin == SkinType.Invalid ? SkinType.Basic : skin) - 1}");

    public static Sprite? Sidekicks(PlayerCharacterType hero) => Picture($"Figures/{Word(hero)}_sidekicks");

    public static Sprite? Sky(PlayerCharacterType hero) =>
        Picture($"Skies/{(hero == PlayerCharacterType.Invalid ? "common" : Word(hero))}");

    public static Color ColorOf(PlayerCharacterType hero) =>
        Colors.GetHeroColor(hero, hero == PlayerCharacterType.Invalid ? HeroSelectionType.Random : HeroSelectionType.NotRandom);

    public static string NameKey(PlayerCharacterType hero) =>
        $"LKey_HeroName_{(hero == PlayerCharacterType.Invalid ? "Random" : EnumsLogic.GetPlayerCharacterTypeAsHeroNameString(hero))}";

    /// <summary>His page of the rulebook; none for the random one.</summary>
    public static string RuleKey(PlayerCharacterType hero) => hero == PlayerCharacterType.Invalid ? "" : NameKey(hero);

    public static string AbilityKey(PlayerCharacterType hero) => $"LKey_Special_{EnumsLogic.GetPlayerCharacterTypeAsHeroNameString(hero)}";

    /// <summary>Dracula's go by the name of their group.</summary>
    public static string SidekicksKey(PlayerCharacterType hero) => hero == PlayerCharacterType.DraculaPlayer
        ? "LKey_Sidekick_The Sisters"
        : $"LKey_Sidekick_{EnumsLogic.GetSidekickNameRelatedToPlayerCharacterType(hero)}";

    public static string AttackKey(ScriptableFighter fighter) => fighter.AttackType == AttackType.Melee ? "LKey_Melee" : "LKey_Ranged";

    public static Color Grey(float brightness) => new(brightness, brightness, brightness, 1);

    /// <summary>None for a seat whose hero is left to chance.</summary>
    public static PlayerCharacterType ChosenHero(this PlayerSlotData seat) =>
        seat.HeroSelectionType == HeroSelectionType.Random ? PlayerCharacterType.Invalid : seat.PlayerCharacterType;

    private static string Word(PlayerCharacterType hero) => EnumsLogic.GetPlayerCharacterTypeAsHeroNameString(hero).ToLowerInvariant();
}
