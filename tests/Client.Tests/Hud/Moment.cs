/*
 * Pairs a game as it stood at a hint with the same game some steps later, so that a claim of the
 * hint can be held against what came of it. Names taken from the hint's text are resolved by
 * Player, and the sides, values and changes asked for by name build on its answer.
 */
namespace Client.Tests.Hud;

/// <summary>A game some steps after a hint.</summary>
internal sealed record Moment(GameModel Before, GameModel Now, int Steps)
{
    /// <summary>The first step of this kind since the hint.</summary>
    public T? Find<T>() where T : ExpectedActionData_core =>
        Now.Timeline.DoneActions.Skip(Before.Timeline.DoneActions.Count).Select(step => step.EAD).OfType<T>().FirstOrDefault();

    /// <param name="said">"You", "your", "Sinbad" or "Sinbad’s".</param>
    public Player? Player(string said) => said is "You" or "you" or "Your" or "your"
        ? Now.Players[HintClaims.Me]
        : Now.Players.FirstOrDefault(player => IsNamed(new FighterID(player.Id, 0), HintClaims.Bare(said)));

    public Player? Opponent(string said) => Player(said) is { } player ? Now.GetBattleOpponent(player.Id) : null;

    public PlayerFightInfo? Side(string said) => Player(said) is { } player ? Now.GetFightSideOf(player.Id) : null;

    public int Value(string said) => Now.CalculateBattlePoints(Side(said)).TotalValue;

    /// <summary>
    /// The name has to be one that Player can resolve. He is looked up in Now, and his id is
    /// carried back to Before.
    /// </summary>
    public int ValueBefore(string said) => Before.CalculateBattlePoints(Before.GetFightSideOf(Player(said)!.Id)).TotalValue;

    /// <summary>
    /// With 5 now and 3 before the answer is 2. An unknown name gives int.MinValue, which cannot
    /// pass for "no change".
    /// </summary>
    public int Changed(string said, Func<Player, int> count) =>
        Player(said) is { } player ? count(player) - count(Before.Players[player.Id]) : int.MinValue;

    public bool IsNamed(FighterID fighter, string said) => HintClaims.IsNamed(Now, fighter, said);
}
