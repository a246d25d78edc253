using Client;
using Workbench;

namespace Fixtures;

/// <summary>A whole client without a window, with the scenes of the workbench.</summary>
public abstract class ClientFixture(int width = 1920, int height = 1080) : EngineFixture(width, height)
{
    protected override void Compose() => WorkbenchScenes.Compose();

    protected override void Reset() => Composition.Reset();
}
