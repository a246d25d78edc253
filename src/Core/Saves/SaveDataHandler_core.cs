using System.Text;

namespace Core;

/// <summary>Reads the data of a saved object.</summary>
/// <param name="fault">Why it can't be read, for a player's eyes.</param>
public delegate bool ReadsData<T>(byte[] data, [NotNullWhen(true)] out T? read, [NotNullWhen(false)] out string? fault) where T : class;

/// <summary>
/// Files of the program in the player's data folder: texts, pictures and saved objects. What is missing or damaged reads as nothing.
/// Settings by key are kept by <see cref="Prefs"/>.
/// </summary>
public static class SaveDataHandler_core
{
    private const int MostBytes = 64 << 20;
    private const int JpegQuality = 75;

    /// <summary>All files lie directly in the data folder; folders in the name are left out.</summary>
    public static string GetPathForFile(string fileName) => Path.Combine(App.DataFolder, Path.GetFileName(fileName));

    /// <summary>Empty for a file that is missing.</summary>
    public static string LoadStringFromFile(string path) => ConvertByteToString(DataFiles.Read(path, MostBytes)) ?? "";

    /// <summary>An empty text writes nothing: the file keeps what it has.</summary>
    /// <returns>Whether it was saved, once that is known.</returns>
    public static Task<bool> SaveStringToFile(string text, string path) =>
        text == "" ? Task.FromResult(true) : DataFiles.Write(path, Encoding.UTF8.GetBytes(text));

    [return: NotNullIfNotNull(nameof(bytes))]
    public static string? ConvertByteToString(byte[]? bytes) => bytes is null ? null : Encoding.UTF8.GetString(bytes);

    /// <summary>Returns when everything that was given to be saved is on the disk.</summary>
    public static void SaveAllBytesArrayFromBuffer() => DataFiles.Wait();

    public static Texture? LoadTextureFromFile(string path) =>
        DataFiles.Read(path, MostBytes) is { } picture ? Texture.FromBytes(picture) : null;

    public static void SaveTextureToFile(Texture? image, string path)
    {
        if (image is not null)
            DataFiles.Write(path, image.ToJpeg(JpegQuality));
    }

    /// <summary>Objects are stored as one line of text.</summary>
    public static void SerializeToFile(byte[] data, string path) => SaveStringToFile(Convert.ToBase64String(data), path);

    /// <summary>A file that can't be read is set aside and counts as missing.</summary>
    public static T? LoadSerializedObject<T>(string path, ReadsData<T> read) where T : class
    {
        if (DataFiles.Read(path, MostBytes) is not { } text)
            return null;
        if (TryDeserialize(Encoding.UTF8.GetString(text), read, out var loaded, out var fault))
            return loaded;
        DataFiles.SetAside(path, fault);
        return null;
    }

    public static T? DeserializeFromString<T>(string text, ReadsData<T> read) where T : class
    {
        if (text == "")
            return null;
        if (!TryDeserialize(text, read, out var loaded, out var fault))
            EngineLog.Write(LogKind.Warning, fault);
        return loaded;
    }

    /// <summary>
    /// An object from the program's own text format. Texts with characters that break the format are tried once more without these.
    /// </summary>
    public static T? LoadObjectFromJSONString<T>(string json, bool removeSpecialCharacters = false) where T : class, IJsonCustomSerializable
    {
        if (json == "")
            return null;
        var text = Extensions.GetShortJSON(json);
        if (removeSpecialCharacters)
            text = Extensions.GetRemoveSpecialCharactersFromJSON(text);
        try
        {
            if (Extensions.FromJsonToDictionary(text).Count > 0)
                return Extensions.fromString2Object<T>(text);
        }
        catch (Exception fault)
            when (fault is FormatException or ArgumentException or KeyNotFoundException or System.Reflection.TargetInvocationException)
        {
            // the caller gets null
        }

        return removeSpecialCharacters ? null : LoadObjectFromJSONString<T>(json, true);
    }

    private static bool TryDeserialize<T>(string text, ReadsData<T> read, [NotNullWhen(true)] out T? loaded,
        [NotNullWhen(false)] out string? fault)
        where T : class
    {
        var data = new byte[text.Length / 4 * 3 + 3];
        if (Convert.TryFromBase64String(text, data, out var length) && length > 0)
            return read(data[..length], out loaded, out fault);
        (loaded, fault) = (null, "It is empty or no saved data.");
        return false;
    }
}
