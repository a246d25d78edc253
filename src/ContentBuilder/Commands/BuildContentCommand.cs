/*
 * Checks the words the user typed, then goes through the chosen assets: those the BuildRecord
 * calls up to date are skipped, and the others are made, recorded and reported file by file. No
 * words means all assets.
 */
namespace ContentBuilder;

/// <summary>Makes the parts of content/ that are computed. What is up to date is passed over, unless the user asks for it again.</summary>
internal static class BuildContentCommand
{
    public static int Run(Arguments arguments)
    {
        var wanted = AssetTable.All.Where(asset => arguments.Words.Count == 0 || arguments.Words.Any(asset.IsMeantBy)).ToArray();
        // Runs before the first recipe, so a mistyped word stops the command with nothing written.
        foreach (var word in arguments.Words.Where(word => !AssetTable.All.Any(asset => asset.IsMeantBy(word))))
            throw new ArgumentsException(
                $"There is no asset \"{word}\". Assets: {string.Join(", ", AssetTable.All.Select(asset => asset.Name))}");

        var content = ContentFolder.Find();
        var record = new BuildRecord(content);
        int files = 0, changed = 0;
        foreach (var asset in wanted)
        {
            if (!arguments.Has("--again") && record.IsUpToDate(asset))
            {
                Console.WriteLine($"{asset.Name}: up to date");
                continue;
            }

            Console.WriteLine($"{asset.Name}:");
            // A fresh output for each asset keeps its list of files, and what is recorded from it,
            // apart from the others.
            var output = new ContentOutput(content);
            asset.Make(output);
            // Comes after Make, so a recipe that throws is not recorded as done.
            record.Store(asset, output);
            foreach (var file in output.Files)
                Console.WriteLine($"  {file.State,-7}  {file.Path}  {file.Size / 1024.0:0} KB");
            files += output.Files.Count;
            changed += output.Files.Count(file => file.State != FileState.Same);
        }

        Console.WriteLine($"assets {wanted.Length}, files {files}, changed {changed}");
        return ExitCode.Ok;
    }
}
