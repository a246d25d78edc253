/*
 * Tests how BoardLoader_core exchanges boards, with templates registered for two of three maps. A
 * successful load replaces the board before it, and a failed one leaves it in place. The order of
 * loads matters, as each step is judged by the board that the step before left behind.
 */
namespace Core.Tests;

public sealed class BoardLoaderTests : CoreTest
{
    private enum Map { Sarpedon, Marmoreal, Nowhere }

    private sealed class Controller : Component;

    private sealed class Loader : BoardLoader_core<Controller>
    {
        protected override string BoardsPath => "Boards/";
        protected override string BoardNameFormat => "Board {0}";
    }

    [Fact]
    public void A_new_board_replaces_the_old_one_once_it_is_there()
    {
        ExpectFault("Nowhere");
        var errors = new List<string>();
        EngineLog.Written += (_, text, _) => errors.Add(text);
        // The names join BoardsPath and the filled-in BoardNameFormat, such as "Boards/Board
        // Sarpedon". Nowhere gets no template, so loading it must fail.
        foreach (var map in (Map[])[Map.Sarpedon, Map.Marmoreal])
            Templates.Register($"Boards/Board {map}", () => SceneObject.New($"{map}", null, o => o.Add<Controller>()));
        Loader loader = null!;
        SceneObject.New("Table", null, o => loader = o.Add<Loader>());

        loader.LoadBoard(Map.Sarpedon);
        var first = loader.LoadedBoardController;
        loader.LoadBoard(Map.Nowhere);
        loader.LoadBoard("");
        Assert.Same(first, loader.LoadedBoardController);
        // Two loads failed but one message is there: the missing prefab is reported, the empty
        // name is passed over silently.
        Assert.Equal(["Brak prefabu plaszny dla wskazanego typu mapy (Nowhere)."], errors);

        loader.LoadBoard(Map.Marmoreal);
        Assert.False(Objects.Exists(first));
        // The new board hangs under the loader's own object, and a single child shows that the old
        // one has left.
        Assert.Equal("Marmoreal", Assert.Single(loader.Object.Children).Name);
    }
}
