namespace Client;

/// <summary>Plays the short sounds of the game by their ids.</summary>
public static class Fx
{
    public static float Volume => GlobalPrefs_core.Instance.SoundFxVolume;

    public static void Play(string id) => FxSingleton_core.Instance.PlayFx(id);

    /// <summary>In seconds; 0 for a sound that is not there.</summary>
    public static float GetLength(string id) => FxSingleton_core.Instance.GetAudioClipLengthForSoundName(id);
}
