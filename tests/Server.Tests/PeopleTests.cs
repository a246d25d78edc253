/*
 * Tests friends, invitations, blocking and chat between a full client and other players who speak
 * the bare protocol. NewDevice gives the client under test, and Player gives a partner who sends
 * single calls. The tests turn the client's callbacks into texts such as "Found:" with an id and
 * add them to Events; Do starts an action, waits for the event of the given name and returns what
 * follows the colon. Where a test passes a FakeTimeProvider, the client's own timers move only
 * when the test advances that clock.
 */
using Microsoft.Extensions.Time.Testing;

namespace Server.Tests;

public sealed class PeopleTests : ServerTest
{
    [Fact]
    public Task A_friend_is_found_by_name_and_seen_to_come_and_go() => WithDevices(async () =>
    {
        var bob = await Player("bob");
        await Pass(TimeSpan.FromSeconds(5));
        var ann = await NewDevice("ann");
        var users = ann.Systems.UsersSystem;
        users.OnOnlineUserFoundByNameOrEmail += user => ann.Events.Add($"Found:{user.GetUserID()}");
        users.OnOnlineUserNotFound += () => ann.Events.Add("NotFound");
        // A part of the name finds nobody, while the whole name is found in any case of its
        // letters: "bo" fails and "BOB" finds bob.
        await ann.Do(() => users.RequestInfoAboutUserOfNameOrEmail(new() { ["userDisplayname"] = "bo" }), "NotFound");
        Assert.Equal(bob.Id, await ann.Do(() => users.RequestInfoAboutUserOfNameOrEmail(new() { ["userDisplayname"] = "BOB" }), "Found"));
        await Soon(() => users.IsInitialBroadcastCompleted);
        Assert.Equal(["ann", "bob"], users.GetCachedLastOnlineUsers().Select(user => user.GetDisplayName()));

        users.AddFriend(bob.Id);
        await Soon(() => users.GetCachedFriendList() is [var friend] && friend.GetIsFriendOfLocal() && friend.GetIsOnline());
        // Only the connection ends. The session stays valid, so bob comes back with the same token
        // and counts as online again.
        bob.Client.Disconnect();
        await Soon(() => !users.IsUserOnline(bob.Id));
        await bob.Client.Connect(bob.Session.Token).Ok();
        await Soon(() => users.IsUserOnline(bob.Id));

        var carl = await Player("carl");
        // The limit of one counts what a user has set himself. Ann's friendship with bob does not
        // use up his place, so his first relation is accepted and his second one refused.
        await Refused(Refusal.None, bob.Client.Rpc(Procedures.SetRelation, new RelationRequest(ann.Id, RelationKind.Friend)));
        await Refused(Refusal.TooManyRelations, bob.Client.Rpc(Procedures.SetRelation, new RelationRequest(carl.Id, RelationKind.Friend)));
    }, "--Limits:RelationsOfUser=1");

