/*
 * Checks when a build record calls an asset up to date, using real files in a temporary folder.
 * Each test makes an asset into a ContentOutput, stores that output in the record, then alters a
 * file and asks again.
 */
namespace ContentBuilder.Tests;

public sealed class BuildRecordTests : IDisposable
{
    private readonly ContentFolder _content =
        new(Directory.CreateDirectory(Path.Combine(Directory.CreateTempSubdirectory("builder").FullName, "content")).FullName);

    /// <summary>
    /// The content folder lies inside a temporary one, so the parent is deleted to leave nothing
    /// behind.
    /// </summary>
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

        // This extra Make only serves to learn the path; the file is rewritten with the same
        // content.
        var file = Path.Combine(_content.Root, Make().Path);
        File.WriteAllText(file, "damaged");
        Assert.False(record.IsUpToDate(asset));
        Assert.Equal(FileState.Changed, Make().State);

        (string Path, long Size, FileState State) Make()
        {
            // A new output per run, so that Files holds just the one file of this run.
            var output = new ContentOutput(_content);
            asset.Make(output);
            record.Store(asset, output);
            return Assert.Single(output.Files);
        }
    }

    [Fact]
    public void An_asset_is_out_of_date_when_a_picture_it_was_cut_from_changes()
    {
        var asset = new Asset("copy", output => output.SavePng("copy.png", output.ReadPicture("map.png")));
        var record = new BuildRecord(_content);
        var output = new ContentOutput(_content);
        PaintMap(size: 2);
        asset.Make(output);
        record.Store(asset, output);
        Assert.True(record.IsUpToDate(asset));

        PaintMap(size: 3);
        Assert.False(record.IsUpToDate(asset));

        // Paints through an output of its own, so the map is not among the files stored for the
        // asset and counts only as something it read.
        void PaintMap(int size) => new ContentOutput(_content).SavePng("map.png", new SkiaSharp.SKBitmap(size, size));
    }
}
