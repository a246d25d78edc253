/*
 * Tests how SavedGamesManager keeps games on disk: saving, opening and deleting them, windows that
 * share the files, damaged data, and games of another version. A manager stands for a running
 * window, so RestartProgram replaces _games with a new one that has to learn everything from the
 * files. Files are changed directly through Overwrite, ChangeFormat and ChangeFields, which is why
 * pending writes have to be finished first, with DataFiles.Wait or SaveAllBytesArrayFromBuffer.
 * Games are compared by the text of their state, their records by name and map.
 */
using System.Security.Cryptography;
using System.Text;

namespace Client.Tests.Saves;

public sealed class SavedGameTests : ClientFixture
{
    /// <summary>
    /// The number of bytes of a SHA-256 hash that end a saved file as its checksum; the marks in
    /// the index are made of as many.
    /// </summary>
    private const int ChecksumSize = 8;

    private static readonly ContentFolder Content = ContentFolder.Find();
    /// <summary>
    /// The file of slot 0, and the index with the records that the menu shows.
    /// </summary>
    private static readonly string Save = "SAVE_00.gam", Index = "savedGamesData.meta";

    private readonly GameModel _game = Start(MapType.Soho, "First");
    private SavedGamesManager _games = new();

    [Fact]
    public async Task Whoever_saves_learns_when_it_has_failed()
    {
        ExpectFault("can't be saved");
        Assert.True(await _games.SaveLocalGameModel(_game));
        // The first save has made SAVE_00.gam a file, so no folder can exist below it and the next
        // write has to fail.
        App.DataFolder = Path.Combine(App.DataFolder, Save, "below a file");
        Assert.False(await _games.SaveLocalGameModel(_game));
        DataFiles.Wait();
    }

    [Fact]
    public async Task A_save_that_fails_leaves_no_half_written_file()
    {
        ExpectFault("can't be saved");
        // A folder stands where the file should go, so the write can't be completed. The list of
        // files beside it then shows whether anything temporary was left.
        var inTheWay = Directory.CreateDirectory(Path.Combine(App.DataFolder, "blocked", "game"));
        Assert.False(await DataFiles.Write(inTheWay.FullName, [1, 2, 3]));
        Assert.Empty(inTheWay.Parent!.GetFiles());
    }

    [Fact]
    public void Autosave_keeps_the_game_with_what_the_menu_tells_of_it()
    {
        SavedGamesManager_core.Instance = _games;
        GameDataManager_core.MakeAutoSave(); // no game is open
        Assert.False(_games.IsAnyLocalGameSaved);

        // Autosave takes the current game; before this line there is none, and nothing was saved.
        _game.SetThisInstanceAsCurrent();
        Assert.True(GameDataManager_core.MakeAutoSaveSync());
        Assert.True(File.Exists(PathOf(Save)));
        RestartProgram();
        var record = Assert.IsType<SavedGameData>(_games.GetLastLocalSavedGameData());
        Assert.Equal(("First", MapType.Soho, false), (record.SaveName, record.SaveMap, record.IsFinished));
        Assert.InRange(GlobalConsts_core.GetTimeSpan(record.LastSavedDate).TotalSeconds, 0, 60);
        Assert.Equal(StateText.Of(_game), StateText.Of(_games.GetLastLocalSavedGameModel()!));
        // Opening the saved game has made its slot the current one, so a later save goes to slot 0
        // again.
        Assert.Equal(0, _games.CurrentOpenedGameId);
    }

    [Fact]
    public void New_game_takes_the_place_of_the_old_one_and_a_deleted_one_stays_away()
    {
        _games.SaveLocalGameModel(_game);
        // Forgets the opened slot, so the next save counts as a new game and not as a further
        // state of the first.
        _games.ResetCurrentOpenedId();
        _games.SaveLocalGameModel(Start(MapType.Zovevu, "Second"));
        RestartProgram();
        Assert.Equal("Second", _games.GetLastLocalSavedGameData()?.SaveName);
        // Deletion goes by the name of the file. "Second" is the name of the game, so nothing is
        // deleted and the answer is false.
        Assert.False(_games.DeleteLocalSavedGame(_games.GetLastLocalSavedGameData()!.SaveName));
        Assert.True(_games.IsAnyLocalGameToContinue);
        Assert.True(_games.DeleteLocalSavedGame(Save));
        RestartProgram();
        Assert.False(_games.IsAnyLocalGameSaved);
        Assert.Null(_games.GetLastLocalSavedGameModel());
    }

