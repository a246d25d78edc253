namespace Client;

/// <summary>The reduced face of another player's card that was seen: value and type, large enough for a tiny card.</summary>
public sealed class SymbolicCardView : CardCover
{
    private const float BandHeight = 200, IconSize = 130, schemeScale = 1.3f;

    private Image symbolicImage = null!, background = null!, typeIcon = null!;
    private Label defaultCombatValue = null!;

    internal static SymbolicCardView Build(SceneObject card) => Build<SymbolicCardView>("Symbolic Face", card, face =>
    {
        const float pictureTop = CardParts.Edge + BandHeight, pictureSize = CardView.DefaultCardHeight - CardParts.Edge - pictureTop;
        CardParts.Part(face.Object, "Body", "body");
        face.symbolicImage = Ui.Cover(face.Object, "Picture", null)
            .OnCard(CardParts.Edge, pictureTop, CardParts.InnerWidth, pictureSize);
        face.background = Ui.Picture(face.Object, "Band", "", Color.White)
            .OnCard(CardParts.Edge, CardParts.Edge, CardParts.InnerWidth, BandHeight);
        face.defaultCombatValue = CardParts.Text(face.background.Object, "Value", 170, "Digits", Color.White, Align.MiddleCentre)
            .OnCard(0, 0, 140, BandHeight);
        face.defaultCombatValue.Horizontal = Wrap.Overflow;
        face.typeIcon = Ui.Picture(face.background.Object, "Type", "", Color.White);
        face.typeIcon.KeepAspect = true;
    });

    public override void SetupCardView(Card card)
    {
        var type = card.GetCardType(GameModel.Instance);
        var scheme = type == CardType.Scheme;
        symbolicImage.Sprite = SpritesManager.GetHeroSymbolicCard(GetHero(card.ID));
        background.Color = Colors.GetCardTypeColor(type);
        defaultCombatValue.Text = scheme ? "" : $"{card.PrintedValue}";
        typeIcon.Sprite = SpritesManager.GetCardTypeIcon(type, false);
        typeIcon.Color = scheme ? Theme.Ink : Color.White;
        typeIcon.Place(new Vector2(scheme ? 0.42f : 0.6f, 0.5f), default, new Vector2(scheme ? IconSize * schemeScale : IconSize));
    }
}
