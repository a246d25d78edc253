using System.Text.RegularExpressions;

namespace Tools;

/// <summary>One command of a console program: what the user types, what it does, and the code behind it.</summary>
/// <param name="Usage">An option that stands alone in its brackets is a switch: it never takes a value.</param>
public sealed partial record Command(string Name, string Usage, string Summary, Func<Arguments, int> Run)
{
    /// <exception cref="ArgumentsException">An option is none of this command's.</exception>
    public Arguments Read(string[] args)
    {
        var arguments = new Arguments(args, [.. Switches().Matches(Usage).Select(found => found.Groups[1].Value)]);
        var unknown = arguments.Options.FirstOrDefault(option => !Regex.IsMatch(Usage, $@"{Regex.Escape(option)}\b"));
        return unknown is null ? arguments : throw new ArgumentsException($"There is no option {unknown}.");
    }

    [GeneratedRegex(@"\[(--[a-z-]+)\]")]
    private static partial Regex Switches();
}
