/*
 * Assembles the scene tree of a card and hands the finished parts to CardView; what a particular
 * card shows comes later, through the views. Build works from back to front, since later siblings
 * are drawn over earlier ones, so the order of its calls is also the order of the layers. The Add
 * methods each create one group of parts and return what drives it, carried out of the callbacks
 * in locals. Part, Put, Layer and Frame are the shared steps for a sprite, a place, a layer that
 * can fade and an outline.
 */
namespace Client;

/// <summary>Builds a card, 355 x 513 units: the engraving above, name and rule text below, and what hangs over them.</summary>
public static class CardTemplate
{
    internal const string AtlasName = "Card Parts";

    /// <summary>
    /// The widths follow from the card's 355: 355 - 2 * 11 = 333 for the picture and 355 - 2 * 25 =
    /// 305 for the text. Change them together.
    /// </summary>
    private const float Edge = 11, PictureWidth = 333, PictureHeight = 340, TextMargin = 25, TextWidth = 305, TextHeight = 159;

    public static CardView Build(SceneObject? parent, string name = "Card")
    {
        CardView view = null!;
        SceneObject.New(name, parent, o =>
        {
            o.Rect!.SizeDelta = CardView.DefaultCardSize;
            var group = o.Add<OpacityGroup>(g => g.BlocksPointer = false);
            // A negative inset makes the part larger than its parent, here by 16 units on every
            // side.
            Part(o, "Shadow", "shadow").Stretch(-16);
            var hover = Frame(o, "Hover", Theme.Chosen.WithAlpha(0.8f));
            var body = Part(o, "Body", "body");
            body.CatchesPointer = true;

            var picture = Ui.Picture(o, "Picture", "", Theme.Ink);
            Put(picture.Rect!, Edge, Edge, PictureWidth, PictureHeight);
            // The shade ends with the picture: it starts at 340 - 43 = 297 and is 54 high, which
            // gives 351, the same as 11 + 340.
            Put(Part(o, "Shade", "shade").Rect!, Edge, PictureHeight - 43, PictureWidth, 54);
            var illustration = picture.Object.Add<CardIllustrationView>(i => i.Build(picture));

            // Has to come before AddInfo and the banner, which take the text and the bites from
            // it.
            var area = AddTextArea(o, out var text, out var bites);
            // Made after the picture and the text ground, so that it lies over their outer edges.
            Part(o, "Rim", "rim");
            var description = area.Object.Add<CardDescriptionView>(d => d.Build(area, text));
            var info = AddInfo(o, text, out var boostManeuver);
            var ribbon = AddRibbon(o);
            var banner = CardBannerTemplate.Build(o, bites);
            var symbolic = AddSymbolicFace(o);
            var reverse = AddBack(o);
            var veil = Part(o, "Veil", "veil", Theme.Night.WithAlpha(0.6f)).Object;
            var label = Ui.Text(o, "Label under Card", "", Theme.HeadSize, "Capitals", align: Align.MiddleCentre);
            // Put measures downwards from the card's upper edge, so height + 4 places the label 4
            // units below the card.
            Put(label.Rect!, 0, CardView.DefaultCardHeight + 4, CardView.DefaultCardWidth, 34);
            var selection = AddFrames(o);
            var topInfo = AddTopInfo(o);
            // These parts are built with the card and start switched off. The warnings are not in
            // the list because AddWarning switches its own off.
            foreach (var hidden in (ReadOnlySpan<SceneObject>)[hover, veil, label.Object, symbolic.Object, reverse.Object, topInfo,
                boostManeuver.Object])
                hidden.SetActive(false);
            var points = o.Add<CardReferencePointsDispenser>();
            var tooltips = o.Add<CardTooltipsController>(t => t.Build(AddWarning(o, 0), AddWarning(o, 1), AddWarning(o, 2)));
            // Comes last because it takes nearly everything built above. Banner, description,
            // reverse and symbolic face are passed twice: in the list, among the other views, and
            // singly under their own parameters.
            view = o.Add<CardView>(v => v.Build(new(
                [banner, info, description, illustration, ribbon, reverse, symbolic], banner, description, reverse, symbolic, selection,
                points, tooltips,
                boostManeuver, group, hover, veil, topInfo, label)));
        });
        return view;
    }

