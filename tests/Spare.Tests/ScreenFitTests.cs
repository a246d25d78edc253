/*
 * Checks how canvas, safe area, pages and fitting components follow the window and the screen it
 * is on. Tests build a game canvas, change the window through Resize and then compare sizes, some
 * in canvas units and some in window pixels. Resize steps the engine before and after the change,
 * so the values are read once the components have had frames to react.
 */
using Orvane.Managers;

namespace Spare.Tests;

public sealed class ScreenFitTests : CoreTest
{
    /// <summary>
    /// The units are the height of the canvas. A window of 2560 by 1440 at scale 2 gets the same
    /// 936 as one of 1280 by 720 at scale 1, and a tall one of 1000 by 1400 gets 1456.
    /// </summary>
    [Theory]
    [InlineData(1920, 1080, 0, 1, 1080, ScreenSizeType.Regular)]
    [InlineData(1280, 720, 0, 1, 936, ScreenSizeType.Regular)]
    [InlineData(2560, 1440, 0, 2, 936, ScreenSizeType.Regular)]
    [InlineData(1024, 576, 0, 1, 936, ScreenSizeType.Regular)]
    [InlineData(800, 600, 0, 1, 936, ScreenSizeType.Regular)]
    [InlineData(1000, 1400, 0, 1, 1456, ScreenSizeType.Regular)]
    [InlineData(2560, 1440, 120, 1, 1350, ScreenSizeType.Regular)]
    public void Canvas_page_and_safe_area_follow_window_and_screen(
        int width, int height, float dpi, float scale, float units, ScreenSizeType type)
    {
        var canvas = Ui.GameCanvas("Canvas", 0, area => Ui.Page(area, _ => { }));
        Screen.Dpi = dpi;
        Resize(width, height);
        // Set after the resize, so the canvas has to notice a change of scale while the window
        // keeps its size.
        Screen.Scale = scale; // the window has come to another screen
        EngineHost.Step(2);
        Assert.Equal(units, canvas.Rect!.Size.Y, 0.01f);
        Assert.Equal(type, canvas.Get<MainCanvasManager>()!.CurrentScreenSizeType);
        // World boxes are in window pixels, so both must reach the full width whatever the canvas
        // units are.
        Assert.Equal(width, canvas.Child(Ui.SafeAreaName)!.Rect!.WorldBox().Right, 0.1f);
        Assert.Equal(width, SceneQuery.Find("Page")!.Rect!.WorldBox().Width, 0.1f);
    }

    [Fact]
    public void Reactors_and_a_window_of_two_views_follow_the_class_of_the_screen()
    {
        var area = Ui.GameCanvas("Canvas", 0, _ => { }).Child(Ui.SafeAreaName)!;
        var smallOnly = SceneObject.New<EnableOnBreakpoint_core>("Small Only", area).Object;
        var label = Ui.Text(area, "Text", "Text");
        label.Object.Add<SwitchTextSizeOnBreakpoint_core>();
        label.Object.Add<SwitchScaleOnBreakpoint_core>(scale => scale.smallScreenScale = 0.5f);
        var window = SceneObject.New<MultipleViewsWindowController_core>("Window", area, w =>
        {
            w.smallScreensWindowView = SceneObject.New<BaseMinimizedView>("Small", w.Object);
            w.bigScreensWindowView = SceneObject.New<BaseMinimizedView>("Big", w.Object);
        });
        EngineHost.Step(3);
        // Opened while the screen is regular; the resize below must then hand the open state from
        // the big view to the small one without another call.
        window.Open();
        Assert.Equal((false, 24f, 1f, ViewState.CLOSED, ViewState.OPENED), Seen());
        Objects.First<MainCanvasManager>()!.minimalCustomHeightOnPC = 700; // so that a small window counts as a small screen
        Resize(800, 600);
        Assert.Equal((true, 21f, 0.5f, ViewState.OPENED, ViewState.CLOSED), Seen());

        (bool, float, float, ViewState, ViewState) Seen() =>
            (smallOnly.ActiveSelf, label.Size, label.Place.LocalScale.X, window.GetSmallScreenViewState(), window.GetBigScreenViewState());
    }

    [Fact]
    public void Fitters_and_layouters_take_their_shares_of_the_canvas()
    {
        var area = Ui.GameCanvas("Canvas", 0, _ => { }).Child(Ui.SafeAreaName)!;
        var fitted = SceneObject.New<RectFitter_core>("Fitted", area, fitter =>
        {
            fitter.transformToFit = fitter.Rect;
            fitter.fitType = RectFitter_core.FitType.PercentageWidthWithFlatMin;
            fitter.flatWidth = 300;
            fitter.percentageWidth01 = 0.2f;
            // The fitted square stays square, so its height follows the width: a fifth of 2560 is
            // 512 both ways.
            fitter.preserveAspect = true;
        }).Rect!;
        var element = SceneObject.New<LayoutElement>("Element", area);
        // Half of 2560 is 1280, cut to the limit of 800 before the 20 are added, which gives 820.
        element.Object.Add<LayoutElementDynamicPercentageAdjuster_core>(adjuster => adjuster.preferredWidth = new(0.5f, 20)).maximumWidth =
            800;
        // Lies 40 units inside the safe area on each side, so it reaches the window's full width
        // only by going beyond its parent.
        var stretched = Ui.Area(Ui.Area(area, "Inset").Stretch(40), "Stretched");
        stretched.Add<StretchToScreenEdge>(edge => edge.stretchAligment = StretchToScreenEdge.StretchAligment.ALL_FOUR_SIDES);
        var filling = SceneObject.New<ScaleToFillParentCanvas>("Filling", area);
        Resize(2560, 1080);
        Assert.Equal((new Vector2(512), 820f, 25.61f), (fitted.Size, element.PreferredWidth, filling.Place.LocalScale.X));
        Resize(1024, 768);
        Assert.Equal(300, fitted.Size.X, 0.01f);
        Assert.Equal(1024, stretched.Rect!.WorldBox().Width, 0.1f);
    }

    /// <summary>
    /// The first steps let newly built objects run at the old size, so that they meet the new one
    /// as a change.
    /// </summary>
    private static void Resize(int width, int height)
    {
        EngineHost.Step(2);
        Screen.Set(width, height, ScreenMode.Windowed);
        EngineHost.Step(4);
    }
}
