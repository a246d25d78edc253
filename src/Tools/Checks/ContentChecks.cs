/*
 * Holds the list of checks and runs them one after another on a single report, which gathers their
 * faults.
 */
namespace Tools;

/// <summary>All checks of the content, in the order in which they report.</summary>
public static class ContentChecks
{
    /// <summary>
    /// The same objects serve each run, so a check that kept state in itself would carry it into
    /// the next. Moving an entry changes the order of the faults.
    /// </summary>
    public static readonly IReadOnlyList<IContentCheck> All =
    [
        new DeckCheck(),
        new FighterCheck(),
        new CardTextCheck(),
        new CardNumberCheck(),
        new BoardCheck(),
        new LanguageCheck(),
        new NameCheck(),
        new GlyphCheck(),
        new AchievementCheck(),
        new BoardPictureCheck(),
        new CardPictureCheck(),
        new SoundCheck(),
        new TutorialCheck(),
        new CatalogueCheck(),
    ];

    public static ContentReport Run(ContentFolder content)
    {
        var report = new ContentReport(content);
        foreach (var check in All)
            check.Check(report);
        return report;
    }
}
