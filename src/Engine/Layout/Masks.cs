namespace Engine;

/// <summary>Cuts off everything below outside its rectangle; the pointer does not reach it there either.</summary>
public class RectMask : Component, ICopyState
{
    /// <summary>Left, bottom, right, top; a negative one widens.</summary>
    public Vector4 Padding { get; set; }

    internal override bool NeedsRectangle => true;

    /// <summary>In window pixels.</summary>
    internal Box Opening
    {
        get
        {
            var local = Rect!.Local;
            return FlatWalk.Around(new FlatMatrix(Place.LocalToWorld), Box.Between(
                local.X + Padding.X, local.Y + Padding.Y,
                Math.Max(local.X + Padding.X, local.Right - Padding.Z), Math.Max(local.Y + Padding.Y, local.Top - Padding.W)));
        }
    }

    internal override void SwitchedOn() => Rect!.Flat.RectMask = this;

    internal override void SwitchedOff()
    {
        if (Rect is { } rect && rect.Flat.RectMask == this)
            rect.Flat.RectMask = null;
    }

    void ICopyState.CopyTo(Component copy, CloneMap map) => ((RectMask)copy).Padding = Padding;
}

/// <summary>Cuts off everything below outside the opaque pixels of the image on its object.</summary>
public class ShapeMask : Component, ICopyState
{
    /// <summary>The image itself is seen as well.</summary>
    public bool ShowGraphic { get; set; } = true;

    internal override bool NeedsRectangle => true;

    internal override void SwitchedOn() => Rect!.Flat.ShapeMask = this;

    internal override void SwitchedOff()
    {
        if (Rect is { } rect && rect.Flat.ShapeMask == this)
            rect.Flat.ShapeMask = null;
    }

    void ICopyState.CopyTo(Component copy, CloneMap map) => ((ShapeMask)copy).ShowGraphic = ShowGraphic;
}

/// <summary>Everything below fades out from an edge towards the right.</summary>
public class WipeMask : Component, ICopyState
{
    /// <summary>Up to here all is seen: local x.</summary>
    public float Edge { get; set; }

    /// <summary>The width of the fading.</summary>
    public float Softness { get; set; }

    internal override bool NeedsRectangle => true;

    internal override void SwitchedOn() => Rect!.Flat.WipeMask = this;

    internal override void SwitchedOff()
    {
        if (Rect is { } rect && rect.Flat.WipeMask == this)
            rect.Flat.WipeMask = null;
    }

    void ICopyState.CopyTo(Component copy, CloneMap map)
    {
        ((WipeMask)copy).Edge = Edge;
        ((WipeMask)copy).Softness = Softness;
    }
}
