using Core;

namespace Orvane.Managers;

/// <summary>For a console build: brings saved data to the storage at intervals and at the end. The desktop never makes one.</summary>
public sealed class SwitchManager_core : Component
{
    private static SwitchManager_core? _instance;
    private float _saveCycleDuration = 9;

    public static SwitchManager_core Instance => SingleInstance.GetForWholeRun(ref _instance, "SwitchManager");

    public bool SaveCycleRunning { get; set; }

    public void SetSaveCycleDuration(float newDuration)
    {
        if (newDuration > 0)
            _saveCycleDuration = newDuration;
    }

    protected override void FirstFrame() => Start(SaveCycle());

    protected override void Destroyed()
    {
        DebugLogger_core.LogInfo("Switch manager cleanup on exit");
        Prefs.Flush();
        SaveDataHandler_core.SaveAllBytesArrayFromBuffer();
    }

    private Routine SaveCycle()
    {
        SaveCycleRunning = true;
        while (SaveCycleRunning)
        {
            yield return Wait.Seconds(_saveCycleDuration);
            SaveDataHandler_core.SaveAllBytesArrayFromBuffer();
        }
    }
}
