/*
 * Keeps a status that pointer events set and that others read whenever they need it, as no event
 * is raised. It is Invalid while the component is inactive and returns to Idle on activation, so a
 * press never outlasts a deactivation.
 */
namespace Spare;

/// <summary>Tells whether the pointer is held down on its object.</summary>
public sealed class ContinuousPressButton_core : Component, IPointerDown, IPointerUp, IPointerExit
{
    public enum ContinuousPressStatus { Invalid = 0, Idle = 1, ContinuousPress = 2 }

    public ContinuousPressStatus PressStatus { get; private set; }

    public void OnPointerDown(PointerArgs e) => PressStatus = ContinuousPressStatus.ContinuousPress;

    public void OnPointerUp(PointerArgs e) => PressStatus = ContinuousPressStatus.Idle;

    /// <summary>
    /// Leaving ends the press; coming back with the button still down doesn't resume it.
    /// </summary>
    public void OnPointerExit(PointerArgs e) => PressStatus = ContinuousPressStatus.Idle;

    protected override void BecameActive() => PressStatus = ContinuousPressStatus.Idle;

    protected override void BecameInactive() => PressStatus = ContinuousPressStatus.Invalid;
}
