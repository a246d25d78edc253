namespace Orvane.AI;

/// <summary>A fighter of the simulation.</summary>
public struct AIFighter
{
    public sbyte hp;
    public sbyte maxHP;

    /// <summary>The health when the search began.</summary>
    public sbyte StartHP;

    /// <summary><see cref="InvalidID"/> off the board.</summary>
    public sbyte currentFieldID;

    /// <summary>Where it stood when the turn began.</summary>
    public sbyte startFieldID;
    public bool IsRanged;

    public readonly bool IsAlive => hp > 0;
    public readonly bool IsOnBoard => currentFieldID >= 0;
}
