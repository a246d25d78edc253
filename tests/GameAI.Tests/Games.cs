/*
 * Builds games from the real content and brings them into the positions that tests need. Start
 * sets up and starts a game, and AtFirstAction looks for a seed with which player 0 begins, then
 * plays at random up to his first action. SetHand and PlaceBeside change a running game directly
 * instead of by a player's move, so they finish by invalidating its cached list of expected
 * actions. RunUntil moves a game on with one decider in all seats.
 */
namespace GameAI.Tests;

/// <summary>Games with the real decks and boards, and positions in them.</summary>
internal static class Games
{
    public static readonly ContentFolder Content = ContentFolder.Find();
    public static readonly IReadOnlyList<PlayerCharacterType> Heroes = EnumsLogic.GetAllPlayerCharacterTypes();

    /// <summary>
    /// Static fields are initialised from top to bottom, so this has to stay below Content.
    /// </summary>
    private static readonly StandardDeckLoader Decks = new(Content);

    public static GameModel Start(
        IEnumerable<PlayerCharacterType> heroes, MapType map, int seed, PlayerType strength = PlayerType.AIEasy, IDeckLoader? decks = null)
    {
        var setUp = new NewGameData
        {
            MapType = map,
            Seed = seed,
            PlayersData = [.. heroes.Select(hero => new NewPlayerData($"{hero}", hero, strength))],
        };
        var game = new GameModel(setUp, decks ?? Decks);
        game.CreateGame(new BoardReader(Content).Load(map).GetBoardModel());
        game.StartGame();
        return game;
    }

    /// <summary>At the first action of player 0, a hard one.</summary>
    public static GameModel AtFirstAction(
        PlayerCharacterType hero, PlayerCharacterType enemy, MapType map = MapType.Sarpedon, params PlayerCharacterType[] partners)
    {
        // The seeds are tried lazily and in order, so no further game is built once one suits.
        // First throws when none of the fifty does.
        var game = Enumerable.Range(1, 50).Select(seed => Start([hero, enemy, .. partners], map, seed, PlayerType.AIHard))
            .First(game => game.firstTurnOwnerPlayerId == 0);
        RunUntil(game, () => game.GetFirstExpected() is StartActionEAD);
        return game;
    }

    /// <summary>
    /// The condition is tested before each step, so a game that already meets it is not moved.
    /// </summary>
    public static void RunUntil(GameModel game, Func<bool> isThere, IDecider? decider = null)
    {
        decider ??= new RandomPlayer(1);
        var run = new GameRun(game, [.. game.Players.Select(_ => decider)]);
        while (!isThere())
            run.Step();
    }

    /// <summary>The player's hand goes unseen under his draw pile, and he takes these cards from it.</summary>
    public static void SetHand(GameModel game, int playerId, params string[] titles)
    {
        var player = game.Players[playerId];
        // The old hand goes to the front of the list, which is the bottom of the pile; the last
        // element is the top.
        List<CardID> pile = [.. player.cardInHand, .. player.Deck.CardsOnDrawPile];
        player.cardInHand = [];
        foreach (var title in titles)
        {
            // A card leaves the pile once taken, so a title given twice takes two copies. First
            // throws when hand and draw pile hold no further copy.
            var card = pile.First(card => game.CardManager.GetCardWithIdOrNULL(card)!.Name == title);
            pile.Remove(card);
            player.AddCardToStack(CardHolderType.Hand, card);
        }

        player.Deck.CardsOnDrawPile = pile;
        pile.ForEach(card => game.CardManager.UnSeenCard(card, playerId));
        game.invalidateCachedExpectedActionList();
    }

    public static void PlaceBeside(GameModel game, Fighter fighter, Fighter other)
    {
        // The fighter leaves the board first, so that the space he stood on counts as free.
        game.PlaceFighter(fighter, []);
        var zone = game.Board.GetFieldsOfType(game.Board.Fields[other.PlacesOnBoard[0]]);
        // False sorts before true, so an occupied neighbour in the zone is chosen only when no
        // free one is there.
        var space = game.GetNeighboursOf(other.PlacesOnBoard[0]).OrderBy(field => field.IsOccupied).First(zone.Contains);
        // Whoever stands on the chosen space moves to the last free one of the board.
        if (game.GetFighterOfId(space.fighterId) is { } inTheWay)
            game.PlaceFighter(inTheWay, [game.Board.Fields.Last(field => !field.IsOccupied).Id]);
        game.PlaceFighter(fighter, [space.Id]);
        game.invalidateCachedExpectedActionList();
    }

    /// <summary>The first search for the move of whoever is asked.</summary>
    public static AIAlghoritmerSkirmora Search(GameModel game)
    {
        var searches = new List<AIAlghoritmerSkirmora>();
        // A failed search is reported here by its fault, before the list is read.
        Assert.Null(new AIAlghoritmerFasada(game) { Searched = searches.Add }.ComputeMove(game.GetFirstExpectedOwnerId()).Fault);
        return searches[0];
    }
}
