using System.Diagnostics;
using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;

namespace Engine.Platform;

/// <summary>The real window, with its graphics device. Each of its frames is one frame of the engine.</summary>
internal sealed class GameWindow : Game, IWindow
{
    private const float LongestDelta = 0.1f;
    private const int RestingPause = 50;
    private const int FramesUntilFramed = 10; // by then the system has put its title bar on a new window
    private const int LeastSplashFrames = 4; // the first pictures of a new window may never reach the screen
    private const int FramesUntilKept = 3; // after a change of the window, its first pictures may go to a buffer that is thrown away
    private const int UsualRate = 60; // of screens that don't tell theirs
    private static readonly string[] SoftwareRenderers = ["llvmpipe", "softpipe", "swrast", "software", "GDI Generic"];

    private readonly GraphicsDeviceManager _graphics;
    private readonly WindowInput _input;
    private readonly FramePacer _pacer = new();
    private readonly Stopwatch _clock = new();
    private readonly List<Task> _saving = [];
    private readonly WindowOptions _options;
    private bool _isPlayed, _turnsOnce;
    private Splash? _splash;
    private int _framesAnew = FramesUntilKept;
    private int _splashFrames, _framesUntilFit = FramesUntilFramed;
    private System.Numerics.Vector2 _least;
    private ((int X, int Y) Corner, int Width, int Height) _place;

    // Before the library starts, which is before anything else of a window.
    static GameWindow() => Sdl.PrepareText();

    public GameWindow(WindowOptions options)
    {
        if (Sdl.DrawsNowhere)
        {
            throw XErrors.MissingLibrary is { } missing
                ? new NoGraphicsException(new FileNotFoundException($"{missing} is missing"))
                : new NoScreenException("The screen does not answer, so no window can be opened.");
        }

        XErrors.EndNoProgram();
        _options = options;
        Sdl.FindServer(Window.Handle);
        Screen.Scale = options.GrowsWithScreen ? Sdl.GetScale() : 1;
        SystemHeap.ReturnLargeBlocksAtOnce();
        _graphics = new GraphicsDeviceManager(this)
        {
            GraphicsProfile = GraphicsProfile.HiDef,
            PreferredBackBufferWidth = (int)(options.Width * Screen.Scale),
            PreferredBackBufferHeight = (int)(options.Height * Screen.Scale),
            PreferredDepthStencilFormat = DepthFormat.Depth24Stencil8,
            SynchronizeWithVerticalRetrace = !options.Uncapped,
        };
        _graphics.PreparingDeviceSettings += (_, e) =>
            e.GraphicsDeviceInformation.PresentationParameters.RenderTargetUsage = RenderTargetUsage.PreserveContents;
        IsFixedTimeStep = false;
        IsMouseVisible = true;
        InactiveSleepTime = TimeSpan.Zero;
        Window.Title = options.Title;
        Window.AllowUserResizing = true;
        _input = new WindowInput(this);
    }

    public static GameWindow? Current => EngineHost.Window as GameWindow;

    /// <summary>What is drawn on instead of the window, for large pictures.</summary>
    public RenderTarget2D? Target { get; private set; }

    /// <summary>The picture in the window's buffer is still there after it was shown, so parts of it can be drawn anew.</summary>
    public bool KeepsPicture { get; private set; }

    /// <summary>Nobody knows what the window shows, so everything must be drawn.</summary>
    public bool HasLostPicture => _framesAnew > 0;

    /// <summary>Something was drawn in this frame. Without it the screen goes on showing the last picture.</summary>
    public bool HasNewPicture { get; set; }

    /// <summary>The size of what is drawn, which is the window without its frame.</summary>
    public int Width => GraphicsDevice?.PresentationParameters.BackBufferWidth ?? _graphics.PreferredBackBufferWidth;
    public int Height => GraphicsDevice?.PresentationParameters.BackBufferHeight ?? _graphics.PreferredBackBufferHeight;

