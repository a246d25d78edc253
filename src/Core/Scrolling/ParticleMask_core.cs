namespace Core;

/// <summary>Tells the material of particles in a scroll view which part of the screen they may be seen in.</summary>
public sealed class ParticleMask_core : Component
{
    public RectMask? mask;
    public ScrollView? scrollView;
    public MaterialValues? material;

    public void SetupMask(RectMask? newMask, ScrollView? newScrollView = null)
    {
        mask = newMask;
        scrollView = newScrollView;
        scrollView?.Changed += _ => Clip();
        Clip();
    }

    protected override void Created() => SetupMask(mask, scrollView);

    private void Clip()
    {
        if (mask?.Rect?.WorldBox() is not { } box)
            return;
        material?.Set("_ClipRect", new Vector4(box.X, box.Y, box.Right, box.Top));
        material?.Set("_UseClipRect", 1);
    }
}
