/*
 * Times engine frames one by one and sums processor time and allocations around the whole run.
 * Measure may be called repeatedly, as its figures add up; ToString needs at least one measured
 * frame.
 */
using System.Diagnostics;
using Engine;

namespace Tools;

/// <summary>Runs frames as fast as they go, and tells what they took.</summary>
internal sealed class FrameTimes
{
    private readonly List<double> _times = [];
    private TimeSpan _passed, _worked;
    private long _allocated;
    private int _withGarbage;

    public void Measure(int frames)
    {
        // Room is made beforehand, since a list growing inside the loop would count as garbage of
        // that frame.
        _times.EnsureCapacity(_times.Count + frames);
        var worked = Environment.CpuUsage.TotalTime;
        var allocated = GC.GetTotalAllocatedBytes(true);
        var start = Stopwatch.GetTimestamp();
        for (var i = 0; i < frames; i++)
        {
            // Counts this thread alone, unlike the total for the process taken around the loop.
            var bytes = GC.GetAllocatedBytesForCurrentThread();
            var before = Stopwatch.GetTimestamp();
            EngineHost.Step();
            _times.Add(Stopwatch.GetElapsedTime(before).TotalMilliseconds);
            _withGarbage += GC.GetAllocatedBytesForCurrentThread() > bytes ? 1 : 0;
        }

        _passed += Stopwatch.GetElapsedTime(start);
        _allocated += GC.GetTotalAllocatedBytes(true) - allocated;
        _worked += Environment.CpuUsage.TotalTime - worked;
    }

    public override string ToString()
    {
        var count = _times.Count;
        // With 200 frames the index is 198, the second longest time.
        return $"{count / _passed.TotalSeconds:N0} frames/s, 99 of 100 within {_times.Order().ElementAt(count * 99 / 100):0.00} ms, "
            + $"{_worked.TotalMilliseconds / count:0.00} ms of all processors, {_allocated / (double)count:N0} bytes a frame, "
            + $"garbage in {_withGarbage} of {count} frames";
    }
}
