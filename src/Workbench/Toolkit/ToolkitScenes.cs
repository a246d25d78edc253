/*
 * Registers the toolkit's scenes by name, each with the action that builds it. Full pages pass
 * their own Build, while pop-ups and notifications go through OverWords, which builds the words
 * page first and shows them above it. The actions fetch windows and texts when they run, not at
 * registration, so Register itself opens nothing.
 */
namespace Workbench;

/// <summary>The scenes of what all windows share.</summary>
public static class ToolkitScenes
{
    public static void Register()
    {
        Scenes.Register("words", WordsScene.Build);
        Scenes.Register("windows", WindowsScene.Build);
        Scenes.Register("menu-parts", MenuPartsScene.Build);
        Scenes.Register(SparePartsScene.Name, SparePartsScene.Build);
        Scenes.Register(SpareLooksScene.Name, SpareLooksScene.Build);
        Scenes.Register(SpareHelpersScene.Name, SpareHelpersScene.Build);
        Scenes.Register(SpareWorldScene.Name, SpareWorldScene.Build);
        // What ShowLoadingScreen returns has to be driven over time, so it goes to the scheduler.
        Scenes.Register("loading", () => Scheduler.Run(LoadingSceneView_core.Build(Ui.Canvas("Loading", 0, _ => { })).ShowLoadingScreen()));
        OverWords("notifications", Notify);
        OverWords("popup-message", () => PopUpWindowWithMessage.ShowStartAgainGameConfirmPopUp(_ => { }));
        OverWords("popup-title", () => PopUpWindowWithMessage_core.ShowExitGameConfirmPopUp(_ => { }));
        OverWords("popup-title-note", () => PopUpWindowWithMessage_core.ShowExitGameConfirmPopUp(_ => { },
            $"{LanguageManager.GetLocalized("LKey_Unsent Action")}\n{LanguageManager.GetLocalized("LKey_Online Game Is Kept")}"));
        // Six copies of one text, joined by spaces, to see how the window copes with a long
        // message.
        OverWords("popup-long", () => PopUpWindowWithMessage.Instance.Show(
            string.Join(' ', Enumerable.Repeat(LanguageManager.GetLocalized("LKey_UpdateRequiredDesc"), 6))));
        OverWords("popup-input", () => InputPopUpWindow_core.Instance.Show(ContentType.Password, "Password", null, "This room is locked.",
            title: "Join"));
        OverWords("popup-loading", () => LoadingPopUpWindow_core.Instance.Show());
        OverWords("popup-loading-note", () => LoadingPopUpWindow_core.Instance.Show(OnlineMessages.ReconnectingKey));
        // The pause menu is built inside the action, so each run makes a new window.
        OverWords("popup-pause", () => PauseMenuWindow.Build().Show(isOnlineGame: false));
    }

    private static void Notify()
    {
        var panel = PopUpNotificationsPanelSkirmora.Build();
        // Three requests follow one another without waiting. The first fills title, message,
        // pictures and a room, the second has a rule but no pictures, and the third a message
        // alone, so the panel meets missing parts too.
        panel.RequestShowNotification(new()
        {
            Title = "A player with a name that goes on and on",
            Message = "Shall we play another game after this one? I would like to try Medusa against you.",
            MainImage = Resources.Sprite("Heroes", "hero_avatar_sinbad"),
            MainIcon = Theme.Sprite("ic_chat"),
            IsOnline = true,
            RoomToAnswer = "room",
        });
        panel.RequestShowNotification(new()
        {
            Title = LanguageManager.GetLocalized("LKey_Controls"),
            Message = LanguageManager.GetLocalized("LKey_Controls Note"),
            RuleToShow = "LKey_Controls",
        });
        panel.RequestShowNotification(new() { Message = "Ann has joined the room." });
    }

    private static void OverWords(string name, Action show) => Scenes.Register(name, () =>
    {
        WordsScene.Build();
        // Posted so that the pop-up comes after the build of the page has returned. Called
        // directly, it would open in the midst of the scene's setup.
        MainThread.Post(show);
    });
}
