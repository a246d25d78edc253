/*
 * Build places the texts in a left part of fixed width and lets the picture fill the rest.
 * SetupHeroInfo then fills everything from a player and can be called again for another one. The
 * fighters' rows are built on demand, kept in _rows and reused; those not needed are hidden.
 */
namespace Client;

/// <summary>The first page of the hero window: name, ability, and a line for each fighter, beside the hero's picture.</summary>
public sealed class HeroInfoView : Component
{
    private const float TextWidth = 700, Margin = 44;

    /// <summary>
    /// Grows to the largest number of fighters shown so far and never shrinks. The index is that of
    /// the fighter in the player's list.
    /// </summary>
    private readonly List<FighterStatsRow> _rows = [];
    private Label _headerHeroTitleText = null!, _abilityDescription = null!;
    private Image _heroIllustrationImage = null!, _underline = null!;
    private HeroSpecialAbilityIcon _abilityView = null!;
    private SceneObject _fighters = null!;

    public static HeroInfoView Build(SceneObject panel) => SceneObject.New<HeroInfoView>("Hero", panel, view =>
    {
        var o = view.Stretch(5).Object;
        view._heroIllustrationImage = Ui.Cover(o, "Picture", null);
        // The hero stands in the right part of his picture.
        view._heroIllustrationImage.Rect!.Pivot = new Vector2(0.9f, 0.5f);
        view._heroIllustrationImage.Rect.Stretch(left: TextWidth);
        // A lying strip of 800 by 14, turned upright to form the toothed edge between text and
        // picture.
        var edge = Ui.Picture(o, "Bites", Resources.Sprite("Card Parts", "bites"), Theme.Night)
            .CentreFrom(HudUi.Left, TextWidth + 6, 0, 800, 14);
        edge.Kind = ImageKind.Tiled;
        edge.Place.Turn(-90);
        // 700 - 44 - 32 = 624, which leaves 32 free before the picture.
        const float width = TextWidth - Margin - 32;
        view._headerHeroTitleText = Ui.Text(o, "", TextStyle.HeroName with { Outline = 0 }).Named("Name").Box(Margin, 26, width, 92);
        Ui.Picture(o, "Rule", "", Theme.FrameGrey.WithAlpha(0.5f)).Box(Margin, 121, width, 2);
        // The rule is 2 high from 121 and this is 4 high from 120, so both have their middle at
        // 122.
        view._underline = Ui.Picture(o, "Underline", null).Box(Margin, 120, 72, 4);
        // The offset of 42 is half the icon's size, so its left edge lies on the margin.
        view._abilityView = HeroSpecialAbilityIcon.Build(o, 84).At(Margin + 42, 188, 84, 84);
        Ui.Text(o, "LKey_SpecialAbility", TextStyle.GameCaption with { Size = 19, Color = HudUi.Gold, Align = Align.MiddleLeft })
            .Box(Margin + 104, 140, width - 104, 30);
        view._abilityDescription = Ui.Text(o, "", TextStyle.Ability with { Align = Align.UpperLeft }).Named("Ability")
            .Box(Margin + 104, 172, width - 104, 156);
        view._fighters = Ui.Column(o, "Fighters", _ => { }, gap: 12).Pin(left: Margin, top: 334, width: width);
    });

    public void SetupHeroInfo(Player player)
    {
        var hero = player.PlayerCharacterType;
        _headerHeroTitleText.SayAsItIs(LocalizationHelper.GetHeroName(hero));
        // The key is put together from the hero's name, so a text must exist under exactly that
        // name.
        _abilityDescription.Say($"LKey_Special_{EnumsLogic.GetPlayerCharacterTypeAsHeroNameString(hero)}");
        _abilityView.Setup(player);
        _heroIllustrationImage.Sprite = SpritesManager.GetHeroBackgroundIllustration(hero, 0);
        _underline.Color = Colors.GetHeroColor(hero);

        var fighters = player.GetAllFighters();
        // Row 0 is built in the hero's size whichever fighter it shows, so the list should begin
        // with the hero.
        while (_rows.Count < fighters.Count)
            _rows.Add(FighterStatsRow.Build(_fighters, isHero: _rows.Count == 0));
        for (var i = 0; i < _rows.Count; i++)
        {
            // After a hero with five fighters, one with two leaves rows 2 to 4 hidden, still with
            // their old values.
            _rows[i].Object.SetActive(i < fighters.Count);
            if (i < fighters.Count)
                _rows[i].Setup(hero, fighters[i]);
        }
    }
}
