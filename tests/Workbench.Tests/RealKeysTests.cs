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

    [RealWindowFact]
    public void Enter_chooses_only_what_is_marked_and_Space_confirms_it() => Play("asks SetAliceSize", () =>
    {
        Until(() => Objects.First<ChooseAliceSizeWindow>() is { State: ViewState.OPENED, IsChangingState: false });
        var window = Objects.First<ChooseAliceSizeWindow>()!;
        ScriptedInput.Click(SceneQuery.Find("Panel/Right")!);
        ScriptedInput.Key(Key.Return, Tap);
        Assert.Equal(AliceSize.Big, window.GetSelectedAliceSize());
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
        Choose(layout);
        try
        {
            Device.KeyDown("Control_L");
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

    private static void Choose(string layout)
    {
        using var chooser = Process.Start("setxkbmap", [layout]);
        chooser.WaitForExit();
        Assert.Equal(0, chooser.ExitCode);
        EngineHost.Step(Tap);
    }
}
