namespace Core;

/// <summary>
/// The saved games: local ones in slots, and the online game in progress. The program's own class says how its games become
/// data and what their records tell.
/// </summary>
public abstract class SavedGamesManager_core
{
    public const int MaxSavedGamesCount = 1;

    /// <summary>Places for games that several open windows have played on, each in its own way. No new game takes them.</summary>
    private const int PlacesOfOtherWindows = 3;

    private const int AllPlaces = MaxSavedGamesCount + PlacesOfOtherWindows;

    private readonly SaveSlots _local;
    private readonly SaveSlots _online;
    private bool _wasMovedAside;

    protected SavedGamesManager_core()
    {
        _local = new SaveSlots(this, "savedGamesData.meta", [.. Enumerable.Range(0, AllPlaces).Select(GetLocalSavedGameFileName)]);
        _online = new SaveSlots(this, "savedMultiGamesData.meta", "SAVE_MULTI.gam");
    }

    /// <summary>The program sets it at its start.</summary>
    public static SavedGamesManager_core Instance { get; set; } = null!;

    /// <summary>The slot of the local game that is being played; -1 for none.</summary>
    public int CurrentOpenedGameId { get; private set; } = -1;

    public bool IsAnyLocalGameSaved => _local.Records.Any(record => !record.IsEmpty);

    public bool IsAnyLocalGameToContinue => GetLastLocalSavedGameData() is not null;

    public bool IsAnyLocalGameUnfinished => UnfinishedLocalGames.Length > 0;

    /// <summary>Their slots, the one saved last first. There are several only when several windows, or versions, have played on.</summary>
    public int[] UnfinishedLocalGames =>
        [.. SlotsInUse().Where(slot => !_local.Records[slot].IsFinished).OrderByDescending(slot => _local.Records[slot].LastSavedDate)];

    /// <summary>The unfinished game whose place a new one takes.</summary>
    public SavedGameData_core? GameInTheWay =>
        GetFreeLocalSlotId() < 0 && _local.Records[GetOldestLocalSlotId()] is { IsFinished: false } game ? game : null;

    internal DescribedTypes TypesOfRecords => field ??= new([(64, typeof(SavedGamesIndex)), (65, CreateNewSavedGameData().GetType())]);

    /// <summary>Those with a game of another version come last: a new game takes them only when there is no other place.</summary>
    private IEnumerable<int> Places => Enumerable.Range(0, AllPlaces).OrderBy(_local.IsOfOtherVersion);

    private bool IsOnlineGameNewest => _online.Records[0].LastSavedDate > (GetLastLocalSavedGameData()?.LastSavedDate ?? 0);

    /// <summary>A local game that could not be opened, each once; none when all went well.</summary>
    public SavedGameTrouble? TakeTrouble()
    {
        var trouble = _local.Troubles.FirstOrDefault();
        _local.Troubles.Remove(trouble!);
        return trouble;
    }

    public static string GetLocalSavedGameFileName(int slot) => $"SAVE_{slot:00}.gam";

    public void ResetCurrentOpenedId() => CurrentOpenedGameId = -1;

    /// <summary>Looks at the disk again: other windows save games, too.</summary>
    public void LookAgain() => _local.LookAgain();

    /// <summary>
    /// Tells once that another window has played on the same game, so that the one in this window now has a place of its own.
    /// </summary>
    public bool TakeMovedAside()
    {
        var wasMoved = _wasMovedAside;
        _wasMovedAside = false;
        return wasMoved;
    }

    /// <summary>
    /// Saves into the slot of the game that is being played; a new game takes a free slot, else that of the oldest one.
    /// Who has played nothing new writes nothing, and what another window has saved there since then stays.
    /// </summary>
    /// <returns>Whether the game is on the disk, once that is known.</returns>
    public Task<bool> SaveLocalGameModel(GameModelBase_core game)
    {
        if (CurrentOpenedGameId < 0)
            return SaveLocalGameModelOnFreeSlot(game);
        var text = GetStringFromGameModel(game);
        if (_local.IsKnown(CurrentOpenedGameId, text, out var saved))
            return saved;
        if (_local.IsChangedElsewhere(CurrentOpenedGameId))
        {
            if (_local.HasGoneOnFrom(CurrentOpenedGameId, game))
                return Task.FromResult(true);
            MoveAside();
        }

        return SaveLocal(CurrentOpenedGameId, text, game);
    }

    /// <summary>The slot becomes the one that is being played.</summary>
    public Task<bool> SaveLocalGameModelOnSlot(GameModelBase_core game, int slot)
    {
        DebugLogger_core.LogInfo($"SaveLocalGameModelOnSlot: {slot}");
        if (!IsSlot(slot))
            return Task.FromResult(false);
        CurrentOpenedGameId = slot;
        return SaveLocal(slot, GetStringFromGameModel(game), game);
    }

    public Task<bool> SaveLocalGameModelOnFreeSlot(GameModelBase_core game)
    {
        var slot = GetFreeLocalSlotId();
        DebugLogger_core.LogInfo($"SaveLocalGameModelOnFreeSlot: {slot}");
        return slot < 0 ? SaveLocalGameModelOnOldestSlot(game) : SaveLocalGameModelOnSlot(game, slot);
    }

    public Task<bool> SaveLocalGameModelOnOldestSlot(GameModelBase_core game)
    {
        DebugLogger_core.LogInfo("Save campaign model on oldest slot");
        return SaveLocalGameModelOnSlot(game, GetOldestLocalSlotId());
    }

