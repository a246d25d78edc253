namespace Orvane.Logic;

/// <summary>Confound: the opponent discards a card or lets the fog move.</summary>
public sealed class MakeChoiceDiscardOrLetMoveFogsEAD(int ownerId) : ExpectedActionData_core(ownerId);

public sealed class MakeChoiceDiscardOrLetMoveFogsPAD(MakeChoiceDiscardOrLetMoveFogsPAD.SelectedOption actionSelectedOption, int ownerId)
    : PerformedActionData_core(ownerId)
{
    public enum SelectedOption
    {
        Invalid = 0,
        DiscardCard = 1,
        MoveFogs = 2,
    }

    public SelectedOption ActionSelectedOption { get; private set; } = actionSelectedOption;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        ActionSelectedOption = f.Value(nameof(ActionSelectedOption), ActionSelectedOption);
    }
}
