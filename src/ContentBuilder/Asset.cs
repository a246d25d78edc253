namespace ContentBuilder;

/// <summary>Something that the builder makes: the name by which the user asks for it, such as "boards/Sarpedon", and its recipe.</summary>
public sealed record Asset(string Name, Action<ContentOutput> Make)
{
    /// <summary>A word means one asset, or all that lie in a folder: "boards".</summary>
    public bool IsMeantBy(string word) =>
        Name.Equals(word, StringComparison.OrdinalIgnoreCase)
            || Name.StartsWith(word.TrimEnd('/') + "/", StringComparison.OrdinalIgnoreCase);
}
