/*
 * RequestOpenInfoAboutHero stores hero and page, opens the window and calls Refresh, which reads
 * the game and fills pages, counters and captions together. The stored page,
 * heroInformationContentType, is the state that tabs, pages and gamepad focus follow, and it
 * changes through SetCurrentSelectedContentActive once the window is open. What is shown of a hand
 * depends on who looks and on the fight, which KnownHand decides. EveryFrame only fits the panel
 * to the screen.
 */
using HideType = Client.CardContentCreator.HideType;

namespace Client;

/// <summary>
/// Everything about one hero of the game: his ability and fighters, his deck, his discard pile, and his hand as far as it is known.
/// </summary>
public sealed partial class InfoAboutHeroWindowController : ViewController
{
    /// <summary>
    /// Only the total shown beside the draw pile's count; it is not taken from the deck itself.
    /// </summary>
    private const int DeckSize = 30;

    /// <summary>
    /// Cards that are both attack and defense come between the two. A type not listed here gets
    /// index -1 and is sorted to the front.
    /// </summary>
    private static readonly CardType[] DeckOrder = [CardType.Defense, CardType.Attack | CardType.Defense, CardType.Attack, CardType.Scheme];

    /// <summary>
    /// Tabs and pages share one index, the enum value less one.
    /// </summary>
    private readonly List<Toggle> _tabs = [];
    private readonly List<SceneObject> _pages = [];
    private GamepadSelectableController _gamepadSelectableController = null!;
    private HeroInfoView _heroInfoView = null!;
    private CardPile _deck = null!, _discard = null!, _hand = null!;
    private ElementCounterView _decklistCounter = null!, _discardCounter = null!, _handCounter = null!;
    private Image _littleRedBasketIcon = null!, _littleRedBasketImage = null!;
    private Rectangle _panel = null!;

    /// <summary>Another page is shown, or the window has gone.</summary>
    public event Action? onToggleChange;

    /// <summary>
    /// The values after Invalid serve as positions of tabs and pages, so a new one needs its place
    /// in both. Invalid means that no page was asked for yet.
    /// </summary>
    public enum HeroInformationContentType { Invalid, Hero, Decklist, Discard, Hand }

    public PlayerCharacterType playerCharacterType { get; private set; }
    public HeroInformationContentType heroInformationContentType { get; private set; }

    /// <summary>
    /// The piles are cleared only for another hero, so opening the same one keeps what is already
    /// laid out. Hero and page must be stored before Refresh, which reads both. As the page is
    /// already set by then, onToggleChange is not raised for it.
    /// </summary>
    public void RequestOpenInfoAboutHero(PlayerCharacterType hero, HeroInformationContentType tab, bool animating)
    {
        if (hero != playerCharacterType)
        {
            _deck.Clear();
            _discard.Clear();
            _hand.Clear();
        }

        playerCharacterType = hero;
        heroInformationContentType = tab;
        RequestOpening(animating);
        Refresh(animating);
    }

    public override void Refresh(bool animating = true)
    {
        // Does nothing without a requested page, a running game or a matching player. The first
        // test also keeps index -1 away from the tabs.
        if (heroInformationContentType == HeroInformationContentType.Invalid
            || GameplayHelper.Instance is not { GameModel: var game } helper
            || FindShownPlayer(game, helper.GetLocalPlayerID()) is not { } player)
            return;

        var (hand, hideType) = KnownHand(game, player, helper.GetLocalPlayerID());
        // Reversed so that the last card of the pile comes first, where CardPile labels it as the
        // top.
        List<CardID> discard = [.. player.Deck.CardsOnDiscard.Reverse()];
        // Revealed cards count only during a fight; without one the list is empty.
        List<CardID> inCombat = game.CurrentFightInfo is null ? [] : [.. player.Deck.CardsRevealed];
        // The whole deck is listed face up. The hand goes along with its hide type, so that the
        // marks do not tell more than the player may know.
        _deck.Setup(DeckList(game, player), HideType.ShowAll, discard, hand, hideType, inCombat);
        _discard.Setup(discard, HideType.ShowAll, marksTop: true);
        _hand.Setup(hand, hideType);
        _heroInfoView.SetupHeroInfo(player);
        _decklistCounter.Setup(player.Deck.CardsOnDrawPile.Count, DeckSize);
        _discardCounter.Setup(discard.Count);
        _handCounter.Setup(hand.Count);

        var isLittleRed = playerCharacterType == PlayerCharacterType.LittleRedPlayer;
        _littleRedBasketIcon.Object.SetActive(isLittleRed);
        _littleRedBasketImage.Object.SetActive(isLittleRed && discard.Count == 0);
        if (isLittleRed)
            _littleRedBasketIcon.Sprite = SpritesManager.GetLittleRedSpecialStatusIconSprite(game.GetLittleRedBasketItem(player));
        _tabs[0].Caption().SayAsItIs(LocalizationHelper.GetHeroName(playerCharacterType));
        SetCurrentSelectedContentActive(heroInformationContentType);
    }

    /// <summary>The focus stays on the open tab; the shoulder buttons leaf, and the right stick scrolls.</summary>
    public override void SelectDefaultSelectable() =>
        _tabs.ElementAtOrDefault((int)heroInformationContentType - 1)?.Focus().Enter(NavigationDirection.RIGHT);

