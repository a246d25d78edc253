namespace Engine;

[Flags]
public enum Mirror { None, X, Y, Both }

/// <summary>For drawing: <see cref="Enum.HasFlag"/> makes garbage until the runtime has optimised its caller.</summary>
internal static class Mirrors
{
    extension(Mirror mirror)
    {
        public bool FlipsX => (mirror & Mirror.X) != 0;
        public bool FlipsY => (mirror & Mirror.Y) != 0;
    }
}

/// <summary>Anything drawn on a canvas. Drawn color = color x tint x opacity of the groups above.</summary>
public abstract class Graphic : Component
{
    private FlatMatrix _lastPlace;

    /// <summary>Belongs to the game.</summary>
    public Color Color { get; set; } = Color.White;

    /// <summary>Belongs to the states of controls.</summary>
    public Color Tint { get; set; } = Color.White;

    public bool CatchesPointer { get; set; } = true;

    /// <summary>Off: masks above do not cut it.</summary>
    public bool Maskable { get; set; } = true;
    public Mirror Mirror { get; set; }

    internal override bool NeedsRectangle => true;

    /// <summary>The next graphic on the same object.</summary>
    internal Graphic? NextHere { get; private set; }

    /// <summary>
    /// Stands where it stood in the last frame: it may lie on whole pixels. What moves keeps its exact place, or it would jump.
    /// </summary>
    internal bool IsStill { get; private set; } = true;

    /// <summary>Moves the tint to a new one; the newest call wins, 0 seconds act at once.</summary>
    public void CrossFade(Color tint, float seconds) => Tweener.CrossFade(this, tint, seconds);

    /// <summary>Does a point of the window lie on this graphic, masks and groups aside?</summary>
    public virtual bool HitTest(Vector2 world) => Rect is { } rect && rect.ContainsWorld(world);

    /// <summary>Draws the graphic in its local units.</summary>
    protected internal abstract void Paint(FlatPainter painter);

    /// <summary>The rectangle has another size now.</summary>
    internal virtual void Resized() { }

    internal void NotePlace(in FlatMatrix place)
    {
        IsStill = place.X == _lastPlace.X && place.Y == _lastPlace.Y && place.XX == _lastPlace.XX && place.YY == _lastPlace.YY
            || _lastPlace.XX == 0;
        _lastPlace = place;
    }

    internal override void SwitchedOn()
    {
        NextHere = null;
        _lastPlace = default;
        ref var first = ref Rect!.Flat.Graphic;
        if (first is null)
        {
            first = this;
            return;
        }

        var last = first;
        while (last.NextHere is { } next)
            last = next;
        last.NextHere = this;
    }

    internal override void SwitchedOff()
    {
        if (Rect is not { } rect)
            return;
        if (rect.Flat.Graphic == this)
            rect.Flat.Graphic = NextHere;
        for (var other = rect.Flat.Graphic; other is not null; other = other.NextHere)
        {
            if (other.NextHere == this)
                other.NextHere = NextHere;
        }

        NextHere = null;
    }

    private protected void CopyBaseTo(Graphic copy)
    {
        copy.Color = Color;
        copy.Tint = Tint;
        copy.CatchesPointer = CatchesPointer;
        copy.Maskable = Maskable;
        copy.Mirror = Mirror;
    }
}
