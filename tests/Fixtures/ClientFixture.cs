using Client;
using Core;
using Engine;
using Orvane.Logic.ObjectCore;
using Workbench;

namespace Fixtures;

/// <summary>A whole client without a window, with the scenes of the workbench.</summary>
public abstract class ClientFixture(int width = 1920, int height = 1080) : EngineFixture(width, height)
{
    /// <inheritdoc cref="ClickingPlayer.OwnAnswers"/>
    protected static List<PerformedActionData_core> OwnAnswers => ClickingPlayer.OwnAnswers;

    /// <summary>From now on nothing can be saved.</summary>
    /// <returns>The folder that would still do.</returns>
    protected static string SpoilDataFolder()
    {
        DataFiles.Wait();
        var folder = App.DataFolder;
        var file = Path.Combine(folder, "a file");
        File.WriteAllText(file, "");
        App.DataFolder = Path.Combine(file, "below it");
        return folder;
    }

    protected static void CloseMessageWithOneReturnTooMany()
    {
        PopUpWindowWithMessage.ShowNotFeatureImpelementedPopUp();
        EngineHost.Step(70); // keys count after a pause
        ScriptedInput.Key(Key.Return);
        ScriptedInput.Key(Key.Return); // once too often
    }

    protected override void Compose() => WorkbenchScenes.Compose();

    protected override void Reset() => Composition.Reset();
}
