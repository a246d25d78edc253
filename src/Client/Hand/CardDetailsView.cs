/*
 * Shades the screen behind one enlarged card and, when switched on, draws a legend of plates tied
 * by lines to points of that card. PlayerCardsPanel sends the card to CardPlace, fills the legend
 * through SetupFocusedCard, then fades the shade in or out with EnableDetailsWindow. The card and
 * the legend lie beside this view in the layer, not under it, so its fade doesn't reach them.
 * Clicks on the card or beside it only raise CardClicked or BackgroundClicked; the panel decides
 * whether to play the card or close the details.
 */
namespace Client;

/// <summary>A card of the hand, large over a shade, and the legend that names its parts.</summary>
public sealed class CardDetailsView : HubListener, IPointerClick
{
    private const float ShareOfScreen = 0.7f, PlateWidth = 360, PlateHeight = 62, PlateGap = 44, InfoHeight = 188, ExtendedInfoHeight = 217;
    private const float ShadeAlpha = 0.55f, TutorialBackgroundAlpha = 0.4f, ScreenMargin = 8, TallestShape = 0.93f;

    private readonly List<Rectangle> _plates = [];
    private OpacityGroup _group = null!;
    private SceneObject _legend = null!;
    private Button _switch = null!;
    private Image _shade = null!, _cardArea = null!, _inputTypeIconImage = null!;
    private Label _cardTypeText = null!, _cardValueText = null!, _cardBoostText = null!, _availableFighterText = null!,
        _numberOfCopiesText = null!, _basketSymbolText = null!, _basketEffectText = null!,
        _inputTriggerInfoPanelText = null!;
    private CardView? _card;
    /// <summary>
    /// Outlives closing, so the next card opens with the legend as the player left it.
    /// </summary>
    private bool _isLegendOn;

    public event Action? BackgroundClicked, CardClicked;

    /// <summary>As large as a card; its scale fits it to the screen.</summary>
    public Rectangle CardPlace { get; private set; } = null!;

    /// <summary>In the tutorial it only illustrates.</summary>
    protected override bool IsCover => !IsInTutorial;

    /// <summary>The card in the hand keeps it, so that the next one takes over when this one is played.</summary>
    protected override bool KeepsFocus => false;

    private static bool IsInTutorial => GameModel.Instance?.IsTutorialMode == true;

    public static CardDetailsView Build(SceneObject layer) => SceneObject.New<CardDetailsView>("Card Details", layer, view =>
    {
        view._group = view.Stretch().Hidden().Object.Add<OpacityGroup>(group => group.Alpha = 0);
        view._shade = Ui.Shade(view.Object, Theme.Ink.WithAlpha(ShadeAlpha));
        view._cardArea = Ui.Shade(view.Object, Color.Clear).Named("Card Area").Pin();
        view._switch = Ui.Button(view.Object, "LKey_Show Legend", icon: "help", clicked: () => view.EnableDetailsPanels(!view._isLegendOn),
            style: TextStyle.GameButton).Pin(bottom: 24, height: Theme.ControlHeight).Glyph(ActionType.Help);

        // The card lies above the shade and doesn't fade with it; the lines of the legend lie above the card.
        view.CardPlace = SceneObject.New("Card Place", layer).Rect!;
        view._legend = SceneObject.New("Legend", layer).Hidden();
        // The numbers are x and y in units of the card, from its left and upper edges. A y of 0 is
        // provisional: SetupFocusedCard places those plates anew for each card.
        view._cardValueText = view.AddPlate("LKey_Card Value", 16, 30, left: true);
        view._cardTypeText = view.AddPlate("", 18, 88, left: true);
        view._basketSymbolText = view.AddPlate("LKey_Basket Symbol", 20, 153, left: true);
        view._basketEffectText = view.AddPlate("LKey_Basket Effect", 21, 0, left: true);
        view._availableFighterText = view.AddPlate("LKey_Fighter Name", 0, 35, left: false);
        view._numberOfCopiesText = view.AddPlate("LKey_Number of Copies", 342, 0, left: false);
        view._cardBoostText = view.AddPlate("LKey_Boost Value", 13, 0, left: true);
        view._inputTriggerInfoPanelText = view.AddPlate("", CardView.DefaultCardWidth, 470, left: false);
        // The left margin grows from 12 to 64 to clear the icon, which ends at 14 + 40 = 54.
        view._inputTriggerInfoPanelText.Pin(64, 12, 4, 4);
        view._inputTypeIconImage =
            Ui.Picture(view._inputTriggerInfoPanelText.Object.Parent!, "Device", null).Pin(left: 14, width: 40, height: 40);
        view._inputTypeIconImage.KeepAspect = true;
    });

