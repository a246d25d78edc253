namespace Core;

/// <summary>The words in which windows are built: each adds one thing below its parent and gives it back.</summary>
public static partial class Ui
{
    public const string SafeAreaName = "Safe Area";

    /// <summary>A canvas whose units are pixels of a window 1080 high.</summary>
    public static SceneObject Canvas(string name, int order, Action<SceneObject> build) => SceneObject.New(name, null, o =>
    {
        o.Add<Canvas>(c =>
        {
            c.Order = order;
            c.ReferenceResolution = Core.Page.Size;
            c.Match = 1;
        });
        build(o);
    });

    /// <summary>
    /// The canvas of the game screen and of menus: at least 936 units high, and higher where it would be too narrow. In a smaller window
    /// everything gets smaller.
    /// </summary>
    public static SceneObject GameCanvas(string name, int order, Action<SceneObject> build) => Canvas(name, order, canvas =>
    {
        var manager = canvas.Add<MainCanvasManager>();
        manager.refreshUIResolution();
        SceneObject.New<SafeAreaHelper>(SafeAreaName, canvas, area =>
        {
            area.mainCanvasManager = manager;
            area.safeAreaTransform = area.Stretch().Rect;
            build(area.Object);
        });
    });

    /// <summary>1920 x 1080 units, whole and centred in every window. The focus moves freely among its controls.</summary>
    public static SceneObject Page(SceneObject parent, Action<SceneObject> build) => SceneObject.New("Page", parent, page =>
    {
        page.Rect!.SizeDelta = Core.Page.Size;
        page.Add<Page>();
        if (parent.Get<FocusArea>() is null)
            page.Add<FocusArea>();
        build(page);
    });

    /// <summary>An empty rectangle over its parent, to place or to hide several things as one.</summary>
    public static SceneObject Area(SceneObject parent, string name, Action<SceneObject>? build = null) =>
        SceneObject.New(name, parent, area =>
        {
            area.Rect!.Stretch();
            build?.Invoke(area);
        });

    /// <summary>Things one below the other, as wide as the column.</summary>
    public static SceneObject Column(SceneObject parent, Action<SceneObject> build, float gap = Theme.Gap, float padding = 0) =>
        Column(parent, "Column", build, gap, padding);

    public static SceneObject Column(SceneObject parent, string name, Action<SceneObject> build, float gap = Theme.Gap,
        float padding = 0) =>
        SceneObject.New(name, parent, o => build(Arrange(o, Axis.Y, gap, new Padding(padding), Align.UpperCentre)));

    /// <summary>Things side by side. What is flexible shares the rest.</summary>
    public static SceneObject Row(SceneObject parent, Action<SceneObject> build, float gap = Theme.WideGap,
        Align align = Align.MiddleCentre) =>
        Row(parent, "Row", build, gap, align);

    public static SceneObject Row(SceneObject parent, string name, Action<SceneObject> build, float gap = Theme.Gap,
        Align align = Align.MiddleLeft) =>
        SceneObject.New(name, parent, o => build(Arrange(o, Axis.X, gap, align: align)));

    /// <summary>Cells of one size, row by row.</summary>
    public static SceneObject Grid(SceneObject parent, int columns, Vector2 cell, Vector2 gap, Action<SceneObject> build) =>
        SceneObject.New("Grid", parent, o =>
        {
            o.Add<GridGroup>(grid =>
            {
                grid.Columns = columns;
                grid.CellSize = cell;
                grid.Spacing = gap;
                grid.Align = Align.UpperCentre;
            });
            o.Add<NaturalSize>();
            build(o);
        });

    /// <summary>Empty room in a row or column; without a size it takes all that is left.</summary>
    public static SceneObject Space(SceneObject parent, float size = -1) => SceneObject.New<LayoutElement>("Space", parent, space =>
    {
        if (parent.Get<LinearGroup>()?.Axis == Axis.X)
            space.Size(width: size, flexible: size < 0 ? 1 : 0);
        else
            space.Size(height: size).FlexibleHeight = size < 0 ? 1 : 0;
    }).Object;

    /// <summary>Lets an object arrange its children as a row or column does.</summary>
    public static SceneObject Arrange(SceneObject o, Axis axis, float gap = Theme.Gap, Padding padding = default,
        Align align = Align.MiddleCentre)
    {
        o.Add<LinearGroup>(group =>
        {
            group.Axis = axis;
            group.Spacing = gap;
            group.Align = align;
            group.Padding = padding;
            group.ControlWidth = true;
            group.ControlHeight = true;
            group.ExpandWidth = axis == Axis.Y;
        });
        o.Add<NaturalSize>();
        return o;
    }

    private static Padding Sides(float padding) => new(padding, padding, 0, 0);
}
