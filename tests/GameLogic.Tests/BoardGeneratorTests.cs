/*
 * Writes a small board file into a temporary content folder, reads it with BoardReader and checks
 * how spaces, lines and doors are numbered. Both tests go through Load, which fixes the spaces and
 * takes the lines and doors as JSON, and then look at the BoardAuthoring or the model built from
 * it. The folder belongs to one test and is deleted with it in Dispose.
 */
namespace GameLogic.Tests;

public sealed class BoardGeneratorTests : IDisposable
{
    private readonly ContentFolder _content = new(Directory.CreateTempSubdirectory("boards").FullName);

    public void Dispose() => Directory.Delete(_content.Root, recursive: true);

    /// <summary>Spaces and lines stand in the file as they came to the designer's mind.</summary>
    [Fact]
    public void Spaces_and_lines_are_numbered_whatever_their_order_in_the_file()
    {
        var authoring = Load("""
            [3, 1], [2, 1], [0, 2], [1, 0]
            """, """
            { "line": [1, 0], "pair": [1, 3], "whenClosed": [{ "space": 1, "type": "Terrain2" }] }
            """);
        var board = authoring.GetBoardModel();

        Assert.Equal([0, 1, 2, 3], board.Fields.Select(field => field.Id));
        Assert.Equal(["0-1", "0-2", "1-2", "1-3"], board.Lines.Select(line => string.Join('-', line.AdjacentFieldsIds)));
        Assert.Equal([0, 2, 3], board.Fields[1].AdjacentLlinesIds);
        Assert.Equal(0, board.GetStartingFiieldOfID(0, 0, 2)!.Id);
        // The authoring list keeps the order of the file, so its first entry is [3, 1].
        Assert.Equal("Line 3 Connects: 1-3 (With Door)", authoring.Lines[0].Name);

        // One door on two lines; the zone of space 1 follows it.
        Assert.Equal([0, 3], Assert.Single(board.Doors).BoardLinesWithDoor.Select(line => line.Id).Order());
        Assert.Equal(TerrainType.Terrain1, board.Fields[1].GetTerrainType(board));
        board.SetDoorState(board.Lines[3], DoorState.Closed);
        Assert.Equal(DoorState.Closed, board.Lines[0].DoorState);
        Assert.Equal(TerrainType.Terrain2, board.Fields[1].GetTerrainType(board));
    }

    [Fact]
    public void A_stored_board_gives_its_numbers_to_the_lines()
    {
        var stored = new BoardSkirmora("Sarpedon", [], [new BoardLine(0, 1, 2), new BoardLine(1, 0, 1)]);
        var authoring = Load("[0, 1], [1, 2]", "");

        authoring.LoadBoard(stored);

        Assert.Equal([1, 0], authoring.Lines.Select(line => line.LineId));
    }

    private BoardAuthoring Load(string lines, string doors)
    {
        var file = Path.Combine(_content.Root, BoardFile.GetPath(MapType.Sarpedon));
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, $$"""
            {
              "map": "Sarpedon",
              "land": { "kind": "Isle", "landmarks": [] },
              "zones": [],
              "spaces": [
                { "id": 3, "x": 0, "z": 0, "type": "Terrain1", "start": 1 },
                { "id": 0, "x": 0, "z": 0, "type": "Terrain1", "start": 0 },
                { "id": 2, "x": 0, "z": 0, "type": "Terrain2" },
                { "id": 1, "x": 0, "z": 0, "type": "Terrain1" }
              ],
              "lines": [{{lines}}],
              "doors": [{{doors}}]
            }
            """);
        return new BoardReader(_content).Load(MapType.Sarpedon);
    }
}
