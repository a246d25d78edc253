/*
 * Checks the search for missing or damaged content against a small archive in a temporary folder.
 * Each row writes a whole archive with its list first, then changes or deletes one file and
 * compares the fault that is reported.
 */
namespace Client.Tests;

public sealed class ContentCheckTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("content-").FullName;

    public void Dispose() => Directory.Delete(_folder, true);

    [Theory]
    [InlineData("atlases/Menu.png", 4, null)]
    [InlineData("atlases/Menu.png", 3, "\"atlases/Menu.png\" is damaged")]
    [InlineData("atlases/Menu.png", null, "\"atlases/Menu.png\" is missing")]
    [InlineData("Texts/Menus.csv", 9, null)] // whoever has an archive may edit it
    [InlineData("Texts/Menus.csv", null, "\"Texts/Menus.csv\" is missing")]
    public void An_archive_that_is_not_whole_is_found_at_the_start(string file, int? size, string? fault)
    {
        Write("atlases/Menu.png", 4);
        Write("Texts/Menus.csv", 4);
        // Each line holds a size in bytes and a path, and both files start out with the listed
        // size.
        File.WriteAllText(Path.Combine(_folder, ContentCheck.ListName), "4 Texts/Menus.csv\n4 atlases/Menu.png\n");
        if (size is { } length)
            Write(file, length);
        else
            File.Delete(Path.Combine(_folder, file));

        Assert.Equal(fault, ContentCheck.FindFault(_folder));
    }

    /// <summary>
    /// This folder is no packed archive, and the check has to pass it without a fault.
    /// </summary>
    [Fact]
    public void The_sources_need_no_list() => Assert.Null(ContentCheck.FindFault(ContentFolder.Find().Root));

    private void Write(string file, int length)
    {
        var path = Path.Combine(_folder, file);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        // The content is zeros at any length, so the rows differ only in size and presence.
        File.WriteAllBytes(path, new byte[length]);
    }
}
