using System.Numerics;
using SkiaSharp;

namespace Tools.ContentBuilder;

/// <summary>All heroes side by side, to look at while carving: out/heroes-front.png and out/heroes-board.png.</summary>
public static class HeroSheet
{
    public static void Save(string folder, params IReadOnlyList<string> names)
    {
        var heroes = HeroFigures.All.Where(hero => names.Count == 0 || names.Contains(hero.Name)).ToArray();
        var front = new (string, SKBitmap)[heroes.Length];
        var board = new (string, SKBitmap)[heroes.Length];
        Parallel.For(0, heroes.Length, i =>
        {
            var mesh = Mesher.Build(HeroFigures.Carve(heroes[i]), 0.026f);
            front[i] = (heroes[i].Name, MeshPainter.Paint([new(mesh, Matrix4x4.Identity)], 12, 130).Picture);
            board[i] = (heroes[i].Name, MeshPainter.Paint([new(mesh, Matrix4x4.CreateRotationX(0.22f))], 60, 60).Picture);
        });
        ContactSheet.Save(Path.Combine(folder, "heroes-front.png"), front);
        ContactSheet.Save(Path.Combine(folder, "heroes-board.png"), board);
    }
}
