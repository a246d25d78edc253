namespace Client;

/// <summary>A message of the chat: a coloured bar with sender and age, and the text below it.</summary>
public class ChatMessageView : Component
{
    private const float LocalMessageOffset = 28, DefaultMessageOffset = 2;

    /// <summary>The colors tint a grey ground, so that cream letters can be read on each of them, white too.</summary>
    private const float GroundBrightness = 0.62f;

    private TextWrapper_Core _titleTextWrapper = null!;
    private Label _sendTimeText = null!, _messageText = null!;
    private Image _titleBackgroundImage = null!, _messageBackgroundImage = null!, _patternImage = null!, _heroAvatarImage = null!;
    private Image _onlineIcon = null!;
    private LinearGroup _messageVerticalLayouter = null!;
    private long _sendTime;

    /// <summary>What a player has written. None for news.</summary>
    public ChatMessageInfo_core? Sent { get; private set; }

    public static ChatMessageView Build(SceneObject parent) => Build<ChatMessageView>(parent, (_, _) => { });

    public void RefreshSendTimeText()
    {
        _sendTimeText.Object.SetActive(_sendTime > 0);
        if (_sendTime > 0)
            _sendTimeText.Text = GetAge(_sendTime);
    }

    public bool Shows(ChatRow row) => _sendTime == row.SendTime;

    public virtual void Setup(ChatRow row)
    {
        Sent = row.Sent;
        _titleTextWrapper.SetText(row.Title);
        _messageText.Text = _messageText.Font.KeepDrawn(row.Message);
        _messageText.Object.SetActive(_messageText.Text != "");
        _sendTime = row.SendTime;
        RefreshSendTimeText();
        SetupAdditionalIcon(row.IsOnline);
        _titleBackgroundImage.Color = GroundOf(row.TitleBackgroundColor);
        _messageBackgroundImage.Color = GroundOf(row.MessageBackgroundColor);
        var offset = row.Sent is { IsSenderLocal: true } ? LocalMessageOffset : DefaultMessageOffset;
        _messageVerticalLayouter.Padding = new Padding(offset, 0, 0, 0);
        Show(_heroAvatarImage, row.HeroAvatar);
        Show(_patternImage, row.HeroChatPattern);
    }

    /// <summary>Nothing is shown where nobody can be online.</summary>
    public void SetupAdditionalIcon(bool? isOnline)
    {
        _onlineIcon.Object.SetActive(isOnline is not null);
        _onlineIcon.Sprite = Theme.Sprite(isOnline == true ? "disc" : "ring");
        _onlineIcon.Color = isOnline == true ? Theme.Reachable : Theme.Cream;
    }

    /// <param name="below">Adds what stands under the text.</param>
    protected static T Build<T>(SceneObject parent, Action<T, SceneObject> below) where T : ChatMessageView, new() =>
        SceneObject.New<T>("Message", parent, view =>
        {
            view._messageVerticalLayouter = Ui.Arrange(view.Object, Axis.Y, gap: 0).Get<LinearGroup>()!;
            Ui.Column(view.Object, "Card", card =>
            {
                view._messageBackgroundImage = Ui.Picture(card, "Ground", "plate", Color.White);
                Ui.Row(card, "Bar", view.BuildBar, gap: 8).Size(height: 40).Get<LinearGroup>()!.Padding = new Padding(10, 10, 0, 0);
                Ui.Column(card, "Body", body =>
                {
                    view._messageText = Ui.Text(body, "", TextStyle.Fact with { MinSize = 0 });
                    view._messageText.Rich = false;
                    below(view, body);
                }, gap: 8).Get<LinearGroup>()!.Padding = new Padding(10, 10, 6, 10);
            }, gap: 0);
        });

    /// <summary>The bar has no room for the long words of the first minute.</summary>
    private static string GetAge(long time) => GlobalConsts_core.GetTimeSpan(time).TotalMinutes < 1
        ? LanguageManager.GetLocalized("LKey_Chat Just Now")
        : GlobalConsts_core.GetTimeLeftString(time).TrimEnd();

    private static Color GroundOf(Color color) =>
        new(color.R * GroundBrightness, color.G * GroundBrightness, color.B * GroundBrightness, color.A);

    private static void Show(Image image, Sprite? sprite)
    {
        image.Sprite = sprite;
        image.Object.SetActive(sprite is not null);
    }

    private void BuildBar(SceneObject bar)
    {
        _titleBackgroundImage = Ui.Picture(bar, "Ground", "plate", Color.White);
        _patternImage = Ui.Cover(bar, "Pattern", null).Stretch(3);
        _patternImage.Color = Theme.Ink.WithAlpha(0.3f);
        _heroAvatarImage = Ui.Picture(bar, "Avatar", null).InLine(36, 36);
        _onlineIcon = Ui.Picture(bar, "Online", "disc", Color.White).InLine(14, 14);
        _titleTextWrapper = TextWrapper_Core.Build(bar, TextStyle.Fact with { Font = "Label" }).Named("Title").Size(width: 40).Flexible();
        _sendTimeText = Ui.Text(bar, "", TextStyle.Caption with { Font = "Text", Color = Theme.Cream, OneLine = true }).Named("Age");
    }
}
