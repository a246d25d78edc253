namespace Client;

/// <summary>The boost value beats like a heart while a maneuver may be boosted with the card.</summary>
public sealed class BoostManeuverCardAnimation : Component
{
    private const float Beat = 0.45f, Swelling = 1.25f;

    private AnimatedLayout _glow = null!;

    internal void Build(AnimatedLayout light) => _glow = light;

    public void Show()
    {
        Object.SetActive(true);
        _glow.Alpha = 0;
        _glow.Scale = Vector3.One;
        Swell();
    }

    public void Hide()
    {
        _glow.Cancel();
        Object.SetActive(false);
    }

    private void Swell() => _glow.Animate(Beat, () =>
    {
        _glow.Alpha = 1;
        _glow.Scale = new Vector3(Swelling);
    }, () =>
        _glow.Animate(Beat, () =>
        {
            _glow.Alpha = 0.25f;
            _glow.Scale = Vector3.One;
        }, Swell));
}
