namespace Engine;

/// <summary>A living figure in the world; it moves and stands still as a <see cref="Skeleton"/> does.</summary>
public class WorldSkeleton : SpriteView
{
    public WorldSkeleton() => State = new SkeletonPlayer(this);

    public SkeletonPlayer State { get; }

    private protected override float Growth => State.Growth;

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
}
