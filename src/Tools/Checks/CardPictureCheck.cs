/*
 * Builds the picture name of each card from its deck and card id and looks for it in the atlas
 * table and as a file.
 */
namespace Tools;

/// <summary>Every card has its picture, and the atlas knows it.</summary>
public sealed class CardPictureCheck : IContentCheck
{
    private const string Table = "atlases/Cards.json";

    public void Check(ContentReport report)
    {
        // The table is searched as plain text. Without the file the text is empty, so each card is
        // then reported.
        var known = report.Content.Exists(Table) ? report.Content.ReadText(Table) : "";
        foreach (var hero in EnumsLogic.GetAllPlayerCharacterTypes())
        {
            foreach (var id in CardTextCheck.FindCardIds(report.Content, hero))
            {
                var picture = $"card_artwork_{hero.ToDeckID()}_{id:00}";
                // The quotes on both sides demand the whole name, so a longer name that merely
                // contains it doesn't count.
                if (!known.Contains($"\"{picture}\"") || !report.Content.Exists($"atlases/Cards/{picture}.jpg"))
                    report.Fault(Table, picture, "the card has no picture");
            }
        }
    }
}
