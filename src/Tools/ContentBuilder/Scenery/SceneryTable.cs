namespace Tools.ContentBuilder;

/// <summary>Every piece of scenery by the name that board files use.</summary>
public static class SceneryTable
{
    /// <summary>Small enough for the board, where there are hundreds.</summary>
    private const float Cell = 0.05f;

    public static readonly IReadOnlyDictionary<string, Figure> All = new Dictionary<string, Figure>
    {
        ["conifer"] = Trees.Conifer,
        ["snowy-conifer"] = Trees.SnowyConifer,
        ["cypress"] = Trees.Cypress,
        ["olive"] = Trees.Olive,
    };

    private static readonly Dictionary<string, Engine.Mesh> Meshes = [];

    public static Engine.Mesh GetMesh(string name)
    {
        if (!Meshes.TryGetValue(name, out var mesh))
            Meshes[name] = mesh = Mesher.Build(All[name], Cell, ground: 0);
        return mesh;
    }
}
