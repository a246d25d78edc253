using Orvane.Logic;

namespace Tools.Commands;

/// <summary>Writes the rulebook's tree into the content folder.</summary>
internal static class RulebookCommand
{
    public static int Run(Arguments args)
    {
        var path = Path.Combine(ContentFolder.Find().Root, $"{RulebookCategoryCollection.ResourceName}.json");
        File.WriteAllText($"{path}.new", RulebookCreator.CreateJson());
        File.Move($"{path}.new", path, overwrite: true);
        Console.WriteLine($"wrote {path}");
        return ExitCode.Ok;
    }
}
