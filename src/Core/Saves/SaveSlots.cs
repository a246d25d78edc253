using System.Security.Cryptography;
using System.Text;
using Orvane.Logic.ObjectCore;

namespace Core;

/// <summary>
/// Saved games, one a slot, and the index file with a record for each. A game is written before its record: when the program
/// ends between the two, the record no longer fits the game's file and is made again from the game.
/// </summary>
internal sealed class SaveSlots(SavedGamesManager_core games, string indexFile, params string[] gameFiles)
{
    /// <summary>Stands in a record before the mark of a game that this version can't read.</summary>
    private const string Unread = "unread ";

    private readonly SlotFile?[] _known = new SlotFile?[gameFiles.Length];
    private SavedGameData_core[]? _records;

    public IReadOnlyList<SavedGameData_core> Records => Opened;

    /// <summary>The games that were there and could not be read.</summary>
    public List<SavedGameTrouble> Troubles { get; } = [];

    private SavedGameData_core[] Opened => _records ??= ReadRecords();

    /// <summary>Another window may have changed the files since they were last looked at.</summary>
    public void LookAgain() => _records = null;

    /// <summary>The slot looks free, but its file belongs to another version of the game, which will look for it there.</summary>
    public bool IsOfOtherVersion(int slot) => IsOfOtherVersion(Opened[slot]);

    /// <summary>What another version has saved in the slot is kept beside it.</summary>
    /// <returns>False when it is still in the way.</returns>
    public bool MakeRoom(int slot)
    {
        if (!IsOfOtherVersion(slot))
            return true;
        DataFiles.SetAside(GetPath(slot), "A new game needs its place.", "other version");
        Note(FileFinding.OtherVersion, DataFiles.GetAside(GetPath(slot)));
        return !File.Exists(GetPath(slot));
    }

    public Task<bool> Save(int slot, string text, GameModelBase_core game)
    {
        var now = GlobalConsts_core.NowTimeInMilliseconds;
        var opened = Opened[slot].LastOpenedDate;
        Opened[slot] = MakeRecord(slot, game, text, now, opened < 0 ? now : opened);
        var saved = SaveDataHandler_core.SaveStringToFile(text, GetPath(slot));
        _known[slot] = SlotFile.Written(GetPath(slot), Opened[slot].Content, saved);
        WriteRecords(Opened);
        return saved;
    }

    /// <summary>This window has read exactly this game from the slot, or given it to be saved there.</summary>
    public bool IsKnown(int slot, string text, [NotNullWhen(true)] out Task<bool>? saved)
    {
        saved = _known[slot]?.Saved;
        return saved is not null && _known[slot]!.Mark == GetMark(text)
            && (!saved.IsCompleted || saved.Result && File.Exists(GetPath(slot)));
    }

    /// <summary>Another window has saved its own game there since this one last read or wrote it.</summary>
    public bool IsChangedElsewhere(int slot) => _known[slot]?.IsChangedSince(GetPath(slot)) ?? false;

    /// <summary>The game in the slot holds all of this one, which therefore needs no place of its own.</summary>
    public bool HasGoneOnFrom(int slot, GameModelBase_core game) =>
        game is GameModel_core mine && Read(slot, out _) is GameModel_core saved && saved.HasGoneOnFrom(mine);

    /// <summary>None for a free slot. One whose game is damaged is free from now on; one that another program holds stays taken.</summary>
    public GameModelBase_core? Load(int slot)
    {
        if (slot < 0 || slot >= gameFiles.Length || Opened[slot].IsEmpty)
            return null;
        var known = SlotFile.Read(GetPath(slot), GetMark(SaveDataHandler_core.LoadStringFromFile(GetPath(slot))));
        var game = Read(slot, out var finding);
        if (game is not null)
        {
            _known[slot] = known;
            Opened[slot].LastOpenedDate = GlobalConsts_core.NowTimeInMilliseconds;
        }
        else if (finding == FileFinding.OtherVersion)
            LookAgain();
        else if (finding != FileFinding.Locked)
            Delete(slot);
        return game;
    }

    /// <summary>The game as it stands in its file; empty for a free slot.</summary>
    public string LoadText(int slot) =>
        slot < 0 || slot >= gameFiles.Length || Opened[slot].IsEmpty ? "" : SaveDataHandler_core.LoadStringFromFile(GetPath(slot));

    /// <summary>Frees the slot.</summary>
    /// <param name="withFile">Else the game's file stays until the next game takes its place, and another version may find it.</param>
    public void Delete(int slot, bool withFile = false)
    {
        // Also of a file that is to go: one that another program holds stays, and is free all the same.
        var record = games.CreateNewSavedGameData();
        record.Content = GetMark(SaveDataHandler_core.LoadStringFromFile(GetPath(slot)));
        Opened[slot] = record;
        WriteRecords(Opened);
        if (withFile)
            DataFiles.Delete(GetPath(slot));
    }

