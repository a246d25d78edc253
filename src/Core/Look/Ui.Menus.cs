namespace Core;

// Windows of the menus and their larger parts.
public static partial class Ui
{
    /// <summary>
    /// A hidden menu window: a page with the title in its head and the back button in its foot. An empty title gives neither.
    /// </summary>
    public static T MenuWindow<T>(SceneObject parent, string title, Action<T, SceneObject> build)
        where T : MainMenuWindowTemplate_core, new() =>
        SceneObject.New<T>(typeof(T).Name, parent, window =>
        {
            var o = window.Stretch().Hidden().Object;
            o.Add<OpacityGroup>(group => group.Alpha = 0);
            window.defaultSelectableComponent = o.Add<FocusArea>();
            Page(o, page =>
            {
                build(window, page);
                if (title == "")
                    return;
                Text(page, title, TextStyle.Title).Named("Title").Box(64, 28, height: 72);
                BackButton(page, window);
            });
        });

    public static void BackButton(SceneObject page, MainMenuWindowTemplate_core window) =>
        window.backButton = Button(page, "LKey_Back", icon: "back").Box(64, 990, 220, 60).Glyph(ActionType.Back);

    /// <summary>The one green button of a menu window, at its place in the foot.</summary>
    public static CustomInteractabilityButton_core MainButton(SceneObject page, MainMenuWindowTemplate_core window, string text,
        string icon = "next")
    {
        var button = Button(page, text, ButtonKind.Main, icon, style: TextStyle.MainButton).Box(1496, 982, 360, 76).Glyph(ActionType.Next);
        window.confirmButtonSetup = button.Object.Add<ConfirmButtonSetup>(setup =>
        {
            setup.confirmButtonText = button.Caption();
            setup.confirmButtonImage = button.Object.Child("Icon")!.Get<Image>();
        });
        return window.confirmButton = button;
    }

    /// <summary>The round buttons in the head: help, which opens a rule, and settings, shown when the window has one to open.</summary>
    public static SceneObject HeadButtons(SceneObject page, MainMenuWindowTemplate_core window, string ruleKey = "") =>
        Row(page, "Head Buttons", row =>
        {
            window.viewSpecificRuleLocalizationKey = ruleKey;
            window.settingsButton = RoundButton(row, "gears", "LKey_PauseSettings").Named("Settings");
            window.helpButton = RoundButton(row, "help", "LKey_PauseRulebook").Named("Help").Glyph(ActionType.Help);
        }, gap: 20).Pin(right: 64, top: 32);

    /// <summary>A row that snaps to one of its elements; they are added with <see cref="HorizontalPicker.AddElement"/>.</summary>
    public static HorizontalPicker Carousel(SceneObject parent, float spacing, PageIndicator? dots = null) =>
        SceneObject.New<HorizontalPicker>("Carousel", parent, picker =>
        {
            var o = picker.Object;
            o.Add<Image>(area => area.Color = Color.Clear);
            picker.spacing = spacing;
            picker.pageIndicator = dots;
            picker.elementsContainer = SceneObject.New("Elements", o).Rect!;
            picker.scrollRect = o.Add<ScrollView>(view =>
            {
                view.Content = picker.elementsContainer;
                view.Vertical = false;
                view.Movement = ScrollMovement.Free;
                view.Sensitivity = 0;
            });
            o.Add<SelectableHorizontalPicker>(focus => focus.selectableComponentGraphics = o.Add<FocusCorners>());
        });

    /// <summary>A round arrow that turns a carousel by one element. It is hidden where there are no more.</summary>
    public static CustomInteractabilityButton_core CarouselArrow(SceneObject parent, HorizontalPicker picker, int step)
    {
        var arrow = RoundButton(parent, step < 0 ? "back" : "next", size: 80,
            clicked: () => picker.Turn(step));
        arrow.Focus().ignoreOnAutomaticTransitions = true;
        var ends = picker.Object.Get<ScrollbarScrollingIndicatorsControllerForHorizontalPicker_core>()
            ?? picker.Object.Add<ScrollbarScrollingIndicatorsControllerForHorizontalPicker_core>(added => added.horizontalPicker = picker);
        (step < 0 ? ref ends.scrollbarLeftIndicator : ref ends.scrollbarRightIndicator) = arrow.Object.Get<Image>();
        return arrow;
    }

    public static PageIndicator PageDots(SceneObject parent) => SceneObject.New<PageIndicator>("Dots", parent, dots =>
    {
        dots.spacing = 12;
        dots.activePageIconColor = Theme.Cream;
        dots.inactivePageIconColor = Theme.Cream.WithAlpha(0.3f);
        dots.firstPageIcon = Picture(dots.Object, "Dot", "disc", Color.White).Pin(width: 18, height: 18);
    });

    /// <summary>
    /// A button under which indented entries fold out. Header and entries need a height; in a column it pushes on what follows.
    /// </summary>
    public static FoldableMenu Foldable(SceneObject parent, Func<SceneObject, Button> header, Action<SceneObject> entries,
        float indent = 48, float gap = Theme.Gap) =>
        SceneObject.New<FoldableMenu>("Foldable", parent, menu =>
        {
            var o = menu.Object;
            entries(o);
            foreach (var entry in o.Children)
                menu.Add(entry.Pin(left: indent, right: 0, top: 0).Add<FoldableMenuElement>(element => element.animateCanvasAlpha = true));
            menu.button = header(o).Pin(left: 0, right: 0, top: 0);
            menu.header = menu.button.Rect!;
            menu.contentRectTransform = menu.Size(height: menu.header.Size.Y).Rect;
            menu.defaultSpacing = gap;
            menu.defaultTopSpacing = menu.header.Size.Y + gap;
            o.Name = $"{menu.button.Object.Name} Menu";
        });
}
