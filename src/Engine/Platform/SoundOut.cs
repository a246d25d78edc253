using Microsoft.Xna.Framework.Audio;

namespace Engine.Platform;

/// <summary>Plays sounds on the machine's sound device. Without one it stays silent after one line in the log.</summary>
internal sealed class SoundOut : ISoundOut
{
    private readonly List<Voice> _voices = [];
    private readonly HashSet<string> _broken = [];
    private int _last;
    private bool _isSilent;

    public int Start(Clip clip, float from, float volume, bool loop)
    {
        if (_isSilent || clip.File == "" || _broken.Contains(clip.File))
            return 0;
        SoundFile? file = null;
        try
        {
            file = SoundFile.OpenToPlay(clip.File);
            file.Seek(from);
            var voice = new Voice(++_last, clip, file, volume, loop);
            _voices.Add(voice);
            return voice.Id;
        }
        catch (Exception e) when (e is NoAudioHardwareException or DllNotFoundException or TypeInitializationException)
        {
            file?.Dispose();
            _isSilent = true;
            EngineLog.Write(LogKind.Note, $"There is no sound: {e.Message}");
        }
        catch (InstancePlayLimitException) // so much sounds already that nobody misses it
        {
            file?.Dispose();
        }
        catch (Exception e)
        {
            file?.Dispose();
            GiveUp(clip, e);
        }

        return 0;
    }

    public void SetVolume(int voice, float volume) => Find(voice)?.SetVolume(volume);

    public void Pause(int voice, bool paused) => Find(voice)?.Pause(paused);

    public void Stop(int voice)
    {
        if (Find(voice) is not { } found)
            return;
        _voices.Remove(found);
        found.Dispose();
    }

    public void Feed()
    {
        for (var i = _voices.Count - 1; i >= 0; i--)
        {
            var voice = _voices[i];
            try
            {
                if (voice.Feed())
                    continue;
            }
            catch (Exception e) // damaged somewhere in the middle
            {
                GiveUp(voice.Clip, e);
            }

            voice.Dispose();
            _voices.RemoveAt(i);
        }
    }

    private void GiveUp(Clip clip, Exception fault)
    {
        _broken.Add(clip.File);
        EngineLog.Write(LogKind.Warning, $"The sound \"{clip.Name}\" can't be played: {fault.Message}");
    }

    private Voice? Find(int id)
    {
        foreach (var voice in _voices)
            if (voice.Id == id)
                return voice;
        return null;
    }

    /// <summary>One sound on its way to the device, a few pieces ahead of what is heard.</summary>
    private sealed class Voice : IDisposable
    {
        private const int PiecesAhead = 3;
        private const float PieceLength = 0.25f;

        private readonly SoundFile _file;
        private readonly DynamicSoundEffectInstance _out;
        private readonly short[] _samples;
        private readonly byte[] _bytes;
        private readonly bool _loop;
        private bool _isRead;

        public Voice(int id, Clip clip, SoundFile file, float volume, bool loop)
        {
            Id = id;
            Clip = clip;
            _file = file;
            _loop = loop;
            _out = new DynamicSoundEffectInstance(file.Rate,
                file.Channels == 1 ? AudioChannels.Mono : AudioChannels.Stereo)
            { Volume = volume };
            _samples = new short[(int)(file.Rate * PieceLength) * file.Channels];
            _bytes = new byte[_samples.Length * 2];
            Feed();
            _out.Play();
        }

        public int Id { get; }
        public Clip Clip { get; }

        public void SetVolume(float volume) => _out.Volume = volume;

        public void Pause(bool paused)
        {
            if (paused)
                _out.Pause();
            else
                _out.Resume();
        }

        /// <summary>False when everything has been heard.</summary>
        public bool Feed()
        {
            while (!_isRead && _out.PendingBufferCount < PiecesAhead)
            {
                var count = _file.Read(_samples);
                if (count == 0 && _loop && _file.Length > 0)
                {
                    _file.Seek(0);
                    count = _file.Read(_samples);
                }

                if (count == 0)
                {
                    _isRead = true;
                    break;
                }

                Buffer.BlockCopy(_samples, 0, _bytes, 0, count * 2);
                _out.SubmitBuffer(_bytes, 0, count * 2);
            }

            return !_isRead || _out.PendingBufferCount > 0;
        }

        public void Dispose()
        {
            _out.Dispose();
            _file.Dispose();
        }
    }
}
