namespace Engine;

/// <summary>The place of something flat: a size, anchored to the parent's rectangle.</summary>
public class Rectangle : Place
{
    public Vector2 AnchorMin { get; set; } = new(0.5f);
    public Vector2 AnchorMax { get; set; } = new(0.5f);
    public Vector2 Pivot { get; set; } = new(0.5f);
    public Vector2 AnchoredPosition { get; set; }
    public Vector2 SizeDelta { get; set; } = new(100);
    public Vector2 OffsetMin { get; set; }
    public Vector2 OffsetMax { get; set; }

    public Vector2 Size => default;

    /// <summary>The edges around the pivot.</summary>
    public Box Local => default;

    public Vector3 WorldCentre => default;

    /// <summary>Keeps the anchors.</summary>
    public void SetSize(Axis axis, float size) { }
    public void SetSize(Vector2 size) { }

    /// <summary>In the world: lower left, upper left, upper right, lower right.</summary>
    public void Corners(Span<Vector3> four) { }

    public bool ContainsWorld(Vector2 point) => false;

    /// <summary>Takes pivot, anchors, anchored position, size and local scale.</summary>
    public void CopyFrom(Rectangle other) { }

    /// <summary>Fills the parent but for the given margins.</summary>
    public void Stretch(float left = 0, float bottom = 0, float right = 0, float top = 0) { }
}
