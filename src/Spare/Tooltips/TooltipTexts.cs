namespace Spare;

/// <summary>Changes what a tooltip says, and lets one show again whose trigger was pressed.</summary>
public static class TooltipTexts
{
    extension(TextTooltipTrigger trigger)
    {
        public void SetLocalizationKey(string key) => (trigger.localizationKey, trigger.localize) = (key, true);

        public void SetMessage(string message) => (trigger.localizationKey, trigger.localize) = (message, false);
    }

    extension(TooltipTriggerBase trigger)
    {
        public void SetPointerUp() => trigger.OnPointerUp(new PointerArgs());
    }
}
