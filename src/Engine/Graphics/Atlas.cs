using System.Text.Json;

namespace Engine;

/// <summary>
/// Pictures that were packed together, by name. What is seldom needed at once lies on several sheets, and large ones alone, in a folder
/// with the name of the atlas.
/// </summary>
public sealed class Atlas(string name)
{
    private readonly Dictionary<string, Sprite> _sprites = [];
    private readonly Dictionary<string, Lazy<Sprite?>> _singles = [];

    public string Name { get; } = name;

    /// <summary>The sheet with the name of the atlas, if it has one.</summary>
    public Texture? Texture { get; private init; }

    /// <summary>A picture that should be there: a missing one is a fault in the log.</summary>
    public Sprite? Get(string name)
    {
        var sprite = Find(name);
        if (sprite is null && name != "")
            EngineLog.WarnOnce($"There is no sprite \"{name}\" in the atlas \"{Name}\".");
        return sprite;
    }

    /// <summary>A picture that may well be missing. One that lies alone is read when it is first asked for.</summary>
    public Sprite? Find(string name)
    {
        var sprite = _sprites.GetValueOrDefault(name) ?? _singles.GetValueOrDefault(name)?.Value;
        TexturesInUse.Note(sprite?.Texture);
        return sprite;
    }

    /// <summary>Reads NAME.json, and the size of the picture NAME.png or NAME.jpg beside it or of those in the folder NAME.</summary>
    internal static Atlas Load(string folder, string name)
    {
        var table = JsonSerializer.Deserialize<Table>(File.ReadAllBytes(Path.Combine(folder, name + ".json")), JsonSerializerOptions.Web);
        if (table is null or { Sprites: null, Singles: null })
            throw new InvalidDataException("it lists no sprites");
        var sheets = new Dictionary<string, Texture>();
        foreach (var (sheet, sprites) in (table.Sprites ?? []).Values.CountBy(entry => entry.Sheet))
            sheets[sheet] = ReadPicture(Path.Combine(folder, name, sheet), isShared: sprites > 1);
        var atlas = new Atlas(name) { Texture = sheets.GetValueOrDefault("") };
        foreach (var (key, entry) in table.Sprites ?? [])
            atlas.Add(key, entry, sheets[entry.Sheet]);
        foreach (var single in table.Singles ?? [])
            atlas.AddSingle(single, Path.Combine(folder, name, single));
        return atlas;
    }

    private static Texture ReadPicture(string path, bool isShared) =>
        Engine.Texture.FromContent(File.Exists(path + ".png") ? path + ".png" : path + ".jpg", isShared)
        ?? throw new InvalidDataException("its picture is damaged");

    private void AddSingle(string name, string path)
    {
        _singles[name] = new(() =>
        {
            try
            {
                var texture = ReadPicture(path, isShared: false);
                return new Sprite(name, texture, new Box(0, 0, texture.Width, texture.Height)) { Atlas = this };
            }
            catch (Exception e) when (e is IOException or InvalidDataException or UnauthorizedAccessException)
            {
                EngineLog.Write(LogKind.Warning, $"The picture \"{name}\" cannot be read: {e.Message}");
                return null;
            }
        });
    }

    private void Add(string name, Entry entry, Texture texture)
    {
        if (entry.Box is not [var x, var y, var width, var height])
            throw new JsonException($"\"{name}\" needs a box of four numbers.");
        _sprites[name] = new Sprite(name, texture, new Box(x, y, width, height))
        {
            Border = entry.Border is [var left, var bottom, var right, var top] ? new Vector4(left, bottom, right, top) : default,
            Pivot = entry.Pivot is [var px, var py] ? new Vector2(px, py) : new Vector2(0.5f),
            PixelsPerUnit = entry.PixelsPerUnit,
            Atlas = this,
        };
        if (_sprites[name].Border != default)
            texture.Examine(_sprites[name]);
    }

    private sealed record Table(Dictionary<string, Entry>? Sprites, string[]? Singles);

    private sealed record Entry(float[] Box, float[]? Border = null, float[]? Pivot = null, float PixelsPerUnit = 100, string Sheet = "");
}
