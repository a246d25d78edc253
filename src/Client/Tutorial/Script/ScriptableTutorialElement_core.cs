namespace Client;

/// <summary>One step of a chapter. It holds no state, so the same step serves every game.</summary>
public abstract class ScriptableTutorialElement_core
{
    protected const int TheGame = LogicConsts_core.ControllerActionPlayerID;

    /// <summary>For logs and crash reports; the name of its kind unless the chapter gives another.</summary>
    [field: MaybeNull]
    public string Name
    {
        get => field ?? GetType().Name;
        init;
    }

    public virtual TutorialElementExecutionType GetExecutionType() => TutorialElementExecutionType.Automatic;

    public abstract ExpectedActionData_core GetEAD();

    public abstract PerformedActionData_core? GetPAD();

    /// <summary>Just before the tutorial performs the step. Nothing is animated while earlier chapters are caught up on.</summary>
    public virtual void viewChangesOnAutomaticAction(TutorialController_core controller, bool isAnimated)
    {
    }

    /// <summary>After the step was taken back: restores the screen that it found.</summary>
    public virtual void viewChangesOnAutomaticUndo(TutorialController_core controller, bool isAnimated)
    {
    }

    /// <summary>For the kinds that the game has no animation for. The game waits for <paramref name="afterAnimationAction"/>.</summary>
    public virtual void postActionAnimation(TutorialController_core controller, Action? afterAnimationAction) =>
        afterAnimationAction?.Invoke();
}
