/*
 * Turns the command line into an immutable record, or into a fault text that the caller prints.
 * Read starts from the defaults and copies the record with one change for each option it accepts,
 * so a repeated option overrides the earlier one. ReadSide checks each side of a size.
 */
using System.Globalization;

namespace Client;

/// <summary>What the program was told on its command line.</summary>
internal sealed record StartOptions(
    string Scene,
    int Width = StartOptions.UsualWidth,
    int Height = StartOptions.UsualHeight,
    string? Picture = null,
    bool WantsHelp = false,
    ServerAddress? Server = null)
{
    public const int UsualWidth = 1280, UsualHeight = 720;

    /// <summary>
    /// The limits of --size are written out here, but ReadSide takes them from WindowOptions:
    /// change both together.
    /// </summary>
    public const string Usage = """
        usage: Skirmora [--picture FILE.png] [--size WxH] [--scene NAME] [--server ADDRESS] [--help]
            --picture   keeps a picture of the window in the file
            --size      size of the window, from 1024x576 to 8192x8192
            --scene     starts with another scene
            --server    plays online on this server, whose line it printed at its start
        """;

    /// <summary>The size was asked for, and holds over the one in the settings.</summary>
    public bool HasSize { get; private init; }

    public static StartOptions? Read(string[] args, string firstScene, out string? fault)
    {
        var options = new StartOptions(firstScene);
        fault = null;
        // Options come as name and value, hence the step of two. A last name without a value gets
        // null, which sends --picture, --scene and --size to the default case.
        for (var i = 0; i < args.Length; i += 2)
        {
            var value = i + 1 < args.Length ? args[i + 1] : null;
            switch (args[i])
            {
                case "--help" or "-h":
                    // Returns at once: later arguments are not looked at, but a fault before it
                    // has already ended the reading.
                    return options with { WantsHelp = true };
                case "--picture" when value is not null:
                    options = options with { Picture = value };
                    break;
                case "--scene" when value is not null:
                    options = options with { Scene = value };
                    break;
                case "--server" when ServerAddress.TryParse(value, out var server):
                    options = options with { Server = server };
                    break;
                // "1280x720" splits into two sides; "1280x720x1" or "1280X720" does not, and is a
                // fault.
                case "--size" when value?.Split('x') is [var w, var h]
                    && ReadSide(w, WindowOptions.LeastWidth) is { } width && ReadSide(h, WindowOptions.LeastHeight) is { } height:
                    options = options with { Width = width, Height = height, HasSize = true };
                    break;
                default:
                    fault = $"\"{args[i]}\" is no option, or its value is missing or wrong.";
                    return null;
            }
        }

        return options;
    }

    /// <summary>
    /// NumberStyles.None allows digits only, so "+1280" and " 1280" give null. Both limits are
    /// themselves allowed.
    /// </summary>
    private static int? ReadSide(string text, int least) =>
        int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out var side) && side >= least
            && side <= WindowOptions.LongestSide
            ? side
            : null;
}
