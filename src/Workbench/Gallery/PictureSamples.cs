/*
 * Builds a panel with one column of samples, each row showing another way to draw an image:
 * masked, wiped, filled, mirrored, turned, outlined or nested in layouts. Build lists the rows
 * from top to bottom, and most samples stack their pictures by the order of creation, the later
 * ones on top. Rounds and Bars share the Fill helper.
 */
namespace Workbench;

/// <summary>Images cut, filled, tiled and mirrored, three kinds of mask, and rows within columns.</summary>
internal static class PictureSamples
{
    public static SceneObject Build(SceneObject canvas) => Ui.Panel(canvas, "Samples", panel =>
    {
        var column = Ui.Column(panel, "Rows", rows =>
        {
            Ui.Row(rows, "Portraits", Portraits, 10);
            Wipe(rows);
            Ui.Row(rows, "Rounds", Rounds, 10);
            Bars(rows);
            Ui.Row(rows, "Health", Health, 14);
            Ui.Row(rows, "Cards", Cards, 10);
        }, 18, 22);
        column.Rect!.Stretch();
    });

    private static void Portraits(SceneObject row)
    {
        Portrait(row, "crossed-swords", "C82C33", "F0722E");
        Portrait(row, "crown", "3A6B97", "F4B878");
        Portrait(row, "feather", "71A92D", "D3DE98");
    }

    /// <summary>
    /// Edge and band reach 8 beyond the 90 wide box on each side. The hole is inset by 12, which
    /// leaves 66, so the icon of 76 is too large for it and shows the cut of the mask. The mask
    /// takes its shape from the disc on its own object and cuts the children, so the icon must stay
    /// inside the hole.
    /// </summary>
    private static void Portrait(SceneObject row, string icon, string ring, string sky) => SceneObject.New("Portrait " + icon, row, o =>
    {
        o.Size(90, 90);
        Ui.Picture(o, "Edge", "medal", Color.White).Stretch(-8);
        Ui.Picture(o, "Band", "medal-ring", Color.Hex(ring)).Stretch(-8);
        SceneObject.New("Hole", o, hole =>
        {
            hole.Rect!.Stretch(12, 12, 12, 12);
            hole.Add<Image>(i =>
            {
                i.Sprite = Theme.Sprite("disc");
                i.Color = Color.Hex(sky);
            });
            hole.Add<ShapeMask>();
            var picture = Ui.Icon(hole, icon, 76, Theme.Ink);
            picture.Rect!.AnchoredPosition = new Vector2(0, -8);
        });
    });

    // A text that fades out towards the right.
    private static void Wipe(SceneObject column) => SceneObject.New("Wipe", column, o =>
    {
        // Only the height is given; -1 leaves the width to the column.
        o.Size(-1, 44);
        o.Add<WipeMask>(w =>
        {
            w.Edge = 10;
            w.Softness = 130;
        });
        var text = Ui.Text(o, "Text", "Wiped from the left", 34, "Title");
        text.Rect!.Stretch();
    });

    private static void Rounds(SceneObject row)
    {
        foreach (var (fill, color) in new[] { (0.25f, Theme.Rust), (0.6f, Theme.Chosen), (0.9f, Theme.Reachable) })
        {
            SceneObject.New("Round " + fill, row, o =>
            {
                o.Size(44, 44);
                Ui.Picture(o, "Back", "disc", Theme.FrameGrey);
                // The inset of 4 leaves a disc of 36 on the one of 44, so the grey back stays
                // visible as a rim and in the part that isn't filled.
                Ui.Picture(o, "Part", "disc", color).Stretch(4).Fill(FillKind.Round, fill);
            });
        }

        Ui.Icon(row, "walking-boot", 40);
        Ui.Icon(row, "walking-boot", 40).Mirror = Mirror.X;
        Ui.Icon(row, "walking-boot", 40).Rect!.LocalAngles = new Vector3(0, 0, 30);
    }

    private static void Bars(SceneObject column) => SceneObject.New("Bars", column, o =>
    {
        o.Size(-1, 52);
        for (var i = 0; i < 3; i++)
        {
            // The three bars are filled to 0.5, 0.75 and 1.
            var bar = Ui.Picture(o, "Bar " + i, "rail-fill", new[] { Theme.Rust, Theme.BrightOlive, Theme.Scheme }[i])
                .Fill(FillKind.Horizontal, 0.5f + i * 0.25f);
            // Both anchors sit on the upper edge, so the offsets count downwards from it. Each bar
            // is 14 high with a gap of 5: they cover 0 to 14, 19 to 33 and 38 to 52, and the last
            // ends exactly at the height of 52 set above. Another bar or a thicker one needs a
            // larger height.
            bar.Rect!.AnchorMin = new Vector2(0, 1);
            bar.Rect.AnchorMax = Vector2.One;
            bar.Rect.OffsetMin = new Vector2(0, -14 - i * 19);
            bar.Rect.OffsetMax = new Vector2(0, -i * 19);
        }
    });

    private static void Health(SceneObject row)
    {
        foreach (var (number, color) in new[] { ("13", Theme.Rust), ("11", Theme.Olive), ("5", Theme.Defence), ("1", Theme.Versatile) })
        {
            SceneObject.New("Health " + number, row, o =>
            {
                o.Size(60, 70);
                Ui.Picture(o, "Edge", "shield", Color.White);
                Ui.Picture(o, "Face", "shield-face", color);
                var digits = Ui.Text(o, "Number", number, 30, "Digits", Color.White, Align.MiddleCentre);
                digits.AlignByGeometry = true;
                digits.Rect!.Stretch(0, 4);
                digits.Object.Add<Outline>(e =>
                {
                    e.Color = Theme.Ink;
                    e.Distance = new Vector2(2);
                });
            });
        }
    }

    /// <summary>
    /// Sets the kind along with the amount, since the amount matters only to a filled image, and
    /// returns the same image so that calls can be chained. The amount is a share from 0 to 1.
    /// </summary>
    private static Image Fill(this Image image, FillKind kind, float fill)
    {
        image.Kind = ImageKind.Filled;
        image.FillKind = kind;
        image.Fill = fill;
        return image;
    }

    // Rows within columns within a row; the titles find their size.
    private static void Cards(SceneObject row)
    {
        // One short and one very long title, so that both directions of the fitting can be seen.
        foreach (var (title, number, color) in new[] { ("Attack", "4", Theme.Attack),
            ("A very long title that shrinks", "12", Theme.Versatile) })
        {
            SceneObject.New(title, row, card =>
            {
                card.Size(100, 190, 1);
                Ui.Picture(card, "Plate", "plate", color);
                var rows = Ui.Column(card, "Rows", column =>
                {
                    var head = Ui.Text(column, "Title", title, 20, "Title", align: Align.MiddleCentre);
                    // The size of 20 given above is only a start: the title may grow to 30 or
                    // shrink to 12. Its height is fixed at 64, so the value below stays at the
                    // same place on both cards.
                    head.BestFit = true;
                    head.BestFitMin = 12;
                    head.BestFitMax = 30;
                    head.Object.Size(-1, 64);
                    Ui.Row(column, "Value", value =>
                    {
                        Ui.Icon(value, "shield", 34);
                        Ui.Text(value, "Number", number, 40, "Digits").Object.Add<Outline>(o =>
                        {
                            o.Color = Theme.Ink;
                            o.Distance = new Vector2(2);
                        });
                    }, 8, Align.MiddleCentre);
                }, 6, 10);
                rows.Rect!.Stretch();
                rows.Get<LinearGroup>()!.Align = Align.MiddleCentre;
            });
        }
    }
}
