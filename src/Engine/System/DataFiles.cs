namespace Engine;

/// <summary>
/// Files of the data folder. Each is replaced as a whole, on another thread and in the order of the calls:
/// a crash at any moment leaves the old or the new one, however many programs share the folder.
/// </summary>
public static class DataFiles
{
    private const string Unfinished = ".new";

    private static readonly TimeSpan LongestWriting = TimeSpan.FromMinutes(10);
    private static readonly Lock Gate = new();
    private static Task _writing = Task.CompletedTask;

    /// <param name="file">Its path.</param>
    /// <param name="content">All of it.</param>
    /// <param name="old">Where the file that was there is kept; none lets it go.</param>
    /// <returns>False, once it is known, when the file could not be written; the old one is still there then.</returns>
    public static Task<bool> Write(string file, byte[] content, string? old = null) => Later(() => Replace(file, content, old));

    /// <summary>Adds lines to a file. One that would grow too large loses its older half. A failure is not told.</summary>
    public static void Append(string file, byte[] lines, int mostBytes) => Quietly(() =>
    {
        var info = new FileInfo(file);
        if ((info.Exists ? info.Length : 0) + lines.Length <= mostBytes)
        {
            File.AppendAllBytes(file, lines);
            return;
        }

        byte[] all = [.. info.Exists ? File.ReadAllBytes(file) : [], .. lines];
        var newer = all.AsSpan(all.Length - mostBytes / 2);
        File.WriteAllBytes(file, newer[(newer.IndexOf((byte)'\n') + 1)..]);
    });

    /// <summary>Removes a file, or a folder with all that is in it, if it is there.</summary>
    public static void Delete(string path) => Quietly(() =>
    {
        if (Directory.Exists(path))
            Directory.Delete(path, true);
        else
            File.Delete(path);
    });

    /// <summary>None for a file that is missing or can't be read. One that is larger than it may be is set aside unread.</summary>
    public static byte[]? Read(string file, int mostBytes = int.MaxValue)
    {
        Wait();
        try
        {
            var info = new FileInfo(file);
            if (!info.Exists)
                return null;
            if (info.Length <= mostBytes)
                return File.ReadAllBytes(file);
            SetAside(file, "It is far too large.");
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            EngineLog.Write(LogKind.Error, $"\"{Path.GetFileName(file)}\" can't be read: {e.Message}");
        }

        return null;
    }

    /// <summary>Keeps a file that nobody can read under another name, so that the next one doesn't take its place.</summary>
    public static void SetAside(string file, string fault)
    {
        var aside = Path.ChangeExtension(file, $".damaged{Path.GetExtension(file)}");
        EngineLog.Write(LogKind.Warning, $"\"{Path.GetFileName(file)}\" is set aside as \"{Path.GetFileName(aside)}\": {fault}");
        try { File.Move(file, aside, true); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { EngineLog.Write(LogKind.Error, e.Message); }
    }

    /// <summary>Returns when everything is written.</summary>
    public static void Wait()
    {
        Task writing;
        lock (Gate)
            writing = _writing;
        writing.Wait();
    }

    private static Task<bool> Later(Func<bool> work)
    {
        lock (Gate)
        {
            var done = _writing.ContinueWith(_ => work(), TaskScheduler.Default);
            _writing = done;
            return done;
        }
    }

    private static void Quietly(Action work) => Later(() =>
    {
        try { work(); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { EngineLog.Write(LogKind.Note, e.Message); }
        return true;
    });

    private static bool Replace(string file, byte[] content, string? old)
    {
        var unfinished = $"{file}.{Guid.NewGuid():N}{Unfinished}";
        try
        {
            var folder = Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
            RemoveAbandoned(folder, Path.GetFileName(file));
            using (var stream = File.Create(unfinished))
            {
                stream.Write(content);
                stream.Flush(true);
            }

            if (old is not null && File.Exists(file))
                File.Replace(unfinished, file, old);
            else
                File.Move(unfinished, file, true);
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            EngineLog.Write(LogKind.Error, $"\"{Path.GetFileName(file)}\" can't be saved: {e.Message}");
            GiveUp(unfinished);
            return false;
        }
    }

    /// <summary>Each try has a file of its own, and a full disk must get its room back for the next one.</summary>
    private static void GiveUp(string unfinished)
    {
        try
        {
            if (File.Exists(unfinished))
                File.Delete(unfinished);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            EngineLog.Write(LogKind.Note, e.Message);
        }
    }

    /// <summary>What a killed program has left half written.</summary>
    private static void RemoveAbandoned(DirectoryInfo folder, string name)
    {
        foreach (var file in folder.EnumerateFiles($"{name}.*{Unfinished}"))
            if (DateTime.UtcNow - file.LastWriteTimeUtc > LongestWriting)
                file.Delete();
    }
}
