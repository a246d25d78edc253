namespace Orvane.Logic.ObjectCore;

/// <summary>
/// The whole state of one game as far as the engine knows it, and the road by which every action enters the game.
/// The game derives its own model from it and adds board, cards, fighters and rules.
/// </summary>
public abstract partial class GameModel_core : GameModelBase_core
{
    private List<TimelineElement_core>? _lastDone;

    /// <summary>Players, random source and kinds are made by the game's own versions of the steps below.</summary>
    protected GameModel_core(NewGameData_core newGameData)
        : base(newGameData)
    {
        GameData = newGameData.GetCopy();
        TutorialData = newGameData.TutorialData?.GetCopy();
        Randomizer = InitRandomizer();
        ActionSystems = InitActionSystems();
    }

    public int TurnOwnerPlayerId { get; set; }

    /// <summary>A player's id is his place in this list.</summary>
    public IReadOnlyList<Player_core> Players { get; protected set; } = [];
    public Timeline_core Timeline { get; private set; } = new();
    public Randomizer_core Randomizer { get; protected set; }

    /// <summary>Present when the game was set up as a tutorial; copies of a game are none.</summary>
    public TutorialData_core? TutorialData { get; private set; }
    public int CurrentRoundNumber { get; set; }

    /// <summary>What the game was made from. Nobody changes it, so copies share it.</summary>
    public NewGameData_core GameData { get; private set; }
    public GameModelSafetyLevel_core SafetyLevel { get; private set; } = GameModelSafetyLevel_core.Normal;

    /// <summary>All kinds of actions that this game knows.</summary>
    protected ActionSystems_core ActionSystems { get; private set; }

    public bool IsTutorialMode => TutorialData?.TutorialMode == TutorialMode.Enabled;
    public bool WasGameSetupAsTutorial => TutorialData is not null;

    /// <summary>The last manual step with the automatic ones that followed it, oldest first.</summary>
    public IReadOnlyList<TimelineElement_core> AllLastDoneTimelineElements => _lastDone ??= Timeline.GetAllLastDoneTimelineElements();

    public void SetSafetyLevel(GameModelSafetyLevel_core safetyLevel) => SafetyLevel = safetyLevel;

    public PlayerType GetPlayerType(int playerId)
    {
        foreach (var player in Players)
        {
            if (player.Id == playerId)
                return player.PlayerType;
        }

        return PlayerType.Invalid;
    }

    /// <summary>The declared members that are contained in a combination of flags, in ascending order.</summary>
    public static IEnumerable<T> GetFlags<T>(T value) where T : struct, Enum => Enum.GetValues<T>().Where(member => value.HasFlag(member));

    /// <summary>Queues the first expected actions.</summary>
    public virtual void StartGame()
    {
    }

    /// <summary>Makes a game that was read from saved data ready for play.</summary>
    public virtual void InitializeAfterLoadFromSave()
    {
        _choices = [];
        invalidateCachedExpectedActionList();
        SafetyLevel = GameModelSafetyLevel_core.Normal;
        ActionSystems = InitActionSystems();
    }

    /// <summary>Puts the steps of a tutorial in front of all else that is expected. Other games take none.</summary>
    public void FeedTimelineWithPreparedTimeline(IReadOnlyList<ExpectedActionData_core> steps)
    {
        if (!IsTutorialMode)
            return;
        Timeline.AddListOfEAD(steps);
        invalidateCachedExpectedActionList();
    }

    public void UpdateTutorialData(short arc, short chapter) =>
        TutorialData = new TutorialData_core { Arc = arc, Chapter = chapter, TutorialMode = TutorialMode.Enabled };

    public int getTurnOwnerPlayerIndex()
    {
        for (var i = 0; i < Players.Count; i++)
        {
            if (Players[i].Id == TurnOwnerPlayerId)
                return i;
        }

        return -1;
    }

    public virtual ActionStatus_core moveTurnOwnerPlayerIdToNextPlayerOnPlayersList()
    {
        var index = getTurnOwnerPlayerIndex();
        if (index < 0)
            return ActionStatus_core.TurnOwnerPlayerDoNotExist;
        TurnOwnerPlayerId = Players[(index + 1) % Players.Count].Id;
        return ActionStatus_core.Ok;
    }

    /// <summary>Whether this is the same game, in which all that was done there has been done, too.</summary>
    public bool HasGoneOnFrom(GameModel_core earlier) =>
        Randomizer.TimeSeed == earlier.Randomizer.TimeSeed && StateText.Of(GameData) == StateText.Of(earlier.GameData)
        && Timeline.DoneActions.Count >= earlier.Timeline.DoneActions.Count
        && earlier.Timeline.DoneActions.Zip(Timeline.DoneActions).All(steps => StateText.Of(steps.First) == StateText.Of(steps.Second));

    /// <summary>A copy that plays on exactly like this game. Override it to copy what the derived class holds.</summary>
    public override GameModel_core GetCopy()
    {
        var copy = (GameModel_core)MemberwiseClone();
        copy._choices = [];
        copy._choicesOwner = LogicConsts_core.InvalidId;
        copy._lastDone = null;
        copy.Timeline = Timeline.GetCopy();
        var players = new Player_core[Players.Count];
        for (var i = 0; i < players.Length; i++)
            players[i] = Players[i].GetCopy();
        copy.Players = players;
        copy.Randomizer = Randomizer.GetCopy();
        copy.SafetyLevel = GameModelSafetyLevel_core.Normal;
        if (TutorialData is not null)
        {
            copy.TutorialData = null;
            copy.ActionSystems = copy.InitActionSystems();
        }

        return copy;
    }

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        TurnOwnerPlayerId = f.Value(nameof(TurnOwnerPlayerId), TurnOwnerPlayerId);
        Players = f.List(nameof(Players), Players);
        Timeline = f.Object(nameof(Timeline), Timeline);
        Randomizer = f.Object(nameof(Randomizer), Randomizer);
        TutorialData = f.Object(nameof(TutorialData), TutorialData);
        CurrentRoundNumber = f.Value(nameof(CurrentRoundNumber), CurrentRoundNumber);
        GameData = f.Object(nameof(GameData), GameData);
    }

    protected virtual Randomizer_core InitRandomizer() => new();

    /// <summary>The kinds of this game; tutorials know more of them.</summary>
    protected abstract ActionSystems_core InitActionSystems();
}