    /// <param name="card">What the legend is about.</param>
    /// <param name="view">The same card on the screen.</param>
    public void SetupFocusedCard(Card? card, CardView view)
    {
        _card = view;
        // Without a card the texts and plates stay as the previous call left them, but the name
        // line already follows the new view.
        if (card is null)
            return;
        var type = card.GetCardType(GameModel.Instance);
        _cardTypeText.Say(type switch
        {
            CardType.Attack => "LKey_Attack Card",
            CardType.Defense => "LKey_Defense Card",
            CardType.Scheme => "LKey_Scheme Card",
            _ => "LKey_Versatile Card",
        });
        var isExtended = CardViewElement.checkCardSizingType(card.ID) == CardViewElement.CardSizing.Extended;
        // Both heights count from the lower edge, so the lines for copies and boost sit 217 - 188
        // = 29 units higher on an extended card.
        var infoY = CardView.DefaultCardHeight - (isExtended ? ExtendedInfoHeight : InfoHeight);
        // A scheme shows no value plate, and its type line moves up from 88 to 42, near the place
        // at 30 which that plate leaves free.
        PutAt(_cardTypeText, type == CardType.Scheme ? 42 : 88);
        PutAt(_numberOfCopiesText, infoY);
        PutAt(_cardBoostText, infoY);
        LineOf(_cardValueText).SetActive(type != CardType.Scheme);
        LineOf(_basketSymbolText).SetActive(card.HasComponentOfType<LittleRedBasketSymbolCardComponent>());
        var basketEffectY = view.GetCardDescriptionView().FindBasketEffect();
        LineOf(_basketEffectText).SetActive(basketEffectY is not null);
        PutAt(_basketEffectText, basketEffectY ?? 0);
        LineOf(_cardBoostText).SetActive(card.PrintedBoostValue != 0);
    }

    public void EnableDetailsWindow(bool enabled)
    {
        // Closing leaves an active view active, because the fade still has to be seen; OnComplete
        // switches it off. Closing a view that is already off doesn't wake it.
        Object.SetActive(enabled || Object.ActiveSelf);
        _group.BlocksPointer = enabled;
        _switch.Object.SetActive(enabled && !IsInTutorial);
        _shade.Color = Theme.Ink.WithAlpha(IsInTutorial ? TutorialBackgroundAlpha : ShadeAlpha);
        // A fade still running from the opposite call would pull the opacity the other way.
        Tweens.KillAll(_group);
        // The legend can't fade with the group, so it stays off during the fade and comes back
        // only after opening has finished, if it was switched on.
        _legend.SetActive(false);
        Tweens.Fade(_group, enabled ? 1 : 0, Theme.Move).OnComplete(() =>
        {
            Object.SetActive(enabled);
            _legend.SetActive(enabled && _isLegendOn);
        });
    }

    /// <summary>Follows the size of the screen. In a tall window the card leaves room for the legend beside it.</summary>
    public void Fit()
    {
        // The smaller of the height and 0.93 of the width decides. At 1920 x 1080 that is 1080, so
        // the card is 756 tall; at 1080 x 1920 it is 1004.4, so the card is about 703 tall.
        var scale = ShareOfScreen * Math.Min(Rect!.Size.Y, Rect.Size.X * TallestShape) / CardView.DefaultCardHeight;
        CardPlace.LocalScale = new Vector3(scale);
        // The card is scaled, but these two are resized to match. The lines' anchors are shares of
        // the legend's size, so they still meet the card's points, while strokes and gaps keep
        // their thickness and length.
        _cardArea.Rect!.SizeDelta = _legend.Rect!.SizeDelta = CardView.DefaultCardSize * scale;
        // What is left on one side of the card after the gap and the margin. A room of 270 scales
        // the plates to 270 / 360 = 0.75; below 180 they stay at half size, above 360 at full
        // size.
        var room = (Rect.Size.X - CardView.DefaultCardWidth * scale) / 2 - PlateGap - ScreenMargin;
        foreach (var plate in _plates)
            plate.LocalScale = new Vector3(Math.Clamp(room / PlateWidth, 0.5f, 1));
    }

    /// <summary>
    /// Only a left click on the card area counts as a click on the card; another button counts as
    /// the background even there.
    /// </summary>
    public void OnPointerClick(PointerArgs e) =>
        (e.Button == MouseButton.Left && e.Hit == _cardArea.Object ? CardClicked : BackgroundClicked)?.Invoke();

