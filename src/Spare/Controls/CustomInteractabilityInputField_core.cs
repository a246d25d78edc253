/*
 * Joins a text field with the element that holds its custom usability, sounds and state. The
 * properties pass straight through to that element, so the field keeps no copy that could differ
 * from it. State changes go to the base field and then to the element, and the end of an input is
 * turned into one of three events.
 */
namespace Spare;

/// <summary>A text field that can look out of use and has a line for what is wrong with its text.</summary>
[Cloneable]
public class CustomInteractabilityInputField_core : ReportingInputField, ICustomInteractable
{
    public Label? feedbackText;

    public event Action<CustomInteractabilityInputField_core>? InputFieldSubmitted, InputFieldCanceled;
    public event Action<CustomInteractabilityInputField_core>? TouchScreenKeyboardClosedByTouchOutside;

    public int InactiveSoundId { get => Element.InactiveSoundId; set => Element.InactiveSoundId = value; }
    public CustomInteractabiltySelectionState CustomSelectionState => Element.CustomSelectionState;
    public bool CustomInteractable { get => Element.CustomInteractable; set => Element.CustomInteractable = value; }

    /// <summary>
    /// Fetched on first use and kept, so all members work with the same element.
    /// </summary>
    private CustomInteractabilityElement_core Element => field ??= CustomInteractabilityElement_core.Of(this);

    public void SetFeedbackText(string text) => feedbackText?.SayAsItIs(text);

    public void SetFeedbackTextActive(bool active) => feedbackText?.Object.SetActive(active);

    /// <summary>
    /// An ending that is neither submitted nor cancelled counts as a touch outside the keyboard.
    /// </summary>
    protected override void Report(Ending ending) => (ending switch
    {
        Ending.Submitted => InputFieldSubmitted,
        Ending.Cancelled => InputFieldCanceled,
        _ => TouchScreenKeyboardClosedByTouchOutside,
    })?.Invoke(this);

    protected override void DoTransition(SelectionState state, bool instant)
    {
        base.DoTransition(state, instant);
        Element.DoStateTransition(state, instant);
    }
}
