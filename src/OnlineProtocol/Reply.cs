using System.Text.Json.Serialization;

namespace OnlineProtocol;

/// <summary>The answer to every call. A refusal is a value, since the text of an exception doesn't reach the caller.</summary>
/// <param name="Text">Why the call was refused, for a player's eyes.</param>
/// <param name="Json">What the call answers.</param>
public sealed record Reply(Refusal Code, string Text = "", string Json = "")
{
    public static readonly Reply Done = new(Refusal.None);

    [JsonIgnore]
    public bool IsOk => Code == Refusal.None;

    /// <summary>Nobody knows whether the server has heard the call.</summary>
    [JsonIgnore]
    public bool IsUnanswered => Code is Refusal.NoAnswer or Refusal.NotConnected;

    public static Reply With<T>(T answer) => new(Refusal.None, Json: Wire.Write(answer));

    /// <summary>None after a refusal, and for an answer of another form.</summary>
    public T? Read<T>() where T : class => IsOk ? Wire.Read<T>(Json) : null;

    public static string KeyOf(Refusal code) => $"LKey_OnlineError_{code}";
}