    private static bool IsOfOtherVersion(SavedGameData_core record) => record.Content.StartsWith(Unread, StringComparison.Ordinal);

    private static string GetMark(string text) =>
        text == "" ? "" : Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(text)).AsSpan(0, 8));

    private string GetPath(int slot) => SaveDataHandler_core.GetPathForFile(gameFiles[slot]);

    private GameModelBase_core? Read(int slot, out FileFinding finding)
    {
        var game = SaveDataHandler_core.LoadSerializedObject<GameModelBase_core>(GetPath(slot), games.TryReadGame, out finding);
        NoteTrouble(slot, finding);
        return game;
    }

    private void NoteTrouble(int slot, FileFinding finding)
    {
        if (finding == FileFinding.Damaged)
            Note(finding, DataFiles.GetAside(GetPath(slot)));
        else if (finding == FileFinding.Locked)
            Note(finding, GetPath(slot));
    }

    private void Note(FileFinding finding, string file)
    {
        var trouble = new SavedGameTrouble(finding, file);
        if (!Troubles.Contains(trouble))
            Troubles.Add(trouble);
    }

    private SavedGameData_core[] ReadRecords()
    {
        var index = SaveDataHandler_core.LoadSerializedObject<SavedGamesIndex>(SaveDataHandler_core.GetPathForFile(indexFile),
            (byte[] data, [NotNullWhen(true)] out SavedGamesIndex? read, [NotNullWhen(false)] out string? fault) =>
                StateReader.TryRead(data, games.TypesOfRecords, out read, out fault));
        var records = new SavedGameData_core[gameFiles.Length];
        var hasNews = false;
        for (var slot = 0; slot < records.Length; slot++)
        {
            var record = index?.Games.ElementAtOrDefault(slot) ?? games.CreateNewSavedGameData();
            var text = SaveDataHandler_core.LoadStringFromFile(GetPath(slot), out var finding);
            NoteTrouble(slot, finding);
            records[slot] = finding == FileFinding.Locked || Fits(record, text) ? record : RenewRecord(slot, text);
            if (!IsOfOtherVersion(records[slot]) || records[slot].Content == record.Content)
                continue;
            Note(FileFinding.OtherVersion, GetPath(slot));
            hasNews = true;
        }

        if (hasNews) // so that it is told only once
            WriteRecords(records);
        return records;
    }

    /// <summary>A record may also fit a game that another version has saved, and that can't go on in this one.</summary>
    private bool Fits(SavedGameData_core record, string text) =>
        GetMark(text) == record.Content && (record.IsEmpty || record.IsFinished || games.GetGameModelFromString(text) is not null);

    private SavedGameData_core RenewRecord(int slot, string text)
    {
        if (Read(slot, out var finding) is not { } game)
        {
            var record = games.CreateNewSavedGameData();
            record.Content = finding == FileFinding.OtherVersion ? Unread + GetMark(text) : "";
            return record;
        }

        EngineLog.Write(LogKind.Note, $"The game in \"{gameFiles[slot]}\" is newer than its record, which is made again.");
        var saved = new DateTimeOffset(File.GetLastWriteTimeUtc(GetPath(slot))).ToUnixTimeMilliseconds();
        return MakeRecord(slot, game, text, saved, saved);
    }

    private SavedGameData_core MakeRecord(int slot, GameModelBase_core game, string text, long saved, long opened)
    {
        var record = games.CreateNewSavedGameData();
        record.GameModelJsonFileName = gameFiles[slot];
        record.Content = GetMark(text);
        record.LastSavedDate = saved;
        record.LastOpenedDate = opened;
        games.FillSavedGameDataForModel(record, game);
        return record;
    }

    private void WriteRecords(IReadOnlyList<SavedGameData_core> records) =>
        SaveDataHandler_core.SerializeToFile(StateWriter.Write(new SavedGamesIndex(records), games.TypesOfRecords),
            SaveDataHandler_core.GetPathForFile(indexFile));
}

/// <summary>A saved game that could not be opened.</summary>
/// <param name="Finding">Locked, damaged or of another version.</param>
/// <param name="File">Where it lies now.</param>
public sealed record SavedGameTrouble(FileFinding Finding, string File);

/// <summary>What an index file holds.</summary>
internal sealed class SavedGamesIndex(IReadOnlyList<SavedGameData_core> games) : IDescribed
{
    public IReadOnlyList<SavedGameData_core> Games { get; private set; } = games;

    public void Describe(StateFields f) => Games = f.List(nameof(Games), Games);
}
