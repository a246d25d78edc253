namespace Client;

/// <summary>Completions that several ways lead to, and that must run only for the first of them.</summary>
public static class Once
{
    /// <returns>An action that runs <paramref name="done"/> at its first call and does nothing afterwards.</returns>
    public static Action Wrap(Action? done) => () =>
    {
        var first = done;
        done = null;
        first?.Invoke();
    };
}
