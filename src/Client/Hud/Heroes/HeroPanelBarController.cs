namespace Client;

/// <summary>
/// What a panel tells about its player: names, ability, cards left in the deck, move value, and his place in the order of turns.
/// </summary>
public sealed partial class HeroPanelBarController : Component
{
    /// <summary>The sizes of the bars at the upper edge.</summary>
    internal const float ExpandedWidth = 392, ShrunkWidth = 157, Height = 112;

    private const float FadeAnimationTime = 0.25f, ResizeAnimationTime = 0.5f;

    private static readonly Color EmptyDeckColor = Color.Hex("FF8A7A");

    private Label _heroName = null!, _cardsInDeckNumber = null!, _playerOrder = null!;
    private TextWrapper_Core _playerName = null!;
    private Image _deckImage = null!, _backgroundImage = null!, _aiPlayerTypeImage = null!, _playerOnlineImage = null!;
    private OpacityGroup _names = null!, _turn = null!;

    /// <summary>It explains itself where it doesn't take up the middle of a folded bar.</summary>
    private Image _order = null!;

    /// <summary>Only a bar that folds has one: it has no line for the word then.</summary>
    private OpacityGroup? _fallen;
    private HeroSpecialAbilityIcon _heroSpecialAbilityIcon = null!;
    private SceneObject? _gamepadSign;
    private Tween? _resize;

    public event Action<PlayerCharacterType>? OnSimpleHeroPanelClick;

    /// <summary>None before the first refresh.</summary>
    public Player? player { get; private set; }
    public bool expanded { get; private set; } = true;

    /// <summary>The person is in the room of the online game.</summary>
    public bool isOnline { get; private set; }
    public Button PanelButton { get; private set; } = null!;
    public Button DeckButton { get; private set; } = null!;
    public MoveValueView Moves { get; private set; } = null!;

    /// <summary>The number of cards in the draw pile, as it is shown.</summary>
    public string CardsInDeck => _cardsInDeckNumber.Text;

    internal HeroPortrait Portrait { get; private set; } = null!;

    public PlayerType getPlayerType() => player?.PlayerType ?? default;

    public void Refresh(Player shown)
    {
        var isSame = shown == player;
        player = shown;
        if (GameplayHelper.Instance is not { GameModel: var game } helper)
            return;
        if (!isSame)
            ShowHero(shown);

        var isComputer = getPlayerType().IsAI();
        _heroName.Text = LocalizationHelper.GetHeroName(shown.PlayerCharacterType);
        // With a partner his sidekicks may fight on.
        var isFallen = shown.AreHeroesDefeated();
        _playerName.SetTextWithin(isFallen ? LanguageManager.GetLocalized("LKey_Hero Defeated") : helper.GetShownName(shown),
            _names.Rect!.Size.X);
        Portrait.SetFallen(isFallen);
        ShowFallen();
        _aiPlayerTypeImage.Sprite = SpritesManager.GetAITypeIcon(getPlayerType());
        _aiPlayerTypeImage.Object.SetActive(isComputer);
        isOnline = helper.IsOnlineGame && !isComputer && helper.MultiplayerHelper.IsPlayerInRoom(shown.Id);
        _playerOnlineImage.Sprite = SpritesManager.GetSpriteForPlayerOnlineStatus(isOnline);
        _playerOnlineImage.Object.SetActive(helper.IsOnlineGame && !isComputer);

        var cards = shown.Deck.CardsOnDrawPile.Count;
        _cardsInDeckNumber.Text = $"{cards}";
        _cardsInDeckNumber.Color = cards == 0 ? EmptyDeckColor : Color.White;
        _deckImage.Color = Color.White.WithAlpha(cards == 0 ? 0.3f : 1);
        _playerOrder.Text = $"{game.GetPlayerOrder(shown.Id) + 1}";
        Moves.Refresh(game, shown, isSame);
        _heroSpecialAbilityIcon.Setup(shown);

        var hasTurn = shown.Id == (game.IsGameSet() ? game.TurnOwnerPlayerId : game.GetFirstExpectedOwnerId());
        _turn.FadeActive(hasTurn, Theme.Move);
        Portrait.SetTurn(hasTurn);
        _gamepadSign?.SetActive(!game.IsTutorialMode);
    }

    public void Toggle(bool animate) => Resize(!expanded, animate);

    /// <summary>Folds the names away.</summary>
    public void Shrink(bool animate) => Resize(false, animate);

    public void Expand(bool animate) => Resize(true, animate);

    public void ForceSetPlayerAbilityIconWithAnimation(Sprite? sprite, PlayerCharacterType hero) =>
        _heroSpecialAbilityIcon.ForceSetPlayerAbilityIconWithAnimation(sprite, hero);

    public void ForceShowKingsArthursSpecialAbilityIcon() => _heroSpecialAbilityIcon.SetKingsArthurSpecialAbilityIconIfNeeded(null, true);

    public void AnimateRangeChange(Player? raging) => _heroSpecialAbilityIcon.StartBeowulfRageAnimation(raging);

    private void Tell()
    {
        if (player is null)
            return;
        OnSimpleHeroPanelClick?.Invoke(player.PlayerCharacterType);
        EngineLog.Write(LogKind.Note, "PlayerPanelClicked!");
    }

    private void ShowHero(Player shown)
    {
        var hero = shown.PlayerCharacterType;
        Portrait.Setup(hero, Sides.IsFoe(shown.Id));
        _deckImage.Sprite = SpritesManager.GetHeroDeckIcon(hero);
        _backgroundImage.Sprite = SpritesManager.GetHeroPanelBacgroundSprite(hero);
    }

    private void ShowFallen() => _fallen?.FadeActive(!expanded && player?.AreHeroesDefeated() == true, Theme.Move);

    private void Resize(bool expand, bool animate)
    {
        if (expand == expanded)
            return;
        expanded = expand;
        _order.CatchesPointer = expand;
        ShowFallen();
        _resize?.Kill();
        var width =
            Tweens.To(() => Rect!.Size.X, x => Rect!.SetSize(Axis.X, x), expand ? ExpandedWidth : ShrunkWidth, ResizeAnimationTime, this)
            .Ease(Ease.InOutCubic);
        _names.Object.SetActive(true);
        var names = Tweens.Fade(_names, expand ? 1 : 0, FadeAnimationTime).OnComplete(() => _names.Object.SetActive(expand));
        // A panel that opens waits as long as one that closes, so that two side by side keep their common width.
        _resize = new Sequence().Insert(FadeAnimationTime, width).Insert(expand ? FadeAnimationTime + ResizeAnimationTime : 0, names);
        if (!animate || !Object.ActiveInHierarchy)
            _resize.Complete();
    }
}
