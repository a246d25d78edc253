using Client.Board;

namespace Client.Tests.Board;

/// <summary>A board with Sinbad and Medusa in the middle of a move, and a hand over it.</summary>
public abstract class BoardTest : IDisposable
{
    protected BoardTest(string scene = "board:Sarpedon")
    {
        EngineHost.StartHeadless();
        Composition.Compose();
        Scenes.LoadAsync(scene);
        EngineHost.Step(3);
        (Board, Game) = (Objects.First<BoardController>()!, GameModel.Instance!);
    }

    protected BoardController Board { get; }
    protected GameModel Game { get; }
    protected FighterController Sinbad => Board.GetFighters(FighterCharacterType.Sinbad, FighterType.Hero)[0];
    protected FighterController Porter => Board.GetFighters(FighterCharacterType.Sinbad, FighterType.Sidekick)[0];

    public void Dispose()
    {
        var errors = EngineHost.ErrorLines.ToArray();
        EngineHost.Reset();
        GameModelBase_core.CleanInstance();
        Assert.Empty(errors);
        GC.SuppressFinalize(this);
    }

    protected SpaceController Space(int id) => Board.GetSpaceControllerWithId(id)!;

    /// <summary>A space on which nobody stands.</summary>
    protected SpaceController FreeSpace(int number = 0) => Board.SpaceControllers.Where(space => Board.GetFighterControllerOnSpace(space) is null).ElementAt(number);

    /// <summary>What the rules do when a fighter moves.</summary>
    protected void MoveInModel(FighterController figure, SpaceController to) => figure.FighterModel.PlacesOnBoard = [to.SpaceID];

    protected static Vector2 OnScreen(Vector3 place) => Objects.MainCamera!.ToScreen(place) is var p ? new Vector2(p.X, p.Y) : default;

    /// <summary>The seconds until something is true.</summary>
    protected static float Until(Func<bool> condition)
    {
        var start = Time.Now;
        Assert.True(EngineHost.StepUntil(condition, 20), "It never came true.");
        return (float)(Time.Now - start);
    }
}