    /// <summary>
    /// The gamepad is handed to this window here and given back in BecameInactive; the two calls
    /// belong together.
    /// </summary>
    protected override void BecameActive()
    {
        base.BecameActive();
        _gamepadSelectableController.SelectWindow();
    }

    protected override void BecameInactive()
    {
        _gamepadSelectableController.ComeBack();
        onToggleChange?.Invoke();
        base.BecameInactive();
    }

    protected override void EveryFrame()
    {
        var screen = Rect!.Size;
        // The tighter side decides, with 32 kept free in height and 48 in width. On 1024 by 768
        // these are 736 / 872 = 0.84 and 976 / 1240 = 0.79, so 0.79 is taken.
        var scale = Math.Min(1, Math.Min((screen.Y - 32) / PanelHeight, (screen.X - 48) / NarrowestPanel));
        _panel.LocalScale = new Vector3(scale);
        // Divided by the scale because the panel is shrunk afterwards: 976 / 0.787 gives 1240,
        // which fills the 976 again.
        _panel.SizeDelta = new Vector2(Math.Min(PanelWidth, (screen.X - 48) / scale), PanelHeight);
    }

    protected override void OnControllerButtonDown(ActionType buttonType)
    {
        if (State != ViewState.OPENED)
            return;
        switch (buttonType)
        {
            case ActionType.Back:
                view!.ClickOnCloseButton();
                break;
            case ActionType.Help when heroInformationContentType == HeroInformationContentType.Hero:
                OnHelpButtonClicked();
                break;
            case ActionType.NextTab or ActionType.PrevTab:
                // A step back is written as three forward, so the index never gets negative: from
                // the first of four tabs (0 + 3) % 4 = 3, the last.
                var step = buttonType == ActionType.NextTab ? 1 : _tabs.Count - 1;
                _tabs[((int)heroInformationContentType - 1 + step) % _tabs.Count].Submit();
                // Comes after the press, because it focuses the tab of the page that is current by
                // then.
                SelectDefaultSelectable();
                break;
        }
    }

    /// <summary>
    /// The local player is tried first: if two players have the same hero, a search by type alone
    /// could find the other one.
    /// </summary>
    private Player? FindShownPlayer(GameModel game, int localPlayerId) =>
        game.GetPlayerWithId(localPlayerId) is { } local && local.PlayerCharacterType == playerCharacterType
            ? local
            : game.GetPlayerOfType(playerCharacterType);

    /// <summary>
    /// The sort is stable, so cards of one type keep their order from the card manager. Each listed
    /// card must be known to it, as the result is used without a null check.
    /// </summary>
    private static List<CardID> DeckList(GameModel game, Player player) =>
    [
        .. game.CardManager.CadrsAsList(player.Id)
            .OrderBy(card => Array.IndexOf(DeckOrder, game.CardManager.GetCardWithIdOrNULL(card)!.GetCardType(game))),
    ];

    /// <summary>An opponent's hand lacks what he is playing, and tells nothing at all until the cards of a fight are revealed.</summary>
    private static (List<CardID> Cards, HideType Hide) KnownHand(GameModel game, Player player, int localPlayerId)
    {
        // A copy, so that removing cards below leaves the player's real hand alone.
        List<CardID> hand = [.. player.cardInHand];
        if (player.Id == localPlayerId || GameModel.ArePlayersAllies(player.Id, localPlayerId))
            return (hand, HideType.ShowAll);
        // Without a scheme being played the comparison is with null and removes nothing.
        hand.RemoveAll(card => card == game.CurrentSchemeInfo?.CardID);
        // HideHidden applies without a fight and in its phases FightDurning and FightAfter. In any
        // other phase the chosen cards are taken out and the rest is wholly hidden.
        if (game.CurrentFightInfo is not { CurrentPhase: not (TimingType.FightDurning or TimingType.FightAfter) } fight)
            return (hand, HideType.HideHidden);
        hand.RemoveAll(card => card == fight.Attacker?.SelectedCardID || card == fight.Defender?.SelectedCardID);
        return (hand, HideType.HideAll);
    }

    private void OnHelpButtonClicked()
    {
        // The key must be set before the request, so that the help opens for this hero.
        viewSpecificRuleLocalizationKey = $"LKey_HeroName_{EnumsLogic.GetPlayerCharacterTypeAsHeroNameString(playerCharacterType)}";
        OnHelpInfoRequested(view!);
    }

    /// <summary>
    /// Also called by Refresh with the current page, to bring tabs and pages in line; listeners
    /// hear only of a real change, after the pages have switched. The tab must not be Invalid,
    /// which would give index -1.
    /// </summary>
    private void SetCurrentSelectedContentActive(HeroInformationContentType tab)
    {
        var isAnother = tab != heroInformationContentType;
        heroInformationContentType = tab;
        // Set quietly, so that the tab's callback does not lead back into this method.
        _tabs[(int)tab - 1].SetQuietly(true);
        for (var i = 0; i < _pages.Count; i++)
            _pages[i].SetActive(i == (int)tab - 1);
        if (isAnother)
            onToggleChange?.Invoke();
    }
}
