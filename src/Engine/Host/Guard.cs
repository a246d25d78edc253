namespace Engine;

/// <summary>Calls game code so that a fault in it ends that call only.</summary>
internal static class Guard
{
    internal static void Run(Action? action, object? culprit)
    {
        try
        {
            action?.Invoke();
        }
        catch (Exception e)
        {
            EngineHost.Report(e, culprit);
        }
    }

    internal static void Run<T>(Action<T>? action, T value, object? culprit)
    {
        try
        {
            action?.Invoke(value);
        }
        catch (Exception e)
        {
            EngineHost.Report(e, culprit);
        }
    }
}
