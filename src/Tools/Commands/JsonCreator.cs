namespace Tools;

/// <summary>Writes a file of the content.</summary>
internal static class JsonCreator
{
    /// <summary>Beside the old file first, so that a failure leaves that whole.</summary>
    public static void SaveJson(string json, string path)
    {
        File.WriteAllText($"{path}.new", json);
        File.Move($"{path}.new", path, overwrite: true);
    }
}
