namespace Orvane.AI;

/// <summary>The marks and limits of the simulation.</summary>
public static class AIConst
{
    /// <summary>No fighter, card, space or player.</summary>
    public const int InvalidID = -1;
    public const int InvalidValue = -1;

    /// <summary>A hidden card that each deal chooses anew.</summary>
    public const int ToDeterminize = -100;

    // Sets of cards and of spaces are masks, which sets these limits.
    public const int MostCards = 32;
    public const int MostSpaces = 64;
    public const int MostDoors = 4;
    public const int MostFighters = 5;
}
