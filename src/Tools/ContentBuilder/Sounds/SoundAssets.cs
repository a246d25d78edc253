namespace Tools.ContentBuilder;

/// <summary>Writes sounds where the game looks for them, and tells how long and how loud each of them is.</summary>
public static class SoundAssets
{
    public static void Build(Effect effect, ContentOutput output)
    {
        var sound = Mastering.Finish(effect.Make(), effect.Softer);
        Console.WriteLine($"  {sound.Length:0.00} s, {Loudness.Measure(sound):0.0} LUFS, peak {Loudness.GetPeak(sound):0.0} dB");
        output.Save($"Sounds/Effects/{effect.Id}.wav", SoundFiles.ToWav(sound));
    }
}
