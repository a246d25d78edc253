using CardViewState = Client.CardViewSelection.CardViewState;

namespace Client;

/// <summary>The hand of the local player: he sees, inspects and plays his cards here, and every flying card passes through it.</summary>
public sealed partial class PlayerCardsPanel : HubListener
{
    private const float SideMargin = 440, CardTops = 200, RaisedBottom = 12;

    private readonly List<PlayerCardsScroll> _playersScrolls = [];
    private Rectangle _scrollsContent = null!, _hoveredCardContainer = null!;
    private Canvas _restLayer = null!;
    private bool _areCardsAnimating;
    private IReadOnlyList<CardID>? _marked;
    private CardViewState _mark;

    public event Action<CardContainer>? OnCardSlideOutStarted, OnCardSlideInStarted, OnSingleCardFinishedAnimating;

    /// <summary>The cards that <see cref="ReturnAllCards"/> sent home have arrived.</summary>
    public event Action? OnAllCardsFinishedReturnAnimating;

    /// <summary>The row that is shown; none before the rows are made.</summary>
    public PlayerCardsScroll? CardsScroll { get; private set; }

    public int LastPlayerIdRefreshedFor { get; private set; } = -1;

    /// <summary>A card of the hand is on a way that the game waits for.</summary>
    public bool IsAnimating => _areCardsAnimating
        || CardsScroll is { } row && (row.IsAnyCardAnimatingTransformData() || row.IsAnyCardFromAnimatingCardsListAnimates());

    private IReadOnlyList<CardContainer> Slots => CardsScroll?.CardsViews ?? [];

    /// <param name="canvas">Covers the screen.</param>
    public static PlayerCardsPanel Build(SceneObject canvas) => SceneObject.New<PlayerCardsPanel>("Hand", canvas, panel =>
    {
        panel._restLayer = Layer("At Rest", panel.Stretch().Object, CanvasOrder.Hand);
        panel._scrollsContent = Ui.Area(panel._restLayer.Object, "Rows").Pin(SideMargin, SideMargin, bottom: 0, height: CardTops).Rect!;
        var raised = Layer("Raised", panel.Object, CanvasOrder.FlyingCards).Object;
        panel.BuildPlayedPlace(raised);
        panel._hoveredCardContainer =
            Ui.Area(raised, "Under the Pointer").Pin(0, 0, bottom: RaisedBottom, height: CardView.DefaultCardHeight).Rect!;
        panel.BuildFlights(raised);
        panel.BuildDetails(Layer("Details", panel.Object, CanvasOrder.ReadCard).Object);
    });

    public void SetupScrolls(int playersCount)
    {
        while (_playersScrolls.Count < playersCount)
        {
            var row = PlayerCardsScroll.Build(_scrollsContent.Object, CardRowStyle.Hand, _hoveredCardContainer);
            row.Object.SetActive(false);
            row.MarkOf = MarkOf;
            row.OnCardAnimationFinished += slot => OnSingleCardFinishedAnimating?.Invoke(slot);
            row.OnCardSlideOutStarted += slot => OnCardSlideOutStarted?.Invoke(slot);
            row.OnCardSlideInStarted += slot => OnCardSlideInStarted?.Invoke(slot);
            ListenTo(row);
            _playersScrolls.Add(row);
        }

        CardsScroll = _playersScrolls.FirstOrDefault();
    }

    /// <summary>Shows a player's row with these cards, and forgets the played card.</summary>
    public void Setup(int playerId, IReadOnlyList<CardID> cards)
    {
        if (_areCardsAnimating)
            return;
        var row = _playersScrolls.ElementAtOrDefault(playerId);
        if (row != CardsScroll)
        {
            CardsScroll?.HideAllCards();
            CardsScroll?.Object.SetActive(false);
        }

        CardsScroll = row;
        row?.Object.SetActive(true);
        row?.Setup(cards, PlayerCardsScroll.AreCardsHidden.AllVissible);
        ForgetPlayedCard();
        ClearPredictionResultView();
        if (_focusedForDetailsCard is { } focused && !Slots.Contains(focused))
            ClearFocus();
    }

    public void RefreshForPlayer(int playerId, bool removeCardsUsedInCombat)
    {
        if (_areCardsAnimating || GameModel.Instance is not { } game)
            return;
        LastPlayerIdRefreshedFor = playerId;
        if (playerId >= 0 && playerId < game.Players.Count)
            Setup(playerId, GetCardsList(playerId, removeCardsUsedInCombat));
    }

    /// <summary>While a person has the turn: shows the local player's hand.</summary>
    public void RefreshForCurrentTurnOwner()
    {
        if (GameModel.Instance is { } game && game.Players.ElementAtOrDefault(game.TurnOwnerPlayerId)?.PlayerType == PlayerType.Human)
            RefreshForPlayer(LocalPlayerId, true);
    }

    public void RefreshIfTurnOwnerChanged()
    {
        if (GameModel.Instance is { } game && game.TurnOwnerPlayerId != LastPlayerIdRefreshedFor)
            RefreshForCurrentTurnOwner();
    }

    public void RefreshForPlayerAfterStopsAnimating(int playerId)
    {
        if (CardsScroll is not null && IsOn)
            Start(Refresh());

        Routine Refresh()
        {
            while (IsAnimating)
                yield return Wait.NextFrame;
            RefreshForPlayer(playerId, true);
        }
    }

