namespace Client;

/// <summary>
/// One band of the fight's intro, as wide as the screen: a side's color with its fighter's pattern and name. The fighter stands out over
/// it.
/// </summary>
public sealed class FightIntroLabel : Component
{
    /// <summary>How far it reaches beyond the screen on either side.</summary>
    internal const float Overhang = 80;

    private const float Height = 250, AboveCentre = 60;
    private const float BustWidth = 480, BustHeight = 420, FarthestBust = 620, NameGap = 235;

    /// <summary>The pattern repeats itself; more than this the widest window can't show.</summary>
    private const int Repeats = 6;

    private int _way;
    private Image[] _pattern = null!;
    private Image _bust = null!;
    private Label _side = null!, _fighterName = null!;

    public static FightIntroLabel Build(SceneObject parent, FightParticipantType side) =>
        SceneObject.New<FightIntroLabel>($"{side} Band", parent, view =>
        {
            view._way = side == FightParticipantType.Attacker ? -1 : 1;
            var align = view._way < 0 ? Align.MiddleLeft : Align.MiddleRight;
            var o = view.Pin(-Overhang, -Overhang, y: AboveCentre - view._way * Height / 2, height: Height).Object;
            var cloth = Ui.Picture(o, "Cloth", "", Color.Lerp(FightLook.ColorOf(side), Theme.Ink, 0.45f)).Object;
            cloth.Add<RectMask>(); // the pattern is wider
            view._pattern = [.. Enumerable.Range(0, Repeats).Select(i =>
                Ui.Picture(cloth, "Pattern", default(Sprite), Color.White.WithAlpha(0.55f))
                    .Pin(x: (i - (Repeats - 1) / 2f) * 3 * Height, width: 3 * Height, height: Height))];
            Ui.Picture(o, "Edge", "", Theme.Ink).Pin(0, 0, top: -3, height: 6);
            Ui.Picture(o, "Edge", "", Theme.Ink).Pin(0, 0, bottom: -3, height: 6);
            Ui.Picture(o, "Line", "", FightLook.ColorOf(side)).Pin(0, 0, top: 3, height: 5);
            Ui.Picture(o, "Line", "", FightLook.ColorOf(side)).Pin(0, 0, bottom: 3, height: 5);
            view._side = Ui.Text(o, FightLook.KeyOf(side), TextStyle.WindowTitle with { Size = 32, Align = align });
            view._fighterName = Ui.Text(o, "", TextStyle.Title with { Size = 110, Outline = 3, Align = align });
            view._bust = Ui.Picture(o, "Bust", null);
        });

    public void LoadBattleIntroAssets(PlayerCharacterType hero, FighterType type, int fighterIndex)
    {
        foreach (var part in _pattern)
            part.Sprite = SpritesManager.GetHeroCombatIntroPatternSprite(hero);
        _bust.Sprite = SpritesManager.GetBust(hero, type, fighterIndex);
        _fighterName.Text = LocalizationHelper.GetFighterName(hero, type);
        Arrange();
    }

    public void Shift(float x) => Rect!.AnchoredPosition = Rect.AnchoredPosition with { X = x };

    /// <summary>The fighters stand near the edges of the screen, and the names between them.</summary>
    private void Arrange()
    {
        var away = Math.Min(FarthestBust, Object.Parent!.Rect!.Size.X / 2 - 0.4f * BustWidth);
        var width = 2 * (away - NameGap);
        _bust.Pin(x: _way * away, bottom: 0, width: BustWidth, height: BustHeight);
        _side.Pin(y: 68, width: width, height: 40);
        _fighterName.Pin(y: -20, width: width, height: 130);
    }
}
