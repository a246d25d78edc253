using System.Threading.Channels;

namespace Tools.Online;

/// <summary>Stands in for a client's main thread: what is posted to it runs in order, one thing at a time.</summary>
public sealed class MainLoop : SynchronizationContext
{
    private readonly Channel<Action> _posted = Channel.CreateUnbounded<Action>();

    private MainLoop()
    {
    }

    /// <summary>Ends with the work, or with the first posted action that throws.</summary>
    public static Task Run(Func<Task> work) => Task.Run(async () =>
    {
        var loop = new MainLoop();
        var done = loop.Do(work);
        _ = done.ContinueWith(_ => loop._posted.Writer.Complete(), TaskScheduler.Default);
        await foreach (var action in loop._posted.Reader.ReadAllAsync())
        {
            loop.Do(() =>
            {
                action();
                return true;
            });
        }

        await done;
    });

    public void Post(Action action) => _posted.Writer.TryWrite(action);

    public override void Post(SendOrPostCallback d, object? state) => Post(() => d(state));

    private T Do<T>(Func<T> work)
    {
        SetSynchronizationContext(this);
        try
        {
            return work();
        }
        finally
        {
            SetSynchronizationContext(null);
        }
    }
}
