namespace Client.Tests.Game;

/// <summary>What is seen while the computer plays.</summary>
public sealed class OpponentShowTests : GameTest
{
    [Fact]
    public void A_sidekick_that_returns_drops_onto_its_space_with_its_sound()
    {
        List<string> sounds = [];
        Sounds.Played += sounds.Add;
        var moment = GameMoment.Find("Sinbad,RobinHood,Sherwood,1", (_, last) => last is RespawnSidekickPAD { OwnerPlayerId: 1 });
        Watch(moment);
        var space = Views.BoardController.GetSpaceControllerWithId(((RespawnSidekickPAD)moment.Answers[^1].Action).Place)!;

        Until(() => Model.Timeline.GetLastPerformedAction() is RespawnSidekickPAD or ConfirmSidekickPlacementPAD, 90);
        Until(() => Views.BoardController.GetFighterControllerOnSpace(space) is { IsModelVisible: true, Place.Position.Y: > 1 }, 90);
        Assert.Contains(SoundType.Resurrection, sounds);
        Until(() => Views.BoardController.GetFighterControllerOnSpace(space)!.Place.Position.Y == 0);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_token_of_Jekyll_and_Hyde_turns_only_when_he_becomes_the_other(bool changes)
    {
        var moment = GameMoment.Find("Sinbad,JekyllHyde,Sarpedon,1", (game, last) =>
            last is SelectJekyllAndHydePersonalityPAD && game.Timeline.GetLastDoneActionWithCertainPAD(last)!.Results
                .OfType<ChangeJekyllAndHydePersonalityRAD>().Any(change => change.NewPersonality != change.OldPersonality == changes));
        Watch(moment);
        var token = Views.BoardController.GetFighters(FighterCharacterType.JekyllHyde, FighterType.Hero)[0].GetJekyllAndHydeToken!;

        var wasSeen = false;
        Until(() => Model.Timeline.GetLastPerformedAction() is SelectJekyllAndHydePersonalityPAD);
        for (var frame = 0; frame < 90; frame++)
        {
            EngineHost.Step();
            wasSeen |= token.Object.ActiveInHierarchy;
        }

        Assert.Equal(changes, wasSeen);
    }
}
