/*
 * Carves the chosen heroes and sidekicks, paints each mesh from three views and saves one contact
 * sheet per view into the folder. The three arrays share their index, so a hero has the same place
 * on all sheets.
 */
using System.Numerics;
using SkiaSharp;

namespace Tools.ContentBuilder;

/// <summary>Heroes side by side, to look at while carving: from the front, turned, and as the game's camera sees them.</summary>
public static class HeroSheet
{
    public static void Save(string folder, params IReadOnlyList<string> names)
    {
        // No names means everyone; a name that matches nobody is passed over silently.
        var heroes = HeroFigures.All.Concat(HeroFigures.Sidekicks).Where(hero => names.Count == 0 || names.Contains(hero.Name)).ToArray();
        var front = new (string, SKBitmap)[heroes.Length];
        var side = new (string, SKBitmap)[heroes.Length];
        var board = new (string, SKBitmap)[heroes.Length];
        for (var i = 0; i < heroes.Length; i++)
        {
            // One to four names get finer cells and larger front pictures; a longer list, or none,
            // is carved coarser. The number of names given counts, not that of heroes found.
            var mesh = Mesher.Build(HeroFigures.Carve(heroes[i]), names.Count is > 0 and < 5 ? 0.016f : 0.026f);
            front[i] = (heroes[i].Name, MeshPainter.Paint([new(mesh, Matrix4x4.Identity)], 12, names.Count is > 0 and < 5 ? 230 : 130).Picture);
            side[i] = (heroes[i].Name, MeshPainter.Paint([new(mesh, Matrix4x4.CreateRotationY(0.9f))], 20, 130).Picture);
            // Tilted by 0.22 radians, about 13 degrees.
            board[i] = (heroes[i].Name, MeshPainter.Paint([new(mesh, Matrix4x4.CreateRotationX(0.22f))], 60, 60).Picture);
        }

        ContactSheet.Save(Path.Combine(folder, "heroes-front.png"), front, 4, names.Count is > 0 and < 5 ? 640 : 380);
        ContactSheet.Save(Path.Combine(folder, "heroes-side.png"), side);
        ContactSheet.Save(Path.Combine(folder, "heroes-board.png"), board, 7, 150);
    }
}
