/*
 * Build lays out the screen once: a sky above, a night below and, in the middle, a Herald with two
 * hero views and the row of buttons. SetupScoringScreen then shows a result by changing colors,
 * positions and visibility only, so it can be called again with another result. EveryFrame fits
 * the parts to the height of the screen and tells the main camera whether the window covers it.
 * The views, the objects for a victory and the sun's first color are kept from Build for these
 * later calls.
 */
using GameResult = Client.FinalScreenWindow.GameResult;

namespace Client;

/// <summary>
/// The picture of a game's end: one hero or a pair on a ribbon, in their color and gold for a victory, in grey for a defeat.
/// </summary>
public sealed class ScoringScreenVariant : Component
{
    /// <summary>
    /// Lengths are for a screen of FullHeight. Horizon counts from the middle, so sky and night
    /// meet 540 - 176 = 364 above the bottom. PairDistance lies between the two heroes of a pair.
    /// </summary>
    private const float PairDistance = 360, Horizon = -176, FullHeight = 1080, LaurelPlace = 48, LaurelSize = 84, LaurelGap = 20;

    private static readonly Color DefeatGround = Color.Hex("1D3444"), DefeatRibbon = Color.Hex("656674"), DefeatSun = Color.Hex("8FA3AD");

    private readonly List<FinalHeroView> _finalHeroViewsList = [];
    /// <summary>
    /// The herald's own rays and both laurels. The large rays in the sky are not among them: a
    /// defeat only dims those.
    /// </summary>
    private readonly List<SceneObject> _objectsActiveWhenVictoryList = [];
    private PlayersPanelBorderView _border = null!;
    private Rectangle _content = null!, _sky = null!, _night = null!;
    private Image _ground = null!, _largeRays = null!;
    /// <summary>
    /// Taken from the herald in Build, because a defeat overwrites the sun's color and a later
    /// victory needs it back.
    /// </summary>
    private Color _sunColor;

    internal Herald Herald { get; private set; } = null!;
    internal IReadOnlyList<FinalHeroView> Heroes => _finalHeroViewsList;
    internal OpacityGroup Buttons { get; private set; } = null!;

    /// <param name="body">As large as the screen.</param>
    /// <param name="buildButtons">Fills the row below the ribbon.</param>
    public static ScoringScreenVariant Build(SceneObject body, Action<SceneObject> buildButtons) =>
        SceneObject.New<ScoringScreenVariant>("Score", body, screen =>
        {
            var o = screen.Stretch().Object;
            HudUi.Catcher(o);
            var sky = Ui.Area(o, "Sky");
            screen._sky = sky.Rect!;
            // The mask cuts the large rays off at the sky's edge, so that they do not reach into
            // the night.
            sky.Add<RectMask>();
            screen._ground = Ui.Picture(sky, "Ground", null);
            // Pinned 96 + 176 = 272 above the sky's lower edge, which at full scale is the centre
            // of the herald's sun.
            screen._largeRays =
                HudUi.Rays(Ui.Area(sky, "Sun").Pin(bottom: Herald.SunHeight - Horizon, width: 0, height: 0), 2500, Color.White, 60);
            var night = Ui.Picture(o, "Night", "", Theme.Night);
            // Anchored to the lower half; EveryFrame then lowers the upper edge to the horizon.
            night.Rect!.AnchorMax = new Vector2(1, 0.5f);
            screen._night = night.Rect;
            // The strip reaches 13 above the night's edge and 1 into it, so that no gap shows
            // between them.
            var bites =
                Ui.Picture(night.Object, "Bites", Resources.Sprite("Card Parts", "bites"), Theme.Night).Pin(0, 0, top: -13, height: 14);
            bites.Kind = ImageKind.Tiled;
            screen._border = PlayersPanelBorderView.Build(o);

            // A point without size, so that scaling it in EveryFrame shrinks all that hangs on it
            // towards one centre.
            var content = Ui.Area(o, "Content").Pin(width: 0, height: 0);
            screen._content = content.Rect!;
            var herald = screen.Herald = Herald.Build(content, "", TextStyle.Result, 1);
            screen._sunColor = herald.Sun.Color;
            // Two views are built whatever the number of heroes; SetupScoringScreen passes the
            // default type to a view without one.
            screen._finalHeroViewsList.AddRange(FinalHeroView.Build(herald), FinalHeroView.Build(herald));
            screen._objectsActiveWhenVictoryList.AddRange(herald.Rays.Object, Laurel().Pin(left: LaurelPlace).Object,
                Laurel().Pin(right: LaurelPlace).Object);
            screen.Buttons =
                Ui.Row(content, "Buttons", buildButtons, gap: 48, Align.MiddleCentre).Pin(y: -369, height: 64).Add<OpacityGroup>();

            Image Laurel() => Ui.Icon(herald.Ribbon.Object, "laurel-crown", LaurelSize, HudUi.Gold);
        });

