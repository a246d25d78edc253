using AnimationCardScale = Client.PlayerCardsPanel.AnimationCardScale;

namespace Client;

/// <summary>The panel of one player: his bar, his actions, and his hand as far as the local player may see it.</summary>
public class SingleHeroPanel : Component
{
    /// <summary>Of the bar and the row of cards that hangs from it.</summary>
    internal const float Height = 176;

    private const float RevealTime = 0.4f, OpenFlightTime = 0.8f, HiddenFlightTime = 0.4f, ReadingTime = 3;
    private const float WidestRow = 234, RowInset = 10, RowTop = 109;

    protected ActionIndicatorsController _actionBar = null!;
    private ViewControllersManager _viewControllersManager = null!;
    private Action? _afterShuffle;

    public event Action<PlayerCharacterType>? OnHeroCardsContainerClicked, OnHeroDeckContainerClicked;

    public HeroPanelBarController HeroPanelBarController { get; private set; } = null!;

    /// <summary>None in the local player's panel: his cards are the hand.</summary>
    public PlayerCardsScroll? CardsScroll { get; private set; }

    /// <summary>Where the cards of the row can be clicked.</summary>
    internal Rectangle? HandPlace => CardsScroll?.Object.Parent!.Rect;

    /// <summary>None before the first refresh.</summary>
    public Player? player => HeroPanelBarController.player;

    /// <summary>From the panel's outer upper corner to the far end of the widest row.</summary>
    internal static Vector2 RowReach => new(RowInset + WidestRow, Height);

    private static GameModel? Game => GameplayHelper.Instance?.GameModel;
    private static int LocalPlayerId => GameplayHelper.Instance?.GetLocalPlayerID() ?? -1;

    /// <param name="parent">Takes the panel.</param>
    /// <param name="name">Of its object.</param>
    /// <param name="outside">The upper corner towards the edge of the screen.</param>
    /// <param name="views">Where it finds the flights of cards.</param>
    public static SingleHeroPanel Build(SceneObject parent, string name, Vector2 outside, ViewControllersManager views) =>
        SceneObject.New<SingleHeroPanel>(name, parent, panel =>
        {
            Ui.Pressable(panel.Object, "Hand", () => panel.Tell(panel.OnHeroCardsContainerClicked, "ON Card Container CLick!"), button =>
            {
                button.Object.Get<PressFeel>()!.Depth = 0;
                panel.CardsScroll = PlayerCardsScroll.Build(button.PinTo(outside, RowInset, RowTop, WidestRow, Height - RowTop).Object,
                    outside.X == 0 ? CardRowStyle.HeroPanelMirrored : CardRowStyle.HeroPanel);
            });
            panel.Hold(HeroPanelBarController.BuildOther(panel.Object, outside), views);
            panel._actionBar = ActionBar.Build(panel.HeroPanelBarController.Object, new Vector2(1 - outside.X, 0));
        });

    public void Refresh(Player shown)
    {
        HeroPanelBarController.Refresh(shown);
        _actionBar.Refresh(shown.Id);
        if (CardsScroll is not { } row || Game is not { } game || _afterShuffle is not null)
            return;
        // A gap among the known cards would give away which one lies face down in the fight.
        row.Setup([.. shown.cardInHand.Where(card => card != game.CurrentSchemeInfo?.CardID)], HasChosenInSecret(game, shown.Id)
            ? PlayerCardsScroll.AreCardsHidden.AllHidden
            : PlayerCardsScroll.AreCardsHidden.SeenVissible);
        row.SetSlideInOutUnavailable();
    }

    public void Toggle(bool animate) => HeroPanelBarController.Toggle(animate);

    public void Shrink(bool animate) => HeroPanelBarController.Shrink(animate);

    public void Expand(bool animate) => HeroPanelBarController.Expand(animate);

    public void AnimateRangeChange(Player? raging) => HeroPanelBarController.AnimateRangeChange(raging);

    /// <summary>The copy of the card that would fly.</summary>
    public CardView? GetCardViewOfId(CardID card) => FindSlot(card)?.CardView;

    /// <summary>
    /// The card flies out of the row. An opponent's attack is shuffled first where its place would tell which card it is.
    /// </summary>
    public void AnimatePlayCard(CardID card, bool showCard, Action? done)
    {
        EndShuffle();
        if (!IsOn || !WouldGiveAway(card))
        {
            Play(card, showCard, done);
            return;
        }

        _afterShuffle = () => Play(card, showCard, done);
        Start(CardsScroll!.ShuffleAndHideHand(EndShuffle));
    }

