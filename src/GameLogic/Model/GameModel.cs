namespace Orvane.Logic;

/// <summary>
/// The complete state of one game, and the object on which every rule runs. The rules of each kind of action stand with the
/// kind under Rules; the files beside this one hold what all of them ask.
/// </summary>
public sealed partial class GameModel : GameModel_core
{
    private Player[]? _players;

    /// <summary>A new game without a board, with the first player drawn.</summary>
    public GameModel(NewGameData newGameData, IDeckLoader deckLoader)
        : base(newGameData)
    {
        MapType = newGameData.MapType;
        var seats = newGameData.GetNewPlayerData();
        CardManager = new CardManager(deckLoader.LoadCardsForPlayersInGame([.. seats.Select(seat => seat.PlayerCharacterType)]));
        base.Players = [.. seats.Select((seat, id) => NewPlayer(id, seat, deckLoader))];
        if (IsTutorialMode || seats.Count == 0)
            return;
        firstTurnOwnerPlayerId = Randomizer.RandomValueInRange(0, seats.Count, 2 * Randomizer.TimeSeed);
        TurnOwnerPlayerId = firstTurnOwnerPlayerId;
    }

    /// <summary>The game that this program is showing. No rule reads it.</summary>
    public static new GameModel? Instance => (GameModel?)GameModelBase_core.Instance;

    /// <inheritdoc cref="GameModel_core.Players"/>
    public new IReadOnlyList<Player> Players => _players ??= [.. base.Players.Cast<Player>()];

    public BoardSkirmora Board { get; private set; } = BoardSkirmora.None;
    public int firstTurnOwnerPlayerId { get; private set; }
    public CardManager CardManager { get; private set; }

    // What is going on right now; none of them otherwise.
    public MovementData? CurrentMovementData { get; set; }
    public FogMovementData? CurrentFogMovementData { get; set; }
    public FightData? CurrentFightInfo { get; set; }
    public SchemeInfo? CurrentSchemeInfo { get; set; }

    public BattleTrackedStats BattleTrackedStats { get; private set; } = new();
    public MapType MapType { get; private set; }

    /// <summary>Whether the game has its board.</summary>
    public bool IsGameInitlialized { get; private set; }

    /// <summary>Gives the game its board and places the heroes.</summary>
    /// <exception cref="GameFaultException">The board is too small for so many players.</exception>
    public void CreateGame(BoardSkirmora board)
    {
        var places = board.GetStartingFields().Count;
        if (!IsTutorialMode && places < Players.Count)
            throw new GameFaultException($"{board.MapName} has starting places for {places} players, not for {Players.Count}.");
        Board = board;
        IsGameInitlialized = true;
        if (IsTutorialMode)
            return;
        foreach (var player in Players)
        {
            var start = board.GetStartingFiieldOfID(player.Id, firstTurnOwnerPlayerId, Players.Count);
            if (start is not null && player.Heroes is [var hero])
                PlaceFighter(hero, [start.Id]);
        }
    }

    /// <summary>Expects the set-up, and after it the first turn. A tutorial brings its own steps.</summary>
    public override void StartGame()
    {
        TurnOwnerPlayerId = LogicConsts_core.ControllerActionPlayerID;
        if (!IsTutorialMode)
            Timeline.AddListOfEAD([new StartGameEAD(TurnOwnerPlayerId), new ConfirmStartMainGameEAD(TurnOwnerPlayerId)]);
    }

    public override GameModel GetCopy()
    {
        var copy = (GameModel)base.GetCopy();
        copy._players = null;
        copy.Board = Board.GetCopy();
        copy.CardManager = CardManager.GetCopy();
        copy.CurrentMovementData = CurrentMovementData?.GetCopy();
        copy.CurrentFogMovementData = CurrentFogMovementData?.GetCopy();
        copy.CurrentFightInfo = CurrentFightInfo?.GetCopy();
        copy.CurrentSchemeInfo = CurrentSchemeInfo?.GetCopy();
        copy.BattleTrackedStats = BattleTrackedStats.GetCopy();
        ((Randomizer)copy.Randomizer).InjectGameModel(copy);
        return copy;
    }

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        MapType = f.Value(nameof(MapType), MapType);
        Board = f.Object(nameof(Board), Board);
        IsGameInitlialized = f.Value(nameof(IsGameInitlialized), IsGameInitlialized);
        firstTurnOwnerPlayerId = f.Value(nameof(firstTurnOwnerPlayerId), firstTurnOwnerPlayerId);
        CardManager = f.Object(nameof(CardManager), CardManager);
        CurrentMovementData = f.Object(nameof(CurrentMovementData), CurrentMovementData);
        CurrentFogMovementData = f.Object(nameof(CurrentFogMovementData), CurrentFogMovementData);
        CurrentFightInfo = f.Object(nameof(CurrentFightInfo), CurrentFightInfo);
        CurrentSchemeInfo = f.Object(nameof(CurrentSchemeInfo), CurrentSchemeInfo);
        BattleTrackedStats = f.Object(nameof(BattleTrackedStats), BattleTrackedStats);
    }

    protected override Randomizer_core InitRandomizer()
    {
        var randomizer = new Randomizer(this);
        if (((NewGameData)GameData).Seed is { } seed)
            randomizer.SetSeed(seed);
        return randomizer;
    }

    protected override ActionSystems_core InitActionSystems() => IsTutorialMode ? ActionKinds.ForTutorials : ActionKinds.ForGames;

    private Player NewPlayer(int id, NewPlayerData seat, IDeckLoader deckLoader)
    {
        var player = new Player(id, seat.PlayerType, seat.PlayerName, new Deck_core(CardManager.CadrsAsList(id)), seat.PlayerCharacterType);
        var fighters = deckLoader.LoadFightersForPlayer(seat.PlayerCharacterType, id);
        player.SetFighters([.. fighters.Where(fighter => fighter.Type == FighterType.Hero)],
            [.. fighters.Where(fighter => fighter.Type == FighterType.Sidekick)]);
        foreach (var hero in player.Heroes)
            hero.GetFirstComponentOfType<Skin_core>()!.SkinType = seat.SkinType.ToPacketID();
        if (player.GetFirstComponentOfType<InvisibleManFogComponent>() is { } fog)
        {
            var tokens = Enumerable.Range(0, LogicConst.FogTokenCount).Select(token => new Fog(token, -1, id));
            fog.FogFields = fog.FogFieldsAtStartOfTurn = [.. tokens];
        }

        return player;
    }
}
