namespace Client.Tests.Game;

public sealed class HurriedClickTests : GameTest
{
    private static IEnumerable<PerformedActionData_core?> OwnAnswers =>
        Model.Timeline.DoneActions.Where(step => step.WasDoneManually && step.EAD.OwnerPlayerId == Person).Select(step => step.PAD);

    [Theory, InlineData(0), InlineData(1)]
    public void A_double_click_on_Skip_does_not_start_a_maneuver(int tremble)
    {
        StartAt("Medusa,Sinbad,Sarpedon,1", game =>
            Asks<SelectFighterToDealDamageEAD>(game) && game.CurrentFightInfo is null && game.CurrentSchemeInfo is null);
        var before = OwnAnswers.Count();

        ScriptedInput.Click(Buttons.SkipButton.Object);
        Until(() => SceneQuery.At(Input.Mouse)?.IsWithin(Buttons.ManeuverButton.Object) == true);
        ScriptedInput.MoveTo(Input.Mouse + new Vector2(tremble, 0));
        EngineHost.Step(4);
        ScriptedInput.Click();
        Settle();
        Assert.Equal(typeof(SkipPAD_Core), Assert.Single(OwnAnswers.Skip(before))?.GetType());

        ScriptedInput.Click();
        Settle();
        Assert.IsType<StartManeuverPAD>(OwnAnswers.Last());
    }

    [Fact]
    public void A_card_that_is_clicked_while_the_deck_is_exhausted_boosts_the_maneuver()
    {
        StartAt("Sinbad,Medusa,Sarpedon,1", game => Asks<StartManeuverEAD>(game) && game.Players[Person] is
        {
            Deck.CardsOnDrawPile.Count: 0, cardInHand.Count: > 1
        } player && player.Heroes[0].HitPointsLeft > 4);
        var card = Model.Players[Person].cardInHand[0];
        ScriptedInput.Click(Buttons.ManeuverButton.Object);
        Until(() => SceneQuery.TextsOnScreen().Contains("Exhausted"));
        EngineHost.Step(30);

        PressCard(card);
        EngineHost.Step(30);
        Assert.DoesNotContain("can’t be played now", SceneQuery.TextsOnScreen());
        Settle();
        Assert.Equal(card, Hand.PlayedCard?.CardView.CardID);
        Assert.IsType<ConfirmCardToBoostManeuverState>(Controller.currentState);
    }
}
