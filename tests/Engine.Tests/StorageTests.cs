/*
 * Checks what the engine keeps in files and what it fetches: preferences, data files, content and
 * web answers. Tests that touch the disk work in a temporary folder made for the test, to which
 * they point Prefs, App or DataFiles. EngineHost.Reset plays the end of a program, and a further
 * Prefs.Open the next start, so a value read after both has been through the disk. Writes go on
 * beside the frames, which is why some tests wait in real time and others step a counted number of
 * frames.
 */
using System.Runtime.CompilerServices;

namespace Engine.Tests;

public sealed class StorageTests : EngineTest
{
    private readonly string _folder = Directory.CreateTempSubdirectory("engine-test-").FullName;

    /// <summary>
    /// The base class cleans up first: ending the engine can still write waiting preferences, and
    /// these need the folder.
    /// </summary>
    public override void Dispose()
    {
        base.Dispose();
        Directory.Delete(_folder, true);
    }

    private string FileOf(string name) => Path.Combine(_folder, name);

    [Fact]
    public void Preferences_outlive_the_program_and_keep_their_kind()
    {
        Prefs.Open(_folder);
        Prefs.Set("number", 7);
        Prefs.Set("fraction", 0.1f);
        Prefs.Set("text", "Łódź \"1\"");
        // No Flush comes before this, so the reset itself has to write the waiting changes.
        EngineHost.Reset();

        Prefs.Open(_folder);
        Assert.Equal((7, 0.1f, "Łódź \"1\""), (Prefs.GetInt("number"), Prefs.GetFloat("fraction"), Prefs.GetText("text")));
        // A value of another kind is not converted: the caller's fallback comes back, here 5 and
        // "none".
        Assert.Equal((5, "none"), (Prefs.GetInt("text", 5), Prefs.GetText("number", "none")));
        Prefs.Delete("number");
        Assert.False(Prefs.Has("number"));
    }

    [Fact]
    public void A_reset_removes_the_passing_data_folder_and_never_one_that_was_given()
    {
        // Read before a folder is given, this is the engine's own temporary one. It has to go
        // although DataFolder points elsewhere by the time of the reset.
        var passing = App.DataFolder;
        App.DataFolder = _folder;
        EngineHost.Reset();
        Assert.Equal((false, true), (Directory.Exists(passing), Directory.Exists(_folder)));
    }

    [Fact]
    public void Preferences_are_written_after_a_quiet_second()
    {
        Prefs.Open(_folder);
        Prefs.Set("a", 1);
        // At 60 frames a second 50 frames are 0.83 s, too early for a write. The 12 below make it
        // 1.03 s.
        EngineHost.Step(50);
        Assert.False(File.Exists(FileOf("preferences.json")));
        EngineHost.Step(12);
        // The file may appear some time after the step has returned, so this waits in real time,
        // up to a minute.
        Assert.True(SpinWait.SpinUntil(() => File.Exists(FileOf("preferences.json")), 60_000));
    }

    [Fact]
    public void Two_programs_that_share_their_preferences_keep_what_either_has_changed()
    {
        Prefs.Open(_folder);
        Prefs.Set("volume", 1);
        Prefs.Set("wins", 5);
        Prefs.Flush();
        // Plays the second program: it loads volume 1 and wins 5 from the same folder and saves
        // its own changes behind the back of Prefs.
        var other = new PrefsFile(_folder);
        var otherValues = other.Load();
        other.Save([values => values["language"] = "Polish", Win], otherValues);

        Prefs.Set("volume", 2);
        // A change is handed over as a function, so that it can be run again on what the file
        // holds by then. The other program has made 6 of 5 wins, and this makes 7. Saving the
        // number from memory would give 6 and lose a win.
        Prefs.Change(Win);
        EngineHost.Reset();
        Prefs.Open(_folder);
        Assert.Equal((2, "Polish", 7), (Prefs.GetInt("volume"), Prefs.GetText("language"), Prefs.GetInt("wins")));

        static void Win(Dictionary<string, object> values) => values["wins"] = (int)values["wins"] + 1;
    }

    [Fact]
    public async Task Files_that_other_programs_hold_for_a_moment_lose_nothing()
    {
        var files = (string[])[FileOf("preferences.json"), FileOf("game")];
        using var ended = new CancellationTokenSource();
        // Opens the two files without sharing on another thread, so saves and reads below keep
        // running into a locked file and have to try again.
        var scanner = Task.Run(() => HoldAtRandom(files, ended.Token));
        Prefs.Open(_folder);
        for (var i = 0; i < 100; i++)
        {
            Prefs.Set("last", i);
            Prefs.Flush();
            Assert.True(await DataFiles.Write(files[1], [(byte)i]));
            Assert.Equal((byte)i, DataFiles.Read(files[1])?[0]);
        }

        // The scanner has to end before the last reading, and awaiting it also brings out any
        // exception that it died of.
        ended.Cancel();
        await scanner;
        EngineHost.Reset();
        Prefs.Open(_folder);
        Assert.Equal(99, Prefs.GetInt("last"));
    }

    [Fact]
    public async Task What_is_in_the_way_for_a_moment_does_not_stop_a_save()
    {
        var file = FileOf("game");
        // A folder of the same name makes the write impossible. It is still there for 100 ms after
        // the write has begun, so the save succeeds only if it keeps trying.
        Directory.CreateDirectory(file);
        var saved = DataFiles.Write(file, [1]);
        await Task.Delay(100);
        Directory.Delete(file);
        Assert.True(await saved);
    }

