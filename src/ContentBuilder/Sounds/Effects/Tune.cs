namespace ContentBuilder;

/// <summary>Plays one tone: its height in hertz and how long it is held, in seconds.</summary>
public delegate Sound Player(double hz, double seconds);

/// <summary>A few notes for one player.</summary>
public static class Tune
{
    /// <param name="line">As <see cref="Note.Read"/> takes it.</param>
    /// <param name="beat">In seconds.</param>
    public static Sound Play(string line, Player player, double beat)
    {
        var sound = new Sound(0.1);
        foreach (var note in Note.Read(line))
            foreach (var key in note.Keys)
                sound.Add(player(Note.ToHz(key), note.Length * beat + 0.04), note.At * beat, 1 / Math.Sqrt(note.Keys.Length));
        return sound;
    }
}