    /// <summary>Each window has a manager of its own, and all share the files.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task Older_window_leaves_the_game_of_the_newer_one_alone(bool beginsNewGame)
    {
        await _games.SaveLocalGameModel(_game);
        DataFiles.Wait();
        // Both managers open the same slot before either saves, so the older one does not know
        // what the newer one writes afterwards.
        SavedGamesManager older = new(), newer = new();
        var left = (GameModel)older.GetLastLocalSavedGameModel()!;
        Assert.NotNull(newer.GetLastLocalSavedGameModel());
        if (beginsNewGame)
            newer.ResetCurrentOpenedId();
        var played = Start(MapType.Zovevu, "Newer");
        await newer.SaveLocalGameModel(played);

        // The answer is true although nothing is written: the game is as it was when opened, and
        // writing it would replace the newer window's game.
        Assert.True(await older.SaveLocalGameModel(left)); // nothing has been played there

        Assert.False(older.TakeMovedAside());
        RestartProgram();
        Assert.Equal([0], _games.UnfinishedLocalGames);
        Assert.Equal(StateText.Of(played), StateText.Of(_games.GetLastLocalSavedGameModel()!));

        var playedToo = Start(MapType.Yukon, "Older");
        // This time there is something new to keep, so the game goes to another slot and the newer
        // window's game stays in its place.
        await older.SaveLocalGameModel(playedToo);

        Assert.True(older.TakeMovedAside());
        RestartProgram();
        // The list is not sorted here, so its order is tested as well: the game saved last comes
        // first.
        Assert.Equal(["Older", "Newer"], _games.UnfinishedLocalGames.Select(slot => _games.GetLocalSavedGameData(slot).SaveName));
        Assert.Equal("Newer", _games.GameInTheWay?.SaveName);
        await older.SaveLocalGameModel(_game); // it has a place of its own now
        Assert.False(older.TakeMovedAside());
    }

    [Fact]
    public async Task Each_of_three_windows_that_play_on_keeps_its_game()
    {
        await _games.SaveLocalGameModel(_game);
        DataFiles.Wait();
        // All three open slot 0 before any of them saves, so the later two find the place taken by
        // another window's game.
        var windows = Enumerable.Range(1, 3).Select(number => (Name: $"Window {number}", Games: new SavedGamesManager())).ToList();
        Assert.All(windows, window => Assert.NotNull(window.Games.GetLastLocalSavedGameModel()));
        foreach (var (name, games) in windows)
            await games.SaveLocalGameModel(Start(MapType.Yukon, name));

        RestartProgram();
        Assert.Equal(windows.Select(window => window.Name),
            _games.UnfinishedLocalGames.Select(slot => _games.GetLocalSavedGameData(slot).SaveName).Order());
    }

    [Fact]
    public async Task Who_gives_up_a_game_whose_place_another_window_has_taken_leaves_that_one_alone()
    {
        await _games.SaveLocalGameModel(_game);
        DataFiles.Wait();
        SavedGamesManager older = new(), newer = new();
        Assert.NotNull(older.GetLastLocalSavedGameModel());
        await newer.SaveLocalGameModel(Start(MapType.Zovevu, "Newer"));

        // The slot that this window has opened now holds the newer window's game, so giving up its
        // own must not delete that file.
        older.DeleteCurrentOpenedGame();

        RestartProgram();
        Assert.Equal("Newer", _games.GetLastLocalSavedGameData()?.SaveName);
        Assert.NotNull(_games.GetLastLocalSavedGameModel());
    }

    [Fact]
    public void A_game_that_is_given_up_is_gone_for_every_version()
    {
        _games.SaveLocalGameModel(_game);
        _games.DeleteCurrentOpenedGame();
        // Without the index a new manager has to go by the game files, so a file left behind would
        // bring the game back.
        Overwrite(Index, null); // as for a version that can't read it
        RestartProgram();
        Assert.False(_games.IsAnyLocalGameSaved);
        Assert.Null(_games.TakeTrouble());
        Assert.Empty(GameFiles);
    }

