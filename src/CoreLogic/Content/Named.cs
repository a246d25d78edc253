namespace Orvane.Logic;

/// <summary>Somebody whom a sentence names.</summary>
public sealed record Named
{
    private Named(string text, bool hasForms) => (Text, HasForms) = (text, hasForms);

    /// <summary>The key of a name that stands in the tables with its forms, or a name that somebody gave himself.</summary>
    public string Text { get; }

    public bool HasForms { get; }

    public static Named ByKey(string key) => new(key, hasForms: true);

    /// <summary>The name of an account. Nobody can decline it, so each language has a pattern that does without.</summary>
    public static Named Player(string name) => new(name, hasForms: false);
}
