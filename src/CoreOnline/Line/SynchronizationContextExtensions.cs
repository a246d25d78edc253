namespace CoreOnline;

/// <summary>Starts work so that what follows its awaits comes back to a context.</summary>
public static class SynchronizationContextExtensions
{
    public static T RunWithin<T>(this SynchronizationContext context, Func<T> work)
    {
        var outside = SynchronizationContext.Current;
        SynchronizationContext.SetSynchronizationContext(context);
        try
        {
            return work();
        }
        finally
        {
            SynchronizationContext.SetSynchronizationContext(outside);
        }
    }
}
