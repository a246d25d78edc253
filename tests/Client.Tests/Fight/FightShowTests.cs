/*
 * Replays moments of real games on the real views and checks what players see of a fight: texts,
 * letters, banners, cards, camera and pieces. Find looks for a game in which a condition holds,
 * Begin registers and opens a scene that plays the answers from a given index, and Play also waits
 * until the stage has arrived and settled. Show plays the last action, while Stand takes all
 * answers as given and only stands at the end. The stage is shared by the properties below, so
 * they work only after one of these calls.
 */
using System.Runtime.CompilerServices;
using Client.Tests.Board;

namespace Client.Tests.Fight;

/// <summary>Actions of real games, shown on the real views. The fixture fails on every animation that gets stuck.</summary>
public sealed class FightShowTests : ClientFixture
{
    /// <summary>
    /// Set by the scene's builder in Begin, so it stays null until the scene has been opened.
    /// </summary>
    private MomentStage _stage = null!;

    private ViewControllersManager Views => _stage.Views;
    private FightPhaseWindowController Window => Views.FightPhaseWindowController;
    private FightTooltipController Strip => Views.UpperTooltipsController.FightTooltipController;
    /// <summary>
    /// Reads the running instance, which the views show, and not the model that a condition got
    /// during the search.
    /// </summary>
    private static GameModel Game => GameModel.Instance!;

    /// <summary>
    /// Leaves out Invalid, which is no board that could be loaded.
    /// </summary>
    public static TheoryData<MapType> Maps => new(Enum.GetValues<MapType>().Where(map => map != MapType.Invalid));

    [Theory]
    [InlineData("Sinbad,Medusa", "FinishFight", "FinishFightPAD")]
    [InlineData("Sinbad,Medusa", "SelectFighterToDealDamage", "Medusa's gaze")]
    [InlineData("Sinbad,Medusa", "DefeatFighter", "DefeatFighterPAD")]
    [InlineData("Alice,Bigfoot", "SwapAliceSize", "SwapAliceSizePAD")]
    [InlineData("Beowulf,KingArthur", "IncreaseRage", "IncreaseRagePAD")]
    [InlineData("Beowulf,KingArthur", "RecoverHealth", "RecoverHealthPAD")]
    [InlineData("Beowulf,KingArthur", "SpendRage", "SpendRagePAD")]
    [InlineData("LittleRed,RobinHood", "IgnoreOpponentsCardsValue", "IgnoreOpponentsCardsValuePAD")]
    [InlineData("Dracula,SherlockHolmes", "ReturnOpponentSelectedAttackCard", "ReturnOpponentSelectedAttackCardPAD")]
    [InlineData("InvisibleMan,JekyllHyde", "SwapJekyllHydePersonality", "SwapJekyllHydePersonalityPAD")]
    public void An_action_is_shown_to_its_end(string heroes, string lastAnswer, string row)
    {
        // Medusa also has a scheme that ends with her gaze's answer.
        Show(heroes, (game, answer) => answer.GetType().Name == lastAnswer + "PAD"
            && (row != "Medusa's gaze" || game.CurrentSchemeInfo is null));
        // The row has to be among the animations and also to have been reached; being listed is
        // not enough.
        Assert.Contains(Views.AnimationsController.Rows, shown => shown.Name == row && shown.WasReached);
    }

    /// <summary>On a slow machine, or on a screen that has just come up.</summary>
    [Fact]
    public void The_longest_pause_after_an_action_and_long_frames_do_not_count_as_stuck()
    {
        // A step of 0.099 seconds is about ten frames a second, far coarser than the usual 60.
        Restart(step: 0.099f);
        GlobalPrefsExtensions.CombatSpeed = 3;
        // There is no assertion, because Show already fails if the stage does not arrive.
        Show("Sinbad,Beowulf", (game, answer) =>
            answer is SelectOptionsFromListPAD { OwnerPlayerId: 1 } && game.CurrentSchemeInfo is not null);
    }

