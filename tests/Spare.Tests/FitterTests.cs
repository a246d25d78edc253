/*
 * Checks toolkit components that react to the class of the screen, the size of the canvas, the
 * number of shown children or the place of a scrollbar, and the control of a skeletal animation.
 * Build makes a game canvas, fills its safe area, steps three frames and returns that area, so
 * tests find their objects as its children by name. Box adds a square object of a known size, from
 * which the expected scales can be worked out. Changes of the window go through Resize before
 * sizes are compared.
 */
namespace Spare.Tests;

/// <summary>Components that size, place and switch things by the screen, the platform or the number of children.</summary>
public sealed class FitterTests : ToolkitTest
{
    [Fact]
    public void Reactors_follow_the_class_of_the_screen_there_and_back()
    {
        var o = Build(area =>
        {
            // These two boxes are patterns: "Placed" takes its width from the one that belongs to
            // the current class, 40 or 90.
            var (small, regular) = (Box(area, "Small", 40), Box(area, "Regular", 90));
            Box(area, "Only Small").Add<EnableOnBreakpoint_core>();
            Box(area, "Scaled").Add<SwitchScaleOnBreakpoint_core>(scale => scale.smallScreenScale = 0.5f);
            Ui.Text(area, "Sized", "Text").Object.Add<SwitchTextSizeOnBreakpoint_core>();
            Ui.Picture(area, "Tinted", null).Object.Add<SwitchColorOnBreakpoint_core>(tint =>
            {
                tint.graphic = tint.Object.Get<Image>();
                tint.colorOnSmallScreen = Color.Black;
            });
            Box(area, "Placed").Add<SwitchRectTransformValuesOnBreakpoint_core>(placed =>
            {
                placed.smallRectTransform = small.Rect;
                placed.regularRectTransform = regular.Rect;
            });
        });

        Objects.First<MainCanvasManager>()!.minimalCustomHeightOnPC = 700; // so that a small window counts as a small screen
        // Goes back to the large window at the end, so that a component which changes for the
        // small screen but does not restore its regular values is caught.
        foreach (var isSmall in new[] { false, true, false })
        {
            Resize(isSmall ? 800 : 1920, isSmall ? 600 : 1080);
            Assert.Equal(isSmall, o.Child("Only Small")!.ActiveSelf);
            Assert.Equal(isSmall ? 0.5f : 1, o.Child("Scaled")!.Place.LocalScale.X);
            // The sizes 21 and 24 are not set in this test; they come from the text and the
            // component as they are made.
            Assert.Equal(isSmall ? 21f : 24f, o.Child("Sized")!.Get<Label>()!.Size);
            Assert.Equal(isSmall ? Color.Black : Color.White, o.Child("Tinted")!.Get<Image>()!.Color);
            Assert.Equal(isSmall ? 40f : 90f, o.Child("Placed")!.Rect!.Size.X);
        }
    }

    [Fact]
    public void Fitters_take_their_share_of_the_canvas_and_follow_its_size()
    {
        var o = Build(area =>
        {
            Box(area, "Fitted").Add<RectFitter_core>(fitter =>
            {
                fitter.transformToFit = fitter.Rect;
                // Takes a fifth of the canvas width but at least 300. The small canvas is 1248
                // units wide, a fifth is 249.6, and so 300 holds.
                fitter.fitType = RectFitter_core.FitType.PercentageWidthWithFlatMin;
                fitter.flatWidth = 300;
                fitter.percentageWidth01 = 0.2f;
            });
            Box(area, "Scaled").Add<ScaleRectTransformWithScreenSize_core>();
            Box(area, "Ground").Add<ScaleToFillParentCanvas>();
            Box(area, "Share").Add<LayoutElement>().Object.Add<LayoutElementDynamicPercentageAdjuster_core>(adjuster =>
            {
                // The limit applies to the share before the 20 are added: half of 1920 is 960, cut
                // to 800, which gives 820. On the small canvas it is 624 + 20 = 644.
                adjuster.minWidth = new(0.5f, Addend: 20);
                adjuster.maximumWidth = 800;
            });
            Ui.Row(area, "Padded", row => row.Add<PaddingBasedOnScreenSize_core>(padding =>
                padding.paddings = new(Left: new Curve((800, 5.5f), (1920, 12.7f)))));
        });
        var padded = o.Child("Padded")!.Get<LayoutGroup>()!;
        // The layout is handed over after Build has run its frames, so the padding is first
        // compared after a resize.
        padded.Object.Get<PaddingBasedOnScreenSize_core>()!.layout = padded;

        Resize(1920, 1080);
        // The ground is the canvas width over the box's 100, plus a margin of 0.01: 19.21 for 1920
        // and 12.49 for 1248. The scaled box follows the canvas height, 1080 / 400 = 2.7 and 936 /
        // 400 = 2.34.
        AssertSizes(fitted: 384, scaled: 2.7f, ground: 19.21f, share: 820, padding: 12);
        Resize(800, 600);
        AssertSizes(fitted: 300, scaled: 2.34f, ground: 12.49f, share: 644, padding: 5);

        void AssertSizes(float fitted, float scaled, float ground, float share, float padding)
        {
            Assert.Equal(fitted, o.Child("Fitted")!.Rect!.Size.X, 0.01f);
            Assert.Equal(scaled, o.Child("Scaled")!.Place.LocalScale.X, 0.01f);
            Assert.Equal(ground, o.Child("Ground")!.Place.LocalScale.X, 0.001f);
            Assert.Equal(share, o.Child("Share")!.Get<LayoutElement>()!.MinWidth, 0.01f);
            Assert.Equal(padding, padded.Padding.Left);
        }
    }

