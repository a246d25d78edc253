namespace Client.Tests.Menus;

/// <summary>A client that has just come up in the main menu, and the hands that work it.</summary>
public abstract class MenuTest : ClientFixture
{
    protected MenuTest() => OpenMenu();

    protected static MainMenuWindowTemplate_core? Window => Objects.First<MainMenuNavigator_core>()!.currentlyOpenedWindow;

    /// <summary>Of the boards side by side; none for chance.</summary>
    protected static MapType MiddleBoard => Window!.Object.GetInChildren<MapCarousel>()?.Current?.MapSlotData.MapType
        ?? throw new InvalidOperationException($"{Window.GetType().Name} has no row of boards.");

    protected static string Focused => OrvaneInputManager.Instance.CurrentSelectedComponent?.Object.Name ?? "";

    protected static void OpenMenu()
    {
        Open(MenuScene.Name);
        Rest();
    }

    /// <summary>Opens the menu anew, as after a download of the list of packs.</summary>
    protected static void PutDraculaInBeta()
    {
        SaveDataHandler_core.SaveStringToFile($$"""{ "DLCList": [{ "Name": {{(int)SkirmoraDLC.Dracula}}, "ReleaseStatus": 3 }] }""",
            SaveDataHandler_core.GetPathForFile("dlcInfoList.json"));
        Objects.Destroy(DLCManagerSkirmora.Instance.Object);
        OpenMenu();
    }

    protected static void Rest() => EngineHost.Step(45);

    protected static SceneObject Find(string path) =>
        SceneQuery.Find(path) ?? throw new InvalidOperationException($"There is no \"{path}\".");

    protected static void Click(params string[] paths)
    {
        foreach (var path in paths)
        {
            ScriptedInput.Click(Find(path));
            Rest();
        }
    }

    /// <summary>Turns the boards until this one is in the middle.</summary>
    protected static void TurnTo(MapType board, Action turn)
    {
        var seen = new HashSet<MapType>();
        while (MiddleBoard != board)
        {
            Assert.True(seen.Add(MiddleBoard), $"However often the boards are turned, {board} doesn't come.");
            turn();
        }
    }

    protected static void TurnTo(MapType board) => TurnTo(board, () => Click("Next Board"));

    protected static void Pad(params PadButton[] buttons)
    {
        foreach (var button in buttons)
        {
            ScriptedInput.Pad(button);
            Rest();
        }
    }

    protected static void Push(float x, float y)
    {
        ScriptedInput.Stick(Side.Left, new Vector2(x, y), 3);
        EngineHost.Step(20);
    }

    /// <summary>The game, once it asks its first question.</summary>
    protected static GameModel WaitForGame()
    {
        Until(() => Scenes.Current == GameplayScene.Name && !SceneLoader_core.Instance.IsSceneLoading
            && GameplayHelper.Instance?.Controller?.IsWaitingForPlayer == true, 60);
        return GameModel.Instance!;
    }
}
