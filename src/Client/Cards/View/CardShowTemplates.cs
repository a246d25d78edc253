/*
 * Builds two card scenes in code and returns the controller that plays each. Nested callbacks
 * create the parts, and locals filled inside them carry the results out, so the methods rely on
 * the callbacks having run when SceneObject.New returns. BuildReveal puts a whole card into a mask
 * over the deck's back, while BuildExhaustedDraw makes do with a back, a veil, a text and two
 * stripes.
 */
namespace Client;

/// <summary>Cards in the frames of their great moments: uncovered in a fight, and drawn from a deck that is empty.</summary>
public static class CardShowTemplates
{
    /// <summary>A card that lies on its face until it is uncovered.</summary>
    /// <param name="back">Shows the back of the deck; set its sprite.</param>
    public static RevealCardAnimationController BuildReveal(SceneObject parent, out CardView card, out Image back)
    {
        RevealCardAnimationController controller = null!;
        // A lambda cannot assign an out parameter, so these locals hold card and back until the
        // callbacks are done.
        CardView view = null!;
        Image covered = null!;
        SceneObject.New("Card to Reveal", parent, o =>
        {
            o.Rect!.SizeDelta = CardView.DefaultCardSize;
            covered = Ui.Picture(o, "Back", "", Color.White);
            SceneObject.New("Mask", o, mask =>
            {
                // The mask stands on the lower edge of the frame at full width, so a change of its
                // height moves only its upper edge.
                mask.Rect!.AnchorMin = Vector2.Zero;
                mask.Rect.AnchorMax = new Vector2(1, 0);
                mask.Rect.Pivot = new Vector2(0.5f, 0);
                mask.Rect.SizeDelta = new Vector2(0, CardView.DefaultCardHeight);
                mask.Add<RectMask>();
                view = CardTemplate.Build(mask);
                // The card is pinned to the same lower edge as the mask and so keeps its place
                // when the mask's height changes; hung from the middle it would slide along.
                view.Rect!.AnchorMin = new Vector2(0.5f, 0);
                view.Rect.AnchorMax = new Vector2(0.5f, 0);
                view.Rect.Pivot = new Vector2(0.5f, 0);
                view.Rect.AnchoredPosition = Vector2.Zero;
                controller = o.Add<RevealCardAnimationController>(r => r.Build(mask.Add<AnimatedLayout>(), AddChips(mask)));
            });
        });
        (card, back) = (view, covered);
        return controller;
    }

    public static ExhaustedDeckCardDrawAnimationController BuildExhaustedDraw(SceneObject parent)
    {
        ExhaustedDeckCardDrawAnimationController controller = null!;
        SceneObject.New("Exhausted Draw", parent, o =>
        {
            o.Rect!.SizeDelta = CardView.DefaultCardSize;
            var back = Ui.Picture(o, "Back", "", Color.White);
            CardTemplate.Part(o, "Veil", "veil", Theme.Night.WithAlpha(0.55f));
            var text = Ui.Text(o, "Text", LanguageManager.GetLocalized("LKey_Exhausted"), 64, "Title", align: Align.MiddleCentre);
            text.Horizontal = Wrap.Overflow;
            // The controller sits on the outer object but is added in here, because its Build
            // needs the stripes as well.
            SceneObject.New("Stripes", o, stripes => controller = o.Add<ExhaustedDeckCardDrawAnimationController>(e => e.Build(
                back, text, o.Add<AnimatedLayout>(), stripes.Add<AnimatedLayout>(), AddStripe(stripes, "Upper"),
                AddStripe(stripes, "Lower"))));
        });
        return controller;
    }

    private static AnimatedLayout AddStripe(SceneObject parent, string name) =>
        Ui.Picture(parent, name, "", Theme.Scheme).Place(new Vector2(0.5f), default, new Vector2(250, 4)).Object.Add<AnimatedLayout>();

    /// <summary>What the chisel throws up: it rides on the edge that uncovers the card.</summary>
    private static AnimatedLayout AddChips(SceneObject mask) => SceneObject.New("Chips", mask, o =>
    {
        // A strip without height on the mask's upper edge, which it follows.
        o.Rect!.AnchorMin = new Vector2(0, 1);
        o.Rect.AnchorMax = Vector2.One;
        o.Rect.SizeDelta = Vector2.Zero;
        foreach (var (row, height, color) in ((string, float, Color)[])[("Light", 46, Theme.Scheme.WithAlpha(0.4f)),
            ("Chips", 22, Theme.Cream)])
        {
            var bites = CardTemplate.Part(o, row, "bites", color);
            bites.Rect!.AnchorMin = Vector2.Zero;
            bites.Rect.AnchorMax = new Vector2(1, 0);
            bites.Rect.Pivot = new Vector2(0.5f, 0);
            bites.Rect.AnchoredPosition = new Vector2(0, -2);
            bites.Rect.SizeDelta = new Vector2(0, height);
            // The rows reach up to 44 units above the mask's edge (46 - 2), where the mask would
            // cut them off.
            bites.Maskable = false;
        }

        o.SetActive(false);
    }).Add<AnimatedLayout>();
}
