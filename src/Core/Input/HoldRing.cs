namespace Core;

/// <summary>
/// A ring around the picture of a gamepad button that has to be held: it fills meanwhile, and tells whoever lets go too soon.
/// </summary>
public sealed class HoldRing : Component
{
    private const float Reach = 8, TimeToAction = 1, FullTime = 0.05f, ReadingTime = 3;

    private Image _fill = null!;
    private float _heldFor;
    private double _emptyAt = double.PositiveInfinity;
    private RoutineHandle _advice;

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

    /// <summary>Counts one frame in which the button is held.</summary>
    /// <returns>True once, when it has been held long enough. The full ring is still seen for a moment.</returns>
    public bool Hold()
    {
        _heldFor += Time.Delta;
        _fill.Fill = Math.Min(1, _heldFor / TimeToAction);
        if (_heldFor < TimeToAction)
            return false;
        _heldFor = 0;
        _emptyAt = Time.Now + FullTime;
        return true;
    }

    public void Empty()
    {
        _heldFor = 0;
        _emptyAt = double.PositiveInfinity;
        _fill.Fill = 0;
    }

    /// <summary>For a press that was too short.</summary>
    public void AskToHold()
    {
        Stop(_advice);
        _advice = TextTooltip.Say(this, LanguageManager.GetLocalized("LKey_Controls Hold"), ReadingTime);
    }

    protected override void AfterUpdates()
    {
        if (Time.Now > _emptyAt)
            Empty();
    }

    protected override void BecameInactive() => Empty();
}
