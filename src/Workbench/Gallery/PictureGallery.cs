namespace Workbench;

/// <summary>Texts, images, masks, layouts and a small world, in the right half of the screen.</summary>
internal static class PictureGallery
{
    public static void Build()
    {
        SmallWorld.Build();
        Ui.Canvas("Pictures", 0, canvas =>
        {
            var title = Ui.Text(canvas, "Title", "The Carver's Gallery", 56, "Title", align: Align.UpperLeft);
            title.Object.Add<Shadow>(s =>
            {
                s.Color = Theme.Rust;
                s.Distance = new Vector2(3, -3);
            });
            At(title.Object, 972, 24, 500, 90);
            At(ScriptTexts.Build(canvas), 966, 408, 580, 648);
            At(PictureSamples.Build(canvas), 1562, 408, 334, 648);
        });
    }

    /// <summary>Places by the upper-left corner and the size, counted from the upper-left corner of a canvas 1920 wide.</summary>
    private static void At(SceneObject o, float x, float y, float width, float height)
    {
        var rect = o.Rect!;
        rect.AnchorMin = rect.AnchorMax = rect.Pivot = new Vector2(0, 1);
        rect.AnchoredPosition = new Vector2(x, -y);
        rect.SizeDelta = new Vector2(width, height);
    }
}
