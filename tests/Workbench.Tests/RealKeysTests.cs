/*
 * Sends keys to a real window and checks what the game makes of them in windows, in a fight, in
 * menus and in text fields. ScriptedInput.Key holds a key for a number of frames, while Device
 * sends single key events by their X names and runs no frame itself. Tests that need several
 * events within one frame therefore use Device and call EngineHost.Step when they want the game to
 * see them. Each test first waits until its window is there, as earlier input would be lost.
 */
using System.Diagnostics;
using Client;
using Orvane.ControllersAndViews.Online.SecondArchitecture.V1.ChatAndNotifications;
using Orvane.Online;

namespace Workbench.Tests;

/// <summary>The keys of the real keyboard do what the rulebook says of them, also right after the mouse.</summary>
public sealed class RealKeysTests : RealWindowTest
{
    /// <summary>Frames for which a quick finger holds a key.</summary>
    private const int Tap = 3;

    private static SelectableComponent? Focus => OrvaneInputManager.Instance.CurrentSelectedComponent;

    [RealWindowFact]
    public void Enter_chooses_only_what_is_marked_and_Space_confirms_it() => Play("asks SetAliceSize", () =>
    {
        Until(() => Objects.First<ChooseAliceSizeWindow>() is { State: ViewState.OPENED, IsChangingState: false });
        var window = Objects.First<ChooseAliceSizeWindow>()!;
        ScriptedInput.Click(SceneQuery.Find("Panel/Right")!);
        // The mouse has chosen but marked nothing, so Return must leave the choice as it is.
        ScriptedInput.Key(Key.Return, Tap);
        Assert.Equal(AliceSize.Big, window.GetSelectedAliceSize());
        // The arrow only moves the mark. The size changes with the Return after it.
        ScriptedInput.Key(Key.Left, Tap);
        Assert.Equal(AliceSize.Big, window.GetSelectedAliceSize());
        ScriptedInput.Key(Key.Return, Tap);
        Assert.Equal(AliceSize.Small, window.GetSelectedAliceSize());
        ScriptedInput.Key(Key.Space, Tap);
        Until(() => window.State == ViewState.CLOSED, 2);
    });

    [RealWindowFact]
    public void A_held_Space_defends_with_the_chosen_card_and_skips_nothing() => Play("fight defence", () =>
    {
        Until(() => GameplayHelper.Instance?.Controller?.currentState is SelectCardForDefenseFightState);
        EngineHost.Step(60);
        var game = GameModel.Instance!;
        var defence = (SelectCardForDefenceEAD)game.GetFirstExpected()!;
        var hand = GameplayHelper.Instance!.Views!.PlayerCardsPanel.CardsScroll!;
        ScriptedInput.Click(hand.GetCardContainer(defence.Cards[0])!.Object);
        EngineHost.Step(60);
        // Held for 90 frames, far longer than a tap, so that a repeated or late reaction to the
        // key would show. The card clicked before must still be the one that defends.
        ScriptedInput.Key(Key.Space, 90);
        Assert.Equal(defence.Cards[0], game.CurrentFightInfo!.Defender!.SelectedCardID);
    });

    [RealWindowFact]
    public void Backspace_goes_back_in_the_menus() => Play("menu-heroes", () =>
    {
        var menu = Objects.First<MainMenuNavigator>()!;
        Until(() => menu.currentlyOpenedWindow is HeroOverviewWindow);
        EngineHost.Step(60);
        ScriptedInput.Key(Key.Backspace, Tap);
        Until(menu.IsMainMenuCurrentlyOpened, 2);
    });

    [RealWindowFact]
    public void What_is_typed_is_no_command() => Play("online-chat", () =>
    {
        Until(() => Objects.First<ChatAndNotificationsWindow_core>() is { IsVisible: true });
        var chat = Objects.First<ChatAndNotificationsWindow_core>()!;
        Device.Type("Queen Eve ");
        EngineHost.Step(Tap);
        ScriptedInput.Key(Key.Backspace, Tap);
        // Backspace takes away just the last space, and the letters before it have not switched
        // the chat to another view.
        Assert.Equal("Queen Eve", chat.inputField.Text);
        Assert.Equal(ChatAndNotificationsWindowState.GLOBAL_CHAT, chat.CurrentState);
    });

    /// <summary>Such a keyboard has no key for a Latin letter.</summary>
    /// <param name="layout">As the X server calls it.</param>
    /// <param name="letters">On the keys at the places of A, X and V.</param>
    [RealWindowTheory]
    [InlineData("ru", "Cyrillic_ef", "Cyrillic_che", "Cyrillic_em")]
    [InlineData("gr", "Greek_alpha", "Greek_chi", "Greek_omega")]
    [InlineData("fr", "a", "x", "v")]
    public void Text_is_cut_and_pasted_with_the_players_own_layout(string layout, params string[] letters) => Play("online-chat", () =>
    {
        Until(() => Objects.First<ChatAndNotificationsWindow_core>() is { IsVisible: true });
        var field = Objects.First<ChatAndNotificationsWindow_core>()!.inputField;
        field.Text = "https://skirmora.example";
        // The layout belongs to the whole X server and outlives the test, so the finally block has
        // to set "us" again even if a step fails.
        Choose(layout);
        try
        {
            Device.KeyDown("Control_L");
            // With Control held this selects all, cuts, and pastes twice. The field is empty after
            // the cut, so the text stands there exactly twice at the end.
            foreach (var letter in new[] { letters[0], letters[1], letters[2], letters[2] })
            {
                Device.Tap(letter);
                EngineHost.Step(Tap);
            }

            Device.KeyUp("Control_L");
            EngineHost.Step(Tap);
        }
        finally
        {
            Choose("us");
        }

        Assert.Equal("https://skirmora.examplehttps://skirmora.example", field.Text);
    });

