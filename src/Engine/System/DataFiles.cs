using System.Collections.Concurrent;
using System.Diagnostics;

namespace Engine;

/// <summary>
/// What the reading of a file has found. One that is locked is whole, but another program holds it; one of another version is whole, too.
/// </summary>
public enum FileFinding { Whole, Missing, Locked, Damaged, OtherVersion }

/// <summary>
/// Files of the data folder. Each is replaced as a whole, on another thread and in the order of the calls:
/// a crash at any moment leaves the old or the new one, however many programs share the folder.
/// Virus scanners and backups hold files for a moment, so that what fails is tried again for a second.
/// </summary>
public static class DataFiles
{
    private const string Unfinished = ".new";

    private static readonly TimeSpan LongestWriting = TimeSpan.FromMinutes(10), Patience = TimeSpan.FromSeconds(1);
    private static readonly Lock Gate = new();
    private static readonly ConcurrentDictionary<string, string> Asides = [];
    private static Task _writing = Task.CompletedTask;

    /// <param name="file">Its path.</param>
    /// <param name="content">All of it.</param>
    /// <param name="old">Where the file that was there is kept; none lets it go.</param>
    /// <returns>False, once it is known, when the file could not be written; the old one is still there then.</returns>
    public static Task<bool> Write(string file, byte[] content, string? old = null) => Later(() => Replace(file, () => content, old));

    /// <summary>As <see cref="Write"/>, for a file that several programs change: none comes between the reading and the writing.</summary>
    /// <param name="file">Its path.</param>
    /// <param name="renew">Reads the file, and gives its new content. An exception of input leaves the file as it is.</param>
    /// <param name="old">Where the file that was there is kept.</param>
    internal static Task<bool> Change(string file, Func<byte[]> renew, string old) => Later(() =>
    {
        using var alone = Claim(file + ".lock");
        return Replace(file, renew, old);
    });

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
    public static byte[]? Read(string file, int mostBytes = int.MaxValue) => Read(file, out _, mostBytes);

    /// <inheritdoc cref="Read(string, int)"/>
    public static byte[]? Read(string file, out FileFinding finding, int mostBytes = int.MaxValue)
    {
        Wait();
        return ReadNow(file, out finding, mostBytes);
    }

    /// <summary>The same for the writing thread, which can't wait for itself.</summary>
    internal static byte[]? ReadNow(string file, out FileFinding finding, int mostBytes = int.MaxValue)
    {
        try
        {
            finding = FileFinding.Whole;
            if (new FileInfo(file) is { Exists: true } info && info.Length > mostBytes)
            {
                finding = FileFinding.Damaged;
                SetAside(file, "It is far too large.");
                return null;
            }

            return Patiently(() => File.ReadAllBytes(file));
        }
        catch (Exception e) when (e is FileNotFoundException or DirectoryNotFoundException)
        {
            finding = FileFinding.Missing;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            finding = FileFinding.Locked;
            EngineLog.Write(LogKind.Error, $"\"{Path.GetFileName(file)}\" can't be read: {e.Message}");
        }

        return null;
    }

    /// <summary>Keeps a file that can't be read under a name of its own, so that nothing ever takes its place.</summary>
    /// <param name="file">Its path.</param>
    /// <param name="fault">Why it can't be read.</param>
    /// <param name="kind">Stands in the new name.</param>
    public static void SetAside(string file, string fault, string kind = "damaged")
    {
        Asides.TryRemove(file, out _);
        try
        {
            var aside = Patiently(() =>
            {
                var free = FindFreeName(file, kind);
                File.Move(file, free);
                return free;
            });
            Asides[file] = aside;
            EngineLog.Write(LogKind.Warning, $"\"{Path.GetFileName(file)}\" is set aside as \"{Path.GetFileName(aside)}\": {fault}");
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            EngineLog.Write(LogKind.Error, $"\"{Path.GetFileName(file)}\" can't be set aside: {fault} {e.Message}");
        }
    }

    /// <summary>Where a file is kept that was set aside: the last one of that name, and the file itself if it could not be moved.</summary>
    public static string GetAside(string file) => Asides.GetValueOrDefault(file, file);

    /// <summary>Returns when everything is written.</summary>
    public static void Wait()
    {
        Task writing;
        lock (Gate)
            writing = _writing;
        writing.Wait();
    }

    private static string FindFreeName(string file, string kind)
    {
        var free = Path.ChangeExtension(file, $".{kind}{Path.GetExtension(file)}");
        for (var number = 2; File.Exists(free); number++)
            free = Path.ChangeExtension(file, $".{kind} {number}{Path.GetExtension(file)}");
        return free;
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

    private static bool Replace(string file, Func<byte[]> content, string? old)
    {
        var unfinished = $"{file}.{Guid.NewGuid():N}{Unfinished}";
        try
        {
            var folder = Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
            RemoveAbandoned(folder, Path.GetFileName(file));
            using (var stream = File.Create(unfinished))
            {
                stream.Write(content());
                stream.Flush(true);
            }

            Patiently(() =>
            {
                if (old is not null && File.Exists(file))
                    File.Replace(unfinished, file, old);
                else
                    File.Move(unfinished, file, true);
            });
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            EngineLog.Write(LogKind.Error, $"\"{Path.GetFileName(file)}\" can't be saved: {e.Message}");
            GiveUp(unfinished);
            return false;
        }
    }

    /// <summary>Others wait while this is held. Where it can't be had, work goes on without it.</summary>
    private static FileStream? Claim(string file)
    {
        try
        {
            return Patiently(() => new FileStream(file, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            EngineLog.Write(LogKind.Note, e.Message);
            return null;
        }
    }

    private static void Patiently(Action work) => Patiently(() =>
    {
        work();
        return true;
    });

    private static T Patiently<T>(Func<T> work)
    {
        for (var started = Stopwatch.GetTimestamp(); ; Thread.Sleep(10))
        {
            try
            {
                return work();
            }
            catch (Exception e) when (Stopwatch.GetElapsedTime(started) < Patience
                && e is UnauthorizedAccessException or IOException and not (FileNotFoundException or DirectoryNotFoundException))
            {
                // Another program may let go of it soon.
            }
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
