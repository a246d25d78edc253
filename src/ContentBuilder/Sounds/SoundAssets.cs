namespace ContentBuilder;

/// <summary>Writes sounds where the game looks for them, and tells how long and how loud each of them is.</summary>
public static class SoundAssets
{
    public static void Build(Effect effect, ContentOutput output)
    {
        var sound = Mastering.Finish(effect.Make(), effect.Loudness);
        Console.WriteLine($"  {sound.Length:0.00} s, {Loudness.MeasureLoudest(sound):0.0} LUFS, peak {Loudness.GetPeak(sound):0.0} dB");
        var path = $"Sounds/Effects/{effect.Id}.ogg";
        output.Save(path, SoundFiles.ToOgg(path, quality: 8, sound));
    }

    public static void Build(string name, Score score, ContentOutput output)
    {
        var path = $"Sounds/Music/{name}.ogg";
        var (left, right) = score.Play();
        Mastering.Finish(left, right, MusicTable.GetLoudness(name));
        Console.WriteLine($"  {left.Length:0} s, {Loudness.Measure(left, right):0.0} LUFS, peak {Loudness.GetPeak(left, right):0.0} dB");
        output.Save(path, SoundFiles.ToOgg(path, quality: 1, left, right));
    }
}
