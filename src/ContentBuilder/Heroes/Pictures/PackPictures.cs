/*
 * Paints a JPEG for each pack of a hero, a map or skins, and separately the small atlas of chapter
 * signs. Build picks the painter: the printed background of a hero, the picture of a map, or a row
 * of heroes in one skin. Its local Add gives the painter a fresh canvas and saves the result under
 * the name of the pack, so a pack added twice goes to the same path. The pictures of the maps are
 * read back from the output and must be there before Build runs.
 */
using static ContentBuilder.Paints;

namespace ContentBuilder;

/// <summary>What is in a pack, and the atlas "Tutorial": the sign of a finished chapter.</summary>
public static class PackPictures
{
    private const int Width = 480, Height = 270;

    private static readonly string[] FirstHeroes = ["medusa", "kingarthur", "sinbad", "alice", "littlered", "beowulf"];
    private static readonly string[] LaterHeroes = ["bigfoot", "robinhood", "sherlockholmes", "dracula", "jekyllhyde", "invisibleman"];

    public static void Build(ContentOutput output)
    {
        foreach (var hero in HeroCast.All)
        {
            // The word of a hero is matched with the names of the packs regardless of case; a hero
            // without such a pack is passed over.
            if (Enum.TryParse<SkirmoraDLC>(hero.Word, true, out var pack))
                Add(pack, c => DrawPrint(c, HeroBackgrounds.Get(hero.Word)));
        }

        foreach (var (map, pack, _) in ContentCatalogue.Maps.Where(map => map.DLC != SkirmoraDLC.BaseGame))
        {
            Add(pack, c =>
            {
                using var picture = output.ReadPicture($"atlases/Maps/{map}.jpg");
                using var small = picture.Scaled(Width, Width * picture.Height / picture.Width);
                // A map is as wide as the picture and centred in height: 1600 by 1200 becomes 480
                // by 360, drawn at -45, which cuts 45 pixels at the top and at the bottom.
                c.DrawBitmap(small, 0, (Height - small.Height) / 2f);
            });
        }

        Add(SkirmoraDLC.BaseGame,
            c => DrawRow(c, ["sinbad", "alice", "medusa", "kingarthur"], SkinType.Basic, 0x123A52, 0x2F7F86, 0xF6DDA8));
        Add(SkirmoraDLC.SkinsEarlyAccessBundle1, c => DrawRow(c, FirstHeroes, SkinType.EarlyAccessSpecial, 0x2A1C10, 0x8A5A1E, 0xFFE2A0));
        Add(SkirmoraDLC.SkinsEarlyAccessBundle2, c => DrawRow(c, LaterHeroes, SkinType.EarlyAccessSpecial, 0x2A1C10, 0x8A5A1E, 0xFFE2A0));
        Add(SkirmoraDLC.Skins80sBundle1, c => DrawRow(c, FirstHeroes, SkinType.Eighties, 0x1C1048, 0xC8288E, 0x7FF0F6));
        Add(SkirmoraDLC.Skins80sBundle2, c => DrawRow(c, LaterHeroes, SkinType.Eighties, 0x1C1048, 0xC8288E, 0x7FF0F6));

        // No page of the game shows them.
        void Add(SkirmoraDLC pack, Action<SKCanvas> paint)
        {
            using var picture = Pixels.NewPicture(Width, Height);
            using var canvas = new SKCanvas(picture);
            paint(canvas);
            output.SaveJpeg($"../src/Spare/Menus/Collection/Packs/{pack}.jpg", picture, quality: 88);
        }
    }

    private static void DrawPrint(SKCanvas c, Print print)
    {
        using var picture = print.Pull(Width, Height);
        c.DrawBitmap(picture, 0, 0);
    }

    private static void DrawRow(SKCanvas c, string[] heroes, SkinType skin, uint dark, uint color, uint light)
    {
        using var ground = Rays.Print(Width, Height, new(0.5f, 0.62f), 0.16f, dark, color, light, 4, 60);
        c.DrawBitmap(ground, 0, 0);
        c.DrawRect(0, 226, Width, 44, Fill(dark));
        c.DrawLine(0, 226, Width, 226, Line(Ink, 4));
        // From the outside in, so that the inner heroes overlap the outer ones. Four heroes stand
        // 440 / 4 = 110 pixels apart, at 75, 185, 295 and 405, the outer two 6 pixels higher than
        // the inner.
        foreach (var i in Enumerable.Range(0, heroes.Length).OrderByDescending(i => MathF.Abs(i - (heroes.Length - 1) / 2f)))
        {
            var away = i - (heroes.Length - 1) / 2f;
            // The spelling must match exactly, case included: First throws if no hero has the
            // word.
            var hero = HeroCast.All.First(hero => hero.Word == heroes[i]).Design;
            HeroPainter.Draw(c, HeroPainter.GetMesh(hero, skin), new(Width / 2f + away * 440 / heroes.Length, 258 - MathF.Abs(away) * 6),
                Body.Ground, 72, away * -0.12f);
        }
    }

    public static void BuildTutorial(ContentOutput output)
    {
        var atlas = new AtlasWriter();
        (string Emblem, uint Color)[] chapters =
            [("open-book", 0x3A6B97), ("walking-boot", 0x5C8E34), ("crossed-swords", 0xC82C33), ("scroll-quill", 0xC98F3A)];
        for (var i = 0; i < chapters.Length; i++)
        {
            var (emblem, color) = chapters[i];
            // The place in the list becomes the number in the name, from ic_chapter_0 on, so the
            // order of the chapters matters.
            atlas.Add($"ic_chapter_{i}", 128, 128, c => Counters.Draw(c, 128, emblem, color, true, rim: Counters.Gold));
        }

        atlas.Save(output, "Tutorial", 512);
    }
}
