namespace Engine;

/// <summary>
/// The pictures of the content that take up room, decoded or on the graphics device. A new scene frees those that it has neither asked
/// for nor drawn, whoever may still refer to them; they are decoded again when they are needed after all.
/// </summary>
internal static class TexturesInUse
{
    /// <summary>What is decoded for a scene is mostly shown by then. The rest belongs to windows that may never open.</summary>
    private const float SecondsOfWaiting = 2;

    // Scenes load ahead on other threads.
    private static readonly Lock Gate = new();

    /// <summary>With the time at which each was asked for.</summary>
    private static readonly Dictionary<Texture, double> Held = [];
    private static int _scene = 1;

    /// <summary>Whatever a scene asks for is decoded at once on another thread, while the scene is still being built.</summary>
    public static void Note(Texture? texture)
    {
        if (texture is not { IsContent: true } || texture.LastScene == _scene || EngineHost.IsHeadless)
            return;
        lock (Gate)
        {
            texture.LastScene = _scene;
            if (Held.TryAdd(texture, Time.Now))
                texture.PrepareSoon();
        }
    }

    /// <summary>
    /// For everything in a frame, before it is drawn. What the drawer has at half its size, and is now shown larger, is decoded once more
    /// and soon takes its place; a picture of the window that is saved waits for it.
    /// </summary>
    public static void NoteShown(Texture texture)
    {
        Note(texture);
        if (!texture.IsHalved || texture.MayBeHalved)
            return;
        texture.PrepareSoon();
        if (!Screen.IsPictureWanted)
            return;
        texture.Prepare();
        EngineHost.Window.Bring(texture);
    }

    /// <summary>
    /// A decoded picture takes the place of its half-size copy, or has waited long enough to be shown. One in a frame, as it takes time.
    /// </summary>
    public static void BringOneThatWaits()
    {
        if (EngineHost.IsHeadless)
            return;
        Texture? waiting = null;
        lock (Gate)
        {
            foreach (var (texture, since) in Held)
            {
                if (!texture.IsPrepared || !texture.IsHalved && Time.Now < since + SecondsOfWaiting)
                    continue;
                waiting = texture;
                break;
            }
        }

        if (waiting is not null)
            EngineHost.Window.Bring(waiting);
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
            foreach (var texture in Held.Keys.Where(texture => texture.LastScene != _scene && isMeant(texture)).ToList())
            {
                Held.Remove(texture);
                texture.Release();
            }
        }
    }
}
