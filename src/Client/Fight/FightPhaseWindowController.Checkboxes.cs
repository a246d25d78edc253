/*
 * Puts tick boxes on one card of the fight and passes on their changes. Both setup methods go
 * through ShowCheckboxes, which clears the opposite card first, so that GetActicveCheckbox, which
 * looks at the left card before the right, finds the boxes set up last. Changes on either card
 * come out of the one event here.
 */
namespace Client;

// Choices that are ticked on one of the two cards.
public sealed partial class FightPhaseWindowController
{
    public event Action? OnCheckboxValueChanged;

    public void SetupCheckboxForLeftLabel(PlayerCharacterType hero, IReadOnlyList<IReadOnlyList<ExpectedActionData_core>> options, int min,
        int max) =>
        ShowCheckboxes(LeftFightLabel, boxes => boxes.Setup(hero, options, min, max));

    public void SetupCheckboxForRightLabel(PlayerCharacterType hero, IReadOnlyList<IReadOnlyList<ExpectedActionData_core>> options, int min,
        int max) =>
        ShowCheckboxes(RightFightLabel, boxes => boxes.Setup(hero, options, min, max));

    /// <summary>The boxes that are shown, if any.</summary>
    public CheckboxContent? GetActicveCheckbox() =>
        LeftFightLabel.CardView.IsCheckboxVisible ? LeftFightLabel.CardView.CheckboxContent
        : RightFightLabel.CardView.IsCheckboxVisible ? RightFightLabel.CardView.CheckboxContent
        : null;

    public void ClearCheckboxes()
    {
        RightFightLabel.CardView.HideCheckboxContent(true);
        LeftFightLabel.CardView.HideCheckboxContent(true);
    }

    /// <summary>
    /// Build calls this once, when both labels exist; a second call would raise the event twice for
    /// each change.
    /// </summary>
    private void ListenToCards()
    {
        LeftFightLabel.CardView.OnCheckboxValueChanged += () => OnCheckboxValueChanged?.Invoke();
        RightFightLabel.CardView.OnCheckboxValueChanged += () => OnCheckboxValueChanged?.Invoke();
    }

    private void ShowCheckboxes(FightWindowLabel label, Action<CheckboxContent> setup)
    {
        (label == LeftFightLabel ? RightFightLabel : LeftFightLabel).CardView.HideCheckboxContent(true);
        // Has to come before the setup, which takes CheckboxContent as present.
        label.CardView.CrateCheckboxIfNeeded();
        setup(label.CardView.CheckboxContent!);
        label.CardView.ShowCheckboxContent(false);
    }
}