    [Fact]
    public void A_half_written_file_is_set_aside_for_the_last_good_copy()
    {
        ExpectFault("is set aside");
        Prefs.Open(_folder);
        Prefs.Set("a", 1);
        // Two saves are needed: this one writes 1, and the reset writes 2 and leaves the 1 as the
        // last good copy.
        Prefs.Flush();
        Prefs.Set("a", 2);
        EngineHost.Reset();
        var text = File.ReadAllText(FileOf("preferences.json"));
        File.WriteAllText(FileOf("preferences.json"), text[..(text.Length / 2)]);

        var warnings = 0;
        // Counts from after the damage, so that the one warning is that of the opening below.
        EngineLog.Written += (_, _, _) => warnings++;
        Prefs.Open(_folder);
        Assert.Equal(1, Prefs.GetInt("a"));
        Assert.Equal(1, warnings);
        Assert.True(File.Exists(FileOf("preferences.damaged.json")));
        // The name is handed out once: the second call, evaluated after the first, gets null.
        Assert.Equal((FileOf("preferences.damaged.json"), null), (Prefs.TakeUnreadFile(), Prefs.TakeUnreadFile()));
    }

    [Fact]
    public void Preferences_that_could_not_be_written_are_written_later_without_a_new_change()
    {
        ExpectFault("can't be");
        Prefs.Open(_folder);
        Directory.CreateDirectory(FileOf("preferences.json"));
        Prefs.Set("a", 1);
        // The failed save must keep the change waiting, because the second TrySave gets no new Set
        // to write.
        Assert.False(Prefs.TrySave());
        Directory.Delete(FileOf("preferences.json"));
        Assert.True(Prefs.TrySave());
        Prefs.Open(_folder);
        Assert.Equal(1, Prefs.GetInt("a"));
    }

    [Fact]
    public void An_atlas_is_not_loaded_again_while_one_of_its_sprites_is_seen()
    {
        var seen = Resources.Sprite("controls", "disc");
        Assert.NotNull(seen);
        Resources.TrimUnused();
        // Using the sprite here also keeps it reachable during the tidying. The same object coming
        // back shows that nothing was loaded anew.
        Assert.Same(seen, Resources.Sprite("controls", "disc"));
    }

    [Fact]
    public void What_was_in_use_at_one_tidying_may_go_at_the_next()
    {
        var picture = SeeOnce();
        Resources.TrimUnused();
        Assert.False(picture.IsAlive);

        // Without inlining, the strong reference ends with this method's frame. In the caller it
        // could live on and keep the texture from being collected.
        [MethodImpl(MethodImplOptions.NoInlining)]
        static WeakReference SeeOnce()
        {
            var seen = Resources.Sprite("controls", "disc")!.Texture;
            Resources.TrimUnused();
            // Holds the texture through the first tidying, so that it counts as in use there and
            // can go at the second.
            GC.KeepAlive(seen);
            return new WeakReference(seen);
        }
    }

    [Fact]
    public void Files_outside_the_content_folder_are_not_there()
    {
        ExpectFault("it is missing", "\"torn\" can't be loaded");
        App.ContentFolder = Directory.CreateDirectory(FileOf("content")).FullName;
        // Lies beside the content folder and really exists, so a null for a path that climbs out
        // means refusal and not a missing file.
        File.WriteAllText(FileOf("secret.txt"), "secret");
        File.WriteAllText(FileOf("content/It's here.txt"), "open");
        File.WriteAllText(FileOf("content/torn.json"), "{ \"a\": ");
        var lines = new List<string>();
        EngineLog.Written += (_, line, _) => lines.Add(line);

        Assert.Equal("open", Resources.Text("It's here"));
        foreach (var path in new[] { "../secret", FileOf("secret"), "a/../../secret", "", "./secret", "secret\0", "a:b" })
            Assert.Null(Resources.Text(path));
        // The refused paths may have logged lines of their own. From here on, asking twice for the
        // same broken file must log one line.
        lines.Clear();
        Assert.Null(Resources.Data<List<int>>("torn"));
        Assert.Null(Resources.Data<List<int>>("torn"));
        Assert.Single(lines);
    }

    [Fact]
    public void Web_answers_come_in_the_next_frame_and_errors_are_told()
    {
        // Answers in place of the network. Joining the fields gives "(b, 2)&(a, 1)", which shows
        // that they keep the order in which they were passed.
        Web.Handler = request =>
            request.Url.EndsWith("bad") ? new WebAnswer(404, "no") : new WebAnswer(200, string.Join('&', request.Fields));
        var good = Web.Post("https://example.org/a", [("b", "2"), ("a", "1")]);
        var bad = Web.Get("https://example.org/bad");
        var local = Web.Get("file:///etc/hosts");
        Assert.False(good.IsDone);
        EngineHost.Step();
        Assert.Equal((200, "(b, 2)&(a, 1)", null), (good.Status, good.Text, good.Error));
        Assert.Contains("404", bad.Error);
        Assert.True(local.IsDone && local.Error is not null);
        Assert.False(App.OpenAddress("file:///etc/hosts"));
    }

    /// <summary>
    /// Runs until cancelled and holds one file at a time for 0 to 19 ms. A file that does not exist
    /// yet is skipped, and one that is busy or has just vanished is left for the next round.
    /// </summary>
    private static void HoldAtRandom(string[] files, CancellationToken ended)
    {
        var chance = new Random(1);
        while (!ended.IsCancellationRequested)
        {
            var file = files[chance.Next(files.Length)];
            if (!File.Exists(file))
                continue;
            try
            {
                using var held = new FileStream(file, FileMode.Open, FileAccess.Read, FileShare.None);
                Thread.Sleep(chance.Next(20));
            }
            catch (IOException)
            {
                // The game was quicker.
            }
        }
    }
}
