using System.Collections.Concurrent;
using Engine;

namespace ContentBuilder;

/// <summary>Draws carved heroes into flat pictures, in the light of the board.</summary>
public static class HeroPainter
{
    private const float Cell = 0.008f, Exposure = 1.16f;

    private static readonly ConcurrentDictionary<(string Name, SkinType Skin), Mesh> Meshes = [];

    public static Mesh GetMesh(HeroDesign hero, SkinType skin = SkinType.Basic) => Meshes.GetOrAdd((hero.Name, skin), _ =>
        skin == SkinType.Basic
            ? Carve(HeroFigures.Carve(hero))
            : Mesher.Repaint(GetMesh(hero), HeroFigures.Carve(HeroSkins.Paint(hero, skin))));

    /// <summary>For a pose that is needed once.</summary>
    public static Mesh GetMesh(HeroDesign hero, Func<Pose, Pose> pose) => Carve(HeroFigures.Carve(hero, pose));

    private static Mesh Carve(Figure figure) => KnifeCuts.SpareSkin(Mesher.Build(figure, Cell), figure);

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
