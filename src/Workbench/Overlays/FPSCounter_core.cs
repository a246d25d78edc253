namespace Workbench;

/// <summary>Shows the mean frame rate of about the last half second.</summary>
public sealed class FPSCounter_core : Component
{
    private const int LeastFrames = 60;

    private readonly Queue<int> _fpsQ = [];
    private int _queueMaxSize = 300;
    private float _fps = 60;

    [Configured] public Label? text { get; set; }

    protected override void EveryFrame()
    {
        // A frame that took no time has no rate.
        if (Time.RealDelta <= 0)
            return;
        _fpsQ.Enqueue((int)(1 / Time.RealDelta));
        while (_fpsQ.Count > _queueMaxSize)
            _fpsQ.Dequeue();
        if (_fpsQ.Count < _queueMaxSize)
            return;
        _fps = (float)_fpsQ.Average();
        CalculateQueueMaxNewSize();
        text?.Text = $"FPS: {(int)(_fps + 0.5f)}";
    }

    private void CalculateQueueMaxNewSize() => _queueMaxSize = Math.Max(LeastFrames, (int)(_fps * 0.5f));
}
