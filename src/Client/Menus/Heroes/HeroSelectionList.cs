namespace Client;

/// <summary>The tiles of all heroes, under a bar for the random one. One is marked; the shoulder buttons step through them.</summary>
public sealed class HeroSelectionList : HubListener
{
    private const float Left = 64, Width = 420;

    private readonly OrderedDictionary<PlayerCharacterType, CustomInteractabilityToggle_core> _entries = [];
    private SceneObject _glyphs = null!;

    /// <summary>By the player; no hero stands for the random one.</summary>
    public event Action<PlayerCharacterType>? OnHeroChoosen;

    public bool StepsByShoulders { get => _glyphs.ActiveSelf; set => _glyphs.SetActive(value); }
    public SelectableComponent? MarkedFocus => _entries.Values.FirstOrDefault(entry => entry.IsOn)?.Focus();

    public static HeroSelectionList Build(SceneObject page, bool withRandom) => SceneObject.New<HeroSelectionList>("Heroes", page, list =>
    {
        var o = list.Stretch().Object;
        var group = o.Add<ToggleGroup>();
        var top = withRandom ? 200 : 164;
        if (withRandom)
            list._entries[PlayerCharacterType.Invalid] = list.BuildRandomBar(group).Box(Left, 128, Width, Theme.ControlHeight);
        Ui.Grid(o, 3, new Vector2(132, 176), new Vector2(12, 10), grid =>
        {
            foreach (var hero in HeroDataHelper.GetAllHeroesSortedByNameAndAvailability().Select(data => data.HeroType))
                list._entries[hero] =
                    ChosenMark.Tile(grid, $"{hero}", group, () => list.OnHeroChoosen?.Invoke(hero), tile => Portrait(tile, hero));
        }).Box(Left, top, Width);
        list._glyphs = Ui.Area(o, "Glyphs");
        GamepadButtonIcon.Build(list._glyphs, ActionType.PrevTab).At(32, 156);
        GamepadButtonIcon.Build(list._glyphs, ActionType.NextTab).At(32, top + 712);
    });

    /// <summary>Veils the heroes that are taken, and hides the random one where it can't be had.</summary>
    public void Restrict(HeroChoice choice)
    {
        foreach (var (hero, entry) in _entries)
        {
            if (hero == PlayerCharacterType.Invalid)
                entry.Object.SetActive(choice.AllowsRandom);
            else
                entry.Object.Find("Body/Picture")!.Get<Image>()!.Tint = Shade(hero, choice.AlreadyChoosenHeroes.Contains(hero));
        }
    }

    public void SetSelected(PlayerCharacterType hero) => _entries.GetValueOrDefault(hero)?.SetQuietly(true);

    protected override void onControllerButtonDown(ActionType buttonType)
    {
        if (buttonType is not (ActionType.PrevTab or ActionType.NextTab) || !StepsByShoulders
            || !Hub.CanControllerButtonsBeProceededInWindows())
            return;
        var shown = _entries.Values.Where(entry => entry.Object.ActiveSelf).ToList();
        if (shown.ElementAtOrDefault(shown.FindIndex(entry => entry.IsOn) + (buttonType == ActionType.NextTab ? 1 : -1)) is not { } next)
            return;
        next.Submit();
        next.Focus().Enter(NavigationDirection.INVALID);
    }

    private static Color Shade(PlayerCharacterType hero, bool isTaken) =>
        MenuLook.Grey(isTaken ? 0.45f : HeroDataHelper.IsAvailable(hero) ? 1 : 0.6f);

    /// <summary>The picture on a hero's tile.</summary>
    internal static Image Portrait(SceneObject tile, PlayerCharacterType hero)
    {
        var picture = Ui.Picture(tile, "Picture", SpritesManager.GetChooseHeroSlotIllustration(HeroSelectionType.NotRandom, hero));
        picture.Tint = Shade(hero, isTaken: false);
        if (!HeroDataHelper.IsAvailable(hero))
            Ui.Ribbon(tile, "LKey_Core_Soon", TextStyle.SmallButton, 88, 32).Pin(bottom: 18);
        return picture;
    }

    private CustomInteractabilityToggle_core BuildRandomBar(ToggleGroup group) => Ui.Choice(Object, "Random", group, (bar, looks) =>
    {
        Ui.Arrange(bar, Axis.X);
        looks.Add(Ui.Icon(bar, "perspective-dice-six-faces-random", 30), Theme.Cream, Theme.Ink);
        looks.Add(Ui.Text(bar, "LKey_HeroName_Random", TextStyle.Button with { Outline = 0 }), Theme.Cream, Theme.Ink);
    }, on =>
    {
        if (on)
            OnHeroChoosen?.Invoke(PlayerCharacterType.Invalid);
    });
}
