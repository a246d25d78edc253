using System.Runtime.InteropServices;

namespace Engine.Platform;

/// <summary>
/// A corner of what is drawn: window pixels or world units, a packed color with its opacity multiplied in, and the place in the texture, 0
/// to 1 from the upper left.
/// </summary>
[StructLayout(LayoutKind.Sequential)]
public struct Vertex(Vector3 position, uint color, Vector2 texture)
{
    public Vector3 Position = position;
    public uint Color = color;
    public Vector2 Texture = texture;

    public Vertex(Vector2 position, uint color, Vector2 texture) : this(new Vector3(position, 0), color, texture) { }

    public static uint Pack(Color color, float alpha = 1)
    {
        alpha = Math.Clamp(color.A * alpha, 0, 1);
        return Byte(color.R * alpha) | Byte(color.G * alpha) << 8 | Byte(color.B * alpha) << 16 | Byte(alpha) << 24;

        static uint Byte(float part) => (uint)(Math.Clamp(part, 0, 1) * 255 + 0.5f);
    }

    /// <summary>Part by part, as when a texture takes the color of its corners.</summary>
    internal static uint Multiply(uint a, uint b)
    {
        if (b == uint.MaxValue)
            return a;
        var result = 0u;
        for (var shift = 0; shift < 32; shift += 8)
            result |= ((a >> shift & 255) * (b >> shift & 255) + 127) / 255 << shift;
        return result;
    }

    internal static Vertex Between(in Vertex a, in Vertex b, float t) =>
        new(Vector3.Lerp(a.Position, b.Position, t), a.Color == b.Color ? a.Color : t < 0.5f ? a.Color : b.Color,
            Vector2.Lerp(a.Texture, b.Texture, t));

    /// <summary>Multiplies all four parts of the color.</summary>
    internal void Fade(float share)
    {
        var factor = (uint)(Math.Clamp(share, 0, 1) * 256);
        Color = (Color & 0xFF00FF) * factor >> 8 & 0xFF00FF | (Color >> 8 & 0xFF00FF) * factor & 0xFF00FF00;
    }
}
