namespace Client;

/// <summary>The rules: an index of chapters on the left, and the open chapter on paper beside it.</summary>
public sealed class RulebookWindow : MainMenuWindowTemplate_core
{
    private const string GamepadChapter = "LKey_Gamepad", PassagesChapter = "LKey_Secret Passages Category";

    /// <summary>Whether any board has some: else nobody needs the chapter.</summary>
    private static readonly Lazy<bool> HasSecretPassages = new(() =>
    {
        var boards = new BoardReader(ContentFolder.Find());
        return MapDataHelper.MapList.Any(map => boards.Load(map.MapType).GetBoardModel().HasSecretPassages());
    });

    private IReadOnlyList<RulebookCategory> _chapters = [];
    private RulebookIndex _index = null!;
    private RulebookPage _page = null!;

    public RulebookCategory? Chapter { get; private set; }

    /// <summary>The title of the section that the index marks.</summary>
    public string? Section { get; private set; }

    public override SelectableComponent? DefaultSelectableComponent => _index.FindTab(Chapter?.TitleLocalizationKey)?.Focus();

    public static RulebookWindow Build(SceneObject parent) => Ui.MenuWindow<RulebookWindow>(parent, "LKey_PauseRulebook", (window, page) =>
    {
        window.Object.Add<WindowSky>(sky => sky.Brightness = 0.6f);
        Ui.Sheet(page, sheet => window._index = RulebookIndex.Build(sheet, window), padding: 18).Box(64, 128, 440, 808);
        Ui.Sheet(page, sheet => window._page = RulebookPage.Build(sheet, window), padding: 30, paper: true).Box(528, 128, 1328, 808);
        Ui.MainButton(page, window, "LKey_Tutorial", "scroll-quill");
        window._page.ScrolledTo += window.Follow;
    });

    /// <summary>Turns to the chapter that holds a title, and scrolls to the title; false when no chapter of the index has it.</summary>
    public bool Open(string? title)
    {
        if (_chapters.FirstOrDefault(chapter => chapter.GetCategoryWithTitleKey(title) is not null) is not { } found)
            return false;
        if (!ReferenceEquals(found, Chapter))
        {
            Chapter = found;
            _index.Unfold(found);
            _page.Show(found);
        }

        Section = found.Subcategories.FirstOrDefault(section => section.GetCategoryWithTitleKey(title) is not null)?.TitleLocalizationKey;
        _page.ScrollTo(title);
        var tab = _index.FindTab(Section) ?? _index.FindTab(found.TitleLocalizationKey)!;
        ScrollIntoView.Show(tab.Rect);
        if (Hub.CurrentControllType != ControllType.MOUSE_OR_TOUCH)
            tab.Focus().Enter(NavigationDirection.RIGHT);
        return true;
    }

    public bool IsShown(RulebookCategory node) => node.Module == (int)RulebookCategory.ModuleType.Invalid
        && node.DisplayOnCurrentPlatform()
        && node.DisplayOnScreen(Object.GetInParents<MainCanvasManager>(inactive: true)?.CurrentScreenSizeType ?? ScreenSizeType.Regular)
        && (node.TitleLocalizationKey != GamepadChapter || Hub.CurrentControllType == ControllType.CONTROLLER)
        && (node.TitleLocalizationKey != PassagesChapter || HasSecretPassages.Value);

    public void onNextCategoryButtonClicked() => Turn(1);

    public void onPreviousCategoryButtonClicked() => Turn(-1);

    public override void OnConfirmButtonClicked() => onTutorialButtonClicked();

    public void onTutorialButtonClicked()
    {
        if (mainMenuNavigator?.tutorialWindow is { } tutorial)
            SwitchToWindow(tutorial);
    }

    /// <summary>The index is made anew each time, for a gamepad may have come or gone.</summary>
    protected override void BecameActive()
    {
        _chapters = [.. RulebookCategoryCollection.Load().Where(chapter => chapter.HasTitle && IsShown(chapter))];
        _index.Show(_chapters);
        confirmButton!.Object.SetActive(mainMenuNavigator?.tutorialWindow is not null);
        Chapter = null;
        base.BecameActive();
        this.AtEndOfFrame(OpenAskedRule);
    }

    protected override void OnControllerButtonDown(ActionType buttonType)
    {
        if (buttonType == ActionType.NextTab)
            onNextCategoryButtonClicked();
        else if (buttonType == ActionType.PrevTab)
            onPreviousCategoryButtonClicked();
        else
            base.OnControllerButtonDown(buttonType);
    }

    private void Turn(int step)
    {
        if (Chapter is not null)
            Open(_chapters.ElementAtOrDefault(_chapters.ToList().IndexOf(Chapter) + step)?.TitleLocalizationKey);
    }

    private void OpenAskedRule()
    {
        var asked = GetParameters<RuleToShow>()?.Key;
        if (Open(asked))
            return;
        if (!string.IsNullOrWhiteSpace(asked))
            DebugLogger_core.LogWarning("Błąd przy wczytywaniu odpowiedniej kategorii");
        Open(_chapters.ElementAtOrDefault(0)?.TitleLocalizationKey);
    }

    private void Follow(string title)
    {
        if (title == Section || _index.FindTab(title) is not { } tab)
            return;
        Section = title;
        ScrollIntoView.Show(tab.Rect);
    }
}
