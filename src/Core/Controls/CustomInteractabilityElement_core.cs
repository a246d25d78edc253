namespace Core;

/// <summary>Holds whether its control is in use, and passes that and the control's state on to its looks and its sound.</summary>
[Cloneable]
public class CustomInteractabilityElement_core : Component, IPointerEnter, IPointerExit
{
    [Configured] private bool _customInteractable = true;
    private int? _originalSoundId;

    public event Action<CustomInteractabilityElement_core>? OnPointerEntered, OnPointerExited;
    public event Action<CustomInteractabilityElement_core, CustomInteractabiltySelectionState>? OnCustomInteractabilityElementChangedState;

    [Configured] public int InactiveSoundId { get; set; } = PlaySoundOnClick.InactiveClick;
    public CustomInteractabiltySelectionState CustomSelectionState { get; private set; }

    public bool CustomInteractable
    {
        get => _customInteractable;
        set
        {
            if (_customInteractable == value)
                return;
            _customInteractable = value;
            // The click that puts a button out of use still sounds as one that worked.
            this.AtEndOfFrame(SetInactiveSoundIdIfNeeded);
            foreach (var changer in Object.Components.OfType<CustomInteractabilityGraphicsChangerBase_core>())
                changer.RefreshCustomInteractabilityGraphics(value);
        }
    }

    public static CustomInteractabiltySelectionState SelectionStateToCustomInteractabiltySelectionState(int selectionState) =>
        selectionState is >= 0 and <= 3 ? (CustomInteractabiltySelectionState)selectionState : CustomInteractabiltySelectionState.Disabled;

    /// <summary>The element of a control; one is added where the builder gave none.</summary>
    public static CustomInteractabilityElement_core Of(Control control) =>
        control.Object.Get<CustomInteractabilityElement_core>() ?? control.Object.Add<CustomInteractabilityElement_core>();

    public void DoStateTransition(SelectionState state, bool instant) =>
        DoStateTransition(SelectionStateToCustomInteractabiltySelectionState((int)state), instant);

    public void DoStateTransition(CustomInteractabiltySelectionState state, bool instant)
    {
        CustomSelectionState = state;
        foreach (var changer in Object.Components.OfType<CustomInteractabilityGraphicsChangerBase_core>())
            changer.DoStateTransition(state, instant);
        OnCustomInteractabilityElementChangedState?.Invoke(this, state);
    }

    public void OnPointerEnter(PointerArgs e) => OnPointerEntered?.Invoke(this);

    public void OnPointerExit(PointerArgs e) => OnPointerExited?.Invoke(this);

    private void SetInactiveSoundIdIfNeeded()
    {
        if (Object.Get<PlaySoundOnClick>() is not { } sound)
            return;
        _originalSoundId ??= sound.SoundId;
        sound.SoundId = _customInteractable ? _originalSoundId.Value : InactiveSoundId;
    }
}
