namespace Spare;

/// <summary>Tells the material of particles in a scroll view which part of the screen they may be seen in.</summary>
public sealed class ParticleMask_core : Component
{
    public RectMask? mask;
    public MaterialValues? material;

    private Box? _clipped;

    public void SetupMask(RectMask? newMask)
    {
        mask = newMask;
        _clipped = null;
        Clip();
    }

    protected override void Created() => Clip();

    // Not only scrolling moves the mask: so does the layout, which has not run yet when it is created.
    protected override void AfterUpdates() => Clip();

    private void Clip()
    {
        if (mask?.Rect?.WorldBox() is not { } box || box == _clipped)
            return;
        _clipped = box;
        material?.Set("_ClipRect", new Vector4(box.X, box.Y, box.Right, box.Top));
        material?.Set("_UseClipRect", 1);
    }
}
