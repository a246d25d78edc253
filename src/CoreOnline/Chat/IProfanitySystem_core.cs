namespace CoreOnline;

/// <summary>Which filters are asked. A desktop has none of its own beside the game's list of words.</summary>
public enum ProfanityCheckMode_core { Invalid, BaseFilterOnly, PlatformFilterOnly, AllFilters }

/// <summary>A text with stars in place of its bad words.</summary>
public sealed record ProfanityCheckResult_core(string Result, bool WasReplaced);

/// <summary>Something with a name that a player has chosen.</summary>
public interface IProfanityElement_core
{
    string GetDisplayName();
    void SetDisplayName(string name);
}

/// <summary>Hides bad words.</summary>
public interface IProfanitySystem_core
{
    Task<ProfanityCheckResult_core> ReplaceProfanity(ProfanityCheckMode_core mode, string text);

    /// <param name="finished">Called in the next frame, with the elements and whether any name has changed.</param>
    void ReplaceProfanity(
        ProfanityCheckMode_core mode, List<IProfanityElement_core> elements, Action<List<IProfanityElement_core>, bool>? finished);
}
