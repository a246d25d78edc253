/*
 * Turns an authored board into its printed ground and the list of pieces that stand on it. The
 * constructor plans the map, picks the land, forms the coast and places the scenery, each step
 * using the ones before. Paint then works in layers: the ground, the paths, ornaments and discs,
 * the shadows, and last the frame. Drawing is done in map units with the origin in the middle of
 * the map. Scenery feeds both the shadows and the meshes handed to callers, so the two agree.
 */
using static ContentBuilder.Paints;
using static ContentBuilder.Pixels;

namespace ContentBuilder;

/// <summary>The finished map of a board: the ground with paths, discs, frame and the shadows of everything that stands on it.</summary>
public sealed class BoardMap
{
    private static readonly Vector3 ShadowColor = Rgb(0x180C1E);

    private readonly MapPlan _plan;
    private readonly Land _land;
    private readonly Coast _coast;

    public BoardMap(BoardAuthoring board)
    {
        _plan = new MapPlan(board);
        _land = Land.Of(_plan.Land.Kind);
        _coast = new Coast(_plan, _land.Coast);
        Scenery = new SceneryPlacer(_plan, _land, _coast).Place();
    }

    /// <summary>Everything that stands on the map, landmarks first.</summary>
    public IReadOnlyList<LandmarkRecord> Scenery { get; }

    /// <summary>
    /// Scales, then turns from degrees, then moves; with these matrices the left one acts first, so
    /// moving earlier would swing a piece around the middle of the map. Its z is the y of the flat
    /// map.
    /// </summary>
    public IReadOnlyList<PlacedMesh> PlaceMeshes() => [.. Scenery.Select(piece => new PlacedMesh(
        SceneryTable.GetMesh(piece.Model),
        Matrix4x4.CreateScale(piece.Scale) * Matrix4x4.CreateRotationY(piece.Turn * MathF.PI / 180)
            * Matrix4x4.CreateTranslation(piece.X, 0, piece.Z)))];

    /// <summary>
    /// The caller owns the bitmap and disposes it. The scale comes from the width alone, so the
    /// height must keep the proportions of the map.
    /// </summary>
    public SKBitmap Paint(int width, int height)
    {
        var pixelsPerUnit = width / MapPlan.Width;
        var picture = new GroundPrinter(_plan, _land, _coast, pixelsPerUnit).Print(width, height);
        using (var canvas = new SKCanvas(picture))
        {
            canvas.Scale(pixelsPerUnit);
            canvas.Translate(MapPlan.Width / 2, MapPlan.Height / 2);
            DrawPaths(canvas);
            DrawOrnaments(canvas);
            // Discs come after the paths, whose ends they cover, and are painted at the size in
            // pixels that they will have on the map.
            DrawDiscs(canvas, (int)(DiscPainter.Width * pixelsPerUnit));
        }

        // Shadows fall on everything drawn so far. The frame follows on a second canvas so that it
        // stays unshaded.
        var shadows = new ShadowMap(PlaceMeshes());
        picture.Paint((x, y, color) =>
        {
            // Takes the middle of the pixel back into map units, the reverse of the scale and
            // shift given to the canvas.
            var shade = shadows.At(new Vector2(x + 0.5f, y + 0.5f) / pixelsPerUnit - new Vector2(MapPlan.Width, MapPlan.Height) / 2);
            return Vector4.Lerp(color, new Vector4(ShadowColor, 1), shade * 0.62f);
        });
        using (var canvas = new SKCanvas(picture))
        {
            canvas.Scale(pixelsPerUnit);
            canvas.Translate(MapPlan.Width / 2, MapPlan.Height / 2);
            DrawFrame(canvas);
        }

        return picture;
    }

    private void DrawPaths(SKCanvas canvas)
    {
        foreach (var (from, to, _) in _plan.Lines)
        {
            // Slightly bowed, each in its own way.
            var across = Vector2.Normalize(new(from.Y - to.Y, to.X - from.X));
            // The bend is drawn from the ends of the path, so a path keeps its shape from one
            // build to the next. The ends must differ, or the normal cannot be computed.
            var middle = (from + to) / 2 + across * 0.5f * (Noise.Cell((int)(from.X * 10), (int)(to.Y * 10), 111) - 0.5f);
            using var path = new SKPath();
            path.MoveTo(from.X, from.Y);
            path.QuadTo(middle.X, middle.Y, to.X, to.Y);
            canvas.DrawPath(path, Line(Ink, 0.42f, 0.9f));
            // Leaves 0.06 of the wider ink stroke showing on each side.
            canvas.DrawPath(path, Line(0xF7EACB, 0.30f));
            using var dashes = Line(0xB98F5C, 0.09f, 0.9f);
            dashes.PathEffect = SKPathEffect.CreateDash([0.16f, 0.26f], 0);
            canvas.DrawPath(path, dashes);
        }
    }

