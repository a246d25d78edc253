/*
 * Builds a warning plate that starts inactive and transparent, and fades it in and out. A caller
 * sets the text with SetMessage and then calls ShowWarningTooltip; HideWarningTooltip, which a
 * press also calls, fades the plate out and switches it off. Both stop the running fade of
 * TooltipGroup first, so the last call wins.
 */
namespace Client;

/// <summary>A plate beside a card that warns of what its choice would do. A press lets it go.</summary>
public sealed class CardWarningTooltip : Component, IPointerDown, IPointerClick
{
    public static readonly Vector2 Size = new(340, 96);

    private const float ShowTime = 0.5f, HideTime = 0.2f;

    private TextWithIcon_Core _textWithIcon = null!;

    /// <summary>
    /// Empty before the first message and again from the moment hiding begins, even while the old
    /// words are still fading.
    /// </summary>
    public string HeldLocalizedMessage { get; private set; } = "";
    public OpacityGroup TooltipGroup { get; private set; } = null!;

    public static CardWarningTooltip Build(SceneObject parent) => SceneObject.New<CardWarningTooltip>("Warning", parent, tooltip =>
    {
        tooltip.Rect!.SizeDelta = Size;
        tooltip.TooltipGroup = tooltip.Object.Add<OpacityGroup>(group => group.Alpha = 0);
        Ui.Picture(tooltip.Object, "Outline", "plate", Theme.Ink).Stretch(-3);
        Ui.Picture(tooltip.Object, "Ground", "plate", Theme.Cream).CatchesPointer = true;
        // Centred in height: (96 - 36) / 2 = 30 from the top.
        var disc = Ui.Picture(tooltip.Object, "Disc", "disc-large", Theme.Ink).OnCard(12, (Size.Y - 36) / 2, 36, 36);
        Ui.Picture(disc.Object, "Sign", "", Colors.GetColor(Colors.Endangered)).Stretch(7).Sprite =
            Resources.Sprite(SpritesManager.UIAtlasName, "ic_warning");
        tooltip._textWithIcon = CardParts.Text<TextWithIcon_Core>(tooltip.Object, "Text", Theme.TextSize, "Text", Theme.Ink);
        tooltip._textWithIcon.Shrinking((int)Theme.SmallSize).Rect!.Stretch(58, 6, 12, 6);
        tooltip.Object.SetActive(false);
    });

    public void SetMessage(string localizedText)
    {
        // An empty text is ignored, and the earlier message stays.
        if (localizedText.Length == 0)
            return;
        HeldLocalizedMessage = localizedText;
        _textWithIcon.SetText(localizedText);
    }

    public void ShowWarningTooltip(Action? done = null)
    {
        Object.SetActive(true);
        // Without this, a running hide would go on and its End would switch the plate off again.
        Tweens.KillAll(TooltipGroup);
        Tweens.Fade(TooltipGroup, 1, ShowTime).Ease(Ease.InOutCubic).OnComplete(() => done?.Invoke());
    }

    public void HideWarningTooltip(Action? done = null)
    {
        // Emptied before the fade, so that SetMessageAndShowTooltip does not take a vanishing
        // plate for one that shows its message.
        HeldLocalizedMessage = "";
        Tweens.KillAll(TooltipGroup);
        // A plate that is already transparent has nothing to fade, so it is switched off and done
        // is called before this method returns.
        if (TooltipGroup.Alpha > 0)
            Tweens.Fade(TooltipGroup, 0, HideTime).Ease(Ease.InOutCubic).OnComplete(End);
        else
            End();

        void End()
        {
            Object.SetActive(false);
            done?.Invoke();
        }
    }

    void IPointerDown.OnPointerDown(PointerArgs args) => HideWarningTooltip();

    // The click would otherwise reach the card.
    void IPointerClick.OnPointerClick(PointerArgs args)
    {
    }
}
