namespace Engine.Tests;

public sealed class AtlasTests : EngineTest
{
    private readonly string _folder = Directory.CreateTempSubdirectory("engine-test-").FullName;

    public override void Dispose()
    {
        App.ContentFolder = "";
        base.Dispose();
        Directory.Delete(_folder, true);
    }

    [Fact]
    public void Large_pictures_lie_alone_and_are_read_when_they_are_asked_for()
    {
        ExpectFault("\"queen\" cannot be read", "no sprite \"queen\"", "no sprite \"king\"");
        var picture = File.ReadAllBytes(Path.Combine(App.ContentFolder, "atlases", "Digits.png"));
        Directory.CreateDirectory(Path.Combine(_folder, "atlases", "Cards"));
        File.WriteAllText(Path.Combine(_folder, "atlases", "Cards.json"), """{ "singles": ["knight", "queen"] }""");
        App.ContentFolder = _folder;

        var atlas = Resources.Atlas("Cards")!;
        File.WriteAllBytes(Path.Combine(_folder, "atlases", "Cards", "knight.png"), picture);
        Assert.Equal("knight", atlas.Get("knight")!.Name);
        Assert.True(atlas.Get("knight")!.Texture.Width > 1);
        Assert.Same(atlas.Get("knight"), Resources.Sprite("Cards", "knight"));

        Assert.Null(atlas.Get("queen"));
        Assert.Null(atlas.Get("king"));
    }
}
