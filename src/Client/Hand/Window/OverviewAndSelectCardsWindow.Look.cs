/*
 * Builds the window's band, its two card rows and its bar, and adapts them to each use. The rows
 * share one area; CardsScroll is the one on show, and ShowRow changes it. When a row is opened,
 * ShowFighters sizes the standard row, SetMinimizedViewStyle sets the captions, and
 * ShowSurroundings then moves the hand and the bar. The first of these reads _showsSources and the
 * last _takesFromHand, so both fields must be set before the method that uses them.
 */
namespace Client;

// A night band across the screen, and the bar that stands for it while it is put aside.
public sealed partial class OverviewAndSelectCardsWindow
{
    /// <summary>Above the fight window, which may be open at the same time.</summary>
    public const int Order = CanvasOrder.Windows + 1;

    private const float BandHeight = 592, BandRise = 82, BitesHeight = 14, RowMargin = 48, FarOut = 1000;
    private const float Largest = 0.95f, LargestWithLabel = 0.87f, LabelRoom = 12, RowTop = 56, RowBottom = 40, BelowFighters = 36;

    private PlayerCardsPanel _playerCardsPanel = null!;
    private PlayerCardsScroll _standardCardsScroll = null!;
    private MaximizeOtherWindow _bar = null!;
    private CardView? _minimizedCardView;
    private Label _caption = null!;
    private SceneObject _emptyNote = null!;
    private CoveredFighters _fighters = null!;
    private bool _showsSources, _takesFromHand;

    public bool IsBarShown => _bar.State == ViewState.OPENED;

    public static string GetCaptionOfHand(Player player) =>
        LocalizationHelper_core.GetLocalizedStringWithFormatParams("LKey_Opponent_Hand", LocalizationHelper.NameHero(player));

    public static OverviewAndSelectCardsWindow Build(SceneObject parent, PlayerCardsPanel hand) =>
        Ui.Window<OverviewAndSelectCardsWindow>(parent, (window, body) =>
        {
            window._playerCardsPanel = hand;
            // With a scale of 1 and the same target layout for both states, putting the window
            // aside moves it just as closing does, without shrinking it.
            window.view!.ClosedScale = window.view.MinimisedScale = 1;
            window.view.minimisedWindowTargetAnimatedLayout = window.view.closedWindowTargetAnimatedLayout;
            var band = Ui.Shade(body, Theme.Night).Named("Band").Pin(left: 0, right: 0, height: BandHeight, y: BandRise).Object;
            // The window has no shade of its own (shade: 0). These two strips darken the screen
            // instead, each from one edge of the band to 1000 units beyond it.
            Ui.Shade(band, Theme.Ink.WithAlpha(0.55f)).Pin(left: 0, right: 0, top: -FarOut, height: FarOut);
            Ui.Shade(band, Theme.Ink.WithAlpha(0.55f)).Pin(left: 0, right: 0, bottom: -FarOut, height: FarOut);
            AddBites(band).Pin(left: 0, right: 0, top: -BitesHeight, height: BitesHeight);
            AddBites(band).Pin(left: 0, right: 0, bottom: 0, height: BitesHeight).Place.LocalScale = new Vector3(1, -1, 1);
            window._caption = Ui.Text(band, "", TextStyle.WindowTitle with { Color = Theme.Gold }).Pin(top: 12, width: 900, height: 40);
            window._emptyNote = Ui.EmptyNote(band, "card-random", "LKey_Hand Is Empty").Hidden();
            window._fighters = CoveredFighters.Build(band).Hidden();
            var rows = Ui.Area(band, "Rows").Pin(left: RowMargin, right: RowMargin, top: RowTop, bottom: RowBottom);
            // The words under a lifted card stand above the band's edge.
            var lift = Ui.Area(band, "Under the Pointer").Pin(left: 0, right: 0, top: 0, bottom: LabelRoom).Rect!;
            window.CardsScroll = window._standardCardsScroll = PlayerCardsScroll.Build(rows, CardRowStyle.Window, lift);
            window.ChangeableOrderCardsScroll = PlayerCardsScrollChangeableOrder.Build(rows, lift).Hidden();
            foreach (var row in (ReadOnlySpan<PlayerCardsScroll>)[window._standardCardsScroll, window.ChangeableOrderCardsScroll])
            {
                row.OnCardLMBClicked += window.HandleCardClick;
                row.OnCardTapped += window.HandleCardClick;
            }

            Ui.ViewBoardButton(body, window).Glyph(ActionType.RightStickPressed);
            // The bar hangs from the parent and not from the body, so it doesn't vanish with the
            // window's content when that is put aside.
            window._bar = MaximizeOtherWindow.Build(parent, null);
            window._bar.OnMazimizeButtonClicked += () => window.RequestOpening();
        }, shade: 0);

    private static Image AddBites(SceneObject band)
    {
        var bites = CardParts.Part(band, "Bites", "bites", Theme.Rust);
        bites.Kind = ImageKind.Tiled;
        Ui.Picture(bites.Object, "Line", "", Theme.Rust).Pin(0, 0, bottom: -1, height: 3);
        return bites;
    }