    public void SetupScoringScreen(IReadOnlyList<PlayerCharacterType> playerCharacterTypes, GameResult gameResult)
    {
        // With an empty list the default type stands in for the first hero, whose colors are used
        // for ground, rays and border.
        var (won, first) = (gameResult == GameResult.Victory, playerCharacterTypes.Count > 0 ? playerCharacterTypes[0] : default);
        // Only exactly two heroes stand side by side; otherwise each view is centred and faces as
        // RightSide.
        var isPair = playerCharacterTypes.Count == 2;
        for (var i = 0; i < _finalHeroViewsList.Count; i++)
        {
            var hero = playerCharacterTypes.ElementAtOrDefault(i);
            _finalHeroViewsList[i].SetupFinalHeroView(hero, gameResult,
                isPair ? GetOrientationForHero(hero, i) : SlotOrientation.RightSide);
            var rect = _finalHeroViewsList[i].Rect!;
            // For a pair X becomes -0.5 * 360 = -180 and 0.5 * 360 = 180. Y stays as the view has
            // it.
            rect.AnchoredPosition = rect.AnchoredPosition with { X = isPair ? (i - 0.5f) * PairDistance : 0 };
        }

        _objectsActiveWhenVictoryList.ForEach(part => part.SetActive(won));
        _ground.Color = won ? Colors.GetHeroAbilityColor(first) : DefeatGround;
        // A victory mixes a fifth of gold into the hero's color.
        _largeRays.Color = (won ? Color.Lerp(Colors.GetHeroColor(first), HudUi.Gold, 0.2f) : DefeatSun).WithAlpha(won ? 0.4f : 0.12f);
        _border.Setup(first);
        Herald.Sun.Color = won ? _sunColor : DefeatSun;
        Herald.Ribbon.Color = won ? Theme.Rust : DefeatRibbon;
        // The text must clear the laurels: 48 + 84 + 20 = 152 on each side for a victory, and the
        // usual 64 without them.
        Herald.Ribbon.LeaveRoom(won ? LaurelPlace + LaurelSize + LaurelGap : Herald.RibbonRoom);
        Herald.Ribbon.Label.Say(won ? "LKey_Victory Banner" : "LKey_Defeat Banner");
    }

    /// <summary>
    /// EveryFrame sets this flag while the screen is active, so it has to be taken back here or it
    /// could stay set.
    /// </summary>
    protected override void BecameInactive() => Objects.MainCamera?.IsCovered = false;

    /// <summary>All of it keeps its proportions on a lower screen.</summary>
    protected override void EveryFrame()
    {
        // True only when the enclosing window is fully opened and its group is fully opaque. While
        // it opens or fades, or if either is not found, the camera counts as uncovered.
        Objects.MainCamera?.IsCovered = Object.GetInParents<ViewController>() is { State: ViewState.OPENED } window
            && window.Object.Get<OpacityGroup>() is { Alpha: 1 };
        // Never enlarges: a height of 810 gives 0.75, and 1080 or more gives 1.
        var scale = Math.Min(1, Rect!.Size.Y / FullHeight);
        _content.LocalScale = new Vector3(scale);
        // Sky and night must use the same scaled horizon to meet. At a height of 810 that is 405 -
        // 132 = 273 above the bottom.
        _sky.Stretch(bottom: Rect.Size.Y / 2 + Horizon * scale);
        _night.OffsetMax = new Vector2(0, Horizon * scale);
        if (OrvaneInputManager.Instance.Cover is CardDetailsView)
            RenewButtons();
    }

    /// <summary>Under a card nobody sees them: a second press that was meant for the card must not leave the result.</summary>
    private void RenewButtons()
    {
        foreach (var button in Buttons.Object.Children)
            button.Get<Button>()?.Renew();
    }

    /// <summary>The heroes of a pair turn towards each other.</summary>
    private static SlotOrientation GetOrientationForHero(PlayerCharacterType hero, int index) => hero switch
    {
        PlayerCharacterType.AlicePlayer or PlayerCharacterType.KingArthurPlayer or PlayerCharacterType.BeowulfPlayer =>
            index == 0 ? SlotOrientation.LeftSide : SlotOrientation.RightSide,
        PlayerCharacterType.SinbadPlayer or PlayerCharacterType.MedusaPlayer or PlayerCharacterType.LittleRedPlayer =>
            index == 0 ? SlotOrientation.RightSide : SlotOrientation.LeftSide,
        _ => SlotOrientation.Unknown,
    };
}
