/*
 * Builds a canvas with six rows of toolkit controls, wired by hand so that they can be tried.
 * Build passes a heading and a method to Line for each row, and that method fills the row, mostly
 * with Tile. Tile makes the component with the same size, plate, label and glow, then hands it to
 * a callback for its own wiring. SpareLooksScene builds on Line and Tile as well, so a change to
 * either alters both scenes.
 */
namespace Workbench;

/// <summary>Controls of the toolkit that no window uses yet, plainly dressed.</summary>
public static class SparePartsScene
{
    public const string Name = "spare-parts";

    public static void Build() => Ui.GameCanvas("Spare Parts", 0, canvas =>
    {
        Ui.Shade(canvas, Color.Hex("12303E"));
        Ui.Page(canvas, page => Ui.Sheet(page, sheet =>
        {
            Line(sheet, "Styled controls", Styled);
            Line(sheet, "Header tabs", HeaderTabs);
            Line(sheet, "Expanding entries", Expanding);
            Line(sheet, "Drag and collect", Draggables);
            Line(sheet, "Password", Password);
            Line(sheet, "Section", Section);
        }).Size(1000));
    });

    /// <summary>
    /// The height of 72 leaves 16 to spare around the tiles, which are 56 high.
    /// </summary>
    internal static void Line(SceneObject sheet, string name, Action<SceneObject> build)
    {
        Ui.SectionHead(sheet, name);
        Ui.Row(sheet, $"{name} Row", build, gap: 24).Size(height: 72);
    }

    /// <summary>
    /// The callback runs last, when the size, layout, glow, plate and label are in place.
    /// HeaderTabs and Expanding depend on that, as they fetch components from the finished object.
    /// </summary>
    internal static T Tile<T>(SceneObject row, string name, Action<T, AnimatedLayout> build) where T : Component, new() =>
        SceneObject.New<T>(name, row, thing =>
        {
            var o = thing.Size(200, 56).Object;
            o.Add<AnimatedLayout>();
            // The glow starts fully transparent, so it shows nothing until a component raises its
            // alpha.
            var glow = Ui.Picture(o, "Glow", "glow", Theme.Chosen.WithAlpha(0)).Stretch(-14).Object.Add<AnimatedLayout>();
            Ui.Plate(o, Theme.OptionGround).CatchesPointer = true;
            Ui.Text(o, name, TextStyle.Body.Centred).Stretch();
            build(thing, glow);
        });

    private static void Styled(SceneObject row)
    {
        Tile<ButtonWithCustomInteractability_core>(row, "Styled", (button, glow) => button.glow = glow);
        Tile<ButtonWithCustomInteractability>(row, "Glossy", (button, glow) => button.layers.buttonGloss_1_AnimatedLayout = glow);
        Tile<ToggleWithCustomInteractability>(row, "Glowing", (toggle, _) =>
            toggle.toggleGlow = Ui.Picture(toggle.Object, "On", "chosen", Theme.Chosen).Stretch(-4));
        Tile<CustomInteractabilityToggle_core>(row, "Hero slot", (toggle, glow) =>
            toggle.Object.Add<ChooseHeroSlotToggleCustomInteractabilityGraphicsChanger>().selectedGlowAnimatedLayout = glow);
    }

    private static void HeaderTabs(SceneObject row)
    {
        // Added before the tabs, because the callback of each tile appends to its list.
        var header = row.Add<HeaderWithMoreTabs>();
        for (var i = 1; i <= 3; i++)
        {
            Tile<ButtonTab>(row, $"Tab {i}", (button, glow) => header.tabs.Add(button.Object.Add<HeaderTab>(tab =>
            {
                // The tab and its button share one glow and one layout, the latter being the
                // AnimatedLayout that Tile put on the object.
                tab.button = button;
                tab.glowAnimatedLayout = button.glowAnimatedLayout = glow;
                tab.tabAnimatedLayout = button.tabAnimatedLayout = button.Object.Get<AnimatedLayout>();
            })));
        }

        // Set after the loop, since the list is empty until then.
        header.firstSelected = header.tabs[0];
    }

    private static void Expanding(SceneObject row) => row.Add<TabHorizontalListWithExpandingButtons_core>(list =>
    {
        list.normalWidth = 200;
        list.highlightedWidth = 320;
        // The collection expression runs the query at once, so exactly three tiles are made, in
        // order. A query kept unevaluated would build new tiles each time it was read.
        list.toggles = [.. Enumerable.Range(1, 3).Select(i => Tile<TabHorizontalListWithExpandingButtonsToggle_core>(row, $"Entry {i}",
            (entry, _) => entry.layoutElement = entry.Object.Get<LayoutElement>()))];
    });

    private static void Draggables(SceneObject row)
    {
        row.Add<DragAndCollectController_core>();
        for (var i = 1; i <= 3; i++)
        {
            Tile<DraggableUIElement_core>(row, $"Coin {i}", (coin, _) =>
            {
                // The star alone is named as the thing to clone, so the plate and label of the
                // coin are not part of it.
                coin.visualRepresentation = Ui.Icon(coin.Object, "round-star", 40, Theme.Gold).Pin(left: 8).Object;
                coin.objectToCloneForDragging = coin.visualRepresentation.Rect;
                coin.Object.Add<DraggableUIElementCollectExtension_core>();
            });
        }
    }

    private static void Password(SceneObject row)
    {
        var reveal = row.Add<ShowsPasswordOnEnter>();
        // The field gets a text, as an empty one would look the same hidden and revealed.
        reveal.passwordInputField = Ui.Field(row, "Secret");
        reveal.passwordInputField.Text = "swordfish";
        Tile<EventTrigger>(row, "Reveal", (trigger, _) => reveal.showPassowrdEventTriger = trigger);
    }

    private static void Section(SceneObject row)
    {
        // The button is made in the row, outside the section it works, so it is there before the
        // section's callback needs it and isn't folded away with the content.
        var trigger = Ui.Button(row, "Unfold");
        SceneObject.New<FoldableSection_core>("Drawer", row, section =>
        {
            var o = section.Pin(left: 200, top: 8, width: 200).Object;
            o.Add<FoldableLayoutElement_core>();
            section.triggerButton = trigger;
            // With 5 above and 5 below, the one element of 56 comes to 66. The section is pinned
            // by left, top and width, with no height given.
            section.topPadding = section.bottomPadding = 5;
            section.elements.Add(Tile<FoldableLayoutElement_core>(o, "Inside", (element, _) => element.Pin(top: 0)));
        });
    }
}
