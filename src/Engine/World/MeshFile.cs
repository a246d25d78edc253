/*
 * Packs a Mesh into bytes and builds it again. Write puts an unpacked mark first, then a Brotli
 * stream with two counts, the box, twelve property columns and one column of indices. Read unpacks
 * it all, checks the length against the counts, and only then takes the columns in that same
 * order. Nothing in the stream names a column, so a change of order, count or width on one side
 * must be made on the other.
 */
using System.IO.Compression;

namespace Engine;

/// <summary>
/// Meshes as files. Neighbouring corners are much alike, so each property is a column of its own that holds the steps from one corner to
/// the next. That packs to a third less than one corner after the other.
/// </summary>
public static class MeshFile
{
    /// <summary>
    /// Twelve columns are three for the place, three for the normal, four for the color and two for
    /// the texture place. The header is two counts and two corners of the box, 32 bytes.
    /// </summary>
    private const int PropertyColumns = 12, HeaderSize = 2 * sizeof(int) + 6 * sizeof(float);

    /// <summary>
    /// It stays outside the packed part, so Unpack can refuse a foreign file before it decompresses
    /// anything.
    /// </summary>
    private static readonly byte[] Mark = "MSH3"u8.ToArray();

    /// <summary>Keeps places in 16 bits along each side of the box, normals and colors in bytes, texture places in half floats.</summary>
    public static byte[] Write(Mesh mesh)
    {
        using var target = new MemoryStream();
        target.Write(Mark);
        // The writer must be closed before the bytes are taken, or the end of the Brotli stream
        // would be missing. That closes the target too, but ToArray still works on a closed
        // MemoryStream.
        using (var writer = new BinaryWriter(new BrotliStream(target, CompressionLevel.SmallestSize)))
        {
            writer.Write(mesh.Vertices.Length);
            writer.Write(mesh.Indices.Length);
            for (var axis = 0; axis < 3; axis++)
                writer.Write(mesh.Min[axis]);
            for (var axis = 0; axis < 3; axis++)
                writer.Write(mesh.Max[axis]);

            // Read derives the same size from the stored corners, so both sides scale alike.
            var size = GetSize(mesh.Min, mesh.Max);
            // Places become shares of the box: with a minimum of 0 and a size of 2, 0.5 is stored
            // as 16384 and comes back as about 0.50001.
            for (var axis = 0; axis < 3; axis++)
                WriteProperty(vertex => (int)MathF.Round((vertex.Position[axis] - mesh.Min[axis]) / size[axis] * ushort.MaxValue));
            for (var axis = 0; axis < 3; axis++)
                WriteProperty(vertex => (int)MathF.Round(vertex.Normal[axis] * sbyte.MaxValue));
            WriteProperty(vertex => ToByte(vertex.Color.R));
            WriteProperty(vertex => ToByte(vertex.Color.G));
            WriteProperty(vertex => ToByte(vertex.Color.B));
            WriteProperty(vertex => ToByte(vertex.Color.A));
            WriteProperty(vertex => BitConverter.HalfToUInt16Bits((Half)vertex.Uv.X));
            WriteProperty(vertex => BitConverter.HalfToUInt16Bits((Half)vertex.Uv.Y));
            WriteColumn(writer, GetWaysBack(mesh.Indices));

            void WriteProperty(Func<MeshVertex, int> property)
            {
                var values = Array.ConvertAll(mesh.Vertices, vertex => property(vertex));
                // The first value is kept whole and the others become steps: 10, 12, 11 turn into
                // 10, 2, -1.
                WriteColumn(writer, [.. values.Select((value, i) => i == 0 ? value : value - values[i - 1])]);
            }
        }

        return target.ToArray();
    }

