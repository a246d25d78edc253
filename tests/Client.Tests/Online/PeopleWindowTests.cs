using CoreOnline;
using OnlineProtocol;

namespace Client.Tests.Online;

public sealed class PeopleWindowTests() : LobbyTest("--Limits:RelationsOfUser=1", "--Limits:InvitationsOfUser=1")
{
    private static IUsersSystem_core Users => Systems.UsersSystem;
    private static UserDetailsPanel Details => Shown<UserDetailsPanel>()[0];
    private static IEnumerable<string> Offers => Details.Object.GetInChildren<UserCard>()!.Object.Children
        .Where(part => part.ActiveSelf && part.Get<Button>()?.Caption() is not null).Select(part => part.Get<Button>()!.Caption().Text);

    [Fact]
    public void A_player_is_found_befriended_blocked_and_reported()
    {
        var bob = Other();
        OpenLobby();
        Use("Users/Find Player");
        TypeAndSend("bo");
        Assert.Contains(TextOf("No Result"), Texts);
        ScriptedInput.Key(Key.End);
        TypeAndSend("b@example.org");
        Assert.Equal(["Add friend", "Block", "Report"], Offers);
        Assert.Contains("User name", Texts);

        Use("Add Friend");
        Assert.Equal(["Remove friend", "Block", "Report"], Offers);
        Use("Core_Block", "Buttons/Cancel");
        Assert.False(Details.IsVisible || Users.IsUserBlocked(bob.Id));
        Tap(RowsOf(bob.Id)[0].Button);
        Use("Core_Block", "Buttons/Confirm");
        Assert.True(Users.IsUserBlocked(bob.Id));
        Assert.DoesNotContain("Friends", Texts);

        ReadAgain();
        Tap(RowsOf(bob.Id).Single().Button);
        Assert.Equal(["Unblock", "Report"], Offers);
        Use("Core_Block");
        Assert.Equal(["Add friend", "Block", "Report"], Offers);
        Use("Sheet/Report");
        Assert.Contains("You are about to report bob.", Texts);
    }

    [Fact]
    public void A_late_answer_is_not_taken_for_that_to_a_newer_question()
    {
        var (bob, _) = (Other(), Other("cid"));
        ReadAgain();
        OpenLobby();
        Line.Delay = TimeSpan.FromSeconds(1);
        ScriptedInput.Click(RowsOf(bob.Id).Single().Button.Object);
        ScriptedInput.Click(Find("Users/Find Player"));
        Settle();
        Assert.False(Details.IsVisible);

        ScriptedInput.Type("bob");
        ScriptedInput.Key(Key.Return);
        ScriptedInput.Click(Find("Stop Search"));
        ScriptedInput.Type("cid");
        ScriptedInput.Key(Key.Return);
        WaitFor(() => Details.IsVisible);
        Assert.Equal("cid", ShownName());

        // The answer about Bob comes first, and then that Cid is a friend. On a busy machine they may come together, in any order.
        Settle();
        ScriptedInput.Click(RowsOf(bob.Id).Single().Button.Object);
        ScriptedInput.Click(Find("Add Friend"));
        var isAdded = false;
        Users.OnFriendAdded += () => isAdded = true;
        WaitFor(() => isAdded && ShownName() == "bob");
        Assert.Equal(["Add friend", "Block", "Report"], Offers);
        Line.Delay = TimeSpan.Zero;

        static string ShownName() => Details.Object.GetInChildren<TextWrapper_Core>()!.wrappedText.Text;
    }

    [Fact]
    public void A_refused_friend_is_told_and_the_details_follow_their_player_through_the_list()
    {
        var (bob, cid) = (Other(), Other("cid"));
        Users.AddFriend(cid.Id);
        ReadAgain();
        OpenLobby();
        var own = RowsOf(Systems.AuthorizationSystem.UserID).Single();
        Assert.Equal([own], Shown<UserListElement>().Where(row => row.Object.Find("Invitation/Yourself")!.ActiveSelf));
        Tap(own.Button);
        Assert.Empty(Offers);
        Tap(RowsOf(bob.Id).Single().Button);
        Use("Add Friend");
        Dismiss(Refusal.TooManyRelations);
        Assert.Contains("Add friend", Offers);

        Other("dan");
        ReadAgain();
        var row = RowsOf(bob.Id).Single();
        Assert.Equal(row.Rect!.WorldCentre.Y, Find("Body/Arrow").Rect!.WorldCentre.Y, 1f);
        Tap(row.Button);
        Assert.False(Details.IsVisible);

        // Opened again while it fades away, it stays in use.
        Tap(row.Button);
        ScriptedInput.Key(Key.Escape);
        Tap(row.Button);
        Assert.True(SceneQuery.CanClick(Find("Add Friend")));
        Assert.Same(Lobby, Window);
    }

