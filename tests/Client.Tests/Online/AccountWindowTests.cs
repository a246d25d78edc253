/*
 * Drives the windows for the account against a running server: choosing a server, registering,
 * signing in and out, changing name and password, and sending feedback. A test prepares its state
 * with ChooseServer, SignUp or Other and then works the forms with Fill, Answer and Dismiss.
 * Dismiss insists on exactly one message, which is how the tests prove that a failure is told
 * once. UseServer followed by OpenMenu stands for a new start of the client, while the preferences
 * stay and can sign the player in again.
 */
using Dapper;
using OnlineProtocol;

namespace Client.Tests.Online;

public sealed class AccountWindowTests : OnlineTest
{
    private static GlobalPrefs_core Prefs => GlobalPrefs_core.Instance;

    private static bool IsSignedIn => Systems.AuthorizationSystem.IsConnectedAndSignedIn;

    [Fact]
    public void A_new_player_gives_the_address_registers_and_is_signed_in_by_himself_next_time()
    {
        ClickCalmly("Online Game", "Account");
        // Each line fails for another reason: the first two are no usable address, nobody answers
        // at the third, and the fourth is the running server with a key that isn't its own.
        foreach (var (line, refusal) in (ReadOnlySpan<(string, Refusal)>)[("", Refusal.BadAddress), ("ftp://x", Refusal.BadAddress),
            ("https://127.0.0.1:1", Refusal.NoAnswer), ($"{Line.Address.Root}#{new string('A', 43)}", Refusal.WrongKey)])
        {
            Answer(line);
            Dismiss(LanguageManager.GetLocalized(Reply.KeyOf(refusal)));
            // The refused line stays in the field to be corrected, and no server is chosen yet.
            Assert.Equal(line, InputPopUpWindow_core.Instance.Object.GetInChildren<InputField>()!.Text);
            Assert.Null(ChosenServer.Address);
        }

        Answer(Line.Address.Line);
        ClickCalmly("New Account");
        Fill("Core_Email", "ann@example.org");
        Fill("User Name", "ann");
        Fill("Account Password", "short");
        // The form is checked in order: the missing consent is told first although the password is
        // too short as well, and the password only once the consent is given.
        ClickCalmly("Register");
        Dismiss("accept the privacy policy");
        ClickCalmly("Accept Privacy Policy", "Register");
        Dismiss("100 characters");
        Fill("Account Password", Password);
        ClickCalmly("Register");
        Assert.IsType<OnlineAccountSettingsWindow>(Window);
        Assert.Contains("ann@example.org", SceneQuery.TextsOnScreen());
        ClickCalmly("Back");
        Assert.IsType<MainMenu>(Window);

        // Ends the session without signing out, so what was remembered at the registration has to
        // sign the player in.
        Systems.UseServer(ChosenServer.Address);
        OpenMenu();
        ClickCalmly("Online Game", "Account");
        Assert.True(IsSignedIn);
        Assert.IsType<OnlineAccountSettingsWindow>(Window);
        Assert.False(PopUpWindow.IsAnyPopupInstanceVisible());
    }

    [Theory, InlineData(Key.Return), InlineData(Key.KeypadEnter)]
    public void Who_accepts_the_privacy_policy_by_keys_signs_in_with_Return_and_only_Space_takes_it_back(Key submit)
    {
        ChooseServer();
        Other("bob");
        ClickCalmly("Online Game", "Account");
        Fill("Email Or User Name", "bob");
        Fill("Account Password", Password);
        // Tab is pressed until the box has the focus, so the test doesn't depend on how many
        // fields come before it.
        while (OrvaneInputManager.Instance.CurrentSelectedComponent?.Object.Name != "Accept Privacy Policy")
            ScriptedInput.Key(Key.Tab);
        // Starts without consent: the first Space gives it, the second takes it back, and the
        // third gives it again, hence the press != 1.
        for (var press = 0; press < 3; press++)
        {
            ScriptedInput.Key(Key.Space);
            Assert.Equal(press != 1, Prefs.PrivacyPolicy);
        }

        // The focus is still on the box, and this key must sign in without toggling it.
        ScriptedInput.Key(submit);
        Calm();
        Assert.True(IsSignedIn && Prefs.PrivacyPolicy);
    }

