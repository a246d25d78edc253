using static Orvane.Logic.Enums.PlayerCharacterType;

namespace Client.Tests.Menus;

/// <summary>The way from the main menu into a game.</summary>
public sealed class LocalGameTests : MenuTest
{
    [Fact]
    public void The_mouse_sets_up_a_game_that_can_be_left_and_continued()
    {
        Assert.False(Find("Buttons/Continue").ActiveSelf);
        Click("New Game", "Slot 1/Hero", "Grid/DraculaPlayer", "Skins/Eighties", "Confirm");
        Click("Slot 2/Hero", "Grid/BigfootPlayer", "Confirm", "Slot 2/Strength", "Next");
        TurnTo(MapType.Zovevu);
        Click("Next", "Back", "Zovevu/Choose", "Start Game");

        var game = WaitForGame();
        Assert.Equal(MapType.Zovevu, game.MapType);
        Assert.Equal([(DraculaPlayer, PlayerType.Human), (BigfootPlayer, PlayerType.AIMedium)],
            game.Players.Select(player => (player.PlayerCharacterType, player.PlayerType)));
        Assert.Equal(SkinType.Eighties.ToPacketID(), game.Players[0].Heroes[0].GetFirstComponentOfType<Skin_core>()!.SkinType);

        var state = StateText.Of(game);
        SceneLoader_core.Instance.LoadMainMenu(makeAutoSave: true);
        Until(() => !SceneLoader_core.Instance.IsSceneLoading);
        Click("New Game");
        Assert.All(["Dracula", "Bigfoot", "Computer: medium"], text => Assert.NotNull(SceneQuery.WithText(text)));
        Click("Back", "Buttons/Continue");
        Assert.Equal(state, StateText.Of(WaitForGame()));
    }