    public void ShowCards() => CardsScroll?.Object.SetActive(true);

    public void HideCards() => CardsScroll?.Object.SetActive(false);

    /// <summary>Every card flies to its slot. Until all are there, the hand takes no fill.</summary>
    public void ReturnAllCards(bool force) => _areCardsAnimating |= CardsScroll?.ReturnAllCards(true, force) == true;

    [SuppressMessage("Performance", "CA1822", Justification = "Asked of the hand.")]
    public List<CardID> GetCardsList(int playerId, bool removeCardsUsedInCombat)
    {
        List<CardID> cards = [.. GameModel.Instance?.Players.ElementAtOrDefault(playerId)?.cardInHand ?? []];
        if (removeCardsUsedInCombat && GameModel.Instance?.CurrentFightInfo is { Attacker: { } attacker, Defender: { } defender })
        {
            cards.Remove(attacker.SelectedCardID);
            cards.Remove(defender.SelectedCardID);
            foreach (var changer in attacker.CombatValueChangers)
                if (changer.SourceType == CombatValueChangerSourceType.KingsArthurAbility)
                    cards.Remove(changer.SourceCardID);
        }

        // Other schemes are laid beside the board again after a fill. These give way to their window, and would stay among the cards.
        if (removeCardsUsedInCombat && GameModel.Instance?.CurrentSchemeInfo is { } scheme
            && GameplayHelper.Instance?.CardsHelper.GetSpecialCardType(scheme.CardID)
                is CardsHelper.SpecialCard.Prophecy or CardsHelper.SpecialCard.CalmingReseach)
            cards.Remove(scheme.CardID);
        return cards;
    }

    /// <summary>How many cards are seen in the hand, without the played one.</summary>
    public int GetCardsInHand() => Slots.Count(slot => slot.Object.ActiveSelf && slot != PlayedCard);

    public List<Rectangle> GetAllCardsRectTransforms() => CardsScroll?.GetAllCardsRectTransforms() ?? [];

    public List<Rectangle> GetAllCardContainersRectTransforms() => CardsScroll?.GetAllCardContainersRectTransforms() ?? [];

    /// <summary>Marks these cards and darkens the others. Without a list no card has a mark.</summary>
    public void SetCardsAvailableState(IReadOnlyList<CardID>? cards, CardViewState state = CardViewState.NONE)
    {
        _marked = cards;
        _mark = state;
        foreach (var slot in Slots)
            slot.CardView.CardViewSelection.SetAvailableState(MarkOf(slot.CardView.CardID));
    }

    public void BoostAllCardsByValue(CardType type, int amount, bool animated)
    {
        foreach (var slot in Slots)
            if (CardOf(slot) is { } card && card.GetCardType(GameModel.Instance).HasFlag(type))
                slot.CardView.SetNewNumber(card.PrintedValue + amount, amount > 0, animated);
    }

    public void ResetBoostValues(bool animated)
    {
        foreach (var slot in Slots)
            if (CardOf(slot) is { } card)
                slot.CardView.SetNewNumber(card.PrintedValue, false, animated);
    }

    public void HideMaveuverBoostAnimatingInAllCards()
    {
        foreach (var slot in Slots)
            slot.CardView.HideBoostManeuverAnimation();
    }

    /// <summary>The player is to choose from his hand.</summary>
    public bool OffersCards => CardsScroll?.CardsViews.Any(slot => slot.CardView.CardViewSelection.IsOffered) == true;

    public void GamepadFocusCards()
    {
        if (Hub.CurrentControllType == ControllType.CONTROLLER)
            CardsScroll?.SelectFirstCard();
    }

    /// <summary>The buttons that the focus reaches beyond the ends of the hand.</summary>
    public void SetGamepadNeighbours(SelectableComponent? left, SelectableComponent? right)
    {
        foreach (var row in _playersScrolls)
        {
            row.backButtonSelectableComponent = left;
            row.maneuverButtonSelectableComponent = right;
        }
    }

    protected override void EveryFrame()
    {
        ShowWhereDragWouldPlay();
        FitGrip();
        if (!_areCardsAnimating || CardsScroll?.IsAnyCardAnimatingTransformData() == true)
            return;
        _areCardsAnimating = false;
        OnAllCardsFinishedReturnAnimating?.Invoke();
    }

    protected override void Created() => RectangleChanged();

    protected override void RectangleChanged()
    {
        var margin = SideMargin * LowerCorner.ScaleOn(Rect!);
        _scrollsContent.SizeDelta = new Vector2(-2 * margin, CardTops);
        CardsScroll?.RefreshScale();
        FitPlayedCard();
        _cardDetailsView.Fit();
    }

    private static int LocalPlayerId => GameplayHelper.Instance?.GetLocalPlayerID() ?? -1;

    private static Card? CardOf(CardContainer slot) => GameModel.Instance?.CardManager.GetCardWithIdOrNULL(slot.CardView.CardID);

    private CardViewState MarkOf(CardID card) =>
        _marked is null ? CardViewState.NONE : _marked.Contains(card) ? _mark : CardViewState.NOT_AVAILABLE;

    private static Canvas Layer(string name, SceneObject parent, int order) => SceneObject.New<Canvas>(name, parent, canvas =>
    {
        canvas.Stretch().OwnOrder = true;
        canvas.Order = order;
    });
}
