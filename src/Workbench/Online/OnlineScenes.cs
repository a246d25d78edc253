using CoreOnline;
using OnlineProtocol;

namespace Workbench;

/// <summary>The online windows with a sample server behind them. Each group of windows registers its own, a line each.</summary>
public static class OnlineScenes
{
    public static void Register()
    {
        // The account and the chat
        AccountScenes.Register();
        ChatScenes.Register();

        // The lobby
        LobbyScenes.Register();

        // Rooms
        RoomScenes.Register();

        // The game screen
        OnlineGameScenes.Register();
    }

    /// <summary>The scene of the menus, signed in to a sample server and opened at a window.</summary>
    /// <param name="then">Runs when the window has opened and got its first answers.</param>
    /// <param name="added">Builds a window that the scene of the menus does not hold.</param>
    public static void At<T>(string scene, Action<SampleServer>? fill = null, WindowParameters? parameters = null, Action<T>? then = null,
        Func<SceneObject, T>? added = null) where T : MainMenuWindowTemplate_core => Scenes.Register(scene, () =>
    {
        var server = Connect(fill);
        var navigator = MenuScene.Build();
        var window = added?.Invoke(navigator.Object) ?? navigator.Object.GetInChildren<T>(inactive: true)!;
        MainThread.Post(() => navigator.Start(Open()));

        Routine Open()
        {
            yield return Wait.Inner(Enter(server));
            navigator.SwitchFromDefaultScreenToWindow(window, parameters);
            yield return Wait.While(() => !window.IsOn);
            yield return Wait.Seconds(0.1f);
            then?.Invoke(window);
        }
    });

    /// <summary>Gives the client new online systems, which talk to a sample server. Comes before a scene is built.</summary>
    public static SampleServer Connect(Action<SampleServer>? fill)
    {
        var server = new SampleServer();
        fill?.Invoke(server);
        (OnlineManager_core.Instance as IDisposable)?.Dispose();
        OnlineManager_core.Start(new SkirmoraOnlineGame(), new ContentFolder(App.ContentFolder), MainThread.Post, server);
        ((OnlineSystems)OnlineManager_core.Instance!).UseServer(new ServerAddress("https://example.org"));
        return server;
    }

    /// <summary>Signs in and enters the sample's room, as far as the sample asks for it.</summary>
    public static Routine Enter(SampleServer server)
    {
        var systems = OnlineManager_core.Instance!;
        if (!server.SignsIn)
            yield break;
        systems.AuthorizationSystem.SignIn(server.Account.Email, "");
        yield return Wait.While(() => !systems.AuthorizationSystem.IsConnectedAndSignedIn);
        systems.LobbySystem.JoinToRoom(server.Room?.Label.MatchId);
        yield return Wait.While(() =>
            !systems.UsersSystem.IsInitialBroadcastCompleted || server.Room is not null && !systems.LobbySystem.IsInRoom);
    }
}
