namespace Spare;

/// <summary>Darkens the whole board a little.</summary>
public sealed class Vignette : Component
{
    private const float visibleAlpha = 0.2f, animDuration = 0.3f;

    private OpacityGroup background = null!;

    public static Vignette Build(SceneObject canvas) => Ui.Area(canvas, "Vignette").Add<Vignette>(vignette =>
    {
        vignette.background = HudUi.Group(vignette.Object, "Shade").FadedOut();
        Ui.Picture(vignette.background.Object, "Ink", "", Theme.Ink.WithAlpha(visibleAlpha));
    });

    public void Show() => background.FadeActive(true, animDuration);

    public void Hide() => background.FadeActive(false, animDuration);
}