    // The strip with the name is only as long as the name once it is laid out, and a turn may begin or end while the card is read.
    protected override void AfterUpdates()
    {
        if (_card is not { } card || !_legend.ActiveSelf)
            return;
        var nameLine = LineOf(_availableFighterText).Rect!;
        // The line starts where the name ends. The limit of 1 keeps its start from passing its
        // other anchor at the card's right edge.
        nameLine.AnchorMin = nameLine.AnchorMin with { X = MathF.Min(1, card.GetCardTypeBannerView().NameEnd / CardView.DefaultCardWidth) };
        LineOf(_inputTriggerInfoPanelText).SetActive(card.CardViewSelection.IsOffered);
    }

    protected override void OnControllerButtonDown(ActionType buttonType)
    {
        if (IsInTutorial)
            return;
        if (buttonType == ActionType.Help)
            _switch.Submit();
        else if (buttonType == ActionType.Back)
            BackgroundClicked?.Invoke();
        else if (buttonType == ActionType.Confirm && Hub.CurrentControllType == ControllType.CONTROLLER && PressJudge.Answers(this))
            CardClicked?.Invoke();
    }

    protected override void OnControlTypeChanged(ControllType type)
    {
        var isGamepad = type == ControllType.CONTROLLER;
        // A gamepad takes the console text on every platform. Without one the platform decides,
        // and one that is neither standalone nor mobile also falls back to the console text,
        // though with the other icon.
        var device = isGamepad ? "_Console"
            : PlatformVerifier.IsStandalonePlatform ? ""
            : PlatformVerifier.IsMobilePlatform ? "_Mobile"
            : "_Console";
        _inputTriggerInfoPanelText.Say("LKey_How to play a card" + device);
        _inputTypeIconImage.Sprite = isGamepad ? SpritesManager.PlayCardInputIconForGamepad() : SpritesManager.PlayCardInputIcon();
    }

    /// <summary>
    /// AddPlate nests the text in a plate and the plate in its line, so switching the line hides
    /// all three.
    /// </summary>
    private static SceneObject LineOf(Label text) => text.Object.Parent!.Parent!;

    /// <param name="y">In units of the card, from its upper edge.</param>
    private static void PutAt(Label text, float y)
    {
        var line = LineOf(text).Rect!;
        line.AnchorMin = line.AnchorMin with { Y = 1 - y / CardView.DefaultCardHeight };
        line.AnchorMax = line.AnchorMax with { Y = line.AnchorMin.Y };
    }

    private void EnableDetailsPanels(bool on)
    {
        _isLegendOn = on;
        _legend.SetActive(on);
        _switch.Caption().Say(on ? "LKey_Hide Legend" : "LKey_Show Legend");
    }

    /// <summary>A plate beside the card, and a line from it to a point of the card.</summary>
    private Label AddPlate(string key, float x, float y, bool left)
    {
        var line = Ui.Area(_legend, "Line").Rect!;
        var end = x / CardView.DefaultCardWidth;
        line.AnchorMin = new Vector2(left ? 0 : end, 0);
        line.AnchorMax = new Vector2(left ? end : 1, 0);
        line.OffsetMin = new Vector2(left ? -PlateGap : 0, -1.5f);
        line.OffsetMax = new Vector2(left ? 0 : PlateGap, 1.5f);
        Ui.Picture(line.Object, "Edge", "", Theme.Ink).Stretch(-1.5f);
        Ui.Picture(line.Object, "Stroke", "", Theme.Cream);
        var dot = Ui.Picture(line.Object, "Dot", "disc-large", Theme.Ink).Place(new Vector2(left ? 1 : 0, 0.5f), default, new Vector2(14));
        Ui.Picture(dot.Object, "Face", "disc-large", Theme.Cream).Stretch(2);
        var plate = SceneObject.New("Plate", line.Object).Pin(left ? 0 : null, left ? null : 0, width: PlateWidth, height: PlateHeight);
        // The pivot is the edge that touches the line, so the plate extends away from the card and
        // shrinks towards its line when Fit scales it.
        plate.Rect!.Pivot = new Vector2(left ? 1 : 0, 0.5f);
        plate.Rect.AnchoredPosition = default;
        _plates.Add(plate.Rect);
        Ui.Plate(plate);
        var text = Ui.Text(plate, key, TextStyle.Bubble.Centred).Pin(12, 12, 4, 4);
        PutAt(text, y);
        return text;
    }
}
