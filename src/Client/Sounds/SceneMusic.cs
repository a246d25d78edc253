namespace Client;

/// <summary>
/// The music of a scene. Which pieces play there and with which fades is set here alone; how loud they are lies in the files.
/// </summary>
public static class SceneMusic
{
    public const string Menu = "Menu", Game = "Game";

    private const float FadeTime = 0.5f;

    /// <summary>Plays the pieces of a folder one after the other for as long as the scene is there.</summary>
    public static MusicLooper_Core Play(string folder) => SceneObject.New<MusicLooper_Core>("Music", null, music =>
    {
        music.AudioClips = MusicLooper_Core.GetTracks(folder);
        music.FadeDuration = FadeTime;
    });

    /// <summary>Makes room for what is more important, or for the next scene.</summary>
    public static void FadeOut(float seconds = FadeTime) => Objects.First<MusicLooper_Core>()?.FadeOut(seconds);

    public static void FadeIn() => Objects.First<MusicLooper_Core>()?.FadeIn(FadeTime);
}
