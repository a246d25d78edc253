namespace Core;

/// <summary>The one player of sound effects. Sounds overlap; windows that close and open in one frame make one sound.</summary>
public sealed class FxSingleton_core : Component
{
    private const string AudioClipsPath = "Sounds/Effects/";
    private const float MuteThreshold = 0.01f, SoftestVariation = 0.8f, WidestDetuning = 0.05f;

    private static readonly Random Chance = new();

    private static FxSingleton_core? _instance;

    private readonly Dictionary<string, Clip> _latestRecordings = [];
    private RoutineHandle _windowSounds;
    private string _windowSound = "";

    public static FxSingleton_core Instance => CreateFxSingletonIfNotExist();

    // A scene that is still being built may ask for a sound.
    private AudioSource Source => field ??= Object.Add<AudioSource>();

    public static FxSingleton_core CreateFxSingletonIfNotExist() => SingleInstance.GetForWholeRun(ref _instance, "SoundFx");

    /// <param name="soundName">An id of <see cref="SoundType_core"/> or of the game's own sounds.</param>
    /// <param name="onFinished">Called after the sound's length; never when there is no such sound.</param>
    public void PlayFx(string soundName, Action<string>? onFinished = null)
    {
        if (ChooseRecording(soundName) is not { } clip)
            return;
        if (SoundType_core.GetVariation(soundName) is null)
            Source.PlayOnce(clip);
        else
            Source.PlayOnce(clip, Between(SoftestVariation, 1), Between(1 - WidestDetuning, 1 + WidestDetuning));
        if (onFinished is not null)
            Start(Report());

        Routine Report()
        {
            yield return Wait.Seconds(clip.Length);
            onFinished(soundName);
        }
    }

    /// <summary>Plays a sound by its number in the list of all sounds.</summary>
    public void PlayFx(int soundId, Action<int>? onFinished = null)
    {
        if (SoundType_core.GetAllAudioClipsNames().ElementAtOrDefault(soundId) is { } name)
            PlayFx(name, onFinished is null ? null : _ => onFinished(soundId));
    }

    public void PlayWindowOpenFx() => PlayWindowSound(SoundType_core.WindowShow);

    public void PlayWindowCloseFx() => PlayWindowSound(SoundType_core.WindowHide);

    /// <summary>In seconds; 0 for a sound that is not there.</summary>
    public float GetAudioClipLengthForSoundName(string soundName) => FindClip(soundName)?.Length ?? 0;

    protected override void Created()
    {
        FollowVolume(GlobalPrefs_core.Instance.SoundFxVolume);
        GlobalPrefs_core.Instance.OnSoundFxOnPrefsChanged += FollowVolume;
        // A missing one is told now, not in the middle of a game.
        var recordings = SoundType_core.GetAllAudioClipsNames().SelectMany(SoundType_core.GetRecordings);
        Sounds.Prepare([.. recordings.Select(FindClip).OfType<Clip>()]);
    }

    protected override void Destroyed() => GlobalPrefs_core.Instance.OnSoundFxOnPrefsChanged -= FollowVolume;

    private static Clip? FindClip(string name) => Resources.Clip(AudioClipsPath + name);

    private static float Between(float least, float most) => float.Lerp(least, most, Chance.NextSingle());

    /// <summary>Never the same one twice in a row.</summary>
    private Clip? ChooseRecording(string id)
    {
        if (SoundType_core.GetVariation(id) is not { Recordings: > 1 })
            return FindClip(id);
        var latest = _latestRecordings.GetValueOrDefault(id);
        var others = SoundType_core.GetRecordings(id).Select(FindClip).OfType<Clip>().Where(clip => clip != latest).ToList();
        return others.Count == 0 ? latest : _latestRecordings[id] = others[Chance.Next(others.Count)];
    }

    private void FollowVolume(float volume)
    {
        Source.Mute = volume < MuteThreshold;
        Source.Volume = SliderGain.At(volume);
    }

    private void PlayWindowSound(string sound)
    {
        _windowSound = sound;
        if (!_windowSounds.IsRunning)
            _windowSounds = Start(PlayLastWindowSound());
    }

    private Routine PlayLastWindowSound()
    {
        yield return Wait.EndOfFrame;
        yield return Wait.EndOfFrame;
        PlayFx(_windowSound);
    }
}
