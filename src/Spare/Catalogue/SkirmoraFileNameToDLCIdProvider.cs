namespace Spare;

/// <summary>Finds the pack that a content file is named after.</summary>
public static class SkirmoraFileNameToDLCIdProvider
{
    /// <summary>-1 for a name that no pack has.</summary>
    public static int GetIdForName(string name) => Enum.GetValues<SkirmoraDLC>()
        .Where(pack => pack.ToString().Equals(name, StringComparison.OrdinalIgnoreCase)).Select(pack => (int)pack).FirstOrDefault(-1);
}
