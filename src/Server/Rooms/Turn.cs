namespace Server;

/// <summary>Which warning the player whose time is running has had.</summary>
internal enum Warning { None, LastHour, LastMinute }

/// <summary>For whom a game waits, and until when.</summary>
internal sealed record Turn
{
    /// <summary>In place of a seat: the game waits for no person.</summary>
    public const int Nobody = -1;

    /// <summary>In place of a seat: the computer is to decide, which it can do on the device of whoever comes.</summary>
    public const int Anybody = -2;

    public static readonly Turn OfNobody = new();

    public int Seat { get; init; } = Nobody;

    /// <summary>0 while no time is running.</summary>
    public long Deadline { get; init; }
    public Warning Warned { get; init; }

    public bool IsOf(ActorInfo person) => Seat == Anybody || Seat == person.Seat;
}
