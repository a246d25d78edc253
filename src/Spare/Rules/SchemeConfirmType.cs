namespace Orvane.Logic.Enums;

/// <summary>Whether a scheme card asks for a confirmation before it starts.</summary>
public enum SchemeConfirmType
{
    Invalid = 0,
    NoAddtionalConfirmNeeded = 1,
    NeedConfirmBeforeStartingScheme = 2,
}
