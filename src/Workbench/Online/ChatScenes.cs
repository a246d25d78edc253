/*
 * Registers scenes that show chat and news in the lobby, in a room and on the game screen. Talk
 * fills the global chat, the news and the users, and Sit adds a room with its own chat on top of
 * that. OverLobby only switches the tab of the chat window, whereas OverGame builds a game from a
 * set-up string and signs in to the sample server beside it. What a scene does last runs after
 * signing in, because it needs the chat controller of the built scene or a client that has joined
 * the room.
 */
using OnlineProtocol;
using Orvane.Online;
using static Orvane.Logic.Enums.PlayerCharacterType;
using static Orvane.Online.ChatAndNotificationsWindowState;
using static Workbench.SampleServer;
using V2 = Orvane.ControllersAndViews.Online.SecondArchitecture.V2;

namespace Workbench;

/// <summary>Chat, news and their cards: over the lobby, over a room and over a game.</summary>
public static class ChatScenes
{
    /// <summary>
    /// One piece is 13 characters long, so 40 of them give 520, which are then cut to the limit.
    /// The range throws if the limit ever exceeds 520, and the cut may fall inside a tag.
    /// </summary>
    private static readonly string LongestText = string.Concat(Enumerable.Repeat("<b>WWWWW</b> ", 40))[..PlainText.LongestChatText];

    /// <summary>
    /// Looked up on each read, since every scene brings its own controller. Read it only after the
    /// scene is built.
    /// </summary>
    private static ChatAndNotificationsController Chat => Objects.First<ChatAndNotificationsController>()!;

    public static void Register()
    {
        OverLobby("online-chat-empty", GLOBAL_CHAT, _ => { });
        OverLobby("online-chat", GLOBAL_CHAT, Talk);
        // 3000 minutes are two days and two hours, and 1439 are one minute short of a full day, so
        // both sides of the day's limit appear.
        OverLobby("online-chat-longest", GLOBAL_CHAT, server => server.GlobalChat.AddRange(
            Said("other", LongestName, LongestText, 3000), Said(OwnId, LongestName, "W", 1439)));
        OverLobby("online-news-empty", NOTIFICATIONS, _ => { });
        OverLobby("online-news", NOTIFICATIONS, Talk);
        OnlineScenes.At<OnlineRoomWindow>("online-chat-room", Sit, then: _ => Chat.OnShowChatAndNotificationsButtonClicked());
        // The second architecture's window is built under the existing controller's object and
        // then switched to its tab by hand.
        OnlineScenes.At<LobbyWindowSkirmoraTest>("online-second-chat", Talk, then: _ =>
            V2.ChatAndNotifications.ChatAndNotificationsWindow_core.Build(Chat.Object).SwitchToState(GLOBAL_CHAT));
        OverGame("online-chat-game", "KingArthur,Medusa,Sarpedon,1", _ => Chat.OnShowChatAndNotificationsButtonClicked());
        OverGame("online-chat-cards", "KingArthur,Medusa,Alice,Sinbad,Sarpedon,1", server =>
        {
            var room = server.Room!;
            // This arrives as a live message and is not added to RoomChat, so a later request for
            // the history would not contain it.
            server.Push(room.Label.MatchId, RoomOpCode.CHAT, Said("Wren", LongestName, LongestText, 0));
            // A room state carries the whole list of actors, so the present ones are repeated
            // before the newcomer. He has no seat (-1), and server.Room itself stays as it was.
            server.Push(room.Label.MatchId, RoomOpCode.ROOM_STATE,
                RoomOf(room.Label, OwnId, [.. room.Actors, Actor(4, "other", "WWWWWWWWWW WWWWWWWWWW WWWWWWWWWW", seat: -1)]));
        });
    }

    private static void OverLobby(string scene, ChatAndNotificationsWindowState tab, Action<SampleServer> fill) =>
        OnlineScenes.At<LobbyWindowSkirmoraTest>(scene, fill, then: _ => Chat.Window.SwitchToState(tab));

    /// <summary>
    /// The client must be connected before the scene is built. The game on screen comes from the
    /// set-up string, not from the server, whose Game stays null, so joining sends an empty save.
    /// The chat controller is read inside the posted action, when the scene exists.
    /// </summary>
    private static void OverGame(string scene, string game, Action<SampleServer> then) => Scenes.Register(scene, () =>
    {
        var server = OnlineScenes.Connect(Sit);
        GameplayScene.NewGame(GameScenes.ReadSetUp(game));
        GameplayScene.Build();
        MainThread.Post(() => Chat.Start(Enter()));

        Routine Enter()
        {
            yield return Wait.Inner(OnlineScenes.Enter(server));
            then(server);
        }
    });

    /// <summary>
    /// The age in minutes becomes a timestamp at the moment of the call. An actorId of -1 marks a
    /// writer who is not tied to an actor in the room.
    /// </summary>
    private static ChatRecord Said(string userId, string name, string text, int minutesAgo, int actorId = -1) =>
        new(userId, name, actorId, text, MinutesAgo(minutesAgo));

    /// <summary>
    /// Messages are added from the oldest to the newest: 1600 minutes is more than a day ago, 0 is
    /// now.
    /// </summary>
    private static void Talk(SampleServer server)
    {
        server.LastSeen.AddRange(User("Wren", online: true), User("Moss"));
        server.GlobalChat.AddRange(
            Said("Moss", "Moss", "Good night, everybody.", 1600), Said("Wren", "Wren", "Who would like a game of two against two?", 135),
            Said(OwnId, "Rook", "I would. I'll open a room.", 4), Said("Wren", "Wren", "On my way!", 0));
        server.News.AddRange(
            new("1", PushNotificationType.EndGame, "The game is over", "The game Friday Skirmish is over.", "a", MinutesAgo(1600), true),
            new("2", PushNotificationType.InviteToRoom, "An invitation", "Wren invites you to Wren’s Battlefield.", "b",
                MinutesAgo(70), true),
            new("3", PushNotificationType.Turn, "It's your turn", "The game Rook’s Battlefield is waiting.", "c", MinutesAgo(2), false));
    }

    private static void Sit(SampleServer server)
    {
        // The room scenes need the global chat and the news as well, so they are filled first.
        Talk(server);
        // Three actors in four places leave the last seat free.
        server.Room = RoomOf(Label("Rook’s Battlefield", places: 4), OwnId,
            Actor(1, OwnId, "Rook", 0, KingArthurPlayer), Actor(2, "Wren", "Wren", 1, MedusaPlayer),
            Actor(3, "Moss", "Moss", 2, AlicePlayer));
        // The actor ids must match those of the room above: 1 is Rook, 2 is Wren and 3 is Moss.
        // Pike is no actor there and keeps -1.
        server.RoomChat.AddRange(
            Said("Wren", "Wren", "Medusa again. Sorry!", 6, actorId: 2), Said(OwnId, "Rook", "I have brought a sword.", 5, actorId: 1),
            Said("Moss", "Moss", "Good luck to all.", 1, actorId: 3), Said("Pike", "Pike", "Only looking.", 0));
    }
}
