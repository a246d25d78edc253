namespace Orvane.Logic.Enums;

/// <summary>Game buttons that a tutorial step may enable.</summary>
public enum TutorialGameplayButton
{
    Invalid = 0,
    ManeuverButton = 1,
    SkipButton = 2,
    ConfirmButton = 3,
    UndoButton = 4,
    FightClose = 5,
}
