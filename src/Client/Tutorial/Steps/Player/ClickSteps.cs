namespace Client;

/// <summary>The player presses a button of the game screen.</summary>
public sealed class ScriptableTutorialClickGameplayButton(TutorialGameplayButton gameplayButton, bool holdOnGamepad = false)
    : TutorialPlayerStep
{
    public override ExpectedActionData_core GetEAD() => new TutorialClickButtonEAD(TheGame, gameplayButton, holdOnGamepad);

    public override PerformedActionData_core GetPAD() => new TutorialClickButtonPAD(TheGame);
}

/// <summary>The player chooses one of his fighters.</summary>
public sealed class ScriptableTutorialSelectFighter(FighterID fighter) : TutorialPlayerStep
{
    public override ExpectedActionData_core GetEAD() => new TutorialSelectFighterEAD(fighter.PlayerID, fighter);

    public override PerformedActionData_core GetPAD() => new TutorialSelectFighterPAD(fighter.PlayerID, fighter);
}

/// <summary>The player asks about a hero; the dialog with this number tells him how.</summary>
public sealed class ScriptableTutorialClickHeroInfoState(PlayerCharacterType playerCharacterType, int dialogNum, string dialogID)
    : TutorialPlayerStep
{
    public override ExpectedActionData_core GetEAD() => new TutorialClickHeroInfoEAD(TheGame, playerCharacterType, dialogNum, dialogID);

    public override PerformedActionData_core GetPAD() => new TutorialClickHeroInfoPAD(TheGame, playerCharacterType);
}

/// <summary>The player closes the window about a hero.</summary>
public sealed class ScriptableTutorialCloseHeroInfoState(string dialogID = "", string dialogKey = "") : TutorialPlayerStep
{
    public override ExpectedActionData_core GetEAD() => new TutorialCloseHeroInfoEAD(TheGame, dialogID, dialogKey);

    public override PerformedActionData_core GetPAD() => new TutorialCloseHeroInfoPAD(TheGame);
}
