using System.Diagnostics.CodeAnalysis;
using OnlineProtocol;

namespace Tools;

/// <summary>A run has seen what must not happen; the message tells what.</summary>
public sealed class RunFailedException(string message) : Exception(message);

/// <summary>The words in which runs state what they demand.</summary>
public static class Demand
{
    /// <summary>Nothing is timed by it: it only ends a run that would wait for ever.</summary>
    public static readonly TimeSpan Patience = TimeSpan.FromSeconds(90);

    public static void That([DoesNotReturnIf(false)] bool condition, string otherwise)
    {
        if (!condition)
            throw new RunFailedException(otherwise);
    }

    public static async Task<Reply> Ok(this Task<Reply> call)
    {
        var reply = await call;
        That(reply.IsOk, $"a call was refused: {reply.Code}");
        return reply;
    }

    public static async Task<T> Read<T>(this Task<Reply> call) where T : class =>
        (await call.Ok()).Read<T>() ?? throw new RunFailedException($"an answer is no {typeof(T).Name}");

    public static Task Soon(Func<bool> condition, string what) => Soon(condition, () => what);

    public static async Task Soon(Func<bool> condition, Func<string> what)
    {
        for (var waited = System.Diagnostics.Stopwatch.StartNew(); !condition(); await Task.Delay(2))
        {
            if (waited.Elapsed > Patience)
                throw new RunFailedException($"waited in vain for {what()}");
        }
    }
}
