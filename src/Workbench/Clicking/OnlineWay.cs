using System.Diagnostics;

namespace Workbench;

/// <summary>One person's place in an online game of the clicking players.</summary>
/// <param name="Number">Who has the first seat opens the room, and gives computer players those that no person takes.</param>
/// <param name="Server">The line that he pastes.</param>
/// <param name="IsPatient">He acts only in his own turn and at rest, so that the game does not depend on the line's speed.</param>
/// <param name="Leaves">Once he goes to the lobby in the middle of the game, and comes back.</param>
public sealed record OnlineSeat(int Number, int Persons, string Server, bool IsPatient, bool Leaves = false);

/// <summary>A new player's way through the menus, with mouse and keyboard: the server's address, an account, a room and a seat.</summary>
internal sealed class OnlineWay(ClickGame game, OnlineSeat seat, Action<string> keepPicture)
{
    private static readonly TimeSpan Absence = TimeSpan.FromSeconds(15);

    /// <returns>False for a game that has ended meanwhile.</returns>
    public static bool LeaveAndComeBack(Func<bool> isOver)
    {
        if (!MenuWay.Pause(isOver))
            return false;
        Click(() => PauseMenuWindow.Instance!.lobbyButton.Object, "the way to the lobby");
        // Who has begun something that he hasn't confirmed is asked whether to lose it.
        RealTime.WaitFor(() => OnlineMessages.IsShown || Objects.First<RoomListElement_core>() is not null, "the lobby");
        if (OnlineMessages.IsShown)
            Click(() => PopUpWindowWithMessage.Instance.ConfirmButton?.Object, "the answer to the question about what gets lost");
        // Whoever plays fast is here before the lobby has read that the game is his.
        Click("Tabs/Saved Games");
        Click(() => Objects.First<RoomListElement_core>()?.Object, "the game in the lobby");
        var back = Stopwatch.StartNew();
        RealTime.WaitFor(() => back.Elapsed > Absence, "the end of the absence");
        Click(() => Objects.First<LobbyWindow_core>()?.confirmButton?.Object, "the way back into the game");
        return true;
    }

    public void StartGame()
    {
        Scenes.LoadAsync(Composition.FirstScene);
        Click("Online Game", "Lobby");
        Register();
        if (seat.Number == 0)
            OpenRoom();
        else
            JoinRoom();
    }

    private static void Click(params string[] paths)
    {
        foreach (var path in paths)
        {
            RealTime.WaitFor(() => MenuWay.CanClick(path), $"\"{path}\"");
            MenuWay.Click(path);
        }
    }

    private static void Click(Func<SceneObject?> find, string what)
    {
        RealTime.WaitFor(() => find() is { } o && SceneQuery.CanClick(o), what);
        ScriptedInput.Click(find()!);
        MenuWay.Rest();
    }

    private static void Fill(string label, string text)
    {
        Click($"{label}/Field");
        ScriptedInput.Type(text);
    }

    private void Register()
    {
        Click(() => InputPopUpWindow_core.Instance.Object.GetInChildren<InputField>()?.Object, "the question for the address");
        ScriptedInput.Type(seat.Server);
        keepPicture("address");
        ScriptedInput.Key(Key.Return);
        Click("New Account");
        Fill("Core_Email", $"player{seat.Number + 1}@example.org");
        Fill("User Name", $"Player{seat.Number + 1}");
        Fill("Account Password", $"{Guid.NewGuid():N}");
        Click("Accept Privacy Policy");
        keepPicture("registration");
        Click("Register");
    }

    private void OpenRoom()
    {
        Click("CreateRoomKey");
        if (game.Heroes.Count > 2)
            Click("Modes", $"Item 1: {LanguageManager.GetLocalized("2vs2")}");
        Click("Own Hero/Hero");
        ChooseHero(0);
        Click("Page/Next");
        MenuWay.ChooseBoard(game.Map);
        Click("Page/Next");
        for (var computer = seat.Persons; computer < game.Heroes.Count; computer++)
        {
            Click($"Seat {computer}/Room Add Computer", $"Strength {PlayerType.AIEasy}");
            ChooseHero(computer);
        }

        RealTime.WaitFor(() => Objects.First<OnlineRoomWindow>() is { IsOn: true, confirmButton.CustomInteractable: true }, "a full room");
        keepPicture("room");
        Click("Start Game");
    }

    private void JoinRoom()
    {
        Click("Tabs/Open Rooms");
        Click(() => Objects.First<RoomListElement_core>()?.Object, "a room in the lobby");
        keepPicture("lobby");
        Click(() => Objects.First<LobbyWindow_core>()?.confirmButton?.Object, "the way into the room");
        Click($"Seat {seat.Number}/Room Take Seat");
        ChooseHero(seat.Number);
    }

    private void ChooseHero(int player) => Click($"Grid/{game.Heroes[player]}", "Page/Confirm");
}