    /// <exception cref="InvalidDataException">The file is no mesh, or damaged.</exception>
    public static Mesh Read(byte[] file, string name = "")
    {
        var content = Unpack(file);
        if (content.Length < HeaderSize)
            throw new InvalidDataException("The mesh is cut short.");
        var reader = new BinaryReader(new MemoryStream(content));
        int count = reader.ReadInt32(), corners = reader.ReadInt32();
        // The exact length is checked before any array is made, so wrong counts cannot ask for
        // huge ones or run past the end. Four corners and six indices need 32 + (4 * 12 + 6) * 4 =
        // 248 bytes. The cast to long keeps a large count from overflowing.
        if (count < 0 || corners < 0 || corners % 3 != 0
            || content.Length != HeaderSize + ((long)count * PropertyColumns + corners) * sizeof(int))
            throw new InvalidDataException("The mesh is damaged.");

        // The initializers run from left to right, so the minimum is read before the maximum, as
        // it was written.
        Vector3 min = ReadVector(), size = GetSize(min, ReadVector());
        int[] x = ReadProperty(), y = ReadProperty(), z = ReadProperty();
        int[] normalX = ReadProperty(), normalY = ReadProperty(), normalZ = ReadProperty();
        int[] red = ReadProperty(), green = ReadProperty(), blue = ReadProperty(), opacity = ReadProperty();
        int[] u = ReadProperty(), v = ReadProperty();
        var vertices = new MeshVertex[count];
        for (var i = 0; i < count; i++)
            vertices[i] = new MeshVertex(
                min + new Vector3(x[i], y[i], z[i]) / ushort.MaxValue * size,
                new Vector3(normalX[i], normalY[i], normalZ[i]) / sbyte.MaxValue,
                Color.Bytes((byte)red[i], (byte)green[i], (byte)blue[i], (byte)opacity[i]),
                new Vector2(ToFloat(u[i]), ToFloat(v[i])));

        var indices = ReadColumn(reader, corners);
        var next = 0;
        foreach (ref var index in indices.AsSpan())
        {
            // Undoes GetWaysBack in place; next must grow here by the same rule as there.
            index = next - index;
            // As an unsigned number a negative index is huge, so one comparison covers both ends.
            if ((uint)index >= (uint)count)
                throw new InvalidDataException("The mesh is damaged.");
            next = Math.Max(next, index + 1);
        }

        return new Mesh(vertices, indices, name);

        Vector3 ReadVector() => new(reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle());

        int[] ReadProperty()
        {
            var values = ReadColumn(reader, count);
            // Adds up the steps, each onto the value already restored before it.
            for (var i = 1; i < values.Length; i++)
                values[i] += values[i - 1];
            return values;
        }
    }

    /// <summary>
    /// How far each index lies before the first one that was not used yet: small numbers where triangles touch the last ones.
    /// </summary>
    private static int[] GetWaysBack(int[] indices)
    {
        // Relies on ConvertAll going from first to last. The indices 0, 1, 2, 2, 1, 3 give 0, 0,
        // 0, 1, 2, 0: a corner used for the first time in order costs a zero.
        var next = 0;
        return Array.ConvertAll(indices, index =>
        {
            var way = next - index;
            next = Math.Max(next, index + 1);
            return way;
        });
    }

    /// <summary>The lowest bytes of all numbers, then the next ones, and so on. With the sign in the lowest bit most are zero.</summary>
    private static void WriteColumn(BinaryWriter writer, int[] numbers)
    {
        // The sign moves to the lowest bit, so 1 becomes 2 and -1 becomes 1 instead of four full
        // bytes. Small steps then leave the three upper rounds zero, which packs well.
        for (var shift = 0; shift < 32; shift += 8)
            writer.Write(Array.ConvertAll(numbers, number => (byte)((number << 1 ^ number >> 31) >> shift)));
    }

    private static int[] ReadColumn(BinaryReader reader, int count)
    {
        var numbers = new int[count];
        for (var shift = 0; shift < 32; shift += 8)
        {
            // ReadBytes may return fewer bytes at the end of a stream; the length check in Read
            // ensures that there are enough.
            var bytes = reader.ReadBytes(count);
            for (var i = 0; i < count; i++)
                numbers[i] |= bytes[i] << shift;
        }

        // The unsigned shift keeps the top bit from spreading as a sign. A stored 3 gives 1 ^ -1 =
        // -2.
        return Array.ConvertAll(numbers, static number => number >>> 1 ^ -(number & 1));
    }

    /// <summary>
    /// A flat mesh has a side of zero, and dividing by it would give no number. The least size
    /// makes its places 0 there, which Read turns back into the minimum.
    /// </summary>
    private static Vector3 GetSize(Vector3 min, Vector3 max) => Vector3.Max(max - min, new Vector3(1e-6f));

    /// <summary>
    /// Clamped first, since a color part above 1 would not fit into a byte.
    /// </summary>
    private static byte ToByte(float part) => (byte)MathF.Round(Math.Clamp(part, 0, 1) * 255);

    private static float ToFloat(int half) => (float)BitConverter.UInt16BitsToHalf((ushort)half);

    private static byte[] Unpack(byte[] file)
    {
        if (!file.AsSpan().StartsWith(Mark))
            throw new InvalidDataException("This is no mesh.");
        try
        {
            using var packed = new BrotliStream(new MemoryStream(file, Mark.Length, file.Length - Mark.Length), CompressionMode.Decompress);
            // Four times the packed size is only a starting capacity; the stream grows when it
            // needs more.
            using var content = new MemoryStream(file.Length * 4);
            packed.CopyTo(content);
            return content.ToArray();
        }
        catch (InvalidOperationException)
        {
            // Broken Brotli data shows up as InvalidOperationException; callers of Read get the
            // same kind as for other damage.
            throw new InvalidDataException("The mesh is damaged.");
        }
    }
}
