namespace Spare;

/// <summary>Tunes a scroll view that was made for fingers to a mouse wheel.</summary>
public sealed class IncreaseScrollSensitivityOnWindows_Core : Component
{
    private const float WindowsScrollSensitivityFactor = 10;

    protected override void FirstFrame()
    {
        if (!PlatformVerifier.IsStandalonePlatform || Object.Get<ScrollView>() is not { } view)
            return;
        view.Sensitivity *= WindowsScrollSensitivityFactor;
        view.Movement = ScrollMovement.Clamped;
    }
}
