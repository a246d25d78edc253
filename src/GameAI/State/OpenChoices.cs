namespace Orvane.AI;

// Only one choice of a kind is open at a time, so the state has one of each of these.

/// <summary>The movement under way, of fighters or of fog tokens.</summary>
public struct ManeuverHelper
{
    /// <summary>Fighters or tokens that may still start to move.</summary>
    public ulong UnMovedFighters;
    public sbyte HowManyFightersCanMove;
    public sbyte HowFarCanMove;
    public Destination Destination;
    public bool CanMoveThroughEnemy;
    public bool CanUseBoost;
    public bool CanUseDoors;

    /// <summary>Who had begun to move when the search began, or <see cref="InvalidID"/>; it has <see cref="MovesLeft"/> to go.</summary>
    public sbyte UnderWay;

    /// <summary>Where the fighter under way set out.</summary>
    public sbyte StartSpace;

    /// <summary>After a move: what the fighter has left for opening doors.</summary>
    public sbyte MovesLeft;

    public ManeuverHelper(ulong movers, int howMany, int howFar)
    {
        UnMovedFighters = movers;
        HowManyFightersCanMove = (sbyte)Math.Min(howMany, Bits.Count(movers));
        HowFarCanMove = (sbyte)Math.Min(howFar, MostSpaces);
        UnderWay = InvalidID;
    }

    /// <summary>Those who may move now. Where all will move anyway, they go in their order.</summary>
    public readonly ulong NextMovers => UnderWay >= 0 ? Bits.Of(UnderWay)
        : HowManyFightersCanMove <= 0 ? 0
        : HowManyFightersCanMove >= Bits.Count(UnMovedFighters) ? UnMovedFighters & ~(UnMovedFighters - 1)
        : UnMovedFighters;

    public readonly int Range => UnderWay >= 0 ? MovesLeft : HowFarCanMove;

    /// <summary>The fighter or token has moved, or stays.</summary>
    public void CountAsDone(int mover)
    {
        UnMovedFighters &= ~Bits.Of(mover);
        HowManyFightersCanMove--;
        if (UnderWay == mover)
            UnderWay = InvalidID;
    }
}

/// <summary>Where a movement may end. Fog may lie under fighters; they themselves always need a free space.</summary>
public enum Destination : byte { InRange, Anywhere, AnyFreeSpace, InOwnZone, BesideHero, BesideOpponent }

/// <summary>The discard under way.</summary>
/// <param name="player">Whose cards they are; somebody else may choose.</param>
public struct AIDiscardHelper(int player, uint cards, int howMany)
{
    public uint cardsToDiscard = cards;
    public sbyte Player = (sbyte)player;
    public sbyte CardToDiscardCounter = (sbyte)Math.Min(howMany, Bits.Count(cards));

    /// <summary>Cards are chosen in ascending order, so that each set is tried once: those below this one were passed over.</summary>
    public byte FirstOpen;
}

/// <summary>The fighters of which one may be hurt.</summary>
public readonly record struct AIDealDamageToFighterHelper(ulong Spaces, int Damage);

/// <summary>The cards turned over by a prophecy.</summary>
public struct ProphecyHelper(uint cards, int toTake)
{
    public uint prophecyCards = cards;
    public sbyte ToTake = (sbyte)toTake;
}

/// <summary>What was already chosen of an attack, a defence or a scheme when the search began.</summary>
public readonly record struct BegunMove(sbyte Card, sbyte Fighter)
{
    public static readonly BegunMove None = new(InvalidID, InvalidID);
}
