namespace Client;

/// <summary>One band of the fight's intro, as wide as the screen: a side's color with its fighter's pattern, face and name.</summary>
public sealed class FightIntroLabel : Component
{
    private const float Height = 160, Overhang = 80, AboveCentre = 60;

    private Image _pattern = null!;
    private Portrait _portrait = null!;
    private Label _fighterName = null!;

    public static FightIntroLabel Build(SceneObject parent, FightParticipantType side) =>
        SceneObject.New<FightIntroLabel>($"{side} Band", parent, view =>
        {
            var way = side == FightParticipantType.Attacker ? -1 : 1;
            var align = way < 0 ? Align.MiddleRight : Align.MiddleLeft;
            var o = view.Pin(-Overhang, -Overhang, y: AboveCentre - way * Height / 2, height: Height).Object;
            Ui.Picture(o, "Cloth", "", FightLook.ColorOf(side));
            view._pattern = Ui.Picture(o, "Pattern", null).Pin(x: -way * 380, width: 3 * (Height - 24), height: Height - 24);
            view._pattern.Mirror = way > 0 ? Mirror.X : Mirror.None;
            Ui.Picture(o, "Edge", "", Theme.Ink).Pin(0, 0, top: -3, height: 6);
            Ui.Picture(o, "Edge", "", Theme.Ink).Pin(0, 0, bottom: -3, height: 6);
            Ui.Picture(o, "Line", "", Theme.Cream.WithAlpha(0.6f)).Pin(0, 0, top: 10, height: 2);
            Ui.Picture(o, "Line", "", Theme.Cream.WithAlpha(0.6f)).Pin(0, 0, bottom: 10, height: 2);
            view._portrait = FightLook.BuildPortrait(o, 184).Pin(x: way * 190, y: -way * 18);
            Ui.Text(o, FightLook.KeyOf(side), TextStyle.WindowTitle with { Align = align })
                .Pin(x: way * 470, y: 38, width: 340, height: 36);
            view._fighterName = Ui.Text(o, "", TextStyle.Title with { Size = 60, Align = align })
                .Pin(x: way * 470, y: -16, width: 340, height: 76);
        });

    public void LoadBattleIntroAssets(PlayerCharacterType hero, FighterType type, int fighterIndex)
    {
        _pattern.Sprite = SpritesManager.GetHeroCombatIntroPatternSprite(hero);
        FightLook.ShowFighter(_portrait, hero, type, fighterIndex);
        _fighterName.Text = LocalizationHelper.GetFighterName(hero, type);
    }

    public void Shift(float x) => Rect!.AnchoredPosition = Rect.AnchoredPosition with { X = x };
}
