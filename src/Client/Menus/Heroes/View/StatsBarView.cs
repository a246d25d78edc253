namespace Client;

/// <summary>A fighter's numbers in a line across a sheet: health on a shield, the move on a boot, and the sign of his attack.</summary>
public sealed class StatsBarView : Component
{
    private const float CaptionWidth = 136;

    private Image _shield = null!, _attackIcon = null!;
    private Label _health = null!, _attack = null!;
    private Label? _move;

    /// <summary>The large bar of a hero, with words below the signs.</summary>
    public static StatsBarView BuildLarge(SceneObject sheet, float y) => sheet.Add<StatsBarView>(bar =>
    {
        bar.BuildSigns(new Vector2(100, y), new Vector2(394, y), 1, isBeside: false);
        Ui.Picture(sheet, "Boot", MenuLook.Part("boot")).At(236, y - 4, 80, 80);
        bar._move = Ui.Text(sheet, "", TextStyle.Digits with { Size = 44, Outline = 3 }).Named("Move").At(276, y + 18, 50, 60);
        bar.Caption("LKey_Stat Move", new Vector2(248, y), isBeside: false);
    });

    /// <summary>For a sidekick, who moves as his hero does, with the words beside the signs.</summary>
    public static StatsBarView BuildSmall(SceneObject sheet, float y) =>
        sheet.Add<StatsBarView>(bar => bar.BuildSigns(new Vector2(72, y), new Vector2(290, y), 0.72f, isBeside: true));

    public void SetStats(ScriptableFighter fighter)
    {
        _shield.Color = Colors.GetHeroColor(fighter.PlayerCharacterType);
        _health.Text = $"{fighter.StartHealth}";
        _move?.Text = $"{fighter.MovePoints}";
        _attackIcon.Sprite = SpritesManager.GetHeroInfoAttackTypeIcon(fighter.AttackType);
        _attack.Say(MenuLook.AttackKey(fighter));
    }

    private void BuildSigns(Vector2 health, Vector2 attack, float scale, bool isBeside)
    {
        var shield = Ui.Picture(Object, "Shield", "shield", Color.White).At(health.X, health.Y, 108 * scale, 122 * scale).Object;
        _shield = Ui.Picture(shield, "Face", "shield-face", Color.White);
        _health = Ui.Text(shield, "", TextStyle.Digits with { Size = 44 * scale, Outline = 3 * scale }).Pin(0, 0, 0, 12 * scale);
        Caption("LKey_Stat Health", health, isBeside);
        _attackIcon = Ui.Picture(Object, "Attack", null).At(attack.X, attack.Y, 84 * scale, 84 * scale);
        _attack = Caption("", attack, isBeside);
    }

    /// <summary>The word for a sign, below it or at its right.</summary>
    private Label Caption(string text, Vector2 sign, bool isBeside)
    {
        var style = TextStyle.Caption with { OneLine = true };
        return isBeside
            ? Ui.Text(Object, text, style).At(sign.X + 48 + CaptionWidth / 2, sign.Y, CaptionWidth, 30)
            : Ui.Text(Object, text, style.Centred).At(sign.X, sign.Y + 68, CaptionWidth, 30);
    }
}
