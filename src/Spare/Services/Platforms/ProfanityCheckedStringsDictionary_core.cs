namespace Spare;

/// <summary>Names as the platform lets them be shown, so that it is asked once for each. The oldest entry goes first.</summary>
public sealed class ProfanityCheckedStringsDictionary_core(Component requester, int maxDisplayNames)
{
    private readonly Dictionary<string, ProfanityCheckString_core> _entries = [];
    private readonly Queue<string> _order = new();

    public int MaxStringsInDict { get; set; } = maxDisplayNames;

    public void AddCheckedString(string original, string profanityChecked)
    {
        if (original != "" && profanityChecked != "")
            (_entries.GetValueOrDefault(original) ?? Add(original)).Take(profanityChecked);
    }

    /// <summary>Empty until the text has been checked.</summary>
    public string GetCheckedString(string original, bool addToCheckIfNotExists)
    {
        if (addToCheckIfNotExists)
            AddToCheckIfNeeded(original);
        return _entries.GetValueOrDefault(original)?.ProfanityCheckedString ?? "";
    }

    /// <summary>None when there is nothing to check.</summary>
    public ProfanityCheckString_core? AddToCheckIfNeeded(string original)
    {
        if (original == "" || _entries.ContainsKey(original))
            return null;
        var entry = Add(original);
        PlatformHelper_core.Instance.CurrentPlatform.ReplaceProfanity(GlobalPrefs_core.Instance.Language, original,
            (success, _, result, _) =>
        {
            if (success)
                entry.Take(result);
        }, requester);
        return entry;
    }

    private ProfanityCheckString_core Add(string original)
    {
        var entry = _entries[original] = new();
        _order.Enqueue(original);
        if (_order.Count > MaxStringsInDict)
            _entries.Remove(_order.Dequeue());
        return entry;
    }
}

/// <summary>One text on its way through the platform's check.</summary>
public sealed class ProfanityCheckString_core
{
    public string ProfanityCheckedString { get; private set; } = "";
    public bool Checked { get; private set; }

    internal void Take(string text)
    {
        ProfanityCheckedString = text;
        Checked = true;
    }
}
