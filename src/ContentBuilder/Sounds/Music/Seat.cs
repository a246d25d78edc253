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
    public Line Sings(string notes, double strength = 0.7) => new(this, strength, (_, beatsInBar) => Note.Read(notes, beatsInBar));

    /// <summary>
    /// The tones of the chords one after another, anew in each bar: a number counts them upwards from the lowest, "-" lets the last one
    /// ring. Bars between "|" come in turn.
    /// </summary>
    public Line Breaks(string lowest, string figure, double strength = 0.5) => new(this, strength, (chords, beatsInBar) =>
        ReadFigure(chords, beatsInBar, figure, bar => bar.Split(' ')).Select(beat =>
            new Note(beat.At, beat.Length, [Find(chords, beat.At).GetKey(Note.ReadKey(lowest), int.Parse(beat.Word))])));

    /// <summary>Whole chords, so many tones from the lowest up, as long as they last.</summary>
    public Line Holds(string lowest, int count, double strength = 0.5) => new(this, strength, (chords, _) => chords.Select(chord =>
        new Note(chord.At, chord.Length, [.. Enumerable.Range(0, count).Select(number => chord.GetKey(Note.ReadKey(lowest), number))])));

    /// <summary>
    /// The bass in each bar: 1 is the lowest tone of the chord, as near to the last one as it can be; 5 its fifth, 8 the octave, ">"
    /// a step on the way to the next chord, "-" a longer tone. Bars between "|" come in turn.
    /// </summary>
    public Line Walks(string lowest, string figure, double strength = 0.7) => new(this, strength, (chords, beatsInBar) =>
    {
        var line = new BassLine(chords, Note.ReadKey(lowest));
        return ReadFigure(chords, beatsInBar, figure, bar => bar.Split(' ')).Select(beat =>
        {
            var chord = Find(chords, beat.At);
            var key = line.GetKey(chord);
            var next = chords.FirstOrDefault(later => later.At > beat.At + 0.001) ?? chord;
            key = beat.Word switch { "5" => line.GetFifth(chord), "8" => key + 12, ">" => line.GetStepTo(next, chord), _ => key };
            return new Note(beat.At, beat.Length, [key]);
        });
    });

    /// <summary>
    /// Drums, a letter a stroke in each bar: "D" in the middle, "t" at the edge, "s" seeds in a gourd, "-" a rest. Bars between "|" come in
    /// turn.
    /// </summary>
    public Line Beats(string figure, double strength = 0.5) => new(this, strength, (chords, beatsInBar) =>
        ReadFigure(chords, beatsInBar, figure, bar => bar.Select(stroke => $"{stroke}"))
            .Select(beat => new Note(beat.At, beat.Length, [GetKey(beat.Word[0])])));

    private static int GetKey(char stroke) => stroke switch { 'D' => Band.MiddleOfDrum, 't' => Band.EdgeOfDrum, _ => Band.Seeds };

    private static Chord Find(IReadOnlyList<Chord> chords, double at) => chords.Last(chord => chord.At <= at + 0.001);

    private static IEnumerable<Beat> ReadFigure(IReadOnlyList<Chord> chords, int beatsInBar, string figure,
        Func<string, IEnumerable<string>> split)
    {
        var bars = figure.Split('|', StringSplitOptions.TrimEntries);
        var number = 0;
        for (var bar = 0.0; bar < chords[^1].At + chords[^1].Length - 0.001; bar += beatsInBar)
        {
            var words = split(bars[number++ % bars.Length]).ToList();
            var step = beatsInBar / (double)words.Count;
            for (var i = 0; i < words.Count; i++)
                if (words[i] != "-")
                    yield return new Beat(words[i], bar + i * step, step * (1 + words.Skip(i + 1).TakeWhile(word => word == "-").Count()));
        }
    }

    private readonly record struct Beat(string Word, double At, double Length);
}
