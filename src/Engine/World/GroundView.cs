namespace Engine;

/// <summary>
/// A large picture that lies in the plane of its object, x to the right and z away. It is drawn in tiles, so that light from
/// <see cref="Light.OnScreen"/> changes smoothly over it.
/// </summary>
public sealed class GroundView : WorldPicture, ICopyState
{
    /// <summary>The side of a tile, at most.</summary>
    public float Tile { get; set; } = 2;

    public Texture? Texture { get; set; }

    /// <summary>Where the whole picture would lie, around the object, in x and z.</summary>
    public Box Covers { get; set; }

    /// <summary>The part of it that is drawn.</summary>
    public Box Drawn { get; set; }

    internal override void Paint(WorldPainter painter)
    {
        var at = Place.Position;
        var color = Platform.Vertex.Pack(Color);
        int columns = Math.Max(1, (int)MathF.Ceiling(Drawn.Width / Tile)), rows = Math.Max(1, (int)MathF.Ceiling(Drawn.Height / Tile));
        var step = new Vector2(Drawn.Width / columns, Drawn.Height / rows);
        for (var row = 0; row < rows; row++)
            for (var column = 0; column < columns; column++)
            {
                var box = new Box(Drawn.X + column * step.X, Drawn.Y + row * step.Y, step.X, step.Y);
                var area = new Box((box.X - Covers.X) / Covers.Width, (Covers.Top - box.Top) / Covers.Height, box.Width / Covers.Width,
                    box.Height / Covers.Height);
                painter.Quad(Texture, area, Color.A < 1 ? Platform.Blend.Alpha : Platform.Blend.None, color,
                    At(box.X, box.Y), At(box.X, box.Top), At(box.Right, box.Top), At(box.Right, box.Y));
            }

        Vector3 At(float x, float z) => at + new Vector3(x, 0, z);
    }

    void ICopyState.CopyTo(Component copy, CloneMap map)
    {
        var c = (GroundView)copy;
        CopyBaseTo(c);
        c.Texture = Texture;
        c.Covers = Covers;
        c.Drawn = Drawn;
        c.Tile = Tile;
    }
}
