/*
 * Lays out the inside of a notification card and fills it from a PopUpNotification. Build makes
 * the row of picture, text column and arrow; Setup then sets texts and sprites and switches off
 * the parts that have nothing to show. Shorten cuts the message to the room that the visible parts
 * leave, measuring it on the label itself.
 */
namespace Client;

/// <summary>What a pop-up notification shows: picture, title with its icons, and message, each as far as it is given.</summary>
public sealed class UpperNotificationMessageViewSkirmora : Component
{
    /// <summary>More than three lines ever hold.</summary>
    private const int LongestMessage = 160;
    /// <summary>
    /// These follow the numbers in Build: 38 is the padding of 18 + 20, PictureRoom the picture of
    /// 72 and ArrowRoom the icon of 18, each with the gap of 14. Change them together, or the
    /// message is measured for a wrong width.
    /// </summary>
    private const float TextWidth = PopUpNotificationView_core.Width - 38, PictureRoom = 86, ArrowRoom = 32;
    /// <summary>
    /// The card's height of 104 less 12 above and below; a title row takes 28 of it.
    /// </summary>
    private const float TextHeight = 80, TitleHeight = 28;

    private Image _mainImage = null!, _titleLeftSideIconImage = null!, _onlineStatusIconImage = null!, _arrow = null!;
    private SceneObject _titleAndTimeContainerObject = null!;
    private TextWrapper_Core _titleWrappedText = null!;
    private Label _message = null!;

    public static UpperNotificationMessageViewSkirmora Build(SceneObject parent) =>
        SceneObject.New<UpperNotificationMessageViewSkirmora>("Message", parent, view =>
        {
            var row = Ui.Arrange(view.Pin(18, 20, 12, 12).Object, Axis.X, gap: 14);
            view._mainImage = Picture(row, "Picture", 72);
            Ui.Column(row, texts =>
            {
                view._titleAndTimeContainerObject = Ui.Row(texts, title =>
                {
                    view._titleLeftSideIconImage = Picture(title, "Icon", 26);
                    view._titleWrappedText =
                        TextWrapper_Core.Build(title, TextStyle.Fact with { Font = "Label", Color = Theme.Gold }).Flexible();
                    view._onlineStatusIconImage = Picture(title, "Online", 20);
                }, gap: 8).Size(height: 28);
                view._message = Ui.Text(texts, "", TextStyle.Fact with { Size = TextStyle.LeastOnPage });
                view._message.LineSpacing = 0.9f;
            }, gap: 0).Flexible();
            view._arrow = Ui.Icon(row, "next", 18, Theme.Gold).Hidden();
        });

    public void Setup(PopUpNotification notification)
    {
        // Blanks alone count as no text, and line breaks become spaces so that they use up no
        // lines.
        var (title, message) = (notification.Title.Trim(), notification.Message.Trim().ReplaceLineEndings(" "));
        _titleWrappedText.SetText(title);
        _titleAndTimeContainerObject.SetActive(title != "");
        Show(_mainImage, notification.MainImage, Color.White);
        Show(_titleLeftSideIconImage, notification.MainIcon, notification.MainIconColor);
        Show(_onlineStatusIconImage, notification.IsOnline is { } isOnline
            ? SpritesManager_core.GetSpriteFromUIAtlas(isOnline ? "ic_playerspanel_online" : "ic_playerspanel_offline")
            : null, Color.White);
        _arrow.Object.SetActive(notification.LeadsSomewhere);
        // What players wrote comes under their name. A message without a title is the game's own, and may set a name in bold.
        _message.Rich = title == "";
        // Reads the sprite set above, and Shorten reads Rich, so both must be set before this.
        // With picture and arrow 402 - 86 - 32 = 284 remain.
        var width = TextWidth - (_mainImage.Sprite is null ? 0 : PictureRoom) - (notification.LeadsSomewhere ? ArrowRoom : 0);
        _message.Text = Shorten(message, width, TextHeight - (title == "" ? 0 : TitleHeight));
        _message.Object.SetActive(message != "");
        _message.Align = title != "" ? Align.UpperLeft : _mainImage.Sprite is null ? Align.MiddleCentre : Align.MiddleLeft;
    }

    private static Image Picture(SceneObject row, string name, float size)
    {
        var image = Ui.Picture(row, name, null).InLine(size, size).Hidden();
        image.KeepAspect = true;
        return image;
    }

    private static void Show(Image image, Sprite? sprite, Color color)
    {
        image.Sprite = sprite;
        image.Color = color;
        image.Object.SetActive(sprite is not null);
    }

    private string Shorten(string message, float width, float height)
    {
        if (_message.MeasureHeight(message, width) <= height)
            return message;
        // A cut could split a bold tag or leave it open, so a message that is too high loses its
        // bold.
        var plain = _message.Rich ? message.Replace("<b>", "").Replace("</b>", "") : message;
        // Drops one character at a time until the text fits. A message of 200 characters is first
        // tried as its first 160 with dots.
        for (var length = Math.Min(plain.Length, LongestMessage); length > 0; length--)
        {
            var shown = length == plain.Length ? plain : plain[..length].TrimEnd() + "...";
            // Ending on a high surrogate would show half a character, so that length is passed
            // over.
            if (!char.IsHighSurrogate(plain[length - 1]) && _message.MeasureHeight(shown, width) <= height)
                return shown;
        }

        return "";
    }
}