    /// <summary>A part of the card's own atlas, stretched over its parent.</summary>
    internal static Image Part(SceneObject parent, string name, string sprite, Color? color = null)
    {
        var image = Ui.Picture(parent, name, "", color ?? Color.White);
        image.Sprite = Resources.Sprite(AtlasName, sprite);
        image.Kind = image.Sprite?.Border == default ? ImageKind.Plain : ImageKind.Sliced;
        return image;
    }

    /// <summary>Measured from the upper-left corner of the parent.</summary>
    internal static Rectangle Put(Rectangle rect, float x, float y, float width, float height)
    {
        // Anchors and pivot go to the upper-left corner, which undoes any stretching over the
        // parent. The interface counts y upwards, hence the minus: a y of 26 lies 26 units below
        // the parent's top, and a negative y lies above it.
        rect.AnchorMin = rect.AnchorMax = rect.Pivot = new Vector2(0, 1);
        rect.AnchoredPosition = new Vector2(x, -y);
        rect.SizeDelta = new Vector2(width, height);
        return rect;
    }

    /// <summary>
    /// Makes one paragraph of rule text. The height of 20 is only a start, as CardText.Arrange
    /// gives each element its final place and size.
    /// </summary>
    internal static CardDescriptionElement BuildDescriptionElement(SceneObject area, bool withIcon)
    {
        CardDescriptionElement element = null!;
        SceneObject.New("Effect", area, o =>
        {
            Put(o.Rect!, 0, 0, TextWidth, 20);
            // Made before the content, so that the light lies behind the text.
            var background = AddLight(o);
            SceneObject.New("Content", o, content =>
            {
                content.Rect!.Stretch();
                TextWithIcon_Core text = null!;
                SceneObject.New("Text", content, t =>
                {
                    t.Rect!.Stretch();
                    text = t.Add<TextWithIcon_Core>(l =>
                    {
                        l.Font = Resources.Font("Text");
                        l.Color = Color.White;
                        l.CatchesPointer = false;
                    });
                });
                var arrow = AddArrow(content);
                // The component goes onto the outer object only now, because its Build takes the
                // text, arrow and background made before.
                element = withIcon ? o.Add<CardDescriptionElementWithIcon>() : o.Add<CardDescriptionElement>();
                element.Build(text, content.Rect!, arrow, background, 36);
                // True just when withIcon was set; the icon is added after Build and gets the
                // text's rectangle too.
                if (element is CardDescriptionElementWithIcon iconElement)
                    AddBasketIcon(content, iconElement, text.Rect!);
            });
        });
        return element;
    }

    private static Rectangle AddTextArea(SceneObject card, out CardText text, out Image bites)
    {
        CardText cardText = null!;
        Image chiselBites = null!;
        var area = SceneObject.New("Text Area", card, o =>
        {
            var rect = o.Rect!;
            // Hung from the card's lower-left corner, the area reaches from 14 to 14 + 159 = 173
            // units above the lower edge.
            rect.AnchorMin = Vector2.Zero;
            rect.AnchorMax = Vector2.Zero;
            rect.Pivot = Vector2.Zero;
            rect.AnchoredPosition = new Vector2(TextMargin, Edge + 3);
            rect.SizeDelta = new Vector2(TextWidth, TextHeight);
            var ground = Ui.Picture(o, "Ground", "", Theme.Night);
            // The ground is larger than the area: on the left 25 - 14 = 11 and below 14 - 3 = 11
            // bring it to the inner edge. On the right it ends at 330 + 17 = 347, 3 units past the
            // inner edge at 344, where the rim is drawn over it.
            ground.Rect!.OffsetMin = new Vector2(Edge - TextMargin, -3);
            ground.Rect.OffsetMax = new Vector2(TextMargin - Edge + 3, 4);
            chiselBites = Part(o, "Bites", "bites");
            // The bites start 17 units above the area and are 14 high, so they end 3 above it. The
            // ground reaches 4 above, and this overlap of one unit leaves no gap between them.
            Put(chiselBites.Rect!, Edge - TextMargin, -17, PictureWidth, 14);
            var name = Ui.Text(o, "Name", "", 30, "Title", align: Align.UpperLeft);
            name.LineSpacing = 0.9f;
            Put(name.Rect!, 0, 0, TextWidth, 60);
            var rule = SceneObject.New("Rule", o);
            Put(rule.Rect!, 0, 40, TextWidth, 3);
            var start = Ui.Picture(rule, "Start", "", Color.White);
            Put(start.Rect!, 0, 0, 36, 2.6f);
            // The thin line shares its middle with the thick start, 0.8 + 1 / 2 = 2.6 / 2 = 1.3,
            // and begins 4 units after the start's 36.
            Put(Ui.Picture(rule, "Line", "", Theme.FrameGrey.WithAlpha(0.6f)).Rect!, 40, 0.8f, TextWidth - 40, 1);
            var nothing = SceneObject.New("No Effect", o, empty =>
            {
                empty.Rect!.Stretch();
                Ui.Icon(empty, "crossed-swords", 38, Theme.FrameGrey.WithAlpha(0.8f))
                    .Place(new Vector2(0.5f, 0.36f), default, new Vector2(38));
                // One line on each side of the icon: its middle is 76 away and it is 90 wide, so
                // it begins 31 from the centre, 12 units clear of the icon's half width of 19.
                foreach (var side in (ReadOnlySpan<float>)[-1, 1])
                    Ui.Picture(empty, "Line", "", Theme.FrameGrey.WithAlpha(0.7f))
                        .Place(new Vector2(0.5f, 0.36f), new Vector2(side * 76, 0), new Vector2(90, 1.4f));
            });
            cardText = o.Add<CardText>(t => t.Build(name, start, rule.Rect!, nothing));
        });
        (text, bites) = (cardText, chiselBites);
        return area.Rect!;
    }

