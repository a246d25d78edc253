namespace ContentBuilder;

/// <summary>
/// Every piece of scenery as a picture that turns to the eye, for machines that can't draw hundreds of meshes: "conifer-120" is the conifer
/// turned by 120 degrees. A picture is as large as the model; the board scales it.
/// </summary>
public static class ScenerySprites
{
    private const float PixelsPerUnit = 84;

    public static void Build(ContentOutput output)
    {
        var loader = new BoardReader(output.Content);
        var used = ContentCatalogue.Maps
            .SelectMany(map => new BoardMap(loader.Load(map.MapType)).Scenery)
            .Select(piece => (piece.Model, piece.Turn))
            .Distinct()
            .Order()
            .ToArray();

        var atlas = new AtlasWriter(PixelsPerUnit);
        foreach (var (model, turn) in used)
        {
            var (picture, pivot) = MeshPainter.Paint(
                [new(SceneryTable.GetMesh(model), Matrix4x4.CreateRotationY(turn * MathF.PI / 180))], BoardView.Tilt, PixelsPerUnit);
            atlas.Add(FormattableString.Invariant($"{model}-{turn}"), picture, pivot: new(pivot.X, pivot.Y));
        }

        atlas.Save(output, "Scenery");
    }
}
