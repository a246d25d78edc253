namespace Spare;

/// <summary>Does nothing, in the name of a player.</summary>
public sealed class ScriptableTutorialStateTransitionDummyAction(int playerID) : TutorialStep
{
    public override ExpectedActionData_core GetEAD() => new TutorialDummyEAD_core(playerID, UndoStateType_core.CanBeUndo);

    public override PerformedActionData_core GetPAD() => new TutorialDummyPAD_core(playerID);
}

/// <summary>Takes a sidekick off the board.</summary>
public sealed class ScriptableTutorialKillFighter(FighterID fighter) : TutorialStep
{
    public override ExpectedActionData_core GetEAD() =>
        new DefeatFighterEAD(fighter, new DamageSource(DamageSource.DamageSourceType.Game, fighter), TheGame);

    public override PerformedActionData_core GetPAD() => new DefeatFighterPAD(TheGame);
}

/// <summary>Adds to what an open dialog says, after a pause.</summary>
public sealed class ScriptableTutorialExtendDialogAfterDelay(string dialogElementId, string dialogMessageKey, float delay = 0.6f)
    : TutorialViewStep
{
    protected override void Animate(TutorialController tutorial, Action done) => tutorial.Start(AddTextWithDelay(done));

    private Routine AddTextWithDelay(Action done)
    {
        yield return Wait.Seconds(delay);
        (TutorialID_core.Find(dialogElementId) as TutorialCharacterDialog)?.AddText(LanguageManager.GetLocalized(dialogMessageKey));
        done();
    }
}

/// <summary>Brings spaces into view. The camera stays there when the player goes back.</summary>
public sealed class ScriptableTutorialMoveCameraToSpacesList(params IReadOnlyList<int> spaces) : TutorialViewStep
{
    protected override void Animate(TutorialController tutorial, Action done)
    {
        if (spaces.Count == 0)
            done();
        else
            tutorial.Animations.MoveCameraToSpaces(spaces, done);
    }
}
