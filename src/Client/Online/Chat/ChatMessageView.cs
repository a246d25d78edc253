using System.Collections;

namespace Client;

/// <summary>A message of the chat: a coloured bar with sender and age, and the text below it.</summary>
public class ChatMessageView : MessageBarView_core
{
    public const string TitleParamKey = "Title", MessageParamKey = "Message", SendTimeParamKey = "SendTime";
    public const string HeroAvatarParamKey = "HeroAvatar", HeroChatPatternParamKey = "HeroChatPattern";
    public const string ShowHeroDecoratorsParamKey = "ShowHeroDecorators", IsOnlineParamKey = "IsOnline", IsLocalParamKey = "IsLocal";
    public const string TitleBackgroundColorParamKey = "TitleBackgroundColor", MessageBackgroundColorParamKey = "MessageBackgroundColor";

    private const float localMessageOffset = 28, defaultMessageOffset = 2;

    /// <summary>The colors tint a grey ground, so that cream letters can be read on each of them, white too.</summary>
    private const float GroundBrightness = 0.62f;

    private TextWrapper_Core titleTextWrapper = null!;
    private Label sendTimeText = null!, messageText = null!;
    private Image titleBackgroundImage = null!, messageBackgroundImage = null!, patternImage = null!, heroAvatarImage = null!;
    private Image onlineIcon = null!;
    private LinearGroup messageVerticalLayouter = null!;
    private long sendTime;

    public static ChatMessageView Build(SceneObject parent) => Build<ChatMessageView>(parent, (_, _) => { });

    public override void RefreshSendTimeText()
    {
        sendTimeText.Object.SetActive(sendTime > 0);
        if (sendTime > 0)
            sendTimeText.Text = GetAge(sendTime);
    }

    public override void SetupAdditionalIcon(Hashtable parameters)
    {
        onlineIcon.Object.SetActive(parameters[IsOnlineParamKey] is bool);
        var isOnline = parameters[IsOnlineParamKey] is true;
        onlineIcon.Sprite = Theme.Sprite(isOnline ? "disc" : "ring");
        onlineIcon.Color = isOnline ? Theme.Reachable : Theme.Cream;
    }

    /// <param name="below">Adds what stands under the text.</param>
    protected static T Build<T>(SceneObject parent, Action<T, SceneObject> below) where T : ChatMessageView, new() =>
        SceneObject.New<T>("Message", parent, view =>
        {
            view.messageVerticalLayouter = Ui.Arrange(view.Object, Axis.Y, gap: 0).Get<LinearGroup>()!;
            Ui.Column(view.Object, "Card", card =>
            {
                view.messageBackgroundImage = Ui.Picture(card, "Ground", "plate", Color.White);
                Ui.Row(card, "Bar", view.BuildBar, gap: 8).Size(height: 40).Get<LinearGroup>()!.Padding = new Padding(10, 10, 0, 0);
                Ui.Column(card, "Body", body =>
                {
                    view.messageText = Ui.Text(body, "", TextStyle.Fact with { MinSize = 0 });
                    view.messageText.Rich = false;
                    below(view, body);
                }, gap: 8).Get<LinearGroup>()!.Padding = new Padding(10, 10, 6, 10);
            }, gap: 0);
        });

    protected override bool areParametersValid(Hashtable parameters) =>
        !string.IsNullOrWhiteSpace(parameters[TitleParamKey] as string)
            || !string.IsNullOrWhiteSpace(parameters[MessageParamKey] as string);

    protected override void setupView(Hashtable parameters, bool showHeader)
    {
        CustomData = parameters[CustomDataParamKey];
        titleTextWrapper.SetText(parameters[TitleParamKey] as string ?? "");
        messageText.Text = parameters[MessageParamKey] as string ?? "";
        messageText.Object.SetActive(messageText.Text != "");
        sendTime = parameters[SendTimeParamKey] as long? ?? 0;
        RefreshSendTimeText();
        SetupAdditionalIcon(parameters);
        titleBackgroundImage.Color = GroundOf(parameters[TitleBackgroundColorParamKey] as Color? ?? Theme.Quiet);
        messageBackgroundImage.Color = GroundOf(parameters[MessageBackgroundColorParamKey] as Color? ?? Theme.FrameGrey.WithAlpha(0.5f));
        messageVerticalLayouter.Padding =
            new Padding(parameters[IsLocalParamKey] is true ? localMessageOffset : defaultMessageOffset, 0, 0, 0);

        var showsHero = parameters[ShowHeroDecoratorsParamKey] is true;
        Show(heroAvatarImage, showsHero ? parameters[HeroAvatarParamKey] as Sprite : null);
        Show(patternImage, showsHero ? parameters[HeroChatPatternParamKey] as Sprite : null);
    }

    /// <summary>The bar has no room for the long words of the first minute.</summary>
    private static string GetAge(long time) => GlobalConsts_core.GetTimeSpan(time).TotalMinutes < 1
        ? LanguageManager.GetLocalized("Chat Just Now")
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
        titleBackgroundImage = Ui.Picture(bar, "Ground", "plate", Color.White);
        patternImage = Ui.Cover(bar, "Pattern", null).Stretch(3);
        patternImage.Color = Theme.Ink.WithAlpha(0.3f);
        heroAvatarImage = Ui.Picture(bar, "Avatar", null).InLine(36, 36);
        onlineIcon = Ui.Picture(bar, "Online", "disc", Color.White).InLine(14, 14);
        titleTextWrapper = TextWrapper_Core.Build(bar, TextStyle.Fact with { Font = "Label" }).Named("Title").Size(width: 40).Flexible();
        sendTimeText = Ui.Text(bar, "", TextStyle.Caption with { Font = "Text", Color = Theme.Cream, OneLine = true }).Named("Age");
    }
}
