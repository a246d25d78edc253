using Engine.Platform;

namespace Engine;

/// <summary>Everything that sounds at the moment. Time runs on our own clock, the same with a sound device and without.</summary>
public static class Sounds
{
    /// <summary>The same sound many times at once is only louder.</summary>
    private const int MostOfOne = 4;

    private static readonly List<Playing> Short = [];

    /// <summary>False where the library that plays them is missing. The game runs without it, and nothing is heard.</summary>
    public static bool CanBePlayed => OpenAl.IsThere;

    /// <summary>Told the name of each clip that begins.</summary>
    public static event Action<string>? Played;

    /// <summary>A sound that runs to its end by itself.</summary>
    private readonly record struct Playing(AudioSource Source, Clip Clip, int Voice, float Volume, double Until);

    /// <summary>Makes short sounds ready in the background, before one of them is wanted.</summary>
    public static void Prepare(IReadOnlyList<Clip> clips) => EngineHost.Sound.Prepare(clips);

    internal static void PlayOnce(AudioSource source, Clip clip, float volume, float speed)
    {
        Short.RemoveAll(static p => Time.Real >= p.Until);
        var same = 0;
        foreach (var playing in Short)
            if (playing.Clip == clip)
                same++;
        if (same >= MostOfOne)
            return;
        var voice = EngineHost.Sound.Start(clip, 0, source.Loudness * volume, false, speed);
        Short.Add(new Playing(source, clip, voice, volume, Time.Real + clip.Length / speed));
        Tell(clip);
    }

    internal static void Tell(Clip clip) => Guard.Run(Played, clip.Name, "sound listener");

    internal static void VolumeChanged(AudioSource source)
    {
        foreach (var playing in Short)
            if (playing.Source == source)
                EngineHost.Sound.SetVolume(playing.Voice, source.Loudness * playing.Volume);
    }

    internal static void Stop(AudioSource source)
    {
        for (var i = Short.Count - 1; i >= 0; i--)
            if (Short[i].Source == source)
            {
                EngineHost.Sound.Stop(Short[i].Voice);
                Short.RemoveAt(i);
            }
    }

    internal static void Reset()
    {
        Short.Clear();
        Played = null;
    }
}
