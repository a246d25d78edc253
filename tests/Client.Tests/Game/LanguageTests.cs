using System.Text.RegularExpressions;
using Workbench;

namespace Client.Tests.Game;

public sealed class LanguageTests : GameTest
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_running_game_goes_on_in_another_language_with_its_unconfirmed_steps(bool duringReplay)
    {
        var state = Continue("Alice,Medusa,Sarpedon,1",
            game => game.Timeline.DoneActions.Count > 100 && Asks<SelectCardToBoostManeuverEAD>(game));
        if (!duringReplay)
        {
            Confirm();
            ClickCard(Model.Players[Person].cardInHand[0]);
            Confirm();
            state = StateText.Of(Model);
        }

        Assert.Equal(duringReplay, Controller.ProceedingReplay);
        ChangeLanguage(Language.Russian);
        Assert.Equal(duringReplay, Controller.ProceedingReplay);
        Settle();

        Assert.Equal(state, StateText.Of(Model));
        Assert.Null(new ScreenCheck(Model, Views, Person).FindDifference());
        Assert.Contains("Алиса", SceneQuery.TextsOnScreen());
        Assert.DoesNotMatch("[A-Za-z]", Regex.Replace(SceneQuery.TextsOnScreen(), "<[^>]*>|Alice", "")); // Alice is the player's name
    }

    /// <summary>What the rules have passed by themselves is answered by nobody, so the computer can't begin there again.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void On_a_new_screen_the_computer_plays_on_after_a_step_that_the_rules_have_passed(bool isNewLanguage)
    {
        const string Game = "Sinbad,Beowulf,Sarpedon,1";
        if (isNewLanguage)
        {
            Watch(GameMoment.Find(Game, (game, _) => IsThere(game)));
            Until(() => IsPassedAfterFinalStep(Model), 60);
            ChangeLanguage(Language.Russian);
        }
        else
        {
            Continue(Game, IsThere);
        }

        Settle();
        Assert.True(Controller.IsWaitingForPlayer);

        static bool IsThere(GameModel game) =>
            game.CurrentSchemeInfo?.PlayerID == 1 && game.GetFirstExpectedOwnerId() == 1 && IsPassedAfterFinalStep(game);

        static bool IsPassedAfterFinalStep(GameModel game) =>
            game.Timeline.DoneActions is [.., var final, { PAD: ConditionNotFullfilledPAD_Core }]
            && game.CanActionBeUndo(final) != ActionStatus_core.Ok;
    }

    [Fact]
    public void A_fight_that_the_player_has_put_away_stays_away()
    {
        StartAt("Sinbad,Medusa,Sarpedon,1", game => game.GetFirstExpected() is FinishFightEAD { OwnerPlayerId: not Person });
        ScriptedInput.Click(Buttons.ConfirmButton.Object);
        Until(() => Model.CurrentFightInfo is null);

        ChangeLanguage(Language.Russian);

        Assert.Null(Model.CurrentFightInfo);
    }

    /// <summary>Here the fight's window isn't part of the question.</summary>
    [Theory]
    [InlineData("SherlockHolmes,Dracula,Marmoreal,1", typeof(FinishMarkOpponentHandAsSeenEAD))]
    [InlineData("RobinHood,Dracula,BaskervilleManor,1", typeof(MoveFighterEAD))]
    [InlineData("InvisibleMan,Medusa,Sarpedon,1", typeof(SelectCardFromHandToPutBackEAD))]
    [InlineData("Dracula,JekyllHyde,Zovevu,1", typeof(SelectCardToDiscardEAD))]
    public void The_letters_of_a_fights_effects_stay_under_its_phases(string game, Type question)
    {
        StartAt(game, model => model.CurrentFightInfo is { WinnerID: >= 0 } && (HasEffect(model, 0) || HasEffect(model, 1))
            && model.GenerateExpectedActionsList(Person).Exists(action => action.GetType() == question));
        var letters = Letters();
        Assert.NotEmpty(letters);

        ChangeLanguage(Language.Russian);
        Settle();

        Assert.Equal(letters, Letters());

        static bool HasEffect(GameModel game, int player) =>
            game.CardManager.GetCardWithIdOrNULL(game.GetFightSideOf(player)!.SelectedCardID)?.Effects.Count > 0;

        static List<string> Letters() => [.. Views.UpperTooltipsController.FightTooltipController.FightTooltipElementControllersList
            .SelectMany(phase => phase.CardEffectLabelsContainer.Labels).Select(label => label.Object.Child("Letter")!)
            .Where(SceneQuery.IsVisible).Select(letter => letter.Get<Label>()!.Text)];
    }

    [Fact]
    public void The_sheet_of_every_hero_has_room_in_every_language()
    {
        Open("menu-hero-choice");
        EngineHost.Step(60);
        var faults = new List<string>();
        foreach (var language in LanguageManager.GetSupportedLangugages())
        {
            GlobalPrefs_core.Instance.Language = language;
            var page = Objects.First<HeroSheet>()!.Object.Parent!;
            Objects.Destroy(Objects.First<HeroSheet>()!.Object);
            var sheet = HeroSheet.Build(page);
            foreach (var hero in EnumsLogic.GetAllPlayerCharacterTypes())
            {
                sheet.SetupHeroViewElement(new(hero));
                faults.AddRange(ScreenAudit.FindFaults().Select(fault => $"{language}: {fault}"));
            }
        }

        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }
}
