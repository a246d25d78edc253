using Engine;

namespace ContentBuilder;

/// <summary>The heroes as pieces for the board: a mesh for each hero and skin.</summary>
public static class HeroPieces
{
    /// <summary>The form is found in cells this small, then corners that nobody misses are taken away.</summary>
    private const float Cell = 0.01f;
    private const int Corners = 10000, SidekickCorners = 6500;

    /// <summary>For machines that draw small pictures of the pieces: what a picture costs is its corners.</summary>
    private const int FarCorners = 4200, FarSidekickCorners = 2800;

    /// <summary>Fur can't lose that many corners. Faces and hands would have to give theirs instead.</summary>
    private const double MostFarHarm = 0.002;

    /// <summary>Models of sidekicks are named after their heroes.</summary>
    public static readonly IReadOnlyList<(string Model, HeroDesign Sidekick)> SidekickModels =
    [
        ("Sinbad Model", Porter.Design), ("Alice Model", Jabberwock.Design), ("Medusa Model", Harpy.Design),
        ("KingArthur Model", Merlin.Design),
        ("Beowulf Model", Wiglaf.Design), ("LittleRed Model", Huntsman.Design), ("Bigfoot Model", Jackalope.Design),
        ("RobinHood Model", Outlaw.Design),
        ("SherlockHolmes Model", Watson.Design), ("Dracula Model 0", Sister.First), ("Dracula Model 1", Sister.Second),
        ("Dracula Model 2", Sister.Third),
    ];

    /// <summary>Sidekicks are smaller than heroes, and stand on a lower base.</summary>
    public static void BuildSidekick(HeroDesign sidekick, string model, ContentOutput output)
    {
        const float scale = 0.92f, ground = 0.2f;
        var figure = HeroFigures.Carve(sidekick);
        var near = MeshSimplifier.Reduce(Mesher.Build(figure, Cell), SidekickCorners);
        output.SaveMesh($"Prefabs/Models/Sidekicks/{model}.mesh", Finish(near));
        output.SaveMesh($"Prefabs/Models/Sidekicks/{model.Replace(" Model", " Far Model")}.mesh",
            Finish(MeshSimplifier.Reduce(near, FarSidekickCorners, MostFarHarm)));

        Mesh Finish(Mesh piece)
        {
            var smooth = KnifeCuts.SpareSkin(piece, figure);
            return new Mesh(Array.ConvertAll(smooth.Vertices, vertex => vertex with
            {
                Position = (vertex.Position - new Vector3(0, Body.Ground, 0)) * scale + new Vector3(0, ground, 0),
            }), smooth.Indices);
        }
    }

    /// <summary>The piece in its own colors, and the coats of paint that special skins put on the same wood.</summary>
    public static void Build(HeroDesign hero, ContentOutput output)
    {
        if (hero.IsMirroredOnBoard)
            hero = Mirror(hero);
        var near = Build(hero);
        Save(hero, hero.Name, near, output);
        var small = hero.CarveSmall is { } carve ? hero with { Carve = carve } : hero;
        Save(small, hero.Name + " Far", MeshSimplifier.Reduce(small == hero ? near : Build(small), FarCorners, MostFarHarm), output);

        static Mesh Build(HeroDesign design) => MeshSimplifier.Reduce(Mesher.Build(HeroFigures.Carve(design), Cell), Corners);
    }

    private static HeroDesign Mirror(HeroDesign hero) => hero with
    {
        Carve = (ref Shape s, Stance stance) =>
        {
            var point = s.Point;
            s.Point.X = -point.X;
            hero.Carve(ref s, stance);
            s.Point = point;
        },
    };

    private static void Save(HeroDesign hero, string name, Mesh piece, ContentOutput output)
    {
        var mesh = output.SaveMesh($"Prefabs/Models/Basic/{name} Model.mesh", KnifeCuts.SpareSkin(piece, HeroFigures.Carve(hero)));
        foreach (var skin in (SkinType[])[SkinType.EarlyAccessSpecial, SkinType.Eighties])
            output.Save($"Materials/Heroes/{skin}/{name} Material.paint",
                GetPaint(Mesher.Repaint(mesh, HeroFigures.Carve(HeroSkins.Paint(hero, skin)))));
    }

    /// <summary>Red, green and blue for each corner of the mesh.</summary>
    private static byte[] GetPaint(Mesh mesh) =>
        [.. mesh.Vertices.Select(vertex => vertex.Color).SelectMany(color => new[] { color.R, color.G, color.B })
            .Select(part => (byte)(part * 255))];

    /// <summary>What a hero stands on, for the top of the turned base.</summary>
    public static void BuildGround(HeroDesign hero, ContentOutput output) =>
        output.SaveMesh($"Prefabs/Models/Grounds/{hero.Name} Ground.mesh",
            MeshSimplifier.Reduce(Mesher.Build(HeroGrounds.Carve(hero.Name), 0.02f, ground: 0), 2600));
}
