/*
 * Builds a canvas with five rows of tiles, whose components change a look on hover, by toggle
 * state or by screen size. Build lays out the sheet with Line from SparePartsScene, and one method
 * per row fills it, mostly through Tile. The components that switch by screen take their values
 * from plain numbers, from sprites or from template objects. Those templates live under one hidden
 * area, which Build creates first and hands to the rows that need it.
 */
using static Workbench.SparePartsScene;

namespace Workbench;

/// <summary>Looks that follow the pointer or the class of the screen, and that no window uses yet.</summary>
public static class SpareLooksScene
{
    public const string Name = "spare-looks";

    public static void Build() => Ui.GameCanvas("Spare Looks", 0, canvas =>
    {
        Ui.Shade(canvas, Color.Hex("12303E"));
        // Made before the page, because the row callbacks below capture it as the parent of their
        // templates. Being hidden, it keeps the templates out of the picture.
        var models = Ui.Area(canvas, "Models", _ => { }).Hidden();
        Ui.Page(canvas, page => Ui.Sheet(page, sheet =>
        {
            Line(sheet, "Under the pointer", Hovered);
            Line(sheet, "On and out of use", Switched);
            Line(sheet, "Graphics by screen", row => GraphicReactors(row, models));
            Line(sheet, "Layouts by screen", row => LayoutReactors(row, models));
            Line(sheet, "Objects by screen", ObjectReactors);
        }).Size(1000));
    });

    /// <summary>
    /// Puts a T on the object of a toggle tile, so that build receives the changer instead of the
    /// toggle, together with the tile's glow. Components that T refers to must be wired or added
    /// inside build.
    /// </summary>
    private static void Changer<T>(SceneObject row, string name, Action<T, AnimatedLayout> build) where T : Component, new() =>
        Tile<CustomInteractabilityToggle_core>(row, name, (toggle, glow) => toggle.Object.Add<T>(changer => build(changer, glow)));

    /// <summary>
    /// The frame is switched off as soon as it is made, so it stays unseen until something
    /// activates its object. Callers hand the returned image, or its object, to the component under
    /// show.
    /// </summary>
    private static Image Mark(Component tile)
    {
        var mark = Ui.Picture(tile.Object, "Mark", "chosen", Theme.Chosen).Stretch(-4);
        mark.Object.SetActive(false);
        return mark;
    }

    /// <summary>
    /// Turns best fit off, so that the text keeps the font size it is given and a switch between 28
    /// and 36 can be seen.
    /// </summary>
    private static Label Unfitted(SceneObject parent, string text)
    {
        var label = Ui.Text(parent, text, TextStyle.Body);
        label.BestFit = false;
        return label;
    }

    private static void Hovered(SceneObject row)
    {
        Changer<SkirmoraLanguageToggleGraphicsChanger>(row, "Language", (look, glow) => look.hoverBackgroundElements.Add(glow));
        Changer<ExpansionsHeroInteractiveSlotGraphicsChanger>(row, "Hero", (look, glow) => look.glowAnimatedLayout = glow);
        Changer<SkirmoraSliderGraphicsChanger>(row, "Handle", (look, _) => look.handlerGlowHovered = Mark(look));
        Changer<SkirmoraToggleGraphicsChanger>(row, "Tick", (look, _) => look.highlitGlow = Mark(look));
    }

    private static void Switched(SceneObject row)
    {
        Changer<SkirmoraToggleCustomInteractabilityGraphicsChanger>(row, "Layered", (look, _) =>
            look.layers.buttonFrameSelected = Mark(look));
        // The order matters here: the layers are taken from the newly added changer first, and the
        // frame is set on them afterwards. A frame set earlier would sit in the layers that the
        // assignment replaces.
        Changer<SkirmoraToggleIsOnGraphicsChanger>(row, "Frozen", (look, _) =>
        {
            look.skirmoraCustomInteractabilityGraphicsChanger = look.Object.Add<SkirmoraCustomInteractabilityGraphicsChanger>();
            look.layers = look.skirmoraCustomInteractabilityGraphicsChanger.layers;
            look.layers.buttonFrameSelected = Mark(look);
        });
        Changer<SimpleOverlayCustomInteractabilityGraphics_core>(row, "Veiled", (look, _) =>
            look.overlay = Mark(look).Object.Add<AnimatedLayout>());
        // The panel sits on the button's own object and needs three things: that button, a
        // duration, and a layout to animate, which is added to the mark.
        Tile<CustomInteractabilityButton_core>(row, "Sliding", (button, _) => button.Object.Add<ExpandableButtonContent>(panel =>
        {
            panel.button = button;
            panel.hoverAnimationDuration = 0.3f;
            panel.expandableContentAnimatedLayout = Mark(button).Object.Add<AnimatedLayout>();
        }));
    }

