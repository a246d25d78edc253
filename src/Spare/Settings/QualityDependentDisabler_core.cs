namespace Spare;

/// <summary>Switches its object off where the picture is no richer than it says.</summary>
public sealed class QualityDependentDisabler_core : Component
{
    public QualitySetting_core DisableOnAndBelow { get; set; } = QualitySetting_core.LOW;

    protected override void BecameActive()
    {
        if (DisableOnAndBelow >= QualitySettings_core.QualitySetting)
            Object.SetActive(false);
    }
}
