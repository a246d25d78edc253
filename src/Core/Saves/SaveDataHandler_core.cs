using System.Text;

namespace Core;

/// <summary>Reads the data of a saved object.</summary>
/// <param name="fault">Why it can't be read, for a player's eyes.</param>
public delegate bool ReadsData<T>(byte[] data, [NotNullWhen(true)] out T? read, [NotNullWhen(false)] out string? fault) where T : class;

/// <summary>How the reading of a file has ended.</summary>
public enum FileOperationResult { SUCCESS, FILE_NOT_EXISTS, NOT_SPECIFIED_ERROR }

/// <summary>
/// Files of the program in the player's data folder: texts, pictures and saved objects. What is missing or damaged reads as nothing.
/// Settings by key are kept by <see cref="Prefs"/>.
/// </summary>
public static partial class SaveDataHandler_core
{
    private const int MostBytes = 64 << 20;
    private const int JpegQuality = 75;

    /// <summary>All files lie directly in the data folder; folders in the name are left out.</summary>
    public static string GetPathForFile(string fileName) => Path.Combine(App.DataFolder, Path.GetFileName(fileName));

    /// <summary>Empty for a file that is missing.</summary>
    public static string LoadStringFromFile(string path) => LoadStringFromFile(path, out _);

    /// <inheritdoc cref="LoadStringFromFile(string)"/>
    public static string LoadStringFromFile(string path, out FileFinding finding) =>
        ConvertByteToString(DataFiles.Read(path, out finding, MostBytes)) ?? "";

    /// <summary>An empty text writes nothing: the file keeps what it has.</summary>
    /// <returns>Whether it was saved, once that is known.</returns>
    public static Task<bool> SaveStringToFile(string text, string path) =>
        text == "" ? Task.FromResult(true) : DataFiles.Write(path, Encoding.UTF8.GetBytes(text));

    /// <summary>As <see cref="SaveStringToFile"/>, for a text that can only be empty through a fault.</summary>
    public static void SaveJsonToFile(string json, string path)
    {
        if (json == "")
            EngineLog.Write(LogKind.Error, "Unknown Error");
        SaveStringToFile(json, path);
    }

    /// <summary>For a file that has to be there.</summary>
    public static byte[]? LoadBytesArrayFromFile(string path, out FileOperationResult result)
    {
        SaveAllBytesArrayFromBuffer();
        if (path != "" && !File.Exists(path))
        {
            result = FileOperationResult.FILE_NOT_EXISTS;
            EngineLog.Write(LogKind.Error, $"{path}: {result}");
            return null;
        }

        var bytes = path == "" ? null : DataFiles.Read(path, MostBytes);
        result = bytes is null ? FileOperationResult.NOT_SPECIFIED_ERROR : FileOperationResult.SUCCESS;
        return bytes;
    }

    [return: NotNullIfNotNull(nameof(bytes))]
    public static string? ConvertByteToString(byte[]? bytes) => bytes is null ? null : Encoding.UTF8.GetString(bytes);

    /// <summary>Returns when everything that was given to be saved is on the disk.</summary>
    public static void SaveAllBytesArrayFromBuffer() => DataFiles.Wait();

    public static Texture? LoadTextureFromFile(string path) =>
        LoadBytesArrayFromFile(path, out _) is { } picture ? Texture.FromBytes(picture) : null;

    public static void SaveTextureToFile(Texture? image, string path)
    {
        if (image is not null)
            DataFiles.Write(path, image.ToJpeg(JpegQuality));
    }

    /// <summary>Objects are stored as one line of text.</summary>
    public static string SerializeToString(byte[] data) => Convert.ToBase64String(data);

    public static void SerializeToFile(byte[] data, string path) => SaveStringToFile(SerializeToString(data), path);

    /// <summary>
    /// A file that can't be read counts as missing. A damaged one is set aside, and one of another version stays where it is.
    /// </summary>
    public static T? LoadSerializedObject<T>(string path, ReadsData<T> read) where T : class =>
        LoadSerializedObject(path, read, out _);

    /// <inheritdoc cref="LoadSerializedObject{T}(string, ReadsData{T})"/>
    public static T? LoadSerializedObject<T>(string path, ReadsData<T> read, out FileFinding finding) where T : class
    {
        if (DataFiles.Read(path, out finding, MostBytes) is not { } text)
            return null;
        var data = Unpack(Encoding.UTF8.GetString(text));
        if (TryRead(data, read, out var loaded, out var fault))
            return loaded;
        finding = StateReader.IsFromOtherVersion(data) ? FileFinding.OtherVersion : FileFinding.Damaged;
        if (finding == FileFinding.Damaged)
            DataFiles.SetAside(path, fault);
        else
            EngineLog.Write(LogKind.Note, $"\"{Path.GetFileName(path)}\" stays as it is: {fault}");
        return null;
    }

    public static T? DeserializeFromString<T>(string text, ReadsData<T> read) where T : class
    {
        if (text == "")
            return null;
        if (!TryRead(Unpack(text), read, out var loaded, out var fault))
            EngineLog.Write(LogKind.Warning, fault);
        return loaded;
    }

    /// <summary>Empty for a text that is none of ours.</summary>
    private static byte[] Unpack(string text)
    {
        var data = new byte[text.Length / 4 * 3 + 3];
        return Convert.TryFromBase64String(text, data, out var length) ? data[..length] : [];
    }

    private static bool TryRead<T>(byte[] data, ReadsData<T> read, [NotNullWhen(true)] out T? loaded,
        [NotNullWhen(false)] out string? fault)
        where T : class
    {
        if (data.Length > 0)
            return read(data, out loaded, out fault);
        loaded = null;
        fault = "It is empty or no saved data.";
        return false;
    }
}
