namespace Client.Cards;

/// <summary>The boost value beats like a heart while a maneuver may be boosted with the card.</summary>
public sealed class BoostManeuverCardAnimation : Component
{
    private const float beat = 0.45f, swelling = 1.25f;

    private AnimatedLayout glow = null!;

    internal void Build(AnimatedLayout light) => glow = light;

    public void Show()
    {
        Object.SetActive(true);
        (glow.Alpha, glow.Scale) = (0, Vector3.One);
        Swell();
    }

    public void Hide()
    {
        glow.Cancel();
        Object.SetActive(false);
    }

    private void Swell() => glow.Animate(beat, () => (glow.Alpha, glow.Scale) = (1, new Vector3(swelling)), () =>
        glow.Animate(beat, () => (glow.Alpha, glow.Scale) = (0.25f, Vector3.One), Swell));
}
