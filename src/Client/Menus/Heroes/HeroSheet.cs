namespace Client;

/// <summary>What a player wants to know of a hero: name, health, move, kind of attack, ability, and who fights beside him.</summary>
public sealed class HeroSheet : Component
{
    private const float Width = 500, Height = 644, Margin = 34, AbilityTop = 326, CaptionWidth = 136;

    private SceneObject _facts = null!, _sidekick = null!;
    private Label _name = null!, _move = null!, _ability = null!, _sidekickName = null!, _randomNote = null!;
    private Image _abilityIcon = null!;
    private Stats _heroStats = null!, _sidekickStats = null!;

    public static HeroSheet Build(SceneObject page) => SceneObject.New<HeroSheet>("Sheet", page, sheet =>
    {
        var o = sheet.Box(1356, 128, Width, Height).Object;
        Ui.Picture(o, "Ground", "sheet", Color.White).Stretch(-Theme.ShadowMargin);
        sheet._name = Ui.Text(o, "", TextStyle.HeroName.Centred).Named("Name").Box(Margin, 22, Width - 2 * Margin, 92);
        sheet._randomNote = Ui.Text(o, "LKey_Random Hero Note", TextStyle.Message).Pin(Margin, Margin, top: 120, bottom: 40);
        sheet._facts = Ui.Area(o, "Facts", sheet.BuildFacts);
        sheet._sidekick = Ui.Area(sheet._facts, "Sidekick", sheet.BuildSidekick);
    });

    /// <summary>No hero stands for the random one.</summary>
    public void Show(PlayerCharacterType hero)
    {
        var fighter = hero == PlayerCharacterType.Invalid ? null : FightersDataProvider.Instance.GetScriptableFigtherHero(hero);
        _name.Say(MenuLook.NameKey(hero));
        _facts.SetActive(fighter is not null);
        _randomNote.Object.SetActive(fighter is null);
        this.Box(1356, 128, Width, fighter is null ? 280 : Height);
        if (fighter is null)
            return;
        _heroStats.Show(fighter);
        _move.Text = $"{fighter.MovePoints}";
        _ability.Say(MenuLook.AbilityKey(hero));
        _ability.Box(132, AbilityTop, 340, fighter.SidekicksCount > 0 ? 160 : 290);
        _abilityIcon.Sprite = SpritesManager.GetHeroAbilitySprite(hero, active: false);
        _sidekick.SetActive(fighter.SidekicksCount > 0);
        if (fighter.SidekicksCount == 0 || FightersDataProvider.Instance.GetScriptableFighterSidekick(hero) is not { } sidekick)
            return;
        _sidekickStats.Show(sidekick);
        _sidekickName.SayAsItIs(hero == PlayerCharacterType.DraculaPlayer
            ? $"& {LanguageManager.GetLocalized("Sidekick_The Sisters")} × {fighter.SidekicksCount}"
            : $"& {LocalizationHelper.GetSidekickName(hero)}{(fighter.SidekicksCount > 1 ? $" × {fighter.SidekicksCount}" : "")}");
    }

    private static Label Head(SceneObject parent, string text, float top)
    {
        var head = Ui.SectionHead(parent, text);
        head.Object.Parent!.Box(Margin, top, Width - 2 * Margin, 52);
        return head;
    }

    /// <summary>The word for a sign, below it or at its right.</summary>
    private static Label Caption(SceneObject parent, string text, Vector2 sign, bool isBeside)
    {
        var style = TextStyle.Caption with { OneLine = true };
        return isBeside
            ? Ui.Text(parent, text, style).At(sign.X + 48 + CaptionWidth / 2, sign.Y, CaptionWidth, 30)
            : Ui.Text(parent, text, style.Centred).At(sign.X, sign.Y + 68, CaptionWidth, 30);
    }

    private void BuildFacts(SceneObject facts)
    {
        _heroStats = Stats.Build(facts, new Vector2(100, 172), new Vector2(394, 172), 1, isBeside: false);
        Ui.Picture(facts, "Boot", MenuLook.Part("boot")).At(236, 168, 80, 80);
        _move = Ui.Text(facts, "", TextStyle.Digits with { Size = 44, Outline = 3 }).Named("Move").At(276, 190, 50, 60);
        Caption(facts, "LKey_Stat Move", new Vector2(248, 172), isBeside: false);
        Head(facts, "LKey_Stat Ability", 270);
        _abilityIcon = Ui.Picture(facts, "Ability Icon", null).At(72, AbilityTop + 44, 80, 80);
        _ability = Ui.IconText(facts, "", TextStyle.Body with { Align = Align.UpperLeft }).Named("Ability");
    }

    private void BuildSidekick(SceneObject part)
    {
        _sidekickName = Head(part, "", 484);
        _sidekickStats = Stats.Build(part, new Vector2(72, 576), new Vector2(290, 576), 0.72f, isBeside: true);
    }

    /// <summary>A fighter's health on a shield, and the sign of his attack.</summary>
    private sealed record Stats(Image Shield, Label Health, Image AttackIcon, Label Attack)
    {
        public static Stats Build(SceneObject parent, Vector2 health, Vector2 attack, float scale, bool isBeside)
        {
            var shield = Ui.Picture(parent, "Shield", "shield", Color.White).At(health.X, health.Y, 108 * scale, 122 * scale).Object;
            Caption(parent, "LKey_Stat Health", health, isBeside);
            return new(
                Ui.Picture(shield, "Face", "shield-face", Color.White),
                Ui.Text(shield, "", TextStyle.Digits with { Size = 44 * scale, Outline = 3 * scale }).Pin(0, 0, 0, 12 * scale),
                Ui.Picture(parent, "Attack", null).At(attack.X, attack.Y, 84 * scale, 84 * scale),
                Caption(parent, "", attack, isBeside));
        }

        public void Show(ScriptableFighter fighter)
        {
            Shield.Color = Colors.GetHeroColor(fighter.PlayerCharacterType);
            Health.Text = $"{fighter.StartHealth}";
            AttackIcon.Sprite = SpritesManager.GetHeroInfoAttackTypeIcon(fighter.AttackType);
            Attack.Say(fighter.AttackType == AttackType.Melee ? "LKey_Melee" : "LKey_Ranged");
        }
    }
}
