namespace Engine.Platform;

/// <summary>Makes sounds heard. Time and state of playing are kept above it.</summary>
internal interface ISoundOut
{
    /// <summary>Makes short sounds ready, so that each is heard in the moment in which it starts.</summary>
    void Prepare(IReadOnlyList<Clip> clips);

    /// <summary>Starts a sound; returns a voice for the calls below, 0 when there is nothing to hear.</summary>
    /// <param name="speed">1 plays it as it was recorded; a higher one also raises its tone.</param>
    int Start(Clip clip, float from, float volume, bool loop, float speed = 1);

    // A voice that has ended, or was never there, is no fault in any of these.
    void SetVolume(int voice, float volume);
    void Pause(int voice, bool paused);
    void Stop(int voice);

    /// <summary>Ends all sounds and lets go of the device.</summary>
    void Close();
}

/// <summary>Stands in where nobody listens.</summary>
internal sealed class NoSoundOut : ISoundOut
{
    public void Prepare(IReadOnlyList<Clip> clips) { }
    public int Start(Clip clip, float from, float volume, bool loop, float speed) => 0;
    public void SetVolume(int voice, float volume) { }
    public void Pause(int voice, bool paused) { }
    public void Stop(int voice) { }
    public void Close() { }
}
