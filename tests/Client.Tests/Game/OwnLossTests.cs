namespace Client.Tests.Game;

/// <summary>Sinbad or Dracula has 1 health left, and an empty deck.</summary>
public sealed class OwnLossTests : GameTest
{
    private static HydeSuidiceWarningWindow Question => Views.HydeSuidiceWarningWindow;

    [Theory]
    [InlineData("Cancel")]
    [InlineData("Confirm")]
    public void A_maneuver_that_would_defeat_the_own_hero_asks_first(string answer)
    {
        Open("own loss maneuver");
        Settle();
        Assert.False(Model.Players[Person].Deck.CardsOnDrawPile.Any());
        AssertManeuverWarns("LKey_Exhausted Loss Warning");
        AnswerAfter(() => Click(Buttons.ManeuverButton.Object), answer, "Sinbad", "Not enough cards are left.");
        Assert.Equal(answer == "Confirm" ? typeof(EndGameState) : typeof(StartActionState), Controller.currentState!.GetType());
    }

    [Fact]
    public void A_maneuver_with_an_empty_deck_hurts_and_can_be_taken_back()
    {
        StartAt("Sinbad,Medusa,Sarpedon,1", game => game.GetFirstExpected() is StartActionEAD && game.TurnOwnerPlayerId == Person
            && game.Players[Person].Deck.CardsOnDrawPile.Count == 0 && game.Players[Person].Heroes[0].HitPointsLeft > 2);
        AssertManeuverWarns("LKey_Exhausted Warning");

        var before = StateText.Of(Model);
        Click(Buttons.ManeuverButton.Object);
        Assert.IsType<MovementState>(Controller.currentState);
        Back();
        Assert.Equal(before, StateText.Of(Model));
    }

    [Fact]
    public void Mr_Hydes_maneuver_with_an_empty_deck_names_both_losses()
    {
        StartAt("JekyllHyde,Medusa,Sarpedon,1", game => game.GetFirstExpected() is StartActionEAD && game.TurnOwnerPlayerId == Person
            && game.Players[Person] is { Deck.CardsOnDrawPile.Count: 0, Heroes: [{ HitPointsLeft: > 3 }, ..] } player
            && player.GetFirstComponentOfType<JekyllAndHydeAbilityPlayerComponent>()?.Personality == JekyllAndHydePersonality.Hyde);
        AssertManeuverWarns("LKey_Hyde Maneuver Damage", "LKey_Exhausted Warning");
    }

    [Theory]
    [InlineData("Cancel")]
    [InlineData("Confirm")]
    public void A_bite_that_would_defeat_Dracula_is_neither_proposed_nor_confirmed_unasked(string answer)
    {
        Open("own loss bite");
        Settle();
        Assert.False(SceneQuery.CanClick(Buttons.ConfirmButton.Object) && Buttons.ConfirmButton.CustomInteractable);
        var bitten = ((SelectFighterToDealDamageEAD)Model.GetFirstExpected()!).Fighters[0];
        ClickSpace(Model.GetFighterOfId(bitten)!.PlacesOnBoard[0]);
        AnswerAfter(Confirm, answer);
        Assert.Equal(answer == "Confirm" ? typeof(EndGameState) : typeof(SelectFighterToDealDamageState),
            Controller.currentState!.GetType());
        if (answer == "Cancel")
            AnswerAfter(Confirm, "Confirm");
    }

    [Fact]
    public void Bigfoot_is_not_led_to_a_draw_that_would_defeat_him()
    {
        Open("own loss:BigFootMakeChoiceToDrawCardAtEndOfTheTurn,Bigfoot,Medusa,Yukon,1");
        Settle();
        var options = Views.GetControllerOfType<SelectOptionWindow>()!;
        Assert.Equal([SelectOptionWindow.OptionType.SkipDrawing], options.GetSelectedOptionsList());
        options.SetOptionSelected(0);
        EngineHost.Step(2);
        AnswerAfter(Confirm, "Cancel");
        Assert.Equal([SelectOptionWindow.OptionType.DrawOneCard], options.GetSelectedOptionsList());
        Assert.Equal(ViewState.OPENED, options.State);
        AnswerAfter(Confirm, "Confirm");
        Assert.IsType<EndGameState>(Controller.currentState);
    }

    [Fact]
    public void A_gamepad_stays_in_the_question_and_its_back_button_takes_it_back()
    {
        Open("own loss:SelectOptionsFromList,LittleRed,Medusa,Sarpedon,1");
        Settle();
        var options = Hand.PlayedCard!.CardView.CheckboxContent!;
        var deadly = Enumerable.Range(0, options.Rows.Count)
            .First(option => AnswerCost.Of(Model, Person, new SelectOptionsFromListPAD(Person, [option])).DefeatsHero);
        if (options.GetSelectedCount() == 0)
            ScriptedInput.Click(options.Rows[deadly].Object);
        Press(PadButton.LeftStick);
        Press(PadButton.X);
        Assert.Equal(ViewState.OPENED, Question.State);
        foreach (var button in (PadButton[])[PadButton.Up, PadButton.Down, PadButton.Left, PadButton.Y])
            Press(button);
        Assert.Same(Question, OrvaneInputManager.Instance.CurrentSelectedComponent!.Object.GetInParents<ViewController>());

        Press(PadButton.B);
        Assert.Equal(ViewState.CLOSED, Question.State);
        Assert.Equal([deadly], options.GetSelectedIndices());
        Assert.IsType<SelectOptionsFromListState>(Controller.currentState);

        static void Press(PadButton button)
        {
            ScriptedInput.Pad(button);
            EngineHost.Step(60);
        }
    }