    [Fact]
    public async Task A_game_that_moves_aside_takes_the_place_of_another_versions_game_before_that_of_an_own_one()
    {
        ExpectFault("is set aside");
        await _games.SaveLocalGameModel(_game);
        DataFiles.Wait();
        foreach (var name in (string[])["Window 1", "Window 2", "Window 3", "Window 4"])
        {
            var window = new SavedGamesManager();
            // The window has to open slot 0 before _games writes over it, or its own save would
            // not need to move aside.
            Assert.NotNull(window.GetLocalSavedGameModel(0));
            await _games.SaveLocalGameModel(Start(MapType.Soho, $"Before {name}"));
            await window.SaveLocalGameModel(Start(MapType.Yukon, name));
            // GameFiles is sorted by name, so the slot number can serve as its index. The games of
            // windows 1 and 3 become unreadable for this version as soon as they are saved.
            if (name is "Window 1" or "Window 3")
                ChangeFormat(GameFiles[window.CurrentOpenedGameId], by: 1);
        }

        RestartProgram();
        // Window 4 must not push out the readable game of window 2. The three games listed and the
        // two of another version make the five files, so nothing is lost.
        Assert.Equal(["Before Window 4", "Window 2", "Window 4"],
            _games.UnfinishedLocalGames.Select(slot => _games.GetLocalSavedGameData(slot).SaveName).Order());
        Assert.Equal(5, GameFiles.Length);
    }

    /// <summary>The last steps before a question are saved with its answer, so a window that is left alone has some, too.</summary>
    [Fact]
    public async Task Older_window_writes_nothing_that_the_newer_one_has_played_as_well()
    {
        await _games.SaveLocalGameModel(_game);
        DataFiles.Wait();
        SavedGamesManager older = new(), newer = new();
        var left = (GameModel)older.GetLastLocalSavedGameModel()!;
        var played = (GameModel)newer.GetLastLocalSavedGameModel()!;
        // With the same seed the ten answers are also the first ten of the thirty below, so the
        // older window has nothing that the newer one lacks.
        Play(left, seed: 1, answers: 10);
        Play(played, seed: 1, answers: 30);
        await newer.SaveLocalGameModel(played);
        Assert.True(await older.SaveLocalGameModel(left));
        RestartProgram();
        Assert.Equal([0], _games.UnfinishedLocalGames);
        Assert.Equal(StateText.Of(played), StateText.Of(_games.GetLastLocalSavedGameModel()!));

        // Another seed leads the game elsewhere, so it is now worth a place of its own and there
        // are two unfinished games.
        Play(left, seed: 2, answers: 30);
        await older.SaveLocalGameModel(left);
        RestartProgram();
        Assert.Equal(2, _games.UnfinishedLocalGames.Length);

        static void Play(GameModel game, int seed, int answers)
        {
            var player = new RandomPlayer(seed);
            // One player answers for both sides, so a single row of random numbers decides the
            // game and the seed repeats it.
            var run = new GameRun(game, [player, player]);
            for (var i = 0; i < answers; i++)
                run.Step();
        }
    }

    [Fact]
    public async Task A_game_whose_save_has_failed_is_saved_again()
    {
        ExpectFault("can't be saved");
        var whole = App.DataFolder;
        await _games.SaveLocalGameModel(_game);
        var next = Start(MapType.Zovevu, "Next");
        App.DataFolder = Path.Combine(whole, Save, "below a file");
        Assert.False(await _games.SaveLocalGameModel(next));
        App.DataFolder = whole;

        // The same unchanged game is handed over again. It must not count as saved already,
        // because the first attempt has written nothing.
        Assert.True(await _games.SaveLocalGameModel(next));

        RestartProgram();
        Assert.Equal("Next", _games.GetLastLocalSavedGameData()?.SaveName);
    }

    [Fact]
    public void Online_game_is_kept_beside_the_local_one()
    {
        _games.SaveLocalGameModel(_game);
        // The online game goes to SAVE_MULTI.gam, so it takes no slot and leaves the last local
        // game as it is.
        _games.SaveMultiGameModel(Start(MapType.Yukon, "Online"));
        RestartProgram();
        Assert.Equal("First", _games.GetLastLocalSavedGameData()?.SaveName);
        Assert.True(File.Exists(PathOf("SAVE_MULTI.gam")));
    }

