namespace Spare;

/// <summary>A group's paddings as curves over some number; a side without a curve stays as it is.</summary>
public sealed record PaddingCurves(Curve? Left = null, Curve? Right = null, Curve? Top = null, Curve? Bottom = null)
{
    public void ApplyTo(LayoutGroup group, float across, float down) => group.Padding = new Padding(
        Whole(Left, across) ?? group.Padding.Left, Whole(Right, across) ?? group.Padding.Right,
        Whole(Top, down) ?? group.Padding.Top, Whole(Bottom, down) ?? group.Padding.Bottom);

    private static float? Whole(Curve? curve, float at) => curve is null ? null : MathF.Floor(curve.At(at));
}

/// <summary>Sets a group's paddings from the screen's size in pixels.</summary>
public sealed class PaddingBasedOnScreenSize_core : Component
{
    public LayoutGroup? layout;
    public PaddingCurves paddings = new();

    private (int Width, int Height) _screen;

    protected override void EveryFrame()
    {
        if (layout is null || _screen == (Screen.Width, Screen.Height))
            return;
        _screen = (Screen.Width, Screen.Height);
        paddings.ApplyTo(layout, Screen.Width, Screen.Height);
    }
}
