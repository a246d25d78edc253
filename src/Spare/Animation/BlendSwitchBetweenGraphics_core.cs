/*
 * Makes the chosen picture of a list visible and hides the others, either at once or by fading
 * them all at the same time.
 */
namespace Spare;

/// <summary>Shows one of several pictures and fades from one to the next.</summary>
public sealed class BlendSwitchBetweenGraphics_core : Component
{
    private const float AnimationDuration = 0.4f;

    public IReadOnlyList<AnimatedLayout> Graphics { get; set; } = [];

    public void SwitchTo(int index, bool animating)
    {
        // An index out of range leaves the present picture as it is.
        if (index < 0 || index >= Graphics.Count)
            return;
        for (var i = 0; i < Graphics.Count; i++)
            if (Objects.Exists(Graphics[i]))
                Show(Graphics[i], i == index, animating);
    }

    private static void Show(AnimatedLayout graphic, bool visible, bool animating)
    {
        var alpha = visible ? 1 : 0;
        // A picture must be active before it fades in. One that fades out is switched off only
        // when its fade has ended.
        if (visible)
            graphic.Object.SetActive(true);
        if (animating)
        {
            graphic.Animate(AnimationDuration, () => graphic.Alpha = alpha, () => graphic.Object.SetActive(visible));
            return;
        }

        graphic.Alpha = alpha;
        graphic.Object.SetActive(visible);
    }
}
