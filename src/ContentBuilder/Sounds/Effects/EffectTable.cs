namespace ContentBuilder;

/// <summary>One recording of a sound of the game: the name of its file, its recipe, and how loud its loudest moment is, in LUFS.</summary>
public sealed record Effect(string Id, Func<Sound> Make, double Loudness);

/// <summary>Every short sound of the game, a recipe each.</summary>
public static class EffectTable
{
    private const int Takes = 3;

    public static readonly IReadOnlyList<Effect> All = [.. ControlSounds.All, .. TableSounds.All, .. FightSounds.All, .. HeroSounds.All];

    /// <summary>What is heard several times in a row is recorded more than once. The recipe gets the number of the take, from 1.</summary>
    public static IEnumerable<Effect> Record(string id, Func<int, Sound> make, double loudness) =>
        Enumerable.Range(1, Takes).Select(take => new Effect(take == 1 ? id : $"{id}_{take}", () => make(take), loudness));
}
