/*
 * Holds one print for each hero, put together from a sky, a land, four inks and the hero himself,
 * and pulls them into wide pictures. At turns the common settings into a Print, and the table All
 * adds the figure to it. Build saves each print as a file and then writes a list of the names; Get
 * hands a single print to other code. All names come from GetName, which keeps files and list in
 * step.
 */
using System.Text.Json;

namespace ContentBuilder;

/// <summary>
/// The atlas "Hero Backgrounds Menu": a wide wood engraving of each hero at home, for the menu and the loading screen. They lie in files of
/// their own, because only a few are shown.
/// </summary>
public static class HeroBackgrounds
{
    /// <summary>
    /// Names both the folder of the pictures and the list beside it.
    /// </summary>
    private const string Atlas = "Hero Backgrounds Menu";
    private const int Width = 1600, Height = 900;

    private static readonly JsonSerializerOptions Json = new() { WriteIndented = true };

    /// <summary>The sun stands behind the hero, a little to the right; what is written lies on the left.</summary>
    private const float Place = 0.62f;

    /// <summary>
    /// The number after the inks is the seed, different for each hero. Hero and sun both use Place
    /// by default, which puts the sun behind him; Beowulf alone passes another place for it, 0.84.
    /// </summary>
    private static readonly IReadOnlyList<(string Word, Print Print)> All =
    [
        ("sinbad", At(Skies.Rays, Lands.Sea, new(0x123A52, 0x2F7F86, 0xF6DDA8, 0xF0722E), 1)
            .Hero("Sinbad", Place, 0.5f, 2.3f, usual => usual with { HeadTurn = -0.3f }).Front(2, 0.14f)),
        ("alice", At(Skies.Swirl, Lands.Meadow, new(0x24406E, 0x5B99CF, 0xF4E3B4, 0xF6C8D0), 2)
            .Hero("Alice", Place, 0.5f, 2.2f, usual => usual with { HeadTurn = -0.25f, Mood = Mood.Glad })),
        ("medusa", At(Skies.Rays, Lands.Ruins, new(0x1B3A36, 0x4F7F62, 0xD3DE98, 0xF3D27A), 3)
            .Hero("Medusa", Place, 0.52f, 2.4f, usual => usual with { HeadTurn = -0.2f })),
        ("kingarthur", At(Skies.Rays, Lands.Castle, new(0x2A2140, 0x9A3B38, 0xF4B878, 0xFFE9B8), 4)
            .Hero("KingArthur", Place, 0.52f, 2.2f)),
        // The lightning strikes beside him.
        ("beowulf", At(Skies.Storm, Lands.Mountains, new(0x1A3438, 0x3E7A78, 0xE0D2A0, 0xF2A65A), 5, 0.84f)
            .Hero("Beowulf", Place, 0.52f, 2.3f, usual => usual with { Mood = Mood.Angry })),
        ("littlered", At(Skies.Rays, Lands.Forest, new(0x16302C, 0x3F6A4C, 0xDDE0A6, 0xF5E3B0), 6)
            .Hero("LittleRed", Place, 0.54f, 2.3f, usual => usual with { HeadTurn = -0.3f })),
        ("bigfoot", At(Skies.Rays, Lands.SnowyForest, new(0x3A2A3A, 0xB0623C, 0xF5CB7C, 0xFFF0C0), 7)
            .Hero("Bigfoot", Place, 0.52f, 2.5f)),
        ("robinhood", At(Skies.Burst, Lands.Trunks, new(0x143420, 0x3F7F3E, 0xE8DC96, 0xF9EFB4), 8)
            .Hero("RobinHood", Place, 0.52f, 2.3f, usual => usual with { HeadTurn = -0.25f })),
        ("sherlockholmes", At(Skies.Clouds, Lands.City, new(0x2E2A34, 0x7E6A48, 0xEAD49A, 0xFBEFC4), 9)
            .Hero("SherlockHolmes", Place, 0.5f, 2.2f, turn: 0.35f, light: View.FromFront, skinShade: 0.45f)),
        ("dracula", At(Skies.Night, Lands.Castle, new(0x1A1526, 0x62222E, 0xD2545A, 0xF4E2BC), 10)
            .Hero("Dracula", Place, 0.5f, 2.2f)),
        ("jekyllhyde", At(Skies.Swirl, Lands.City, new(0x16262A, 0x3C6A50, 0xBFE08A, 0xE6F5B8), 11)
            .Hero("JekyllHyde", Place, 0.54f, 2.3f)),
        ("invisibleman", At(Skies.Rings, Lands.City, new(0x1D3444, 0x4F8299, 0xCDE8EC, 0xF3F0DC), 12)
            .Hero("InvisibleMan", Place, 0.52f, 2.2f)),
    ];

    /// <summary>
    /// Throws when no hero has this word; the match is exact, in small letters as above.
    /// </summary>
    public static Print Get(string word) => All.First(hero => hero.Word == word).Print;

    public static void Build(ContentOutput output)
    {
        foreach (var (word, print) in All)
        {
            // Disposed at the end of each round, so that only one of the large pictures is held at
            // a time.
            using var picture = print.Pull(Width, Height);
            output.SaveJpeg($"atlases/{Atlas}/{GetName(word)}.jpg", picture, quality: 80);
        }

        // Lists the names without folder or ending, in the order of All.
        output.Save($"atlases/{Atlas}.json",
            JsonSerializer.SerializeToUtf8Bytes(new { singles = All.Select(hero => GetName(hero.Word)) }, Json));
    }

    private static string GetName(string word) => $"hero_menu_background_{word}_0";

    /// <summary>
    /// sunX is a share of the width of the picture; it is turned into heights and then into a share
    /// of the stage: 0.62 * 1600 / 900 is about 1.10, divided by Stage.Width. The order of the
    /// factors matters, as Width / Height alone would be a division of whole numbers and give 1.
    /// </summary>
    private static Print At(SkyPrinter sky, LandPrinter land, Inks inks, int seed, float sunX = Place) =>
        new(new(sky, land, inks) { Seed = seed, SunX = sunX * Width / Height / Stage.Width, SunY = 0.42f, SunRadius = 0.3f, Rays = 64 });
}
