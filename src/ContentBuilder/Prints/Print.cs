using System.Collections.Immutable;

namespace ContentBuilder;

/// <summary>Paints one layer of a print.</summary>
public delegate SKBitmap PrintLayer(int width, int height);

/// <summary>
/// A recipe for one wood engraving: a stage, and what stands on it, from back to front. X and Y are shares of the width and the height,
/// Y runs downwards; sizes are shares of the height.
/// </summary>
public sealed record Print(Stage Stage)
{
    /// <summary>The middle of a head, see <see cref="Face"/>.</summary>
    private static readonly Vector3 Head = new(0, Face.Centre, 0);

    private ImmutableArray<PrintLayer> Layers { get; init; } = [];

    /// <summary>A hero or sidekick with the head at the given place.</summary>
    /// <param name="units">Units of the figure in the height of the picture: 1.6 is a portrait, 2.3 a half figure, 3.6 all of it.</param>
    public Print Hero(
        string name, float x, float y, float units, Func<Pose, Pose>? pose = null, float turn = 0, float down = 0.03f, float roll = 0,
        Vector3? light = null, uint tint = 0, float tinted = 0, float skinShade = 1) =>
        Show(() => HeroFigures.Get(name, pose), new(Head, x, y, units)
        {
            SkinShade = skinShade,
            Turn = turn,
            Down = down,
            Roll = roll,
            Light = light ?? View.FromLeft,
            Tint = tint,
            Tinted = tinted,
        });

    /// <summary>A thing around the origin; the size is that of two units.</summary>
    public Print Thing(
        Carver thing, float x, float y, float size, float turn = 0, float down = 0.12f, float roll = 0, Vector3? light = null,
        uint tint = 0, float tinted = 0, params (int Paint, uint Color)[] paints) =>
        Show(() => Objects.Make(thing, paints), new(Vector3.Zero, x, y, 2 / size)
        {
            Turn = turn,
            Down = down,
            Roll = roll,
            Light = light ?? View.FromLeft,
            Tint = tint,
            Tinted = tinted,
        });

    /// <summary>Another print in a round or square opening: what a mirror, a glass or a photograph shows.</summary>
    public Print Inset(Print picture, float x, float y, float width, float height, float roll = 0, bool round = true) => With((w, h) =>
    {
        var layer = Pixels.NewPicture(w, h);
        using var canvas = new SKCanvas(layer);
        canvas.Translate(x * w, y * h);
        canvas.RotateRadians(roll);
        var (insetWidth, insetHeight) = ((int)(width * h), (int)(height * h));
        var opening = SKRect.Create(-insetWidth / 2f, -insetHeight / 2f, insetWidth, insetHeight);
        using var path = new SKPath();
        if (round)
            path.AddOval(opening);
        else
            path.AddRect(opening);
        canvas.Save();
        canvas.ClipPath(path, SKClipOperation.Intersect, true);
        using var inner = picture.Cut(insetWidth, insetHeight);
        canvas.DrawBitmap(inner, opening.Left, opening.Top);
        canvas.Restore();
        canvas.DrawPath(path, Paints.Line(Paints.Ink, h / 130f));
        return layer;
    });

    /// <summary>Level cuts in the ground under a thing that stands there.</summary>
    public Print Shadow(float x, float y, float width, float height = 0.08f) => With((w, h) =>
    {
        var layer = Pixels.NewPicture(w, h);
        layer.Paint((column, row, _) =>
        {
            float across = (column - x * w) / (width * h / 2), down = (row - y * h) / (height * h / 2);
            var depth = 1 - across * across - down * down;
            return depth > 0 && StageSpot.IsCut((float)row / h * 68, 0.25f + depth) ? new(StageSpot.Ink, 1) : default;
        });
        return layer;
    });

    /// <summary>The near layers of the land once more, so that the subject stands in them.</summary>
    public Print Front(int first = 2, float lower = 0) =>
        With((width, height) => (Stage with { Lower = Stage.Lower + lower }).Print(width, height, first));

    public Print Show(Func<Figure> figure, View view) => With((width, height) => Engraver.Engrave(figure(), view, width, height));

    /// <summary>Everything is cut at double size, so that the lines are smooth.</summary>
    public SKBitmap Pull(int width, int height)
    {
        using var large = Cut(width * 2, height * 2);
        var print = large.Scaled(width, height);
        Press.Pull(print, Stage.Seed);
        return print;
    }

    private SKBitmap Cut(int width, int height)
    {
        var large = Stage.Print(width, height);
        using (var canvas = new SKCanvas(large))
        {
            foreach (var layer in Layers)
            {
                using var picture = layer(width, height);
                canvas.DrawBitmap(picture, 0, 0);
            }
        }

        return large;
    }

    private Print With(PrintLayer layer) => this with { Layers = Layers.Add(layer) };
}
