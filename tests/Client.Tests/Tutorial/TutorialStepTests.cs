/*
 * Plays the tutorial's chapters in a running scene with scripted mouse and keys, and checks what
 * happens when the player does something other than the expected answer. A test usually calls
 * Begin, walks on with Follow or FollowUntil, disturbs the game, and lets it settle with Rest.
 * Describe turns the model and the screen into lines of text, and AssertSame compares such a
 * snapshot with an earlier one, often kept in a dictionary by step id. Rest has to come before a
 * snapshot, or a moving animation would be taken for a difference.
 */
namespace Client.Tests.Tutorial;

/// <summary>What the player can do besides following: click elsewhere, go back, walk astray, and play on at the end.</summary>
public sealed class TutorialStepTests : TutorialTest
{
    public static TheoryData<int> Chapters => [1, 2, 3, 4];

    /// <summary>
    /// The model's version is compared after each single input, so that a failure can name the
    /// input; the costlier snapshot is compared once per step, after all of them.
    /// </summary>
    [Theory]
    [MemberData(nameof(Chapters))]
    public void No_click_but_the_right_one_changes_anything(int chapter)
    {
        for (Begin(chapter); IsIn(chapter); Follow())
        {
            var (before, name) = (Describe(), StepName);
            // Inputs is built once for the step, but Where is lazy, so IsTaken looks at the
            // current request again before each input is given.
            foreach (var (input, give) in Inputs.Where(input => !IsTaken(input.Key)))
            {
                var version = Controller.ModelVersion;
                give();
                EngineHost.Step(2);
                Assert.True(version == Controller.ModelVersion, $"'{input}' is taken at {name}.");
            }

            // A click may have moved something on the screen without touching the model, so things
            // must settle before the snapshot.
            Rest();
            AssertSame(before, name);
        }
    }

    /// <summary>
    /// At each step the pause menu is opened and closed, then the deck, and the snapshot must match
    /// after both. The snapshot is taken once, before the first key, so the second comparison also
    /// covers what the menu left behind.
    /// </summary>
    [Theory]
    [MemberData(nameof(Chapters))]
    public void A_look_into_the_deck_or_the_menu_leaves_the_lesson_as_it_was(int chapter)
    {
        for (Begin(chapter); IsIn(chapter); Follow())
        {
            // Escape is the very answer to the step that closes the hero window, so it would move
            // the lesson on instead of opening the menu. Such steps, and those with card details
            // open, are passed over; continue still runs Follow in the loop header.
            if (Asked is TutorialCloseHeroInfoEAD || Hand.IsCardDetailsVisable)
                continue;
            var (before, name) = (Describe(), StepName);
            ScriptedInput.Key(Key.Escape);
            Rest();
            Assert.True(PauseMenuWindow.Instance!.IsVisbile, $"There is no menu at {name}.");
            ScriptedInput.Key(Key.Escape);
            Rest();
            AssertSame(before, $"{name}, after the menu");

            // The deck button sits on the heroes panel, so without the panel there is nothing for
            // OpenDeck to press.
            if (!Views.HeroesPanelController.IsVisible)
                continue;
            OpenDeck();
            Rest();
            Assert.True(Views.InfoAboutHeroWindow.State == ViewState.OPENED, $"The deck stays shut at {name}.");
            // Looks at what lies topmost at the centre of each dialog's box. If that belongs to a
            // dialog, the guide is drawn over the open deck. A point where nothing is hit passes
            // too.
            List<TutorialCharacterDialog> dialogs = [];
            Objects.FindAll(dialogs);
            Assert.DoesNotContain(dialogs, dialog => SceneQuery.At(dialog.Box.Centre)?.GetInParents<TutorialCharacterDialog>() is not null);
            ScriptedInput.Key(Key.Escape);
            Rest();
            AssertSame(before, $"{name}, after the deck");
        }
    }

