using System.Reflection;
using Microsoft.Extensions.Configuration;

namespace Server;

/// <summary>Finds names that no setting has: a mistyped one would leave the setting as it was, without a word.</summary>
internal static class SettingNames
{
    /// <returns>A sentence on each, with the names that are meant.</returns>
    public static IEnumerable<string> FindFaults(IConfiguration given)
    {
        var unknown = new List<string>();
        var hints = new List<string>();
        Check(given, typeof(ServerSettings), "");
        if (unknown.Count > 0)
            hints.Insert(0, $"There is no setting {string.Join(", ", unknown)}. docs/server.md lists them all.");
        return hints;

        void Check(IConfiguration entries, Type group, string path)
        {
            foreach (var entry in entries.GetChildren())
            {
                var known = group.GetProperty(entry.Key, BindingFlags.Public | BindingFlags.Instance | BindingFlags.IgnoreCase);
                if (known is null && path == "")
                    unknown.Add(entry.Path);
                else if (known is null)
                    hints.Add($"There is no setting {entry.Path}. {path} has only {List(group, path)}.");
                else if (IsOne(known.PropertyType))
                    continue;
                else if (!string.IsNullOrEmpty(entry.Value)) // it has no value of its own, so this one would be lost
                    hints.Add($"{entry.Path} can't be set as a whole. Set {List(known.PropertyType, entry.Path)}.");
                else if (IsGroup(known.PropertyType))
                    Check(entry, known.PropertyType, entry.Path);
            }
        }
    }

    private static bool IsOne(Type type) => type == typeof(string) || type == typeof(Version) || type.IsValueType;

    private static bool IsGroup(Type type) => !IsOne(type) && type.Namespace == typeof(ServerSettings).Namespace;

    private static string List(Type type, string path) =>
        IsGroup(type) ? string.Join(", ", type.GetProperties(BindingFlags.Public | BindingFlags.Instance)
            .Select(setting => List(setting.PropertyType, $"{path}:{setting.Name}")))
        : IsOne(type) ? path
        : $"{path}:0 for the first, {path}:1 for the second and so on";
}
