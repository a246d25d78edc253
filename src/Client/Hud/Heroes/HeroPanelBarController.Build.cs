/*
 * Builds the object tree of a hero bar and fills the fields that Refresh and Resize write to
 * later. BuildOwn and BuildOther each set the bar's place and size, then call shared helpers with
 * a corner and distances from it, so one helper serves bars on either side of the screen. Labels
 * and pictures start empty, and the turn frame starts faded out, until Refresh has a player.
 * Siblings built later lie above earlier ones, so the ground comes first. Presses on the ground,
 * ability, order disc and own portrait all end in Tell.
 */
namespace Client;

// The two forms of the bar: the local player's beside his large portrait, and the folding one of the others.
public sealed partial class HeroPanelBarController
{
    /// <summary>
    /// Heights within a bar: the first is measured down from the top strip's edge, the second up
    /// from the bar's bottom.
    /// </summary>
    private const float UpperLine = 62, LowerLineCentre = 23;

    internal static HeroPanelBarController BuildOwn(SceneObject corner) => SceneObject.New<HeroPanelBarController>("Bar", corner, bar =>
    {
        var o = bar.Object.Pin(left: 120, bottom: 12, width: 310, height: 116);
        bar.BuildGround(HudUi.TopLeft);
        bar.BuildNames(HudUi.TopLeft, 64, 178);
        // The names span 64 to 242 from the left; the ability, 60 wide around 310 - 38 = 272,
        // begins at 242, so they just touch.
        bar.BuildAbility(60).CentreFrom(HudUi.TopRight, 38, 36, 60);
        bar.BuildCounts(SceneObject.New("Counts", o).Pin(left: 64, bottom: LowerLineCentre - 16, width: 164, height: 40), Pivot.Up);
        // The counts are 40 high and start at 23 - 16 = 7, so their middle is at 27, the same
        // height as this disc.
        bar.BuildOrder(HudUi.BottomRight, 38, LowerLineCentre + 4, Pivot.Up);
        bar.Portrait = HeroPortrait.Build(o, 164, lives: true).CentreFrom(HudUi.BottomLeft, -26, 82, 164);
        // Has to follow the placing of the portrait, because the rays copy its rectangle as they
        // move to the bar.
        bar.Portrait.SendRaysBack();
        Ui.Pressable(bar.Portrait.Object, "Info", bar.Tell, button =>
            button.TargetGraphic = Ui.Picture(button.Stretch().Object, "Light", "disc-large", Color.White));
        bar.BuildOnlineState(HudUi.BottomLeft, 34, 24);
        bar._gamepadSign = HudUi.Glyph(o, ActionType.NavigationLeft, HudUi.BottomLeft, -92, 16);
    });

    /// <param name="parent">Takes the bar.</param>
    /// <param name="outside">The upper corner towards the edge of the screen.</param>
    internal static HeroPanelBarController BuildOther(SceneObject parent, Vector2 outside) =>
        SceneObject.New<HeroPanelBarController>("Bar", parent, bar =>
        {
            // Starts at full width to agree with the initial value of expanded; Resize does
            // nothing when asked for the state it already has.
            var o = bar.Object.PinTo(outside, 0, 0, ExpandedWidth, Height);
            bar.BuildGround(outside);
            bar.BuildNames(outside, 92, 226);
            // Hangs from the inner edge, so it travels as the bar folds. At width 392 it covers
            // 327 to 383, clear of the names, which end at 318; at 157 it covers 92 to 148, where
            // the names begin, so they must be faded out by then.
            bar.BuildAbility(56).CentreFrom(outside with { X = 1 - outside.X }, 37, 35, 56);
            // Ends at 7 + 143 = 150 from the outer edge, so it fits the folded width of 157.
            bar.BuildCounts(SceneObject.New("Counts", o).PinTo(outside with { Y = 0 }, 7, LowerLineCentre - 19, 143, 40), Pivot.Bottom);
            bar.Portrait = HeroPortrait.Build(o, 66).CentreFrom(outside, 42, 34, 66);
            bar.BuildOrder(outside, 71, 54, Pivot.Bottom);
            bar.BuildOnlineState(outside, 17, 56);
            bar.BuildFallen(outside);
        });

    private void BuildGround(Vector2 outside)
    {
        Ui.Panel(Object, "Ground", ground =>
        {
            // The mask shows only a strip of the taller pattern, which starts 50 above it. The
            // pattern keeps its full width, so a narrower bar cuts it instead of squeezing it.
            var line = Ui.Area(ground.Stretch(), "Upper Line").Pin(6, 6, top: 6, height: UpperLine);
            line.Add<RectMask>();
            _backgroundImage = Ui.Picture(line, "Pattern", "", new Color(0.6f, 0.6f, 0.6f)).PinTo(outside, 0, -50, ExpandedWidth, 163);
        });
        _turn = HudUi.Group(Object, "Turn").FadedOut();
        Ui.Picture(_turn.Object, "Glow", "glow", HudUi.Gold).Stretch(-Theme.ShadowMargin - 6);
        Ui.Picture(_turn.Object, "Frame", "frame", HudUi.Gold);
        PanelButton = Ui.Pressable(Object, "Info", Tell, button =>
            button.TargetGraphic = Ui.Picture(button.Stretch().Object, "Light", "plate", Color.White).Stretch(2));
    }

