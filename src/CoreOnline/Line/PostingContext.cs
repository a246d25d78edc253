namespace CoreOnline;

/// <summary>Brings what follows an await of the online systems back to their main thread, whoever has called them.</summary>
internal sealed class PostingContext(Action<Action> post) : SynchronizationContext
{
    public override void Post(SendOrPostCallback d, object? state) => post(() => Run(() =>
    {
        d(state);
        return true;
    }));

    public T Run<T>(Func<T> work)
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
}
