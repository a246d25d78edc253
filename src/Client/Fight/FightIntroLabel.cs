namespace Client;

/// <summary>One band of the fight's intro, as wide as the screen: a side's color with its fighter's pattern, face and name.</summary>
public sealed class FightIntroLabel : Component
{
    /// <summary>Where the two bands meet.</summary>
    public const float AboveCentre = 60;

    private const float Height = 160, Overhang = 80, PortraitSize = 184;

    private FightParticipantType _side;
    private Image _pattern = null!;
    private FighterPortrait _portrait = null!;
    private Label _sideName = null!, _fighterName = null!;

    public static FightIntroLabel Build(SceneObject parent, FightParticipantType side) =>
        SceneObject.New<FightIntroLabel>($"{side} Band", parent, view =>
        {
            var o = view.Object;
            var way = side == FightParticipantType.Attacker ? -1 : 1;
            view._side = side;
            FightLook.Pin(o.Rect, FightLook.Middle, 0, AboveCentre - way * Height / 2, 2 * Overhang, Height);
            o.Rect!.AnchorMin = new Vector2(0, 0.5f);
            o.Rect.AnchorMax = new Vector2(1, 0.5f);
            Ui.Picture(o, "Edge", "", Theme.Ink).Stretch(-3);
            Ui.Picture(o, "Cloth", "", FightLook.ColorOf(side)).Stretch(2);
            view._pattern = Ui.Picture(o, "Pattern", "", Color.White.WithAlpha(0.55f))
                .Place(FightLook.Middle, new(-way * 380, 0), new(3 * (Height - 24), Height - 24));
            view._pattern.Mirror = way > 0 ? Mirror.X : Mirror.None;
            foreach (var y in (float[])[0, 1])
            {
                var line = Ui.Picture(o, "Line", "", Theme.Cream.WithAlpha(0.6f));
                FightLook.Pin(line.Rect, new Vector2(0, y), 0, 10 - 20 * y, 0, 2).AnchorMax = new Vector2(1, y);
            }

            view._portrait = FighterPortrait.Build(o, PortraitSize);
            FightLook.Pin(view._portrait.Rect, FightLook.Middle, way * 200, -way * 18, PortraitSize, PortraitSize);
            var align = way < 0 ? Align.MiddleRight : Align.MiddleLeft;
            view._sideName = FightLook.PaintedText(o, "Side", 28, "Capitals", align);
            FightLook.Pin(view._sideName.Rect, FightLook.Middle, way * 480, 38, 340, 36);
            view._fighterName = FightLook.PaintedText(o, "Fighter", 60, "Title", align);
            FightLook.Pin(view._fighterName.Rect, FightLook.Middle, way * 480, -16, 340, 76);
        });

    public void LoadBattleIntroAssets(PlayerCharacterType hero, FighterType type, int fighterIndex)
    {
        _pattern.Sprite = SpritesManager.GetHeroCombatIntroPatternSprite(hero);
        _portrait.Setup(hero, type, fighterIndex);
        _sideName.Text = FightLook.NameOf(_side);
        _fighterName.Text = LocalizationHelper.GetFighterName(hero, type);
    }

    public void Shift(float x) => Rect!.AnchoredPosition = Rect.AnchoredPosition with { X = x };
}