    private void DrawOrnaments(SKCanvas canvas)
    {
        // Pairs places with ornaments in order; Zip leaves out whatever has no partner.
        foreach (var (place, ornament) in Land.OrnamentPlaces.Zip(_land.Ornaments))
        {
            // The same shape in ink, a little lower and to the right, lies under the colored one
            // as its shadow.
            Draw(new Vector2(0.05f, 0.07f), Fill(Ink, 0.55f));
            Draw(Vector2.Zero, Fill(ornament.Color, 0.92f));

            void Draw(Vector2 shift, SKPaint paint)
            {
                canvas.Save();
                canvas.Translate(place.X + shift.X, place.Y + shift.Y);
                // Icons are drawn in a square of 512, which is first centered and then brought to
                // the ornament's size; a negative x scale mirrors it about its own middle.
                canvas.Scale((ornament.IsMirrored ? -1 : 1) * ornament.Size / 512, ornament.Size / 512);
                canvas.Translate(-256, -256);
                canvas.DrawPath(Icons.Outline(ornament.Icon), paint);
                canvas.Restore();
            }
        }
    }

    private void DrawDiscs(SKCanvas canvas, int size)
    {
        for (var i = 0; i < _plan.Spaces.Count; i++)
        {
            var (place, zones, start) = _plan.Spaces[i];
            using var disc = DiscPainter.Paint([.. zones.Select(zone => _plan.Zones[zone])], size, i);
            canvas.DrawBitmap(disc,
                SKRect.Create(place.X - DiscPainter.Width / 2, place.Y - DiscPainter.Width / 2, DiscPainter.Width, DiscPainter.Width));
            if (start is not null)
                DrawStart(canvas, place, start.ViewIndex);
        }
    }

    /// <summary>A small shield with the number of the starting place on the near rim of the disc, where no piece hides it.</summary>
    private static void DrawStart(SKCanvas canvas, Vector2 place, int number)
    {
        const float half = 0.27f;
        float x = place.X, y = place.Y + DiscPainter.Width * 0.43f;
        using var shield = new SKPath();
        shield.MoveTo(x - half, y - half);
        shield.LineTo(x + half, y - half);
        shield.LineTo(x + half, y + half * 0.2f);
        shield.QuadTo(x + half * 0.8f, y + half * 0.9f, x, y + half * 1.3f);
        shield.QuadTo(x - half * 0.8f, y + half * 0.9f, x - half, y + half * 0.2f);
        shield.Close();
        canvas.DrawPath(shield, Line(Ink, 0.13f));
        canvas.DrawPath(shield, Fill(Cream));

        // Letters are measured in whole pixels, so they are drawn large and made smaller.
        const float scale = 0.01f;
        canvas.Save();
        canvas.Translate(x, y + 0.02f);
        canvas.Scale(scale);
        // Size 46 here comes out as 0.46 map units.
        using var font = Lettering.Digits(0.46f / scale);
        font.MeasureText($"{number}", out var box);
        // Centers the measured ink of the digits, not their baseline, on the shield.
        canvas.DrawText($"{number}", -box.MidX, -box.MidY, font, Fill(Ink));
        canvas.Restore();
    }

    /// <summary>Two lines of ink with measuring bars between them.</summary>
    private void DrawFrame(SKCanvas canvas)
    {
        var edge = new SKRect(-MapPlan.Width / 2, -MapPlan.Height / 2, MapPlan.Width / 2, MapPlan.Height / 2);
        canvas.DrawRect(edge.Inset(0.14f), Line(Paper, 0.30f));
        var bars = edge.Inset(0.55f);
        canvas.DrawRect(bars, Line(Paper, 0.34f));
        // The band is 0.34 wide, so 0.17 either way puts the ink lines on its two edges.
        canvas.DrawRect(bars.Inset(-0.17f), Line(Ink, 0.05f));
        canvas.DrawRect(bars.Inset(0.17f), Line(Ink, 0.05f));
        using var dashes = Line(_land.Accent, 0.15f);
        // Butt ends keep bars and gaps both at 0.9; round ones would add 0.15 to each bar and take
        // it from the gap.
        dashes.StrokeCap = SKStrokeCap.Butt;
        dashes.PathEffect = SKPathEffect.CreateDash([0.9f, 0.9f], 0);
        canvas.DrawRect(bars, dashes);
    }
}
