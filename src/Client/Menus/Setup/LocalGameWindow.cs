namespace Client;

/// <summary>The first window of a local game: a duel or two teams, each seat's hero, and how strong the computer plays.</summary>
public sealed class LocalGameWindow : MainMenuWindowTemplate_core, IOnHeroChoosen
{
    private static readonly float[] SlotX = [280, 636, 1284, 1640];
    private static readonly RuleVariantTeamPlay[] Modes = [RuleVariantTeamPlay.Disabled, RuleVariantTeamPlay.Enabled];

    public MainMenuWindowTemplate_core? chooseHeroWindow, chooseMapWindow;

    private readonly LocalGameSetup _setup = new();
    private readonly List<PlayerSlot> _slots = [];
    private CustomInteractabilityButton_core _randomize = null!;
    private TabsListView _modes = null!;
    private int _targetedPlace;

    public static LocalGameWindow Build(SceneObject parent) => Ui.MenuWindow<LocalGameWindow>(parent, "LKey_Local Game", (window, page) =>
    {
        foreach (var (place, x) in SlotX.Index())
        {
            var slot = PlayerSlot.Build(page, place, x);
            slot.OnPlayerSlotClicked += window.ChooseHero;
            slot.OnPlayerSlotPlayerTypeButtonClicked += window.StepStrength;
            window._slots.Add(slot);
        }

        Ui.Text(page, "LKey_Versus", TextStyle.Banner.OnPaper with { Size = 120 }).At(960, 424, 180, 150);
        Ui.Text(page, "LKey_Computer Sees Hands", TextStyle.Hint.Centred with { Size = 22 }).At(960, 904, 310, 90);
        window._modes = Ui.Tabs(page, ["LKey_1 vs 1", "LKey_2 vs 2"], window.ChangeMode, width: 180).At(960, 64);
        window._randomize = Ui.Button(page, "LKey_Random Heroes", icon: "perspective-dice-six-faces-random", clicked: window.Randomize)
            .At(960, 1020, height: 60).Glyph(ActionType.SpecialAction02);
        Ui.MainButton(page, window, "LKey_Next");
        Ui.HeadButtons(page, window, "LKey_Game Modes Category");
    });

    public override SelectableComponent? DefaultSelectableComponent => _slots[Seating.PlacesOf(_setup.Mode)[0]].ChooseHeroButton.Focus();

    public void OnHeroChoosen(PlayerSlotData playerSlotData) => _setup.SetHero(_targetedPlace, playerSlotData);

    public override void OnConfirmButtonClicked() => SwitchToWindow(chooseMapWindow, new GameToSetUp(_setup.ToViewData()));

    protected override void BecameActive()
    {
        _modes.ClickOnTab(Array.IndexOf(Modes, _setup.Mode));
        ShowSeats();
        base.BecameActive();
    }

    protected override void OnControllerButtonDown(ActionType buttonType)
    {
        if (buttonType == ActionType.SpecialAction02)
            _randomize.Submit();
        base.OnControllerButtonDown(buttonType);
    }

    private void ChooseHero(int place)
    {
        _targetedPlace = place;
        SwitchToWindow(chooseHeroWindow, new HeroChoice(this)
        {
            AlreadyChoosenHeroes = _setup.GetHeroesOfOthers(place),
            AlreadyChoosenRestrictions = AlreadyChoosenHeroesSelectionRestrictions.ChoosingAllowed,
            SelectionRestrictions = HeroSelectionRestrictions.RandomSelectionAllowed,
            InitialySelectedHero = _setup.Places[place],
        });
    }

    private void StepStrength(int place)
    {
        _setup.StepStrength(place);
        ShowSeats();
    }

    private void ChangeMode(int tab)
    {
        _setup.SetMode(Modes[tab]);
        ShowSeats();
    }

    private void Randomize()
    {
        _setup.RandomizeHeroes(MenuChance.Shared);
        ShowSeats();
    }

    private void ShowSeats()
    {
        foreach (var (place, slot) in _slots.Index())
        {
            slot.SetupSlot(_setup.Places[place]);
            slot.Object.SetActive(Seating.PlacesOf(_setup.Mode).Contains(place));
        }
    }
}
