namespace Engine;

/// <summary>Draws the graphics of its object once more behind them, shifted and in one color.</summary>
public abstract class GraphicEffect : Component, ICopyState
{
    public Color Color { get; set; } = Color.Black.WithAlpha(0.5f);

    /// <summary>In canvas units, y up.</summary>
    public Vector2 Distance { get; set; } = new(1, -1);

    internal override bool NeedsRectangle => true;

    internal GraphicEffect? NextHere { get; private set; }

    internal abstract ReadOnlySpan<Vector2> Directions { get; }

    internal override void SwitchedOn()
    {
        NextHere = Rect!.Flat.Effect;
        Rect.Flat.Effect = this;
    }

    internal override void SwitchedOff()
    {
        if (Rect is not { } rect)
            return;
        if (rect.Flat.Effect == this)
            rect.Flat.Effect = NextHere;
        for (var other = rect.Flat.Effect; other is not null; other = other.NextHere)
        {
            if (other.NextHere == this)
                other.NextHere = NextHere;
        }
    }

    void ICopyState.CopyTo(Component copy, CloneMap map)
    {
        ((GraphicEffect)copy).Color = Color;
        ((GraphicEffect)copy).Distance = Distance;
    }
}

/// <summary>A contour: the graphic four times, towards the corners.</summary>
public class Outline : GraphicEffect
{
    private static readonly Vector2[] Corners = [new(1, 1), new(1, -1), new(-1, 1), new(-1, -1)];

    internal override ReadOnlySpan<Vector2> Directions => Corners;
}

/// <summary>A contour that is equally wide all around, also at the points of large letters.</summary>
public class RoundOutline : Outline
{
    private static readonly Vector2[] Eight = Around(8), Sixteen = Around(16);

    internal override ReadOnlySpan<Vector2> Directions => Distance.X > 3 ? Sixteen : Eight;

    private static Vector2[] Around(int count) =>
        [.. Enumerable.Range(0, count).Select(i => new Vector2(MathF.Cos(i * MathF.Tau / count), MathF.Sin(i * MathF.Tau / count)))];
}

/// <summary>A hard shadow.</summary>
public class Shadow : GraphicEffect
{
    private static readonly Vector2[] Once = [Vector2.One];

    internal override ReadOnlySpan<Vector2> Directions => Once;
}
