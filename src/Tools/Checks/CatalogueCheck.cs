/*
 * Goes through the heroes and then the boards, derives from each name the keys and paths that
 * belong to it, and reports what isn't there. The local functions at the end do the looking up;
 * they share the report and the statistics read at the start. Names are put together by pattern,
 * so renaming an enum member or a hero changes which files and texts are asked for.
 */
using Client;
using Core;

namespace Tools;

/// <summary>Every hero and every board has all that the game finds by its name.</summary>
public sealed class CatalogueCheck : IContentCheck
{
    private const string StatisticsFile = "Scriptables/Statistics/StatisticsCollection.json";

    public void Check(ContentReport report)
    {
        var statistics = report.Read(StatisticsFile, report.Content.ReadJson<StatisticStruct[]>) ?? [];
        foreach (var hero in EnumsLogic.GetAllPlayerCharacterTypes())
        {
            var name = EnumsLogic.GetPlayerCharacterTypeAsHeroNameString(hero);
            // Pictures and sprites use the name in lower case, while models and text keys keep it
            // as it is.
            var word = name.ToLowerInvariant();
            if (HeroTable.Find(hero) is null)
                report.Fault(nameof(HeroTable), name, "the hero has no line");
            // The statistic is known only through the hero's looks, so without them there is none
            // to test.
            if (HeroLooks.Find(hero) is not { } look)
                report.Fault(nameof(HeroLooks), name, "the hero has no line");
            else
                NeedStatistic(look.WonStatistic, "_WON_AS_", name);

            NeedTexts($"LKey_HeroName_{name}", $"LKey_Special_{name}");
            // Sidekicks are optional: a hero without them, or without a line in the table, needs
            // no text here.
            if (HeroTable.Find(hero)?.Sidekicks is { } sidekicks)
                NeedTexts($"LKey_Sidekick_{sidekicks.Name}");
            NeedFiles(
                [
                    .. (hero == PlayerCharacterType.JekyllHydePlayer ? (string[])["Jekyll", "Hyde"] : [name])
                        .Select(form => $"Prefabs/Models/Basic/{form} Model.mesh"),
                    $"Prefabs/Models/Grounds/{name} Ground.mesh",
                    $"Pictures/Endings/hero_victory_{word}.png",
                    $"Pictures/Endings/hero_victory_{word}_2.png",
                    $"Pictures/Figures/{word}_1.png",
                    .. new[] { HeroVoices.StartOfTurn(hero), HeroVoices.Victory(hero), HeroVoices.Death(hero) }
                        .Select(voice => $"Sounds/Effects/{voice}.ogg"),
                ]);
            NeedSprites(("Heroes", $"hero_avatar_{word}"), ("HeroAddons", $"cardback_{word}"), ("HeroPatterns", $"panel_{word}_bg"),
                ("Hero Backgrounds Menu", $"hero_menu_background_{word}_0"));
        }

        // Starts from the enum and not from the catalogue, because a board that the catalogue
        // lacks could not be noticed by walking the catalogue.
        foreach (var map in Enum.GetValues<MapType>().Where(map => map != MapType.Invalid))
        {
            if (ContentCatalogue.Maps.All(data => data.MapType != map))
                report.Fault(nameof(ContentCatalogue), $"{map}", "the board has no line");
            NeedStatistic(StatsHelper.GetBattlesAtMapStatIDByMapType(map), "_GAMES_AT_MAP_", $"{map}");
            NeedTexts($"LKey_MapName_{map}");
            NeedFiles($"atlases/Maps/{map}.jpg");
            NeedSprites(("UI", $"map_thumbnail_{map}".ToLowerInvariant()));
        }

        void NeedStatistic(int place, string part, string of)
        {
            // The place is an index into the collection. One beyond its end gives null, and
            // comparing with != true makes that a fault, just like a key of the wrong kind. This
            // catches statistics that have shifted against the numbers in the code.
            if (statistics.ElementAtOrDefault(place)?.StatKeyName.Contains(part) != true)
                report.Fault(StatisticsFile, of, "no statistic counts its games");
        }

        void NeedTexts(params ReadOnlySpan<string> keys)
        {
            foreach (var key in keys)
                if (report.Texts.Find(key) is null)
                    report.Fault("Texts", key, "the text is missing");
        }

        void NeedFiles(params ReadOnlySpan<string> files)
        {
            foreach (var file in files)
                if (!report.Content.Exists(file))
                    report.Fault(file, "", "the file is missing");
        }

        void NeedSprites(params ReadOnlySpan<(string Atlas, string Sprite)> sprites)
        {
            foreach (var (atlas, sprite) in sprites)
            {
                var table = $"atlases/{atlas}.json";
                // The table is searched as text for an opening quote and the start of the name, so
                // a name that continues after it is accepted as well. A missing table counts as a
                // missing picture.
                if (!report.Content.Exists(table) || !report.Content.ReadText(table).Contains($"\"{sprite}"))
                    report.Fault(table, sprite, "the picture is missing");
            }
        }
    }
}
