namespace Client;

/// <summary>What the tutorial does when a step comes to the front of the timeline.</summary>
public enum TutorialElementExecutionType
{
    Invalid,

    /// <summary>Performs it.</summary>
    Automatic,

    /// <summary>Waits for the player to read on.</summary>
    WaitForClick,

    /// <summary>Waits for the player's answer.</summary>
    Custom,

    /// <summary>Performs it as if the player had, so that going back stops there.</summary>
    HalfAutomatic,
}

/// <summary>A step as one game holds it: what the rules expect, the answer, and what changes on the screen.</summary>
public sealed record TutorialElementData_core(
    ExpectedActionData_core EAD, PerformedActionData_core? PAD, TutorialElementExecutionType executionType)
{
    public Action<TutorialController_core, bool>? viewChangesOnAutomaticAction { get; init; }
    public Action<TutorialController_core, bool>? viewChangesOnAutomaticUndo { get; init; }
    public Action<TutorialController_core, Action?>? postActionAnimation { get; init; }
    public string elementName { get; init; } = "";
    public int stepInChapter { get; init; }
}
