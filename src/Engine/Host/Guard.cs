namespace Engine;

/// <summary>Calls game code so that a fault ends that one call only: what is called after it still is.</summary>
internal static class Guard
{
    internal static void Run(Action? action, object? culprit)
    {
        foreach (var one in Delegate.EnumerateInvocationList(action))
        {
            try
            {
                one();
            }
            catch (Exception e)
            {
                EngineHost.Report(e, culprit);
            }
        }
    }

    internal static void Run<T>(Action<T>? action, T value, object? culprit)
    {
        foreach (var one in Delegate.EnumerateInvocationList(action))
        {
            try
            {
                one(value);
            }
            catch (Exception e)
            {
                EngineHost.Report(e, culprit);
            }
        }
    }
}
