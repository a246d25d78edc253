namespace Core;

/// <summary>The game's pop-up for waits: a ribbon and an hourglass.</summary>
public sealed class LoadingPopUpWindow : LoadingPopUpWindow_core
{
    public static LoadingPopUpWindow Build() =>
        Ui.PopUp<LoadingPopUpWindow>(null, LocalizationHelper_core.LoadingLocalizationKey, (popUp, body) =>
    {
        Ui.Row(body, row => HourglassRotor.Build(row, height: 128, seconds: 1, rest: 2).Ease = Ease.Linear);
        popUp.MessageLabel = Ui.Text(body, "", TextStyle.Body.Centred).Hidden();
    }, width: 440, gap: 20);
}
