namespace ContentBuilder;

/// <summary>What one player of the band does in one part of a piece.</summary>
public sealed record Line(Seat Seat, double Strength, Func<IReadOnlyList<Chord>, int, IEnumerable<Note>> Read);

/// <summary>A player of the band with instrument and place, and the ways in which such a player can read chords.</summary>
/// <param name="Play">Height in hertz, length in seconds, strength from 0 to 1.</param>
/// <param name="Place">From -1, left, to 1, right.</param>
/// <param name="Distance">How much of the room is heard with it.</param>
public sealed record Seat(string Name, Func<double, double, double, Sound> Play, double Volume, double Place, double Distance)
{
    /// <summary>Notes as they are written.</summary>
    public Line Sings(string notes, double strength = 0.7) => new(this, strength, (_, _) => Note.Read(notes));

    /// <summary>
    /// The tones of the chords one after another, anew in each bar: a number counts them upwards from the lowest, "-" lets the last one
    /// ring.
    /// </summary>
    public Line Breaks(string lowest, string pattern, double strength = 0.5) => new(this, strength, (chords, beatsInBar) =>
    {
        var words = pattern.Split(' ');
        var step = beatsInBar / (double)words.Length;
        return ForEachBar(chords, beatsInBar, bar => words.Select((word, i) => (word, At: bar + i * step)).Where(tone => tone.word != "-")
            .Select(tone => new Note(tone.At, step, [Find(chords, tone.At).GetKey(Note.ReadKey(lowest), int.Parse(tone.word))])));
    });

    /// <summary>Whole chords, so many tones from the lowest up, as long as they last.</summary>
    public Line Holds(string lowest, int count, double strength = 0.5) => new(this, strength, (chords, _) => chords.Select(chord =>
        new Note(chord.At, chord.Length, [.. Enumerable.Range(0, count).Select(number => chord.GetKey(Note.ReadKey(lowest), number))])));

    /// <summary>
    /// The bass in each bar: 1 is the lowest tone of the chord, 5 the one a fifth or more above it, 8 the octave, "-" a longer tone.
    /// </summary>
    public Line Walks(string lowest, string pattern, double strength = 0.7) => new(this, strength, (chords, beatsInBar) =>
    {
        var words = pattern.Split(' ');
        var step = beatsInBar / (double)words.Length;
        return ForEachBar(chords, beatsInBar, bar => words.Select((word, i) => (word, i)).Where(tone => tone.word != "-").Select(tone =>
        {
            var length = 1 + words.Skip(tone.i + 1).TakeWhile(word => word == "-").Count();
            var chord = Find(chords, bar + tone.i * step);
            var key = Note.ReadKey(lowest);
            key += (chord.Bass - key % 12 + 12) % 12;
            key = tone.word switch { "5" => chord.GetKey(key + 7, 0), "8" => key + 12, _ => key };
            return new Note(bar + tone.i * step, length * step, [key]);
        }));
    });

    /// <summary>Drums, a letter a stroke in each bar: "D" in the middle, "t" at the edge, "s" seeds in a gourd, "-" a rest.</summary>
    public Line Beats(string pattern, double strength = 0.5) => new(this, strength, (chords, beatsInBar) =>
    {
        var step = beatsInBar / (double)pattern.Length;
        return ForEachBar(chords, beatsInBar, bar => pattern.Select((stroke, i) => (stroke, i)).Where(beat => beat.stroke != '-')
            .Select(beat => new Note(bar + beat.i * step, step, [GetKey(beat.stroke)])));
    });

    private static int GetKey(char stroke) => stroke switch { 'D' => Band.MiddleOfDrum, 't' => Band.EdgeOfDrum, _ => Band.Seeds };

    private static Chord Find(IReadOnlyList<Chord> chords, double at) => chords.Last(chord => chord.At <= at + 0.001);

    private static IEnumerable<Note> ForEachBar(IReadOnlyList<Chord> chords, int beatsInBar, Func<double, IEnumerable<Note>> read)
    {
        for (var bar = 0.0; bar < chords[^1].At + chords[^1].Length - 0.001; bar += beatsInBar)
            foreach (var note in read(bar))
                yield return note;
    }
}
