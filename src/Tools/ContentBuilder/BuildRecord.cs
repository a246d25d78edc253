using System.Security.Cryptography;
using System.Text.Json;

namespace Tools.ContentBuilder;

/// <summary>
/// Remembers in out/ from which program and sources each asset was made, and what came out. An asset is up to date while all of that
/// is as it was.
/// </summary>
public sealed class BuildRecord(ContentFolder content)
{
    private readonly string _folder = Path.Combine(Path.GetDirectoryName(content.Root)!, "out", "content");
    private readonly string _source = GetSource(content);

    public bool IsUpToDate(Asset asset)
    {
        if (!File.Exists(GetPath(asset)) || JsonSerializer.Deserialize<Entry>(File.ReadAllBytes(GetPath(asset))) is not { } entry)
            return false;
        return entry.Source == _source && entry.Files.All(file => content.Exists(file.Key) && GetHash(content.ReadBytes(file.Key)) == file.Value);
    }

    public void Store(Asset asset, ContentOutput output)
    {
        Directory.CreateDirectory(_folder);
        var files = output.Files.ToDictionary(file => file.Path, file => GetHash(content.ReadBytes(file.Path)));
        File.WriteAllBytes(GetPath(asset), JsonSerializer.SerializeToUtf8Bytes(new Entry(_source, files)));
    }

    private string GetPath(Asset asset) => Path.Combine(_folder, asset.Name.Replace('/', '-') + ".json");

    /// <summary>The builder itself and the boards, which are all that recipes read.</summary>
    private static string GetSource(ContentFolder content)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        hash.AppendData(typeof(BuildRecord).Module.ModuleVersionId.ToByteArray());
        foreach (var file in content.GetFiles("Prefabs/Boards", "Board *.json"))
            hash.AppendData(content.ReadBytes(file));
        return Convert.ToHexString(hash.GetHashAndReset());
    }

    private static string GetHash(byte[] bytes) => Convert.ToHexString(SHA256.HashData(bytes));

    private sealed record Entry(string Source, Dictionary<string, string> Files);
}
