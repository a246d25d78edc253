namespace Client;

/// <summary>What a player wants to know of a hero: name, health, move, kind of attack, ability, and who fights beside him.</summary>
public sealed class HeroSheet : HeroViewElement
{
    private const float Width = 500, Height = 644, Margin = 34, AbilityTop = 326;

    private SceneObject _facts = null!, _sidekick = null!;
    private Label _name = null!, _sidekickName = null!, _randomNote = null!;
    private StatsBarView _heroStats = null!, _sidekickStats = null!;
    private SpecialAbilityView _ability = null!;

    public static HeroSheet Build(SceneObject page) => SceneObject.New<HeroSheet>("Sheet", page, sheet =>
    {
        var o = sheet.Box(1356, 128, Width, Height).Object;
        Ui.Picture(o, "Ground", "sheet", Color.White).Stretch(-Theme.ShadowMargin);
        sheet._name = Ui.Text(o, "", TextStyle.HeroName.Centred).Named("Name").Box(Margin, 22, Width - 2 * Margin, 92);
        sheet._randomNote = Ui.Text(o, "LKey_Random Hero Note", TextStyle.Message).Pin(Margin, Margin, top: 120, bottom: 40);
        sheet._facts = Ui.Area(o, "Facts", sheet.BuildFacts);
        sheet._sidekick = Ui.Area(sheet._facts, "Sidekick", sheet.BuildSidekick);
    });

    public override void SetupHeroViewElement(HeroViewSetupData data)
    {
        var hero = data.PlayerCharacterType;
        _name.Say(MenuLook.NameKey(hero));
        _facts.SetActive(!data.IsRandom);
        _randomNote.Object.SetActive(data.IsRandom);
        this.Box(1356, 128, Width, data.IsRandom ? 280 : Height);
        if (data.Fighter is not { } fighter)
            return;
        _heroStats.SetStats(fighter);
        _ability.Box(32, AbilityTop, 440, fighter.SidekicksCount > 0 ? 160 : 290).SetupAbilityView(hero);
        _sidekick.SetActive(fighter.SidekicksCount > 0);
        if (data.Sidekick is not { } sidekick)
            return;
        _sidekickStats.SetStats(sidekick);
        var name = LanguageManager.GetLocalized(MenuLook.SidekicksKey(hero));
        _sidekickName.SayAsItIs(fighter.SidekicksCount > 1 ? $"& {name} × {fighter.SidekicksCount}" : $"& {name}");
    }

    private static Label Head(SceneObject parent, string text, float top)
    {
        var head = Ui.SectionHead(parent, text);
        head.Object.Parent!.Box(Margin, top, Width - 2 * Margin, 52);
        return head;
    }

    private void BuildFacts(SceneObject facts)
    {
        _heroStats = StatsBarView.BuildLarge(facts, y: 172);
        Head(facts, "LKey_Stat Ability", 270);
        _ability = SpecialAbilityView.Build(facts, iconSize: 80, Align.UpperLeft);
    }

    private void BuildSidekick(SceneObject part)
    {
        _sidekickName = Head(part, "", 484);
        _sidekickStats = StatsBarView.BuildSmall(part, y: 576);
    }
}