    /// <summary>
    /// The remembered password is tried when the window opens and fails. Changing between the forms
    /// afterwards must not try it again, or a second message would appear.
    /// </summary>
    [Fact]
    public void A_remembered_password_that_fails_is_told_once_and_the_typed_one_takes_its_place()
    {
        ChooseServer();
        Other("bob");
        Prefs.PrivacyPolicy = true;
        Prefs.UsernameForAutologin = "bob";
        Prefs.PasswordForAutologin = "an old one";
        ClickCalmly("Online Game", "Account");
        Dismiss("password is wrong");

        ClickCalmly("Forgot Password");
        Dismiss("Whoever runs it can give you a link");
        ClickCalmly("New Account", "Have An Account");
        Assert.False(PopUpWindow.IsAnyPopupInstanceVisible());

        // Nothing is clicked before typing, so the form has to have its first field in focus.
        foreach (var text in (string[])["bob", Password])
        {
            ScriptedInput.Type(text);
            ScriptedInput.Key(Key.Return);
            Calm();
        }

        Assert.IsType<OnlineAccountSettingsWindow>(Window);
        Assert.Equal(Password, Prefs.PasswordForAutologin);
        // The window is closed by now, so it is searched for among the inactive ones. It must not
        // keep the password in its field.
        Assert.Equal("", Objects.First<MainMenuNavigator>()!.Object.GetInChildren<SignInWindow>(inactive: true)!.passwordInputField.Text);
    }

    [Fact]
    public void After_a_server_that_was_down_one_click_signs_in_but_another_server_gets_no_password()
    {
        SignUp();
        Prefs.PrivacyPolicy = true;
        Prefs.UsernameForAutologin = "ann";
        Prefs.PasswordForAutologin = Password;
        FailToSignIn();
        // The password is still in place after the failure, so nothing has to be typed.
        ClickCalmly("Page/Sign In");
        Assert.IsType<OnlineAccountSettingsWindow>(Window);

        FailToSignIn();
        ClickCalmly("Page/Server");
        // To the client this is a different server, and a password given to the one before must
        // not go to it.
        Answer(Host.Address.Line);
        Assert.Equal(Host.Address, ChosenServer.Address);
        // Joined, the two are empty only if both are, the field as well as the preference.
        Assert.Equal("", ((SignInWindow)Window!).passwordInputField.Text + Prefs.PasswordForAutologin);

        void FailToSignIn()
        {
            // The session ends and the menu opens before the server stops, so that it is the
            // automatic sign-in that fails and not a line that breaks. The server is back when
            // this returns.
            Systems.UseServer(ChosenServer.Address);
            OpenMenu();
            StopServer();
            ClickCalmly("Online Game", "Account");
            Dismiss("does not answer");
            Await(Host.Start);
        }
    }

    /// <summary>
    /// After a message is closed, the field at fault has the focus with its text selected. Typing
    /// therefore replaces the text, and the comparisons would fail if it were added to the old one.
    /// </summary>
    [Fact]
    public void After_a_refusal_who_types_on_corrects_and_no_password_stands_in_clear()
    {
        ChooseServer();
        Other("bob");
        Prefs.PrivacyPolicy = true;
        ClickCalmly("Online Game", "Account", "New Account");
        Fill("Core_Email", "bob@example.org");
        Fill("User Name", "ann");
        Fill("Account Password", "short");
        ClickCalmly("Register");
        Dismiss("100 characters");
        ScriptedInput.Type(Password);
        ClickCalmly("Register");
        // Other("bob") has already taken this address, which only the server can tell, so it comes
        // after the checks of the form.
        Dismiss(LanguageManager.GetLocalized(Reply.KeyOf(Refusal.EmailTaken)));
        ScriptedInput.Type("ann@example.org");
        Assert.Equal(("ann@example.org", Password), (TextOf("Core_Email"), TextOf("Account Password")));

        ClickCalmly("Have An Account");
        Fill("Email Or User Name", "bob");
        Fill("Account Password", "a slip");
        ScriptedInput.Key(Key.Return);
        Calm();
        Dismiss("password is wrong");
        ScriptedInput.Type(Password);
        Assert.Equal(("bob", Password), (TextOf("Email Or User Name"), TextOf("Account Password")));

        string TextOf(string label) => Find($"{label}/Field").Get<InputField>()!.Text;
    }

