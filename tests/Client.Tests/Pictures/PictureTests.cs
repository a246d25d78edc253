/*
 * Asks SpritesManager for the pictures of heroes, abilities, maps, cards and achievements and
 * notes those that come back null. Expect collects the misses in _missing, and a test that uses it
 * asserts at its end that the list is empty, so one run names all that it lacks. Most loops go
 * through enums or catalogues, which brings new values under test without a change here. Two tests
 * look at other things: the table of hero looks, and whether the paint of a skin has the size that
 * its model needs.
 */
namespace Client.Tests.Pictures;

/// <summary>Every picture that a window can ask for is in the content.</summary>
public sealed class PictureTests : ClientFixture
{
    /// <summary>
    /// Invalid is no hero and has no pictures to ask for.
    /// </summary>
    private static readonly PlayerCharacterType[] Heroes =
        [.. Enum.GetValues<PlayerCharacterType>().Where(hero => hero != PlayerCharacterType.Invalid)];

    private readonly List<string> _missing = [];

    [Fact]
    public void Every_hero_has_his_look_and_a_statistic_of_his_own()
    {
        // Comparing whole sorted lists finds a hero without a look and also one that has two, as
        // the second would make the list longer.
        Assert.Equal(Heroes, HeroLooks.All.Select(look => look.Hero).Order());
        Assert.Distinct(HeroLooks.All.Select(look => look.WonStatistic));
    }

    [Fact]
    public void Every_hero_has_all_portraits_patterns_cards_and_signs()
    {
        foreach (var hero in Heroes)
        {
            // The order of the arguments matters for reading a failure, since Expect reports
            // positions: "picture 3" is the victory portrait here.
            Expect(hero,
                SpritesManager.GetHeroRegularAvatarSprite(hero, HeroSelectionType.NoType),
                SpritesManager.GetHeroSmallAvatarSprite(hero, HeroSelectionType.NoType, SlotOrientation.Unknown),
                SpritesManager.GetHeroVictoryAvatarSprite(hero),
                SpritesManager.GetHeroDeckIcon(hero), SpritesManager.GetHeroDeckIconToTopPanel(hero),
                SpritesManager.GetHeroDeckIconBackToTopPanel(hero),
                SpritesManager.GetChooseHeroSlotIllustration(HeroSelectionType.NotRandom, hero),
                SpritesManager.GetChooseHeroCarbacks(HeroSelectionType.NotRandom, hero),
                SpritesManager.GetHeroExtendedPatternSprite(hero, HeroSelectionType.NoType),
                SpritesManager.GetHeroPanelBacgroundSprite(hero), SpritesManager.GetHeroCombatIntroPatternSprite(hero),
                SpritesManager.GetHeroCardBack(hero),
                SpritesManager.GetHeroSymbolicCard(hero), SpritesManager.GetHeroChatAvatar(hero), SpritesManager.GetHeroChatPattern(hero),
                SpritesManager.GetHeroBackgroundIllustration(hero, 0));
            // Who has no sign of his own is shown King Arthur's.
            if (hero != PlayerCharacterType.KingArthurPlayer)
                Assert.DoesNotContain("kingarthur", SpritesManager.GetHeroAbilitySprite(hero, active: false)!.Name);
            // The pair of hero and skin names the miss, because the position would be 1 for all of
            // them.
            foreach (var skin in Enum.GetValues<SkinType>().Where(skin => skin != SkinType.Invalid))
                Expect((hero, skin), SpritesManager.GetSkinSprite(hero, skin));
            // These two heroes are not asked for a sidekick's picture; the others need it for both
            // values of the flag.
            if (hero is not (PlayerCharacterType.JekyllHydePlayer or PlayerCharacterType.InvisibleManPlayer))
                Expect(hero, SpritesManager.GetHeroSidekickSprite(hero, false), SpritesManager.GetHeroSidekickSprite(hero, true));
        }

        // A random slot has no hero yet, so default is passed and HeroSelectionType.Random has to
        // decide the picture. All sides are tried, Unknown too.
        foreach (var side in Enum.GetValues<SlotOrientation>())
            Expect(side, SpritesManager.GetHeroSmallAvatarSprite(default, HeroSelectionType.Random, side));

        Expect("a random hero",
            SpritesManager.GetHeroRegularAvatarSprite(default, HeroSelectionType.Random),
            SpritesManager.GetChooseHeroSlotIllustration(HeroSelectionType.Random, default),
            SpritesManager.GetChooseHeroCarbacks(HeroSelectionType.Random, default),
            SpritesManager.GetHeroExtendedPatternSprite(default, HeroSelectionType.Random));
        Assert.Empty(_missing);
    }