    [Fact]
    public async Task The_game_saved_last_is_read_without_being_opened()
    {
        Assert.Equal("", _games.GetLastLocalOrMultiSavedGameModelString());
        await _games.SaveMultiGameModel(Start(MapType.Yukon, "Online"));
        // Slots are counted from 0, so the maximum itself is one too many and the save is refused;
        // the online game stays the last one saved.
        Assert.False(await _games.SaveLocalGameModelOnSlot(_game, SavedGamesManager_core.MaxSavedGamesCount));
        Assert.Equal("Online", _games.GetLastLocalOrMultiSavedGameData()?.SaveName);

        await _games.SaveLocalGameModelOnSlot(_game, 0);
        RestartProgram();
        Assert.Equal(_games.GetStringFromGameModel(_game), _games.GetLastLocalOrMultiSavedGameModelString());
        // Reading the game as text opens no slot, unlike GetLastLocalSavedGameModel, so the
        // current id stays at -1.
        Assert.Equal(-1, _games.CurrentOpenedGameId);
    }

    [Theory]
    [InlineData("")]
    [InlineData("This is no saved data.")]
    [InlineData(null)] // missing
    public void Damaged_index_is_made_again_from_the_game(string? content)
    {
        // A missing index is simply made anew; one that is there but can't be read is reported and
        // set aside as well.
        if (content is not null)
            ExpectFault("is set aside");
        _games.SaveLocalGameModel(_game);
        Overwrite(Index, content is null ? null : Encoding.UTF8.GetBytes(content));
        RestartProgram();
        Assert.Equal("First", _games.GetLastLocalSavedGameData()?.SaveName);
        Assert.NotNull(_games.GetLastLocalSavedGameModel());
    }

    [Fact]
    public void Record_is_made_again_when_the_program_ended_before_it_was_written()
    {
        _games.SaveLocalGameModel(_game);
        // Writes are buffered, so the index has to reach the disk before it can be read here.
        SaveDataHandler_core.SaveAllBytesArrayFromBuffer();
        var older = File.ReadAllBytes(PathOf(Index));
        _games.SaveLocalGameModel(Start(MapType.Zovevu, "Second"));
        // The disk now has the second game beside an index that still tells of the first, as after
        // an end between the two writes. The game file has to win.
        Overwrite(Index, older);
        RestartProgram();
        var record = Assert.IsType<SavedGameData>(_games.GetLastLocalSavedGameData());
        Assert.Equal(("Second", MapType.Zovevu), (record.SaveName, record.SaveMap));
    }

    [Fact]
    public void Damaged_games_count_as_missing_and_are_kept_aside()
    {
        ExpectFault("is set aside");
        _games.SaveLocalGameModel(_game);
        SaveDataHandler_core.SaveAllBytesArrayFromBuffer();
        var whole = File.ReadAllBytes(PathOf(Save));
        var chance = new Random(5);
        // Measured around the whole loop, since damaged data could claim huge lengths. The limit
        // below allows fifty times the size of the file for a round.
        var memory = GC.GetTotalAllocatedBytes();
        for (var i = 0; i < 60; i++)
        {
            // Three kinds of damage take turns, twenty rounds each: a file cut short, noise in
            // valid Base64, and a file with one letter changed.
            byte[] damaged = (i % 3) switch
            {
                0 => whole[..chance.Next(1, whole.Length)],
                1 => Encoding.UTF8.GetBytes(Convert.ToBase64String(Noise(chance, 3000))),
                _ => Changed(whole, chance),
            };
            Overwrite(Save, damaged);
            RestartProgram();
            Assert.Null(_games.GetLastLocalSavedGameModel());
            Assert.False(_games.IsAnyLocalGameSaved);
            // The file named by the trouble has to hold the damaged bytes unchanged, so the data
            // is kept and not just dropped.
            Assert.Equal(damaged, File.ReadAllBytes(_games.TakeTrouble()!.File));
        }

        Assert.InRange(GC.GetTotalAllocatedBytes() - memory, 0, 60 * 50 * whole.Length);
        _games.SaveLocalGameModel(_game);
        Assert.True(_games.IsAnyLocalGameSaved);
    }

