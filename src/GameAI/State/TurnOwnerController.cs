namespace Orvane.AI;

/// <summary>Whose turn it is, and how far it has come.</summary>
public struct TurnOwnerController
{
    public const int ActionsPerTurn = 2;

    public sbyte turnOwner;

    /// <summary>The actions left, the one under way included.</summary>
    public sbyte movesLeft;

    /// <summary>The turn had an attack or a scheme before the search began.</summary>
    public bool HadCard;

    /// <summary>The turns that ended since the search began.</summary>
    public short endTurns;

    /// <summary>The action in which the search began is over.</summary>
    public bool HasActionEnded;
}
