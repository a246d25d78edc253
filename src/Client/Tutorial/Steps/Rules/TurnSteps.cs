namespace Client;

/// <summary>Begins the game; fighters and cards are left to the steps that follow.</summary>
public sealed class ScriptableTutorialStartGame : TutorialStep
{
    public override ExpectedActionData_core GetEAD() => new TutorialStartGameEAD(TheGame);

    public override PerformedActionData_core GetPAD() => new TutorialStartGamePAD(TheGame);
}

/// <summary>Begins a turn; the player's own with its banner.</summary>
public sealed class ScriptableTutorialStartYourTurn(int playerId) : TutorialStep
{
    public override TutorialElementExecutionType GetExecutionType() =>
        playerId == TutorialController.LocalPlayerId ? TutorialElementExecutionType.Custom : TutorialElementExecutionType.Automatic;

    public override ExpectedActionData_core GetEAD() => new StartYourTurnEAD(playerId, UndoStateType_core.CanBeUndo);

    public override PerformedActionData_core GetPAD() => new StartYourTurnPAD(playerId);
}

/// <summary>Counts an action of the turn; what happens in it is up to the steps that follow.</summary>
public sealed class ScriptableTutorialActionPlaceholder(int playerId, ScriptableTutorialActionPlaceholder.ActionType actionType)
    : TutorialStep
{
    public enum ActionType { Attack, Maneuver, Scheme }

    public override ExpectedActionData_core GetEAD() => new StartActionEAD(playerId);

    public override PerformedActionData_core? GetPAD() => actionType switch
    {
        ActionType.Attack => new StartFightWithCardPAD(CardID.Invalid, playerId),
        ActionType.Maneuver => new StartManeuverPAD(playerId),
        ActionType.Scheme => new StartSchemeWithCardPAD(CardID.Invalid, playerId),
        _ => null,
    };
}

/// <summary>Passes the turn on.</summary>
public sealed class ScriptableTutorialEndTurn(int playerId) : TutorialStep
{
    public override ExpectedActionData_core GetEAD() => new TutorialEndTurnEAD(playerId);

    public override PerformedActionData_core GetPAD() => new TutorialEndTurnPAD(playerId);
}

/// <summary>Hands the game over to the ordinary rules, with one action left in the turn.</summary>
public sealed class ScriptableTutorialDisableTutorial : TutorialStep
{
    public override ExpectedActionData_core GetEAD() => new DisableTutorialEAD(TheGame);

    public override PerformedActionData_core GetPAD() => new DisableTutorialPAD(TheGame);
}
