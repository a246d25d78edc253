/*
 * Assembles the two kinds of card banner out of nested scene objects and hands their parts to the
 * view that will drive them. Build makes the pennant with its name strip, BuildSymbolic a small
 * plate with sign and number, and both get their digits from AddDigits. The code runs inside
 * creation callbacks, so the finished view is caught in a local variable and returned afterwards.
 * Colors, texts and sprites that depend on the card are left to the views.
 */
namespace Client;

/// <summary>
/// Builds the pennant at the upper-left corner, which stays visible in a fan of cards, and the strip with the name behind it.
/// </summary>
internal static class CardBannerTemplate
{
    private const float DigitsHeight = 47;

    /// <summary>
    /// The bites come from the caller, because they lie outside the banner but must be tinted
    /// together with pennant and strip.
    /// </summary>
    public static CardTypeBannerView Build(SceneObject card, Image bites)
    {
        CardTypeBannerView view = null!;
        SceneObject.New("Banner", card, o =>
        {
            o.Rect!.Stretch();
            // Created before the pennant so that it lies behind it. The pennant reaches from 9 to
            // 77 and the strip begins at 53, so they overlap by 24.
            var strip = CardTemplate.Part(o, "Name Strip", "strip");
            CardTemplate.Put(strip.Rect!, 53, 13, 180, 45);
            var row = strip.Object.Add<LinearGroup>(g =>
            {
                g.Axis = Axis.X;
                g.ControlWidth = true;
                g.ControlHeight = true;
            });
            // Lets the strip grow with the name. CardBannerParts.FitWidth turns this off when it
            // sets a fixed width.
            var fitter = strip.Object.Add<SizeFitter>(f => f.Width = Fit.Preferred);
            var name = Ui.Text(strip.Object, "Name", "", 22, "Capitals", Color.White);
            name.BestFitMin = 12;
            name.BestFitMax = 22;
            // An empty last item in the row, which keeps 28 free after the name so that the text
            // doesn't run to the strip's end.
            SceneObject.New("Tail", strip.Object).Size(28, 1);

            var pennant = CardTemplate.Part(o, "Pennant", "pennant");
            CardTemplate.Put(pennant.Rect!, 9, 3, 68, 124);
            var icon = Ui.Picture(pennant.Object, "Type", "", Color.White);
            icon.KeepAspect = true;
            icon.Rect!.AnchorMin = new Vector2(0.5f, 1);
            icon.Rect.AnchorMax = new Vector2(0.5f, 1);
            icon.Rect.SizeDelta = new Vector2(36);
            // Holds everything that belongs to the value. CardBannerParts.SetLayout hides the
            // parent of the digits for schemes, so the digits must stay direct children of this
            // object.
            SceneObject.New("Value", pennant.Object, content =>
            {
                CardTemplate.Put(content.Rect!, 4, 4, 60, 56);
                var plate = Layer(content, "Plate", "plate", new Vector2(56, 52), Color.Black);
                var glow = Layer(content, "Glow", "glow", new Vector2(104), Color.Hex("9CE22D"));
                var number = AddDigits(content);
                var lowering = AddLowering(content);
                // Created last, since the view needs all the other parts at once. The digits get
                // their AnimatedLayout here, while plate and glow bring theirs from Layer.
                view = o.Add<CardTypeBannerView>(b => b.Build(
                    new(pennant, strip, bites, icon, name, row, fitter, number, number.Object.Add<AnimatedLayout>(), plate,
                        glow, lowering)));
            });
        });
        return view;
    }

    public static SymbolicCardBanner BuildSymbolic(SceneObject face, bool below)
    {
        SymbolicCardBanner banner = null!;
        SceneObject.New("Banner", face, o =>
        {
            // The flag moves the plate from the upper-left corner to the lower right and changes
            // nothing else.
            CardTemplate.Put(o.Rect!, below ? 237 : 18, below ? 425 : 18, 100, 70);
            var ground = CardTemplate.Part(o, "Ground", "plate");
            var icon = Ui.Picture(o, "Type", "", Color.White);
            icon.KeepAspect = true;
            icon.Place(new Vector2(0.73f, 0.5f), default, new Vector2(34));
            var number = AddDigits(o);
            // The number is centred at 30 percent of the width and the sign at 73, so they stand
            // side by side.
            number.Rect!.AnchorMin = number.Rect.AnchorMax = new Vector2(0.3f, 0.5f);
            banner = o.Add<SymbolicCardBanner>(b => b.Build(icon, number, ground));
        });
        return banner;
    }

    /// <summary>Two digits, or one in the middle.</summary>
    private static ImageNumber AddDigits(SceneObject parent)
    {
        ImageNumber number = null!;
        SceneObject.New("Digits", parent, o =>
        {
            o.Rect!.SizeDelta = new Vector2(60, DigitsHeight + 4);
            o.Add<LinearGroup>(g =>
            {
                g.Axis = Axis.X;
                g.Align = Align.MiddleCentre;
                // Negative, so that the two digit pictures overlap and the number looks closed.
                g.Spacing = -12;
            });
            // The order in the array is the order in the row, from left to right.
            Image?[] digits = [AddDigit(o), AddDigit(o)];
            number = o.Add<ImageNumber>(n =>
            {
                n.NumberImages = digits;
                n.DefaultTextSize = DigitsHeight;
            });
        });
        return number;
    }

    private static Image AddDigit(SceneObject row)
    {
        var digit = Ui.Picture(row, "Digit", "", Color.White);
        // The row must count the digit in its layout, or it couldn't centre one digit or place two
        // side by side.
        digit.Object.Get<LayoutElement>()!.Ignore = false;
        digit.Rect!.AnchorMin = digit.Rect.AnchorMax = new Vector2(0.5f);
        return digit;
    }

    private static LowerCardValueAnimationController AddLowering(SceneObject parent)
    {
        LowerCardValueAnimationController lowering = null!;
        SceneObject.New("Lowering", parent, o =>
        {
            o.Rect!.Stretch();
            var mark = Layer(o, "Mark", "plate", new Vector2(62, 58), Color.Hex("BB0008"));
            // Layer returns its object switched off. The mark is switched on here and its parent
            // off, so activating the parent is enough to bring it up.
            mark.Object.SetActive(true);
            lowering = o.Add<LowerCardValueAnimationController>(l => l.Build(mark));
            o.SetActive(false);
        });
        return lowering;
    }

    /// <summary>
    /// Makes a centred layer that starts both transparent and inactive, so whoever shows it has to
    /// activate it and raise its alpha.
    /// </summary>
    private static AnimatedLayout Layer(SceneObject parent, string name, string sprite, Vector2 size, Color color)
    {
        var image = CardTemplate.Part(parent, name, sprite, color.WithAlpha(0));
        image.Place(new Vector2(0.5f), default, size);
        image.Object.SetActive(false);
        return image.Object.Add<AnimatedLayout>();
    }
}
