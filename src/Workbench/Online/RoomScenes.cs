/*
 * Registers scenes of the form for a new room, of a room being created and of rooms in various
 * states of filling. Room turns a label, an owner and a list of actors into the sample server's
 * state and opens the room window on it. Whether the player appears as owner or guest depends on
 * the owner's id, and whether he sits depends on his seat. FillForm types into the set-up form
 * after it has opened.
 */
using OnlineProtocol;
using static Orvane.Logic.Enums.PlayerCharacterType;
using static Workbench.SampleServer;

namespace Workbench;

/// <summary>A new room's form, and the room as its owner and its guests see it.</summary>
public static class RoomScenes
{
    public static void Register()
    {
        OnlineScenes.At<RoomSetupWindow>("online-room-setup");
        OnlineScenes.At<RoomSetupWindow>("online-room-setup-full", then: FillForm);
        // The server leaves the request to create a match unanswered, so the window stays in its
        // waiting state.
        OnlineScenes.At<RoomAutoCreationWindow>("online-room-creation", server => server.NeverCreatesRooms = true,
            new RoomToCreate(new CoreOnline.RoomCreationData()));

        Room("online-room-empty", Label("Rook’s Battlefield", limit: TimeLimit.NoLimit), OwnId, friends: [], Actor(1, OwnId, "Rook", 0));
        // Seats 0, 2 and 3 are taken and seat 1 stays free between them. A computer player has an
        // empty user id, which RoomOf leaves out of those present.
        Room("online-room", Label("Rook’s Battlefield", 4, MapType.Sarpedon) with { PasswordProtected = true }, OwnId, SomeFriends,
            Actor(1, OwnId, "Rook", 0, KingArthurPlayer), Actor(2, "Wren", "Wren", 2, AlicePlayer),
            Actor(3, "", "", 3, RobinHoodPlayer, PlayerType.AIHard));
        Room("online-room-computer", Label("Rook’s Battlefield"), OwnId, SomeFriends,
            Actor(1, OwnId, "Rook", 0, KingArthurPlayer), Actor(2, "", "", 1, AlicePlayer, PlayerType.AIHard));
        // The player is a guest without a seat (-1), and one of the two seats is free.
        Room("online-room-guest", Label("Wren’s Battlefield", 2, MapType.Zovevu, limit: TimeLimit.FiveMinutes), "Wren", SomeFriends,
            Actor(1, "Wren", "Wren", 0, MedusaPlayer), Actor(2, OwnId, "Rook", -1));
        // Both seats are taken before the player comes in, so he stays without one.
        Room("online-room-late", Label("Wren’s Battlefield", 2, MapType.Zovevu), "Wren", SomeFriends,
            Actor(1, "Wren", "Wren", 0, MedusaPlayer), Actor(2, "Moss", "Moss", 1, AlicePlayer), Actor(3, OwnId, "Rook", -1));
        // All four seats are taken, two of them by computers. The second player needs the id "b",
        // since his name equals the owner's.
        Room("online-room-full", Label(LongestRoomName, 4, MapType.BaskervilleManor) with { PasswordProtected = true }, OwnId,
            [LongestName], Actor(1, OwnId, LongestName, 0, LittleRedPlayer), Actor(2, "b", LongestName, 1, SherlockHolmesPlayer),
            Actor(3, "", LongestName, 2, JekyllHydePlayer, PlayerType.AIMedium), Actor(4, "", "", 3, type: PlayerType.AIEasy));
        // One seated owner and three without a seat. The names contain markup to show how it is
        // displayed; the 9 characters of the size tag replace 9 letters, so the length stays the
        // same.
        Room("online-room-crowded", Label("<b>Tags</b> <icon=ic_bin>", 4, limit: TimeLimit.OneWeek), "a", [LongestName],
            Actor(1, "a", LongestName, 0, InvisibleManPlayer), Actor(2, OwnId, LongestName, -1), Actor(3, "c", LongestName, -1),
            Actor(4, "d", "<size=99>" + LongestName[9..], -1));
    }

    private static string[] SomeFriends => ["Wren", "Moss", "Juniper", "Flint"];
    private static string[] Strangers => ["Otter", "Bramble", "Quill", "Heron", "Tansy", "Pike"];

    /// <summary>
    /// The label's name is also the room's id, which the client uses to join.
    /// </summary>
    private static void Room(string scene, RoomLabel label, string ownerId, string[] friends, params ActorInfo[] actors) =>
        OnlineScenes.At<OnlineRoomWindow>(scene, server =>
        {
            // Label counts heroes, and none are passed here, so the count is set from the actors,
            // including computers and those without a seat.
            server.Room = RoomOf(label with { ActorsCount = actors.Length }, ownerId, actors);
            // The first two friends are online: of SomeFriends, Wren and Moss are, Juniper and
            // Flint are not.
            server.Friends.AddRange(friends.Select((name, place) => User(name, online: place < 2)));
            // Strangers come only with two or more friends, so scenes with no friend or a single
            // one keep a short list. The first three are online.
            if (friends.Length > 1)
                server.LastSeen.AddRange(Strangers.Select((name, place) => User(name, online: place < 3)));
        });

    /// <summary>
    /// The fields are found by their paths in the window, so renaming an object there breaks this
    /// scene.
    /// </summary>
    private static void FillForm(RoomSetupWindow window)
    {
        var form = window.Object;
        form.Find("Page/Sheet/RoomName")!.Get<InputField>()!.Text = LongestRoomName;
        form.GetInChildren<Toggle>()!.IsOn = true;
        form.Find("Page/Sheet/Password")!.Get<InputField>()!.Text = LongestRoomName;
        form.Find("Page/Sheet/Room Time Limit/Time Limits")!.Get<Dropdown>()!.Value = 1;
        // Passes a definite hero in place of a random one, as if the player had picked it.
        window.OnHeroChoosen(new(LittleRedPlayer, HeroSelectionType.NotRandom, PlayerType.Human, SkinType.Basic));
    }
}
