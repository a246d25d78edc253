namespace Orvane.Logic.Enums;

/// <summary>Stored progress of a tutorial chapter.</summary>
public enum TutorialChapterProgress
{
    Invalid = 0,
    Uncomplete = 1,
    Complete = 2,
}