    private static CardAdditionalInfoView AddInfo(SceneObject card, CardText text, out BoostManeuverCardAnimation maneuver)
    {
        CardAdditionalInfoView view = null!;
        BoostManeuverCardAnimation animation = null!;
        SceneObject.New("Additional Info", card, o =>
        {
            o.Rect!.Stretch();
            // Made before the boost plate, so that it glows from behind it, and clear at first.
            var flash = Part(o, "Boost Animation", "glow", Theme.Playable.WithAlpha(0));
            PutAboveText(flash.Rect!, -46, 96, 80);
            animation = flash.Object.Add<BoostManeuverCardAnimation>(a => a.Build(flash.Object.Add<AnimatedLayout>()));
            var boost = Part(o, "Boost", "boost");
            PutAboveText(boost.Rect!, -46, 62, 42);
            var value = Ui.Text(boost.Object, "Value", "", 23, "Digits", Theme.Ink, Align.MiddleCentre);
            // The number takes the right half of the plate, from 31 to 57 of its 62 units.
            Put(value.Rect!, 31, 2, 26, 36);
            var copies = Part(o, "Copies", "plate", Theme.Night.WithAlpha(0.82f));
            PutAboveText(copies.Rect!, -124, 86, 24);
            var count = Ui.Text(copies.Object, "Count", "", Theme.SmallSize, "Label", align: Align.MiddleCentre);
            // A long count shrinks from SmallSize down to 10 instead of running over the plate.
            count.BestFit = true;
            count.BestFitMin = 10;
            count.BestFitMax = (int)Theme.SmallSize;
            count.Rect!.Stretch(5, 0, 5, 0);
            view = o.Add<CardAdditionalInfoView>(i => i.Build(boost.Rect!, flash.Rect!, copies.Rect!, value, count, text, copies.Object));
        });
        maneuver = animation;
        return view;
    }

    // On the upper edge of the text, which lies higher on a few cards.
    private static void PutAboveText(Rectangle rect, float right, float width, float height)
    {
        rect.AnchorMin = new Vector2(1, 0);
        rect.AnchorMax = new Vector2(1, 0);
        // Puts the middle of a part 17 units above its anchored position, whatever its height: at
        // 171 + 17 = 188 from the card's lower edge. A plate 24 high gets a pivot of about -0.21
        // and spans 176 to 200; one 42 high spans 167 to 209. Parts of different heights thus stay
        // in line when they are all moved to the same y. The height must not be 0.
        rect.Pivot = new Vector2(0.5f, 0.5f - 17 / height);
        rect.AnchoredPosition = new Vector2(right, 171);
        rect.SizeDelta = new Vector2(width, height);
    }

