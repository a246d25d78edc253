/*
 * Answers the engine's window calls without a screen: it remembers the size and mode last set,
 * keeps the clipboard text in memory, and ignores input and pictures.
 */
namespace Engine.Platform;

/// <summary>Stands in where there is no window.</summary>
internal sealed class NoWindow(int width, int height) : IWindow
{
    public int Width { get; private set; } = width;
    public int Height { get; private set; } = height;
    public (int X, int Y) Corner => default;
    /// <summary>
    /// Stays at the size given at construction, and Room with it, whatever Change sets later.
    /// </summary>
    public Vector2 NativeSize { get; } = new(width, height);
    public Vector2 Room => NativeSize;
    public bool IsMaximised { get; private set; }
    public IReadOnlyList<Resolution> Resolutions { get; } = [new(1280, 720, 60), new(1920, 1080, 60), new(3840, 2160, 60)];
    public string Clipboard { get; set; } = "";
    public bool AlwaysComposes => false;

    public void Read(InputState into) { }

    public void TakeText(TextSource source, Box caret) { }

    public void DropComposed() { }

    /// <summary>
    /// Reads no clock: each call passes one fixed step for both arguments, however long the last
    /// frame took.
    /// </summary>
    public void RunFrame() => EngineHost.RunFrame(EngineHost.FixedStep, EngineHost.FixedStep);

    public bool Change(int newWidth, int newHeight, ScreenMode mode, int rate)
    {
        Width = newWidth;
        Height = newHeight;
        IsMaximised = mode == ScreenMode.Maximised;
        return true;
    }

    public void ShowCursor(bool visible) { }

    /// <summary>
    /// Writes no file, but must still end the operation, or code that waits for it would never go
    /// on.
    /// </summary>
    public void Capture(string file, Operation operation) => operation.IsDone = true;

    public void CopyPicture(ref uint[] pixels) { }

    /// <summary>
    /// Ends at once like Capture, without running draw.
    /// </summary>
    public void CaptureLarger(string file, int times, Action draw, Operation operation) => operation.IsDone = true;

    public void Bring(Texture texture) { }

    public void FreePictures() { }

    public void Close() { }
}
