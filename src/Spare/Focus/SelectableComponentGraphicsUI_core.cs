/*
 * Shows focus by pulsing some layouts and switching static objects on. Show starts a pulse that
 * renews itself through Pulse's completion callback, and Hide fades it out. While active, the
 * component follows the hub's control type and shows or hides the pictures to match.
 */
namespace Spare;

/// <summary>Shows the gamepad's focus with pictures that pulse, and others that simply appear.</summary>
public class SelectableComponentGraphicsUI_core : SelectableComponentGraphics
{
    public List<AnimatedLayout> animatingElemetnts = [];
    public List<SceneObject> staticElemetnts = [];
    public float maxAlpha = 1, minAlpha = 0.25f, cycleDuration = 2.2f;

    public bool IsVisible { get; private set; }
    public bool IsAnimating => animatingElemetnts.Exists(element => element.IsAnimating);

    private static OrvaneInputManager Hub => OrvaneInputManager.Instance;

    public override void Show(bool isFirstShow)
    {
        // Set even when no gamepad is in use and nothing is drawn, so that Follow can draw the
        // focus after a switch to one.
        IsVisible = true;
        // Stops old pulses before new ones start, or two chains would pull at the same alpha.
        animatingElemetnts.ForEach(element => element.Cancel());
        if (Hub.CurrentControllType != ControllType.CONTROLLER)
            return;
        foreach (var element in animatingElemetnts)
        {
            if (isFirstShow)
                element.Alpha = maxAlpha;
            // A first show starts at maxAlpha and falls; a later one rises from the alpha it
            // finds.
            Pulse(element, rises: !isFirstShow);
        }

        staticElemetnts.ForEach(o => o.SetActive(true));
    }

    public override void Hide()
    {
        IsVisible = false;
        animatingElemetnts.ForEach(element => element.FadeTo(0, cycleDuration / 4));
        staticElemetnts.ForEach(o => o.SetActive(false));
    }

    public void BlinkOnce() => animatingElemetnts.ForEach(element =>
        element.Animate(cycleDuration / 2, () => element.Alpha = maxAlpha, () => element.FadeTo(0, cycleDuration / 2)));

    protected override void BecameActive() => Hub.OnControllTypeChanged += Follow;

    protected override void BecameInactive()
    {
        IsVisible = false;
        // The hub may be gone before this component, so its presence is checked before Instance is
        // used.
        if (OrvaneInputManager.IsInputManagerInstanceActive)
            Hub.OnControllTypeChanged -= Follow;
        animatingElemetnts.ForEach(element => element.Alpha = 0);
    }

    /// <summary>
    /// Each half cycle, 1.1 s by default, starts the opposite one when it completes.
    /// </summary>
    private void Pulse(AnimatedLayout element, bool rises) =>
        element.Animate(cycleDuration / 2, () => element.Alpha = rises ? maxAlpha : minAlpha, () => Pulse(element, !rises));

    private void Follow(ControllType type)
    {
        if (IsVisible && Hub.ShouldShowSelection)
            Show(isFirstShow: true);
        else if (IsVisible)
            Hide();
    }
}
