namespace Workbench;

/// <summary>One game of the clicking player. The same record gives the same game.</summary>
/// <param name="Heroes">The person's first.</param>
/// <param name="Resumes">Leaves the game at random moments and continues it.</param>
/// <param name="IsNearlyWon">Continues a saved game in which the person's next attack may be the last.</param>
/// <param name="Pictures">A folder for a picture of every kind of moment.</param>
/// <param name="UsesSystemDevices">Mouse, keys and gamepad are those of the system, in a window on a screen of its own.</param>
public sealed record ClickGame(IReadOnlyList<PlayerCharacterType> Heroes, MapType Map, int Seed, bool UsesGamepad = false,
    bool Resumes = false, bool IsNearlyWon = false, string? Pictures = null, bool UsesSystemDevices = false)
{
    /// <summary>"Sinbad,Medusa,Sarpedon,1".</summary>
    public string Words => $"{string.Join(',', Heroes.Select(TypedNames.NameOf))},{Map},{Seed}";
}

/// <summary>How a game of the clicking player went.</summary>
/// <param name="Fault">None for a game that reached its final screen.</param>
/// <param name="Reached">The input states and rows of animations that it came through.</param>
/// <param name="OtherRows">The rows of animations that it did not see.</param>
/// <param name="Reloads">How often the scene of an online game was built anew.</param>
/// <param name="Heard">The sounds and pieces of music that were played.</param>
/// <param name="HurriedPresses">How often a hurried player has pressed what.</param>
/// <param name="Unmeant">The answers that such presses have given beside the one that was meant.</param>
/// <param name="Signs">The clicks on buttons that tell whether there is a way back.</param>
public sealed record ClickResult(string? Fault, int Clicks, IReadOnlyList<string> Reached, IReadOnlyList<string> OtherRows, int Reloads,
    IReadOnlyList<string> Heard, IReadOnlyDictionary<string, int> HurriedPresses, IReadOnlyList<string> Unmeant,
    IReadOnlyList<SignedClick> Signs);
