using System.Globalization;

namespace Client;

/// <summary>What the program was told on its command line.</summary>
internal sealed record StartOptions(string Scene, int Width, int Height, string? Picture)
{
    public const string Usage = """
        usage: Skirmora [--picture FILE.png] [--size WxH] [--scene NAME]
            --picture   keeps a picture of the window in the file
            --size      size of the window, for example 1920x1080
            --scene     starts with another scene
        """;

    public static StartOptions? Read(string[] args, string firstScene, out string? fault)
    {
        var options = new StartOptions(firstScene, 1280, 720, null);
        fault = null;
        for (var i = 0; i < args.Length; i += 2)
        {
            var value = i + 1 < args.Length ? args[i + 1] : null;
            switch (args[i])
            {
                case "--picture" when value is not null:
                    options = options with { Picture = value };
                    break;
                case "--scene" when value is not null:
                    options = options with { Scene = value };
                    break;
                case "--size" when value?.Split('x') is [var w, var h]
                    && int.TryParse(w, NumberStyles.None, CultureInfo.InvariantCulture, out var width) && width > 0
                    && int.TryParse(h, NumberStyles.None, CultureInfo.InvariantCulture, out var height) && height > 0:
                    options = options with { Width = width, Height = height };
                    break;
                default:
                    fault = $"\"{args[i]}\" is no option, or its value is missing or wrong.";
                    return null;
            }
        }

        return options;
    }
}
