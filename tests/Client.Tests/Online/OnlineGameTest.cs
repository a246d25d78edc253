using CoreOnline;
using OnlineProtocol;
using Tools;

namespace Client.Tests.Online;

/// <summary>Ann's client in a running game against Bob. Another device of hers brings the game to the moment that a test wants.</summary>
public abstract class OnlineGameTest : OnlineTest
{
    protected const int Ann = 0, Bob = 1;

    protected OnlineGameTest()
    {
        AnnsOtherDevice = Other("ann");
        BobsDevice = Other("bob");
        ChooseServer();
        Systems.AuthorizationSystem.SignIn("ann", Password);
        WaitFor(() => Systems.ClientStateSystem.IsConnected);
    }

    protected static GameplayController Controller => GameplayHelper.Instance!.Controller!;
    protected static GameModel Model => Controller.gameModel;
    protected static ViewControllersManager Views => Controller.viewControllersManager;
    protected static bool IsInMenu => Scenes.Current == MenuScene.Name && !SceneLoader_core.Instance.IsLoadingScreenVisible;
    protected static bool IsInLobby => IsInMenu && Window is LobbyWindow_core;

    protected Device AnnsOtherDevice { get; }
    protected Device BobsDevice { get; }

    protected static bool IsAnnsAction(GameModel game) =>
        game.GenerateExpectedActionsList(Ann).Exists(action => action is StartManeuverEAD);

    protected static int StepsOf(GameModel? game) => game?.Timeline.DoneActions.Count ?? -1;

    protected static bool Shows(string text) => SceneQuery.TextsOnScreen().Contains(text);

    /// <summary>Plays games at random until one comes to such a moment. Bob stays in its room, as the master client.</summary>
    /// <returns>The room's id.</returns>
    protected string Prepare(
        Func<GameModel, bool> isThere, int places = 2, TimeLimit timeLimit = TimeLimit.NoLimit, PlayerCharacterType annsHero = default) =>
        Await(async () =>
    {
        var room = await Device.StartGameAt(isThere, [AnnsOtherDevice, BobsDevice], places, timeLimit, annsHero);
        await AnnsOtherDevice.Leave();
        return room;
    });

    /// <summary>As the lobby does it. The menu's windows are left out.</summary>
    protected void Enter(string room)
    {
        Systems.LobbySystem.JoinToRoom(room);
        WaitFor(() => Systems.LobbySystem.CurrentRoomID == room);
        GameplayController.StartNextSceneWithoutReplay();
        SceneLoader_core.Instance.LoadMultiplayerGame(Systems);
        WaitForGame(room);
    }

    protected void WaitForGame(string room) =>
        WaitFor(() => GameplayHelper.Instance?.Controller is { IsAtRest: true, IsLeaving: false } game && game.gameModel.RoomId == room);

    protected void Use(Func<SceneObject?> find)
    {
        WaitFor(() => find() is { } control && SceneQuery.CanClick(control));
        ScriptedInput.Click(find()!);
    }

    /// <summary>Waits for the message, and closes it. No other may stand behind it.</summary>
    protected void Read(string message)
    {
        WaitFor(() => Shows(message));
        WaitFor(() => !LoadingPopUpWindow_core.IsShown);
        Use(() => PopUpWindowWithMessage.Instance.ConfirmButton!.Object);
        Settle();
        Assert.False(OnlineMessages.IsShown);
    }
}
