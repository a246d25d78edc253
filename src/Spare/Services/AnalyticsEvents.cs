/*
 * Adds named events to the analytics helper, so that callers need not know the event names and
 * parameter keys, which are sent just as they are spelled here. LogEvent does the sending.
 */
namespace Spare;

/// <summary>Events that the game does not report.</summary>
public static class AnalyticsEvents
{
    extension(AnalyticsHelper_core analytics)
    {
        // Does not consult the helper it is called on; the answer is that of the messaging
        // helper's dependency check.
        public Task<bool> IsAnalyticsServiceAvailable() => CloudMessagingHelper_core.CheckDependencies();

        public void LogLogin() => analytics.LogEvent("login");

        public void LogSignUp(string authorizationProvider) =>
            analytics.LogEvent("sign_up", new() { ["Authorization_Network"] = authorizationProvider });

        public void LogTutorialBegin() => analytics.LogEvent("tutorial_begin");

        public void LogTutorialStep() => analytics.LogEvent("EventTutorialStep");

        public void LogTutorialSkip() => analytics.LogEvent("EventTutorialSkip");

        public void LogTutorialComplete() => analytics.LogEvent("tutorial_complete");

        public void LogUnlockAchievement(string achievementId)
        {
            // An empty id sends no event at all.
            if (achievementId != "")
                analytics.LogEvent("unlock_achievement", new() { ["achievement_id"] = achievementId });
        }
    }
}
