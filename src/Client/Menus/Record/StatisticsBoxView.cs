/*
 * Stacks three discs to make a ring: the track, the share filled round it, and a smaller one on
 * top that hides their middle.
 */
namespace Client;

/// <summary>A win rate in a ring, over the numbers of wins and games.</summary>
internal static class StatisticsBoxView
{
    public static void Build(SceneObject row, string head, Score score) => SceneObject.New("Rate", row, box =>
    {
        box.Size(200, 276);
        Ui.Text(box, head, TextStyle.SmallButton).At(100, 16, 200, 30);
        var track = Ui.Picture(box, "Track", "disc-large", Theme.OptionGround).At(100, 120, 168, 168).Object;
        var share = Ui.Picture(track, "Share", "disc-large", Theme.BrightOlive);
        share.Kind = ImageKind.Filled;
        share.FillKind = FillKind.Round;
        // Takes the same whole percent as the text, so both agree: 2 wins of 3 fill 0.66.
        share.Fill = score.Percent / 100f;
        // Must come after the share to cover it; the inset of 13 is the ring's width.
        Ui.Picture(track, "Middle", "disc-large", Color.Hex("071C28")).Stretch(13);
        Ui.Text(track, score.RateText, TextStyle.Digits with { Size = 38 }).Pin(width: 126, height: 50, y: 12);
        Ui.Text(track, "LKey_Win Rate", TextStyle.Caption.Centred with { OneLine = true }).Pin(width: 120, height: 28, y: -28);
        Ui.Text(box, $"{score.WinsText}\n{score.GamesText}", TextStyle.Fact.Centred).At(100, 240, 200, 60);
    });
}
