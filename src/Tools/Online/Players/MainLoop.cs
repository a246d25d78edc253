using System.Collections.Concurrent;
using CoreOnline;

namespace Tools;

/// <summary>Stands in for a client's main thread: what is posted to it runs in order, one thing at a time.</summary>
public sealed class MainLoop : SynchronizationContext
{
    private readonly ConcurrentQueue<Action> _posted = [];
    private readonly object _bell = new();
    private readonly Queue<TaskCompletionSource> _waiting = [];

    /// <summary>
    /// Ends with the work, or with the first posted action that throws. The loop has a thread of its own, as a client's has: on one of
    /// the pool's it would hold up the sockets, and a server in the same process.
    /// </summary>
    public static Task Run(Func<Task> work) => Task.Factory.StartNew(
        () => new MainLoop().Turn(work), CancellationToken.None, TaskCreationOptions.LongRunning | TaskCreationOptions.HideScheduler,
        TaskScheduler.Default).Unwrap();

    /// <summary>Ends after the next posted action, or when the loop has found none for a while.</summary>
    public Task WaitForChange()
    {
        var change = new TaskCompletionSource();
        _waiting.Enqueue(change);
        return change.Task;
    }

    /// <summary>For a loop that its owner turns himself: runs what has been posted so far.</summary>
    public void RunPosted()
    {
        while (_posted.TryDequeue(out var action))
            Do(action);
        TellChange();
    }

    public void Post(Action action)
    {
        _posted.Enqueue(action);
        lock (_bell)
            Monitor.Pulse(_bell);
    }

    public override void Post(SendOrPostCallback d, object? state) => Post(() => d(state));

    /// <summary>Does the work now, as a part of the loop.</summary>
    public T Do<T>(Func<T> work) => this.RunWithin(work);

    private Task Turn(Func<Task> work)
    {
        var done = Do(work);
        _ = done.ContinueWith(_ => Post(() => { }), TaskScheduler.Default);
        while (!done.IsCompleted)
        {
            lock (_bell)
            {
                if (_posted.IsEmpty)
                    Monitor.Wait(_bell, TimeSpan.FromSeconds(1));
            }

            if (_posted.TryDequeue(out var action))
                Do(action);
            TellChange();
        }

        return done;
    }

    private void TellChange()
    {
        for (var count = _waiting.Count; count > 0; count--)
            Do(_waiting.Dequeue().SetResult);
    }

    private void Do(Action action) => Do(() =>
    {
        action();
        return true;
    });
}
