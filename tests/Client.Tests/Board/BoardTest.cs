namespace Client.Tests.Board;

/// <summary>A board with Sinbad and Medusa in the middle of a move, and a hand over it.</summary>
public abstract class BoardTest : ClientFixture
{
    protected BoardTest(string scene = "board:Sarpedon")
    {
        Open(scene);
        Board = Objects.First<BoardController>()!;
        Game = GameModel.Instance!;
    }

    protected BoardController Board { get; }
    protected GameModel Game { get; }
    protected FighterController Sinbad => Board.GetFighters(FighterCharacterType.Sinbad, FighterType.Hero)[0];
    protected FighterController Porter => Board.GetFighters(FighterCharacterType.Sinbad, FighterType.Sidekick)[0];

    protected SpaceController Space(int id) => Board.GetSpaceControllerWithId(id)!;

    /// <summary>A space on which nobody stands.</summary>
    protected SpaceController FreeSpace(int number = 0) =>
        Board.SpaceControllers.Where(space => Board.GetFighterControllerOnSpace(space) is null).ElementAt(number);

    /// <summary>What the rules do when a fighter moves.</summary>
    protected void MoveInModel(FighterController figure, SpaceController to) => figure.FighterModel.PlacesOnBoard = [to.SpaceID];

    protected static Vector2 OnScreen(Vector3 place) => Objects.MainCamera!.ToScreen(place) is var p ? new Vector2(p.X, p.Y) : default;
}