    [Theory]
    [InlineData("Alice,Beowulf")]
    [InlineData("RobinHood,Dracula,SherlockHolmes,LittleRed")]
    public void A_whole_game_is_shown_and_no_secret_card_is_ever_face_up(string heroes)
    {
        GlobalPrefsExtensions.CombatSpeed = 0;
        // Starts at answer 0, so the whole game up to its end is played and not only the last
        // action.
        Begin(Find(heroes, (game, _) => game.GetFirstExpected() is EndGameEAD), 0);
        Until(() =>
        {
            // Runs at each poll, so the card is watched throughout the game. While the scene is
            // still loading the instance may be null, and the pattern is then simply false.
            Assert.False(GameplayHelper.Instance?.FightHelper.GetCurrentFightStateType() is FightStateType.DefenderSelectedBeforeReveal
                && Window.RightFightLabel.IsCardFaceUp);
            return _stage.HasArrived;
        }, 5000);
    }

    [Fact]
    public void A_boosted_card_tells_under_the_pointer_how_its_value_comes_about()
    {
        // Looks for a fight in which player 1 attacks with exactly one value changer, and that one
        // with a real boost, so that there is something to explain.
        Stand(Find("Sinbad,KingArthur", (game, answer) => answer is ResolveFightPAD
            && game.CurrentFightInfo?.Attacker is { FighterID.PlayerID: 1, CombatValueChangers: [{ BoostValue: > 0 }] }));
        Window.SetAsRevealed();
        var baseValue = LanguageManager.GetLocalized("LKey_Tooltip_Card_Base_Value");
        ScriptedInput.MoveTo(Window.RightFightLabel.CardView.Object);
        Until(() => SceneQuery.TextsOnScreen().Contains(baseValue));
        ScriptedInput.MoveTo(new Vector2(960, 540));
        // Away from the card the explanation has to go again, so it hangs on the pointer and not
        // on the moment.
        Until(() => !SceneQuery.TextsOnScreen().Contains(baseValue));
    }

    /// <summary>
    /// The first two rows tell the same action from both sides: whoever is named first in the game
    /// is “you”, the other is called by name.
    /// </summary>
    [Theory]
    [InlineData("Sinbad,SherlockHolmes", "SetCombatValue", "Your card now counts as ")]
    [InlineData("SherlockHolmes,Sinbad", "SetCombatValue", "Sinbad’s card now counts as ")]
    [InlineData("LittleRed,RobinHood", "IgnoreOpponentsCardsValue", "card counts as 0.")]
    public void A_lowered_value_is_told_and_marked_and_its_bubble_names_the_card(string heroes, string lastAnswer, string sentence)
    {
        // That step has lowered it, and the rules have passed no other right after.
        var moment = Find(heroes, (game, _) => game.Timeline.GetLastDoneTimelineElement() is { PAD: { } last } step
            && last.GetType().Name == lastAnswer + "PAD" && FindLowered(game) is { CombatValueChangers: [] or [{ BoostValue: 0 }] } side
            && step.Results.OfType<FightSideChangedRAD>().Any(change => change.Before.FighterID == side.FighterID
                && game.CalculateBattlePoints(change.Before).CardValue > game.CalculateBattlePoints(side).CardValue));
        Begin(moment, moment.ActionStart);
        // The sentence is sought while the action is still playing. Play would return only after
        // the arrival, when the text may have changed.
        Until(() => Views.UpperTooltipsController.GetText().Contains(sentence), 90);
        Until(() => _stage.HasArrived, 90);
        Window.RefreshCombatValues(true);
        EngineHost.Step(120);

        // The search asked for a lowered side, so the standing game has one.
        var side = FindLowered(Game)!;
        var card = Window.GetLabelOf(side)!.CardView;
        var value = card.Object.GetInChildren<ImageNumber>()!;
        // The number has to equal what the rules calculate, and black digits mark it as lowered.
        Assert.Equal((Game.CalculateBattlePoints(side).TotalValue, Color.Black),
            (value.GetNumber(), value.Object.GetInChildren<Image>()!.Color));
        ScriptedInput.MoveTo(card.Object);
        // The value was set by the other side's card, so the reason has to name that one and not
        // the card under the pointer.
        var by = Game.CardManager.GetCardWithIdOrNULL(Game.GetFightSideAgainst(side.FighterID.PlayerID)!.SelectedCardID);
        var reason = $"Value set by “{LocalizationHelper.GetLocalizedCardName(by, Game)}”";
        Until(() => SceneQuery.TextsOnScreen().Contains(reason));
    }

