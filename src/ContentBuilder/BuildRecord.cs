using System.Security.Cryptography;
using System.Text.Json;

namespace ContentBuilder;

/// <summary>
/// Remembers in out/ from which code and sources each asset was made, and what came out. An asset is up to date while all of that
/// is as it was.
/// </summary>
public sealed class BuildRecord(ContentFolder content)
{
    private readonly string _folder = Path.Combine(Path.GetDirectoryName(content.Root)!, "out", "content");
    private readonly string _boards = HashBoards(content);

    public bool IsUpToDate(Asset asset)
    {
        if (!File.Exists(GetPath(asset)) || JsonSerializer.Deserialize<Entry>(File.ReadAllBytes(GetPath(asset))) is not { } entry)
            return false;
        return entry.Source == GetSource(asset)
            && entry.Files.All(file => content.Exists(file.Key) && GetHash(content.ReadBytes(file.Key)) == file.Value);
    }

    public void Store(Asset asset, ContentOutput output)
    {
        Directory.CreateDirectory(_folder);
        var files = output.Files.Select(file => file.Path).Union(output.PicturesRead)
            .ToDictionary(path => path, path => GetHash(content.ReadBytes(path)));
        File.WriteAllBytes(GetPath(asset), JsonSerializer.SerializeToUtf8Bytes(new Entry(GetSource(asset), files)));
    }

    private string GetPath(Asset asset) => Path.Combine(_folder, asset.Name.Replace('/', '-') + ".json");

    /// <summary>The code of the recipe, and the boards: the only written files that recipes read.</summary>
    private string GetSource(Asset asset) => CodeFingerprint.Of(asset.Make) + _boards;

    private static string HashBoards(ContentFolder content)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        foreach (var file in content.GetFiles("Prefabs/Boards", "Board *.json"))
            hash.AppendData(content.ReadBytes(file));
        return Convert.ToHexString(hash.GetHashAndReset());
    }

    private static string GetHash(byte[] bytes) => Convert.ToHexString(SHA256.HashData(bytes));

    private sealed record Entry(string Source, Dictionary<string, string> Files);
}