    /// <summary>
    /// Write returns what the form held on opening and then leaves a new draft. A draft outlives a
    /// lost session and a new menu, but it goes neither to another player nor past a sign-out.
    /// </summary>
    [Fact]
    public void Feedback_that_was_not_sent_and_its_address_are_the_players_own()
    {
        SignUp();
        OpenMenu();
        Assert.Equal(("", "ann@example.org"), Write("mine"));
        Systems.UseServer(ChosenServer.Address); // ends the session as a line does that is lost for good
        OpenMenu();
        // The message is still there, but without a session there is no address to suggest.
        Assert.Equal(("mine", ""), Write("mine"));
        SignIn("ann");
        Assert.Equal(("mine", "ann@example.org"), Write("mine", "a@b.c"));
        OpenMenu();
        // An address typed by hand goes before that of the account.
        Assert.Equal(("mine", "a@b.c"), Write("mine"));
        Other("bob");
        SignIn("bob");
        // bob finds an empty message and his own address, not the draft or the address of ann.
        Assert.Equal(("", "bob@example.org"), Write("his"));
        Systems.AuthorizationSystem.SignOut();
        WaitFor(() => !IsSignedIn);
        Assert.Equal(("", ""), Write(""));

        void SignIn(string name)
        {
            Systems.AuthorizationSystem.SignIn(name, Password);
            WaitFor(() => IsSignedIn);
            Settle();
        }

        // What stood there when the form was opened.
        static (string Message, string Email) Write(string message, string email = "")
        {
            var navigator = Objects.First<MainMenuNavigator>()!;
            navigator.SwitchFromDefaultScreenToWindow(navigator.feedbackWindow!);
            Rest();
            // The form has the message first and the address second.
            var fields = new List<InputField>();
            Window!.Object.GetAllInChildren(fields);
            var found = (fields[0].Text, fields[1].Text);
            Replace(fields[0], message);
            // An empty argument leaves the suggested address alone, so that the next opening shows
            // whether it was kept.
            if (email != "")
                Replace(fields[1], email);
            Click("Back");
            return found;
        }
    }

    [Fact]
    public void The_name_is_changed_and_signing_out_leads_to_the_main_menu_without_a_message()
    {
        SignUp();
        // Set by hand so that the end of the test can see it cleared.
        Prefs.PasswordForAutologin = Password;
        ClickCalmly("Online Game", "Account");
        // Angle brackets are replaced by similar characters, so a name can't carry markup. An
        // empty name falls back to the user name.
        foreach (var (typed, name) in (ReadOnlySpan<(string, string)>)[("<b>Ann", "‹b›Ann"), ("", "ann")])
        {
            Fill("Display Name", typed);
            ClickCalmly("Change Display Name");
            Assert.False(PopUpWindow.IsAnyPopupInstanceVisible());
            // The field has to show the name as it was accepted, not as it was typed.
            Assert.Equal((name, name), (Systems.AccountManagementSystem.GetLocalDisplayName(),
                Find("Display Name/Field").Get<InputField>()!.Text));
        }

        ClickCalmly("Sign Out");
        Assert.IsType<MainMenu>(Window);
        Assert.False(IsSignedIn || Prefs.AutoLogin || PopUpWindow.IsAnyPopupInstanceVisible());
        Assert.Equal("", Prefs.PasswordForAutologin);
    }

    [Fact]
    public void A_server_that_is_gone_is_told_once_and_leaves_the_player_in_the_main_menu()
    {
        SignUp();
        ClickCalmly("Online Game", "Account");
        StopServer();
        // The client has to notice the loss by itself; nothing is clicked after the server stops.
        WaitFor(() => Window is MainMenu);
        Dismiss("connection was lost");
        Assert.IsType<MainMenu>(Window);
    }

    [Fact]
    public void The_password_is_changed_with_the_old_one_and_the_new_one_is_remembered()
    {
        SignUp();
        Prefs.PasswordForAutologin = Password;
        ClickCalmly("Online Game", "Account", "Change Password");
        Fill("Old Password", "guessed");
        Fill("New Password", "a better one");
        ClickCalmly("Page/Change Password");
        Dismiss("old password is wrong");
        // The wrong old password is typed over, and the new one still stands in its field. The
        // first Return moves on to it, and the second sends the form.
        ScriptedInput.Type(Password);
        ScriptedInput.Key(Key.Return);
        ScriptedInput.Key(Key.Return);
        Calm();
        Dismiss("password is changed");
        Assert.IsType<OnlineAccountSettingsWindow>(Window);
        Assert.Equal("a better one", Prefs.PasswordForAutologin);

        // Also for the day on which the session is refused.
        Await(() => Host.Running.Store.Write(db => db.Execute("DELETE FROM sessions")));
        // The sessions must be gone before the line is cut. Otherwise the client could resume its
        // session, and the remembered password wouldn't be needed.
        CutLine();
        // Waits for the loss first, as the second condition would hold at once while the client is
        // still signed in.
        WaitFor(() => !IsSignedIn);
        WaitFor(() => IsSignedIn);
    }

    [Fact]
    public void Maintenance_closes_the_online_windows()
    {
        ChooseServer();
        ClickCalmly("Online Game", "Account");
        // Hands the client the result of a version check directly, so the server needn't be in
        // that state.
        GameVersionManager.Instance.processVersionData(new(OnlineMultiplayerState: OnlineMultiplayerState.UpdateInProgress));
        Calm();
        Dismiss(LanguageManager.GetLocalized("LKey_UpdatingTheGameDesc"));
        Assert.IsType<MainMenu>(Window);
        Assert.True(SceneQuery.IsVisible(Find("Issue")));

        // The window that was closed while it opened must not go on listening.
        Systems.AuthorizationSystem.SignIn("nobody", Password);
        // This sign-in is bound to fail. A window that still listened would show a message for it.
        Calm();
        Assert.False(PopUpWindow.IsAnyPopupInstanceVisible());
    }

