using System.Globalization;

namespace ContentBuilder;

/// <summary>One or more tones that begin together. Place and length are in beats; a key counts half tones, A4 is 69.</summary>
public sealed record Note(double At, double Length, int[] Keys)
{
    private const string Steps = "C D EF G A B";

    public static double ToHz(int key) => 440 * Math.Pow(2, (key - 69) / 12.0);

    /// <summary>
    /// Reads a line such as "D4 F#4:0.5 -:1.5 | A3+D4:2": a number behind a colon is the length in beats (1 without it), "-" is a
    /// rest, "+" joins tones, and "|" only helps the eye.
    /// </summary>
    /// <param name="beatsInBar">Each "|" has to stand behind so many beats; 0 where there are no bars.</param>
    /// <exception cref="FormatException">A tone can't be read, or a bar is too long or too short.</exception>
    public static IReadOnlyList<Note> Read(string line, int beatsInBar = 0)
    {
        var notes = new List<Note>();
        var at = 0.0;
        foreach (var word in line.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            if (word == "|")
            {
                if (beatsInBar > 0 && Math.Abs(Math.Round(at / beatsInBar) - at / beatsInBar) > 0.001)
                    throw new FormatException($"Bar {Math.Ceiling(at / beatsInBar)} of \"{line}\" has not {beatsInBar} beats.");
                continue;
            }

            var parts = word.Split(':');
            var length = parts.Length > 1 ? double.Parse(parts[1], CultureInfo.InvariantCulture) : 1;
            if (parts[0] != "-")
                notes.Add(new Note(at, length, [.. parts[0].Split('+').Select(ReadKey)]));
            at += length;
        }

        return notes;
    }

    /// <summary>"C4" is the C in the middle, 60; "b" and "#" stand behind the letter.</summary>
    public static int ReadKey(string name)
    {
        var step = Steps.IndexOf(name[0]);
        if (step < 0 || !int.TryParse(name.AsSpan(name.Length - 1), out var octave))
            throw new FormatException($"\"{name}\" is no tone.");
        return 12 * (octave + 1) + step + name.Count(c => c == '#') - name.Count(c => c == 'b');
    }
}
