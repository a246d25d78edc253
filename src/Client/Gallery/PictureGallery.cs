/*
 * Lays out one sample line for each pair of five fonts and three sizes, with bold, italic,
 * coloured and non-Latin text, on a panel that fills the canvas.
 */
namespace Client.Gallery;

/// <summary>Texts, images, masks, layouts and a small world.</summary>
internal static class PictureGallery
{
    public static void Build()
    {
        SceneObject.New("Canvas", null, canvas =>
        {
            // Matching by height keeps the canvas 1080 high, so the panel has 1000 for its rows.
            canvas.Add<Canvas>(c => (c.ReferenceResolution, c.Match) = (new Vector2(1920, 1080), 1));
            SceneObject.New("Panel", canvas, o =>
            {
                o.Rect!.Stretch(40, 40, 40, 40);
                o.Add<Image>(i => i.Color = Color.Hex("2A3C48"));
                // Counts rows across both loops.
                var n = 0;
                foreach (var font in new[] { "Title", "Text", "Label", "Capitals", "Digits" })
                    foreach (var size in new[] { 18f, 24f, 40f })
                        SceneObject.New(font + size, o, t =>
                        {
                            t.Rect!.AnchorMin = new Vector2(0, 1); t.Rect.AnchorMax = Vector2.One; t.Rect.Pivot = new Vector2(0, 1);
                            // Rows are 60 high and 62 apart; the fifteenth ends at -80 - 14 * 62 =
                            // -948, still inside the panel.
                            t.Rect.OffsetMin = new Vector2(20, -80 - n * 62); t.Rect.OffsetMax = new Vector2(-20, -20 - n * 62); n++;
                            t.Add<Label>(l => (l.Text, l.Font, l.Size, l.Color) = ("The <b>quick</b> brown <i>fox</i> 0123456789 AVATAR Жизнь Ωμέγα 漢字かな 한글 简体 <color=#F7E623>繁體</color>", Resources.Font(font), size, Color.Hex("FFF4DB")));
                        });
            });
        });
    }
}
