namespace Workbench;

/// <summary>Looks at the screen as a demanding player would, and tells what is wrong with it, a line each.</summary>
public static class ScreenAudit
{
    private const int FramesBetweenLooks = 30;

    /// <summary>Scenes that show no screen of the game: samples, tools of developers, and games that run on.</summary>
    private static readonly string[] NoScreens =
    [
        GalleryScene.Name, SettingsGallery.Name, SparePartsScene.Name, SpareLooksScene.Name, CardsScene.Name, BoardScenes.RandomGame,
        OverlaysScene.Name,
        PlatformSceneManager_core.DefaultMultiplayerToMultiplayerIntermediarySceneName,
    ];

    /// <summary>Every scene that has a name of its own, and the deck of each hero.</summary>
    public static IEnumerable<string> SceneNames =>
        Scenes.Names.Where(name => !name.EndsWith(":...") && !NoScreens.Contains(name)).Concat(CardsScene.Decks);

    /// <summary>Looks twice, half a second apart, so that what is only passing by does not count.</summary>
    public static List<string> FindFaults()
    {
        var first = Look();
        EngineHost.Step(FramesBetweenLooks);
        return [.. Look().Intersect(first)];
    }

    internal static List<T> All<T>() where T : class
    {
        var all = new List<T>();
        Objects.FindAll(all);
        return all;
    }

    internal static bool ReachesOutOfWindow(Box box) =>
        box.X < -1 || box.Y < -1 || box.Right > Screen.Width + 1 || box.Top > Screen.Height + 1;

    private static List<string> Look() =>
    [
        .. All<Label>().Select(label => Line(label, TextAudit.FaultOf(label)))
            .Concat(All<CardText>().Select(text => Line(text, TextAudit.FaultOf(text))))
            .Concat(All<Control>().Select(control => Line(control, ControlAudit.FaultOf(control))))
            .Concat(HiddenLetters.Find().Select(hidden => Line(hidden.Text, CoverAudit.FaultOf(hidden.Text, hidden.Cover))))
            .OfType<string>(),
    ];

    private static string? Line(Component thing, string? fault) =>
        fault is null ? null : $"{SceneQuery.PathOf(thing.Object).Replace($"/{Ui.SafeAreaName}", "")}: {fault}";
}
