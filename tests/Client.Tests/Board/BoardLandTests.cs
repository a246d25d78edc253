using Client.Board;
using Engine;
using Orvane.Logic;
using Orvane.Logic.Enums;

namespace Client.Tests.Board;

public class BoardLandTests
{
    /// <summary>Every mesh and picture that a board needs is there, in each quality.</summary>
    [Theory]
    [InlineData(Quality.High)]
    [InlineData(Quality.Medium)]
    public void Every_board_has_its_land(Quality quality)
    {
        EngineHost.StartHeadless();
        try
        {
            App.Quality = quality;
            var content = ContentFolder.Find();
            foreach (var map in Enum.GetValues<MapType>().Where(map => map != MapType.Invalid))
            {
                var land = BoardLand.Build(null, content, map);
                EngineHost.Step();

                List<MeshView> meshes = [];
                List<SpriteView> pictures = [];
                land.GetAllInChildren(meshes);
                land.GetAllInChildren(pictures);
                Assert.All(meshes, view => Assert.True(view.Mesh is not null, $"{map}: {view.Object.Name} has no mesh"));
                Assert.All(pictures, view => Assert.True(view.Sprite is not null, $"{map}: {view.Object.Name} has no picture"));
                Assert.Equal(content.ReadJson<BoardScenery>(BoardScenery.GetPath(map)).Pieces.Count + 3, meshes.Count + pictures.Count);
                Objects.Destroy(land);
            }

            Assert.Equal(0, EngineHost.Errors);
        }
        finally
        {
            EngineHost.Reset();
        }
    }
}
