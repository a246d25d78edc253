namespace ContentBuilder.Tests;

public sealed class BuildRecordTests : IDisposable
{
    private readonly ContentFolder _content =
        new(Directory.CreateDirectory(Path.Combine(Directory.CreateTempSubdirectory("builder").FullName, "content")).FullName);

    public void Dispose() => Directory.Delete(Path.GetDirectoryName(_content.Root)!, recursive: true);

    [Fact]
    public void An_asset_is_made_the_same_again_and_is_up_to_date_until_its_file_changes()
    {
        var asset = AssetTable.All.First(asset => asset.Name == "scenery/rock");
        var record = new BuildRecord(_content);
        Assert.False(record.IsUpToDate(asset));

        Assert.Equal(FileState.New, Make().State);
        Assert.Equal(FileState.Same, Make().State);
        Assert.True(record.IsUpToDate(asset));

        var file = Path.Combine(_content.Root, Make().Path);
        File.WriteAllText(file, "damaged");
        Assert.False(record.IsUpToDate(asset));
        Assert.Equal(FileState.Changed, Make().State);

        (string Path, long Size, FileState State) Make()
        {
            var output = new ContentOutput(_content);
            asset.Make(output);
            record.Store(asset, output);
            return Assert.Single(output.Files);
        }
    }
}
