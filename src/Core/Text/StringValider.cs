using System.Text.RegularExpressions;

namespace Core;

/// <summary>Tells whether what the player typed can be an address or a name.</summary>
public static class StringValider
{
    // Without backtracking: a long text typed on purpose would take for ever.
    private static readonly Regex Email = new(
        @"\A([0-9a-zA-Z]([\+\-_\.][0-9a-zA-Z]+)*)+@(([0-9a-zA-Z][-\w]*[0-9a-zA-Z]*\.)+[a-zA-Z0-9]{2,17})\z", RegexOptions.NonBacktracking);

    public static bool IsValidEmailAdress(string text) => Email.IsMatch(text);
}