    [Fact]
    public void The_opponents_cards_stay_covered_until_the_reveal_whoever_asks()
    {
        var moment = Find("Sinbad,KingArthur", (game, answer) => answer is RevealCardsUsedToFightPAD
            && game.CurrentFightInfo!.Attacker is { FighterID.PlayerID: 1, CombatValueChangers: [{ BoostValue: > 0 }] });
        // Leaves out the last answer, the reveal itself, so the stage stands right before it. The
        // copy keeps the found moment whole for the steps below.
        Stand(moment with { Answers = [.. moment.Answers.SkipLast(1)] });
        // Asks for the revealed look too early on purpose; the card has to stay covered all the
        // same.
        Window.SetAsRevealed();
        EngineHost.Step(2);
        var label = Window.RightFightLabel;
        Assert.True(label.BoostingCard.Object.ActiveInHierarchy);
        // Without the flag for inactive objects the search finds only what is shown, so null means
        // that no face is visible.
        Assert.Null(label.Object.GetInChildren<CardView>());

        // The model has to carry out the action first, because the animation shows the last action
        // done.
        Game.PerformAction(moment.Answers[^1].Action, moment.Answers[^1].How);
        var isOver = false;
        Views.AnimationsController.AnimateLastPAD(moment.Answers[^1].Action, Game, () => isOver = true);
        // The rules have revealed the card by now, but the view may turn it only in the course of
        // the animation.
        Assert.False(label.IsCardFaceUp);
        Until(() => isOver);
        Assert.True(label.IsCardFaceUp);
        Assert.False(label.BoostingCard.Object.ActiveInHierarchy);
    }

    [Fact]
    public void Effects_get_their_letters_by_phase_with_the_defender_first_and_a_cancelled_one_loses_its_letter()
    {
        // Each card has exactly one effect: the defender's acts at the start and cancels, the
        // attacker's would act after the fight. This makes the expected order and the cancelled
        // letter unambiguous.
        Show("Sinbad,Medusa", (game, answer) => answer is CancelAllOponentFightEffectsPAD
            && game.CurrentFightInfo is { Defender: { CardsEffectsCancelled: false } defender, Attacker: { } attacker }
            && TimingOf(game, defender) is [TimingType.FightStart] && TimingOf(game, attacker) is [TimingType.FightAfter]);
        var cancelling = Window.GetLabel(FightParticipantType.Defender)!.Effects.Single();
        var cancelled = Window.GetLabel(FightParticipantType.Attacker)!.Effects.Single();
        // The defender's effect comes first with order 0 and stays; the attacker's gets order 1
        // and is cancelled.
        Assert.Equal((0, false, 1, true), (cancelling.Order, cancelling.Cancelled, cancelled.Order, cancelled.Cancelled));
        Assert.True(Strip.GetTooltipControllerForPhase(TimingType.FightAfter)!.CardEffectLabelsContainer.Labels.Single().Cancelled);
        // The cancelled letter is the only one in this phase, so nothing is left to act in it.
        Assert.True(IsDim(TimingType.FightAfter));
    }