    public string Clipboard
    {
        get => Sdl.Clipboard;
        set => Sdl.Clipboard = value;
    }

    public (int X, int Y) Corner => (Window.ClientBounds.X, Window.ClientBounds.Y);

    public System.Numerics.Vector2 NativeSize
    {
        get
        {
            var mode = GraphicsAdapter.DefaultAdapter.CurrentDisplayMode;
            return new(mode.Width, mode.Height);
        }
    }

    public bool AlwaysComposes => Sdl.AlwaysComposes;

    public System.Numerics.Vector2 Room => Sdl.GetRoom(Window.Handle);

    public bool IsMaximised => Sdl.IsMaximised(Window.Handle);

    public IReadOnlyList<Resolution> Resolutions =>
    [
        .. Sdl.Modes().Select(m => new Resolution(m.Width, m.Height, m.Rate > 0 ? m.Rate : UsualRate)).Distinct()
            .OrderBy(m => m.Width).ThenBy(m => m.Height).ThenBy(m => m.Rate),
    ];

    private bool IsDrawingDue => !_options.DrawsOnlyPictures || Time.Frame % _options.DrawsOneIn == 0 || Screen.IsPictureWanted;

    public void Read(InputState into)
    {
        var place = (Corner, Width, Height);
        into.IsMouseCarried = place != _place;
        if (into.IsMouseCarried && Sdl.HasMouse(Window.Handle))
            Sdl.PutPointer(Sdl.FindPointer());
        _place = place;
        _input.Read(into);
    }

    public void TakeText(TextSource source, Box caret) => _input.Text.Take(source, caret, Height);

    public void DropComposed() => Sdl.DropComposed();

    public void ShowCursor(bool visible) => IsMouseVisible = visible;

    /// <remarks>The library leaves the rate to the system.</remarks>
    public bool Change(int width, int height, ScreenMode mode, int rate)
    {
        var (oldWidth, oldHeight, wasFull, wasHard) =
            (_graphics.PreferredBackBufferWidth, _graphics.PreferredBackBufferHeight, _graphics.IsFullScreen, _graphics.HardwareModeSwitch);
        var pointer = Sdl.FindPointer();
        var (x, y) = (Corner.X + Width / 2, Corner.Y + Height / 2);
        if (mode == ScreenMode.Windowed)
            (width, height) = ((int)Math.Max(width, _least.X), (int)Math.Max(height, _least.Y));
        try
        {
            if (mode != ScreenMode.Maximised)
                Sdl.Restore(Window.Handle); // a maximised window takes no other size
            _graphics.HardwareModeSwitch = mode == ScreenMode.Exclusive;
            _graphics.IsFullScreen = mode is ScreenMode.Exclusive or ScreenMode.Borderless;
            _graphics.PreferredBackBufferWidth = width;
            _graphics.PreferredBackBufferHeight = height;
            _graphics.ApplyChanges();
            if (!wasFull && mode == ScreenMode.Windowed)
                Sdl.Centre(Window.Handle, x, y); // the library mistakes the place of one that was maximised
            Sdl.PutPointer(pointer); // the library takes it along to its old place in the window
            if (mode == ScreenMode.Maximised)
                Sdl.Maximise(Window.Handle);
            _framesUntilFit = mode == ScreenMode.Windowed ? FramesUntilFramed : 0;
            return true;
        }
        catch (Exception e)
        {
            EngineLog.Write(LogKind.Warning, $"The screen can't show {width} x {height} ({mode}): {e.Message}");
            _graphics.PreferredBackBufferWidth = oldWidth;
            _graphics.PreferredBackBufferHeight = oldHeight;
            _graphics.IsFullScreen = wasFull;
            _graphics.HardwareModeSwitch = wasHard;
            _graphics.ApplyChanges();
            return false;
        }
    }

    public void Capture(string file, Operation operation) => Save(ReadPixels(), Width, Height, file, operation);

    public void CopyPicture(ref uint[] pixels)
    {
        if (pixels.Length != Width * Height)
            pixels = new uint[Width * Height];
        GraphicsDevice.GetBackBufferData(pixels);
    }

