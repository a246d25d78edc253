namespace Engine;

/// <summary>A living figure in the world; it moves and stands still as a <see cref="Skeleton"/> does.</summary>
public class WorldSkeleton : WorldPicture, ICopyState
{
    private float _size = 1;

    public WorldSkeleton()
    {
        State = new SkeletonPlayer(this, () => _size = 1);
        State.Add("idle", FigureMoves.Breathe(size => _size = size));
    }

    public SkeletonPlayer State { get; }

    public Sprite? Sprite { get; set; }

    internal override void Paint(WorldPainter painter)
    {
        if (Sprite is not { } sprite)
            return;
        // It grows from its pivot, where it stands.
        var size = sprite.Size * (_size / Math.Max(0.001f, sprite.PixelsPerUnit));
        var box = new Box(-size.X * sprite.Pivot.X, -size.Y * sprite.Pivot.Y, size.X, size.Y);
        painter.Box(sprite.Texture, sprite.Area, box, painter.PlaceOf(this, facesCamera: false), Color);
    }

    internal override void SwitchedOn()
    {
        base.SwitchedOn();
        Tweener.Add(State);
    }

    internal override void SwitchedOff()
    {
        base.SwitchedOff();
        Tweener.Remove(State);
    }

    void ICopyState.CopyTo(Component copy, CloneMap map)
    {
        var c = (WorldSkeleton)copy;
        CopyBaseTo(c);
        c.Sprite = Sprite;
    }
}