    [Fact]
    public void The_right_stick_does_not_put_aside_what_lies_under_the_question()
    {
        Open("own loss:BigFootMakeChoiceToDrawCardAtEndOfTheTurn,Bigfoot,Medusa,Yukon,1");
        Settle();
        var options = Views.GetControllerOfType<SelectOptionWindow>()!;
        options.SetOptionSelected(0);
        EngineHost.Step(2);
        Confirm();
        foreach (var button in (PadButton[])[PadButton.LeftStick, PadButton.RightStick])
        {
            ScriptedInput.Pad(button);
            EngineHost.Step(60);
        }

        Assert.Equal((ViewState.OPENED, ViewState.OPENED), (Question.State, options.State));
    }

    [Fact]
    public void The_stick_that_goes_to_the_answer_leaves_the_board_alone()
    {
        // His partner plays on without him.
        StartAt("Dracula,Medusa,Alice,Beowulf,Sarpedon,1", game => game.Players[2].Heroes[0].IsAlive
            && Asks<SelectFighterToDealDamageEAD>(game, asked => asked.Fighters.Count > 0
                && AnswerCost.Of(game, Person, new SelectFighterToDealDamagePAD(asked.Fighters[0], Person)).DefeatsHero));
        ScriptedInput.Pad(PadButton.LeftStick);
        var bite = (SelectFighterToDealDamageEAD)Model.GetFirstExpected()!;
        var bitten = bite.Fighters[0];
        var health = Model.GetFighterOfId(bitten)!.HitPointsLeft;
        ClickSpace(Model.GetFighterOfId(bitten)!.PlacesOnBoard[0]);
        ScriptedInput.Pad(PadButton.LeftStick);
        EngineHost.Step(30);
        ScriptedInput.Pad(PadButton.X);
        EngineHost.Step(60);
        Assert.Equal(ViewState.OPENED, Question.State);
        var ring = OrvaneInputManager.Instance.GamepadMapCursorController!;
        var place = ring.GetCursorScreenPosition();
        ScriptedInput.Stick(Side.Left, Vector2.UnitX, 30);
        EngineHost.Step(30);
        Assert.Equal((place, null), (ring.GetCursorScreenPosition(), ring.Hovered));
        ScriptedInput.Pad(PadButton.A);
        Settle();
        Assert.IsType<ConfirmSurrenderOrSpectateState>(Controller.currentState);
        Assert.Equal(health - bite.DealDamage, Model.GetFighterOfId(bitten)!.HitPointsLeft);
    }

    [Fact]
    public void Whoever_went_to_the_loss_and_left_is_asked_from_the_start()
    {
        Open("own loss maneuver");
        Settle();
        foreach (var (key, answer) in (ReadOnlySpan<(Key, string?)>)
            [(Key.M, "Cancel"), (Key.Right, "Cancel"), (Key.Right, "Confirm"), (Key.Escape, null), (Key.M, "Cancel")])
        {
            ScriptedInput.Key(key); // the first arrow shows where the focus is
            EngineHost.Step(60);
            Assert.Equal(answer, OrvaneInputManager.Instance.CurrentSelectedComponent?.Object.Name);
        }

        Assert.Equal(ViewState.OPENED, Question.State);
    }

    private void AssertManeuverWarns(params string[] keys)
    {
        ScriptedInput.MoveTo(SceneQuery.PointOf(Buttons.ManeuverButton.Object.Child("Warning")!));
        EngineHost.Step(60);
        List<Label> labels = [];
        GlobalBubbleTooltip.Instance!.Object.GetAllInChildren(labels);
        Assert.Contains(labels, label => keys.All(key => label.Text.Contains(LanguageManager.GetLocalized(key))));
    }

    private static void AnswerAfter(Action click, string answer, params string[] texts)
    {
        var before = StateText.Of(Model);
        Assert.Equal(ViewState.CLOSED, Question.State);
        click();
        Assert.Equal((ViewState.OPENED, before), (Question.State, StateText.Of(Model)));
        List<Label> labels = [];
        Question.Object.GetAllInChildren(labels);
        Assert.All(texts, text => Assert.Contains(labels, label => label.Text.StartsWith(text, StringComparison.OrdinalIgnoreCase)));
        ScriptedInput.Click(Question.Object.Find("Body/Panel/" + answer)!);
        Settle();
        Assert.Equal(ViewState.CLOSED, Question.State);
        Assert.Equal(answer == "Cancel", before == StateText.Of(Model));
    }
}
