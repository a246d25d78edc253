namespace Core;

/// <summary>Shows graphics in one of two colors, as a condition says: chosen or not, open or folded.</summary>
public sealed class TwoLooks : Component
{
    private readonly List<(Graphic Graphic, Color Off, Color On)> _parts = [];
    private float _share;

    public Func<bool> When { get; set; } = () => false;

    public void Add(Graphic graphic, Color off, Color on)
    {
        _parts.Add((graphic, off, on));
        graphic.Color = Color.Lerp(off, on, _share);
    }

    /// <summary>The graphic is seen only while the condition holds.</summary>
    public void Add(Graphic graphic) => Add(graphic, graphic.Color.WithAlpha(0), graphic.Color);

    protected override void BecameActive() => Show(When() ? 1 : 0);

    protected override void FirstFrame() => Show(When() ? 1 : 0);

    protected override void AfterUpdates()
    {
        var share = Math.Clamp(_share + (When() ? 1 : -1) * Time.Delta / Theme.QuickFade, 0, 1);
        if (share != _share)
            Show(share);
    }

    private void Show(float share)
    {
        _share = share;
        foreach (var (graphic, off, on) in _parts)
            graphic.Color = Color.Lerp(off, on, share);
    }
}