    [Fact]
    public void Abilities_show_their_state()
    {
        foreach (var item in Enum.GetValues<LittleRedBasketItem>())
        {
            // Invalid needs a picture here, as the basket can show that state, but no status icon
            // below.
            Expect(item, SpritesManager.GetLittleRedBasketSpecialbilitySprite(item));
            if (item != LittleRedBasketItem.Invalid)
                Expect(item, SpritesManager.GetLittleRedSpecialStatusIconSprite(item));
        }

        // Rage runs from 0 to 3, both included, so four pictures and four digits are needed; the
        // sisters below count from 1.
        for (var rage = 0; rage <= 3; rage++)
            Expect(rage, SpritesManager.GetBeowulfSpecialAbilitySprite(rage), SpritesManager.GetBeowulfSpecialAbilityDigitDigit(rage));
        for (var sister = 1; sister <= 3; sister++)
            Expect(sister, SpritesManager.GetHeroSidekickSpriteForDracula(sister));
        Expect("personalities and fog",
            SpritesManager.GetJekyllAndHydeSpecialAbillitySprite(JekyllAndHydePersonality.Jekyll),
            SpritesManager.GetJekyllAndHydeSpecialAbillitySprite(JekyllAndHydePersonality.Hyde),
            SpritesManager.GetInvisibleManAbilitySprite(true),
            SpritesManager.GetInvisibleManAbilitySprite(false), SpritesManager.GetAliceAbilitySprite(AliceSize.Big));
        Assert.Empty(_missing);
    }

    [Fact]
    public void Maps_cards_and_signs_have_theirs()
    {
        foreach (var (map, _, _) in ContentCatalogue.Maps)
            Expect(map, SpritesManager.GetMapSprite(map), SpritesManager.GetMapThumbnail(map), SpritesManager.GetMapFlagSprite(map));
        Expect("a random map", SpritesManager.GetMapThumbnailForRandomMap(), SpritesManager.GetMapFlagSpriteForRandomMap());
        // Attack | Defense is one card type made of two flags, and it needs an icon of its own
        // beside those of the single flags.
        foreach (var type in (CardType[])[CardType.Attack, CardType.Defense, CardType.Scheme, CardType.Attack | CardType.Defense])
            Expect(type, SpritesManager.GetCardTypeIcon(type, withStroke: true), SpritesManager.GetCardTypeIcon(type, withStroke: false));
        foreach (var attack in (AttackType[])[AttackType.Melee, AttackType.Range])
            Expect(attack, SpritesManager.GetHeroInfoAttackTypeIcon(attack));
        foreach (var opponent in (PlayerType[])[PlayerType.AIEasy, PlayerType.AIMedium, PlayerType.AIHard])
            Expect(opponent, SpritesManager.GetAITypeIcon(opponent));
        // Enum.GetValues sorts by value, so Skip(1) leaves out the lowest one, for which no icon
        // is expected.
        foreach (var button in Enum.GetValues<LocalizationHelper_core.ConfirmButtonTextType>().Skip(1))
            Expect(button, SpritesManager_core.GetConfirmButtonIconSprite(button));
        // The list comes from a new controller, and an achievement has to have both its pictures,
        // whether or not it is unlocked.
        foreach (var achievement in new AchievementController_core().AchievementsList)
            Expect(achievement.AchievementKeyName, achievement.GetUnlockedSprite(), achievement.GetLockedSprite());
        Expect("signs beside names and cards",
            SpritesManager.GetSpriteForPlayerOnlineStatus(true), SpritesManager.GetSpriteForPlayerOnlineStatus(false),
            SpritesManager.PlayCardInputIcon(), SpritesManager.PlayCardInputIconForGamepad());
        Assert.Empty(_missing);
    }

    [Fact]
    public void Skins_fit_the_pieces_that_they_are_painted_on()
    {
        var content = new ContentFolder(App.ContentFolder);
        // The heroes are taken from the names of the model files, so "Medusa Model.mesh" would
        // give "Medusa", and a new model is checked as soon as it is there.
        foreach (var hero in content.GetFiles("Prefabs/Models/Basic").Select(file => Path.GetFileName(file).Replace(" Model.mesh", "")))
        {
            var corners = Resources.Mesh($"Prefabs/Models/Basic/{hero} Model")!.Vertices.Length;
            // The paint holds three bytes for each corner, without a header: a model of 1000
            // corners needs exactly 3000 bytes. Whoever changes the number of corners has to make
            // the paint of both skins anew.
            foreach (var skin in (SkinType[])[SkinType.EarlyAccessSpecial, SkinType.Eighties])
                Assert.Equal(corners * 3, content.ReadBytes($"Materials/Heroes/{skin}/{hero} Material.paint").Length);
        }
    }

    /// <summary>
    /// Only notes what is null and never fails by itself, so a test that calls it has to assert on
    /// _missing afterwards.
    /// </summary>
    private void Expect(object of, params ReadOnlySpan<Sprite?> sprites)
    {
        for (var i = 0; i < sprites.Length; i++)
        {
            // Positions are counted from 1, in the order of the caller's arguments.
            if (sprites[i] is null)
                _missing.Add($"{of}: picture {i + 1}");
        }
    }
}
