namespace Orvane.Logic;

/// <summary>Whether the Invisible Man or a fog token moves.</summary>
public sealed class MakeChoiceMoveFogOrInvisibleManEAD(int ownerId) : ExpectedActionData_core(ownerId);

public sealed class MakeChoiceMoveFogOrInvisibleManPAD(MakeChoiceMoveFogOrInvisibleManPAD.SelectedOption actionSelectedOption, int ownerId)
    : PerformedActionData_core(ownerId)
{
    public enum SelectedOption
    {
        Invalid = 0,
        MoveInvisibleMan = 1,
        MoveFog = 2,
    }

    public SelectedOption ActionSelectedOption { get; private set; } = actionSelectedOption;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        ActionSelectedOption = f.Value(nameof(ActionSelectedOption), ActionSelectedOption);
    }
}
