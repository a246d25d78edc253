using System.Threading.Channels;

namespace Tools.Online;

/// <summary>Stands in for a client's main thread: what is posted to it runs in order, one thing at a time.</summary>
public sealed class MainLoop : SynchronizationContext
{
    private readonly Channel<Action> _posted = Channel.CreateUnbounded<Action>();

    /// <summary>Ends with the work, or with the first posted action that throws.</summary>
    public static Task Run(Func<Task> work) => Task.Run(async () =>
    {
        var loop = new MainLoop();
        var done = loop.Do(work);
        _ = done.ContinueWith(_ => loop._posted.Writer.Complete(), TaskScheduler.Default);
        await foreach (var action in loop._posted.Reader.ReadAllAsync())
            loop.Do(action);

        await done;
    });

    /// <summary>For a loop that its owner turns himself: runs what has been posted so far.</summary>
    public void RunPosted()
    {
        while (_posted.Reader.TryRead(out var action))
            Do(action);
    }

    public void Post(Action action) => _posted.Writer.TryWrite(action);

    public override void Post(SendOrPostCallback d, object? state) => Post(() => d(state));

    /// <summary>Does the work now, as a part of the loop.</summary>
    public T Do<T>(Func<T> work)
    {
        var outside = Current;
        SetSynchronizationContext(this);
        try
        {
            return work();
        }
        finally
        {
            SetSynchronizationContext(outside);
        }
    }

    private void Do(Action action) => Do(() =>
    {
        action();
        return true;
    });
}
