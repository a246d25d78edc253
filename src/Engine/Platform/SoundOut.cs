namespace Engine.Platform;

/// <summary>
/// Plays sounds on the machine's sound device, from a thread of its own, so that a sound service that answers late holds up no frame. While
/// there is no device, or while it sleeps, it looks for one, and the sounds run on unheard.
/// </summary>
internal sealed class SoundOut(ISoundDevice device, TimeProvider clock) : ISoundOut
{
    private const int RoundLength = 50; // in milliseconds
    private const int LongestGoodbye = 300;

    private readonly ShortSounds _short = new();

    // Also guards what other threads tell the voices.
    private readonly List<Voice> _voices = [];
    private bool _hasNews, _isClosed;

    // Only for the thread that plays.
    private readonly SoundDeviceWatch _watch = new(device, clock);
    private readonly List<Voice> _present = [];
    private readonly HashSet<string> _broken = [];

    private Thread? _thread;
    private int _last;

    public static SoundOut Begin()
    {
        var sound = new SoundOut(new OpenAlDevice(), TimeProvider.System);
        sound._thread = new Thread(sound.Run) { Name = "Sound", IsBackground = true, Priority = ThreadPriority.AboveNormal };
        sound._thread.Start();
        return sound;
    }

    public void Prepare(IReadOnlyList<Clip> clips) => _short.Prepare(clips);

    public int Start(Clip clip, float from, float volume, bool loop, float speed = 1)
    {
        if (clip.File == "")
            return 0;
        lock (_voices)
        {
            _voices.Add(new Voice(++_last, clip, from, loop, speed, clock) { Volume = volume });
            Wake();
            return _last;
        }
    }

    public void SetVolume(int voice, float volume)
    {
        lock (_voices)
            if (Find(voice) is { } found && found.Volume != volume)
            {
                found.Volume = volume;
                Wake();
            }
    }

    public void Pause(int voice, bool paused)
    {
        lock (_voices)
            if (Find(voice) is { } found)
            {
                found.IsPaused = paused;
                Wake();
            }
    }

    public void Stop(int voice)
    {
        lock (_voices)
            if (Find(voice) is { } found)
            {
                found.IsStopped = true;
                Wake();
            }
    }

    public void Close()
    {
        lock (_voices)
        {
            _isClosed = true;
            Wake();
        }

        if (_thread?.Join(LongestGoodbye) == false)
            OpenAl.EndWithoutGoodbye();
    }

    /// <summary>Brings what is heard up to what was asked for.</summary>
    internal void Turn()
    {
        _present.Clear();
        lock (_voices)
            _present.AddRange(_voices);
        var heard = _watch.Look();
        foreach (var voice in _present)
        {
            if (Follow(voice, heard))
                continue;
            voice.Silence();
            lock (_voices)
                _voices.Remove(voice);
        }
    }

    private void Run()
    {
        try
        {
            while (WaitForNews())
                Turn();
            foreach (var voice in _present)
                voice.Silence();
            _watch.Close();
        }
        catch (Exception e) // a game goes on without sound, too
        {
            EngineLog.Write(LogKind.Warning, $"There is no sound any more: {e.Message}");
        }
    }

    /// <summary>False when the game has ended.</summary>
    private bool WaitForNews()
    {
        lock (_voices)
        {
            if (!_hasNews)
                Monitor.Wait(_voices, _voices.Count == 0 ? Timeout.Infinite : RoundLength);
            _hasNews = false;
            return !_isClosed;
        }
    }

    private void Wake()
    {
        _hasNews = true;
        Monitor.Pulse(_voices);
    }

    private Voice? Find(int id)
    {
        foreach (var voice in _voices)
            if (voice.Id == id)
                return voice;
        return null;
    }

    /// <summary>False when the voice has nothing more to say.</summary>
    private bool Follow(Voice voice, ISoundDevice? heard)
    {
        if (_broken.Contains(voice.Clip.File))
            return false;
        try
        {
            return voice.Follow(heard, _short);
        }
        catch (Exception e) // the file is damaged, maybe only in the middle
        {
            _broken.Add(voice.Clip.File);
            EngineLog.Write(LogKind.Warning, $"The sound \"{voice.Clip.Name}\" can't be played: {e.Message}");
            return false;
        }
    }
}