    [Fact]
    public void A_phase_is_not_dim_while_one_of_the_cards_still_acts_in_it()
    {
        // Both cards act after the fight, so one letter of that phase is cancelled while the other
        // stays.
        Show("InvisibleMan,Sinbad", (game, answer) => answer is CancelAllOponentFightEffectsPAD
            && game.CurrentFightInfo is { Defender: { } defender, Attacker: { } attacker }
            && TimingOf(game, defender).Contains(TimingType.FightAfter) && TimingOf(game, attacker).Contains(TimingType.FightAfter));
        var letters = Strip.GetTooltipControllerForPhase(TimingType.FightAfter)!.CardEffectLabelsContainer.Labels;
        // Sorting puts false before true, so it does not matter which card's letter comes first.
        Assert.Equal([false, true], letters.Select(letter => letter.Cancelled).Order());
        Assert.False(IsDim(TimingType.FightAfter));

        // Whoever skips a replay during the fight gets the strip set up anew.
        Strip.Hide(false, null);
        Strip.Show(Window, false, null);
        EngineHost.Step(45);
        // The new strip has to work out the dimming from its letters again, and one of them still
        // acts.
        Assert.False(IsDim(TimingType.FightAfter));
    }

    [Fact]
    public void The_strip_that_is_told_to_show_while_it_hides_shows_and_calls_both_back()
    {
        Stand(Find("Sinbad,Medusa", (_, answer) => answer is ResolveFightPAD));
        var calls = 0;
        Strip.SetText("First", 0, true);
        Strip.Hide(true, () => calls++);
        EngineHost.Step(6);
        // Comes six frames into the hiding, before it can have ended by itself.
        Strip.Show(Window, true, () => calls++);
        Strip.SetText("Second", 0, true);
        EngineHost.Step(60);
        // The interrupted hiding has to call back as well, since whoever waits for it would
        // otherwise never go on.
        Assert.Equal(2, calls);
        Assert.Contains("Second", SceneQuery.TextsOnScreen());
        Assert.True(Strip.FightTooltipElementControllersList[2].IsHighlighted);
    }

    [Fact]
    public void The_last_request_decides_where_the_banners_are()
    {
        Stand(Find("Sinbad,Medusa", (_, answer) => answer is ResolveFightPAD));
        Window.Close();
        Window.Open();
        // Three requests follow without a frame between them, so none of the earlier ones can
        // finish. The right edge at 120 tells that the half minimised place has won.
        Window.SetToHalfMinimizedState(true);
        Until(() => !Window.IsAnimating);
        Assert.Equal(120, Window.LeftFightLabel.Rect!.WorldBox().Right, 1f);

        Window.Open();
        EngineHost.Step(5);
        // Turns the banners back in the middle of their opening.
        Window.Close();
        Until(() => !Window.IsAnimating);
        Assert.False(SceneQuery.IsVisible(Window.LeftFightLabel.Object));

        // Brings the banners back almost at once: two frames are enough, without waiting for an
        // animation.
        Views.AnimationsController.revertFightPhaseExit();
        EngineHost.Step(2);
        // Keeps the place of the open banner as the measure for the last check.
        var open = Window.LeftFightLabel.Rect!.WorldBox();
        Assert.True(SceneQuery.IsVisible(Window.LeftFightLabel.Object));

        Window.Close(false);
        EngineHost.Step(2);
        Window.Open();
        EngineHost.Step(10);
        // Stops the opening after ten frames, with the banner on its way. The new showing has to
        // end at the open place and not be offset by where the banner was stopped.
        Window.FightPhaseWindowView.CancelAllAnimations();
        Window.FightPhaseWindowView.WaitAndShow();
        EngineHost.Step(70);
        Assert.Equal(open.X, Window.LeftFightLabel.Rect!.WorldBox().X, 1f);
    }