    [Fact]
    public void The_owner_of_a_room_invites_from_both_rows_of_a_friend_and_may_try_again_after_a_refusal()
    {
        var bob = Other();
        Users.AddFriend(bob.Id);
        var elsewhere = Elsewhere();
        var den = RoomOf(elsewhere, "Den", "secret");
        Await(elsewhere.Leave);
        OpenLobby();
        Assert.DoesNotContain(Shown<UserListElement>(), row => row.IsInviteEnabled);
        Tap(Shown<RoomListElement_core>().Single());
        Tap(Lobby.confirmButton!);
        At<OnlineRoomWindow>();
        Assert.Equal([bob.Id, bob.Id], Shown<UserListElement>().Where(row => row.IsInviteEnabled).Select(row => row.UserId));

        var cid = Other("cid");
        var cave = RoomOf(cid, "Cave");
        Await(() => Task.FromResult(cid.Systems.InvitationsSystem.RequestInvitePlayerToCurrentRoom(bob.Id)));
        WaitFor(() => cid.Systems.InvitationsSystem.WasPlayerInvitedToRoom(bob.Id));
        ScriptedInput.Click(Find("Invitation/Invite"));
        Dismiss(Refusal.TooManyInvitations);
        Assert.All(RowsOf(bob.Id), row => Assert.True(row.IsInviteEnabled));

        Await(() =>
        {
            bob.Systems.InvitationsSystem.RefuseInvitation(cave);
            return Task.CompletedTask;
        });
        WaitFor(() => cid.Systems.InvitationsSystem.WasPlayerDeclinedTheInvitation(bob.Id));
        Use("Invitation/Invite");
        Assert.All(RowsOf(bob.Id), row => Assert.True(row.Object.Find("Invitation/Invited")!.ActiveSelf && !row.IsInviteEnabled, Texts));
        Await(() => bob.Enter(den));
    }

    [Fact]
    public void With_a_gamepad_the_player_in_focus_is_invited_wherever_he_stands_by_then()
    {
        var bob = Other();
        for (var number = 0; number < 14; number++)
            Other($"guest{number}");
        RoomOf(Elsewhere(), "Den");
        OpenLobby();
        Tap(Shown<RoomListElement_core>().Single());
        Tap(Lobby.confirmButton!);
        At<OnlineRoomWindow>();
        Press(PadButton.LeftStick);
        var invite = RowsOf(bob.Id).Single().Object.Find("Invitation/Invite")!;
        invite.Get<Button>()!.Focus().Enter(NavigationDirection.RIGHT);
        Settle();
        Elsewhere("bob");
        ReadAgain();
        Assert.Equal(bob.Id, Shown<UserListElement>()[0].UserId);
        Assert.True(SceneQuery.CanClick(invite));
        Press(PadButton.A);
        Assert.True(Systems.InvitationsSystem.WasPlayerInvitedToRoom(bob.Id));
    }

    [Fact]
    public void With_a_gamepad_the_focus_stays_with_a_player_who_is_no_friend_any_more()
    {
        var bob = Other();
        Users.AddFriend(bob.Id);
        ReadAgain();
        OpenLobby();
        Press(PadButton.LeftStick);
        RowsOf(bob.Id)[0].Button.Focus().Enter(NavigationDirection.LEFT);
        Users.DeleteFriend(bob.Id);
        ReadAgain();
        Assert.True(RowsOf(bob.Id).Single().Button.Focus().Selected);
    }

    [Theory, InlineData("Remove friend"), InlineData("Unblock")]
    public void A_second_quick_press_on_a_player_changes_nothing_between_him_and_us(string offer)
    {
        var bob = Other();
        _ = offer == "Unblock" ? Users.BlockUser(bob.Id) : Users.AddFriend(bob.Id);
        ReadAgain();
        OpenLobby();
        Press(PadButton.LeftStick);
        RowsOf(bob.Id)[0].Button.Focus().Enter(NavigationDirection.LEFT);
        for (var time = 0; time < 2; time++)
        {
            ScriptedInput.Pad(PadButton.A);
            WaitFor(() => Details.IsVisible);
            Press(PadButton.A);
            Assert.Equal(offer, Offers.First());
            ScriptedInput.Pad(PadButton.B); // and at once back to his card
        }
    }

    [Fact]
    public void Through_an_open_players_card_no_button_of_a_gamepad_starts_the_game()
    {
        RoomOf(Elsewhere(), "Den");
        OpenLobby();
        Tap(Shown<RoomListElement_core>().Single());
        Tap(Lobby.confirmButton!);
        At<OnlineRoomWindow>();
        var bob = Other();
        Await(() => bob.Enter(Systems.LobbySystem.CurrentRoomID));
        Await(() => bob.SitDown(1, PlayerCharacterType.AlicePlayer));
        WaitFor(() => Window!.confirmButton!.CustomInteractable);
        Tap(Shown<UserListElement>()[0].Button);
        Assert.True(Details.IsVisible);

        Press(PadButton.LeftStick, PadButton.X);
        Assert.False(Systems.RoomSystem.IsGameStartedInRoomProps());
        Assert.True(Details.IsVisible);
        Press(PadButton.B);
        ScriptedInput.Pad(PadButton.X);
        WaitFor(() => Scenes.Current == GameplayScene.Name);
    }

    private static List<UserListElement> RowsOf(string userId) => Shown<UserListElement>().FindAll(row => row.UserId == userId);
}
