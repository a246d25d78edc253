/*
 * Registers the lobby scenes: lists with ordinary, missing and longest entries, and the views that
 * open from them. Fill and FillWithLongest put users and rooms into the sample server before the
 * client connects. Once the lobby is on, small helpers open a tab or click the first entry of a
 * kind, as a player would. Saved, Locked and SampleServer.Label together shape each room, whose
 * name is also its id, so names have to differ within a list.
 */
using OnlineProtocol;
using static Orvane.Logic.Enums.PlayerCharacterType;
using static Workbench.SampleServer;

namespace Workbench;

/// <summary>The lobby, empty, full and with the longest names, and what opens over it.</summary>
public static class LobbyScenes
{
    private const RoomLobbyState Started = RoomLobbyState.GameStarted;

    public static void Register()
    {
        At("online-lobby", Fill, lobby => ClickFirst<RoomListElement_core>(lobby));
        At("online-lobby-empty", _ => { });
        At("online-lobby-no-games", _ => { }, lobby => OpenTab(lobby, 0));
        At("online-lobby-open", Fill, lobby =>
        {
            OpenTab(lobby, 1);
            ClickFirst<RoomListElement_core>(lobby);
        });
        At("online-lobby-longest", FillWithLongest, lobby => ClickFirst<RoomListElement_core>(lobby));
        At("online-lobby-password", Fill, lobby =>
        {
            OpenTab(lobby, 1);
            // The room is found by its id, which is its name, so this text must equal the one in
            // Fill. The entry has to be selected before the confirm button acts on it.
            lobby.Object.GetInChildren<MultiplayerRoomsListPanel_core>()!.GetRoomListElementWithRoomId(
                "Members Only")!.Object.Get<Button>()!.Click();
            lobby.OnConfirmButtonClicked();
        });
        At("online-player", Fill, lobby => ClickFirst<UserListElement>(lobby));
        At("online-player-longest", FillWithLongest, lobby => ClickFirst<UserListElement>(lobby));
        At("online-player-blocked", server =>
        {
            // Pike goes into both lists: Blocked feeds the relations, and LastSeen feeds the
            // stored list of recent players.
            server.Blocked.Add(User("Pike"));
            server.LastSeen.Add(User("Pike"));
        }, lobby => ClickFirst<UserListElement>(lobby));
        At("online-player-search", Fill, lobby =>
        {
            // The click comes first, because the popup is then reached through its static
            // Instance.
            lobby.Object.GetInChildren<UserListPanel>()!.OnFindFriendButtonClicked();
            var search = SearchPlayerPopupWindow_core.Instance;
            search.Object.GetInChildren<InputField>()!.Text = LongestName;
            search.OnConfirmButtonClicked();
        });
    }

    /// <summary>
    /// Fixes the window type to the lobby, so the calls above need no type argument.
    /// </summary>
    private static void At(string scene, Action<SampleServer> fill, Action<LobbyWindowSkirmoraTest>? then = null) =>
        OnlineScenes.At(scene, fill, then: then);

    private static void OpenTab(Component lobby, int tab) => lobby.Object.GetInChildren<TabsListView>()!.ClickOnTab(tab);

    /// <summary>
    /// Takes the first T below the window and the first button below that. At least one T must
    /// exist, so the scenes that use it fill the matching list.
    /// </summary>
    private static void ClickFirst<T>(Component lobby) where T : Component =>
        lobby.Object.GetInChildren<T>()!.Object.GetInChildren<Button>()!.Click();

    /// <summary>
    /// The player himself is actor 1. Without turnOf nobody is to move; OwnId gives actor 1, and
    /// any other id gives actor 2, so "Wren" becomes actor 2 with the id "Wren".
    /// </summary>
    private static MatchDataInUserGames Saved(RoomLabel room, string? turnOf = null) =>
        new(room, ActorId: 1, turnOf is null ? [] : [new CurrentActor(turnOf == OwnId ? 1 : 2, turnOf)]);

    /// <summary>
    /// Returns a changed copy; the label passed in stays open.
    /// </summary>
    private static RoomLabel Locked(RoomLabel room) => room with { PasswordProtected = true };

    /// <summary>
    /// Covers the different states of an entry: friends and strangers, online and offline, games
    /// that wait for the player or for Wren, one still open without a turn, and one that has ended.
    /// </summary>
    private static void Fill(SampleServer server)
    {
        server.Friends.AddRange(User("Wren", true), User("Moss", true), User("Juniper"), User("Flint"));
        server.LastSeen.AddRange(User("Otter", true), User("Bramble", true), User("Quill", true), User("Heron"), User("Tansy"),
            User("Pike"));
        server.SavedGames.AddRange(
            Saved(Label("Rook’s Battlefield", 2, MapType.Sarpedon, Started, TimeLimit.TwoDays, KingArthurPlayer, MedusaPlayer), OwnId),
            Saved(Locked(Label("Friday Skirmish", 4, MapType.Soho, Started, TimeLimit.OneDay,
                SherlockHolmesPlayer, DraculaPlayer, AlicePlayer, JekyllHydePlayer)), OwnId),
            Saved(Label("Wren’s Battlefield", 2, MapType.Yukon, Started, TimeLimit.OneWeek, BigfootPlayer, LittleRedPlayer), "Wren"),
            Saved(Label("Rook’s Battlefield 2", 4, MapType.Marmoreal, limit: TimeLimit.ThreeDays, heroes: [SinbadPlayer, Invalid])),
            Saved(Label("Moss’s Battlefield 3", 2, MapType.Zovevu, RoomLobbyState.GameEnded, TimeLimit.OneDay, RobinHoodPlayer,
                DraculaPlayer)));
        // An invitation to a locked room, so that both marks meet in one entry.
        server.Invitations.Add(Locked(Label("Moss’s Battlefield", 2, MapType.Sherwood, heroes: RobinHoodPlayer)));
        // The rooms differ in time limit, map, places and lock. Members Only begins with Invalid,
        // which stands for a random hero in the first seat.
        server.OpenRooms.AddRange(
            Label("A Quick One", limit: TimeLimit.FiveMinutes, heroes: BeowulfPlayer),
            Locked(Label("Members Only", 4, MapType.BaskervilleManor, limit: TimeLimit.NoLimit,
                heroes: [Invalid, AlicePlayer, DraculaPlayer])),
            Label("Otter’s Battlefield", 2, MapType.Zovevu, heroes: InvisibleManPlayer),
            Label("Quill’s Battlefield", 2, MapType.Soho, heroes: MedusaPlayer));
    }

    private static void FillWithLongest(SampleServer server)
    {
        server.Friends.Add(User(LongestName));
        // The numbers run from 10 to 59, two digits each. The tag's 9 characters and the 2 digits
        // replace 11 letters, so each name keeps the full length and each id is unique.
        server.LastSeen.AddRange(Enumerable.Range(10, 50).Select(number => User($"<size=90>{number}{LongestName[11..]}", online: true)));
        // One digit, 0 to 9, replaces one letter, so the names differ at full length. Game 1 has
        // ended and has no turn; the others wait for LongestName, who is not OwnId and so becomes
        // actor 2.
        server.SavedGames.AddRange(Enumerable.Range(0, 10).Select(number => Saved(
            Locked(Label($"{LongestRoomName[1..]}{number}", 4, MapType.Soho, number == 1 ? RoomLobbyState.GameEnded : Started,
                TimeLimit.NoLimit, SinbadPlayer, MedusaPlayer, AlicePlayer, BeowulfPlayer)),
            number == 1 ? null : LongestName)));
    }
}
