using Core;
using Orvane.Managers;

namespace CoreOnline;

/// <summary>Holds the online systems of the running client, and ties them to its clock, preferences and server.</summary>
public static class OnlineManager_core
{
    private const string BadWordsFile = "Configuration Data/BadWords.txt";

    /// <summary>None before the program is put together. Without a server the systems are there, and never connected.</summary>
    public static ISystemsProvider_core? Instance { get; set; }

    /// <summary>The time of everything online. Tests give their own before the first frame.</summary>
    public static TimeProvider Clock { get; set; } = TimeProvider.System;

    /// <param name="post">Runs an action on the main thread.</param>
    public static void Start(IOnlineGame game, ContentFolder content, Action<Action> post, IServerClient? standIn = null)
    {
        var badWords = content.Exists(BadWordsFile) ? content.ReadText(BadWordsFile).Split() : [];
        var systems = new OnlineSystems(
            new(game, new Preferences(), Clock, post, LanguageManager.GetLocalized, badWords) { StandIn = standIn });
        systems.UseServer(ChosenServer.Address);
        ChosenServer.Changed += () => systems.UseServer(ChosenServer.Address);
        WebServices.Account = () => new ReporterAccount(
            systems.AuthorizationSystem.UserID, systems.AccountManagementSystem.GetLocalEmail(), systems.LobbySystem.CurrentRoomID);
        Instance = systems;
    }

    public static void Reset()
    {
        (Instance as IDisposable)?.Dispose();
        Instance = null;
        Clock = TimeProvider.System;
    }

    private sealed class Preferences : IOnlinePrefs
    {
        public string Language => LanguageManager.GetEnglishLanguageName(GlobalPrefs_core.Instance.Language);

        public long GetChatSeenUntil(string channel) => channel == Protocol.GlobalChat
            ? GlobalPrefs_core.Instance.LastGlobalChatMessageTimestamp
            : GlobalPrefs_core.Instance.GetRoomChatSeenUntil(channel);

        public void SetChatSeenUntil(string channel, long time)
        {
            if (channel == Protocol.GlobalChat)
                GlobalPrefs_core.Instance.LastGlobalChatMessageTimestamp = time;
            else
                GlobalPrefs_core.Instance.SetRoomChatSeenUntil(channel, time);
        }
    }
}
