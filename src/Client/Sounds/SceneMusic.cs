namespace Client;

/// <summary>The music of a scene. Which pieces play there, how loud and with which fades is set here alone.</summary>
public static class SceneMusic
{
    public const string Menu = "Menu", Game = "Game";

    /// <summary>Plays the pieces of a folder one after the other for as long as the scene is there.</summary>
    public static MusicLooper_Core Play(string folder) =>
        SceneObject.New<MusicLooper_Core>("Music", null, music => music.AudioClips = MusicLooper_Core.GetTracks(folder));
}
