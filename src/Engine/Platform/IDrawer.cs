namespace Engine.Platform;

public enum Blend { Alpha, Add, None }

/// <summary>A corner of what is drawn: window pixels or world units, texture place 0..1 from the upper left, colour not premultiplied.</summary>
public record struct Vertex(Vector3 Position, Vector2 Texture, Color Color);

/// <summary>Draws batches of triangles. The drawing code fills it in phase 10 of the frame.</summary>
public interface IDrawer
{
    void Begin(Color background);

    /// <summary>Four corners a quad: lower left, upper left, upper right, lower right.</summary>
    void Quads(ReadOnlySpan<Vertex> corners, Texture? texture, Box clip, int stencil, Blend blend);

    void End();
}

/// <summary>Draws nothing.</summary>
public sealed class NoDrawer : IDrawer
{
    public void Begin(Color background) { }
    public void Quads(ReadOnlySpan<Vertex> corners, Texture? texture, Box clip, int stencil, Blend blend) { }
    public void End() { }
}
