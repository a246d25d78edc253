/*
 * Adds members to the pop-up and pause menu types through extension blocks, so callers write them
 * as if the windows declared them. Most pass straight on to the window or its shared Instance.
 * Silencing is the one with a life of its own: it raises a flag on the pop-up and leaves a routine
 * on the Scheduler to lower it after the showing.
 */
namespace Spare;

/// <summary>Further ways to show and close the shared pop-ups, and captions for their buttons.</summary>
public static class PopUpCalls
{
    extension(PopUpWindow)
    {
        public static string DefaultDeleteLocalizationKey => "LKey_Remove";
        public static string DefaultBackLocalizationKey => "LKey_Back";
        public static string DefaultPlayLocalizationKey => "LKey_Play";
    }

    extension(PopUpWindow popUp)
    {
        /// <summary>The next showing makes no sound; its end does.</summary>
        public void SilenceOnce()
        {
            // A raised flag means a routine is already waiting to lower it, so a second call
            // before the showing starts no second one.
            if (popUp.silencePopUp)
                return;
            popUp.silencePopUp = true;
            Scheduler.Run(SoundAgainOnceShown(popUp));
        }
    }

    extension(PauseMenuWindow)
    {
        public static bool IsAnyInstanceLive => PauseMenuWindow.Instance is not null;
    }

    extension(LoadingPopUpWindow_core popUp)
    {
        /// <summary>Ends all waits at once.</summary>
        public void ForceClose()
        {
            // Close runs at least once, even when triggerCount is already zero, and repeats while
            // the count is above zero.
            do
                popUp.Close();
            while (popUp.triggerCount > 0);
        }
    }

    extension(InputPopUpWindow_core popUp)
    {
        public void ShowAndLocalize(ContentType contentType, string placeholderKey, Action<bool, string>? handler, string messageKey = "",
            string defaultValueKey = "") =>
            popUp.Show(contentType, LanguageManager.GetLocalized(placeholderKey), handler, LanguageManager.GetLocalized(messageKey),
                LanguageManager.GetLocalized(defaultValueKey));
    }

    extension(PopUpWindowWithMessage_core)
    {
        public static void ShowNotAvailableInTutorial() =>
            PopUpWindowWithMessage_core.Instance.Show(LanguageManager.GetLocalized("LKey_Tutorial_NotAvailableInTutorial"));
    }

    private static Routine SoundAgainOnceShown(PopUpWindow popUp)
    {
        // The second condition ends the wait when the pop-up is destroyed before it was ever
        // shown; otherwise the routine would wait forever.
        yield return Wait.Until(() => popUp.IsVisbile || !Objects.Exists(popUp));
        // The flag stays up for one more frame after the pop-up becomes visible.
        yield return Wait.NextFrame;
        popUp.silencePopUp = false;
    }
}
