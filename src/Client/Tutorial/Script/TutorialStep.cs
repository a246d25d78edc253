namespace Client;

/// <summary>A step that works with the views of the game. Under a controller without a screen it only drives the rules.</summary>
public abstract class TutorialStep : ScriptableTutorialElement_core
{
    public sealed override void viewChangesOnAutomaticAction(TutorialController_core controller, bool isAnimated)
    {
        if (controller is TutorialController tutorial)
            Show(tutorial, isAnimated);
    }

    public sealed override void viewChangesOnAutomaticUndo(TutorialController_core controller, bool isAnimated)
    {
        if (controller is TutorialController tutorial)
            TakeBack(tutorial, isAnimated);
    }

    public sealed override void postActionAnimation(TutorialController_core controller, Action? afterAnimationAction)
    {
        if (controller is TutorialController tutorial)
            Animate(tutorial, Once.Wrap(afterAnimationAction));
        else
            afterAnimationAction?.Invoke();
    }

    /// <inheritdoc cref="ScriptableTutorialElement_core.viewChangesOnAutomaticAction"/>
    protected virtual void Show(TutorialController tutorial, bool animated)
    {
    }

    /// <inheritdoc cref="ScriptableTutorialElement_core.viewChangesOnAutomaticUndo"/>
    protected virtual void TakeBack(TutorialController tutorial, bool animated)
    {
    }

    /// <summary>After the step was performed. The game waits for <paramref name="done"/>.</summary>
    protected virtual void Animate(TutorialController tutorial, Action done) => done();
}

/// <summary>A step that changes nothing in the rules, and is there for what it does on the screen.</summary>
public abstract class TutorialViewStep : TutorialStep
{
    public sealed override ExpectedActionData_core GetEAD() => new TutorialDummyEAD_core(TheGame, UndoStateType_core.CanBeUndo);

    public sealed override PerformedActionData_core GetPAD() => new TutorialDummyPAD_core(TheGame);
}

/// <summary>A step that the player answers.</summary>
public abstract class TutorialPlayerStep : TutorialStep
{
    public sealed override TutorialElementExecutionType GetExecutionType() => TutorialElementExecutionType.Custom;
}
