namespace ContentBuilder;

/// <summary>One sound of the game: its id, its recipe, and how many decibels it stays below the others.</summary>
public sealed record Effect(string Id, Func<Sound> Make, double Softer = 0);

/// <summary>Every short sound of the game, a recipe each.</summary>
public static class EffectTable
{
    public static readonly IReadOnlyList<Effect> All = [.. ControlSounds.All, .. TableSounds.All, .. FightSounds.All, .. HeroSounds.All];
}
