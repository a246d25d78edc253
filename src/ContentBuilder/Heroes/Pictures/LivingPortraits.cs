namespace ContentBuilder;

/// <summary>
/// A hero's own portrait as a strip of round pictures: the empty ground, then the hero as he usually is, with his eyes shut, hurt, and
/// using his ability.
/// </summary>
public static class LivingPortraits
{
    private const int Size = 200;

    public static void Build(HeroCast hero, ContentOutput output) =>
        Save(hero, hero.Word, HeroPainter.GetMesh(hero.Design), pose => HeroPainter.GetMesh(hero.Design, pose), output);

    public static void Save(HeroCast hero, string name, Engine.Mesh usual, Sculptor sculpt, ContentOutput output)
    {
        using var strip = Pixels.NewPicture(5 * Size, Size);
        using var canvas = new SKCanvas(strip);
        Draw(0, c => HeroPictures.DrawGround(c, hero, Size, Size));
        Draw(1, c => DrawHero(c, usual));
        Draw(2, c => DrawHero(c, sculpt(pose => pose with { Mood = Mood.Blinking })));
        Draw(3, c => DrawHero(c, sculpt(pose => pose with
        {
            Mood = Mood.Afraid,
            HeadTilt = pose.HeadTilt + 0.22f,
            HeadNod = 0.12f,
            Sway = pose.Sway + 0.12f,
        })));
        Draw(4, c => DrawHero(c, sculpt(pose => pose with
        {
            Right = pose.Right with { At = new(0.62f, 2.0f, 0.34f), Direction = new(0.15f, 1, 0) },
            HeadTilt = -0.08f,
            HeadNod = -0.08f,
            Mood = Mood.Glad,
        })));
        output.Save($"Pictures/Portraits/{name}.png", PalettePng.Encode(strip));

        void Draw(int place, Action<SKCanvas> draw)
        {
            canvas.Save();
            canvas.Translate(place * Size, 0);
            using var circle = new SKPath();
            circle.AddCircle(Size / 2, Size / 2, Size / 2 - 1);
            canvas.ClipPath(circle, SKClipOperation.Intersect, true);
            draw(canvas);
            canvas.Restore();
        }
    }

    // As in the still portrait, so that one can take the place of the other.
    private static void DrawHero(SKCanvas c, Engine.Mesh mesh) =>
        HeroPainter.Draw(c, mesh, new(100, 112), 1.97f, 122, 0.25f);
}