    /// <summary>
    /// Opens the deck in the short time between the confirming click and the fight window, so that
    /// both end up open. One Escape must then close the deck alone, without bringing up the pause
    /// menu.
    /// </summary>
    [Fact]
    public void Escape_closes_a_deck_that_was_opened_just_before_the_fight()
    {
        Begin(1);
        // A confirm step need not start a fight, so the loop goes from one to the next until
        // CurrentFightInfo is set two frames after the click.
        for (var isFighting = false; !isFighting;)
        {
            FollowUntil(() => Asked is TutorialClickButtonEAD { ButtonToClick: TutorialGameplayButton.ConfirmButton });
            Give("ConfirmButton");
            EngineHost.Step(2);
            isFighting = Model.CurrentFightInfo is not null;
            // This has to happen before Rest, which would wait until the fight window had finished
            // opening.
            if (isFighting)
                OpenDeck();
            Rest();
        }

        Assert.Equal((ViewState.OPENED, ViewState.OPENED), (Views.InfoAboutHeroWindow.State, Views.FightPhaseWindowController.State));
        ScriptedInput.Key(Key.Escape);
        Rest();
        Assert.Equal((ViewState.CLOSED, false), (Views.InfoAboutHeroWindow.State, PauseMenuWindow.Instance!.IsVisbile));
    }

    /// <summary>
    /// Walks the chapter forward while storing a snapshot per step, undoes it to its first step,
    /// then walks it again. Each step met on the way back and on the second way forward must look
    /// as it did at first, and the text of the whole model must match at the end.
    /// </summary>
    [Theory]
    [MemberData(nameof(Chapters))]
    public void Going_back_through_a_chapter_and_forward_again_gives_the_same_game(int chapter)
    {
        Begin(chapter);
        var first = Tutorial.CurrentStepId;
        Dictionary<int, string[]> seen = [];
        // From the first question of the next chapter; the last one can't be left and come back to.
        var isLast = () => chapter < 4 ? !IsIn(chapter) : !Model.Timeline.ExpectedActions.Skip(1).Any(step => Waits(step.Id));
        // The condition does the recording: FollowUntil asks it before each Follow, so a step is
        // stored as it first appears. For a step already seen TryAdd gives false, isLast is not
        // asked, and the walk goes on.
        FollowUntil(() => seen.TryAdd(Tutorial.CurrentStepId, Describe()) && isLast());
        var (last, game) = (Tutorial.CurrentStepId, StateText.Of(Model));

        // Stops at the first step or when nothing is left to undo; the assertion after the loop
        // tells the two apart.
        while (Tutorial.IsThereAnyActionToUndo() && Tutorial.CurrentStepId != first)
        {
            var (from, name) = (Tutorial.CurrentStepId, StepName);
            Tutorial.UndoInGameplay();
            Rest();
            Assert.True(from != Tutorial.CurrentStepId, $"There is no way back from {name}.");
            // A step that was not seen on the way forward yields an empty array, which can't equal
            // a snapshot, so landing on an unknown step fails here.
            AssertSame(seen.GetValueOrDefault(Tutorial.CurrentStepId, []), $"{StepName}, back from {name}");
        }

        Assert.Equal(first, Tutorial.CurrentStepId);
        while (Tutorial.CurrentStepId != last)
        {
            Follow();
            AssertSame(seen.GetValueOrDefault(Tutorial.CurrentStepId, []), $"{StepName}, the second time");
        }

        Assert.Equal(game, StateText.Of(Model));
    }

    /// <summary>
    /// Both cases hold the button for 30 frames and differ only in the distance. With 0 the pointer
    /// stays at (100, 540) and the press counts as a click; with 80 it ends at (180, 540) and the
    /// step must stay.
    /// </summary>
    [Theory]
    [InlineData(0, true)]
    [InlineData(80, false)]
    public void A_slow_click_reads_on_and_a_drag_of_the_camera_does_not(float way, bool readsOn)
    {
        Begin(1);
        var step = Tutorial.CurrentStepId;
        var table = new Vector2(100, 540);

        ScriptedInput.Drag(table, table + new Vector2(way, 0), frames: 30);
        Rest();

        Assert.Equal(readsOn, Tutorial.CurrentStepId != step);
    }

