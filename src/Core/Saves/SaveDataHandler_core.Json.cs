using System.Buffers.Text;
using System.Text;

namespace Core;

// Objects in the program's own text format: as they are, or formatted, which is that text as one line of Base64.
public static partial class SaveDataHandler_core
{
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

    public static void SaveSerializableObjectToFile(IJsonCustomSerializable? saved, string path) =>
        SaveStringToFile(GetFormattedString(saved, out _), path);

    /// <summary>The file may also hold the text as it is.</summary>
    public static T? LoadSerializableObjectFromFile<T>(string path) where T : class, IJsonCustomSerializable
    {
        var text = LoadStringFromFile(path);
        return LoadObjectFromJSONString<T>(Unformat(text) ?? text);
    }

    public static string GetFormattedString(IJsonCustomSerializable? saved, out string json)
    {
        json = saved is null ? "" : Extensions.FromDictionaryToJson(saved.toDict());
        return SerializeToString(Encoding.UTF8.GetBytes(json));
    }

    public static T? GetSerializableObjectFromFormatedString<T>(string text) where T : class, IJsonCustomSerializable
    {
        var json = Unformat(text);
        var read = LoadObjectFromJSONString<T>(json ?? "");
        if (json is null)
            EngineLog.Write(LogKind.Error, "Bład dekodowania zserializowanego JSON. It is no Base64.");
        else if (json != "" && read is null)
            EngineLog.Write(LogKind.Error, $"Bład interpretacji zserializowanego JSON: It is no {typeof(T).Name}.");
        return read;
    }

    public static T? GetSerializableObjectFromFileWithFormatedString<T>(string path) where T : class, IJsonCustomSerializable =>
        GetSerializableObjectFromFormatedString<T>(LoadStringFromFile(path));

    private static string? Unformat(string text) =>
        Base64.IsValid(text) ? ConvertByteToString(Convert.FromBase64String(text)) : null;
}