    public void CaptureLarger(string file, int times, Action draw, Operation operation)
    {
        int width = Width * times, height = Height * times;
        var pixels = new byte[width * height * 4];
        using (Target = new RenderTarget2D(GraphicsDevice, width, height, false, SurfaceFormat.Color, DepthFormat.Depth24Stencil8))
        {
            GraphicsDevice.SetRenderTarget(Target);
            draw();
            GraphicsDevice.SetRenderTarget(null);
            Target.GetData(pixels);
            Target = null;
        }

        Save(pixels, width, height, file, operation);
    }

    public void Bring(Texture texture) => DrawnTexture.Renew(texture, GraphicsDevice);

    /// <remarks>
    /// The library waits until two more pictures were shown. Here the last one is shown again, which needs a window that keeps it; without
    /// one the textures are not in this program's memory anyway.
    /// </remarks>
    public void FreePictures()
    {
        for (var i = 0; i < 2 && KeepsPicture; i++)
            GraphicsDevice.Present();
    }

    /// <summary>Runs by the clock until the game ends.</summary>
    public void Play()
    {
        _isPlayed = true;
        _clock.Start();
        try
        {
            Run();
        }
        catch (Exception e) when (_splashFrames == 0)
        {
            // Before the first picture none of the game's own code has run.
            throw new NoGraphicsException(e);
        }
    }

    /// <summary>Runs one frame of the fixed length, for scripts.</summary>
    public void RunFrame()
    {
        if (_options.Devices is not null)
            RunOneTurn();
        else if (GraphicsDevice is not null && !IsDrawingDue)
            EngineHost.RunFrame(EngineHost.FixedStep, EngineHost.FixedStep, draws: false);
        else
            RunOneFrame();
    }

    public void Close()
    {
        Task.WaitAll(_saving);
        _input.Dispose();
        // The library leaves this to its own loop, which does not run in the tools that open window after window.
        if (_turnsOnce)
            RunLastTurn();
        else if (!_isPlayed)
            Sdl.DeleteDrawingContext();
        Dispose();
    }

    /// <summary>
    /// A game that must rest in the background shows its last picture until the player comes back. One that nobody can see goes on
    /// slowly and draws nothing.
    /// </summary>
    protected override void Update(GameTime gameTime)
    {
        if (GraphicsDevice.IsDisposed)
        {
            SuppressDraw();
            return;
        }

        var rests = !(IsActive || App.RunInBackground || Input.Now.Focused || MainThread.HasPosted);
        if (!rests && !(_isPlayed && Sdl.IsOutOfSight(Window.Handle)))
            return;
        SuppressDraw();
        Thread.Sleep(RestingPause);
        if (!rests)
            RunByTheClock(draws: false);
    }

    protected override void LoadContent()
    {
        KeepLeastSize();
        if (ContentFiles.Find(_options.Icon, ".png") is { } file)
        {
            var icon = StbImageSharp.ImageResult.FromMemory(File.ReadAllBytes(file), StbImageSharp.ColorComponents.RedGreenBlueAlpha);
            Sdl.SetIcon(Window.Handle, icon.Data, icon.Width, icon.Height);
        }

        // Software renderers are known by the name of their adapter.
        var name = GraphicsAdapter.DefaultAdapter.Description ?? "";
        App.HasGraphicsCard = !SoftwareRenderers.Any(known => name.Contains(known, StringComparison.OrdinalIgnoreCase));

        // The only one of which we know it: it draws into plain memory, which it copies to the screen.
        KeepsPicture = OperatingSystem.IsLinux() && name.StartsWith("llvmpipe", StringComparison.Ordinal) && !_options.UsesOwnCanvas;
        GraphicsDevice.DeviceReset += (_, _) => _framesAnew = FramesUntilKept;
    }

