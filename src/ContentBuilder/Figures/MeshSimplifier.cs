/*
 * Simplifies a mesh by moving one corner at a time onto a neighbour, the least harmful move first.
 * The constructor notes the triangles at each corner and sums up, as a Quadric, what leaving their
 * planes and paint would cost. Offer queues moves with their costs; Reduce takes them out, drops
 * outdated ones, asks CanMove, and lets Move rewire the triangles and offer the changed
 * surroundings again. Collect then numbers the remaining corners anew. The arrays are used up on
 * the way, so an instance serves for one run.
 */
using Engine;

namespace ContentBuilder;

/// <summary>
/// Takes corners away where nobody misses them: on flat ground of one paint. Edges of the form and borders of paint keep theirs, so that a
/// small mesh shows faces and patterns as sharply as a large one.
/// </summary>
public sealed class MeshSimplifier
{
    /// <summary>How much it counts when a border of paint moves, against the same way out of the surface.</summary>
    private const float PaintWeight = 0.03f;

    /// <summary>
    /// Never written to: a corner that stays keeps its place, normal and color.
    /// </summary>
    private readonly MeshVertex[] _vertices;
    private readonly Quadric[] _errors;
    /// <summary>
    /// For each vertex, where its triangles start in _indices. An empty list means that the vertex
    /// is gone or was never used.
    /// </summary>
    private readonly List<int>[] _triangles;
    /// <summary>
    /// Three to a triangle, in a copy that may be changed; -1 marks a removed triangle.
    /// </summary>
    private readonly int[] _indices;
    /// <summary>
    /// Goes up whenever a vertex takes part in a move, which makes older queue entries invalid.
    /// </summary>
    private readonly int[] _versions;
    private readonly PriorityQueue<(int From, int To, int Version), double> _queue = new();

    private MeshSimplifier(Mesh mesh)
    {
        _vertices = mesh.Vertices;
        _indices = [.. mesh.Indices];
        _errors = new Quadric[_vertices.Length];
        _versions = new int[_vertices.Length];
        _triangles = new List<int>[_vertices.Length];
        for (var i = 0; i < _triangles.Length; i++)
            _triangles[i] = new(8);
        for (var i = 0; i < _indices.Length; i += 3)
        {
            Vector3 a = At(i), ab = At(i + 1) - a, ac = At(i + 2) - a, normal = Vector3.Cross(ab, ac);
            var area = normal.Length();
            for (var corner = i; corner < i + 3; corner++)
                _triangles[_indices[corner]].Add(i);
            // The area here is the length of the cross product, twice the real one. A triangle
            // without area has no usable normal to divide out; it stays in the lists but adds no
            // cost.
            if (area < 1e-10f)
                continue;

            normal /= area;
            Color first = _vertices[_indices[i]].Color, second = _vertices[_indices[i + 1]].Color, third = _vertices[_indices[i + 2]].Color;
            // Each color part is treated like a height over the triangle, and its slope is the
            // direction of steepest change. Even paint has slope zero.
            ReadOnlySpan<Vector3> slopes =
            [
                Slope(second.R - first.R, third.R - first.R), Slope(second.G - first.G, third.G - first.G),
                Slope(second.B - first.B, third.B - first.B),
            ];
            for (var corner = i; corner < i + 3; corner++)
            {
                // By reference, since a Quadric is a struct and a copy would lose the sums.
                ref var error = ref _errors[_indices[corner]];
                error.AddPlane(normal, At(corner), area);
                // A plane across the slope makes moves towards another color cost something, while
                // moves along a border stay free. The weight is squared with the distance, so 0.03
                // counts as 0.0009.
                foreach (var slope in slopes)
                    error.AddPlane(slope * PaintWeight, At(corner), area);
            }

            // How fast a color changes along the triangle, and in which direction.
            Vector3 Slope(float along, float beside) => (along * Vector3.Cross(ac, normal) + beside * Vector3.Cross(normal, ab)) / area;
        }
    }

    /// <param name="mesh">What is to become simpler.</param>
    /// <param name="corners">So many are wanted.</param>
    /// <param name="mostHarm">No single step may harm the look more. Then more corners stay, as with fur.</param>
    public static Mesh Reduce(Mesh mesh, int corners, double mostHarm = double.MaxValue) =>
        new MeshSimplifier(mesh).Reduce(corners, mostHarm);

    /// <summary>
    /// Takes a position in _indices, not the number of a vertex.
    /// </summary>
    private Vector3 At(int corner) => _vertices[_indices[corner]].Position;

    private Mesh Reduce(int wanted, double mostHarm)
    {
        // Each edge is offered from both of its ends, so moves are queued twice; once one is made,
        // its copy is outdated.
        for (var vertex = 0; vertex < _vertices.Length; vertex++)
            Offer(vertex);
        var left = _triangles.Count(triangles => triangles.Count > 0);
        // Costs come out in rising order, so the first one above the limit ends the work: nothing
        // behind it can be cheaper.
        while (left > wanted && _queue.TryDequeue(out var step, out var harm) && harm <= mostHarm)
        {
            // Versions only grow, so the sum is equal only if neither end has changed: 2 + 3 is 5,
            // and any later move makes it larger. A refused move is dropped, and returns only if
            // Offer queues it again.
            if (step.Version != _versions[step.From] + _versions[step.To] || _triangles[step.From].Count == 0
                || !CanMove(step.From, step.To))
                continue;
            Move(step.From, step.To);
            left--;
        }

        return Collect();
    }

