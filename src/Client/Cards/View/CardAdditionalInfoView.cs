namespace Client;

/// <summary>Boost value, number of copies, and the name of the card.</summary>
public sealed class CardAdditionalInfoView : CardViewElement
{
    private const float fixedBoostPosition = 171, fixedExtendedBoostPosition = 200;

    private Rectangle boostRectTransform = null!, boostAnimationRectTransform = null!, _copiesRect = null!;
    private Label boostValueText = null!, numberOfCopiesText = null!;
    private CardText _text = null!;
    private IReadOnlyList<SceneObject> contentToHideWhenCheckboxesVisible = [];

    internal void Build(
        Rectangle boost, Rectangle boostAnimation, Rectangle copiesPlate, Label boostValue, Label copies, CardText cardText,
        params IReadOnlyList<SceneObject> givesWayToCheckboxes)
    {
        boostRectTransform = boost;
        boostAnimationRectTransform = boostAnimation;
        _copiesRect = copiesPlate;
        (boostValueText, numberOfCopiesText) = (boostValue, copies);
        _text = cardText;
        contentToHideWhenCheckboxesVisible = givesWayToCheckboxes;
    }

    public override void SetupCardView(Card? card)
    {
        if (card is null)
            return;
        if (card.PrintedBoostValue > 0)
            boostValueText.Text = $"{card.PrintedBoostValue}";
        boostRectTransform.Object.SetActive(card.PrintedBoostValue > 0);
        numberOfCopiesText.Text =
            LocalizationHelper_core.GetLocalizedStringWithFormatParams("LKey_Card_Quantity", $"{card.NumberOfCopies}");
        _text.SetName(LocalizationHelper.GetLocalizedCardName(GetHero(card.ID).ToDeckID(), card.ID.IndexAtDeck),
            Colors.GetCardTypeColor(card.GetCardType(GameModel.Instance)));
        adjustSizeForDescriptionSize(checkCardSizingType(card.ID));
    }

    public void SetConentToHideWhenCheckboxesVisibleActive(bool active)
    {
        foreach (var content in contentToHideWhenCheckboxesVisible)
            content.SetActive(active);
    }

    protected override void adjustSizeForDescriptionSize(CardSizing sizing)
    {
        foreach (var rect in (ReadOnlySpan<Rectangle>)[boostRectTransform, boostAnimationRectTransform, _copiesRect])
            rect.AnchoredPosition = rect.AnchoredPosition with
            {
                Y = sizing == CardSizing.Extended ? fixedExtendedBoostPosition : fixedBoostPosition
            };
    }
}
