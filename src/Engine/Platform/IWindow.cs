namespace Engine.Platform;

/// <summary>The window that the game is shown in.</summary>
internal interface IWindow
{
    int Width { get; }
    int Height { get; }

    /// <summary>Where the upper left corner of its picture stands on the screen, in pixels from the screen's own.</summary>
    (int X, int Y) Corner { get; }
    Vector2 NativeSize { get; }

    /// <summary>The largest picture of a window that stands on its screen as a whole, with its frame.</summary>
    Vector2 Room { get; }

    /// <summary>The player or the system has spread the window over what is free of the screen.</summary>
    bool IsMaximised { get; }
    IReadOnlyList<Resolution> Resolutions { get; }
    string Clipboard { get; set; }

    /// <summary>Input methods can't be kept out, not even where text is asked for from keys alone.</summary>
    bool AlwaysComposes { get; }

    /// <summary>Brings the devices' present state into <paramref name="into"/>.</summary>
    void Read(InputState into);

    /// <summary>Takes text from there. Input methods show their candidates at the caret.</summary>
    void TakeText(TextSource source, Box caret);

    /// <summary>Has the input method forget what it composes.</summary>
    void DropComposed();

    /// <summary>Runs the engine's next frame and shows it.</summary>
    void RunFrame();

    /// <summary>False when the system refuses.</summary>
    bool Change(int width, int height, ScreenMode mode, int rate);

    void ShowCursor(bool visible);

    /// <summary>Saves what was just drawn; <paramref name="operation"/> is done when the file is there.</summary>
    void Capture(string file, Operation operation);

    /// <summary>Copies what was just drawn, row by row from the top. The array is made anew when the window's size has changed.</summary>
    void CopyPicture(ref uint[] pixels);

    /// <summary>Draws once more, into a picture of several times the window's size, and saves that.</summary>
    void CaptureLarger(string file, int times, Action draw, Operation operation);

    /// <summary>Puts a decoded texture in the place of what the drawer has of it so far.</summary>
    void Bring(Texture texture);

    /// <summary>Frees the room of released textures at once, not when the next frames are shown.</summary>
    void FreePictures();

    void Close();
}