    [Fact]
    public Task An_invitation_opens_a_locked_room_unless_its_sender_is_blocked() => WithDevices(async () =>
    {
        var clock = new FakeTimeProvider();
        var ann = await NewDevice("ann", clock);
        var (users, invitations, news) = (ann.Systems.UsersSystem, ann.Systems.InvitationsSystem, ann.Systems.NotificationsSystem);
        // Single throws when more than one piece of news arrives together, so the two invitations
        // sent in a row below have to come as one.
        news.OnNewNotificationsArrived += fresh => ann.Events.Add($"News:{fresh.Single().Message} {fresh[0].AdditionalInfo["matchId"]}");
        var bob = await Player("bob");
        var room = await bob.OpenRoom(new CreateMatchRequest("the den", true, "secret"));

        users.BlockUser(bob.Id);
        await Soon(() => users.IsUserBlocked(bob.Id));
        // The sender gets a normal answer although he is blocked, and ann is shown no invitation.
        await Invite();
        Assert.Empty(await invitations.GetAllRoomsWithInvitation());
        users.UnblockUser(bob.Id);
        await Soon(() => !users.IsUserBlocked(bob.Id));
        await Invite();
        await Invite();
        // News is fetched on the device's clock, so nothing arrives until the 20 seconds have been
        // given to it.
        Assert.Equal($"bob invites you to “the den”. {room}", await ann.Do(() => clock.Advance(TimeSpan.FromSeconds(20)), "News"));
        Assert.True(news.HasAnyUnseenNotifications());
        news.MarkAllNotificationsAsSeen();
        await Soon(() => !news.HasAnyUnseenNotifications());

        // A refused invitation no longer opens the room: joining without the password fails, until
        // bob's next invitation gives the right back.
        invitations.RefuseInvitation(room);
        Assert.False(await invitations.IsLocalPlayerInvitedToRoom(room));
        await ann.Do(() => ann.Lobby.JoinToRoom(room), "JoinedError");
        await Invite();
        Assert.True(invitations.IsPlayerInvitedToRoom(Assert.Single(await invitations.GetAllRoomsWithInvitation())));
        clock.Advance(TimeSpan.FromSeconds(20));
        await Soon(news.HasAnyUnseenNotifications);
        // No password is given here, so the invitation alone lets her in. Entering also settles
        // the news about it.
        await ann.Enter(room);
        Assert.True(invitations.WasPlayerInvitedToRoom(ann.Id));
        await Soon(() => !news.HasAnyUnseenNotifications());

        // Nothing tells the sender that she is blocked.
        var carl = await Player("carl");
        await carl.Client.Rpc(Procedures.SetRelation, new RelationRequest(ann.Id, RelationKind.Blocked)).Ok();
        await ann.SitDown(1);
        invitations.OnPlayerInvited += user => ann.Events.Add($"Invited:{invitations.WasPlayerInvitedToRoom(user)}");
        // Carl has blocked ann, yet her device reports him as invited.
        Assert.Equal("True", await ann.Do(() => invitations.RequestInvitePlayerToCurrentRoom(carl.Id), "Invited"));

        Task Invite() => bob.Client.Send(room, RoomOpCode.INVITE, new UserRequest(ann.Id)).Ok();
    });

    [Fact]
    public Task Chat_reaches_its_channel_only_and_arrives_harmless() => WithDevices(async () =>
    {
        var (ann, bob) = (await NewDevice("ann"), await Player("bob"));
        var chat = ann.Systems.ChatSystem;
        chat.OnRoomChatMessageArrived += said => ann.Events.Add($"Room:{said.SenderName} {said.Message} {said.IsSenderLocal}");
        chat.OnGlobalChatMessagesArrived += said => ann.Events.Add($"Global:{said.Message}");
        var room = await bob.OpenRoom();
        await Say(room, "before she came");
        // One message more than the history holds, so that number 1 drops out and 2 to 51 remain.
        for (var i = 1; i <= 51; i++)
            await Say(Protocol.GlobalChat, $"{i}");
        // The global chat arrives in order, so once the last message is there, a room message sent
        // earlier would have arrived too.
        await Soon(() => ann.Events[^1] == "Global:51");
        Assert.DoesNotContain(ann.Events, one => one.StartsWith("Room"));
        Assert.False(await chat.SendRoomChatMessage("nowhere"));
        Assert.True(chat.HasAnyUnseenGlobalChatMessages());
        chat.SetGlobalChatHistoryAsSeen();
        Assert.False(chat.HasAnyUnseenGlobalChatMessages());

        await ann.Enter(room);
        // On entering, ann is given what was said before she came, and it counts as unseen.
        await Soon(chat.HasAnyUnseenRoomChatMessages);
        chat.SetRoomChatHistoryAsSeen();
        Assert.False(chat.HasAnyUnseenRoomChatMessages());
        // The listed word is masked in any case of its letters, but only as a whole word, so
        // "darned" stays. Angle brackets turn into harmless look-alikes, the line break into a
        // space, and the escape character is dropped.
        Assert.Equal("bob ****, ‹size=99› darned False", await ann.Do(() => Say(room, "DARN, <size=99>\ndarned\u001b"), "Room"));
        // Blank text and text of 501 characters are refused, so neither may appear in the history
        // below.
        Assert.False(await chat.SendRoomChatMessage(" "));
        Assert.False(await chat.SendRoomChatMessage(new string('x', 501)));
        Assert.Equal("ann hello True", await ann.Do(() => chat.SendRoomChatMessage("hello"), "Room"));

        await Pass(TimeSpan.FromDays(1));
        // The three are the message from before she came, the masked one and "hello". A day has
        // passed, so they do not fade with time.
        Assert.Equal(3, (await chat.GetRoomChatHistory()).Count);
        Assert.Equal(Enumerable.Range(2, 50).Select(i => $"{i}"), (await chat.GetGlobalChatHistory()).Select(said => said.Message));

        Task Say(string channel, string text) => bob.Client.Send(channel, RoomOpCode.CHAT, new ChatText(text)).Ok();
    });
}
