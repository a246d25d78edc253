using Engine;
using Orvane.Logic.Enums;

namespace Tools.ContentBuilder;

/// <summary>The heroes as pieces for the board: a mesh for each hero and skin.</summary>
public static class HeroPieces
{
    /// <summary>The form is found in cells this small, then corners that nobody misses are taken away.</summary>
    private const float Cell = 0.016f;
    private const int Corners = 10000;

    public static Mesh BuildMesh(Figure figure, int corners = Corners) => MeshSimplifier.Reduce(Mesher.Build(figure, Cell), corners);

    public static void Build(HeroDesign hero, SkinType skin, ContentOutput output) =>
        output.SaveMesh($"Prefabs/Models/{skin}/{hero.Name} Model.mesh", BuildMesh(HeroFigures.Carve(HeroSkins.Paint(hero, skin))));
}
