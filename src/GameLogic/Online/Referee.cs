namespace Orvane.Logic;

/// <summary>The person from whose device a move comes.</summary>
/// <param name="IsMaster">His device plays for the computer.</param>
public readonly record struct MoveSender(int PlayerId, bool IsMaster);

/// <summary>What the referee says to a move.</summary>
public enum Verdict { Taken, Unreadable, NotYours, Illegal, TooLong }

/// <summary>A verdict, with the game after the move; any other move leaves the game as it was.</summary>
public readonly record struct Ruling(Verdict Verdict, GameModel Game, int PlayerId = -1);

/// <summary>
/// Takes a move of an online game whole or not at all. Server and clients play every move through it, so their games stay equal.
/// The game that it is given is never moved on.
/// </summary>
public static class Referee
{
    /// <summary>Ten times the longest game that we have seen.</summary>
    public const int MostSteps = 20_000;

    /// <summary>Each action must be the sender's to give, and legal.</summary>
    public static Ruling Judge(GameModel game, byte[] data, MoveSender sender) => Play(game, data, sender);

    /// <summary>For a move of the server, or one that it has taken: only the rules are asked.</summary>
    public static Ruling Replay(GameModel game, byte[] data) => Play(game, data, null);

    private static Ruling Play(GameModel game, byte[] data, MoveSender? sender)
    {
        try
        {
            if (MoveData.Read(data) is not { } move)
                return new(Verdict.Unreadable, game);
            if (sender is { } named && move.PlayerID != named.PlayerId && !game.GetPlayerType(move.PlayerID).IsAI())
                return new(Verdict.NotYours, game);

            var after = game.GetCopy();
            foreach (var action in move.Actions)
            {
                if (Perform(after, action, sender) is not Verdict.Taken and var verdict)
                    return new(verdict, game);
            }

            return after.Timeline.DoneActions.Count > MostSteps ? new(Verdict.TooLong, game) : new(Verdict.Taken, after, move.PlayerID);
        }
        catch (Exception problem) when (problem is not OutOfMemoryException)
        {
            // The rules trust a screen. Whatever an invented answer does to them, it has only met a copy.
            return new(Verdict.Illegal, game);
        }
    }

    private static Verdict Perform(GameModel game, PerformedActionData_core action, MoveSender? sender)
    {
        if (!ActionKinds.ForGames.Knows(action))
            return Verdict.Illegal;
        var automatic = Duties.GetAutomaticAnswer(game);
        var isAutomatic = automatic is not null && MoveData.AreEqual(automatic, action);
        if (!isAutomatic && sender is { } named)
        {
            if (!Duties.MayDecide(game, action, named))
                return Verdict.NotYours;
            // Nobody gets round what follows by itself.
            var isEvasion = automatic is not null && (action is SkipPAD_Core || action.GetType() == automatic.GetType());
            if (isEvasion || IsNeverOffered(game, action))
                return Verdict.Illegal;
        }

        var status = game.PerformAction(action, isAutomatic ? PerformType_Core.Automatically : PerformType_Core.Manually);
        return status == ActionStatus_core.Ok ? Verdict.Taken : Verdict.Illegal;
    }

    /// <summary>The rules allow it, and no screen offers it.</summary>
    private static bool IsNeverOffered(GameModel game, PerformedActionData_core action) => (action, game.GetFirstExpected()) switch
    {
        (SelectOptionsFromListPAD { SelectedOptions: { } options }, _) => options.Distinct().Count() < options.Count,
        (SelectCardToDiscardPAD { CardsToDiscard: { } cards }, SelectCardToDiscardEAD asked) => cards.Count > asked.HowManyCardToDiscard,
        (SelectOpponentForConfirmSuspicionsPAD { OpponentID: -1 }, SelectOpponentForConfirmSuspicionsEAD asked) =>
            asked.OpponentsIDs.Count > 0,
        _ => false,
    };
}
