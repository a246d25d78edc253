namespace Engine;

/// <summary>
/// The pictures of the content that take up room, decoded or on the graphics device. A new scene frees those that it has neither asked
/// for nor drawn, whoever may still refer to them; they are decoded again when they are needed after all.
/// </summary>
internal static class TexturesInUse
{
    // Scenes load ahead on other threads.
    private static readonly Lock Gate = new();
    private static readonly HashSet<Texture> Held = [];
    private static int _scene = 1;

    /// <summary>Whatever a scene asks for is decoded at once on another thread, while the scene is still being built.</summary>
    public static void Note(Texture? texture)
    {
        if (texture is not { IsContent: true } || texture.LastScene == _scene || EngineHost.IsHeadless)
            return;
        lock (Gate)
        {
            texture.LastScene = _scene;
            if (Held.Add(texture))
                texture.PrepareSoon();
        }
    }

    public static void BeginScene() => _scene++;

    /// <summary>
    /// Before the new scene is built: the old one's maps, backgrounds and figures take most of the room, and are seldom needed again.
    /// Sheets of small pictures are.
    /// </summary>
    public static void FreeLarge() => Free(texture => !texture.IsShared);

    public static void FreeOthers() => Free(_ => true);

    public static void Reset()
    {
        BeginScene();
        FreeOthers();
    }

    private static void Free(Predicate<Texture> isMeant)
    {
        lock (Gate)
        {
            foreach (var texture in Held.Where(texture => texture.LastScene != _scene && isMeant(texture)).ToList())
            {
                Held.Remove(texture);
                texture.Release();
            }
        }
    }
}
