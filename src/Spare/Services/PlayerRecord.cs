/*
 * Extends two managers with shortcuts to what they and their controllers hold, and keeps no state
 * of its own.
 */
namespace Spare;

/// <summary>What the player has reached, counted and finished.</summary>
public static class PlayerRecord
{
    extension(PlayerStatisticsAndAchievementsManager manager)
    {
        public IReadOnlyList<Achievement_core> AchievementsList => manager.AchievementsController.AchievementsList;

        public IReadOnlyList<StatisticStruct> GetStatisticsStructsList() => manager.StatisticsController.Definitions;
    }

    extension(SavedGamesManager_core games)
    {
        // Judges by the last local saved game; the pattern also gives false when there is none.
        public bool IsAnyLocalGameFinished => games.GetLastLocalSavedGameData() is { IsFinished: true };
    }
}