    private static void GraphicReactors(SceneObject row, SceneObject models)
    {
        // The regular template is the sprite the icon already has, so a change can be seen once
        // the small one is applied.
        Ui.Icon(row, "round-star", 40, Theme.Gold).Object.Add<SwitchSpriteOnBreakpoint_core>(reactor =>
        {
            reactor.regularScreenTemplate = Theme.Sprite("icon-round-star");
            reactor.smallScreenTemplate = Theme.Sprite("ic_chat");
        });
        // Sizes come as a list of pairs: 28 for the regular screen and 36 for the small one.
        Unfitted(row, "Listed").Size(200).Object.Add<SwitchFontSizeOnBreakpoint_core>(reactor =>
            reactor.fontSizes = [new(ScreenSizeType.Regular, 28), new(ScreenSizeType.Small, 36)]);
        // Here the sizes come from two whole labels used as models, so each must exist and carry
        // its size, 28 or 36.
        Ui.Text(row, "Modelled", TextStyle.Body).Size(200).Object.Add<SwitchTextParametersOnBreakpoint_core>(reactor =>
        {
            reactor.regularScreenText = Unfitted(models, "Regular");
            reactor.smallScreenText = Unfitted(models, "Small");
            reactor.regularScreenText.Size = 28;
            reactor.smallScreenText.Size = 36;
        });
    }

    private static void LayoutReactors(SceneObject row, SceneObject models)
    {
        // Makes a new area under the hidden models at each call, so the regular and small
        // templates don't share an object.
        T Model<T>(Action<T> build) where T : Component, new() => Ui.Area(models, "Model", _ => { }).Add(build);

        // The regular model repeats the 200 by 56 that Tile gives, and the small one is 60 wider.
        Tile<SwitchLayoutElementValuesOnBreakpoint_core>(row, "Wider", (reactor, _) =>
        {
            reactor.regularScreenTemplate = Model<LayoutElement>(model => model.Size(200, 56));
            reactor.smallScreenTemplate = Model<LayoutElement>(model => model.Size(260, 56));
        });
        // The model rows are empty, since what is taken from them is their LinearGroup with its
        // gap, 8 or 32. The two stars in the visible row make the gap visible.
        Ui.Row(row, "Spaced", Stars).Size(200).Add<SwitchHorizontalLayoutOnBreakpoint_core>(reactor =>
        {
            reactor.regularLayouter = Ui.Row(models, "Model", _ => { }, gap: 8).Get<LinearGroup>();
            reactor.smallLayouter = Ui.Row(models, "Model", _ => { }, gap: 32).Get<LinearGroup>();
        });
        // Two cells of 48 side by side take 96 of the 200 in width, and 48 of the 56 in height, so
        // the larger size still fits in one line.
        var grid = Ui.Area(row, "Grid", Stars).Size(200, 56);
        grid.Add<GridGroup>();
        grid.Add<SwitchGridLayoutValuesOnBreakpoint_core>(reactor =>
        {
            reactor.regularCellSize = new Vector2(32);
            reactor.smallCellSize = new Vector2(48);
        });
        // The tile gets a track of its own as parent, so the row places the track and the tile can
        // shift inside it. The small model stands 20 to the left, the regular one stays where it
        // was made.
        Tile<SwitchRectPositionOnBreakpoint_core>(Ui.Area(row, "Track", _ => { }).Size(200, 56), "Moved", (reactor, _) =>
        {
            reactor.regularRectTransform = Ui.Area(models, "Model", _ => { }).Rect;
            reactor.smallRectTransform = Ui.Area(models, "Model", _ => { }).Rect;
            reactor.smallRectTransform!.LocalPosition = new Vector3(-20, 0, 0);
        });
    }

    private static void ObjectReactors(SceneObject row)
    {
        Tile<SwitchGameObjectOnBreakpoint_core>(row, "Marked", (reactor, _) => reactor.smallGameObjects.Add(Mark(reactor).Object));
        // What is saved and restored is the star inside the tile, not the tile. Its two states
        // differ in place and size: -70 and 24 on the regular screen, 70 and 40 on the small one.
        Tile<BreakpointSaveController_core>(row, "Saved", (reactor, _) =>
        {
            reactor.rectsToSave.Add(Ui.Icon(reactor.Object, "round-star", 40, Theme.Gold).Rect!);
            reactor.regularBreakPointSaves.Add(Square(-70, 24));
            reactor.smallBreakPointSaves.Add(Square(70, 40));
        });
        // The adjuster sits on the star itself, inside a row of its own that is fixed at 200 by
        // 56.
        Ui.Row(row, "Released", group => Ui.Icon(group, "round-star", 40, Theme.Gold).Object
            .Add<BreakpointLayoutElementDynamicPercentageAdjuster_core>(reactor =>
            {
                reactor.disableDynamicLayouterOnSmallBreakpoint = true;
                reactor.breakPointSave = Square(0, 56);
            })).Size(200, 56);
        Tile<SwitchFoldableMenuSpacingOnBreakpoint>(row, "Folding", (reactor, _) =>
        {
            reactor.foldableMenu = Ui.Area(reactor.Object, "Menu", _ => { }).Add<FoldableMenu>();
            reactor.spacingRegular = 4;
            reactor.spacingSmall = 12;
        });
    }

    /// <summary>
    /// Square(-70, 24), for instance, passes (-70, 0) first, then (0.5, 0.5) three times, and (24,
    /// 24) last, so the two numbers set the first and last vectors alone.
    /// </summary>
    private static BreakpointSaveController_core.BreakPointSave Square(float x, float side) =>
        new(new Vector2(x, 0), new Vector2(0.5f), new Vector2(0.5f), new Vector2(0.5f), new Vector2(side));

    /// <summary>
    /// Two icons are the fewest with which a gap or a cell size can be seen.
    /// </summary>
    private static void Stars(SceneObject parent)
    {
        Ui.Icon(parent, "round-star", 40, Theme.Gold);
        Ui.Icon(parent, "round-star", 40, Theme.Gold);
    }
}
