namespace Core;

/// <summary>A ring around the picture of a gamepad button, which fills while that button is held.</summary>
public sealed class HoldRing : Component
{
    private const float Reach = 8;

    private Image _fill = null!;

    /// <summary>How full the ring is, from 0 to 1.</summary>
    public float Fill
    {
        get => _fill.Fill;
        set => _fill.Fill = value;
    }

    public static HoldRing Build(SceneObject glyph) => SceneObject.New<HoldRing>("Hold", glyph, ring =>
    {
        ring.Rect!.Stretch(-Reach, -Reach, -Reach, -Reach);
        Ui.Picture(ring.Object, "Track", "disc-large", Theme.Ink);
        Ui.Picture(ring.Object, "Rim", "ring-large", Theme.Cream);
        ring._fill = Ui.Picture(ring.Object, "Fill", "disc-large", Theme.Chosen);
        ring._fill.Kind = ImageKind.Filled;
        ring._fill.FillKind = FillKind.Round;
        ring._fill.Fill = 0;
        ring.Object.ToFirst();
    });
}
