namespace Spare;

/// <summary>The view of a window that stays on the screen when it is minimised, with its parts arranged in another way.</summary>
public sealed class AnimatedMinimizationView : BaseMinimizedView
{
    /// <summary>The parts that move, and by the same index the rectangle that each takes in the open and in the minimised window.</summary>
    public readonly List<AnimatedLayout> transformsToAnimate = [], normalTemplates = [], minimizedTemplates = [];

    /// <summary>What is seen only while the window is open, and only while it is minimised.</summary>
    public readonly List<AnimatedLayout> normalCanvases = [], minmizedCanvases = [];

    /// <summary>Its first picture says minimise, its second maximise.</summary>
    public BlendSwitchBetweenGraphics_core? minimizeOrMaximizeButtonGraphic;

    private bool _isAnimating;

    public override bool IsViewAnimating => _isAnimating;

    private bool CanAnimate => normalTemplates.Count == transformsToAnimate.Count && minimizedTemplates.Count == transformsToAnimate.Count;

    protected override void ChangeState(ViewState newState, bool animating)
    {
        var isShown = newState != ViewState.CLOSED;
        var seconds = animating ? AnimationsConsts_core.WindowChangeStateAnimationDuration : 0;
        if (isShown)
        {
            Object.SetActive(true);
            Arrange(newState == ViewState.OPENED, seconds);
        }

        if (overlayAnimatedLayout is not { } overlay)
        {
            Complete(newState);
            return;
        }

        _isAnimating = animating;
        overlay.Cancel();
        SetInUse(overlay, isShown);
        Change(overlay, seconds, () => overlay.GroupAlpha = isShown ? 1 : 0, () => Complete(newState));
    }

    protected override void OnMinimisedCompleted()
    {
        InvokeOnViewClosed();
        requestedMinimise = false;
    }

    private static void Change(AnimatedLayout layout, float seconds, Action set, Action? done = null, float delay = 0)
    {
        if (seconds > 0)
        {
            layout.Animate(seconds, set, done, delay);
            return;
        }

        set();
        done?.Invoke();
    }

    private static void SetInUse(AnimatedLayout layout, bool inUse)
    {
        layout.Group!.Interactable = inUse;
        layout.Group.BlocksPointer = inUse;
    }

    private void Arrange(bool isOpen, float seconds)
    {
        if (!CanAnimate)
            DebugLogger_core.LogError("Nie zgadza się liczba elementów do animowania i szablonów");
        foreach (var (part, template) in CanAnimate ? transformsToAnimate.Zip(isOpen ? normalTemplates : minimizedTemplates) : [])
        {
            Change(part, seconds, () =>
            {
                part.Size = template.Size;
                part.Position = template.Position;
                part.Scale = template.Scale;
            });
        }

        // What goes fades in the first half of the time, what comes in the second.
        Fade(normalCanvases, isOpen);
        Fade(minmizedCanvases, !isOpen);
        minimizeOrMaximizeButtonGraphic?.SwitchTo(isOpen ? 0 : 1, seconds > 0);

        void Fade(List<AnimatedLayout> groups, bool comes) => groups.ForEach(group =>
        {
            SetInUse(group, comes);
            Change(group, seconds / 2, () => group.GroupAlpha = comes ? 1 : 0, delay: comes ? seconds / 2 : 0);
        });
    }

    private void Complete(ViewState state)
    {
        _isAnimating = false;
        if (state == ViewState.OPENED)
            OnOpenedCompleted();
        else if (state == ViewState.MINIMISED)
            OnMinimisedCompleted();
        else
            OnClosedCompleted();
    }
}