    [Fact]
    public void Games_of_another_version_are_told_once_and_stay_for_the_version_that_can_read_them()
    {
        // In the second round a game of another version already has a place, and the new game has
        // to leave it alone.
        foreach (var name in (ReadOnlySpan<string>)["First", "Second"])
        {
            _games.SaveLocalGameModel(Start(MapType.Soho, name));
            DataFiles.Wait();
            var file = PathOf(_games.GetLastLocalSavedGameData()!.GameModelJsonFileName);
            ChangeFormat(file, by: 1);
            RestartProgram();
            Assert.False(_games.IsAnyLocalGameSaved);
            // The items are evaluated from left to right, so the first call gets the trouble and
            // the second finds nothing left to tell.
            Assert.Equal((new SavedGameTrouble(FileFinding.OtherVersion, file), null), (_games.TakeTrouble(), _games.TakeTrouble()));
            RestartProgram();
            Assert.False(_games.IsAnyLocalGameSaved);
            Assert.Null(_games.TakeTrouble());
        }

        _games.SaveLocalGameModel(_game);
        _games.ResetCurrentOpenedId();
        _games.SaveLocalGameModel(Start(MapType.Soho, "Own")); // in place of the one before
        DataFiles.Wait();
        // Two files of another version and one of this one: "Own" has replaced the readable game
        // and neither of the others.
        Assert.Equal(3, GameFiles.Length);

        // Undoes the earlier change of the two files that come first by name, and their games are
        // listed again.
        ChangeFormat(GameFiles[0], by: -1);
        ChangeFormat(GameFiles[1], by: -1);
        RestartProgram();
        Assert.Equal(["First", "Own", "Second"],
            _games.UnfinishedLocalGames.Select(slot => _games.GetLocalSavedGameData(slot).SaveName).Order());
    }

    [Fact]
    public void A_game_with_other_fields_is_one_of_another_version_though_its_record_can_be_read()
    {
        ExpectFault("another version");
        _games.SaveLocalGameModel(_game);
        // Changes the mark in the index along with the game, so the record still fits the file and
        // only the game's fields differ.
        ChangeFields(Save);
        RestartProgram();
        Assert.False(_games.IsAnyLocalGameUnfinished);
        Assert.Equal(new SavedGameTrouble(FileFinding.OtherVersion, PathOf(Save)), _games.TakeTrouble());

        _games.SaveLocalGameModel(Start(MapType.Soho, "Own"));
        // The second call turns the same bit back, which makes "First" readable again; it could
        // not be if "Own" had been written over it.
        ChangeFields(Save);
        RestartProgram();
        Assert.Equal(["First", "Own"], _games.UnfinishedLocalGames.Select(slot => _games.GetLocalSavedGameData(slot).SaveName).Order());
    }

    [Fact]
    public async Task A_new_game_finds_room_when_every_place_has_a_game_of_another_version()
    {
        ExpectFault("is set aside");
        var kept = new List<string>();
        // Six games follow one another, each made unreadable after its save, so that places run
        // out and older files have to be set aside.
        for (var i = 0; i < 6; i++)
        {
            Assert.True(await _games.SaveLocalGameModel(Start(MapType.Soho, $"Game {i}")));
            var file = PathOf(_games.GetLastLocalSavedGameData()!.GameModelJsonFileName);
            ChangeFormat(file, by: 1);
            kept.Add(File.ReadAllText(file));
            RestartProgram();
        }

        // Contents are compared and not names, because a file that is set aside gets another one.
        Assert.Equal(kept.Order(), GameFiles.Select(File.ReadAllText).Order());
    }

    [Fact]
    public void A_game_that_another_program_holds_keeps_its_slot()
    {
        ExpectFault("can't be read");
        _games.SaveLocalGameModel(_game);
        DataFiles.Wait();
        // FileShare.None keeps others from opening the file until the block ends. A held file is
        // not a damaged one, so its slot stays taken and the game can be read afterwards.
        using (new FileStream(PathOf(Save), FileMode.Open, FileAccess.Read, FileShare.None))
        {
            Assert.Null(_games.GetLastLocalSavedGameModel());
            Assert.Equal(new SavedGameTrouble(FileFinding.Locked, PathOf(Save)), _games.TakeTrouble());
            RestartProgram();
            Assert.True(_games.IsAnyLocalGameSaved);
        }

        Assert.Equal(StateText.Of(_game), StateText.Of(_games.GetLastLocalSavedGameModel()!));
    }

    [Fact]
    public void Game_as_text_comes_back_and_other_texts_are_none()
    {
        ExpectFault("saved data");
        var text = _games.GetStringFromGameModel(_game);
        // The text is made again from the game that was read, so equal texts show that nothing was
        // lost on the way.
        Assert.Equal(text, _games.GetStringFromGameModel(_games.GetGameModelFromString(text)!));
        Assert.Null(_games.GetGameModelFromString(""));
        Assert.Null(_games.GetGameModelFromString("?"));
        Assert.Null(_games.GetGameModelFromString(text[..^8]));
    }

