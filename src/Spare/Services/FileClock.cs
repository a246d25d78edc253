using System.Globalization;

namespace Spare;

/// <summary>The times that the system notes on its files, beside the clock of all stored times.</summary>
public static class FileClock
{
    extension(GlobalConsts_core)
    {
        public static DateTime TimeCountStartDate => DateTime.UnixEpoch;

        /// <param name="fileTime">100 nanoseconds each since 1601, UTC.</param>
        public static string GetLocalTimeFromUTC(long fileTime) =>
            DateTime.FromFileTimeUtc(fileTime).ToString(CultureInfo.CurrentCulture);
    }
}