    /// <summary>
    /// Tab stands for the player taking up the keyboard: the hint must change from clicking to the
    /// space bar, and the space bar must then really read on.
    /// </summary>
    [Fact]
    public void The_hint_says_how_to_read_on_with_what_is_in_hand()
    {
        Begin(1);
        Until(() => IsHinted("LKey_Click Anywhere To Continue"));
        ScriptedInput.Key(Key.Tab);
        Rest();
        Until(() => IsHinted("LKey_Press Space To Continue"));

        var step = Tutorial.CurrentStepId;
        ScriptedInput.Key(Key.Space);
        Rest();
        Assert.NotEqual(step, Tutorial.CurrentStepId);

        static bool IsHinted(string key) => Views.UpperTooltipsController.ShownText == LanguageManager.GetLocalized(key);
    }

    /// <summary>
    /// Clicks straight on parts of the fight window, which ClickAnywhere avoids because it looks
    /// for a point with no control under it.
    /// </summary>
    [Fact]
    public void A_click_on_the_result_or_on_a_card_of_the_fight_reads_on()
    {
        Begin(3);
        var fight = Views.FightPhaseWindowController;
        FollowUntil(() => Asked is TutorialDialogEAD && fight.CombatSummaryView.IsVisible);

        // Both targets are looked up before the first click, and each click must move on by
        // itself, so two dialogs in a row have to be answerable while the window shows.
        foreach (var target in (SceneObject[])[fight.CombatSummaryView.Object, fight.RightFightLabel.CardView!.Object])
        {
            var step = Tutorial.CurrentStepId;
            var point = SceneQuery.PointOf(target);
            ScriptedInput.Drag(point, point, frames: 2);
            Rest();
            Assert.NotEqual(step, Tutorial.CurrentStepId);
        }
    }

    /// <summary>
    /// The play input touches the card itself, so this shows that the last dialog takes a click on
    /// a card, too. The lookup throws if the card is not in the row of the hand.
    /// </summary>
    [Fact]
    public void A_click_on_the_card_that_Merlin_speaks_of_last_reads_on_like_a_click_anywhere()
    {
        Begin(4);
        FollowUntil(() => Asked is TutorialDialogEAD { MessageKey: "LKey_Tutorial Dialogue Farewell" });
        Inputs[$"play {TutorialCast.Excalibur}"]();
        Rest();
        Assert.False(Model.IsTutorialMode);
    }

    /// <summary>
    /// Both loops run until the tutorial ends, not just to the end of chapter 2, so the later
    /// chapters are covered as well. The first walk clicks and stores the snapshots; the second
    /// drags and compares.
    /// </summary>
    [Fact]
    public void Cards_can_be_dragged_in_place_of_clicked()
    {
        Dictionary<int, string[]> seen = [];
        for (Begin(2); Model.IsTutorialMode; Follow())
            seen[Tutorial.CurrentStepId] = Describe();

        // Dragged alters only the card plays, so buttons, spaces and dialogs are answered as
        // before. A step that the first walk did not meet throws at the lookup.
        for (Begin(2); Model.IsTutorialMode; Follow(RightInputs.Select(Dragged)))
            AssertSame(seen[Tutorial.CurrentStepId], StepName);
    }

    /// <summary>
    /// The step that allows mistakes is answered rightly and then undone. The snapshot holds the
    /// places of the fighters, so a figure left on its new space, or put back wrongly, shows up.
    /// </summary>
    [Fact]
    public void Going_back_after_Merlins_move_leaves_the_king_where_he_is()
    {
        Begin(2);
        FollowUntil(() => Asked is TutorialMoveEAD { allowMistakes: true });
        var (move, asking) = (Asked, Describe());
        Follow();
        Tutorial.UndoInGameplay();
        Rest();
        // Only the kind of request is compared here; the step's id is part of the snapshot.
        Assert.Same(move.GetType(), Asked.GetType());
        AssertSame(asking, "Merlin's move, the second time");
    }

