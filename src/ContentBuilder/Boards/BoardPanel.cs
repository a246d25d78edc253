using Engine;

namespace ContentBuilder;

/// <summary>The wooden panel that the map is glued to: its four sides.</summary>
public static class BoardPanel
{
    private const float Thickness = 0.8f;

    public static void Build(ContentOutput output)
    {
        var vertices = new List<MeshVertex>();
        var indices = new List<int>();
        float x = MapPlan.Width / 2, z = MapPlan.Height / 2;
        // Each side from its left to its right end, as seen from outside; z grows towards the eye.
        AddSide(new(-x, 0, z), new(x, 0, z), Vector3.UnitZ, 0x9A6A3C);
        AddSide(new(x, 0, z), new(x, 0, -z), Vector3.UnitX, 0x8A5A32);
        AddSide(new(x, 0, -z), new(-x, 0, -z), -Vector3.UnitZ, 0x8A5A32);
        AddSide(new(-x, 0, -z), new(-x, 0, z), -Vector3.UnitX, 0x8A5A32);
        output.SaveMesh("Models/Board Panel.mesh", new Mesh([.. vertices], [.. indices]));

        void AddSide(Vector3 left, Vector3 right, Vector3 normal, uint color)
        {
            var first = vertices.Count;
            foreach (var corner in (Vector3[])[left, right, right with { Y = -Thickness }, left with { Y = -Thickness }])
                vertices.Add(Mesher.NewVertex(corner, normal, Pixels.Rgb(color)));
            indices.AddRange([first, first + 2, first + 1, first, first + 3, first + 2]);
        }
    }
}
