/*
 * Shows a card's printed boost value and its number of copies on a line across the card. Build
 * creates the parts once, and SetupCardView fills them for each card and moves the whole line to
 * suit the size of the rule text.
 */
namespace Client;

/// <summary>
/// On the upper edge of the rule text: the boost value at the left, where no neighbour in the hand covers it, and the number of copies.
/// </summary>
public sealed class CardAdditionalInfoView : CardViewElement
{
    /// <summary>
    /// Heights of the line above the card's lower edge, for normal and extended rule text. Rise
    /// lifts the parts above that line.
    /// </summary>
    private const float FixedBoostPosition = 171, FixedExtendedBoostPosition = 200, Rise = 17;

    private Label _boostValueText = null!, _numberOfCopiesText = null!;
    private SceneObject _boostBox = null!;

    internal BoostManeuverCardAnimation BoostManeuver { get; private set; } = null!;

    internal static CardAdditionalInfoView Build(SceneObject face) =>
        SceneObject.New<CardAdditionalInfoView>("Additional Info", face, info =>
    {
        info.Rect!.AnchorMin = Vector2.Zero;
        info.Rect.AnchorMax = Vector2.UnitX;
        // With no size of its own, the object is a line as wide as the card, so moving it carries
        // all the parts along.
        info.Rect.SizeDelta = default;
        // Built before the box and at the same place, so that the glow lies behind the value.
        info.BoostManeuver = BoostManeuverCardAnimation.Build(info.Object, new Vector2(46, Rise));
        info._boostBox = CardParts.Part(info.Object, "Boost", "boost").Place(default, new Vector2(46, Rise), new Vector2(62, 42)).Object;
        info._boostValueText =
            CardParts.Text(info._boostBox, "Value", 23, "Digits", Theme.Ink, Align.MiddleCentre).OnCard(31, 2, 26, 36);
        var copies = CardParts.Part(info.Object, "Copies", "plate", Theme.Night.WithAlpha(0.82f))
            .Place(Vector2.UnitX, new Vector2(-58, Rise), new Vector2(86, 24));
        info._numberOfCopiesText = CardParts.Text(copies.Object, "Count", 17, "Label", align: Align.MiddleCentre).Shrinking(10);
        info._numberOfCopiesText.Rect!.Stretch(5, 0, 5, 0);
    });

    public override void SetupCardView(Card card)
    {
        _boostValueText.Text = $"{card.PrintedBoostValue}";
        // A card without a boost value shows no box at all instead of a 0.
        _boostBox.SetActive(card.PrintedBoostValue > 0);
        _numberOfCopiesText.Text =
            LocalizationHelper_core.GetLocalizedStringWithFormatParams("LKey_Card_Quantity", card.NumberOfCopies);
        Rect!.AnchoredPosition =
            new Vector2(0, checkCardSizingType(card.ID) == CardSizing.Extended ? FixedExtendedBoostPosition : FixedBoostPosition);
    }

    /// <summary>
    /// Switches the whole object, so boost value, copies and glow go and return together when the
    /// option rows need the room.
    /// </summary>
    public void SetConentToHideWhenCheckboxesVisibleActive(bool active) => Object.SetActive(active);
}
