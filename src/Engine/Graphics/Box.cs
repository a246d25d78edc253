namespace Engine;

/// <summary>An upright rectangle by its lower-left corner and its size.</summary>
public readonly record struct Box(float X, float Y, float Width, float Height)
{
    public float Right => X + Width;
    public float Top => Y + Height;
    public Vector2 Corner => new(X, Y);
    public Vector2 Size => new(Width, Height);
    public Vector2 Centre => new(X + Width / 2, Y + Height / 2);
    public bool IsEmpty => Width <= 0 || Height <= 0;

    public static Box Between(float left, float bottom, float right, float top) => new(left, bottom, right - left, top - bottom);

    public bool Contains(Vector2 p) => p.X >= X && p.Y >= Y && p.X < Right && p.Y < Top;

    /// <summary>The part that both share; empty, never negative, when there is none.</summary>
    public Box Intersect(Box other)
    {
        var left = MathF.Max(X, other.X);
        var bottom = MathF.Max(Y, other.Y);
        return Between(left, bottom, MathF.Max(left, MathF.Min(Right, other.Right)), MathF.Max(bottom, MathF.Min(Top, other.Top)));
    }

    /// <summary>The shortest way into another box. What is too large for it comes to lie around its middle.</summary>
    public Vector2 WayInto(Box room)
    {
        return new Vector2(Way(X, Right, room.X, room.Right), Way(Y, Top, room.Y, room.Top));

        static float Way(float from, float to, float least, float most) => to - from > most - least
            ? (least + most - from - to) / 2
            : Math.Clamp(from, least, most - (to - from)) - from;
    }
}