    private static CardLittleRedRibbonView AddRibbon(SceneObject card)
    {
        CardLittleRedRibbonView view = null!;
        SceneObject.New("Ribbon", card, o =>
        {
            // The holder is 328 high while the cloth in it has only 124; the view gets the
            // holder's rectangle, not the cloth's.
            Put(o.Rect!, 280, 4, 58, 328);
            var cloth = Part(o, "Cloth", "ribbon");
            Put(cloth.Rect!, 0, 0, 58, 124);
            var icon = Ui.Picture(cloth.Object, "Icon", "", Color.White);
            icon.KeepAspect = true;
            // Centred across the cloth: 8 + 42 + 8 = 58.
            Put(icon.Rect!, 8, 26, 42, 42);
            view = o.Add<CardLittleRedRibbonView>(r => r.Build(icon, o.Rect!));
        });
        return view;
    }

    private static SymbolicCardView AddSymbolicFace(SceneObject card)
    {
        SymbolicCardView view = null!;
        SceneObject.New("Symbolic Card", card, o =>
        {
            o.Rect!.Stretch();
            // A body of its own, as large as the card, covers the ordinary face beneath.
            Part(o, "Body", "body");
            var picture = Ui.Picture(o, "Picture", "", Theme.Ink);
            // A square in the middle of the card: 12 + 331 + 12 = 355 and 91 + 331 + 91 = 513.
            Put(picture.Rect!, 12, 91, 331, 331);
            view = o.Add<SymbolicCardView>(s => s.Build(picture, o.Add<AnimatedLayout>(), CardBannerTemplate.BuildSymbolic(o, false),
                CardBannerTemplate.BuildSymbolic(o, true)));
        });
        return view;
    }

    private static CardReverseView AddBack(SceneObject card)
    {
        // Image, fade and view share one object, so switching that off hides the back as a whole.
        var image = Ui.Picture(card, "Back", "", Color.White);
        return image.Object.Add<CardReverseView>(r => r.Build(image, image.Object.Add<AnimatedLayout>()));
    }

    private static CardViewSelection AddFrames(SceneObject card)
    {
        // One overlay for each state that shows something; NONE has no entry. NOT_AVAILABLE is a
        // veil over the card itself, the others are outlines around it.
        var frames = new Dictionary<CardViewSelection.CardViewState, SceneObject>
        {
            [CardViewSelection.CardViewState.AVAILABLE_TO_SELECT] = Frame(card, "Available to Select", Colors.GetColor(Colors.Available)),
            [CardViewSelection.CardViewState.AVAILABLE_TO_BOOST] = Frame(card, "Available to Boost", Colors.GetColor(Colors.Selected)),
            [CardViewSelection.CardViewState.DURING_DISCARD] = Frame(card, "During Discard", Color.Hex("D72A2E")),
            [CardViewSelection.CardViewState.DURING_KEEP] = Frame(card, "During Keep", Theme.BrightOlive),
            [CardViewSelection.CardViewState.NOT_AVAILABLE] = Part(card, "Shade off", "veil", Theme.Night.WithAlpha(0.45f)).Object,
        };
        var selection = card.Add<CardViewSelection>(s => s.Build(frames));
        // Must follow Build, which hands over the overlays; the card starts in the state that has
        // none.
        selection.SetAvailableState(CardViewSelection.CardViewState.NONE);
        return selection;
    }

    private static SceneObject AddTopInfo(SceneObject card)
    {
        var plate = Part(card, "Top Info", "plate", Theme.Cream);
        // Sits astride the card's upper edge, 16 units above and 16 below it, and in the middle of
        // its width: 128 + 50 = 178 of 355.
        Put(plate.Rect!, 128, -16, 100, 32);
        Ui.Text(plate.Object, "Text", LanguageManager.GetLocalized("LKey_Top").ToUpperInvariant(), Theme.SmallSize, "Capitals", Theme.Ink,
            Align.MiddleCentre).Rect!.Stretch();
        return plate.Object;
    }

