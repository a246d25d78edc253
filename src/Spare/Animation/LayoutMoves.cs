/*
 * Shorthand for animating a layout's alpha, scale or position: each method hands Animate a
 * duration and a closure that sets the end value.
 */
namespace Spare;

/// <summary>One animated change of a part that may be missing.</summary>
public static class LayoutMoves
{
    public static void FadeTo(this AnimatedLayout? layout, float alpha, float seconds) =>
        layout?.Animate(seconds, () => layout.Alpha = alpha);

    public static void ScaleTo(this AnimatedLayout? layout, float scale, float seconds) =>
        layout?.Animate(seconds, () => layout.Scale1(scale));

    public static void MoveTo(this AnimatedLayout? layout, Rectangle? target, float seconds)
    {
        // Without a target the layout stays where it is.
        if (target is not null)
            layout?.Animate(seconds, () => layout.Position = target.LocalPosition.AsVector2());
    }
}
