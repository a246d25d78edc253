namespace Core;

/// <summary>What this window knows of the file of a slot. All open windows share the files, and none may undo another's game.</summary>
/// <param name="Mark">Stands for the game that was read or written.</param>
/// <param name="Saved">Whether it is on the disk, once that is known.</param>
/// <param name="Seen">How the file looked then.</param>
internal sealed record SlotFile(string Mark, Task<bool> Saved, Task<FileStamp> Seen)
{
    /// <summary>Call it before the game itself is read: what another window saves in between then counts as a change.</summary>
    public static SlotFile Read(string path, string mark) => new(mark, Task.FromResult(true), Task.FromResult(FileStamp.Of(path)));

    public static SlotFile Written(string path, string mark, Task<bool> saved) =>
        new(mark, saved, saved.ContinueWith(_ => FileStamp.Of(path), TaskScheduler.Default));

    public bool IsChangedSince(string path) => Seen.IsCompleted && File.Exists(path) && FileStamp.Of(path) != Seen.Result;
}

/// <summary>Differs as soon as somebody has written the file.</summary>
internal readonly record struct FileStamp(DateTime Written, long Length)
{
    public static FileStamp Of(string path) => new FileInfo(path) is { Exists: true } file ? new(file.LastWriteTimeUtc, file.Length) : default;
}