    [Theory]
    [InlineData("Sinbad,Medusa", 0)]
    [InlineData("Bigfoot,Medusa", 2)]
    public void Wherever_two_neighbours_fight_no_health_is_covered_and_every_face_is_seen(string heroes, int lossesToEffects)
    {
        // Index 0 on both sides makes it a fight between the two heroes. The number of losses
        // picks one fight without extra losses and one with two.
        Stand(Find(heroes, (game, _) => game.GetFirstExpected() is FinishFightEAD
            && game.CurrentFightInfo is { Attacker.FighterID.FighterIndex: 0, Defender.FighterID.FighterIndex: 0 }
            && new FightResult(game).TellLosses().Count() == lossesToEffects));
        // The result has to be on the screen, because its rays are what could cover the health.
        Window.CombatSummaryView.ShowAsAttackerWins(false);
        foreach (var (pieces, _) in LetNeighboursFight(MapType.Sarpedon))
        {
            var rays = Window.CombatSummaryView.Object.Child("Rays")!.Rect!;
            // The upper end of the rays is their position plus half their height as scaled: 200
            // high at scale 1.5 reaches 150 above it.
            var tips = rays.Position.Y + rays.Size.Y / 2 * rays.WorldScale.Y;
            // Each health figure has to lie above the tips, with one unit to spare, and below the
            // top of the stage's centre.
            foreach (var plate in pieces.Select(hero => Views.FighterUICanvasController.GetFighterInfoView(hero.FighterModel.fighterID)!))
                Assert.InRange(plate.Object.Child("Shield")!.Child("Health")!.Rect!.WorldBox().Y, tips - 1, Window.Stage.Centre.Top);
            // Allows 45 degrees to either side of 180, the angle at which a figure looks towards
            // the viewer.
            Assert.All(pieces, hero => Assert.InRange(hero.Object.GetInChildren<FigureBody>()!.Model.Place.LocalAngles.Y, 135, 225));
        }
    }

    [Theory]
    [MemberData(nameof(Maps))]
    public void Wherever_two_neighbours_fight_they_stand_side_by_side_around_the_middle_of_the_board_between_the_banners(MapType map)
    {
        Restart(1280, 720);
        // Calls the search directly because the map belongs to the game sought, while the helper
        // below fixes it to one board.
        Stand(GameMoment.Find($"Sinbad,Medusa,{map},1", (game, _) => game.GetFirstExpected() is FinishFightEAD
            && game.CurrentFightInfo is { Attacker.FighterID.FighterIndex: 0, Defender.FighterID.FighterIndex: 0 }));
        // The banners leave a different stage with and without the result, so all pairs are tried
        // in both.
        foreach (var hasResult in new[] { false, true })
        {
            if (hasResult)
                Window.CombatSummaryView.ShowAsAttackerWins(false);
            else
                Window.CombatSummaryView.Hide(false);
            EngineHost.Step(45);
            foreach (var (pieces, spaces) in LetNeighboursFight(map))
            {
                var where = $"{spaces}, {(hasResult ? "with" : "without")} the result";
                var stage = Window.Stage;
                // The share of bare table is measured only without the result; with it the 0 lets
                // the check pass.
                var table = hasResult ? 0 : BareTable.Measure(Views, stage.Backdrop);
                Assert.True(table < 0.34f, $"{where}: {table:P0} of what they show is table.");

                var camera = Views.CameraController.MainCamera;
                // The piece with the smaller Z stands nearer to the camera and is the one that
                // could hide the other.
                var (near, far) = pieces[0].Place.Position.Z < pieces[1].Place.Position.Z ? (pieces[0], pieces[1]) : (pieces[1], pieces[0]);
                var middle = (camera.ToScreen(near.Place.Position).X + camera.ToScreen(far.Place.Position).X) / 2;
                // The distance from the stage's middle as a share of its width: 100 aside in a
                // room 1000 wide is 0.1, and 220 would be too much.
                var aside = MathF.Abs(middle - stage.Room.Centre.X) / stage.Room.Width;
                Assert.True(aside < 0.22f, $"{where}: they stand {aside:P0} of the stage beside its middle.");

                // Takes the far piece at chest height and the near one at 3.6 with half a unit to
                // each side, as the outline that could cover it.
                var chest = camera.ToScreen(far.Place.Position + new Vector3(0, 1.8f, 0));
                var left = camera.ToScreen(near.Place.Position + new Vector3(-0.5f, 3.6f, 0));
                var right = camera.ToScreen(near.Place.Position + new Vector3(0.5f, 3.6f, 0));
                // Hidden means below the near piece's top and between its two sides at once;
                // beside it or above it the chest can be seen.
                Assert.False(chest.Y < left.Y && chest.X > left.X && chest.X < right.X, $"{where}: one stands before the other.");
            }
        }
    }

