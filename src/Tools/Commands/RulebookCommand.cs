using Orvane.Logic;

namespace Tools;

/// <summary>Writes the rulebook's tree into the content folder.</summary>
internal static class RulebookCommand
{
    public static int Run(Arguments args)
    {
        var path = Path.Combine(ContentFolder.Find().Root, $"{RulebookCategoryCollection.ResourceName}.json");
        RulebookCreator.SaveRulebookJSON(path);
        Console.WriteLine($"wrote {path}");
        return ExitCode.Ok;
    }
}
