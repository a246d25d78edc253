/*
 * Builds a shade that starts faded out, then fades it in or out on request.
 */
namespace Spare;

/// <summary>Darkens the whole board a little.</summary>
public sealed class Vignette : Component
{
    private const float VisibleAlpha = 0.2f, AnimDuration = 0.3f;

    private OpacityGroup _background = null!;

    public static Vignette Build(SceneObject canvas) => Ui.Area(canvas, "Vignette").Add<Vignette>(vignette =>
    {
        vignette._background = HudUi.Group(vignette.Object, "Shade").FadedOut();
        // The picture carries the fixed alpha of 0.2; Show and Hide fade only the group around it.
        Ui.Picture(vignette._background.Object, "Ink", "", Theme.Ink.WithAlpha(VisibleAlpha));
    });

    public void Show() => _background.FadeActive(true, AnimDuration);

    public void Hide() => _background.FadeActive(false, AnimDuration);
}
