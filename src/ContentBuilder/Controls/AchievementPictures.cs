/*
 * Draws the same row of counters twice, once in color and once in grey with a padlock, and saves
 * each as an atlas. The private Build walks General and then Heroes, and its local Add numbers the
 * pictures as it goes, so both atlases agree on the number of each achievement.
 */
using static ContentBuilder.Paints;

namespace ContentBuilder;

/// <summary>
/// The atlases "AchievementsUnlocked" and "AchievementsLocked": a counter for every achievement, in the order of their list.
/// </summary>
public static class AchievementPictures
{
    private const int Size = 112;
    private const uint Common = 0x3A6B97, Fight = 0xA8382E, Wood = 0x6A4A2C;

    /// <summary>
    /// The place in this list is the number in the picture's name, 00 to 12. An entry put in the
    /// middle renumbers all that follow, the heroes too.
    /// </summary>
    private static readonly (string Emblem, uint Color)[] General =
    [
        ("trophy", Common), ("crossed-swords", Common), ("three-friends", Common), ("round-star", Common), ("laurel-crown", Common),
        ("stopwatch", Fight), ("stack", Wood), ("card-discard", Wood), ("cross-mark", Fight), ("walking-boot", Wood), ("feather", Fight),
        ("card-random", Wood), ("death-skull", Fight),
    ];

    /// <summary>Each hero has three steps of victories and one feat of his own.</summary>
    private static readonly (string Hero, string Feat)[] Heroes =
    [
        ("alice", "spotted-mushroom"), ("kingarthur", "medusa-head"), ("medusa", "eye-target"), ("sinbad", "card-draw"),
        ("beowulf", "camel"),
        ("littlered", "basket"), ("bigfoot", "walking-boot"), ("robinhood", "three-friends"), ("dracula", "fangs"), ("invisibleman", "fog"),
        ("jekyllhyde", "top-hat"), ("sherlockholmes", "smoking-pipe"),
    ];

    public static void Build(ContentOutput output)
    {
        Build(output, "Unlocked", unlocked: true);
        Build(output, "Locked", unlocked: false);
    }

    private static void Build(ContentOutput output, string state, bool unlocked)
    {
        var atlas = new AtlasWriter();
        var number = 0;
        foreach (var (emblem, color) in General)
            Add(emblem, color, Counters.Gold);
        foreach (var (word, feat) in Heroes)
        {
            // Throws when no hero in the cast has this word, so a misspelled entry stops the
            // build.
            var hero = HeroCast.All.First(hero => hero.Word == word);
            // Four pictures for each hero, after the 13 general ones: the second hero gets 17 to
            // 20, and the last picture is 60.
            Add(hero.Emblem, hero.Color, Counters.Bronze);
            Add(hero.Emblem, hero.Color, Counters.Silver);
            Add(hero.Emblem, hero.Color, Counters.Gold);
            Add(feat, hero.Dark, Counters.Gold);
        }

        atlas.Save(output, "Achievements" + state, 1024);

        // The number is taken when Add is called, not when the picture is drawn, so names follow
        // the order of the calls.
        void Add(string emblem, uint color, uint rim) => atlas.Add($"{number++:00}_Achievement_{state}", Size, Size, c =>
        {
            Counters.Draw(c, Size, emblem, unlocked ? color : 0x3A444C, unlocked, 1, unlocked ? rim : 0x6A7278);
            if (unlocked)
                return;
            c.DrawCircle(88, 90, 17, Fill(Ink));
            Icons.Draw(c, "padlock", new(88, 89), 24, 0xD8CDB4);
        });
    }
}
