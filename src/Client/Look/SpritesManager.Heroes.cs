namespace Client;

// The pictures of heroes and their sidekicks, by the hero's word in small letters.
public static partial class SpritesManager
{
    private const string Random = "random";

    public static Sprite? GetHeroRegularAvatarSprite(PlayerCharacterType hero, HeroSelectionType selection) =>
        OfHeroes(selection == HeroSelectionType.Random ? Random : $"hero_avatar_{Word(hero)}");

    /// <summary>The portrait of a hero in the current game, in the skin that his player chose.</summary>
    public static Sprite? GetPlayedHeroAvatarSprite(PlayerCharacterType hero) => HasPaintedSkin(hero)
        ? Resources.Texture($"Pictures/Portraits/{PlayedWord(hero)}_still")?.ToSprite()
        : GetHeroRegularAvatarSprite(hero, HeroSelectionType.NoType);

    /// <summary>What the player's own portrait can do, in one strip of pictures.</summary>
    internal static HeroPoses? GetPoses(PlayerCharacterType hero)
    {
        if (hero == PlayerCharacterType.Invalid || Resources.Texture($"Pictures/Portraits/{PlayedWord(hero)}") is not { } strip)
            return null;
        return new HeroPoses(At(0), At(1), At(2), At(3), At(4));

        Sprite At(int place) => new($"pose {place}", strip, new Box(place * strip.Height, 0, strip.Height, strip.Height));
    }

    public static Sprite? GetHeroSmallAvatarSprite(PlayerCharacterType hero, HeroSelectionType selection, SlotOrientation side) =>
        OfHeroes($"hero_small_{(selection == HeroSelectionType.Random ? RandomOn(side) : Word(hero))}");

    public static Sprite? GetHeroVictoryAvatarSprite(PlayerCharacterType hero) =>
        HasPaintedSkin(hero) ? GetLargeEnding(hero, won: true) : OfHeroes($"hero_victory_{Word(hero)}");

    /// <summary>The victory or defeat picture in the size of the final screen.</summary>
    public static Sprite? GetLargeEnding(PlayerCharacterType hero, bool won) =>
        Resources.Texture($"Pictures/Endings/hero_{(won ? "victory" : "defeat")}_{PlayedWord(hero)}")?.ToSprite();

    /// <summary>From the hips up, for the announcement of a fight. Only Dracula's sidekicks differ.</summary>
    public static Sprite? GetBust(PlayerCharacterType hero, FighterType type, int fighterIndex)
    {
        var number = hero == PlayerCharacterType.DraculaPlayer ? Math.Max(0, fighterIndex - 1) : 0;
        var fighter = type == FighterType.Hero ? PlayedWord(hero) : $"{Word(hero)}_sidekick_{number}";
        return Resources.Texture($"Pictures/Busts/{fighter}")?.ToSprite();
    }

    public static Sprite? GetHeroDeckIcon(PlayerCharacterType hero) => OfHeroes($"ic_deck_{Word(hero)}");

    public static Sprite? GetHeroDeckIconToTopPanel(PlayerCharacterType hero) => OfHeroes($"button_cardback_{Word(hero)}_1");

    public static Sprite? GetHeroDeckIconBackToTopPanel(PlayerCharacterType hero) => OfHeroes($"button_cardback_{Word(hero)}_2");

    public static Sprite? GetChooseHeroSlotIllustration(HeroSelectionType selection, PlayerCharacterType hero) =>
        OfChoice("hero_button", selection, hero);

    public static Sprite? GetChooseHeroCarbacks(HeroSelectionType selection, PlayerCharacterType hero) =>
        OfChoice("choose_hero_cardbacks", selection, hero);

    public static Sprite? GetHeroExtendedPatternSprite(PlayerCharacterType hero, HeroSelectionType selection) =>
        Get($"hero_pattern_{(selection == HeroSelectionType.Random ? Random : Word(hero))}_extended", HeroPatternsAtlasName);

    public static Sprite? GetHeroPanelBacgroundSprite(PlayerCharacterType hero) => Get($"panel_{Word(hero)}_bg", HeroPatternsAtlasName);

    public static Sprite? GetHeroCombatIntroPatternSprite(PlayerCharacterType hero) => OfAddons($"combat_intro_{Word(hero)}_style");

    public static Sprite? GetHeroCardBack(PlayerCharacterType hero) => OfAddons("cardback", hero);

    public static Sprite? GetHeroSymbolicCard(PlayerCharacterType hero) => OfAddons("symbolic_card", hero);

    public static Sprite? GetHeroChatAvatar(PlayerCharacterType hero) => OfAddons("chat_avatar", hero);

    public static Sprite? GetHeroChatPattern(PlayerCharacterType hero) => OfAddons("chat_pattern", hero);

    /// <param name="includePacks">Several sidekicks in one picture, where a hero has them.</param>
    public static Sprite? GetHeroSidekickSprite(PlayerCharacterType hero, bool includePacks)
    {
        if (hero == PlayerCharacterType.Invalid)
            return null;
        var pack = hero switch
        {
            _ when !includePacks => "",
            PlayerCharacterType.MedusaPlayer or PlayerCharacterType.RobinHoodPlayer => "_pack",
            PlayerCharacterType.DraculaPlayer => "_all",
            _ => "",
        };
        return OfAddons($"sidekick_{Word(hero)}{pack}");
    }

