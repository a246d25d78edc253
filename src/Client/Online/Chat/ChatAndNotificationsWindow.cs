using Orvane.ControllersAndViews.Online.SecondArchitecture.V1.ChatAndNotifications;
using Content = Client.NotificationMessegesListView.ContentType;

namespace Client;

/// <summary>The game's chat window: tabs and close on top, the list, and the field at the bottom.</summary>
public sealed class ChatAndNotificationsWindow : ChatAndNotificationsWindow_core
{
    public static ChatAndNotificationsWindow Build(SceneObject page) => Build<ChatAndNotificationsWindow, CustomInputField>(page);

    public static T Build<T, TField>(SceneObject page) where T : ChatAndNotificationsWindow_core, new() where TField : InputField, new() =>
        SceneObject.New<T>("Chat Window", page, window =>
        {
            var sheet = Ui.Sheet(window.Stretch().Object, column =>
            {
                Ui.Row(column, "Head", head => BuildHead(head, window), gap: 0).Size(height: 52);
                window.tabTitle = Ui.Text(column, "", TextStyle.SectionHead with { Size = 28 }).Named("Tab Title").Size(height: 34);
                Ui.Area(column, "Lists", lists =>
                {
                    lists.Add<LayoutElement>(room => room.FlexibleHeight = 1);
                    window.roomChatMassegaesView = NotificationMessegesListView.Build(lists, Content.ROOM_CHAT);
                    window.globalChatMessagesView = NotificationMessegesListView.Build(lists, Content.GLOBAL_CHAT);
                    window.notificationsMessagesView = NotificationMessegesListView.Build(lists, Content.NOTIFICATIONS);
                });
                window.inputField = Ui.Field<TField>(column, "LKey_Chat Hint").Named("Chat Field");
                window.inputField.Limit = PlainText.LongestChatText;
                window.inputField.OnlyDrawn = true;
            }, padding: 18, gap: 8).Box(1496, 264, 360, 672).Hidden();
            sheet.Add<FocusArea>();
            window.windowCanvasGroup = sheet.Add<OpacityGroup>(group => group.Alpha = 0);
        });

    private static void BuildHead(SceneObject head, ChatAndNotificationsWindow_core window)
    {
        Ui.Row(head, "Tabs", bar =>
        {
            bar.Get<LinearGroup>()!.Padding = new Padding(4);
            Ui.Plate(bar, Theme.RowGround);
            Ui.Picture(bar, "Frame", "frame", Theme.FrameGrey);
            window.roomHeaderTab = Tab(bar, "Room", "crossed-swords");
            window.globalHeaderTab = Tab(bar, "Global", "three-friends");
            window.newsHeaderTab = Tab(bar, "News", "ic_bell");
            window.newsBadge = Ui.Alert(window.newsHeaderTab.Object);
            GamepadButtonIcon.Build(bar, ActionType.PrevTab).Pin(left: -34, width: 40, height: 40);
            GamepadButtonIcon.Build(bar, ActionType.NextTab).Pin(right: -42, width: 40, height: 40);
        }, gap: 0);
        Ui.Space(head);
        window.closeButton = Ui.RoundButton(head, "close", size: 48).Named("Close Chat").Glyph(ActionType.Back);
    }

    private static CustomInteractabilityToggle_core Tab(SceneObject bar, string name, string icon) =>
        Ui.Switch(bar, $"{name} Tab", on: false, group: null, changed: null, tab =>
        {
            var o = tab.Size(72, 44).Tooltip($"LKey_Chat {name}").Object;
            var looks = o.Add<TwoLooks>(l => l.When = () => tab.IsOn);
            looks.Add(Ui.Picture(o, "Plate", "plate", Theme.Paper));
            tab.TargetGraphic = Ui.Picture(o, "Light", "plate", Color.White);
            looks.Add(Ui.Icon(o, icon, 30), Theme.Cream, Theme.Ink);
        });
}
