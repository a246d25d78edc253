namespace Engine.Platform;

/// <summary>Makes sounds heard. Time and state of playing are kept above it.</summary>
public interface ISoundOut
{
    /// <summary>Starts a sound; returns a voice for the calls below, 0 when nothing can be heard.</summary>
    int Start(Clip clip, float from, float volume, bool loop);
    void SetVolume(int voice, float volume);
    void Pause(int voice, bool paused);
    void Stop(int voice);
}

/// <summary>Stands in where there is no sound device.</summary>
public sealed class NoSoundOut : ISoundOut
{
    public int Start(Clip clip, float from, float volume, bool loop) => 0;
    public void SetVolume(int voice, float volume) { }
    public void Pause(int voice, bool paused) { }
    public void Stop(int voice) { }
}
