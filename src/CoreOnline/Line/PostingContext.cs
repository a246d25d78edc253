namespace CoreOnline;

/// <summary>Brings what follows an await of the online systems back to their main thread, whoever has called them.</summary>
internal sealed class PostingContext(Action<Action> post) : SynchronizationContext
{
    public override void Post(SendOrPostCallback d, object? state) => post(() => this.RunWithin(() =>
    {
        d(state);
        return true;
    }));
}
