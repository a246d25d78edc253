using System.Text;

namespace ContentBuilder;

/// <summary>What the game shows of a board: the printed map, the list of what stands on it, and the picture for menus.</summary>
public static class BoardAssets
{
    private const int Width = 4096, Height = 2731;
    private const int PictureWidth = 2048, PictureHeight = 1361;

    public static void Build(MapType map, ContentOutput output)
    {
        var board = new BoardMap(new BoardReader(output.Content).Load(map));
        using var ground = board.Paint(Width, Height);
        output.SaveJpeg(BoardFile.GetGroundPath(map), ground, quality: 82);
        output.Save(BoardScenery.GetPath(map), WriteScenery(board.Scenery));

        using var picture = BoardView.Paint(ground, board.PlaceMeshes(), PictureWidth, PictureHeight);
        var name = map == MapType.Zovevu ? $"{map}-1" : $"{map}";
        output.SaveJpeg($"atlases/Maps/{map}.jpg", picture, quality: 82);
        output.Save($"atlases/Maps/{map}.json", Encoding.UTF8.GetBytes(
            $$"""{ "sprites": { "{{name}}_{{PictureWidth}}x{{PictureHeight}}": { "box": [0, 0, {{PictureWidth}}, {{PictureHeight}}] } } }"""
                + "\n"));
    }

    /// <summary>A line for each piece, so that differences can be read.</summary>
    private static byte[] WriteScenery(IReadOnlyList<LandmarkRecord> scenery)
    {
        var lines = scenery.Select(piece =>
            $$"""    { "model": "{{piece.Model}}", "x": {{piece.X}}, "z": {{piece.Z}},"""
            + $$""" "scale": {{piece.Scale}}, "turn": {{piece.Turn}} }""");
        return Encoding.UTF8.GetBytes($$"""
            {
              "pieces": [
            {{string.Join(",\n", lines)}}
              ]
            }

            """);
    }
}