    protected override void Draw(GameTime gameTime)
    {
        if (Sdl.TakeChanged())
        {
            _framesAnew = FramesUntilKept;
            KeepLeastSize();
        }

        if (!_isPlayed)
        {
            if (_options.StepsByTheClock)
                RunByTheClock(draws: true);
            else
                EngineHost.RunFrame(EngineHost.FixedStep, EngineHost.FixedStep, IsDrawingDue);
            return;
        }

        // The first frame of a scene takes a while, so the splash comes on the screen before it.
        if (_splashFrames < LeastSplashFrames)
        {
            if (Screen.IsChangeWanted)
                Screen.Advance(this); // the splash fills the window that the last start had
            _pacer.Wait(App.TargetRate); // the system gives it its size meanwhile
            DrawSplash();
            _splashFrames++;
            return;
        }

        _pacer.Wait(App.TargetRate);
        Calm.Advance(Sdl.TakeInput());
        if (Calm.IsOn)
            _pacer.Wait(App.TargetRate);
        RunByTheClock(draws: true);
        if (Scenes.Current == "")
        {
            DrawSplash();
            return;
        }

        _splash?.Dispose();
        _splash = null;
        if (_framesUntilFit > 0 && --_framesUntilFit == 0 && (Width > Room.X || Height > Room.Y))
            Sdl.Maximise(Window.Handle);
    }

    protected override void EndDraw()
    {
        if (HasNewPicture)
        {
            HasNewPicture = false;
            _framesAnew = Math.Max(0, _framesAnew - 1);
            base.EndDraw();
        }
    }

    /// <summary>What the screen has room for is only known once the window has its frame, and changes with the screen.</summary>
    private void KeepLeastSize()
    {
        var scale = _options.GrowsWithScreen ? Screen.Scale : 1; // who has asked for a size gets it
        var usual = new System.Numerics.Vector2(WindowOptions.LeastWidth, WindowOptions.LeastHeight) * scale;
        var least = System.Numerics.Vector2.Min(usual, Room);
        if (!_isPlayed || least == _least)
            return; // a script gets any size
        _least = least;
        Sdl.SetLeastSize(Window.Handle, (int)least.X, (int)least.Y);
    }

    /// <summary>
    /// Only the library's own loop takes what the devices have sent. Once it was told to exit, it ends after each turn; the first one
    /// draws nothing.
    /// </summary>
    private void RunOneTurn()
    {
        ScriptedInput.Pass(_options.Devices!);
        if (!_turnsOnce)
        {
            _turnsOnce = true;
            Exit();
            Run();
        }

        Run();
    }

    private void RunLastTurn()
    {
        GraphicsDevice.Dispose();
        Run();
    }

    private void DrawSplash()
    {
        (_splash ??= new Splash(GraphicsDevice, _options)).Draw();
        HasNewPicture = true;
        _framesAnew = FramesUntilKept;
    }

    private void RunByTheClock(bool draws)
    {
        var passed = (float)_clock.Elapsed.TotalSeconds;
        _clock.Restart();
        if (_isPlayed)
            Screen.Scale = Sdl.GetScale(Window.Handle);
        EngineHost.RunFrame(MathF.Min(passed, LongestDelta), passed, draws);
        if (App.IsEnding)
            Exit();
    }

    private byte[] ReadPixels()
    {
        var pixels = new byte[Width * Height * 4];
        GraphicsDevice.GetBackBufferData(pixels);
        return pixels;
    }

    /// <summary>Writes the file on another thread.</summary>
    private void Save(byte[] pixels, int width, int height, string file, Operation operation)
    {
        _saving.RemoveAll(t => t.IsCompleted);
        _saving.Add(Task.Run(() =>
        {
            try
            {
                var unfinished = file + ".part";
                PictureFile.SavePng(pixels, width, height, unfinished);
                File.Move(unfinished, file, true);
            }
            catch (Exception e)
            {
                operation.Error = e.Message;
                EngineLog.Write(LogKind.Error, $"No picture of the window was saved: {e.Message}");
            }

            operation.IsDone = true;
        }));
    }
}