    /// <summary>
    /// Walks astray twice from the same step and returns in two ways: first with Back, which begins
    /// the move again, then by undoing in the tutorial. After each, nothing may remain of the free
    /// steps.
    /// </summary>
    [Fact]
    public void Merlin_helps_a_player_who_walks_astray_and_leaves_no_trace_on_the_board()
    {
        Begin(2);
        FollowUntil(() => Asked is TutorialMoveEAD { allowMistakes: true });
        var (move, asking) = ((TutorialMoveEAD)Asked, Describe());
        WalkAstray(move);
        Assert.Contains(Words("LKey_Tutorial Dialogue 073_Help"), SceneQuery.TextsOnScreen());
        Assert.Equal(LanguageManager.GetLocalized("LKey_Undo Your Move"), Views.UpperTooltipsController.ShownText);
        // Off the path even the expected space does not finish the step: the same request must
        // still be there afterwards.
        Inputs[RightInputs[0]]();
        Rest();
        Assert.Same(move, Asked);

        Back();
        AssertSame(asking, "the move begun again");

        // Going back to the dialog before it takes the free steps back too.
        WalkAstray(move);
        Tutorial.UndoInGameplay();
        Rest();
        Assert.Equal(move.startPosition, SpaceOf(move.fighterID));
        // Answers the steps again until the fighter has left its start, so the board can be
        // checked after the right move.
        FollowUntil(() => SpaceOf(move.fighterID) != move.startPosition);
        // Asks the fields of the board instead of the fighter's own list of places. A field that
        // still held the fighter from a free step would appear as a second entry and break the
        // equality.
        Assert.Equal([move.expectedPosition],
            Model.Board.Fields.Where(field => field.fighterId == move.fighterID).Select(field => field.Id));
    }

