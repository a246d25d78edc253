namespace Server;

/// <summary>The chance from which a new game gets its heroes, board and seed.</summary>
/// <param name="Roll">Answers a number below the given one.</param>
internal sealed record Dice(Func<int, int> Roll);
