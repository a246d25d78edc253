/*
 * Gives typed access to stored settings as properties of the global preferences. Values go
 * straight to the store and are not cached here. The keys do not always match the property names,
 * and renaming one would cut off what players have already stored under it.
 */
namespace Spare;

/// <summary>Stored settings that the game neither reads nor offers, under their keys, for windows that will.</summary>
public static class UnreadSettings
{
    /// <summary>
    /// Static, so a subscriber stays attached, and alive, until it removes its handler.
    /// </summary>
    public static event Action<bool>? OnBoardAnimationsPrefsChanged;

    extension(GlobalPrefs_core prefs)
    {
        public bool BoardAnimationsEnabled
        {
            // On until the player turns it off, while the other switches here default to off.
            get => GlobalPrefs_core.GetBool("BoardAnimationsEnabledPrefsKey", true);
            set
            {
                GlobalPrefs_core.SetBool("BoardAnimationsEnabledPrefsKey", value);
                // Raised after storing, so handlers that read the setting see the new value, and
                // on every assignment, even of the same value.
                OnBoardAnimationsPrefsChanged?.Invoke(value);
            }
        }

        public bool SpoilerModeEnabled
        {
            get => GlobalPrefs_core.GetBool("SpoilerModePrefsKey", false); set => GlobalPrefs_core.SetBool("SpoilerModePrefsKey", value);
        }

        public bool SkipTooltips
        {
            get => GlobalPrefs_core.GetBool("SkipTooltips", false); set => GlobalPrefs_core.SetBool("SkipTooltips", value);
        }

        public bool VibrationModeOn
        {
            get => GlobalPrefs_core.GetBool("VibrationMode", false); set => GlobalPrefs_core.SetBool("VibrationMode", value);
        }

        public bool InformAboutNews
        {
            get => GlobalPrefs_core.GetBool("informUserAboutNews", false); set => GlobalPrefs_core.SetBool("informUserAboutNews", value);
        }

        public bool LastGameWasOnline
        {
            get => GlobalPrefs_core.GetBool("LastGameWasOnline", false); set => GlobalPrefs_core.SetBool("LastGameWasOnline", value);
        }

        public bool FacebookLogin
        {
            // The key is shorter than the name and has to stay so for stored values to be found.
            get => GlobalPrefs_core.GetBool("facebookL", false); set => GlobalPrefs_core.SetBool("facebookL", value);
        }

        // Only a stored 1 counts as displayed. The value is set by SetPrivacyPolicyAsDisplayed, so
        // both must use the same key.
        public bool WasPrivacyPolictyDisplayed => Prefs.GetInt("wasPrivacyPolicyDisplayed") == 1;

        /// <summary>The entry of the last download as text, as it stands.</summary>
        public string LastNewsDate
        {
            // A fixed early time stands in while nothing is stored. The text is not parsed in
            // either direction, so callers must keep to one format.
            get => Prefs.GetText("LastNewsDate", "2017-09-04T14:03:51"); set => Prefs.Set("LastNewsDate", value);
        }

        // Works one way: nothing here sets the mark back.
        public void SetPrivacyPolicyAsDisplayed() => GlobalPrefs_core.SetBool("wasPrivacyPolicyDisplayed", true);
    }
}
