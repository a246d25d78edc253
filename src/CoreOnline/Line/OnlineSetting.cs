namespace CoreOnline;

/// <summary>
/// All that the online systems need of the program around them. They read nothing static, so several sets can share a process.
/// </summary>
/// <param name="Post">Runs an action on the main thread, later and in order. May be called from any thread.</param>
/// <param name="Text">The text of a key in the player's language.</param>
public sealed record OnlineSetting(
    IOnlineGame Game, IOnlinePrefs Prefs, TimeProvider Clock, Action<Action> Post, Func<string, string> Text, IEnumerable<string> BadWords)
{
    /// <summary>Answers in place of any server, so that windows can be shown without one.</summary>
    public IServerClient? StandIn { get; init; }
}

/// <summary>The preferences that the online systems use.</summary>
public interface IOnlinePrefs
{
    /// <summary>The language, by its English name.</summary>
    string Language { get; }

    /// <summary>The time of the newest message that the player has seen in a room's chat or in <see cref="Protocol.GlobalChat"/>.</summary>
    long GetChatSeenUntil(string channel);

    void SetChatSeenUntil(string channel, long time);
}
