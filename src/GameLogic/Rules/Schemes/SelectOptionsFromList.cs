namespace Orvane.Logic;

/// <summary>A choice between the options of a card, each of which is a list of actions.</summary>
public class SelectOptionsFromListEAD(
    int ownerId, IReadOnlyList<IReadOnlyList<ExpectedActionData_core>>? actionsToChooseFrom,
    int minToActionsToChoose, int maxActionsToChoose)
    : ExpectedActionData_core(ownerId, canBeSkipped: SkipStateType_core.CanBeSkipped)
{
    public IReadOnlyList<IReadOnlyList<ExpectedActionData_core>>? ActionsToChooseFrom { get; private set; } = actionsToChooseFrom;
    public int MinToActionsToChoose { get; private set; } = minToActionsToChoose;
    public int MaxActionsToChoose { get; private set; } = maxActionsToChoose;

    /// <summary>The options that are open now: the first action of each has to be possible. Answers count their positions here.</summary>
    public IReadOnlyList<IReadOnlyList<ExpectedActionData_core>>? GetActionsToChooseFrom(GameModel gameModel) =>
        ActionsToChooseFrom?.Where(option => option[0].AllConditionFullfield(gameModel)).ToList();

    public override ExpectedActionData_core GetCopy()
    {
        var copy = (SelectOptionsFromListEAD)base.GetCopy();
        copy.ActionsToChooseFrom = ActionsToChooseFrom?
            .Select(option => (IReadOnlyList<ExpectedActionData_core>)[.. option.Select(action => action.GetCopy())])
            .ToList();
        return copy;
    }

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        ActionsToChooseFrom = f.List(nameof(ActionsToChooseFrom), ActionsToChooseFrom);
        MinToActionsToChoose = f.Value(nameof(MinToActionsToChoose), MinToActionsToChoose);
        MaxActionsToChoose = f.Value(nameof(MaxActionsToChoose), MaxActionsToChoose);
    }
}

public sealed class SelectOptionsFromListPAD(int ownerId, IReadOnlyList<int>? selectedOptions) : PerformedActionData_core(ownerId)
{
    /// <summary>Positions among the options offered, in the order of choice.</summary>
    public IReadOnlyList<int>? SelectedOptions { get; private set; } = selectedOptions;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        SelectedOptions = f.List(nameof(SelectedOptions), SelectedOptions);
    }
}
