namespace Spare;

/// <summary>What depends on the released version, on its store, and on whether a pack is released.</summary>
public static class Releases
{
    extension(GameVersionManager)
    {
        public static string FirstStoreReleaseAppVersion => "1.0.0";
    }

    extension(VersionData)
    {
        public static string GetOnlineMultiplayerMessageTitleForState(OnlineMultiplayerState state) =>
            LanguageManager.GetLocalized(VersionData.GetOnlineMultiplayerMessageTitleLocalizationKeyForState(state));

        public static string GetOnlineMultiplayerMessageMainBodyForState(OnlineMultiplayerState state) =>
            LanguageManager.GetLocalized(VersionData.GetOnlineMultiplayerMessageMainBodyLocalizationKeyForState(state));
    }

    extension(PlatformHelper_core)
    {
        public static bool CrossPromotionAllowed => true;
        public static bool ExitButtonRequired => true;
    }

    extension(DLCManager_core)
    {
        public static bool IsInstanceActive() => Objects.First<DLCManager_core>() is not null;

        /// <param name="dlcData">The pack.</param>
        /// <param name="betaModeRequired">It can be played in the beta mode only, whether that is on or not.</param>
        public static bool IsDLCAvailableToPlay(DLCData_core? dlcData, out bool betaModeRequired)
        {
            betaModeRequired = DLCManager_core.IsDLCInBetaMode(dlcData) && dlcData?.Category != PurchaseContentType_core.BaseGame;
            return DLCManager_core.IsDLCAvailableToPlay(dlcData);
        }
    }
}