    /// <summary>
    /// Whichever comes first makes the only message. With the version first, even a correct
    /// password leads to the main menu and not to the lobby.
    /// </summary>
    [Theory]
    [InlineData(true, "an old one", "Online games need a newer version")]
    [InlineData(true, Password, "Online games need a newer version")]
    [InlineData(false, "an old one", "password is wrong")]
    public void A_version_check_that_races_with_the_sign_in_makes_one_message(bool versionIsFirst, string password, string message)
    {
        ChooseServer();
        Other("bob");
        ClickCalmly("Online Game", "Lobby", "Accept Privacy Policy");
        Fill("Email Or User Name", "bob");
        Fill("Account Password", password);
        // Calls the handler directly, since ClickCalmly would wait until the sign-in is over and
        // there would be no race.
        Window!.OnConfirmButtonClicked();
        // Returns at once if the version is to come first, while the answer to the sign-in is
        // still open. Otherwise it waits until the refusal is on the screen.
        WaitFor(() => versionIsFirst || OnlineMessages.IsShown);
        GameVersionManager.Instance.processVersionData(new(OnlineMultiplayerState: OnlineMultiplayerState.UpdateRequired));
        Calm();
        Dismiss(message);
        Assert.IsType<MainMenu>(Window);
    }

    [Fact]
    public void Signing_in_by_hand_leads_to_the_lobby_and_back_from_there_to_the_main_menu()
    {
        ChooseServer();
        Other("bob");
        // The window was opened for the lobby, so signing in goes on to there and not to the
        // account. The last click turns automatic sign-in off, which is why no password is
        // remembered below.
        ClickCalmly("Online Game", "Lobby", "Accept Privacy Policy", "Sign In Automatically");
        Fill("Email Or User Name", "bob@example.org");
        Fill("Account Password", Password);
        ScriptedInput.Key(Key.Return);
        Calm();
        Assert.IsType<LobbyWindowSkirmoraTest>(Window);
        Assert.Equal("", Prefs.PasswordForAutologin);
        ClickCalmly("Back");
        Assert.IsType<MainMenu>(Window);
    }

    [Fact]
    public void A_form_that_is_opened_again_after_a_refusal_begins_with_its_first_field()
    {
        ChooseServer();
        ClickCalmly("Online Game", "Account", "New Account");
        ScriptedInput.Pad(PadButton.LeftStick);
        ScriptedInput.Type("ann@example.org");
        Press("Register");
        Assert.Contains("accept the privacy policy", PopUpWindowWithMessage_core.Instance.MessageLabel!.Text);
        // Typed while the message is open, so it must not reach the field behind it, as the last
        // comparison shows.
        ScriptedInput.Type("lost");
        Pad(PadButton.A);
        Calm();
        Press("Have An Account");
        Press("New Account");
        var email = ((RegistrationWindowSkirmora)Window!).mailOrUsernameInputField;
        // Three things in one: the focus is on the first field, that field takes the typing, and
        // its text is still the address.
        Assert.Equal((email.Focus(), email, "ann@example.org"),
            (OrvaneInputManager.Instance.CurrentSelectedComponent, EventSystem.Field, email.Text));

        void Press(string button)
        {
            Find(button).Get<Button>().Submit();
            Calm();
        }
    }

    private static void Replace(InputField field, string text)
    {
        // Emptied first, as typing adds to what is there. The click then gives the field the focus
        // that typing needs.
        field.Text = "";
        ScriptedInput.Click(field.Object);
        ScriptedInput.Type(text);
    }

    private static void Fill(string label, string text) => Replace(Find($"{label}/Field").Get<InputField>()!, text);

    private void Answer(string line)
    {
        Replace(InputPopUpWindow_core.Instance.Object.GetInChildren<InputField>()!, line);
        ScriptedInput.Key(Key.Return);
        // A good line leads to the sign-in window and a bad one to a message, so either ends the
        // wait.
        WaitFor(() => Window is SignInWindow || PopUpWindowWithMessage_core.Instance.IsVisbile);
        Calm();
    }

    /// <summary>Closes the one message that there must be.</summary>
    private void Dismiss(string words)
    {
        var message = PopUpWindowWithMessage_core.Instance;
        Assert.True(message.IsVisbile);
        Assert.Contains(words, message.MessageLabel!.Text);
        ScriptedInput.Click(message.ConfirmButton!.Object);
        Calm();
        // Fails as well if a second message has taken the place of the first.
        Assert.False(message.IsVisbile);
    }
}
