using System.Diagnostics.CodeAnalysis;

namespace Server;

/// <summary>Ends a call that has changed nothing; the caller gets the reason as its reply.</summary>
public sealed class RefusedException(Refusal code) : Exception($"{code}")
{
    public Refusal Code { get; } = code;
}

/// <summary>The words in which calls state what they demand.</summary>
internal static class Refuse
{
    public static void If([DoesNotReturnIf(true)] bool condition, Refusal code)
    {
        if (condition)
            throw new RefusedException(code);
    }

    public static void Unless([DoesNotReturnIf(false)] bool condition, Refusal code) => If(!condition, code);

    public static T UnlessRead<T>(string? json) where T : class => Wire.Read<T>(json) ?? throw new RefusedException(Refusal.BadRequest);

    /// <summary>The text as others may see it.</summary>
    public static string UnlessPlain(string? text, int longest, Refusal code) =>
        PlainText.Of(text) is { Length: > 0 } plain && plain.Length <= longest ? plain : throw new RefusedException(code);
}
