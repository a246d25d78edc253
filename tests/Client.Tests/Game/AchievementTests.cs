namespace Client.Tests.Game;

public sealed class AchievementTests : GameTest
{
    private static AchievementController_core Achievements => PlayerStatisticsAndAchievementsManager.Instance.AchievementsController;

    [Fact]
    public void A_card_counts_when_it_is_final_and_not_when_it_was_taken_back()
    {
        StartAt("Sinbad,Medusa,Sarpedon,1", game => Asks<SelectCardToBoostManeuverEAD>(game) && Asks<SelectFighterToStartMoveEAD>(game)
            && game.Timeline.ExpectedActions.Count(step => step.EAD is StartActionEAD) == 1);
        var boost = Achievements.AchievementsList[(int)AchievementId.BoostManeuver];
        var card = Model.Players[Person].cardInHand[0];

        ClickCard(card);
        Confirm();
        Back();
        ClickCard(card);
        Confirm();
        Confirm();
        Assert.False(boost.IsUnlocked);
        Assert.Equal(0, StatsHelper.GetNumberOfCardsPlayed());

        Click(Buttons.ManeuverButton.Object);
        Assert.True(boost.IsUnlocked);
        Assert.Equal(1, StatsHelper.GetNumberOfCardsPlayed());
    }

    [Fact]
    public void A_game_is_counted_once_however_often_its_end_is_seen()
    {
        StartAt("Beowulf,Medusa,Soho,1", game => game.GetFirstExpected() is ConfirmEndGameEAD { LooserTeam: 1 });
        Assert.IsType<EndGameState>(Controller.currentState);

        SavedGamesManager_core.Instance.GetLastLocalSavedGameModel()!.SetThisInstanceAsCurrent();
        Open(GameplayScene.Name);
        Settle();

        Assert.True(Achievements.AchievementsList[(int)AchievementId.Win].IsUnlocked);
        Assert.Equal(1, StatsHelper.GetTotalNumberOfBattlesPlayedOfType(StatsHelper.BattleType.Local));
        Assert.Equal(1, StatsHelper.GetNumberOfWonOrLostGamesWithHero(PlayerCharacterType.BeowulfPlayer, StatsHelper.BattleResultType.Won));
        Assert.Equal(PlayerCharacterType.BeowulfPlayer, StatsHelper.GetMostPlayedCharacter());
        Assert.Equal((MapType.Soho, 1), (StatsHelper.GetMostPlayedMap(out var games), games));
    }

    [Fact]
    public void Every_hero_and_every_board_has_statistics_of_its_own_name()
    {
        foreach (var map in TypedNames.Maps)
            Check(StatsHelper.GetBattlesAtMapStatIDByMapType(map), $"GAMES_AT_MAP_{map}");
        foreach (var result in new[] { StatsHelper.BattleResultType.Won, StatsHelper.BattleResultType.Lost })
        {
            foreach (var hero in EnumsLogic.GetAllPlayerCharacterTypes())
                Check(StatsHelper.GetStatIDForCertainHero(hero, result), $"{result}_AS_{hero}".Replace("Player", ""));
            foreach (var type in new[] { StatsHelper.BattleType.Online, StatsHelper.BattleType.Local })
                Check(StatsHelper.GetStatIDForBattlesSummary(type, result), $"{result}_{type}_GAMES");
        }

        static void Check(int id, string name) => Assert.Equal($"S{id:00}{name}".Replace("_", "").ToUpperInvariant(),
            PlayerStatisticsAndAchievementsManager.Instance.StatisticsController.GetStatKeyName(id).Replace("_", ""));
    }

    [Fact]
    public void The_scheme_that_is_being_played_is_no_card_in_the_hand()
    {
        var moment = GameMoment.Find("Sinbad,Medusa,Sarpedon,1", (game, pad) => pad is DrawCardPAD
            && game.Players[Person].cardInHand.Count == 10 && game.CurrentSchemeInfo?.PlayerID == Person);
        var then = moment.PlayUpTo(moment.Answers.Count).Game;
        Assert.Empty(new Earnings(then, then.Players[Person], moment.Answers[^1].Action).Achievements);
    }

    [Fact]
    public void Effects_that_cannot_be_cancelled_earn_nothing()
    {
        var moment = GameMoment.Find("Bigfoot,SherlockHolmes,Sarpedon,1", (game, pad) => pad is CancelAllOponentFightEffectsPAD
            && GameModel.GetEffectTargetPlayerID(game.Timeline.GetLastDoneActionWithCertainPAD(pad)?.EAD) == Person
            && game.GetFightSideOf(1) is { } side && game.CardManager.GetCardWithIdOrNULL(side.SelectedCardID)?.Effects.Count > 0);
        var then = moment.PlayUpTo(moment.Answers.Count).Game;
        Assert.Empty(new Earnings(then, then.Players[Person], moment.Answers[^1].Action).Achievements);
    }

    [Theory]
    [InlineData(AchievementId.DefeatInFirstRound, "RobinHood,Medusa,Sinbad,Dracula,Sarpedon")]
    [InlineData(AchievementId.WinWithEmptyDeck, "Sinbad,Medusa,Sarpedon")]
    [InlineData(AchievementId.WinWithEmptyHand, "Beowulf,Medusa,Sarpedon")]
    [InlineData(AchievementId.CancelEffects, "Sinbad,Medusa,Sarpedon")]
    [InlineData(AchievementId.HandOfTen, "Sinbad,Medusa,Sarpedon")]
    [InlineData(AchievementId.BoostAttack, "KingArthur,Medusa,Sarpedon")]
    [InlineData(AchievementId.SmallAliceDefeats, "Alice,RobinHood,Sarpedon")]
    [InlineData(AchievementId.KingArthurDefeatsMedusa, "KingArthur,Medusa,Yukon")]
    [InlineData(AchievementId.GazeOfStone, "Medusa,Alice,Yukon")]
    [InlineData(AchievementId.BeowulfWinsAtHome, "Beowulf,Medusa,Zovevu")]
    [InlineData(AchievementId.WinWithWildBasket, "LittleRed,Medusa,Sarpedon")]
    [InlineData(AchievementId.BigfootsLongWalk, "Bigfoot,Medusa,Sarpedon")]
    [InlineData(AchievementId.WinWithAllOutlaws, "RobinHood,Alice,Sarpedon")]
    [InlineData(AchievementId.DraculasGreatBoost, "Dracula,Medusa,Sarpedon")]
    [InlineData(AchievementId.VanishInTeamGame, "InvisibleMan,Medusa,Alice,Sinbad,Sarpedon")]
    [InlineData(AchievementId.TenTransformations, "JekyllHyde,Medusa,Sarpedon")]
    [InlineData(AchievementId.RightPrediction, "SherlockHolmes,Medusa,Sarpedon")]
    public void An_achievement_can_be_earned_and_only_by_the_player_who_did_it(AchievementId achievement, string game)
    {
        var moment = GameMoment.Find(game + ",1", (model, pad) => Earns(model, Person, pad));

        var then = moment.PlayUpTo(moment.Answers.Count).Game;
        Assert.False(Earns(then, 1, moment.Answers[^1].Action));

        bool Earns(GameModel model, int player, PerformedActionData_core pad) =>
            new Earnings(model, model.Players[player], pad).Achievements.Contains(achievement);
    }
}
