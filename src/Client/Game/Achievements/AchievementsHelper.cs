namespace Client;

/// <summary>
/// Counts achievements and statistics in two steps. What an action earns is noted on the action, so it goes when that is taken back.
/// The notes are cashed, and taken off, once nothing can be taken back any more.
/// </summary>
public sealed class AchievementsHelper(GameplayHelper hub)
{
    private static AchievementController_core Achievements => PlayerStatisticsAndAchievementsManager.Instance.AchievementsController;
    private static StatisticsController_core Statistics => PlayerStatisticsAndAchievementsManager.Instance.StatisticsController;

    private Player? LocalPlayer => hub.GameModel.GetPlayerWithId(hub.GetLocalPlayerID());

    private int StepCount => hub.GameModel.Timeline.DoneActions.Count;

    /// <summary>How many steps of an online game are in the statistics. Each counts once, also where it is done again.</summary>
    private int CountedSteps => hub.GameModel.RoomId is { } room ? GlobalPrefs_core.Instance.GetStepsCountedInRoom(room) : 0;

    public static void LogStatsAndAchievementsChange(IEnumerable<StatisticsChangeComponent> changes,
        IEnumerable<AchievementUnlockedComponent> unlocks)
    {
        foreach (var unlock in unlocks)
            DebugLogger_core.LogInfo($"Achievement to unlock: {unlock.AchievementKeyName}");
        foreach (var change in changes)
            DebugLogger_core.LogInfo($"Stat to increase: {change.StatKeyName} by: {change.ValueToAdd}");
    }

    public void AddStatsOrAchievementComponentsIfNeeded(PerformedActionData_core pad)
    {
        // The end of an online game is counted elsewhere, that of the tutorial's duel nowhere.
        if (pad is ConfirmEndGamePAD && (hub.IsOnlineGame || hub.GameModel.WasGameSetupAsTutorial))
            return;
        // What a broken line has kept from the server is done again when the player is back.
        if (StepCount > CountedSteps)
            Note(pad);
    }

    /// <summary>To be called once, when the player gives up the game.</summary>
    public void CountSurrender()
    {
        if (LocalPlayer is { } player && hub.GameModel.Timeline.GetLastPerformedAction() is { } last)
            Note(last, Earnings.OfSurrender(hub.GameModel, player), player);
        CheckAndProceedAchievementsAndStatsUpdate();
    }

    /// <summary>An online game may end while the player is away, and he may look at its end more than once.</summary>
    public void CountEndOfOnlineGame()
    {
        var game = hub.GameModel;
        var counted = GlobalPrefs_core.Instance.CountedOnlineGames;
        var end = game.Timeline.DoneActions.Select(step => step.PAD).OfType<ConfirmEndGamePAD>().LastOrDefault();
        if (end is null || game.RoomId is not { } room || counted.Contains(room))
            return;
        GlobalPrefs_core.Instance.NoteCountedOnlineGame(room);
        Note(end);
        CheckAndProceedAchievementsAndStatsUpdate();
    }

    /// <summary>An online game goes on while the player is away. What that has earned him counts when he is back.</summary>
    public void CountMissedSteps()
    {
        if (!hub.IsOnlineGame || LocalPlayer is not { } player || hub.GameModel.Timeline.GetLastPerformedAction() is not { } last)
            return;
        // A game that this device doesn't know yet counts from now on.
        var counted = CountedSteps == 0 ? StepCount : CountedSteps;
        // Backwards, a copy comes past each moment that an action has led to.
        var past = hub.GameModel.GetCopy();
        while (past.Timeline.DoneActions.Count > counted)
        {
            if (past.Timeline.GetLastPerformedAction() is { } pad and not ConfirmEndGamePAD)
                Note(last, new Earnings(past, past.Players[player.Id], pad), player);
            if (past.FullUndo() != ActionStatus_core.Ok)
                break;
        }

        CheckAndProceedAchievementsAndStatsUpdate();
    }

    /// <summary>To be called when all that is done is final.</summary>
    public void CheckAndProceedAchievementsAndStatsUpdate()
    {
        var local = hub.GetLocalPlayerID();
        List<Component_core> cashed = [];
        foreach (var step in hub.GameModel.Timeline.DoneActions)
        {
            if (step.PAD is not { Components.Count: > 0 } pad)
                continue;
            foreach (var note in pad.Components)
            {
                if (!Cash(note, local))
                    continue;
                pad.RemoveComponent(note);
                cashed.Add(note);
            }
        }

        LogStatsAndAchievementsChange(cashed.OfType<StatisticsChangeComponent>(), cashed.OfType<AchievementUnlockedComponent>());
        if (hub.GameModel.RoomId is { } room && StepCount > CountedSteps)
            GlobalPrefs_core.Instance.SetStepsCountedInRoom(room, StepCount);
    }

    private void Note(PerformedActionData_core pad)
    {
        if (LocalPlayer is { } player)
            Note(pad, new Earnings(hub.GameModel, player, pad), player);
    }

    private void Note(PerformedActionData_core pad, Earnings earned, Player player)
    {
        foreach (var key in earned.Achievements.Select(achievement => Achievements.GetAchievementKeyName((int)achievement)))
        {
            if (!Achievements.IsAchievementUnlockedInData(key))
                pad.AddComponent(new AchievementUnlockedComponent(key, player.Id));
        }

        // The tutorial is no game that counts, so neither does what happens in it.
        foreach (var id in hub.GameModel.WasGameSetupAsTutorial ? [] : earned.Statistics)
            pad.AddComponent(new StatisticsChangeComponent(Statistics.GetStatKeyName(id), id, 1, ValueBaseType_core.Int, player.Id));
    }

    private static bool Cash(Component_core note, int playerId)
    {
        switch (note)
        {
            case AchievementUnlockedComponent unlocked when unlocked.ReceiverLocalPlayerId == playerId:
                if (!Achievements.IsAchievementUnlockedInData(unlocked.AchievementKeyName))
                    Achievements.UnlockAchievementWithKeyName(unlocked.AchievementKeyName);
                return true;
            case StatisticsChangeComponent change when change.ReceiverLocalPlayerId == playerId:
                if (!Statistics.IncreaseStatValue(change.StatKeyName, change.ValueToAdd, change.ValueBaseType))
                    DebugLogger_core.LogError("Stat or stats controller does not exist!");
                return true;
            default:
                return false;
        }
    }
}