    /// <summary>
    /// Read from the folder at every use and sorted by name. The pattern takes in whatever begins
    /// with SAVE_, beyond the files of the slots.
    /// </summary>
    private static string[] GameFiles => [.. Directory.GetFiles(App.DataFolder, "SAVE_*.gam").Order()];

    /// <summary>The fourth byte counts the versions of the format.</summary>
    private static void ChangeFormat(string file, int by)
    {
        var data = Convert.FromBase64String(File.ReadAllText(file));
        // A change by 1 and a later one by -1 give back the very same file. The checksum at the
        // end is left as it was, unlike in ChangeFields.
        data[3] = (byte)(data[3] + by);
        File.WriteAllText(file, Convert.ToBase64String(data));
    }

    /// <summary>Data ends with a number made of its fields' names, and a checksum. The second time all is as before.</summary>
    private static void ChangeFields(string file)
    {
        // A write that is still pending would replace the changed files afterwards.
        DataFiles.Wait();
        var old = File.ReadAllText(PathOf(file));
        var game = Convert.FromBase64String(old)[..^ChecksumSize];
        // With the checksum cut off, the second byte from the end lies in the number made of the
        // field names. Flipping one bit changes it, and flipping it again restores it.
        game[^2] ^= 1;
        // Sealed with a new checksum, the file counts as whole, so nothing but the other fields
        // can be the reason to refuse it.
        var changed = Seal(game);
        File.WriteAllText(PathOf(file), changed);

        // Latin-1 turns every byte into one char and back, so the binary index can be searched as
        // text. The old and the new mark have sixteen letters each, so nothing in it moves.
        var index = Encoding.Latin1.GetString(Convert.FromBase64String(File.ReadAllText(PathOf(Index)))[..^ChecksumSize]);
        File.WriteAllText(PathOf(Index), Seal(Encoding.Latin1.GetBytes(index.Replace(MarkOf(old), MarkOf(changed)))));

        static string Seal(byte[] data) => Convert.ToBase64String([.. data, .. SHA256.HashData(data)[..ChecksumSize]]);
        static string MarkOf(string text) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(text))[..ChecksumSize]);
    }

    /// <summary>
    /// The seed is fixed, so games on the same map begin alike and differ by name; two human
    /// players leave the questions open.
    /// </summary>
    private static GameModel Start(MapType map, string name)
    {
        var setUp = new NewGameData
        {
            GameName = name,
            MapType = map,
            Seed = 1,
            PlayersData =
            [
                new NewPlayerData("A", PlayerCharacterType.AlicePlayer, PlayerType.Human),
                new NewPlayerData("B", PlayerCharacterType.BeowulfPlayer, PlayerType.Human)
            ],
        };
        var game = new GameModel(setUp, new StandardDeckLoader(Content));
        game.CreateGame(new BoardReader(Content).Load(map).GetBoardModel());
        game.StartGame();
        return game;
    }

    private static string PathOf(string file) => SaveDataHandler_core.GetPathForFile(file);

    /// <summary>What was saved is read anew.</summary>
    private void RestartProgram() => _games = new SavedGamesManager();

    private static void Overwrite(string file, byte[]? content)
    {
        // Whatever is still buffered has to be written first, or it would later replace the
        // content put here. Null stands for a missing file and deletes it.
        SaveDataHandler_core.SaveAllBytesArrayFromBuffer();
        if (content is null)
            File.Delete(PathOf(file));
        else
            File.WriteAllBytes(PathOf(file), content);
    }

    private static byte[] Noise(Random chance, int length)
    {
        var noise = new byte[length];
        chance.NextBytes(noise);
        return noise;
    }

    /// <summary>One letter is another one.</summary>
    private static byte[] Changed(byte[] whole, Random chance)
    {
        var changed = (byte[])whole.Clone();
        // Leaves out the last four letters, where Base64 may have its padding.
        var place = chance.Next(whole.Length - 4);
        // An A becomes a B and anything else an A, so the result differs from the whole file in
        // every case.
        changed[place] = changed[place] == (byte)'A' ? (byte)'B' : (byte)'A';
        return changed;
    }
}