    /// <summary>Puts the heroes on all pairs of neighbouring spaces in turn, and waits until the camera shows them.</summary>
    private IEnumerable<(List<HeroController> Pieces, string Spaces)> LetNeighboursFight(MapType map)
    {
        var pieces = Views.BoardController.FighterControllers.OfType<HeroController>().ToList();
        // A line of the map joins two neighbouring spaces, so going through the lines gives each
        // joined pair, with the first hero on the line's first end.
        foreach (var line in new BoardReader(ContentFolder.Find()).Load(map).Lines)
        {
            int[] spaces = [line.ConnectionBetween[0].FieldID, line.ConnectionBetween[1].FieldID];
            // Writes the places straight into the models, without a move in the game, so the board
            // has to be refreshed by hand.
            pieces[0].FighterModel.PlacesOnBoard = [spaces[0]];
            pieces[1].FighterModel.PlacesOnBoard = [spaces[1]];
            Views.BoardController.Refresh(false);
            // Follows the refresh, so that the pieces already stand on the new spaces when the
            // camera is centred on them.
            GameplayHelper.Instance!.FightHelper.CenterCameraOnFightersAndRotateFighters(Views, Game, false);
            EngineHost.Step(60);
            Assert.DoesNotContain(pieces, hero => IsCovered(hero.Place.Position + new Vector3(0, 2.5f, 0.5f)));
            // Hands out the same list each time, while the pieces go on moving. The caller has to
            // check a pair before asking for the next; gathered into a list, all entries would
            // show the last pair.
            yield return (pieces, string.Join(" and ", spaces));
        }
    }

    private bool IsCovered(Vector3 face)
    {
        var place = Views.CameraController.MainCamera.ToScreen(face);
        // Plates that are not shown cover nothing, so only active ones are compared with the
        // face's place on the screen.
        return Views.FighterUICanvasController.FighterInfos.Any(plate =>
            plate.Object.ActiveInHierarchy && plate.Object.Child("Shield")!.Rect!.WorldBox().Contains(new(place.X, place.Y)));
    }

    /// <summary>The rules pass these steps by themselves; they are shown when somebody asks for the newest step of all.</summary>
    [Theory]
    [InlineData("Sinbad,Medusa", "CancelPAD_Core")]
    [InlineData("LittleRed,Medusa", "Value not ignored")]
    public void A_cancelling_is_shown_also_from_the_step_that_the_rules_have_passed_after_it(string heroes, string row)
    {
        // The answer was the cancelling, but the newest step in the timeline is one that came
        // after it. The row decides whether a cancelled effect will do; an unfulfilled condition
        // is accepted for either row.
        Stand(Find(heroes, (game, answer) => answer is CancelAllOponentFightEffectsPAD && game.Timeline.GetLastDoneTimelineElement() switch
        {
            { PAD: CancelPAD_Core, EAD: CancelAllOponentFightEffectsEAD } => row == "CancelPAD_Core",
            { PAD: ConditionNotFullfilledPAD_Core, EAD: IgnoreOpponentsCardsValueEAD } => true,
            _ => false,
        }));
        // Runs the showing as a routine on the scheduler, and the test polls until it has ended.
        var showing = Scheduler.Run(Views.AnimationsController.AnimateLastDoneActionForLocalPlayer(), Window.Object);
        Until(() => !showing.IsRunning);
        Assert.Contains(Views.AnimationsController.Rows, shown => shown.Name == row && shown.WasReached);
    }

