using System.Globalization;

namespace Spare;

/// <summary>Further constants that several parts may share, and the clock of the system's files.</summary>
public static class SharedConstants
{
    extension(GlobalConsts_core)
    {
        /// <summary>Marks a position that is missing.</summary>
        public static Vector3 InvalidVector => new(2147483648f);

        public static DateTime TimeCountStartDate => DateTime.UnixEpoch;

        /// <param name="fileTime">100 nanoseconds each since 1601, UTC.</param>
        public static string GetLocalTimeFromUTC(long fileTime) =>
            DateTime.FromFileTimeUtc(fileTime).ToString(CultureInfo.CurrentCulture);
    }
}
