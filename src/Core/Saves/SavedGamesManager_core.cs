namespace Core;

/// <summary>
/// The saved games: local ones in slots, and the online game in progress. The program's own class says how its games become
/// data and what their records tell.
/// </summary>
public abstract class SavedGamesManager_core
{
    private const int LocalSlots = 1;

    private readonly SaveSlots _local;
    private readonly SaveSlots _online;

    protected SavedGamesManager_core()
    {
        _local = new SaveSlots(this, "savedGamesData.meta", [.. Enumerable.Range(0, LocalSlots).Select(slot => $"SAVE_{slot:00}.gam")]);
        _online = new SaveSlots(this, "savedMultiGamesData.meta", "SAVE_MULTI.gam");
    }

    /// <summary>The program sets it at its start.</summary>
    public static SavedGamesManager_core Instance { get; set; } = null!;

    /// <summary>The slot of the local game that is being played; -1 for none.</summary>
    public int CurrentOpenedGameId { get; private set; } = -1;

    public bool IsAnyLocalGameSaved => _local.Records.Any(record => !record.IsEmpty);

    public bool IsAnyLocalGameFinished => GetLastLocalSavedGameData() is { IsFinished: true };

    internal DescribedTypes TypesOfRecords => field ??= new([(64, typeof(SavedGamesIndex)), (65, createNewSavedGameData().GetType())]);

    public void ResetCurrentOpenedId() => CurrentOpenedGameId = -1;

    /// <summary>Saves into the slot of the game that is being played; a new game takes a free slot, else that of the oldest one.</summary>
    /// <returns>Whether the game is on the disk, once that is known.</returns>
    public Task<bool> SaveLocalGameModel(GameModelBase_core game)
    {
        if (CurrentOpenedGameId < 0)
            CurrentOpenedGameId = GetFreeLocalSlotId() is >= 0 and var free ? free : GetOldestLocalSlotId();
        return _local.Save(CurrentOpenedGameId, game);
    }

    public Task<bool> SaveMultiGameModel(GameModelBase_core? game) => game is null ? Task.FromResult(true) : _online.Save(0, game);

    /// <summary>Opens a saved game; none when there is none that can be read.</summary>
    public GameModelBase_core? GetLocalSavedGameModel(int slot)
    {
        var game = _local.Load(slot);
        if (game is not null)
            CurrentOpenedGameId = slot;
        return game;
    }

    public GameModelBase_core? GetLastLocalSavedGameModel() => GetLocalSavedGameModel(GetLastLocalSavedGameSlotId());

    public SavedGameData_core? GetLastLocalSavedGameData() => _local.Records.ElementAtOrDefault(GetLastLocalSavedGameSlotId());

    /// <summary>-1 when all are taken.</summary>
    public int GetFreeLocalSlotId() => Enumerable.Range(0, LocalSlots).Except(SlotsInUse()).FirstOrDefault(-1);

    /// <summary>-1 when no game is saved.</summary>
    public int GetOldestLocalSlotId() => SlotsInUse().OrderBy(slot => _local.Records[slot].LastSavedDate).FirstOrDefault(-1);

    /// <summary>-1 when no game is saved.</summary>
    public int GetLastLocalSavedGameSlotId() =>
        SlotsInUse().OrderByDescending(slot => _local.Records[slot].LastSavedDate).FirstOrDefault(-1);

    /// <summary>The game saved last, local or online, as it stands in its file; empty when there is none.</summary>
    public string GetLastLocalOrMultiSavedGameModelString()
    {
        var online = _online.Records[0];
        return !online.IsEmpty && online.LastSavedDate > (GetLastLocalSavedGameData()?.LastSavedDate ?? 0)
            ? _online.LoadText(0)
            : _local.LoadText(GetLastLocalSavedGameSlotId());
    }

    /// <summary>The slot does not become the one that is being played.</summary>
    public string GetLocalSavedGameModelStringFromFile(int slot) => _local.LoadText(slot);

    public void DeleteLocalSavedGame(int slot) => _local.Delete(slot);

    /// <summary>A game as one line of text, for files and for other devices.</summary>
    public string GetStringFromGameModel(GameModelBase_core game) => Convert.ToBase64String(WriteGame(game));

    /// <summary>None for a text that is no game.</summary>
    public GameModelBase_core? GetGameModelFromString(string text) =>
        SaveDataHandler_core.DeserializeFromString<GameModelBase_core>(text, TryReadGame);

    protected abstract byte[] WriteGame(GameModelBase_core game);

    protected internal abstract bool TryReadGame(byte[] data, [NotNullWhen(true)] out GameModelBase_core? game,
        [NotNullWhen(false)] out string? fault);

    protected internal abstract SavedGameData_core createNewSavedGameData();

    protected internal abstract void fillSavedGameDataForModel(SavedGameData_core record, GameModelBase_core game);

    private IEnumerable<int> SlotsInUse() => Enumerable.Range(0, LocalSlots).Where(slot => !_local.Records[slot].IsEmpty);
}
