using System.IO.Compression;

namespace Engine;

/// <summary>A corner of a mesh. Paint is baked into the colors.</summary>
public readonly record struct MeshVertex(Vector3 Position, Vector3 Normal, Color Color, Vector2 Uv = default);

/// <summary>A shape made of triangles, counter-clockwise as seen from outside.</summary>
public sealed class Mesh
{
    private static readonly byte[] Mark = "MSH2"u8.ToArray();
    private static int _made;

    public Mesh(MeshVertex[] vertices, int[] indices, string name = "")
    {
        Vertices = vertices;
        Indices = indices;
        Name = name;
        foreach (var vertex in vertices)
        {
            Min = Vector3.Min(Min, vertex.Position);
            Max = Vector3.Max(Max, vertex.Position);
        }
    }

    public string Name { get; }

    /// <summary>Another one for each mesh.</summary>
    internal int Number { get; } = Interlocked.Increment(ref _made);
    public MeshVertex[] Vertices { get; }
    public int[] Indices { get; }

    /// <summary>The box around all of it.</summary>
    public Vector3 Min { get; } = new(float.MaxValue);
    public Vector3 Max { get; } = new(float.MinValue);

    /// <summary>What the drawer has made of it.</summary>
    internal IDisposable? Drawn { get; set; }

    /// <summary>
    /// Twenty bytes a corner: the place in the box in 16 bits an axis, normal and color in bytes, texture place in half floats.
    /// All behind the mark is packed.
    /// </summary>
    public void Save(string file)
    {
        using var target = File.Create(file);
        target.Write(Mark);
        using var writer = new BinaryWriter(new BrotliStream(target, CompressionLevel.SmallestSize));
        writer.Write(Vertices.Length);
        writer.Write(Indices.Length);
        Write(Min);
        Write(Max);
        var size = Vector3.Max(Max - Min, new Vector3(1e-6f));
        foreach (var vertex in Vertices)
        {
            var place = (vertex.Position - Min) / size * ushort.MaxValue;
            writer.Write((ushort)MathF.Round(place.X));
            writer.Write((ushort)MathF.Round(place.Y));
            writer.Write((ushort)MathF.Round(place.Z));
            writer.Write((ushort)0);
            writer.Write((sbyte)MathF.Round(vertex.Normal.X * 127));
            writer.Write((sbyte)MathF.Round(vertex.Normal.Y * 127));
            writer.Write((sbyte)MathF.Round(vertex.Normal.Z * 127));
            writer.Write((sbyte)0);
            writer.Write(Byte(vertex.Color.R));
            writer.Write(Byte(vertex.Color.G));
            writer.Write(Byte(vertex.Color.B));
            writer.Write(Byte(vertex.Color.A));
            writer.Write((Half)vertex.Uv.X);
            writer.Write((Half)vertex.Uv.Y);
        }

        foreach (var index in Indices)
        {
            if (Vertices.Length <= ushort.MaxValue + 1)
                writer.Write((ushort)index);
            else
                writer.Write(index);
        }

        void Write(Vector3 v)
        {
            writer.Write(v.X);
            writer.Write(v.Y);
            writer.Write(v.Z);
        }

        static byte Byte(float part) => (byte)MathF.Round(Math.Clamp(part, 0, 1) * 255);
    }

    /// <exception cref="InvalidDataException">The file is no mesh, or damaged.</exception>
    public static Mesh Load(string file, string name = "")
    {
        var reader = new BinaryReader(Unpack(File.ReadAllBytes(file)));
        try
        {
            int count = reader.ReadInt32(), corners = reader.ReadInt32();
            if (count < 0 || corners < 0 || corners % 3 != 0 || count * 20L + corners * 2L > reader.BaseStream.Length)
                throw new InvalidDataException("The mesh is damaged.");
            Vector3 min = ReadVector(), size = Vector3.Max(ReadVector() - min, new Vector3(1e-6f));
            var vertices = new MeshVertex[count];
            for (var i = 0; i < count; i++)
            {
                var place = new Vector3(reader.ReadUInt16(), reader.ReadUInt16(), reader.ReadUInt16()) / ushort.MaxValue;
                reader.ReadUInt16();
                var normal = new Vector3(reader.ReadSByte(), reader.ReadSByte(), reader.ReadSByte()) / 127;
                reader.ReadSByte();
                var color = Color.Bytes(reader.ReadByte(), reader.ReadByte(), reader.ReadByte(), reader.ReadByte());
                vertices[i] =
                    new MeshVertex(min + place * size, normal, color, new Vector2((float)reader.ReadHalf(), (float)reader.ReadHalf()));
            }

            var indices = new int[corners];
            for (var i = 0; i < corners; i++)
            {
                indices[i] = count <= ushort.MaxValue + 1 ? reader.ReadUInt16() : reader.ReadInt32();
                if ((uint)indices[i] >= (uint)count)
                    throw new InvalidDataException("The mesh is damaged.");
            }

            return new Mesh(vertices, indices, name);
        }
        catch (EndOfStreamException)
        {
            throw new InvalidDataException("The mesh is cut short.");
        }

        Vector3 ReadVector() => new(reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle());
    }

    private static MemoryStream Unpack(byte[] file)
    {
        if (!file.AsSpan().StartsWith(Mark))
            throw new InvalidDataException("This is no mesh.");
        var content = new MemoryStream(file.Length * 2);
        try
        {
            using var packed = new BrotliStream(new MemoryStream(file, Mark.Length, file.Length - Mark.Length), CompressionMode.Decompress);
            packed.CopyTo(content);
        }
        catch (InvalidOperationException)
        {
            throw new InvalidDataException("The mesh is damaged.");
        }

        content.Position = 0;
        return content;
    }
}
