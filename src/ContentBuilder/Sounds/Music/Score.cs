namespace ContentBuilder;

/// <summary>A piece of music: parts in a row, each with its chords and what the players make of them.</summary>
public sealed class Score(double beatsPerMinute, int beatsInBar)
{
    private const int BarsInPhrase = 4;

    private readonly List<(Line Line, Note Note)> _notes = [];
    private double _end;

    /// <exception cref="FormatException">A line is longer than its chords.</exception>
    public Score Part(string chords, params Line[] lines)
    {
        var harmony = Chord.Read(chords, beatsInBar);
        var length = harmony[^1].At + harmony[^1].Length;
        foreach (var line in lines)
            foreach (var note in line.Read(harmony, beatsInBar))
            {
                if (note.At + note.Length > length + 0.001)
                    throw new FormatException($"\"{line.Seat.Name}\" plays on when the chords \"{chords}\" are over.");
                _notes.Add((line, note with { At = _end + note.At }));
            }

        _end += length;
        return this;
    }

    public (Sound Left, Sound Right) Play()
    {
        var (left, right, far) = (new Sound(ToSeconds(_end) + 3), new Sound(0.1), new Sound(0.1));
        var chance = new Chance(7);
        foreach (var ((seat, strength, _), note) in _notes)
        {
            // Nobody plays like a machine: a little early or late, and the first beat of a bar has more weight.
            var accent = note.At % beatsInBar < 0.01 ? 1.12 : note.At % 1 < 0.01 ? 1 : 0.88;
            var force = Math.Clamp(strength * accent * GetSwell(note.At) * (1 + 0.12 * chance.Signed()), 0, 1);
            var at = ToSeconds(note.At) + 0.012 + 0.011 * chance.Signed();
            var length = ToSeconds(note.At + note.Length) - ToSeconds(note.At);
            var angle = (seat.Place + 1) * Math.PI / 4;
            for (var i = 0; i < note.Keys.Length; i++)
            {
                var sound = seat.Play(Note.ToHz(note.Keys[i]), length, force).Gain(force * seat.Volume);
                var start = at + i * 0.006;
                left.Add(sound, start, Math.Cos(angle));
                right.Add(sound, start, Math.Sin(angle));
                far.Add(sound, start, seat.Distance);
            }
        }

        var room = Room.Hall.Answer(far);
        var end = ToSeconds(_end) + 3.5;
        return (left.Add(room.Left, 0, 1.6).Cut(end).Fade(0.01, 2.5), right.Add(room.Right, 0, 1.6).Cut(end).Fade(0.01, 2.5));
    }

    /// <summary>Each phrase grows towards its third bar and sinks again.</summary>
    private double GetSwell(double beat)
    {
        var share = beat / (BarsInPhrase * beatsInBar) % 1;
        return 0.88 + 0.24 * Math.Sin(Math.PI * Math.Pow(share, 1.3));
    }

    /// <summary>The last two bars slow down.</summary>
    private double ToSeconds(double beat)
    {
        var late = Math.Max(0, beat - (_end - 2 * beatsInBar));
        return (beat + 0.35 * late * late / (4 * beatsInBar)) * 60 / beatsPerMinute;
    }
}
