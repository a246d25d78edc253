namespace Client;

/// <summary>Lets the player look at every hero in every skin, and leads to his deck.</summary>
public sealed class HeroOverviewWindow : HeroStageWindow
{
    public static HeroOverviewWindow Build(SceneObject parent) => Ui.MenuWindow<HeroOverviewWindow>(parent, "LKey_Heroes", (window, page) =>
    {
        window.BuildStage(page, listTop: 164);
        Ui.MainButton(page, window, "LKey_Decklist", "stack");
    });

    public override void OnConfirmButtonClicked() => ShowCards();

    protected override void BecameActive()
    {
        List.PopulateHeroesList(withRandom: false, taken: []);
        var hero = GetParameters<HeroToShow>()?.Hero ?? Hero;
        Show(hero == PlayerCharacterType.Invalid ? PlayerCharacterType.AlicePlayer : hero);
        base.BecameActive();
    }
}