    /// <summary>Puts the ways from a corner to its neighbours, and back, into the queue.</summary>
    private void Offer(int vertex)
    {
        foreach (var other in NeighboursOf(vertex))
        {
            var version = _versions[vertex] + _versions[other];
            _queue.Enqueue((vertex, other, version), GetCost(vertex, other));
            _queue.Enqueue((other, vertex, version), GetCost(other, vertex));
        }
    }

    private double GetCost(int from, int to)
    {
        // The added term grows with the fourth power of the length, so that short moves win on
        // flat ground: 0.1 costs 0.000002, and 0.2 sixteen times that.
        Vector3 place = _vertices[to].Position, way = place - _vertices[from].Position;
        return _errors[from].At(place) + way.LengthSquared() * way.LengthSquared() * 0.02;
    }

    private HashSet<int> NeighboursOf(int vertex)
    {
        var found = new HashSet<int>();
        foreach (var triangle in _triangles[vertex])
        {
            for (var corner = triangle; corner < triangle + 3; corner++)
                found.Add(_indices[corner]);
        }

        found.Remove(vertex);
        return found;
    }

    /// <summary>False where the surface would fold over or grow together.</summary>
    private bool CanMove(int from, int to)
    {
        // The two triangles at an inner edge give its ends exactly two common neighbours. Another
        // number means a rim or a narrow place that would be pinched together.
        var common = NeighboursOf(from);
        common.IntersectWith(NeighboursOf(to));
        if (common.Count != 2)
            return false;
        foreach (var triangle in _triangles[from])
        {
            int a = _indices[triangle], b = _indices[triangle + 1], c = _indices[triangle + 2];
            // Holds both ends, so it disappears with the move and cannot fold.
            if (a == to || b == to || c == to)
                continue;
            var before = Normal(a, b, c);
            var after = Normal(a == from ? to : a, b == from ? to : b, c == from ? to : c);
            // 0.25 is the cosine of about 75 degrees; a triangle may not tilt further in one move.
            // Multiplying by the lengths saves normalizing.
            if (Vector3.Dot(before, after) < 0.25f * before.Length() * after.Length())
                return false;
        }

        return true;
    }

    private Vector3 Normal(int a, int b, int c) =>
        Vector3.Cross(_vertices[b].Position - _vertices[a].Position, _vertices[c].Position - _vertices[a].Position);

    private void Move(int from, int to)
    {
        foreach (var triangle in _triangles[from])
        {
            var corners = _indices.AsSpan(triangle, 3);
            if (corners.Contains(to))
            {
                foreach (var corner in corners)
                {
                    // The list of the moved corner is being walked through and must not change
                    // here; it is cleared after the loop.
                    if (corner != from)
                        _triangles[corner].Remove(triangle);
                }

                corners.Fill(-1);
            }
            else
            {
                // Replaced in its own slot, so the triangle keeps its direction and its front
                // side.
                corners[corners.IndexOf(from)] = to;
                _triangles[to].Add(triangle);
            }
        }

        _triangles[from].Clear();
        // The target takes over the planes of the moved corner, so harm adds up over many moves
        // instead of starting from zero.
        _errors[to].Add(_errors[from]);
        // Both go up before Offer, which stores the new sum with the fresh costs.
        _versions[to]++;
        _versions[from]++;
        Offer(to);
    }

    private Mesh Collect()
    {
        var places = new int[_vertices.Length];
        var vertices = new List<MeshVertex>();
        for (var i = 0; i < _vertices.Length; i++)
        {
            // For a vertex that is gone this number is never read, as no remaining index points to
            // it.
            places[i] = vertices.Count;
            if (_triangles[i].Count > 0)
                vertices.Add(_vertices[i]);
        }

        return new Mesh([.. vertices], [.. _indices.Where(index => index >= 0).Select(index => places[index])]);
    }

    /// <summary>The sum of the squared distances to some planes, as a function of the place.</summary>
    private struct Quadric
    {
        /// <summary>
        /// The ten different entries of a symmetric 4 by 4 matrix, which is enough for any number
        /// of planes.
        /// </summary>
        private double _xx, _xy, _xz, _xw, _yy, _yz, _yw, _zz, _zw, _ww;

        /// <param name="normal">Its length is the weight of the distance.</param>
        public void AddPlane(Vector3 normal, Vector3 point, float area)
        {
            // w is chosen so that normal · p + w is 0 on the plane. Large triangles weigh more,
            // through the area.
            double x = normal.X, y = normal.Y, z = normal.Z, w = -Vector3.Dot(normal, point), size = area * 1000;
            Add(new()
            {
                _xx = size * x * x,
                _xy = size * x * y,
                _xz = size * x * z,
                _xw = size * x * w,
                _yy = size * y * y,
                _yz = size * y * z,
                _yw = size * y * w,
                _zz = size * z * z,
                _zw = size * z * w,
                _ww = size * w * w,
            });
        }

        public void Add(in Quadric other)
        {
            _xx += other._xx;
            _xy += other._xy;
            _xz += other._xz;
            _xw += other._xw;
            _yy += other._yy;
            _yz += other._yz;
            _yw += other._yw;
            _zz += other._zz;
            _zw += other._zw;
            _ww += other._ww;
        }

        public readonly double At(Vector3 p)
        {
            double x = p.X, y = p.Y, z = p.Z;
            // For the plane y = 2 with weight 1, _yy is 1, _yw is -2 and _ww is 4; at y = 5 this
            // gives 25 - 20 + 4 = 9, the square of 3. Rounding can lead slightly below 0, hence
            // the limit.
            return Math.Max(0, _xx * x * x + _yy * y * y + _zz * z * z
                + 2 * (_xy * x * y + _xz * x * z + _yz * y * z + _xw * x + _yw * y + _zw * z) + _ww);
        }
    }
}