    // Its tooltip takes the pointer, so it has to pass clicks on.
    private HeroSpecialAbilityIcon BuildAbility(float size)
    {
        _heroSpecialAbilityIcon = HeroSpecialAbilityIcon.Build(Object, size);
        // Portrait is read when the event fires, since it is set only after this call. Bars of
        // other players have no living portrait, and nothing plays there.
        _heroSpecialAbilityIcon.StateChanged += () => Portrait.Living?.PlayAbility();
        _heroSpecialAbilityIcon.Object.Add<UIOnClickEventDetector>().OnClick += _ => Tell();
        return _heroSpecialAbilityIcon;
    }

    private void BuildNames(Vector2 outside, float from, float width)
    {
        var align = outside.X == 0 ? Align.MiddleLeft : Align.MiddleRight;
        // Resize fades this group as a whole, and Refresh fits the player's name into its width.
        _names = HudUi.Group(Object, "Names").PinTo(outside, from, 8, width, UpperLine - 4);
        _heroName = Ui.Text(_names.Object, "", TextStyle.PanelName with { Align = align, LetterSpacing = 0 }).Named("Hero")
            .Pin(0, 0, top: 0, height: 32);
        Ui.Row(_names.Object, "Player", row =>
        {
            _aiPlayerTypeImage = Ui.Icon(row, "ic_easy", 22);
            _playerName = TextWrapper_Core.Build(row, TextStyle.PlayerName with { Outline = 1 }).Named("Name");
        }, gap: 6, align).Pin(0, 0, bottom: 3, height: 24).Add<RectMask>();
    }

    // On the bar's upper edge, where it leaves the portrait's face free.
    private void BuildFallen(Vector2 outside)
    {
        const float Inset = 8;
        // Measured from the folded width, 157 - 2 * 8 = 141, because ShowFallen shows it only in a
        // folded bar.
        _fallen = HudUi.Group(Object, "Fallen").PinTo(outside, Inset, -9, ShrunkWidth - 2 * Inset, 28).FadedOut();
        // It overlaps the portrait and the panel button, and presses there must still reach the
        // button.
        _fallen.BlocksPointer = false;
        Ui.Plate(_fallen.Object);
        Ui.Text(_fallen.Object, "LKey_Hero Defeated", TextStyle.PlayerName.OnPaper.Centred).Stretch(4);
    }

    private void BuildCounts(SceneObject line, Pivot tooltipSide)
    {
        // The button gets no action here; whoever owns the bar reaches it through DeckButton.
        DeckButton = Ui.Pressable(line, "Deck", null, button =>
        {
            var o = button.Pin(left: 0, width: 76, height: 38).Object;
            button.TargetGraphic = Ui.Picture(o, "Light", "plate", Color.White);
            _deckImage = Ui.Picture(o, "Icon", null).Pin(left: 5, width: 25, height: 33);
            _cardsInDeckNumber = Ui.Text(o, "", HudUi.Count with { Align = Align.MiddleLeft }).Pin(left: 36, width: 40, height: 36);
        });
        Moves = MoveValueView.Build(line, tooltipSide).Pin(right: 0, width: 64, height: 38);
    }

    // On the portrait, so that it is seen in the folded bar too.
    private void BuildOnlineState(Vector2 anchor, float x, float y) =>
        _playerOnlineImage = Ui.Picture(Object, "Online", null).CentreFrom(anchor, x, y, 24);

    private void BuildOrder(Vector2 anchor, float x, float y, Pivot tooltipSide)
    {
        _order = Ui.Picture(Object, "Order", "disc-large", Theme.Ink).CentreFrom(anchor, x, y, 30);
        // Matches a bar that starts expanded; Resize switches it off in a folded one. While it
        // catches the pointer it covers the panel button, hence its own click handler.
        _order.CatchesPointer = true;
        var holder = _order.Object;
        holder.Add<UIOnClickEventDetector>().OnClick += _ => Tell();
        GlobalBubbleTooltipTrigger.AddTo(holder, tooltipSide).Setup("LKey_Order Of Turns", false);
        // Inset by 2, it leaves a thin ring of the dark disc around the number.
        Ui.Picture(holder, "Ground", "disc-large", Theme.Cream).Stretch(2);
        _playerOrder = Ui.Text(holder, "", HudUi.Count.OnPaper with { Size = TextStyle.LeastInGame }).Stretch();
    }
}