    internal static CardWarningTooltip AddWarning(SceneObject card, int place)
    {
        const float width = 260, height = 84;
        CardWarningTooltip tooltip = null!;
        SceneObject.New($"Warning {place}", card, o =>
        {
            // Warnings stand 10 units to the right of the card, one below the other: places 0, 1
            // and 2 start at 0, 94 and 188.
            Put(o.Rect!, CardView.DefaultCardWidth + 10, place * (height + 10), width, height);
            var ground = Part(o, "Ground", "plate", Theme.Cream);
            ground.CatchesPointer = true;
            SceneObject.New("Text", o, t =>
            {
                t.Rect!.Stretch(14, 8, 14, 8);
                var text = t.Add<TextWithIcon_Core>(l =>
                {
                    l.Font = Resources.Font("Text");
                    l.Color = Theme.Ink;
                    l.Size = Theme.SmallSize;
                    l.Align = Align.MiddleLeft;
                    l.CatchesPointer = false;
                });
                tooltip = o.Add<CardWarningTooltip>(w => w.Build(text, o.Add<AnimatedLayout>()));
            });
            // Clear as well as switched off, so that it does not flash up at full strength when it
            // is switched on to fade in. The group is reached through the tooltip, which therefore
            // has to exist by now.
            tooltip.TooltipGroup.Alpha = 0;
        });
        tooltip.Object.SetActive(false);
        return tooltip;
    }

    private static SceneObject Frame(SceneObject card, string name, Color color) => Part(card, name, "frame", color).Stretch(-14).Object;

    private static CardDescriptionTextBackground AddLight(SceneObject element)
    {
        CardDescriptionTextBackground background = null!;
        SceneObject.New("Light", element, o =>
        {
            o.Rect!.Stretch(-6, -3, -6, -3);
            // Arguments are evaluated from left to right, so their order is the order of the
            // layers: ground, glow, then stroke on top.
            background = o.Add<CardDescriptionTextBackground>(b =>
                b.Build(Layer(o, "Ground", "plate", Theme.Cream), Layer(o, "Glow", "plate", Theme.Chosen),
                Layer(o, "Stroke", "plate", Theme.Scheme)));
        });
        return background;
    }

    private static CardDescriptionArrow AddArrow(SceneObject content)
    {
        CardDescriptionArrow arrow = null!;
        SceneObject.New("Arrow", content, o =>
        {
            // The arrow ends 8 units left of the text. As the text area begins at 25, the arrow
            // starts at 25 - 42 = -17 and sticks out over the card's edge.
            Put(o.Rect!, -42, -3, 34, 30);
            var letter = Ui.Text(o, "Letter", "", Theme.SmallSize, "Capitals", align: Align.MiddleCentre);
            letter.Rect!.Stretch(0, 0, 8, 0);
            arrow = o.Add<CardDescriptionArrow>(a => a.Build(
                o.Add<AnimatedLayout>(), Layer(o, "Ground", "tab", Color.Black), Layer(o, "Stroke", "tab-stroke", Theme.Cream),
                Layer(o, "Glow", "tab-stroke", Color.White),
                Layer(o, "Overlay", "tab", Theme.Chosen), Layer(o, "Flash", "tab", Color.White), letter));
            // The letter is made first because Build takes it, but the five layers arise only as
            // arguments of that call and would cover it; this brings it back to the front.
            letter.Object.ToLast();
        });
        return arrow;
    }

    private static AnimatedLayout Layer(SceneObject parent, string name, string sprite, Color color)
    {
        // The alpha of the given colour is dropped. To show a layer, one has to switch its object
        // on and also raise its alpha.
        var image = Part(parent, name, sprite, color.WithAlpha(0));
        image.Object.SetActive(false);
        return image.Object.Add<AnimatedLayout>();
    }

    private static void AddBasketIcon(SceneObject content, CardDescriptionElementWithIcon element, Rectangle text) =>
        SceneObject.New("Basket", content, o =>
    {
        Put(o.Rect!, 0, 0, 28, 28);
        var glow = Layer(o, "Glow", "glow", Theme.Chosen);
        // Glow and rays reach past the 28 units of the icon, to 52 and 56, and are made before it
        // so that they lie behind.
        glow.Rect!.Stretch(-12, -12, -12, -12);
        var rays = Layer(o, "Rays", "ray", Theme.Scheme);
        rays.Rect!.Stretch(-14, -14, -14, -14);
        var icon = Ui.Picture(o, "Icon", "", Color.White);
        icon.KeepAspect = true;
        element.BuildIcon(icon, glow, rays, text);
    });
}