    /// <param name="card">It is shown in the middle of the screen on its way.</param>
    /// <param name="next">When it leaves the middle.</param>
    /// <param name="done">When it is gone.</param>
    public void AnimateToDiscard(CardID card, Action? next, Action? done)
    {
        var slot = FindSlotToFly(card);
        if (slot is null)
            EngineLog.Write(LogKind.Note, "Nie znaleziono CardCotainer dla animacji Discardu!");
        slot?.CardView.RevealCard(RevealTime, true);
        _viewControllersManager.PlayerCardsPanel.AnimateCardToCenterAndDiscard(slot, CardsScroll,
            AnimationCardScale.PlayedAICard, next, done);
    }

    /// <summary>Ends a shuffle without the flight that would follow it.</summary>
    public void KillAllCoroutines()
    {
        StopAll();
        _afterShuffle = null;
    }

    /// <summary>Keeps the row of cards below a bar of this width.</summary>
    internal void FitRowInto(float width) => HandPlace!.SetSize(Axis.X, Math.Min(WidestRow, width - 2 * RowInset));

    protected void Hold(HeroPanelBarController bar, ViewControllersManager views)
    {
        _viewControllersManager = views;
        HeroPanelBarController = bar;
        bar.DeckButton.Clicked += () => Tell(OnHeroDeckContainerClicked, "ON Deck Container CLick!");
    }

    private static bool HasChosenInSecret(GameModel game, int playerId) =>
        GameplayHelper.Instance!.FightHelper.IsBeforeRevealCardsAction() && !GameModel.ArePlayersAllies(playerId, LocalPlayerId)
        && (game.CurrentFightInfo!.PlayerID == playerId
            || game.GetFightSideOf(playerId) is { } side && side.SelectedCardID != CardID.Invalid);

    private static bool IsAttack(CardID card) => Game?.CardManager.GetCardWithIdOrNULL(card)?.IsTypeOf(CardType.Attack, Game) ?? false;

    private void Tell(Action<PlayerCharacterType>? listeners, string logLine)
    {
        if (player is null)
            return;
        listeners?.Invoke(player.PlayerCharacterType);
        EngineLog.Write(LogKind.Note, logLine);
    }

    private bool WouldGiveAway(CardID card)
    {
        if (CardsScroll?.GetAllCardIDs() is not { } cards || !IsAttack(card) || GameModel.ArePlayersAllies(card.PlayerID, LocalPlayerId))
            return false;
        var seenAttacks = cards.Count(other => CardSecrets.WasSeen(other) && IsAttack(other));
        return seenAttacks > 1 || (seenAttacks == 1 && !cards.TrueForAll(CardSecrets.WasSeen));
    }

    private void EndShuffle()
    {
        var flight = _afterShuffle;
        KillAllCoroutines();
        flight?.Invoke();
    }

    private void Play(CardID card, bool showCard, Action? done)
    {
        var slot = FindSlotToFly(card);
        if (showCard)
            slot?.CardView.RevealCard(RevealTime, true);
        SoundType.Play(SoundType.PlayCard);
        // An attack is seen again in its fight; a scheme can only be read now.
        var isRead = showCard && !IsAttack(card);
        _viewControllersManager.PlayerCardsPanel.AnimateCardToCenterAndOverUpperEdge(slot,
            showCard ? AnimationCardScale.PlayedAICard : AnimationCardScale.HandScale, showCard ? OpenFlightTime : HiddenFlightTime, done,
            isRead ? ReadingTime : null);
    }

    private CardContainer? FindSlotToFly(CardID card)
    {
        var slot = FindSlot(card);
        if (slot is null && CardsScroll is not null)
            EngineLog.Write(LogKind.Note, $"Na ręce nie znaleziono karty {card.PlayerID}_{card.IndexAtDeck}");
        return slot;
    }

    private List<CardContainer> CopiesOf(CardID card) =>
        [.. CardsScroll?.CardsViews.Where(slot => slot.Object.ActiveSelf && slot.CardView.CardID.IndexAtDeck == card.IndexAtDeck) ?? []];

    /// <summary>A copy that the local player knows goes first: he must not learn that there was a second one.</summary>
    private CardContainer? FindSlot(CardID card)
    {
        var copies = CopiesOf(card);
        return copies.Find(slot => CardSecrets.WasSeen(slot.CardView.CardID)) ?? copies.Find(slot => slot.CardView.CardID == card)
            ?? copies.LastOrDefault();
    }
}
