namespace Core;

/// <summary>What a menu window is shown with. A window that needs something to show declares a record for it.</summary>
public abstract record WindowParameters
{
    /// <summary>What usage reports may tell of them. Nothing that a person has typed belongs here.</summary>
    public virtual Dictionary<string, object?> Reported => [];
}

/// <summary>Opens the rulebook at a page.</summary>
public sealed record RuleToShow(string Key) : WindowParameters
{
    public override Dictionary<string, object?> Reported => new() { ["RW_RuleLocalizationKey"] = Key };
}
