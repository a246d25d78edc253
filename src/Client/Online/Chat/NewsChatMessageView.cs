namespace Client;

/// <summary>A piece of news. One about a game has a button that leads into its room.</summary>
public sealed class NewsChatMessageView : ChatMessageView
{
    private Button _button = null!;
    private string _roomToEnter = "";

    public event Action<string>? OnRequestJoinRoomFromNewsButton;

    /// <summary>Its button; none where there is nothing to press.</summary>
    public SelectableComponent? SelectableComponent => _button.Object.ActiveSelf ? _button.Focus() : null;

    public static new NewsChatMessageView Build(SceneObject parent) => Build<NewsChatMessageView>(parent, (view, body) =>
        view._button = Ui.Button(body, "LKey_EnterTheRoom", style: TextStyle.SmallButton,
            clicked: () => view.OnRequestJoinRoomFromNewsButton?.Invoke(view._roomToEnter)).Size(height: 48));

    public override void Setup(ChatRow row)
    {
        base.Setup(row);
        _roomToEnter = row.RoomToEnter;
        _button.Object.SetActive(row.RoomToEnter != "");
    }
}
