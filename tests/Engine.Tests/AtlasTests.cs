/*
 * Tests how an atlas finds sprites whose pictures lie alone or on several sheets. Each test writes
 * a small content tree into a temporary folder and then points App.ContentFolder at it. Paths to
 * the real pictures must be built before that switch, because the setting is global. Dispose sets
 * it back to empty and deletes the tree.
 */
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
        // The queen is listed but has no picture, which accounts for two messages; the king is not
        // listed, which accounts for the third.
        ExpectFault("\"queen\" cannot be read", "no sprite \"queen\"", "no sprite \"king\"");
        var picture = File.ReadAllBytes(Path.Combine(App.ContentFolder, "atlases", "Digits.png"));
        Directory.CreateDirectory(Path.Combine(_folder, "atlases", "Cards"));
        File.WriteAllText(Path.Combine(_folder, "atlases", "Cards.json"), """{ "singles": ["knight", "queen"] }""");
        App.ContentFolder = _folder;

        var atlas = Resources.Atlas("Cards")!;
        // Written only after the atlas was loaded, so Get can succeed only by reading the file
        // when asked.
        File.WriteAllBytes(Path.Combine(_folder, "atlases", "Cards", "knight.png"), picture);
        Assert.Equal("knight", atlas.Get("knight")!.Name);
        Assert.True(atlas.Get("knight")!.Texture.Width > 1);
        Assert.Same(atlas.Get("knight"), Resources.Sprite("Cards", "knight"));

        Assert.Null(atlas.Get("queen"));
        Assert.Null(atlas.Get("king"));
    }

    [Fact]
    public void An_atlas_may_have_several_sheets()
    {
        var pictures = Path.Combine(App.ContentFolder, "atlases");
        Directory.CreateDirectory(Path.Combine(_folder, "atlases", "Heroes"));
        File.Copy(Path.Combine(pictures, "Digits.png"), Path.Combine(_folder, "atlases", "Heroes.png"));
        File.Copy(Path.Combine(pictures, "Menu.png"), Path.Combine(_folder, "atlases", "Heroes", "medusa.png"));
        // The crown names no sheet and so comes from Heroes.png; the other two share
        // Heroes/medusa.png.
        File.WriteAllText(Path.Combine(_folder, "atlases", "Heroes.json"), """
            { "sprites": {
                "crown": { "box": [0, 0, 8, 8] },
                "snake": { "box": [0, 0, 8, 8], "sheet": "medusa" },
                "shield": { "box": [8, 0, 8, 8], "sheet": "medusa" } } }
            """);
        App.ContentFolder = _folder;

        var atlas = Resources.Atlas("Heroes")!;
        Assert.Same(atlas.Texture, atlas.Get("crown")!.Texture);
        Assert.NotSame(atlas.Texture, atlas.Get("snake")!.Texture);
        Assert.Same(atlas.Get("snake")!.Texture, atlas.Get("shield")!.Texture);
    }
}
