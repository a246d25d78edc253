using System.Text.Json;

namespace Core;

/// <summary>JSON as the web services speak it: the names of the fields as keys, enumerations as numbers.</summary>
public static class WebJson
{
    private static readonly JsonSerializerOptions Options = new() { RespectNullableAnnotations = true, MaxDepth = 8 };

    /// <summary>None for everything that is not such an object.</summary>
    public static T? Parse<T>(string? text) where T : class
    {
        try
        {
            return string.IsNullOrWhiteSpace(text) ? null : JsonSerializer.Deserialize<T>(text, Options);
        }
        catch (JsonException)
        {
            return null;
        }
    }

    internal static T? Load<T>(string fileName) where T : class =>
        Parse<T>(SaveDataHandler_core.LoadStringFromFile(SaveDataHandler_core.GetPathForFile(fileName)));

    internal static void Save<T>(string fileName, T value) =>
        SaveDataHandler_core.SaveJsonToFile(JsonSerializer.Serialize(value, Options), SaveDataHandler_core.GetPathForFile(fileName));
}
