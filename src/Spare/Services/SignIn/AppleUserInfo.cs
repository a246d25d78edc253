/*
 * Holds the outcome of a sign-in as one record and maps it to separate preference entries through
 * a property on the global preferences. The record is built anew at each read, so a change is kept
 * only by assigning a whole record.
 */
namespace Spare;

/// <summary>
/// Stored as a number, so the order matters: a new member belongs at the end, or stored values
/// change their meaning.
/// </summary>
public enum AppleUserDetectionStatus { LikelyReal, Unknown, Unsupported }

/// <summary>What a sign-in with Apple told.</summary>
public sealed record AppleUserInfo(string UserId, string Email, string DisplayName, string IdToken, string Error,
    AppleUserDetectionStatus UserDetectionStatus);

/// <summary>Keeps it, encrypted, with what else is remembered about the player's accounts.</summary>
public static class AppleUserPrefs
{
    extension(GlobalPrefs_core _)
    {
        public AppleUserInfo AppleUserInfo
        {
            // The first five arguments are all strings, so a swapped pair would still compile;
            // they must follow the order of the record.
            get => new(Read("appleUserID"), Read("appleEmail"), Read("appleDisplayName"), Read("appleIDToken"), Read("appleError"),
                (AppleUserDetectionStatus)Prefs.GetInt("appleUserDetection"));
            set
            {
                Write("appleUserID", value.UserId);
                Write("appleEmail", value.Email);
                Write("appleDisplayName", value.DisplayName);
                Write("appleIDToken", value.IdToken);
                Write("appleError", value.Error);
                // Written as a plain number, unlike the texts, and read back by a cast.
                Prefs.Set("appleUserDetection", (int)value.UserDetectionStatus);
            }
        }
    }

    private static string Read(string key) => GlobalPrefs_core.GetEncrypted(key);

    private static void Write(string key, string value) => GlobalPrefs_core.SetEncrypted(key, value);
}