    [Fact]
    public void Layouters_count_the_children_that_are_shown()
    {
        var o = Build(area => Ui.Area(area, "Stack", Fill));
        var stack = o.Child("Stack")!.Add<PercentageBasedLayouter_core>();
        stack.percentagePaddingTop = 0.1f;
        stack.percentageDistanceBetweenElements = 0.2f;
        stack.RefreshLayout();
        // Anchors count from the bottom: 1 - 0.1 for the padding is 0.9, and each further child
        // lies 0.2 lower. Tenfold whole numbers keep float noise out of the comparison.
        Assert.Equal([9, 7, 5], stack.Object.Children.Take(3).Select(child => (int)MathF.Round(10 * child.Rect!.AnchorMin.Y)));
        stack.Object.Child("Child 3")!.SetActive(true);
        // RefreshLayout is not called again here; after these two keys the fourth child has its
        // place at 0.9 - 3 * 0.2 = 0.3.
        ScriptedInput.Key(Key.O);
        ScriptedInput.Key(Key.P);
        Assert.Equal(0.3f, stack.Object.Child("Child 3")!.Rect!.AnchorMin.Y, 0.001f);

        var row = Ui.Row(o, "Row", Fill).Get<LinearGroup>()!;
        // Gives ten for each child, so the result tells how many were counted: 30 means the three
        // shown ones, while 40 would include the hidden one.
        var tenfold = new Curve((0, 0), (10, 100));
        row.Object.Add<SetLayoutGroupSpacingAndPaddingByChildCount_core>(counter =>
        {
            counter.layoutGroup = row;
            counter.spacingCurve = tenfold;
        });
        row.Object.Add<SetLayoutElementsValuesByChildCount_core>(counter =>
        {
            counter.layoutGroup = row;
            counter.minWidthCurve = tenfold;
        });
        Assert.Equal(30, row.Spacing, 0.01f);
        Assert.Equal(30, row.Object.Child("Child 0")!.Get<LayoutElement>()!.MinWidth, 0.01f);

        static void Fill(SceneObject parent)
        {
            // Makes four children and leaves the last one inactive.
            for (var i = 0; i < 4; i++)
                Box(parent, $"Child {i}").Add<LayoutElement>().Object.SetActive(i < 3);
        }
    }

    [Fact]
    public void A_list_centres_an_entry_and_its_arrows_tell_where_there_is_more()
    {
        var o = Build(area => Ui.List(area, "List", lines =>
        {
            for (var i = 0; i < 30; i++)
                Ui.Toggle(lines, $"Entry {i}");
        }).Pin(width: 400, height: 300));
        var list = o.Child("List")!;
        var (start, end) = (Ui.Picture(o, "Start", null), Ui.Picture(o, "End", null));
        list.Add<ScrollbarScrollingIndicatorsController_core>(arrows =>
        {
            arrows.scrollbar = list.GetInChildren<Scrollbar>();
            arrows.scrollbarLeftIndicator = start;
            arrows.scrollbarRightIndicator = end;
        });
        // Uses the scroller the list may already have, so that there are not two of them on one
        // object.
        var scroller = list.Get<ScrollRectEnsureVisible>() ?? list.Add<ScrollRectEnsureVisible>();
        EngineHost.Step(3);
        // The list rests at one of its ends, so exactly one arrow shows; with an entry from the
        // middle centred, both do.
        Assert.NotEqual(start.Object.ActiveSelf, end.Object.ActiveSelf);

        var entry = list.Find("Viewport/Content/Entry 15")!.Rect!;
        scroller.CenterOnItem(entry);
        EngineHost.Step(3);
        Assert.Equal(list.Rect!.WorldCentre.Y, entry.WorldCentre.Y, 1f);
        Assert.True(start.Object.ActiveSelf && end.Object.ActiveSelf);
    }

    [Fact]
    public void A_figure_plays_backwards_and_keeps_its_direction()
    {
        var figure = Build(area => Box(area, "Figure")).Child("Figure")!;
        var player = figure.Add<SkeletalAnimationController_core>(added => added.skeletonGraphic = figure.Add<Skeleton>());
        player.GetAnimationState()!.Add("wave", new Timeline(2));
        // Without an animation on the track there is no speed to tell, and the answer is NaN
        // instead of 0.
        Assert.True(float.IsNaN(player.GetAnimationTrackSpeed(0)));

        player.PlayAnimationReversed(0, "wave", speed: 1.5f);
        player.SetAnimationTrackSpeed(0, 3);
        EngineHost.Step(20);
        var entry = player.GetAnimationState()!.Current(0)!;
        // 20 frames at speed 3 cover 1 second of the timeline's 2; at the first speed of 1.5 it
        // would be half a second. The tolerance allows for two frames of 0.05.
        Assert.Equal(1, entry.Time, 0.11f);
        player.CompleteAnimation(0);
        // This is what tells the direction: a forward play would be completed at 2.
        Assert.Equal(0, entry.Time);
    }

    /// <summary>
    /// Returns the safe area and not the canvas. The steps let components start and layouts settle
    /// before a test reads them.
    /// </summary>
    private static SceneObject Build(Action<SceneObject> fill)
    {
        var area = Ui.GameCanvas("Canvas", 0, fill).Child(Ui.SafeAreaName)!;
        EngineHost.Step(3);
        return area;
    }

    private static SceneObject Box(SceneObject parent, string name, float size = 100) =>
        SceneObject.New(name, parent, o => o.Rect!.SizeDelta = new Vector2(size));
}
