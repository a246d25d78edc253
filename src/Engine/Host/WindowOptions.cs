namespace Engine;

/// <summary>How the window starts.</summary>
public sealed record WindowOptions
{
    /// <summary>A player's window is not made smaller, unless the screen is.</summary>
    public const int LeastWidth = 1024, LeastHeight = 576;

    public const int LongestSide = 8192;

    public string Title { get; init; } = "";

    /// <summary>The path of a picture in the content.</summary>
    public string Icon { get; init; } = "";

    /// <summary>The path of a picture that is shown, on <see cref="SplashGround"/>, until the first scene stands.</summary>
    public string Splash { get; init; } = "";
    public Color SplashGround { get; init; }
    public int Width { get; init; } = 1280;
    public int Height { get; init; } = 720;

    /// <summary>The size is meant for an ordinary screen, and grows on one of higher density.</summary>
    public bool GrowsWithScreen { get; init; }

    /// <summary>Runs as fast as it can, for measuring.</summary>
    public bool Uncapped { get; init; }

    /// <summary>Draws on a canvas of its own, as with a graphics card, also where the window itself would keep the picture.</summary>
    public bool UsesOwnCanvas { get; init; }

    /// <summary>The length of a frame that a script steps.</summary>
    public float Step { get; init; } = 1 / 60f;

    /// <summary>The frames that a script steps are as long as they really take, not <see cref="Step"/>.</summary>
    public bool StepsByTheClock { get; set; }

    /// <summary>A script that only wants pictures gets them sooner when the frames between them are not drawn.</summary>
    public bool DrawsOnlyPictures { get; init; }

    /// <summary>With <see cref="DrawsOnlyPictures"/>: one of so many frames is drawn all the same.</summary>
    public int DrawsOneIn { get; init; } = int.MaxValue;

    /// <summary>
    /// Brings what a script does to the machine's own mouse, keyboard and gamepads, before each frame. The game reads it from there, as it
    /// reads a person's.
    /// </summary>
    public Action<InputState>? Devices { get; init; }
}

/// <summary>No window can be opened that anybody would see.</summary>
public sealed class NoScreenException(string message) : Exception(message);

/// <summary>There is a screen, but nothing that could draw the game on it.</summary>
public sealed class NoGraphicsException(Exception cause) : Exception("There is no graphics driver that can draw the game.", cause);
