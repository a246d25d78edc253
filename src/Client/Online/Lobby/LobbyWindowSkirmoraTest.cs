using static Client.MultiplayerRoomsListPanel_core;

namespace Client;

/// <summary>The lobby as it is seen and worked: people at the left, rooms under two tabs, and the buttons of a gamepad.</summary>
public sealed class LobbyWindowSkirmoraTest : LobbyWindow_core
{
    private static readonly LobbyContent[] Contents = [LobbyContent.SavedGames, LobbyContent.OpenGamesAndInvitations];
    private static readonly string[] TabKeys = ["LKey_Saved Games", "LKey_Open Rooms"];

    public MainMenuWindowTemplate_core? roomSetupWindow;

    private TabsListView _tabs = null!;
    private UserListPanel _users = null!;

    public override SelectableComponent? DefaultSelectableComponent =>
        SelectedRoom?.SelectableComponent
        ?? (_createNewGameButton.Interactable ? _createNewGameButton.Focus() : ShownPanel.Elements.FirstOrDefault()?.SelectableComponent);

    private UserDetailsPanel Details => _users.userDetailsPanel;

    public static LobbyWindowSkirmoraTest Build(SceneObject parent) =>
        Ui.MenuWindow<LobbyWindowSkirmoraTest>(parent, "LKey_Online Games", (window, page) =>
        {
            page.Add<WindowSky>(sky => sky.Brightness = 0.6f);
            window._users = UserListPanel.Build(page, UserListPanel.UserListType.Normal);
            window._users.findFriendButton.Glyph(ActionType.NavigationDown);
            Ui.Area(page, "Rooms Sheet", sheet =>
            {
                Ui.Picture(sheet.Box(448, 128, 1408, 808), "Ground", "sheet", Color.White).Stretch(-Theme.ShadowMargin);
                window._createNewGameButton = Ui.Button(sheet, "LKey_CreateRoomKey", icon: "ic_createroom")
                    .Pin(right: 46, top: 24, width: 320).Glyph(ActionType.NavigationUp);
                window._createNewGameButton.Focus().OnEnter += window.OnEnterCreateNewGameButton;
                window._savedGamesPanel = MultiplayerRoomsListPanel_core.Build(sheet, RoomListPanelType.SavedGamesPanel);
                window._openGamesPanel =
                    MultiplayerRoomsListPanel_core.Build(sheet, RoomListPanelType.OpenGamesAndInvitationsPanel).Hidden();
            });
            window._tabs = Ui.Tabs(page, TabKeys, tab => window.SetActiveContent(Contents[tab]), width: 330).At(960, 64);
            window._tabs.Active = false;
            window._yourTurnAlertObject = Ui.Alert(window._tabs.tabs[0].Object).Pin(left: -12, top: -14);
            window._invitationAlertObject = Ui.Alert(window._tabs.tabs[1].Object);
            window._gamesLimitHint = Ui.Text(page, Reply.KeyOf(Refusal.TooManyGames), TextStyle.Body.Centred)
                .At(960, 1020, 1000, 64).Object;
            Ui.MainButton(page, window, "LKey_Load Game");
            Ui.HeadButtons(page, window, "LKey_Online Game Category").Pin(right: OnlineWindows.HeadButtonsRight, top: 32);
        });

    protected override void OnCreateNewGameButtonClicked()
    {
        if (roomSetupWindow is not null)
            mainMenuNavigator?.SwitchFromWindowToWindow(this, roomSetupWindow, new NewRoom());
    }

    protected override void UpdateTabsCounters(int gamesCount, LobbyContent content)
    {
        var tab = Contents.IndexOf(content);
        _tabs.tabs[tab].button!.Caption().SayAsItIs($"{LanguageManager.GetLocalized(TabKeys[tab])} {gamesCount}");
    }

    protected override void ChangeActiveTab(LobbyContent content) => _tabs.ClickOnTab(Contents.IndexOf(content));

    protected override void OnEscape()
    {
        if (Details.IsVisible)
            Details.Close();
        else
            base.OnEscape();
    }

    protected override void OnControllerButtonDown(ActionType buttonType)
    {
        if (WindowCanvasGroup is { Interactable: false })
            return;
        if (Details.IsVisible)
        {
            if (buttonType == ActionType.Back)
                Details.Close();
            return;
        }

        switch (buttonType)
        {
            case ActionType.NavigationUp:
                ForceToClickOnButton(_createNewGameButton);
                break;
            case ActionType.NavigationDown:
                ForceToClickOnButton(_users.findFriendButton);
                break;
            case ActionType.Confirm
                when Hub.CurrentSelectedComponent is var focus && (focus is null || focus == SelectedRoom?.SelectableComponent):
                ForceToClickOnButton(confirmButton);
                break;
            case ActionType.Delete when SelectedRoom is { RemoveEnabled: true } room:
                OnRemoveRoomRequested(room, ShownPanel.roomListPanelType);
                break;
            case ActionType.NextTab or ActionType.PrevTab:
                FxSingleton_core.Instance.PlayFx(SoundType_core.Click);
                ChangeActiveTab(Contents.First(content => content != CurrentContent));
                SelectDefaultSelectable();
                break;
            default:
                base.OnControllerButtonDown(buttonType);
                break;
        }
    }

    private void OnEnterCreateNewGameButton()
    {
        ShownPanel.DeselectAllListElements();
        RefreshEnterRoomButton();
    }
}
