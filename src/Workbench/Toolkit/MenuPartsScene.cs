namespace Workbench;

/// <summary>A small menu with a navigator: foldable groups on its first page, a carousel on its second.</summary>
public static class MenuPartsScene
{
    public static void Build() => Ui.GameCanvas("Menu", CanvasOrder.Menus, canvas =>
    {
        var navigator = canvas.Add<MainMenuNavigator>();
        Ui.Shade(canvas, Color.Hex("12303E"));
        navigator.mainMenuOverlay = Ui.Shade(canvas, Theme.Ink).Named("Ground").Hidden().Object.Add<AnimatedLayout>();
        navigator.mainMenu = Ui.MenuWindow<Sample>(canvas, "", (window, page) => Home(page, navigator, window)).Named("Home");
        navigator.promotionWindow = Ui.MenuWindow<Sample>(canvas, "Heroes", Heroes).Named("Heroes");
        navigator.settingsWindow = Ui.MenuWindow<Sample>(canvas, "Settings", (_, _) => { }).Named("Options");
        navigator.promotionWindow.settingsWindow = navigator.settingsWindow;
        navigator.mainMenu.Object.SetActive(true);
        navigator.mainMenu.Object.Get<OpacityGroup>()!.Alpha = 1;
    });

    private static void Home(SceneObject page, MainMenuNavigator navigator, Sample window) => Ui.Column(page, column =>
    {
        Ui.Button(column, "Pick", ButtonKind.Main, clicked: () => navigator.SwitchToWindow((int)WindowToLoad.Promotion, window));
        column.Add<FoldableMenuSynchronizer>().contentList.AddRange(Group(column, "Local"), Group(column, "Online"));
        Ui.Button(column, "LKey_Exit", clicked: () => PopUpWindowWithMessage_core.ShowExitGameConfirmPopUp(_ => { }));
    }).Box(64, 290, 420);

    private static FoldableMenu Group(SceneObject column, string name) => Ui.Foldable(column, o => Ui.Button(o, name), entries =>
    {
        Ui.Button(entries, $"{name} one", ButtonKind.Quiet);
        Ui.Button(entries, $"{name} two", ButtonKind.Quiet);
    });

    private static void Heroes(Sample window, SceneObject page)
    {
        var picker = Ui.Carousel(page, spacing: 40, Ui.PageDots(page).At(960, 1020)).At(960, 499, 1080, 608);
        foreach (var hero in HeroDataHelper.GetAvailableHeroList().Take(5))
            picker.AddElement(Ui.Cover(page, $"{hero}", SpritesManager.GetHeroBackgroundIllustration(hero, 0))
                .Pin(width: 1080, height: 608).Rect!);
        Ui.CarouselArrow(page, picker, -1).At(354, 499).Named("Left");
        Ui.CarouselArrow(page, picker, 1).At(1566, 499).Named("Right");
        Ui.MainButton(page, window, "LKey_Next");
        Ui.HeadButtons(page, window);
    }

    private sealed class Sample : MainMenuWindowTemplate_core;
}
