/*
 * Paints the game's icon in three versions of 1024 units and scales them down to the files the
 * systems want. Build draws all three once, saves two as PNG and passes Encode to IconFile, which
 * gets a PNG for a size through it. Encode chooses the version by size, so that small icons show
 * less detail. The painters begin with plates, which leave the corners transparent, and clip what
 * follows to the inner plate.
 */
using static ContentBuilder.Paints;

namespace ContentBuilder;

/// <summary>What the system shows for the game: King Arthur under a printed sun, and in small sizes only his face or his crown.</summary>
public static class GameIcon
{
    /// <summary>
    /// Both limits are included: 24 still gets the crown, 32 to 48 the face, and 64 the king.
    /// </summary>
    private const int Size = 1024, LargestFace = 48, LargestCrown = 24;
    private const uint Sky = 0x2F6A78, Sun = 0xF8E7BE, Gold = 0xFFC93C, Brim = 0xD98A1E;

    public static void Build(ContentOutput output)
    {
        using var king = Draw(DrawKing);
        using var face = Draw(DrawFace);
        using var crown = Draw(DrawCrown);

        // For the window the system makes smaller ones of a single picture, which only the crown bears.
        Save("icon", crown, 64);
        Save("splash", king, 256);
        output.Save("Materials/icon.ico", IconFile.ForWindows([16, 20, 24, 32, 40, 48, 64, 128, 256], Encode));
        output.Save("Materials/icon.icns", IconFile.ForMacOS(Encode));

        void Save(string name, SKBitmap picture, int size)
        {
            using var scaled = picture.Scaled(size, size);
            output.SavePng($"Materials/{name}.png", scaled);
        }

        // Reads the three large pictures, which are disposed of when Build returns, so it must not
        // be called later. ToArray copies the bytes out before the encoded data is released.
        byte[] Encode(int size)
        {
            using var scaled = (size <= LargestCrown ? crown : size <= LargestFace ? face : king).Scaled(size, size);
            using var data = scaled.Encode(SKEncodedImageFormat.Png, 100);
            return data.ToArray();
        }
    }

    /// <summary>
    /// The caller owns the returned picture and must dispose of it; only the canvas is released
    /// here.
    /// </summary>
    private static SKBitmap Draw(Action<SKCanvas> draw)
    {
        var picture = Pixels.NewPicture(Size, Size);
        using var canvas = new SKCanvas(picture);
        canvas.Clear();
        draw(canvas);
        return picture;
    }

    private static void DrawKing(SKCanvas c)
    {
        // Each plate hides the middle of the last, which leaves 20 units of ink, 40 of cream and
        // 18 of ink before the picture starts at 78.
        FillPlate(c, 0, Ink);
        FillPlate(c, 20, Cream);
        FillPlate(c, 60, Ink);
        ClipToPlate(c, 78);
        using var ground = Rays.Print(Size, Size, new(0.5f, 0.46f), 0.33f, 0x0C2233, 0x23525F, Sun, 11, 40);
        c.DrawBitmap(ground, 0, 0);
        DrawHead(c, 575, 590, 0.22f);
    }

    private static void DrawFace(SKCanvas c)
    {
        DrawSky(c);
        c.DrawCircle(512, 500, 400, Fill(Sun));
        DrawHead(c, 610, 690, 0.1f);
    }

    /// <summary>On a grid of 16, so that its edges meet those of the smallest pixels.</summary>
    private static void DrawCrown(SKCanvas c)
    {
        DrawSky(c);
        // One unit is now 64 of the picture's, and exactly one pixel in the icon of 16. The
        // outline, half hidden by the gold, is therefore one pixel wide there.
        c.Scale(Size / 16f);
        using var crown = new SKPath();
        crown.AddPoly([new(3, 12.5f), new(2, 5), new(5.5f, 8), new(8, 3), new(10.5f, 8), new(14, 5), new(13, 12.5f)]);
        c.DrawPath(crown, Line(Ink, 2));
        c.DrawPath(crown, Fill(Gold));
        c.DrawRect(3, 11, 10, 1.5f, Fill(Brim));
    }

    private static void DrawSky(SKCanvas c)
    {
        FillPlate(c, 0, Ink);
        // Leaves an ink edge of 46, about one pixel in an icon of 24. The clip stays for whatever
        // the caller draws next.
        ClipToPlate(c, 46);
        c.DrawRect(0, 0, Size, Size, Fill(Sky));
    }

    private static void DrawHead(SKCanvas c, float eyes, float size, float turn)
    {
        // First throws when no hero has this word, so renaming him in the cast would stop the
        // icons.
        var king = HeroCast.All.First(hero => hero.Word == "kingarthur");
        HeroPainter.Draw(c, HeroPainter.GetMesh(king.Design), new(Size / 2f, eyes), 1.97f, size, turn);
    }

    private static void FillPlate(SKCanvas c, float inset, uint color) => c.DrawPath(GetPlate(inset), Fill(color));

    private static void ClipToPlate(SKCanvas c, float inset) => c.ClipPath(GetPlate(inset), SKClipOperation.Intersect, true);

    private static SKPath GetPlate(float inset) => Plate(new SKRect(0, 0, Size, Size).Inset(inset), 116 - 0.4f * inset);
}
