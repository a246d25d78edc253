namespace Orvane.Logic.Enums;

/// <summary>Which of the two is in charge.</summary>
public enum JekyllAndHydePersonality
{
    NoType = 0,
    Jekyll = 1,
    Hyde = 2,
}
