namespace Orvane.Logic;

/// <summary>A choice among the options of a card. It is only shown: the steps that follow carry it out.</summary>
public sealed class TutorialSelectCardOptionsEAD(
    int ownerId, IReadOnlyList<IReadOnlyList<ExpectedActionData_core>>? actionsToChooseFrom, int least, int most)
    : SelectOptionsFromListEAD(ownerId, actionsToChooseFrom, least, most);

public sealed class TutorialSelectCardOptionsPAD(int ownerId, IReadOnlyList<int>? selectedOptions) : PerformedActionData_core(ownerId)
{
    public IReadOnlyList<int>? SelectedOptions { get; private set; } = selectedOptions;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        SelectedOptions = f.List(nameof(SelectedOptions), SelectedOptions);
    }
}