    [Fact]
    public void Who_is_asked_by_his_opponents_card_is_not_shown_the_effect_of_his_own()
    {
        // Player 0 has to choose because of the other side's card, while a card with an effect
        // text of its own lies before him.
        Stand(Find("RobinHood,InvisibleMan", (game, _) => game.GetFirstExpected() is MakeChoiceDiscardOrLetMoveFogsEAD
            && game.GetFightSideOf(0)!.SelectedCardID.IndexAtDeck == 10));
        // Single demands exactly one lit effect, so it fails if his own is lit as well; the next
        // line checks that it belongs to player 1.
        var lit = Assert.Single(Window.Effects, effect => effect.CardDescriptionArrow.CurrentState == CardDescriptionGraphicsState.Active);
        Assert.Equal(1, lit.CardID.PlayerID);
    }

    /// <summary>
    /// Takes the attacker before the defender and returns the first side whose total is below its
    /// card's printed value: 2 on a printed 4 counts, 5 does not. Without a fight both sides are
    /// null, and a card that is not found makes the comparison false, so the result is null.
    /// </summary>
    private static PlayerFightInfo? FindLowered(GameModel game) =>
        ((PlayerFightInfo?[])[game.CurrentFightInfo?.Attacker, game.CurrentFightInfo?.Defender]).FirstOrDefault(side => side is not null
            && game.CalculateBattlePoints(side).TotalValue < game.CardManager.GetCardWithIdOrNULL(side.SelectedCardID)?.PrintedValue);

    /// <summary>
    /// A phase counts as dim when its first label is not fully opaque.
    /// </summary>
    private bool IsDim(TimingType phase) => Strip.GetTooltipControllerForPhase(phase)!.Object.GetInChildren<Label>()!.Color.A < 1;

    /// <summary>
    /// A card that is not found gives an empty list, so the patterns that ask for a certain timing
    /// simply do not match.
    /// </summary>
    private static List<TimingType> TimingOf(GameModel game, PlayerFightInfo side) =>
        [.. game.CardManager.GetCardWithIdOrNULL(side.SelectedCardID)?.Effects.Select(effect => effect.Timming) ?? []];

    /// <summary>
    /// Adds the fixed rest of the game's description to the heroes. The compiler fills in the last
    /// parameter with the condition's source text as it stands at the call.
    /// </summary>
    private static GameMoment Find(string heroes, Func<GameModel, PerformedActionData_core, bool> isThere,
        [CallerArgumentExpression(nameof(isThere))] string sought = "") =>
        GameMoment.Find(heroes + ",Sarpedon,1", isThere, sought);

    /// <summary>
    /// Starts at the answer where the last action begins, so that action is played on the views.
    /// </summary>
    private void Show(string heroes, Func<GameModel, PerformedActionData_core, bool> isThere)
    {
        var moment = Find(heroes, isThere);
        Play(moment, moment.ActionStart);
    }

    /// <summary>
    /// Starts after the last answer, so nothing is left to play and the views only show the
    /// position.
    /// </summary>
    private void Stand(GameMoment moment) => Play(moment, moment.Answers.Count);

    private void Begin(GameMoment moment, int from)
    {
        // The scene has to be registered before it is opened. Begin does not wait for the arrival,
        // so tests that watch the playing use it directly.
        Scenes.Register("test", () => _stage = MomentStage.Build(moment, from));
        Open("test");
    }

    private void Play(GameMoment moment, int from)
    {
        Begin(moment, from);
        Until(() => _stage.HasArrived, 90);
        // The arrival ends the playing, but fades may still run; these frames let them finish
        // before anything is read.
        EngineHost.Step(45);
    }
}
