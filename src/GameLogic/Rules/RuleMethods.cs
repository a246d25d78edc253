using System.Reflection;

namespace Orvane.Logic;

/// <summary>
/// The rules of all kinds of actions: methods of <see cref="GameModel"/>, each in the file of its kind and found by its name.
/// <c>performAction_MoveFighterPAD</c> performs a <see cref="MoveFighterPAD"/>. A rule that would only say yes or do nothing
/// is left out. A rule whose name fits no kind stops the program at start, so that a typing fault can't switch it off.
/// </summary>
internal static class RuleMethods
{
    private const BindingFlags Declared =
        BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly string[] Prefixes =
    [
        "updateExpectedActionsList_", "isActionLegal_", "performAction_", "undoPerformAction_", "canActionBeUndo_", "undoResult_",
    ];

    private static readonly Dictionary<string, MethodInfo> Unclaimed = typeof(GameModel).GetMethods(Declared)
        .Where(method => !method.IsSpecialName && LooksLikeRule(method.Name))
        .ToDictionary(method => method.Name);

    /// <summary>Either half of the name is enough, so that a fault in the other half is noticed.</summary>
    internal static bool LooksLikeRule(string name) =>
        Array.Exists(Prefixes, prefix => name.StartsWith(prefix, StringComparison.OrdinalIgnoreCase))
        || (name.Contains('_') && !name.StartsWith('<') && name[^3..] is "EAD" or "PAD" or "RAD");

    public static TRule? Find<TRule>(string prefix, Type record) where TRule : Delegate =>
        Unclaimed.Remove(prefix + record.Name, out var method) ? method.CreateDelegate<TRule>() : null;

    public static void CheckNoneIsLeft()
    {
        if (Unclaimed.Count > 0)
            throw new InvalidOperationException($"Rules that belong to no kind of action: {string.Join(", ", Unclaimed.Keys)}.");
    }
}