    [Fact]
    public void Who_knows_the_way_taps_quickly_through_it()
    {
        Find("New Game").Get<SelectableComponent>()!.Enter(NavigationDirection.DOWN);
        Pad(PadButton.LeftStick);
        Tap<LocalGameWindow>(PadButton.A);
        Tap<ChooseMapWindow>(PadButton.X);
        Tap<LocalGameSummaryWindow>(PadButton.X);
        ScriptedInput.Pad(PadButton.A);
        Until(() => SceneLoader_core.Instance.IsSceneLoading);

        static void Tap<TNext>(PadButton button) where TNext : MainMenuWindowTemplate_core
        {
            ScriptedInput.Pad(button);
            Until(() => Window is TNext { Object.ActiveInHierarchy: true });
            EngineHost.Step(2);
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Continue_says_why_it_no_longer_can(bool isDamaged)
    {
        var saved = new GameMoment(GameScenes.ReadSetUp("Sinbad,Medusa,Sarpedon,1"), []).PlayUpTo(0).Game;
        SavedGamesManager_core.Instance.SaveLocalGameModel(saved);
        OpenMenu();
        var file = SaveDataHandler_core.GetPathForFile(SavedGamesManager_core.GetLocalSavedGameFileName(0));
        if (isDamaged)
        {
            ExpectFault("is set aside");
            File.WriteAllText(file, "noise");
        }
        else
        {
            File.Delete(file);
        }

        Click("Buttons/Continue");

        Assert.Contains(isDamaged ? "The saved game is damaged" : "The saved game is no longer there", SceneQuery.TextsOnScreen());
        Assert.False(Find("Buttons/Continue").ActiveSelf);
    }

    [Fact]
    public void A_saved_game_gives_way_to_a_new_one_only_when_the_player_agrees()
    {
        var saved = new GameMoment(GameScenes.ReadSetUp("Sinbad,Medusa,Sarpedon,1"), []).PlayUpTo(0).Game;
        SavedGamesManager_core.Instance.SaveLocalGameModel(saved);
        OpenMenu();
        Click("New Game", "Next", "Next", "Start Game", "Buttons/Cancel", "Start Game");
        Assert.Matches(@"saved one:\nSinbad – Medusa\nLast played: \d\d:\d\d", SceneQuery.TextsOnScreen());
        Assert.Equal("button-danger", Find("Buttons/Confirm").Child("Face")!.Get<Image>()!.Sprite!.Name);
        ScriptedInput.Key(Key.Escape);
        Rest();
        Assert.IsType<LocalGameSummaryWindow>(Window);
        Assert.Equal(StateText.Of(saved), StateText.Of(SavedGamesManager_core.Instance.GetLastLocalSavedGameModel()!));

        Click("Start Game", "Buttons/Confirm");
        Assert.NotEqual(StateText.Of(saved), StateText.Of(WaitForGame()));
    }

    [Fact]
    public void Escape_closes_the_note_on_a_board_before_it_leads_back()
    {
        Click("New Game", "Next");
        TurnTo(MapType.Zovevu);
        Click("Zovevu/Info");
        Assert.True(Find("Zovevu/Note").ActiveSelf);
        ScriptedInput.Key(Key.Escape);
        Rest();
        Assert.Equal((false, true), (Find("Zovevu/Note").ActiveSelf, Window is ChooseMapWindow));
        ScriptedInput.Key(Key.Escape);
        Rest();
        Assert.IsNotType<ChooseMapWindow>(Window);
    }

    [Fact]
    public void The_right_stick_turns_the_boards_but_not_under_a_message()
    {
        Click("New Game", "Next");
        Pad(PadButton.LeftStick);
        var boards = Window!.Object.GetInChildren<MapCarousel>()!;
        var chosen = boards.Current;
        PopUpWindowWithMessage_core.Tell("LKey_Autosave Failed");
        Turn();
        Assert.Same(chosen, boards.Current);
        Pad(PadButton.A);
        Turn();
        Assert.NotSame(chosen, boards.Current);

        static void Turn()
        {
            Rest();
            ScriptedInput.Stick(Side.Right, Vector2.UnitX, 3);
            Rest();
        }
    }

    [Fact]
    public void The_gamepad_alone_starts_a_game_of_teams()
    {
        ScriptedInput.ConnectPad();
        Push(0, 1);
        Rest();
        Assert.Equal("Play Tutorial", Focused);
        Push(0, -1);
        Push(0, -1);
        Assert.Equal("New Game", Focused);
        Pad(PadButton.A, PadButton.RightShoulder);
        Push(-1, 0);
        Pad(PadButton.A, PadButton.RightShoulder, PadButton.RightShoulder, PadButton.X, PadButton.X);
        Push(1, 0);
        Assert.NotEqual(MapType.Invalid, MiddleBoard);
        TurnTo(MapType.Soho, () => Pad(PadButton.RightShoulder));
        Pad(PadButton.A);
        ScriptedInput.Pad(PadButton.X, frames: 40);
        Rest();
        Assert.IsType<LocalGameSummaryWindow>(Window);
        ScriptedInput.Pad(PadButton.X, frames: 65);

        var game = WaitForGame();
        Assert.Equal(MapType.Soho, game.MapType);
        Assert.Equal((BeowulfPlayer, PlayerType.Human), (game.Players[0].PlayerCharacterType, game.Players[0].PlayerType));
        Assert.Equal(4, game.Players.DistinctBy(player => player.PlayerCharacterType).Count());
    }

    [Fact]
    public void Every_hero_can_be_looked_at_in_every_skin_and_every_board_is_offered()
    {
        Click("New Game", "Slot 1/Hero");
        foreach (var hero in EnumsLogic.GetAllPlayerCharacterTypes())
        {
            Click($"Grid/{hero}", "Skins/Monocolor", "Skins/EarlyAccessSpecial", "Skins/Eighties");
            Assert.True(Window!.confirmButton!.CustomInteractable);
        }

        Click("Back", "Next");
        Assert.Equal([MapType.Invalid, .. MapDataHelper.MapList.Select(map => map.MapType)], GetOfferedBoards());
        ScriptedInput.MoveTo(Objects.First<HorizontalPicker>()!.Object);
        EngineHost.Step();
        ScriptedInput.Wheel(-1);
        Rest();
        Assert.NotEqual(MapType.Invalid, MiddleBoard);
        TurnTo(MapType.Zovevu);
        Click("Back", "2 vs 2", "Next");
        var forTeams = MapDataHelper.MapList.Where(map => map.RuleVariantTeamPlay == RuleVariantTeamPlay.Enabled).ToList();
        Assert.Equal([MapType.Invalid, .. forTeams.Select(map => map.MapType)], GetOfferedBoards());
        Assert.Equal(MapType.Invalid, MiddleBoard);
        Assert.Equal(forTeams.Count, Find("Random/Board/Fan").Children.Count(board => board.ActiveSelf));

        static IEnumerable<MapType> GetOfferedBoards() => Objects.First<HorizontalPicker>()!.elementsContainer.Object.Children
            .Select(board => board.Get<MapSlot>()!.MapSlotData.MapType);
    }

    [Fact]
    public void No_hero_sits_twice_and_a_damaged_set_up_is_mended()
    {
        PlayerSlotData Seat(PlayerCharacterType hero, PlayerType type) => new(hero, HeroSelectionType.NotRandom, type, (SkinType)9);
        GlobalPrefs_core.Instance.SetPrefferedGameModeData(RuleVariantTeamPlay.Enabled);
        GlobalPrefs_core.Instance.SetPreferredPlayersSlotsData(
        [
            Seat(AlicePlayer, PlayerType.AIHard), Seat(MedusaPlayer, PlayerType.AIHard), Seat(AlicePlayer, PlayerType.Human),
            Seat((PlayerCharacterType)77, PlayerType.Invalid),
        ]);

        var setup = new LocalGameSetup();
        Assert.Equal([(AlicePlayer, PlayerType.Human), (Invalid, PlayerType.AIEasy), (Invalid, PlayerType.AIEasy),
            (MedusaPlayer, PlayerType.AIHard)],
            setup.Places.Select(seat => (seat.ChosenHero(), seat.PlayerType)));
        Assert.All(setup.Places, seat => Assert.Equal(SkinType.Basic, seat.SkinType));
        setup.SetHero(2, Seat(MedusaPlayer, PlayerType.Invalid));
        Assert.Equal([AlicePlayer, Invalid, MedusaPlayer, Invalid], setup.Places.Select(seat => seat.ChosenHero()));
        for (var draw = 0; draw < 50; draw++)
        {
            var game = LocalGameSummaryWindow.prepareNewGameData(setup.ToViewData());
            Assert.Equal(4, game.GetNewPlayerData().DistinctBy(player => player.PlayerCharacterType).Count());
            Assert.Equal(RuleVariantTeamPlay.Enabled, MapDataHelper.GetMap(game.MapType)!.RuleVariantTeamPlay);
        }

        setup.SetMode(RuleVariantTeamPlay.Disabled);
        Assert.Equal([Invalid, AlicePlayer, MedusaPlayer, Invalid], new LocalGameSetup().Places.Select(seat => seat.ChosenHero()));
    }

    [Fact]
    public void Escape_asks_before_the_game_ends_and_takes_the_question_back()
    {
        ScriptedInput.Key(Key.Escape);
        Rest();
        Assert.True(PopUpWindow.IsAnyPopupInstanceVisible());
        ScriptedInput.Key(Key.Escape);
        Rest();
        Assert.False(PopUpWindow.IsAnyPopupInstanceVisible());
    }
}