    /// <summary>The game itself is the server's, so this copy takes the place of any other.</summary>
    public Task<bool> SaveMultiGameModel(GameModelBase_core? game) =>
        game is null ? Task.FromResult(true) : _online.Save(0, GetStringFromGameModel(game), game);

    /// <summary>Opens a saved game; none when there is none that can be read.</summary>
    public GameModelBase_core? GetLocalSavedGameModel(int slot)
    {
        var game = _local.Load(slot);
        if (game is not null)
            CurrentOpenedGameId = slot;
        return game;
    }

    public GameModelBase_core? GetLastLocalSavedGameModel()
    {
        var slot = GetLastLocalSavedGameSlotId();
        DebugLogger_core.LogInfo($"last save index: {slot}");
        return GetLocalSavedGameModel(slot);
    }

    public SavedGameData_core GetLocalSavedGameData(int slot) => _local.Records[slot];

    public SavedGameData_core? GetLastLocalSavedGameData() => _local.Records.ElementAtOrDefault(GetLastLocalSavedGameSlotId());

    /// <summary>-1 when all are taken.</summary>
    public int GetFreeLocalSlotId() => Places.Take(MaxSavedGamesCount).Except(SlotsInUse()).FirstOrDefault(-1);

    /// <summary>-1 when no game is saved.</summary>
    public int GetOldestLocalSlotId() => SlotsInUse().Where(IsSlot).OrderBy(slot => _local.Records[slot].LastSavedDate).FirstOrDefault(-1);

    /// <summary>-1 when no game is saved.</summary>
    public int GetLastLocalSavedGameSlotId() =>
        SlotsInUse().OrderByDescending(slot => _local.Records[slot].LastSavedDate).FirstOrDefault(-1);

    /// <summary>-1 when no slot holds that file.</summary>
    public int GetIdOfLocalFile(string fileName) =>
        SlotsInUse().FirstOrDefault(slot => _local.Records[slot].GameModelJsonFileName == fileName, -1);

    public SavedGameData_core? GetLastLocalOrMultiSavedGameData() => IsOnlineGameNewest ? _online.Records[0] : GetLastLocalSavedGameData();

    /// <summary>The game saved last, local or online, as it stands in its file; empty when there is none.</summary>
    public string GetAutosavedLocalOrMultiGameModelStringFromFile() =>
        IsOnlineGameNewest ? _online.LoadText(0) : _local.LoadText(GetLastLocalSavedGameSlotId());

    /// <summary>It does not become the game that is being played.</summary>
    public GameModelBase_core? GetLastLocalOrMultiSavedGameModel() =>
        GetGameModelFromString(GetAutosavedLocalOrMultiGameModelStringFromFile());

    /// <summary>Empty also when the file holds no game that can be read.</summary>
    public string GetLastLocalOrMultiSavedGameModelString() =>
        GetLastLocalOrMultiSavedGameModel() is { } game ? GetStringFromGameModel(game) : "";

    /// <summary>The slot does not become the one that is being played.</summary>
    public string GetLocalSavedGameModelStringFromFile(int slot) => _local.LoadText(slot);

    /// <summary>For a game that is given up: no version can continue it. What another window has saved in its place stays.</summary>
    public void DeleteCurrentOpenedGame()
    {
        // Its last save may still be on its way to the disk.
        SaveDataHandler_core.SaveAllBytesArrayFromBuffer();
        if (CurrentOpenedGameId >= 0 && !_local.IsChangedElsewhere(CurrentOpenedGameId))
            _local.Delete(CurrentOpenedGameId, withFile: true);
        ResetCurrentOpenedId();
    }

    /// <summary>Frees the slot of that file; false when there is none.</summary>
    public bool DeleteLocalSavedGame(string fileName)
    {
        var slot = GetIdOfLocalFile(fileName);
        if (slot >= 0)
            _local.Delete(slot);
        return slot >= 0;
    }

    /// <summary>A game as one line of text, for files and for other devices.</summary>
    public string GetStringFromGameModel(GameModelBase_core game) => SaveDataHandler_core.SerializeToString(WriteGame(game));

    /// <summary>None for a text that is no game.</summary>
    public GameModelBase_core? GetGameModelFromString(string text) =>
        SaveDataHandler_core.DeserializeFromString<GameModelBase_core>(text, TryReadGame);

    protected abstract byte[] WriteGame(GameModelBase_core game);

    protected internal abstract bool TryReadGame(byte[] data, [NotNullWhen(true)] out GameModelBase_core? game,
        [NotNullWhen(false)] out string? fault);

    protected internal abstract SavedGameData_core CreateNewSavedGameData();

    protected internal abstract void FillSavedGameDataForModel(SavedGameData_core record, GameModelBase_core game);

    private Task<bool> SaveLocal(int slot, string text, GameModelBase_core game) =>
        _local.MakeRoom(slot) ? _local.Save(slot, text, game) : Task.FromResult(false);

    private bool IsSlot(int slot) => Places.Take(MaxSavedGamesCount).Contains(slot);

    /// <summary>
    /// The game that is being played goes on in a free place, else in that of another version's game, which is set aside, and only when
    /// there is none in that of the oldest game.
    /// </summary>
    private void MoveAside()
    {
        LookAgain();
        CurrentOpenedGameId = Places.Skip(MaxSavedGamesCount).MinBy(slot => (
            _local.Records[slot] is { IsEmpty: false, IsFinished: false } game ? game.LastSavedDate : -1, _local.IsOfOtherVersion(slot)));
        _wasMovedAside = true;
    }

    private IEnumerable<int> SlotsInUse() => Enumerable.Range(0, AllPlaces).Where(slot => !_local.Records[slot].IsEmpty);
}
