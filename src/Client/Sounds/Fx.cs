namespace Client;

/// <summary>Plays the short sounds of the game by their ids.</summary>
public static class Fx
{
    private static AudioSource? source;

    /// <summary>As the player wants it, from 0 to 1.</summary>
    public static float Volume { get; set; } = 1;

    public static void Play(string id)
    {
        if (Volume <= 0 || Find(id) is not { } clip)
            return;
        if (!Objects.Exists(source))
        {
            var speaker = SceneObject.New("Sound Effects");
            Objects.KeepAcrossScenes(speaker);
            source = speaker.Add<AudioSource>();
        }

        source.PlayOnce(clip, Volume);
    }

    /// <summary>In seconds; 0 for a sound that is not there.</summary>
    public static float GetLength(string id) => Find(id)?.Length ?? 0;

    private static Clip? Find(string id) => Resources.Clip("Sounds/Effects/" + id);
}
