using System.Collections.Concurrent;
using Engine;

namespace ContentBuilder;

/// <summary>Gives a hero in a pose: <c>usual => usual with { Mood = Mood.Glad }</c>.</summary>
public delegate Mesh Sculptor(Func<Pose, Pose> pose);

/// <summary>Draws carved heroes into flat pictures, in the light of the board.</summary>
public static class HeroPainter
{
    private const float Cell = 0.008f, SkinCell = 0.012f, Exposure = 1.16f;

    private static readonly ConcurrentDictionary<(string Name, SkinType Skin), Mesh> Meshes = [];

    public static Mesh GetMesh(HeroDesign hero, SkinType skin = SkinType.Basic) => Meshes.GetOrAdd((hero.Name, skin), _ =>
        skin == SkinType.Basic
            ? Carve(HeroFigures.Carve(hero))
            : Mesher.Repaint(GetMesh(hero), HeroFigures.Carve(HeroSkins.Paint(hero, skin))));

    /// <summary>For a pose that is needed once.</summary>
    public static Mesh GetMesh(HeroDesign hero, Func<Pose, Pose> pose) => Carve(HeroFigures.Carve(hero, pose));

    /// <summary>For several pictures of a hero in several skins: each pose is carved once.</summary>
    public static IReadOnlyList<Sculptor> GetSculptors(HeroDesign hero, IEnumerable<SkinType> skins)
    {
        var carved = new Dictionary<Pose, Mesh>();
        return [.. skins.Select(skin => new Sculptor(pose =>
        {
            var key = pose(hero.Pose);
            if (!carved.TryGetValue(key, out var mesh))
                carved[key] = mesh = Carve(HeroFigures.Carve(hero, pose), SkinCell);
            return Mesher.Repaint(mesh, HeroFigures.Carve(HeroSkins.Paint(hero, skin), pose));
        }))];
    }

    private static Mesh Carve(Figure figure, float cell = Cell) => KnifeCuts.SpareSkin(Mesher.Build(figure, cell), figure);

    /// <param name="height">The height on the figure that lies on the point: 2 for the eyes, 0 for the ground.</param>
    /// <param name="size">Pixels for a unit; a figure is about 3 units high.</param>
    /// <param name="turn">Turns the figure to the right of the picture.</param>
    public static void Draw(SKCanvas canvas, Mesh mesh, SKPoint at, float height, float size, float turn = 0, float tilt = 9,
        SKPaint? paint = null)
    {
        var (picture, pivot) = MeshPainter.Paint([new(mesh, Matrix4x4.CreateRotationY(-turn))], tilt, size);
        using (picture)
        {
            // On the board the sun is stronger than in a room.
            picture.Paint((_, _, color) =>
                new Vector4(Vector3.Min(new(color.W), new Vector3(color.X, color.Y, color.Z) * Exposure), color.W));
            var up = height * MathF.Cos(tilt * MathF.PI / 180) * size;
            canvas.DrawBitmap(picture, at.X - pivot.X * picture.Width, at.Y + up - (1 - pivot.Y) * picture.Height, paint);
        }
    }
}
