/*
 * Joins scenery names to carved figures and turns them into meshes in two ways. GetMesh keeps what
 * it has built, so ScenerySprites can paint one model at many turns without carving it again;
 * BuildMesh carves afresh, coarser, and saves files for the game. Both look the name up in the
 * same table, and an unknown name throws KeyNotFoundException.
 */
using System.Collections.Concurrent;
using Engine;

namespace ContentBuilder;

/// <summary>Every piece of scenery by the name that board files use.</summary>
public static class SceneryTable
{
    /// <summary>
    /// The keys also end up in model paths and sprite names. A key written twice raises no error
    /// here: the later line wins.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Figure> All = new Dictionary<string, Figure>
    {
        ["conifer"] = Trees.Conifer,
        ["snowy-conifer"] = Trees.SnowyConifer,
        ["cypress"] = Trees.Cypress,
        ["olive"] = Trees.Olive,
        ["oak"] = Trees.Oak,
        ["plane-tree"] = Trees.PlaneTree,
        ["palm"] = Trees.Palm,
        ["cactus"] = Trees.Cactus,
        ["bare-tree"] = Trees.BareTree,
        ["gorse"] = Trees.Gorse,
        ["heather"] = Trees.Heather,
        ["rose-bush"] = Trees.RoseBush,
        ["white-rose-bush"] = Trees.WhiteRoseBush,
        ["rock"] = Stones.Rock,
        ["sandstone"] = Stones.Sandstone,
        ["snowy-rock"] = Stones.SnowyRock,
        ["column"] = Stones.Column,
        ["jar"] = Stones.Jar,
        ["lamp"] = Buildings.Lamp,
        ["town-house"] = Buildings.TownHouse,
        ["plaster-house"] = Buildings.PlasterHouse,
        ["grey-house"] = Buildings.GreyHouse,
        ["tower"] = Buildings.Tower,
        ["great-oak"] = Trees.GreatOak,
        ["peak"] = Stones.Peak,
        ["stone-circle"] = Stones.StoneCircle,
        ["fountain"] = Stones.Fountain,
        ["temple"] = Buildings.Temple,
        ["ship"] = Buildings.Ship,
        ["palace"] = Buildings.Palace,
        ["camp"] = Buildings.Camp,
        ["cabin"] = Buildings.Cabin,
        ["manor"] = Buildings.Manor,
        ["clock-tower"] = Buildings.ClockTower,
    };

    /// <summary>
    /// When two threads ask for the same name at once, both may build it, but only one mesh is
    /// kept.
    /// </summary>
    private static readonly ConcurrentDictionary<string, Mesh> Meshes = [];

    /// <summary>Fine enough to paint pictures from.</summary>
    public static Mesh GetMesh(string name) => Meshes.GetOrAdd(name, static name => Mesher.Build(All[name], 0.05f, ground: 0));

    /// <summary>For the game, where trees stand by the hundred: coarser, except for landmarks.</summary>
    /// <summary>For machines that draw pictures of landmarks.</summary>
    private const int FarCorners = 4500;

    public static void BuildMesh(string name, ContentOutput output)
    {
        var figure = All[name];
        // Size is judged by Max.X alone: the conifer (0.9) gets 0.07 though it is 2.6 high, the
        // fountain (1.4) gets the finer 0.055.
        var mesh = Mesher.Build(figure, figure.Max.X < 1.35f ? 0.07f : 0.055f, ground: 0);
        output.SaveMesh(BoardScenery.GetModelPath(name), mesh);
        // The limit is 6750 vertices; at or below it no Far model is written.
        if (mesh.Vertices.Length > FarCorners * 1.5f)
            output.SaveMesh(BoardScenery.GetModelPath(name + " Far"), MeshSimplifier.Reduce(mesh, FarCorners));
    }
}
