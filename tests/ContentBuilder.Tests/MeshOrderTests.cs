/*
 * Builds the jar from SceneryTable and checks what two later steps do to its mesh.
 * MeshOrder.Arrange may store corners and triangles in another order, which must shorten the
 * written file, but may not change a triangle. MeshSimplifier.Reduce, given a limit on harm, must
 * keep more vertices than the same target of 50 without one.
 */
using System.Numerics;
using Engine;

namespace ContentBuilder.Tests;

public sealed class MeshOrderTests
{
    [Fact]
    public void Another_order_of_corners_leaves_every_triangle_as_it_was()
    {
        var mesh = MeshSimplifier.Reduce(Mesher.Build(SceneryTable.All["jar"], 0.07f, ground: 0), 600);
        var arranged = MeshOrder.Arrange(mesh);
        Assert.Equal(GetTriangles(mesh), GetTriangles(arranged));
        Assert.True(MeshFile.Write(arranged).Length < MeshFile.Write(mesh).Length);
    }

    [Fact]
    public void A_form_that_can_not_be_simple_keeps_its_corners()
    {
        var mesh = Mesher.Build(SceneryTable.All["jar"], 0.07f, ground: 0);
        var (crude, careful) = (MeshSimplifier.Reduce(mesh, 50), MeshSimplifier.Reduce(mesh, 50, mostHarm: 0.002));
        Assert.True(careful.Vertices.Length > crude.Vertices.Length);
        Assert.True(Vector3.Distance(mesh.Max, careful.Max) < 0.05f, "A piece of it is gone.");
    }

    /// <summary>Whichever corner a triangle begins with, it must go round as before.</summary>
    private static List<string> GetTriangles(Mesh mesh) =>
    [
        .. mesh.Indices.Chunk(3).Select(triangle =>
        {
            // Indices are replaced by the vertices they point to, so renumbering does not matter.
            // Corners A B C give "A B C", "B C A" and "C A B", and the smallest stands for all
            // three; A C B is not among them, so a flipped triangle would be noticed.
            var corners = triangle.Select(corner => mesh.Vertices[corner]).ToArray();
            return Enumerable.Range(0, 3).Select(first => string.Join(' ', corners[first..].Concat(corners[..first])))
                .Min(StringComparer.Ordinal)!;
        }).Order(StringComparer.Ordinal),
    ];
}
