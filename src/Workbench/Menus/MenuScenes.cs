using System.Collections;
using static Orvane.Logic.Enums.PlayerCharacterType;

namespace Workbench;

/// <summary>The scene of the menus, opened at each of its windows.</summary>
public static class MenuScenes
{
    private static readonly PlayerSlotData[] Teams =
    [
        Seat(KingArthurPlayer, PlayerType.Human), Seat(MedusaPlayer, PlayerType.AIHard), Seat(SherlockHolmesPlayer, PlayerType.AIMedium),
        PlayerSlotData.Empty(PlayerType.AIEasy),
    ];

    public static void Register()
    {
        Scenes.Register("menu", () => MenuScene.Build());
        Scenes.Register("menu-update", () =>
        {
            GameVersionManager.Instance.processVersionData(new(OnlineMultiplayerState: OnlineMultiplayerState.UpdateRequired));
            MenuScene.Build();
        });
        At<LocalGameWindow>("menu-local-game");
        At<LocalGameWindow>("menu-local-teams", before: () =>
        {
            GlobalPrefs_core.Instance.SetPrefferedGameModeData(RuleVariantTeamPlay.Enabled);
            GlobalPrefs_core.Instance.SetPreferredPlayersSlotsData(Teams);
        });
        At<ChooseHeroWindow>("menu-hero-choice", Asking(SinbadPlayer));
        At<ChooseHeroWindow>("menu-hero-taken", Asking(LittleRedPlayer));
        At<ChooseHeroWindow>("menu-hero-random", Asking(Invalid));
        At<ChooseMapWindow>("menu-map-choice", SetUp(RuleVariantTeamPlay.Disabled, MapType.Invalid));
        At<LocalGameSummaryWindow>("menu-summary", SetUp(RuleVariantTeamPlay.Disabled, MapType.Sarpedon));
        At<LocalGameSummaryWindow>("menu-summary-teams", SetUp(RuleVariantTeamPlay.Enabled, MapType.BaskervilleManor));
        Scenes.Register("menu-strength", () =>
        {
            MenuScene.Build();
            PopupWithAITypeSelection.Instance.Show(null);
        });
    }

    private static void At<T>(string scene, Hashtable? parameters = null, Action? before = null) where T : MainMenuWindowTemplate_core =>
        Scenes.Register(scene, () =>
        {
            before?.Invoke();
            var navigator = MenuScene.Build();
            MainThread.Post(() => navigator.SwitchFromDefaultScreenToWindow(navigator.Object.GetInChildren<T>(inactive: true), parameters));
        });

    private static PlayerSlotData Seat(PlayerCharacterType hero, PlayerType type) =>
        new(hero, HeroSelectionType.NotRandom, type, SkinType.Basic);

    private static Hashtable Asking(PlayerCharacterType hero) => new HeroChoice(Requester: null)
    {
        InitialySelectedHero = Seat(hero, PlayerType.Human),
        AlreadyChoosenHeroes = [LittleRedPlayer],
        AlreadyChoosenRestrictions = AlreadyChoosenHeroesSelectionRestrictions.ChoosingAllowed,
        SelectionRestrictions = HeroSelectionRestrictions.RandomSelectionAllowed,
    }.ToParameters();

    private static Hashtable SetUp(RuleVariantTeamPlay mode, MapType map) => new()
    {
        [GlobalConsts_core.GameCreationSourceParamKey] = GameCreationSourceType.Local,
        [LocalGameWindow.newGameViewDataParamKey] =
            new NewGameViewData
            {
                RuleVariantTeamPlay = mode,
                PlayerSlotDatas = [.. Teams],
                MapSlotData = new(map, MapSelectionType.NotRandom)
            },
    };
}
