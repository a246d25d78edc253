/*
 * Draws the band with value and type icon on the reduced face of a card. Build creates the parts
 * once, and SetupCardView sets everything that depends on the card on each call, so one band can
 * show different cards in turn.
 */
namespace Client;

/// <summary>The band of a card's reduced face: its printed value and its type, on the color of the type.</summary>
public sealed class SymbolicCardBanner : Component
{
    internal const float Height = 200;

    private const float IconSize = 130, SchemeScale = 1.3f;

    private Image _background = null!, _typeIcon = null!;
    private Label _defaultCombatValue = null!;

    internal static SymbolicCardBanner Build(SceneObject face) => SceneObject.New<SymbolicCardBanner>("Band", face, banner =>
    {
        banner._background = banner.OnCard(CardParts.Edge, CardParts.Edge, CardParts.InnerWidth, Height).Object
            .Add<Image>(ground => ground.CatchesPointer = false);
        banner._defaultCombatValue =
            CardParts.Text(banner.Object, "Value", 170, "Digits", Color.White, Align.MiddleCentre).OnCard(0, 0, 140, Height);
        // A number wider than its 140 units runs over instead of breaking into a second line.
        banner._defaultCombatValue.Horizontal = Wrap.Overflow;
        banner._typeIcon = Ui.Picture(banner.Object, "Type", "", Color.White);
        banner._typeIcon.KeepAspect = true;
    });

    public void SetupCardView(Card card)
    {
        var type = card.GetCardType(GameModel.Instance);
        var scheme = type == CardType.Scheme;
        _background.Color = Colors.GetCardTypeColor(type);
        // A scheme shows no number, so its icon moves from 0.6 to 0.42 of the width, grows from
        // 130 to 169 and is tinted dark.
        _defaultCombatValue.Text = scheme ? "" : $"{card.PrintedValue}";
        _typeIcon.Sprite = SpritesManager.GetCardTypeIcon(type, false);
        _typeIcon.Color = scheme ? Theme.Ink : Color.White;
        _typeIcon.Place(new Vector2(scheme ? 0.42f : 0.6f, 0.5f), default, new Vector2(scheme ? IconSize * SchemeScale : IconSize));
    }
}
