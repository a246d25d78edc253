namespace Client;

/// <summary>Answers another window's question for a hero and a skin. A look into the rulebook does not end the question.</summary>
public sealed class ChooseHeroWindow : HeroStageWindow
{
    private HeroChoice _choice = new(Requester: null);
    private Label _notice = null!;

    public static ChooseHeroWindow Build(SceneObject parent) =>
        Ui.MenuWindow<ChooseHeroWindow>(parent, "LKey_Choose a Hero", (window, page) =>
    {
        window.BuildStage(page, listTop: 200);
        Ui.Row(page, "Notice", plate =>
        {
            plate.Get<LinearGroup>()!.Padding = new Padding(24, 24, 10, 10);
            Ui.Plate(plate, Theme.Paper);
            window._notice = Ui.Text(plate, "", TextStyle.Fact.OnPaper with { OneLine = true });
        }).At(960, 64);
        Ui.MainButton(page, window, "LKey_Confirm", "check-mark");
    });

    public override void OnConfirmButtonClicked()
    {
        if (!_choice.Allows(Hero))
            return;
        _choice.Answer(Hero, Skin);
        BackToPreviousWindow();
    }

    protected override void BecameActive()
    {
        if (GetParameters<HeroChoice>() is { } choice)
        {
            _choice = choice;
            List.PopulateHeroesList(_choice.AllowsRandom, _choice.AlreadyChoosenHeroes);
            var first = _choice.InitialySelectedHero;
            Show(first?.ChosenHero() ?? List.Heroes.FirstOrDefault(_choice.Allows), first?.SkinType ?? SkinType.Invalid);
        }

        base.BecameActive();
    }

    protected override void Show(PlayerCharacterType hero, SkinType skin = SkinType.Invalid)
    {
        base.Show(hero, skin);
        confirmButton!.CustomInteractable = _choice.Allows(hero);
        _notice.Say(_choice.GetNoticeKey(hero));
        _notice.Object.Parent!.SetActive(_choice.GetNoticeKey(hero) != "");
    }
}