    private void ShowRow(PlayerCardsScroll row)
    {
        // Cards already in this row must stay, because FlyIn leaves those lying there where they
        // are and lets only new ones come in. On a real change just the new row is emptied: the
        // old one keeps its cards, so the player's order can still be read and cards can fly over
        // from it.
        if (row == CardsScroll)
            return;
        CardsScroll.Object.SetActive(false);
        CardsScroll = row;
        row.HideAllCards();
        row.Object.SetActive(true);
    }

    /// <summary>During a fight the cards make room for the two fighters, whom the band covers.</summary>
    private void ShowFighters()
    {
        var isFight = _fighters.Show();
        var room = isFight ? BelowFighters : 0;
        _caption.Enabled = !isFight; // the hint of the fight lies there
        // A scale lowered by room / DefaultCardHeight makes a card at its largest exactly as much
        // shorter as the row becomes: 36 units in a fight, 0 otherwise. The row for ordering keeps
        // its own scale.
        _standardCardsScroll.LargestScale = (_showsSources ? LargestWithLabel : Largest) - room / CardView.DefaultCardHeight;
        _standardCardsScroll.Pin(0, 0, top: room, bottom: 0);
    }

    /// <summary>What the window does to the screen around it.</summary>
    private void ShowSurroundings(bool open, bool bar)
    {
        _playerCardsPanel.GiveWayToWindow(open, staysInReach: _takesFromHand);
        // Open and Close pass false for the bar whether or not it was up, so a bar that is already
        // closed is left alone.
        if (bar)
            _bar.Open();
        else if (_bar.State != ViewState.CLOSED)
            _bar.Close();
    }

    /// <summary>Where cards come from several piles, each says from which.</summary>
    private void ShowSource(CardView card)
    {
        // Player IDs serve as indexes into Players here. The discard pile is checked before the
        // fight, and a card found in neither is labelled as coming from the hand.
        var isDiscarded = GameModel.Instance?.Players[card.CardID.PlayerID].Deck.CardsOnDiscard.Contains(card.CardID) == true;
        var isFighting = GameModel.Instance?.CurrentFightInfo?.Attacker?.SelectedCardID == card.CardID;
        card.ShowLabel(!_showsSources ? null : isDiscarded ? "LKey_Discard" : isFighting ? "LKey_Combat" : "LKey_Hand");
    }

    private void SetMinimizedViewStyle(MinimizedViewStyle style)
    {
        // SetCaption writes to the bar and the band alike, so the band's text can be blanked only
        // after it, while the bar keeps its name. LookAtOpponentsCards gets the general hand
        // caption here, which OpenHand then replaces with the player's own.
        SetCaption(style switch
        {
            MinimizedViewStyle.Discard => LanguageManager.GetLocalized("LKey_Discarding"),
            MinimizedViewStyle.WhatLargeHandsYouHave => LocalizationHelper.GetLocalizedCardName(5, 10),
            MinimizedViewStyle.Prophecy => LocalizationHelper.GetLocalizedCardName(1, 8),
            MinimizedViewStyle.CalmingReseach => LocalizationHelper.GetLocalizedCardName(10, 0),
            MinimizedViewStyle.DoMyBidding => LocalizationHelper.GetLocalizedCardName(9, 4),
            MinimizedViewStyle.PutBack => LocalizationHelper.GetLocalizedCardName(11, 0),
            _ => LanguageManager.GetLocalized("LKey_Hand"),
        });
        // Where cards are picked, their badges need the room, and the hint says what for.
        if (style is MinimizedViewStyle.Discard or MinimizedViewStyle.NoType or MinimizedViewStyle.WhatLargeHandsYouHave
            or MinimizedViewStyle.DoMyBidding)
            _caption.SayAsItIs("");
        ShowCardOnBar(style == MinimizedViewStyle.DoMyBidding ? FindDoMyBidding() : null);
    }

    private void SetCaption(string caption)
    {
        _bar.SetLocalizedMessage(caption);
        _caption.SayAsItIs(caption);
    }

    /// <summary>
    /// Null without a running game helper or when the hero's player ID comes back negative; the bar
    /// then shows no card. The 9 and the 4 are the numbers that also name this card in
    /// SetMinimizedViewStyle, so they have to change together.
    /// </summary>
    private static Card? FindDoMyBidding() =>
        GameplayHelper.Instance is { } helper && helper.CardsHelper.GeneralHeroIdToPlayerId(9) is >= 0 and var dracula
            ? helper.GameModel.CardManager.GetCardWithIdOrNULL(new CardID(dracula, 4, 0))
            : null;

    private void ShowCardOnBar(Card? card)
    {
        // The small card is built when one is first needed and reused from then on. A null card
        // never builds it, but hides one that an earlier style has left on the bar.
        if (card is not null && _minimizedCardView is null)
        {
            // Inactive children are searched too, since the style is set while the bar may still
            // be closed.
            _minimizedCardView = CardView.Build(_bar.Object.GetInChildren<Button>(inactive: true)!.Object);
            // Both anchors lie on the middle of the button's right edge, so the card keeps its
            // offset from there whatever the button's width.
            _minimizedCardView.Rect!.AnchorMin = _minimizedCardView.Rect.AnchorMax = new Vector2(1, 0.5f);
            _minimizedCardView.Rect.AnchoredPosition = new Vector2(28, 20);
            _minimizedCardView.Place.LocalScale = new Vector3(0.2f);
        }

        _minimizedCardView?.Setup(card);
        _minimizedCardView?.Object.SetActive(card is not null);
    }
}
