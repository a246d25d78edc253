/*
 * Lets input and state transitions reach the base toggle only while CustomInteractable is true, by
 * passing them through IfInUse. The setter applies look and sound itself, since the transitions
 * are held back out of use. The derived class ties a glow image to the toggle's value.
 */
namespace Spare;

/// <summary>A styled toggle. Out of use it keeps its value and its pale look, but still reports the click.</summary>
public class ToggleWithCustomInteractability_core : ToggleWithGraphicsContent
{
    public OutOfUseLayers outOfUse = new() { disabledAlpha = 0.2f };
    public int IncactiveSoundId = PlaySoundOnClick.InactiveClick;

    public event Action<ToggleWithCustomInteractability_core>? OnToggleClicked;

    public bool CustomInteractable
    {
        get;
        set
        {
            field = value;
            outOfUse.SetSound(Object, value, IncactiveSoundId);
            // Passing disabledAlpha keeps the shadow faintly visible out of use, where the core
            // button passes 0.
            outOfUse.ShowMain(value, outOfUse.disabledAlpha);
            outOfUse.ShowRest(value);
            Graphics.CrossFade(value ? Colors.Normal : Colors.Disabled, Colors.FadeDuration);
        }
    } = true;

    public override void OnPointerDown(PointerArgs e) => IfInUse(() => base.OnPointerDown(e));

    public override void OnSubmit(SelectArgs e) => IfInUse(() => base.OnSubmit(e));

    public override void OnPointerClick(PointerArgs e)
    {
        IfInUse(() => base.OnPointerClick(e));
        // Raised once the base has handled the click. Receivers that must tell the two cases apart
        // have to read CustomInteractable; a submit does not raise it.
        OnToggleClicked?.Invoke(this);
    }

    protected override void DoTransition(SelectionState state, bool instant) => IfInUse(() => base.DoTransition(state, instant));

    private void IfInUse(Action action)
    {
        if (CustomInteractable)
            action();
    }
}

/// <summary>A styled toggle that glows while it is on.</summary>
public sealed class ToggleWithCustomInteractability : ToggleWithCustomInteractability_core
{
    public Image? toggleGlow;

    protected override void Created()
    {
        // The subscription covers later changes only, so the current value is applied once by
        // hand.
        Changed += isOn => toggleGlow?.Object.SetActive(isOn);
        toggleGlow?.Object.SetActive(IsOn);
    }
}
