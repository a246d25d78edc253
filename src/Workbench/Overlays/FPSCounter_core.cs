namespace Workbench;

/// <summary>Shows the mean frame rate of about the last half second.</summary>
public sealed class FPSCounter_core : Component
{
    private const int LeastFrames = 60;

    private readonly Queue<int> fpsQ = [];
    private int queueMaxSize = 300;
    private float fps = 60;

    [Configured] public Label? text { get; set; }

    protected override void EveryFrame()
    {
        // A frame that took no time has no rate.
        if (Time.RealDelta <= 0)
            return;
        fpsQ.Enqueue((int)(1 / Time.RealDelta));
        while (fpsQ.Count > queueMaxSize)
            fpsQ.Dequeue();
        if (fpsQ.Count < queueMaxSize)
            return;
        fps = (float)fpsQ.Average();
        calucalteQueueMaxNewSize();
        text?.Text = $"FPS: {(int)(fps + 0.5f)}";
    }

    private void calucalteQueueMaxNewSize() => queueMaxSize = Math.Max(LeastFrames, (int)(fps * 0.5f));
}
