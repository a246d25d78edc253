using System.Runtime.InteropServices;
using Microsoft.Xna.Framework.Audio;

namespace Engine.Platform;

/// <summary>Plays sounds on the machine's sound device. Without one it stays silent after one line in the log.</summary>
internal sealed class SoundOut : ISoundOut
{
    private readonly ShortSounds _short = new();
    private readonly List<Voice> _voices = [];
    private readonly HashSet<string> _broken = [];
    private int _last;
    private bool _isSilent;

    public void Prepare(IReadOnlyList<Clip> clips) => _short.Prepare(clips);

    public int Start(Clip clip, float from, float volume, bool loop, float speed)
    {
        if (_isSilent || clip.File == "" || _broken.Contains(clip.File))
            return 0;
        SoundFile? file = null;
        try
        {
            file = ShortSounds.IsShort(clip) ? _short.Open(clip) : new MusicStream(clip.File);
            file.Seek(from);
            var voice = new Voice(++_last, clip, file, volume, loop, speed);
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
        private readonly byte[] _piece;
        private readonly bool _loop;

        public Voice(int id, Clip clip, SoundFile file, float volume, bool loop, float speed)
        {
            Id = id;
            Clip = clip;
            _file = file;
            _loop = loop;
            // The device plays a single channel more softly than two, so every sound gets two.
            _out = new DynamicSoundEffectInstance(file.Rate, AudioChannels.Stereo) { Volume = volume, Pitch = MathF.Log2(speed) };
            _piece = new byte[(int)(file.Rate * PieceLength) * 2 * sizeof(short)];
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
            while (_out.PendingBufferCount < PiecesAhead)
            {
                if (Read(MemoryMarshal.Cast<byte, short>(_piece.AsSpan())) is > 0 and var count)
                    _out.SubmitBuffer(_piece, 0, count * sizeof(short));
                else if (!_file.IsOver)
                    break;
                else if (_loop && _file.Length > 0)
                    _file.Seek(0);
                else
                    return _out.PendingBufferCount > 0;
            }

            return true;
        }

        public void Dispose()
        {
            _out.Dispose();
            _file.Dispose();
        }

        /// <summary>Both channels side by side.</summary>
        private int Read(Span<short> piece)
        {
            if (_file.Channels == 2)
                return _file.Read(piece);
            // Read into the second half and spread from there, the reader is never overtaken.
            var half = piece[(piece.Length / 2)..];
            var count = _file.Read(half);
            for (var i = 0; i < count; i++)
                piece[2 * i] = piece[2 * i + 1] = half[i];
            return 2 * count;
        }
    }
}
