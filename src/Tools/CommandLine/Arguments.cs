using System.Globalization;

namespace Tools;

/// <summary>What the user typed behind a command's name: plain words, and options that begin with two dashes.</summary>
public sealed class Arguments
{
    private readonly string[] _words;
    private readonly Dictionary<string, string?> _options = [];

    /// <param name="args">A word behind an option is its value, except behind one of the switches.</param>
    public Arguments(string[] args, params ReadOnlySpan<string> switches)
    {
        var words = new List<string>();
        for (var i = 0; i < args.Length; i++)
        {
            if (!args[i].StartsWith("--", StringComparison.Ordinal))
                words.Add(args[i]);
            else if (switches.Contains(args[i]) || i + 1 == args.Length || args[i + 1].StartsWith("--", StringComparison.Ordinal))
                _options[args[i]] = null;
            else
                _options[args[i]] = args[++i];
        }

        _words = [.. words];
        All = args;
    }

    /// <summary>As they were typed.</summary>
    public IReadOnlyList<string> All { get; }
    public IReadOnlyList<string> Words => _words;
    public IEnumerable<string> Options => _options.Keys;

    public string Word(int index, string meaning) =>
        index < _words.Length ? _words[index] : throw new ArgumentsException($"{meaning} is missing.");

    public bool Has(string option) => _options.ContainsKey(option);

    public string? Text(string option) => _options.GetValueOrDefault(option);

    public int Number(string option, int byDefault)
    {
        if (!_options.TryGetValue(option, out var text))
            return byDefault;
        return int.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var number)
            ? number
            : throw new ArgumentsException($"{option} takes a whole number.");
    }

    /// <summary>A size as in 1280x720.</summary>
    public (int Width, int Height) Size(string option, int width, int height)
    {
        if (!_options.TryGetValue(option, out var text))
            return (width, height);
        var parts = (text ?? "").Split('x');
        if (parts.Length == 2 && int.TryParse(parts[0], out var w) && int.TryParse(parts[1], out var h) && w > 0 && h > 0)
            return (w, h);
        throw new ArgumentsException($"{option} takes a size such as 1280x720.");
    }
}

/// <summary>The user's words don't fit the command; the message tells which.</summary>
public sealed class ArgumentsException(string message) : Exception(message);
