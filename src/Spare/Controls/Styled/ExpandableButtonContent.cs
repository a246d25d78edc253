/*
 * Slides a panel between x 0 when open and x 277 when closed, and swaps two icons to match. Clicks
 * go by status, which changes as the slide starts, not when it ends, so a click during a slide
 * asks for the opposite one.
 */
namespace Spare;

/// <summary>A panel that slides out beside its button with one click, and back with the next.</summary>
public sealed class ExpandableButtonContent : Component
{
    private const float ClosedX = 277;

    public CustomInteractabilityButton_core? button;
    public AnimatedLayout? expandableContentAnimatedLayout;
    public SceneObject? globeIconObject, arrowIconObject;
    public float hoverAnimationDuration = 2;

    public enum ExpandedContentStatus { Invalid = 0, Open = 1, Closed = 2 }

    public ExpandedContentStatus status { get; private set; }

    protected override void Created() => button?.Clicked += () => AnimateExpandableContent(open: status != ExpandedContentStatus.Open);

    protected override void BecameActive() => AnimateExpandableContent(open: false);

    private void AnimateExpandableContent(bool open)
    {
        // Without a panel status stays Invalid and the icons are left alone.
        if (expandableContentAnimatedLayout is not { } panel)
            return;
        // The panel must be active to be seen sliding in; on closing, only the completion callback
        // deactivates it, so the way out is visible too.
        if (open)
            panel.Object.SetActive(true);
        panel.Animate(hoverAnimationDuration, () => panel.X = open ? 0 : ClosedX, () => panel.Object.SetActive(open));
        status = open ? ExpandedContentStatus.Open : ExpandedContentStatus.Closed;
        globeIconObject?.SetActive(!open);
        arrowIconObject?.SetActive(open);
    }
}
