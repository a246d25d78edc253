/*
 * Builds a game and its views and brings them to a state in which a scene can show a chosen hand.
 * Build stores what the scene wants, and FirstFrame does the work: it lets random players reach
 * the first action of player 0, swaps his hand, sets up the views and then calls the scene's
 * callback. Callbacks may therefore use Hand, Cards and Game freely, while code that runs earlier
 * would meet the old hand or views without a set-up.
 */
namespace Workbench;

/// <summary>The game screen without a controller, at the person's first action, with the hand that a scene asks for.</summary>
public sealed class HandStage : Component
{
    private int[] _designs = [];
    private Action<HandStage>? _then;

    public ViewControllersManager Views { get; private set; } = null!;
    public GameModel Game { get; private set; } = null!;
    public PlayerCardsPanel Hand => Views.PlayerCardsPanel;
    /// <summary>
    /// Reads the player's present list at each call, since Deal replaces that list as a whole.
    /// </summary>
    public IReadOnlyList<CardID> Cards => Game.Players[0].cardInHand;

    /// <param name="hero">The person's; he plays against Medusa.</param>
    /// <param name="designs">The cards of his hand, by their places in the deck.</param>
    public static HandStage Build(PlayerCharacterType hero, int[] designs, Action<HandStage>? then = null)
    {
        var game =
            GameplayScene.NewGame(GameScenes.ReadSetUp($"{EnumsLogic.GetPlayerCharacterTypeAsHeroNameString(hero)},Medusa,Sarpedon,1"));
        var views = GameplayScene.BuildViews(game)!;
        // The fields are filled in the initialiser, because FirstFrame depends on all four.
        return SceneObject.New<HandStage>("Hand Stage", null, stage =>
        {
            stage.Game = game;
            stage.Views = views;
            stage._designs = designs;
            stage._then = then;
        });
    }

    /// <summary>The rules' own choice of cards is marked, and a click on one of them lays it at the left.</summary>
    public void LetCardsBePlayed()
    {
        // Asks the rules once. The handlers below keep this list, so it does not follow later
        // changes of the game.
        var expected = Game.GenerateExpectedActionsList(0);
        List<CardID> playable =
        [
            .. expected.OfType<StartFightWithCardEAD>().SelectMany(fight => fight.Cards),
            .. expected.OfType<StartSchemeWithCardEAD>().SelectMany(scheme => scheme.CardsToPlay),
        ];
        Hand.SetCardsAvailableState(playable, CardViewSelection.CardViewState.AVAILABLE_TO_SELECT);
        // A card outside the list is refused by setting the out value to false.
        Hand.RequestPlayCard += (CardContainer slot, out bool setAsPlayed) => setAsPlayed = playable.Contains(slot.CardView.CardID);
        Hand.OnCardSuccessfullyPlayedByClick += slot => Hand.SetCardPositionToLeft(slot, true);
        Hand.OnCardSuccessfullyPlayedByReleasing += slot =>
            Hand.AnimateCardToCenterAndLeft(slot, PlayerCardsPanel.AnimationCardScale.PlayedCard);
    }

    protected override void FirstFrame()
    {
        // The model needs the board that the views have loaded, so the game is created here and
        // not in Build.
        Game.CreateGame(Views.BoardController.GetBoardModel());
        Game.StartGame();
        var run = new GameRun(Game, [new RandomPlayer(1), new RandomPlayer(2)]);
        // Steps through whatever comes before the person's first action, for both sides, and stops
        // before that action is answered.
        while (Game.GetFirstExpected() is not StartActionEAD { OwnerPlayerId: 0 })
            run.Step();
        // The hand is exchanged before the views are set up, so that they show the new cards from
        // the start.
        Deal();
        GameplayHelper.CreateGameplayHelperInstance(new GameplayHelper(Game, Views));
        Views.Setup(Game);
        Views.UpperMenuPanel.Refresh();
        Views.PlayersPanelController.Refresh();
        Hand.RefreshForPlayer(0, true);
        // Comes last, as the callbacks move cards and open windows that must be set up by now.
        _then?.Invoke(this);
    }

    private void Deal()
    {
        var player = Game.Players[0];
        var deck = Game.CardManager.CadrsAsList(0);
        List<CardID> hand = [];
        // Cards already in the hand are left out, so a design that is named twice gives two
        // different cards. First throws if the deck has no further card of that design.
        foreach (var design in _designs)
            hand.Add(deck.Except(hand).First(card => card.IndexAtDeck == design));
        player.cardInHand = hand;
        // Whatever is not in the hand goes to the draw pile, in the order of the deck, so the two
        // share no card.
        player.Deck.CardsOnDrawPile = [.. deck.Except(hand)];
        // The expected actions may have been worked out for the old hand; without this,
        // LetCardsBePlayed could mark cards that are gone.
        Game.invalidateCachedExpectedActionList();
    }
}
