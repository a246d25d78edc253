namespace Core;

// Whole windows: those of the game screen, and pop-ups.
public static partial class Ui
{
    /// <summary>From the bottom of the screen to the button that puts a window aside, and to the bar that brings it back.</summary>
    public const float ViewBoardBottom = 212;

    /// <summary>
    /// A closed window of the game screen with its view and its shade. The body spans the screen; it fades and grows when it opens.
    /// </summary>
    public static T Window<T>(SceneObject parent, Action<T, SceneObject> build, float shade = 0.55f) where T : ViewController, new() =>
        Window<T, BaseMinimizedView>(parent, build, shade);

    public static T Window<T, TView>(SceneObject parent, Action<T, SceneObject> build, float shade = 0.55f)
        where T : ViewController, new() where TView : BaseMinimizedView, new() =>
        SceneObject.New<T>(typeof(T).Name, parent, window =>
        {
            var o = window.Stretch().Hidden().Object;
            var view = o.Add<TView>();
            window.view = view;
            window.defaultSelectable = o.Add<FocusArea>();
            view.ClosedScale = 0.96f;
            view.overlayAnimatedLayout = o.Add<AnimatedLayout>();
            view.openedWindowTargetAnimatedLayout = view.closedWindowTargetAnimatedLayout = Area(o, "Centre").Add<AnimatedLayout>();
            view.minimisedWindowTargetAnimatedLayout = Area(o, "Aside").Pin(bottom: ViewBoardBottom, height: 48).Add<AnimatedLayout>();
            if (shade > 0)
                view.windowBackground =
                    Shade(o, Theme.Ink.WithAlpha(shade)).Object.Add<Button>(button => button.Transition = Transition.None);

            var body = Area(o, "Body");
            view.mainWindowAnimatedLayout = body.Add<AnimatedLayout>();
            build(window, body);
        });

    /// <summary>Makes a button the one that closes a window, or puts it aside while the game needs it.</summary>
    public static T Closes<T>(this T button, ViewController window) where T : Button
    {
        window.view?.closeButton = button.Object.Add<CloseOrMinimizeButton>();
        return button;
    }

    /// <summary>The button that puts a window aside, at the one place that all windows share.</summary>
    public static CustomInteractabilityButton_core ViewBoardButton(SceneObject body, ViewController window) =>
        Button(body, "LKey_View board", icon: "treasure-map", style: TextStyle.GameButton)
            .Pin(bottom: ViewBoardBottom, height: 48).MinWidth(240).Closes(window);

    /// <summary>A hidden pop-up: a sheet as high as what is built in it, with the title on a ribbon. It finds its canvas itself.</summary>
    public static T PopUp<T>(SceneObject? parent, string title, Action<T, SceneObject> build, float width = 760, float gap = 36)
        where T : PopUpWindow, new() =>
        SceneObject.NewRectangle(typeof(T).Name, parent, o => o.Add<T>(popUp =>
        {
            o.Stretch().Add<OpacityGroup>();
            o.Add<FocusArea>();
            popUp.background = Shade(o, Theme.Dimming).Object;
            popUp.bakcgroundClickDetector = Shade(o, Color.Clear).Named("Outside").Object.Add<UIOnClickEventDetector>();
            Page(o, page => Sheet(page, sheet =>
            {
                popUp.mainWindowTransform = sheet.Size(width).Rect;
                sheet.Get<LinearGroup>()!.Padding = new Padding(Left: 48, Right: 48, Top: PopUpWindow.RoomForTitle, Bottom: 48);
                var ribbon = Ribbon(sheet, title, minWidth: Math.Min(440, width - 170)).Pin(top: -32);
                ribbon.Object.Add<WidthLimit>(limit => limit.Most = width - 150);
                popUp.TitleContainer = ribbon.Object;
                popUp.TitleLabel = ribbon.Label;
                build(popUp, sheet);
            }, gap: gap));
        })).Get<T>()!;

    /// <summary>The row that ends a pop-up: cancel at the left, the green confirm at the right.</summary>
    public static SceneObject PopUpButtons(SceneObject body, PopUpWindow popUp,
        string confirm = LocalizationHelper_core.ConfirmLocalizationKey, string cancel = LocalizationHelper_core.CancelLocalizationKey) =>
        Row(body, "Buttons", row =>
        {
            popUp.CancelButton = Button(row, cancel).Size(300, 64).Named("Cancel");
            popUp.ConfirmButton = Button(row, confirm, ButtonKind.Main).Size(300, 64).Named("Confirm");
        }, gap: 32, Align.MiddleCentre);
}
