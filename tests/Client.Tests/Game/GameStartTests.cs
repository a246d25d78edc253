/*
 * Checks how a game begins on screen: music, the note about the board, and the placing of the
 * first pieces. Tests open the scene directly or go through Continue or StartAtPlacing, which
 * bring a game to a chosen question. They then let the engine run by steps and compare what is
 * shown with the model, often by turning a space's position into a point on the screen. The tests
 * of the note set their flags before the scene opens and share IsTold, which reads the visible
 * text.
 */
using Client.Tests.Board;

namespace Client.Tests.Game;

public sealed class GameStartTests : GameTest
{
    [Fact]
    public void Without_a_prepared_game_the_scene_plays_the_test_game()
    {
        Open(GameplayScene.Name);
        Until(() => GameplayHelper.Instance is not null);
        Settle();

        // These names belong to the built-in test game, so they tell it from a game prepared
        // elsewhere.
        Assert.Equal(["DUMMY 1", "DUMMY 2"], Model.Players.Select(player => player.Name));
        Assert.IsType<SelectStartPositionState>(Controller.currentState);
    }

    [Fact]
    public void A_game_has_music_that_follows_its_volume_at_once()
    {
        List<string> played = [];
        // Must be subscribed before the scene opens, or the piece played at its start would be
        // missed.
        Sounds.Played += played.Add;
        Open(GameplayScene.Name);
        Until(() => GameplayHelper.Instance is not null);
        Settle();
        var pieces = MusicLooper_Core.GetTracks("Game").Select(piece => piece.Name).ToList();
        Assert.True(pieces.Count > 1);
        // Other sounds may be played too; among the names, exactly one may be a piece for the
        // game, though several were there to choose from.
        Assert.Single(played, pieces.Contains);

        var music = Objects.First<MusicLooper_Core>()!.Object.Get<AudioSource>()!;
        GlobalPrefs_core.Instance.MusicVolume = 0.2f;
        // No step is run between the setting and this check, so the volume has to change with the
        // setting and not in a later frame.
        Assert.Equal(SliderGain.At(0.2f), music.Volume);

        SceneLoader_core.Instance.LoadMainMenu(makeAutoSave: false);
        // Ends when the music is silent or its object is gone; the next line tells which. Had it
        // been destroyed with its scene, the wait would end as well, but the check would fail.
        Until(() => music.Volume == 0 || !Objects.Exists(music));
        Assert.True(Objects.Exists(music)); // it fades, and is not cut off with its scene
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_note_about_the_board_waits_for_cards_and_banner_and_stays_until_the_board_was_moved_or_covered(bool isMoved)
    {
        MenuScene.AsksAtFirstStart = true;
        GameplayController.StartNextSceneWithoutReplay();
        Continue("Sinbad,Medusa,Sarpedon,1", game => Asks<StartManeuverEAD>(game));
        Until(IsTold, 60);
        // Checked at the first moment the note is seen: neither the banner may be up nor the cards
        // moving.
        Assert.False(Views.YourTurnWindow.Object.ActiveSelf || Hand.IsAnimating);
        // A long wait without input shows that time alone doesn't take the note away.
        EngineHost.Step(600);
        Assert.True(IsTold());

        // The pointer has to be over the board for the wheel to move it; in the other case a rule
        // window covers the board instead.
        ScriptedInput.MoveTo(new Vector2(960, 540));
        if (isMoved)
            ScriptedInput.Wheel(1);
        else
            Views.MenuWindowsGameplayNavigator.ShowRule("LKey_Controls");
        EngineHost.Step(120);
        Assert.False(IsTold());
    }

    [Fact]
    public void The_note_about_the_board_makes_room_for_whoever_gets_under_it()
    {
        Screen.Set(1280, 720, ScreenMode.Windowed);
        MenuScene.AsksAtFirstStart = true;
        GameplayController.StartNextSceneWithoutReplay();
        // Nobody has moved yet, so there is room for it elsewhere.
        Continue("Sinbad,Medusa,Sarpedon,1", game => game.firstTurnOwnerPlayerId == Person && Asks<StartManeuverEAD>(game));
        Until(IsTold, 60);
        EngineHost.Step(300);
        for (var i = 0; i < 2; i++)
        {
            // The box is measured anew in each round, because the note has moved after the first.
            // First throws if no space lies under it.
            var covered = Views.BoardController.SpaceControllers.First(space => NoteBox()
                .Contains(Views.CameraController.MainCamera.ToScreen(space.Place.Position).AsVector2()));
            Views.BoardController.FighterControllers[i].RefreshSpaceId(covered, false);
            EngineHost.Step(120);
            // In the first round the note can go elsewhere and stays visible; in the second that
            // place is taken too, and it has to disappear.
            var hasOtherPlace = i == 0;
            Assert.Equal(hasOtherPlace, IsTold());
            // The box is read only in the first round, since after the second there should be no
            // note left to measure.
            Assert.False(hasOtherPlace && Views.FighterUICanvasController.FighterInfos.Any(fighter => fighter.IsUnder(NoteBox())));
        }

        static Box NoteBox() => Objects.First<PopUpNotificationView_core>()!.Rect!.WorldBox();
    }

    [Fact]
    public void The_note_about_the_board_does_not_come_while_a_window_covers_the_board()
    {
        MenuScene.AsksAtFirstStart = true;
        GameplayController.StartNextSceneWithoutReplay();
        Continue("JekyllHyde,Dracula,Soho,1", game => Asks<SelectJekyllAndHydePersonalityEAD>(game));
        EngineHost.Step(600);
        // Makes sure the window really stood open during the wait; otherwise the missing note
        // would prove nothing about being covered.
        Assert.Equal(ViewState.OPENED, Views.CurrentActiveViewController?.State);
        Assert.False(IsTold());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Music_returns_after_the_sound_of_the_end_unless_the_player_leaves(bool leaves)
    {
        Open(GameplayScene.Name);
        Until(() => GameplayHelper.Instance is not null);
        Settle();
        var music = Objects.First<MusicLooper_Core>()!.Object.Get<AudioSource>()!;
        SceneMusic.FadeOut();
        Views.FinalScreenWindow.SetupFinalScreen([PlayerCharacterType.SinbadPlayer], FinalScreenWindow.GameResult.Victory,
            isOnlineGame: false, tutorialGame: false);
        // Turns seconds into steps at 60 a second and stops 0.2 seconds before the sound ends: one
        // of 5 seconds gives 60 * 4.8 = 288 steps. Up to then the music must stay silent.
        EngineHost.Step((int)(60 * (FxSingleton_core.Instance.GetAudioClipLengthForSoundName(SoundType.EndGameWinSindbad) - 0.2f)));
        Assert.Equal(0, music.Volume);

        if (leaves)
            SceneLoader_core.Instance.LoadMainMenu(makeAutoSave: false);
        // Keeps the highest volume of the next 60 frames, so a short return of the music is
        // noticed even if it has faded again. The loop ends early if the music's object is
        // destroyed on leaving.
        var loudest = 0f;
        for (var frame = 0; frame < 60 && Objects.Exists(music); frame++)
        {
            EngineHost.Step();
            loudest = Math.Max(loudest, music.Volume);
        }

        Assert.Equal(!leaves, loudest > 0);
    }

    [Theory]
    [InlineData(MapType.Sarpedon)]
    [InlineData(MapType.Marmoreal)]
    [InlineData(MapType.Zovevu)]
    [InlineData(MapType.Sherwood)]
    [InlineData(MapType.Yukon)]
    [InlineData(MapType.BaskervilleManor)]
    [InlineData(MapType.Soho)]
    public void The_first_question_shows_its_spaces_on_the_board_and_little_of_the_table(MapType map)
    {
        StartAtPlacing($"KingArthur,Medusa,{map},3");
        var clear = Views.CameraController.ClearView!.WorldBox();
        // Measures the full width of the screen, but only the height left clear by the interface;
        // a share of 0.12 passes, 0.15 does not.
        var table = BareTable.Measure(Views, Box.Between(0, clear.Y, Screen.Width, clear.Top));
        Assert.True(table < 0.15f, $"{table:P0} of what is shown is table.");
        // Little table alone could be had by going too near, so the point of every offered space
        // must also lie within the clear view.
        Assert.All(((SelectStartPositionEAD)Model.GetFirstExpected()!).FieldsID, space =>
            Assert.True(clear.Contains(Views.CameraController.MainCamera
                .ToScreen(Views.BoardController.GetSpaceControllerWithId(space)!.Place.Position).AsVector2())));
    }

    [Fact]
    public void The_board_stands_still_between_two_pieces_that_are_placed()
    {
        StartAtPlacing("InvisibleMan,Alice,Sarpedon,1");
        var camera = Views.CameraController.MainCamera.Place;
        var before = camera.Position;

        ClickSpace(((SelectStartPositionEAD)Model.GetFirstExpected()!).FieldsID[0]);
        // The question is read from the model again, because the first piece has changed what is
        // offered.
        ClickSpace(((SelectStartPositionEAD)Model.GetFirstExpected()!).FieldsID[0]);
        Assert.Contains("1 ", Views.UpperTooltipsController.ShownText);
        // Exact equality: even a slight drift of the camera between the two pieces fails.
        Assert.Equal(before, camera.Position);
    }

    [Theory]
    [InlineData("Sinbad,Medusa,Soho,1")]
    [InlineData("Sinbad,RobinHood,Sherwood,1")]
    [InlineData("Sinbad,InvisibleMan,Sarpedon,1")]
    public void The_computer_places_its_pieces_in_view(string game)
    {
        StartAtPlacing(game);
        ClickSpace(((SelectStartPositionEAD)Model.GetFirstExpected()!).FieldsID[0]);
        ScriptedInput.Click(Buttons.ConfirmButton.Object);

        // The person's own placing is also such an action, so the owner is compared to wait for
        // the computer's first piece.
        Until(() => Model.Timeline.GetLastPerformedAction() is SelectStartPositionPAD { OwnerPlayerId: not Person });
        // Serves as a check repeated while waiting: as long as the last action is a placing, it
        // asserts and returns false to go on; the first action of another kind ends it.
        Until(() =>
        {
            if (Model.Timeline.GetLastPerformedAction() is not SelectStartPositionPAD placed)
                return true;
            var at =
                Views.CameraController.MainCamera.ToScreen(Views.BoardController.GetSpaceControllerWithId(placed.Place)!.Place.Position);
            // Shares of the screen keep this independent of its size: at a width of 1280 the point
            // must lie between 25.6 and 1254.4.
            Assert.InRange(at.X / Screen.Width, 0.02, 0.98);
            Assert.InRange(at.Y / Screen.Height, 0.1, 0.95);
            return false;
        });
    }

    [Fact]
    public void A_sidekick_can_be_placed_beneath_the_banner_of_the_turn()
    {
        StartAtPlacing("Sinbad,Medusa,Sarpedon,1");
        var banner = Views.YourTurnWindow.Object;
        // Picks an offered space whose point on the screen lies inside the banner; First throws if
        // there is none, so the test can't pass with an uncovered space.
        var covered = ((SelectStartPositionEAD)Model.GetFirstExpected()!).FieldsID.First(space => banner.Find("Banner")!.Rect!.WorldBox()
            .Contains(Views.CameraController.MainCamera
                .ToScreen(Views.BoardController.GetSpaceControllerWithId(space)!.Place.Position).AsVector2()));
        // The banner must still be up at the click, or nothing would lie over the space.
        Assert.True(banner.ActiveSelf);

        ClickSpace(covered);
        Assert.Equal([covered], Model.Players[Person].SideKicks[0].PlacesOnBoard);
    }

    /// <summary>At the first sidekick or fog token, before anybody else has placed his.</summary>
    private static void StartAtPlacing(string game) => StartAt(game, model => model.firstTurnOwnerPlayerId == Person
        && Asks<SelectStartPositionEAD>(model, offer => offer.FighterType != FighterType.Hero));

    /// <summary>
    /// Goes by the text on screen in the current language, so a note that exists but isn't shown
    /// counts as not told.
    /// </summary>
    private static bool IsTold() => SceneQuery.TextsOnScreen().Contains(LanguageManager.GetLocalized("LKey_Controls Note"));
}
