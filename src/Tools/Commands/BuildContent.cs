/*
 * Runs the builders in Parts against the root of the content folder, in the order of that table.
 * Words on the command line narrow the choice; with none, the whole table is built.
 */
using Orvane.Logic;
using Tools.Painting;

namespace Tools.Commands;

/// <summary>Makes the parts of content/ that are computed, and writes them where they belong.</summary>
public static class BuildContent
{
    private static readonly (string Name, Action<string> Build)[] Parts =
    [
        ("controls", ControlPictures.Build),
    ];

    public static string Names => string.Join(", ", Parts.Select(p => p.Name));

    public static int Run(Arguments arguments)
    {
        // Names are checked before anything is built, so a mistyped word leaves the content folder
        // untouched.
        foreach (var word in arguments.Words)
            if (!Parts.Any(p => p.Name == word))
                throw new ArgumentsException($"There is no part \"{word}\". Parts: {Names}.");
        var folder = ContentFolder.Find().Root;
        foreach (var (name, build) in Parts)
        {
            if (arguments.Words.Count > 0 && !arguments.Words.Contains(name))
                continue;
            build(folder);
            Console.WriteLine(name);
        }

        return CommandTable.Ok;
    }
}
