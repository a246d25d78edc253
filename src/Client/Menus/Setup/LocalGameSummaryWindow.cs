namespace Client;

/// <summary>
/// The last window before a local game: the board between the two sides. Random heroes and boards are drawn when it starts.
/// </summary>
public sealed class LocalGameSummaryWindow : MainMenuWindowTemplate_core
{
    private LineUp _duel = null!, _teams = null!;
    private HoldRing _holdRing = null!;
    private NewGameViewData _newGameViewData = new();

    /// <summary>The gamepad's button went down in this window: the press that opened it does not count.</summary>
    private bool _isHeld;

    public static LocalGameSummaryWindow Build(SceneObject parent) =>
        Ui.MenuWindow<LocalGameSummaryWindow>(parent, "LKey_Ready to Play", (window, page) =>
        {
            window._duel = LineUp.Build(page, 990, Standard.Large, [250, 1670]);
            window._teams = LineUp.Build(page, 900, Standard.Small, [150, 1770, 360, 1560]);
            var start = Ui.MainButton(page, window, "LKey_Start Game", "crossed-swords");
            window._holdRing = HoldRing.Build(start.Object.Child("Glyph")!);
            window.defaultSelectableComponent = start.Focus();
        });

    /// <summary>Random heroes differ from each other and from all that were chosen.</summary>
    public static NewGameData prepareNewGameData(NewGameViewData setup)
    {
        var seats = setup.PlayerSlotDatas.Take(Seating.PlacesOf(setup.RuleVariantTeamPlay).Count).ToList();
        var free = HeroDataHelper.GetAvailableHeroList().Except(seats.Select(seat => seat.ChosenHero())).ToList();
        var game = new NewGameData { RulesDataContainer = new(setup.RuleVariantTeamPlay) };
        foreach (var seat in seats)
        {
            var hero = seat.ChosenHero() == PlayerCharacterType.Invalid ? MenuChance.Draw(free) : seat.ChosenHero();
            free.Remove(hero);
            var type = seat.PlayerType == PlayerType.Invalid ? PlayerType.AIMedium : seat.PlayerType;
            game.PlayersData.Add(new NewPlayerData(EnumsLogic.GetPlayerCharacterTypeAsHeroNameString(hero), hero, type, seat.SkinType));
        }

        if (ChooseMapWindow.DrawMap(setup) is not MapType.Invalid and var map)
            game.MapType = map;
        if (EngineHost.Seed != 0)
            game.Seed = MenuChance.Shared.Next();
        return game;
    }

    /// <summary>There is one place for a saved game: whoever has one is asked before it goes.</summary>
    public override void OnConfirmButtonClicked()
    {
        var saves = SavedGamesManager_core.Instance;
        saves.LookAgain();
        if (saves.GameInTheWay is { } game)
            PopUpWindowWithMessage.Instance.Show($"{LanguageManager.GetLocalized("LKey_Replace Saved Game")}\n{Describe(game)}",
                StartGame, new()
                {
                    Title = LanguageManager.GetLocalized("LKey_Replace Saved Game Title"),
                    ConfirmKey = "LKey_New Game",
                    ConfirmsLoss = true,
                });
        else
            StartGame(confirmed: true);
    }

    /// <summary>The heroes of both sides, and when they were played last. It does not become the game that is being played.</summary>
    private static string Describe(SavedGameData_core game)
    {
        var saves = SavedGamesManager_core.Instance;
        var text = saves.GetLocalSavedGameModelStringFromFile(saves.GetIdOfLocalFile(game.GameModelJsonFileName));
        var heroes = saves.GetGameModelFromString(text) is GameModel saved
            ? string.Join(" – ", saved.Players.GroupBy(player => GameModel.GetTeamIDForPlayer(player.Id))
                .Select(team => LocalizationHelper_core.JoinNames(
                    team.Select(player => LocalizationHelper.GetHeroName(player.PlayerCharacterType)))))
            : "";
        var time = LocalizationHelper_core.GetLocalizedStringWithFormatParams("LKey_Last Played", SavedGameQuestion.GetTime(game));
        return $"{heroes}\n{time}".TrimStart();
    }

    protected override void BecameActive()
    {
        base.BecameActive();
        _newGameViewData = GetParameters<GameToSetUp>()?.Setup ?? _newGameViewData;
        var hasTeams = _newGameViewData.RuleVariantTeamPlay == RuleVariantTeamPlay.Enabled;
        (hasTeams ? _duel : _teams).Root.SetActive(false);
        (hasTeams ? _teams : _duel).Show(_newGameViewData);
        LetGo();
        Hub.OnButtonUp += Release;
    }

    protected override void BecameInactive()
    {
        base.BecameInactive();
        if (OrvaneInputManager.IsInputManagerInstanceActive)
            Hub.OnButtonUp -= Release;
    }

    protected override void OnControllerButtonDown(ActionType buttonType)
    {
        if (buttonType == ActionType.Next && Hub.CurrentControllType == ControllType.CONTROLLER)
            _isHeld = true;
        else
            base.OnControllerButtonDown(buttonType);
    }

    protected override void EveryFrame()
    {
        base.EveryFrame();
        if (!_isHeld)
            return;
        if (Hub.IsCovered(Object))
        {
            LetGo();
        }
        else if (_holdRing.Hold())
        {
            _isHeld = false;
            confirmButton.Submit();
        }
    }

    private void StartGame(bool confirmed)
    {
        if (confirmed)
            SceneLoader_core.Instance.LoadNewGame(prepareNewGameData(_newGameViewData), OnlineManager_core.Instance);
    }

    private void Release(ActionType button)
    {
        if (button != ActionType.Next || !_isHeld)
            return;
        LetGo();
        _holdRing.AskToHold();
    }

    private void LetGo()
    {
        _isHeld = false;
        _holdRing.Empty();
    }

    private sealed record LineUp(SceneObject Root, MapSlotView Map, List<SummaryPlayerSlot> Players)
    {
        private const float BoardBottom = 840;

        /// <param name="page">The window's.</param>
        /// <param name="boardWidth">Of its picture.</param>
        /// <param name="size">Of the standards.</param>
        /// <param name="playerX">In the order of the players.</param>
        public static LineUp Build(SceneObject page, float boardWidth, Standard.Measures size, float[] playerX)
        {
            var root = Ui.Area(page, $"{playerX.Length} Players");
            var board = MapSlotView.SizeFor(boardWidth);
            var map = MapSlotView.Build(root).At(960, BoardBottom - board.Y / 2, board.X, board.Y);
            return new(root, map, [.. playerX.Select(x => SummaryPlayerSlot.Build(root, x, size))]);
        }

        public void Show(NewGameViewData setup)
        {
            Map.SetupMapSlot(setup.MapSlotData, MapDataHelper.GetAvailableMapTypes(setup.RuleVariantTeamPlay));
            foreach (var (slot, seat) in Players.Zip(setup.PlayerSlotDatas))
                slot.SetupSummarySlot(seat);
            Root.SetActive(true);
        }
    }
}
