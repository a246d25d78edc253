namespace Client.Tests.Online;

/// <summary>Somebody has lost his last fighter in his own attack, and its result is on the screens.</summary>
public sealed class FallenPlayerTests : ClientFixture
{
    private static GameplayController Controller => GameplayHelper.Instance!.Controller!;
    private static CombatSummaryView Result => Controller.viewControllersManager.FightPhaseWindowController.CombatSummaryView;

    [Theory]
    [InlineData("online game fallen")]
    [InlineData("online game alone without the fallen")]
    public void The_result_closes_by_itself_whether_he_is_there_or_not(string scene)
    {
        Open(scene);
        Until(() => GameplayHelper.Instance?.Controller is not null && Result.IsVisible);
        Until(() => Controller.gameModel.CurrentFightInfo is null, 15);
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(int.MaxValue, false)]
    public void His_replay_shows_only_what_he_has_not_seen(int seenSteps, bool isAnythingShown)
    {
        GlobalPrefs_core.Instance.SetStepsSeenInRoom("sample", seenSteps);
        Open("online game fallen");
        Until(() => GameplayHelper.Instance?.Controller is { IsWaitingForOtherDevice: true, gameModel.CurrentFightInfo: null }, 20);
        Assert.Equal(isAnythingShown, Controller.CanReplay);
        Controller.PlayReplay();
        Assert.Equal(isAnythingShown, Controller.ProceedingReplay);
    }

    [Fact]
    public void Nobody_is_told_to_wait_for_who_is_out_and_gone()
    {
        Open("online game without the fallen");
        Until(() => GameplayHelper.Instance?.Controller?.IsWaitingForOtherDevice == true && Result.IsVisible);
        EngineHost.Step(120);
        Assert.DoesNotContain("is away", SceneQuery.TextsOnScreen());
        var fight = Controller.gameModel.CurrentFightInfo!;
        var window = Controller.viewControllersManager.FightPhaseWindowController;
        Assert.Equal(fight.Attacker!.SelectedCardID, window.GetLabel(FightParticipantType.Attacker)?.CardID);
    }
}