    /// <summary>
    /// Follows the tutorial to its end and checks that play goes on in a normal turn, that the game
    /// survives being written and read, and that leaving through the menu leaves no local save.
    /// </summary>
    [Fact]
    public void The_game_after_the_tutorial_is_an_ordinary_one_that_takes_no_saved_game_away()
    {
        Begin(4);
        FollowUntil(() => !Model.IsTutorialMode);
        Assert.IsType<StartActionState>(Controller.currentState);
        Assert.False(BackButton.CustomInteractable);
        Assert.Equal("Player", GameplayHelper.Instance!.GetShownName(Model.Players[0]));
        // The run begins directly at chapter 4, so finishing it must mark that chapter alone and
        // not the one before.
        Assert.Equal(TutorialChapterProgress.Complete, TutorialProgress.GetChapterProgress(0, 4));
        Assert.Equal(TutorialChapterProgress.Uncomplete, TutorialProgress.GetChapterProgress(0, 3));

        Click(Buttons.ManeuverButton.Object);
        Assert.IsType<MovementState>(Controller.currentState);
        var saves = SavedGamesManager_core.Instance;
        // The copy goes through the save text and must be initialized before it is compared.
        // Random players then finish it, which shows that the loaded game is playable and not
        // merely equal in text.
        var copy = (GameModel)saves.GetGameModelFromString(saves.GetStringFromGameModel(Model))!;
        copy.InitializeAfterLoadFromSave();
        Assert.Equal(StateText.Of(Model), StateText.Of(copy));
        new GameRun(copy, [new RandomPlayer(1), new RandomPlayer(2)]).PlayToEnd();

        ScriptedInput.Key(Key.Escape);
        MenuWay.Press("Exit to main menu");
        MenuWay.Press("Buttons/Confirm");
        Until(() => Scenes.Current == MenuScene.Name);
        Assert.False(saves.IsAnyLocalGameSaved);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    public void An_impatient_player_who_clicks_and_goes_back_while_things_move_still_gets_through(int seed)
    {
        // Seeds 1 to 4 give chapters 1 to 4, and a seed of 5 would give chapter 1 again. The seed
        // also fixes all random choices, so a failing run can be repeated.
        var (chance, chapter) = (new Random(seed), (seed - 1) % 4 + 1);
        Dictionary<int, string[]> seen = [];
        for (Begin(chapter); IsIn(chapter); Follow())
            seen[Tutorial.CurrentStepId] = Describe();

        Begin(chapter);
        // Undoing can throw the player back as far as he gets on, so the rounds are limited to 50;
        // the rest of the chapter is followed calmly after the loop.
        for (var round = 0; round < 50 && IsIn(chapter); round++)
        {
            Give(RightInputs.FirstOrDefault());
            // Gives 0 to 5 more inputs, each after 0 to 11 frames, without resting. The mode is
            // checked each time because one of them may end the tutorial.
            for (var i = chance.Next(6); i > 0 && Model.IsTutorialMode; i--)
            {
                EngineHost.Step(chance.Next(12));
                var inputs = Inputs;
                // Of 48 turns about 6 undo, 7 open the deck (a sixth of the other 42) and 35 give
                // a random input.
                if (chance.Next(8) == 0)
                    Tutorial.UndoInGameplay();
                else if (chance.Next(6) == 0)
                    OpenDeck();
                else
                    inputs.Values.ElementAt(chance.Next(inputs.Count))();
            }

            Rest();
            // An open deck would differ from the stored snapshot in its hero window line, so it is
            // closed first.
            if (Views.InfoAboutHeroWindow.State == ViewState.OPENED)
            {
                ScriptedInput.Key(Key.Escape);
                Rest();
            }

            // These two may be half done.
            if (Asked is TutorialMoveEAD { allowMistakes: true } or TutorialBoostManeuverEAD)
                BeginAgainAndFollow(Tutorial.CurrentStepId);
            else if (seen.TryGetValue(Tutorial.CurrentStepId, out var expected))
                AssertSame(expected, StepName);
        }

        // The condition is tested first, so nothing is followed if the chapter was already left in
        // the rounds.
        FollowUntil(() => !IsIn(chapter));

        // Undoes once and follows until the given step is among the done actions. A half finished
        // step has no stored snapshot to match, so it is played anew from before its beginning
        // instead of compared.
        static void BeginAgainAndFollow(int step)
        {
            Tutorial.UndoInGameplay();
            Rest();
            FollowUntil(() => Model.Timeline.DoneActions.Any(done => done.Id == step));
        }
    }

    /// <summary>
    /// Puts a made up chapter in the middle of a fight, runs through its steps, undoes them, and
    /// runs them again. Afterwards the interrupted step must be the current one.
    /// </summary>
    [Fact]
    public void Steps_that_no_chapter_needs_yet_are_shown_and_taken_back()
    {
        Begin(3);
        FollowUntil(() => Model.CurrentFightInfo is not null && Asked is TutorialDialogEAD);
        var window = Views.FightPhaseWindowController;
        // The player answers only the dialog at the start and the undo button at the end. The
        // steps between run by themselves, so a single Follow passes through all of them and a
        // single undo takes them back.
        Tutorial.tutorialChapters =
        [
            new(0, 9,
            [
                new ScriptableTutorialCharacterDialog(GuideIds.MerlinInFight, "LKey_Tutorial Dialogue Welcome", false),
                new ScriptableTutorialStartFightSequence(),
                new ScriptableTutorialCacheCameraPositionAtFight(),
                new ScriptableTutorialSetupCardDescriptionsForFight(),
                new ScriptableTutorialSwitchCardDescriptionState(0, CardDescriptionGraphicsState.Active),
                new ScriptableTutorialSwitchFightPhaseWindow(open: false),
                new ScriptableTutorialMoveCameraToSpacesList(SpaceOf(TutorialCast.Jabberwock)),
                new ScriptableTutorialKillFighter(TutorialCast.Jabberwock),
                new ScriptableTutorialStateTransitionDummyAction(TutorialCast.Opponent),
                new ScriptableTutorialClickGameplayButton(TutorialGameplayButton.UndoButton),
            ]),
        ];
        // Must be read before the new chapter is loaded, since loading changes the current step.
        var interrupted = Tutorial.CurrentStepId;
        Tutorial.LoadNextChapter(0, 9);
        Controller.decideCurrentState();
        Rest();
        var before = Describe();

        Follow();
        Assert.False(Model.GetFighterOfId(TutorialCast.Jabberwock)!.IsAlive);
        Assert.NotEqual(ViewState.OPENED, window.State);
        Tutorial.UndoInGameplay();
        Rest();
        AssertSame(before, "the dialog before them");
        Assert.True(Views.BoardController.GetFighter(TutorialCast.Jabberwock)!.IsModelVisible);

        // The back button only answers its step.
        Follow();
        Follow();
        Assert.Equal(interrupted, Tutorial.CurrentStepId);
    }

    /// <summary>
    /// The game must stay the same object while the question is open, and only confirming replaces
    /// it. Follow leaves the first step beforehand, so being there at the end proves a new
    /// beginning.
    /// </summary>
    [Fact]
    public void Another_language_begins_the_chapter_again()
    {
        Begin(2);
        var (first, game) = (Tutorial.CurrentStepId, Model);
        Follow();
        ConfirmLanguage(Language.German);
        Rest();
        Assert.Same(game, Model);

        ScriptedInput.Click(PopUpWindowWithMessage.Instance.ConfirmButton!.Object);
        Until(() => GameplayHelper.Instance?.GameModel is { } next && next != game);
        Rest();
        Assert.Equal((2, first), (Model.TutorialData!.Chapter, Tutorial.CurrentStepId));
        Assert.Equal(Language.German, GlobalPrefs_core.Instance.Language);
    }

    /// <summary>
    /// No deck may be lit at any step before the request, exactly the requested one during it, and
    /// none once it is clicked. LitDecks reads the icons anew at each call and takes a resting
    /// alpha of 1 as lit.
    /// </summary>
    [Fact]
    public void The_decks_beside_the_menu_are_lit_only_while_the_tutorial_asks_for_them()
    {
        Begin(1);
        for (; Asked is not TutorialClickHeroInfoEAD; Follow())
            Assert.Empty(LitDecks());
        var hero = ((TutorialClickHeroInfoEAD)Asked).playerCharacterType;
        Assert.Equal([hero], LitDecks());

        Click(Views.UpperMenuPanel.Icons.GetElement(hero)!.Object);
        Assert.IsType<TutorialCloseHeroInfoEAD>(Asked);
        Assert.Empty(LitDecks());

        static List<PlayerCharacterType> LitDecks() => [.. Model.Players.Select(player => player.PlayerCharacterType)
            .Where(hero => Views.UpperMenuPanel.Icons.GetElement(hero)!.Object.Get<FadesOutOfUse>()!.RestingAlpha == 1)];
    }

    /// <summary>
    /// Puts a different game into save slot 0 and reloads the scene. Being in chapter 2 afterwards
    /// shows that the saved game was not picked up, and Follow that the lesson can be played on.
    /// </summary>
    [Fact]
    public void A_tutorial_that_is_loaded_again_is_not_the_saved_game()
    {
        Begin(2);
        _ = SavedGamesManager_core.Instance.SaveLocalGameModelOnSlot(
            new GameMoment(GameScenes.ReadSetUp("Sinbad,Alice,Soho,1"), []).PlayUpTo(0).Game, 0);
        // The save was made from another game, so the tutorial's model is set as current before
        // the reload.
        Model.SetThisInstanceAsCurrent();
        var before = Controller;

        SceneLoader_core.Instance.ReloadGameplayScene(multiplayerGame: false, hardReload: true);
        Until(() => GameplayHelper.Instance?.Controller is { } next && next != before);
        Rest();

        Assert.True(IsIn(2));
        Follow();
    }

    /// <summary>
    /// The mode is tested first, so the tutorial data is not touched once the tutorial has ended.
    /// </summary>
    private static bool IsIn(int chapter) => Model.IsTutorialMode && Model.TutorialData!.Chapter == chapter;

    private static bool Waits(int step) => Tutorial.GetTutorialData(step)!.executionType != TutorialElementExecutionType.Automatic;

    /// <summary>A dialog takes a click anywhere, also on a card, and a free move any space.</summary>
    private static bool IsTaken(string input) => RightInputs.Take(1).Any(right => input == right || input == Dragged(right)) || Asked switch
    {
        TutorialDialogEAD => Hand.IsCardDetailsVisable || input.StartsWith("space", StringComparison.Ordinal)
            || input.StartsWith("play", StringComparison.Ordinal),
        TutorialMoveEAD { allowMistakes: true } => input.StartsWith("space", StringComparison.Ordinal),
        TutorialCloseHeroInfoEAD => true,
        TutorialSelectCardForDefenceEAD defence => defence.allowedCards.Any(card => input == $"play {card}"),
        _ => false,
    };

    /// <summary>
    /// "play X" becomes "drag X"; a name without "play " comes back unchanged.
    /// </summary>
    private static string Dragged(string input) => input.Replace("play ", "drag ", StringComparison.Ordinal);

    /// <summary>
    /// Takes the first 16 characters of the localized text; a shorter text would throw.
    /// </summary>
    private static string Words(string key) => LanguageManager.GetLocalized(key)[..16];

    /// <summary>
    /// Clicks available wrong spaces until the back button can be used, which is the sign that the
    /// player has strayed. Needs the step's opening dialog on the screen.
    /// </summary>
    private static void WalkAstray(TutorialMoveEAD move)
    {
        Assert.Contains(Words("LKey_Tutorial Dialogue 073"), SceneQuery.TextsOnScreen());
        foreach (var space in Views.BoardController.SpaceControllers.Where(space => space.SpaceID != move.expectedPosition).Reverse())
        {
            // Availability is read when the loop reaches a space, so it reflects the steps already
            // taken. Once the back button works, the remaining spaces are skipped.
            if (!space.IsAvailableToMove || BackButton.CustomInteractable)
                continue;
            Inputs[$"space {space.SpaceID}"]();
            Rest();
        }

        Assert.True(BackButton.CustomInteractable);
    }

    private static void AssertSame(string[] expected, string where)
    {
        var now = Describe();
        // The order of the lines counts in the comparison, but Except works on sets: if lines only
        // changed places or were doubled, the test fails with both lists in the message empty.
        Assert.True(expected.SequenceEqual(now),
            $"At {where}\nmissing: {string.Join("\n  ", expected.Except(now))}\nunexpected: {string.Join("\n  ", now.Except(expected))}");
    }

    /// <summary>The game, and what the screen shows of it.</summary>
    private static string[] Describe()
    {
        var fight = Views.FightPhaseWindowController;
        List<Graphic> pictures = [];
        Objects.FindAll(pictures);
        // One fact per line, so that AssertSame can print just those that differ. Spaces are
        // listed only above the normal state, and banners and summary only while the fight window
        // is not closed, with a face-down card as "hidden". The summary line turns true if the
        // result shows while the winner is still -1. The pictures of the guides are sorted, so the
        // order in which they were found does not matter.
        return
        [
            $"step {Tutorial.CurrentStepId}, turn of {Model.TurnOwnerPlayerId}",
            $"differs from the game: {new ScreenCheck(Model, Views, Person).FindDifference()}",
            .. Model.Players.SelectMany(player => player.GetAllFighters())
                .Select(fighter => $"{fighter.fighterID} has {fighter.HitPointsLeft} on {string.Join(' ', fighter.PlacesOnBoard)}"),
            .. Views.BoardController.SpaceControllers.Where(space => space.State > SpaceState.NORMAL)
                .Select(space => $"space {space.SpaceID} is {space.State}"),
            .. Hand.CardsScroll!.CardsViews.Select(slot =>
                $"{slot.CardView.CardID} is {slot.CardView.CardViewSelection.CurrentAvailableState}"),
            $"played {Hand.PlayedCard?.CardView.CardID}, details {Hand.IsCardDetailsVisable}",
            $"hero window {Views.InfoAboutHeroWindow.State}",
            $"confirm {Buttons.ConfirmIcon} {Buttons.ConfirmButton.CustomInteractable}, back {BackButton.CustomInteractable}",
            $"maneuver {Buttons.ManeuverButton.IsOn}, skip {Buttons.SkipButton.IsOn}",
            $"fight {fight.State}, strip {Tutorial.FightStrip.IsOpen}, panels {Views.HeroesPanelController.IsVisible}",
            .. fight.State == ViewState.CLOSED ? [] : (string[])
            [
                $"summary too early {fight.CombatSummaryView.IsVisible && Model.CurrentFightInfo?.WinnerID == -1}",
                .. ((FightWindowLabel[])[fight.LeftFightLabel, fight.RightFightLabel])
                    .Select(label => $"banner of {label.PlayerId}: {(label.IsCardFaceUp ? label.CardID : "hidden")}"),
            ],
            .. pictures.Where(picture => SceneQuery.PathOf(picture.Object).StartsWith("Tutorial Guides", StringComparison.Ordinal)
                    && picture.IsOn)
                .Select(picture => $"{SceneQuery.PathOf(picture.Object)} {(picture as Label)?.Text}").Order(),
        ];
    }
}
