namespace Engine;

/// <summary>A living figure on a canvas: a picture that breathes, or a row of pictures.</summary>
/// <remarks>It plays while it is on; otherwise its time stands still.</remarks>
public class Skeleton : Graphic, ICopyState
{
    public Skeleton() => State = new SkeletonPlayer(this);

    public SkeletonPlayer State { get; }

    public Sprite? Sprite { get; set; }

    protected internal override void Paint(FlatPainter painter)
    {
        if (Sprite is not { } sprite || Rect is not { Local: { IsEmpty: false } room })
            return;
        // It stands on the lower edge and grows from there.
        var size = sprite.Size * (State.Growth * Math.Min(room.Width / sprite.Size.X, room.Height / sprite.Size.Y));
        var area = sprite.Area;
        if (Mirror.FlipsX)
            area = new Box(area.Right, area.Y, -area.Width, area.Height);
        painter.Box(sprite.Texture, area, new Box(room.Centre.X - size.X / 2, room.Y, size.X, size.Y));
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
        var c = (Skeleton)copy;
        CopyBaseTo(c);
        c.Sprite = Sprite;
    }
}
