using System.Collections;

namespace Client;

/// <summary>A piece of news. One about a game has a button that leads into its room.</summary>
public sealed class NewsChatMessageView : ChatMessageView
{
    public const string ButtonActionTypeParamKey = "ButtonActionType";

    private Button button = null!;
    private NewsButtonActionTypes currentNewsAction;

    public event Action<string>? OnRequestJoinRoomFromNewsButton;

    /// <summary>Its button; none where there is nothing to press.</summary>
    public SelectableComponent? SelectableComponent => button.Object.ActiveSelf ? button.Focus() : null;

    public static new NewsChatMessageView Build(SceneObject parent) => Build<NewsChatMessageView>(parent, (view, body) =>
        view.button = Ui.Button(body, "LKey_EnterTheRoom", clicked: view.triggerNewsAction, style: TextStyle.SmallButton).Size(height: 48));

    protected override void setupView(Hashtable parameters, bool showHeader)
    {
        base.setupView(parameters, showHeader);
        currentNewsAction = parameters[ButtonActionTypeParamKey] as NewsButtonActionTypes? ?? NewsButtonActionTypes.Invalid;
        button.Object.SetActive(currentNewsAction == NewsButtonActionTypes.EnterRoom);
    }

    private void triggerNewsAction()
    {
        if (CustomData is Dictionary<string, string> about && about.GetValueOrDefault("matchId") is { Length: > 0 } roomId)
            OnRequestJoinRoomFromNewsButton?.Invoke(roomId);
    }
}
