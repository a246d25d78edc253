namespace Client.Tests.Board;

public sealed class OpeningViewTests : ClientFixture
{
    public static TheoryData<MapType> Maps => new(Enum.GetValues<MapType>().Where(map => map != MapType.Invalid));

    [Theory]
    [MemberData(nameof(Maps))]
    public void A_game_opens_with_every_piece_whole_wherever_it_stands(MapType map)
    {
        foreach (var (width, height) in new[] { (1920, 1080), (1920, 1200), (1024, 768), (2560, 1080) })
        {
            Restart(width, height);
            Open($"board:{map}");
            foreach (var space in Objects.First<BoardController>()!.SpaceControllers)
                foreach (var edge in new Vector3[] { new(-1.4f, 0, 0), new(1.4f, 0, 0), new(0, 0, -1.4f), new(-1, 3.6f, 0),
                    new(1, 3.6f, 0) })
                {
                    var seen = Objects.MainCamera!.ToScreen(space.Place.Position + edge);
                    Assert.True(seen.X >= 0 && seen.X <= width && seen.Y >= 0 && seen.Y <= height,
                        $"Space {space.SpaceID} at {width} x {height}: {seen}");
                }
        }
    }
}