    /// <summary>A busy machine brings all of it in one frame, and it does the same as in short ones.</summary>
    [RealWindowTheory]
    [InlineData("Home Shift_L+t", "Tone two")]
    [InlineData("click Shift_L+t", "Tone two")]
    [InlineData("BackSpace Control_L+a Control_L+c End Control_L+v", "one twone tw")]
    [InlineData("a Control_L+v c", "one twoathreec")]
    [InlineData("Super_L+a Super_L+c End Super_L+v a", "one twoone twoa")]
    [InlineData("Shift_L Left Shift_L+Left Shift_L+Left x", "one xo")]
    [InlineData("Control_L+Left Shift_L+Home x", "xtwo")]
    public void A_key_goes_with_what_is_held_when_it_is_struck(string strokes, string expected) => Play("online-chat", () =>
    {
        Until(() => Objects.First<ChatAndNotificationsWindow_core>() is { IsVisible: true });
        EngineHost.Step(60);
        var field = Objects.First<ChatAndNotificationsWindow_core>()!.inputField;
        // The first round gives each stroke 3 frames. The second gives none, so all strokes wait
        // for the Step(30) below and arrive together. Both must end in the same text.
        foreach (var frames in new[] { Tap, 0 })
        {
            field.Text = "one two";
            Clipboard.Text = "three";
            // Puts the caret at the end, where all the cases start. "Control_L+Left Shift_L+Home
            // x" then goes before "two", selects "one " and types over it, which leaves "xtwo".
            ScriptedInput.Key(Key.End, Tap);
            foreach (var stroke in strokes.Split(' '))
            {
                if (stroke == "click")
                    ClickAtStart(field);
                else
                    Strike(stroke.Split('+'));
                EngineHost.Step(frames);
            }

            EngineHost.Step(30);
            // The number of frames is compared too, so that a failure tells which round it was.
            Assert.Equal((frames, expected), (frames, field.Text));
        }
    });

    [RealWindowFact]
    public void Tab_leads_on_whatever_is_held_right_after_it() => Play("online-register", () =>
    {
        Until(() => Objects.First<RegistrationWindowSkirmora>() is not null);
        EngineHost.Step(60);
        var window = Objects.First<RegistrationWindowSkirmora>()!;
        ScriptedInput.Click(window.passwordInputField.Object);
        ScriptedInput.Key(Key.Tab, Tap);
        var first = Focus;
        ScriptedInput.Key(Key.Tab, Tap);
        var second = Focus;
        // Shift and Tab lead back from the second focus to the first. No text field may have the
        // input then.
        Strike("Shift_L", "Tab");
        EngineHost.Step(Tap);
        Assert.Equal((first, null), (Focus, EventSystem.Field));
        // Tab is up again before Shift goes down, though both reach the game in one frame. It has
        // to count as a plain Tab and lead on to the second.
        Device.Tap("Tab");
        Device.KeyDown("Shift_L");
        EngineHost.Step(Tap);
        Device.KeyUp("Shift_L");
        EngineHost.Step(Tap);
        Assert.Equal(second, Focus);
    });

    /// <summary>Strikes the last key while the others are held, all before the next frame.</summary>
    private static void Strike(params string[] keys)
    {
        // The keys go down in the order given and up in reverse, so the last one is struck and
        // released while the others are still held.
        foreach (var key in keys)
            Device.KeyDown(key);
        foreach (var key in keys.Reverse())
            Device.KeyUp(key);
        Thread.Sleep(5); // what comes again at once is taken for a key that is held and repeats
    }

    /// <summary>At once, without a frame.</summary>
    private static void ClickAtStart(InputField field)
    {
        var box = field.Label!.Rect!.WorldBox();
        // The scene counts y from the bottom and the device from the top. In a window 720 high
        // with its corner at 0, a centre at 700 becomes 20. One pixel right of the box's left edge
        // puts the caret before the first letter.
        Device.MoveTo(Screen.Corner.X + (int)box.X + 1, Screen.Corner.Y + Screen.Height - (int)box.Centre.Y);
        Device.Press();
        Device.Release();
    }

    private static void Choose(string layout)
    {
        using var chooser = Process.Start("setxkbmap", [layout]);
        chooser.WaitForExit();
        // A layout that couldn't be set must fail here, or the test would go on with the old one.
        Assert.Equal(0, chooser.ExitCode);
        EngineHost.Step(Tap);
    }
}