    public static Sprite? GetHeroSidekickSpriteForDracula(int fighterIndex) => OfAddons($"sidekick_dracula_{fighterIndex - 1}");

    public static Sprite? GetSkinSprite(PlayerCharacterType hero, SkinType skin) =>
        hero == PlayerCharacterType.Invalid || skin == SkinType.Invalid ? null : OfAddons($"skin_tile_{Word(hero)}_{ToID(skin)}");

    public static Sprite? GetHeroBackgroundIllustration(PlayerCharacterType hero, int illustrationId) =>
        GetHeroBackgoundIllustrationByName($"hero_menu_background_{Word(hero)}_{illustrationId}");

    public static Sprite? GetHeroBackgoundIllustrationByName(string spriteName) => Get(spriteName, HeroBackgroundsMenuAtlasName);

    /// <summary>A hero without a sign of his own shows King Arthur's.</summary>
    public static Sprite? GetHeroAbilitySprite(PlayerCharacterType hero, bool active)
    {
        var sprite = hero switch
        {
            PlayerCharacterType.Invalid => null,
            PlayerCharacterType.JekyllHydePlayer =>
                GetJekyllAndHydeSpecialAbillitySprite(active ? JekyllAndHydePersonality.Jekyll : JekyllAndHydePersonality.Hyde),
            PlayerCharacterType.BeowulfPlayer => GetBeowulfSpecialAbilitySprite(2),
            PlayerCharacterType.RobinHoodPlayer => OfAbility("robinhood", "default"),
            PlayerCharacterType.SherlockHolmesPlayer => OfAbility("sherlock", active ? "active" : "default"),
            _ => OfAbility(Word(hero), active ? "active" : "default"),
        };
        return sprite ?? OfAbility("kingarthur", "default");
    }

    public static Sprite? GetAliceAbilitySprite(AliceSize size) => OfAbility("alice", size == AliceSize.Big ? "big" : "default");

    public static Sprite? GetInvisibleManAbilitySprite(bool onFog) => OfAbility("invisibleman", onFog ? "active" : "default");

    public static Sprite? GetJekyllAndHydeSpecialAbillitySprite(JekyllAndHydePersonality personality) =>
        OfAddons($"ic_special_ability_{personality.ToString().ToLowerInvariant()}");

    public static Sprite? GetLittleRedBasketSpecialbilitySprite(LittleRedBasketItem item) =>
        OfAbility("littlered", item == LittleRedBasketItem.Invalid ? "default" : item.ToString().ToLowerInvariant());

    public static Sprite? GetLittleRedSpecialStatusIconSprite(LittleRedBasketItem item) =>
        item == LittleRedBasketItem.Invalid ? null : OfAddons($"ic_littlered_{item.ToString().ToLowerInvariant()}");

    public static Sprite? GetBeowulfSpecialAbilitySprite(int rage) => Get($"ic_special_ability_beowulf_rage_{rage}", BeowulfAddons);

    public static Sprite? GetBeowulfSpecialAbilityDigitDigit(int rage) => Get($"ic_special_ability_beowulf_digit_{rage}", BeowulfAddons);

    /// <summary>The sign of an ability with three times its pixels; any other sprite stays as it is.</summary>
    public static Sprite? Enlarged(Sprite? sign) =>
        sign is null ? null : SpritesManager_core.GetSpriteAtlas("Abilities")?.Find(sign.Name) ?? sign;

    private static Sprite? OfHeroes(string name) => Get(name, HeroesAtlasName);

    private static Sprite? OfAddons(string name) => Get(name, HeroAddonsAtlasName);

    private static Sprite? OfAddons(string name, PlayerCharacterType hero) =>
        hero == PlayerCharacterType.Invalid ? null : OfAddons($"{name}_{Word(hero)}");

    private static Sprite? OfAbility(string hero, string state) => OfAddons($"ic_special_ability_{hero}_{state}");

    private static Sprite? OfChoice(string name, HeroSelectionType selection, PlayerCharacterType hero) =>
        selection == HeroSelectionType.Random ? Get($"{name}_randomhero", HeroChoiceAtlasName)
        : hero == PlayerCharacterType.Invalid ? null
        : Get($"{name}_{Word(hero)}", HeroChoiceAtlasName);

    private static string RandomOn(SlotOrientation side) => side == SlotOrientation.RightSide ? "random_right" : "random_left";

    private static string Word(PlayerCharacterType hero) => EnumsLogic.GetPlayerCharacterTypeAsHeroNameString(hero).ToLowerInvariant();

    private static bool HasPaintedSkin(PlayerCharacterType hero) => PlayedSkins.IsPainted(PlayedSkins.Of(hero));

    /// <summary>The hero's word in the names of pictures that show him in the skin of the current game.</summary>
    private static string PlayedWord(PlayerCharacterType hero) =>
        HasPaintedSkin(hero) ? $"{Word(hero)}_{ToID(PlayedSkins.Of(hero))}" : Word(hero);

    /// <summary>Skins are numbered from 0 in the names of their pictures.</summary>
    private static int ToID(SkinType skin) => (int)skin - 1;
}
