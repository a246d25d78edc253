/*
 * Pairs a step that waits for a given button with its answer. The answer adds nothing to the owner
 * id, so it says that the step was done but not which button was pressed.
 */
namespace Orvane.Logic;

/// <summary>The player presses a button of the game screen.</summary>
public sealed class TutorialClickButtonEAD(int ownerId, TutorialGameplayButton buttonToClick, bool holdOnGamepad)
    : ExpectedActionData_core(ownerId)
{
    public TutorialGameplayButton ButtonToClick { get; private set; } = buttonToClick;
    public bool HoldOnGamepad { get; private set; } = holdOnGamepad;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        ButtonToClick = f.Value(nameof(ButtonToClick), ButtonToClick);
        HoldOnGamepad = f.Value(nameof(HoldOnGamepad), HoldOnGamepad);
    }
}

public sealed class TutorialClickButtonPAD(int ownerId) : PerformedActionData_core(ownerId);
