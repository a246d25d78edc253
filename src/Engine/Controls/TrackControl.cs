namespace Engine;

/// <summary>A control with a handle on a track: a press on the track brings the handle there, a drag takes it along.</summary>
public abstract class TrackControl : Control, IPotentialDrag, IDrag
{
    private float _grip;

    /// <summary>Moves in its parent, the track.</summary>
    [Configured] public Rectangle? HandleRect { get; set; }

    private protected virtual Axis Direction => Axis.X;

    private protected virtual Rectangle? Track => HandleRect?.Object.Parent?.Rect;

    public override void OnPointerDown(PointerArgs e)
    {
        base.OnPointerDown(e);
        if (e.Button != MouseButton.Left || !IsInteractable() || Track is not { } track)
            return;
        // Taken by the handle, the value stays until the pointer moves.
        _grip = HandleRect is { } handle && handle.ContainsWorld(e.Position)
            ? Along(track, new(e.Position, 0)) - Along(track, handle.WorldCentre)
            : 0;
        Follow(e);
    }

    public virtual void OnPotentialDrag(PointerArgs e) => e.UseThreshold = false;

    public virtual void OnDrag(PointerArgs e)
    {
        if (IsInteractable())
            Follow(e);
    }

    internal override void SwitchedOn()
    {
        base.SwitchedOn();
        Show();
    }

    /// <summary>Puts the parts where the value is.</summary>
    private protected abstract void Show();

    /// <summary>The middle of the handle is wanted at a share of the track, perhaps beyond its ends.</summary>
    private protected abstract void MoveTo(float share);

    /// <summary>Lets a part of the track reach from one share of it to another.</summary>
    private protected void Span(Rectangle? part, float from, float to)
    {
        if (part is null)
            return;
        if (Direction == Axis.X)
            (part.AnchorMin, part.AnchorMax) = (part.AnchorMin with { X = from }, part.AnchorMax with { X = to });
        else
            (part.AnchorMin, part.AnchorMax) = (part.AnchorMin with { Y = from }, part.AnchorMax with { Y = to });
    }

    private void Follow(PointerArgs e)
    {
        if (Track is { } track && Layout.Along(track.Size, Direction) is > 0 and var length)
            MoveTo((Along(track, new(e.Position, 0)) - _grip) / length);
    }

    /// <summary>How far along the track a point of the world lies, in its units.</summary>
    private float Along(Rectangle track, Vector3 world)
    {
        var local = track.ToLocal(world);
        return Layout.Along(new Vector2(local.X, local.Y) - track.Local.Corner, Direction);
    }
}
