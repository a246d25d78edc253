using System.Globalization;

namespace ContentBuilder;

/// <summary>A stretch of harmony. Place and length are in beats; tones are half tones above C, the root first.</summary>
public sealed record Chord(double At, double Length, int Bass, int[] Tones)
{
    private static readonly Dictionary<string, int[]> Kinds = new()
    {
        [""] = [0, 4, 7],
        ["m"] = [0, 3, 7],
        ["5"] = [0, 7],
        ["7"] = [0, 4, 7, 10],
        ["m7"] = [0, 3, 7, 10],
        ["M7"] = [0, 4, 7, 11],
        ["sus2"] = [0, 2, 7],
        ["sus4"] = [0, 5, 7],
        ["add9"] = [0, 4, 7, 2],
        ["madd9"] = [0, 3, 7, 2],
    };

    /// <summary>
    /// Reads a line such as "Dm | C G/B | F:2 A7": the chords between two bars share the beats, unless a number says otherwise.
    /// </summary>
    public static IReadOnlyList<Chord> Read(string line, int beatsInBar)
    {
        var chords = new List<Chord>();
        var at = 0.0;
        foreach (var bar in line.Split('|'))
        {
            var words = bar.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
            foreach (var word in words)
            {
                var parts = word.Split(':');
                var length = parts.Length > 1 ? double.Parse(parts[1], CultureInfo.InvariantCulture) : beatsInBar / (double)words.Length;
                chords.Add(ReadChord(parts[0], at, length));
                at += length;
            }
        }

        return chords;
    }

    /// <summary>The tones of this chord from a height upwards; the first is number 0.</summary>
    public int GetKey(int lowest, int number)
    {
        for (var key = lowest; ; key++)
            if (Tones.Contains(key % 12) && number-- == 0)
                return key;
    }

    private static Chord ReadChord(string name, double at, double length)
    {
        var parts = name.Split('/');
        var rootLength = parts[0].Length > 1 && parts[0][1] is '#' or 'b' ? 2 : 1;
        var root = Note.ReadKey(parts[0][..rootLength] + "4") % 12;
        if (!Kinds.TryGetValue(parts[0][rootLength..], out var steps))
            throw new FormatException($"\"{name}\" is no chord.");
        return new Chord(at, length, parts.Length > 1 ? Note.ReadKey(parts[1] + "4") % 12 : root,
            [.. steps.Select(step => (root + step) % 12)]);
    }
}
