/*
 * Instantiates the board of each valid map in three qualities and checks that its meshes, pictures
 * and grounds have their resources. The quality is set before a board is created, and each board
 * is destroyed before the next.
 */
namespace Client.Tests.Board;

public sealed class BoardLandTests : ClientFixture
{
    /// <summary>Every mesh and picture that a board needs is there, in each quality.</summary>
    [Theory]
    [InlineData(Quality.High)]
    [InlineData(Quality.Medium)]
    [InlineData(Quality.Low)]
    public void Every_board_has_its_land(Quality quality)
    {
        App.Quality = quality;
        foreach (var map in Enum.GetValues<MapType>().Where(map => map != MapType.Invalid))
        {
            var board = Objects.Instantiate(Resources.Template(BoardTemplates.Path + map)!);
            EngineHost.Step();

            List<MeshView> meshes = [];
            List<SpriteView> pictures = [];
            List<GroundView> grounds = [];
            var land = board.Find("Landscape")!;
            land.GetAllInChildren(meshes);
            land.GetAllInChildren(pictures);
            board.GetAllInChildren(grounds);
            Assert.All(meshes, view => Assert.True(view.Mesh is not null, $"{map}: {view.Object.Name} has no mesh"));
            Assert.All(pictures, view => Assert.True(view.Sprite is not null, $"{map}: {view.Object.Name} has no picture"));
            Assert.All(grounds, view => Assert.True(view.Texture is not null, $"{map}: {view.Object.Name} has no picture"));
            // The null checks above can't notice a piece that was never created, so the views
            // found under the landscape are counted against the pieces in the map's scenery data.
            // Grounds are not part of this sum.
            Assert.Equal(ContentFolder.Find().ReadJson<BoardScenery>(BoardScenery.GetPath(map)).Pieces.Count,
                meshes.Count + pictures.Count);
            Objects.Destroy(board);
        }
    }
}
