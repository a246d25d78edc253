namespace Core;

/// <summary>
/// Plays the tracks of a scene without end, each fading in and out. Chance decides their order, but none is heard twice in a row, not even
/// where one scene follows another with the same tracks.
/// </summary>
public sealed class MusicLooper_Core : Component
{
    private static Random? _chance;

    /// <summary>The names of all tracks that were played, also in other scenes; the last one at the end.</summary>
    private static readonly List<string> Heard = [];

    private readonly List<int> _soundtrackSet = [];
    private AudioSource _source = null!;
    private Fade _fade;
    private bool _isSilenced;

    private enum Fade { None, In, Out }

    /// <summary>In seconds. 0 lets the tracks end as they are.</summary>
    public float FadeDuration { get; set; } = 3;
    public IReadOnlyList<Clip> AudioClips { get; set; } = [];

    private static float Wanted => SliderGain.At(GlobalPrefs_core.Instance.MusicVolume);

    /// <summary>All tracks of a folder below content/Sounds/Music.</summary>
    public static IReadOnlyList<Clip> GetTracks(string folder) =>
    [
        .. new ContentFolder(App.ContentFolder).GetFiles($"Sounds/Music/{folder}")
            .Select(file => Resources.Clip(Path.ChangeExtension(file, null))).OfType<Clip>(),
    ];

    internal static void Reset()
    {
        _chance = null;
        Heard.Clear();
    }

    public void FadeIn(float duration)
    {
        _isSilenced = false;
        if (_fade != Fade.In)
            startFadeIn(duration);
    }

    /// <summary>Silence until <see cref="FadeIn"/>, also when the track ends meanwhile.</summary>
    public void FadeOut(float duration)
    {
        _isSilenced = true;
        if (_fade != Fade.Out)
            startFadingOut(duration);
    }

    /// <summary>Begins anew even when such a fade is under way, as the next one does. What is heard already is not interrupted.</summary>
    public void startFadeIn(float duration) => BeginFade(Fade.In, duration);

    public void startFadingOut(float duration) => BeginFade(Fade.Out, duration);

    protected override void Created()
    {
        _source = Object.Add<AudioSource>();
        _source.Volume = 0;
        GlobalPrefs_core.Instance.OnMusicOnPrefsChanged += FollowVolume;
    }

    protected override void BecameActive() => PlayNext();

    protected override void EveryFrame()
    {
        if (!_source.IsPlaying)
        {
            if (_fade != Fade.Out && !_isSilenced)
                PlayNext();
        }
        else if (FadeDuration > 0 && _fade == Fade.None && _source.Clip!.Length - _source.Time <= FadeDuration)
            startFadingOut(FadeDuration);
    }

    protected override void BecameInactive() => _fade = Fade.None;

    protected override void Destroyed() => GlobalPrefs_core.Instance.OnMusicOnPrefsChanged -= FollowVolume;

    private void PlayNext()
    {
        if (AudioClips.Count == 0)
            return;
        if (_soundtrackSet.Count == 0)
            ShuffleTracks();
        var clip = AudioClips[_soundtrackSet[0]];
        _soundtrackSet.RemoveAt(0);
        Heard.Remove(clip.Name);
        Heard.Add(clip.Name);
        _isSilenced = false;
        _source.Clip = clip;
        _source.Volume = 0;
        _source.Play();
        startFadeIn(FadeDuration);
    }

    private void ShuffleTracks()
    {
        _soundtrackSet.AddRange(Enumerable.Range(0, AudioClips.Count));
        _chance ??= EngineHost.NewChance();
        _chance.Shuffle(System.Runtime.InteropServices.CollectionsMarshal.AsSpan(_soundtrackSet));
        var last = _soundtrackSet.MaxBy(track => Heard.IndexOf(AudioClips[track].Name));
        if (_soundtrackSet.Count > 1 && _soundtrackSet[0] == last)
            (_soundtrackSet[0], _soundtrackSet[1]) = (_soundtrackSet[1], _soundtrackSet[0]);
    }

    /// <summary>The slider in the settings is heard at once, but silence that has begun comes to its end.</summary>
    private void FollowVolume(float volume)
    {
        if (_fade == Fade.Out || _isSilenced)
            return;
        StopAll();
        _fade = Fade.None;
        _source.Volume = Wanted;
    }

    private void BeginFade(Fade fade, float duration)
    {
        StopAll();
        _fade = fade;
        Start(Run());

        Routine Run()
        {
            var from = _source.Volume;
            for (var time = 0f; time < duration; time += Time.Delta)
            {
                var part = time / duration;
                _source.Volume = fade == Fade.In ? float.Lerp(from, Wanted, part * part) : from * (1 - part);
                yield return Wait.NextFrame;
            }

            _source.Volume = fade == Fade.In ? Wanted : 0;
            _fade = Fade.None;
        }
    }
}
