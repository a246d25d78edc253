/*
 * Lays out a search tree as graph text, first the nodes and then the edges. The index of a vertex
 * serves as its node id, which is how the edges refer to it. A vertex with several parents is
 * written as one node with an edge from each of them.
 */
using System.Text;

namespace Orvane.AI;

/// <summary>Writes the tree of a search in the Graph Modelling Language: a column for each depth, colored by the kind of move.</summary>
public static class GephiSerializer
{
    public static string GetGraph(SearchTree tree)
    {
        var vertices = Enumerable.Range(0, tree.Count).ToList();
        var heights = vertices.CountBy(vertex => tree[vertex].DeepLevel).ToDictionary();
        var placed = new Dictionary<short, int>();
        var text = new StringBuilder("graph\n[\n");
        foreach (var vertex in vertices)
        {
            var depth = tree[vertex].DeepLevel;
            // Integer division centres each column near y 0: three vertices at one depth get -40,
            // 0 and 40, four get -80, -40, 0 and 40.
            var row = placed.GetValueOrDefault(depth);
            placed[depth] = row + 1;
            text.Append($"\nnode  \n[\nid {vertex}\nlabel \"Node {vertex}\"\ngraphics\n[\nx {depth * 100}\n")
                .Append($"y {(row - heights[depth] / 2) * 40}\nfill \"{ColorOf(tree[vertex].MoveType.Id)}\"\n]\n]\n");
        }

        var edges = new List<(int From, int To)>();
        foreach (var vertex in vertices)
        {
            foreach (var child in tree.Childs(vertex))
                edges.Add((vertex, child));
        }

        foreach (var (from, to) in edges.OrderBy(edge => edge.To))
            text.Append($"\nedge\n[\nsource {from}\ntarget {to}\nlabel \"Edge {from} to {to} \"\n]\n");
        return text.Append("\n]").ToString();
    }

    private static string ColorOf(MoveId move) => move switch
    {
        MoveId.Attack => "#ff0000",
        MoveId.Scheme => "#00ff00",
        MoveId.Maneuver => "#0000FF",
        _ => "#000000",
    };
}
