namespace Client;

/// <summary>The banner that tells all players of a team game at once that a hero has fallen.</summary>
public sealed class HeroFallWindow : HeroBanner
{
    private Action? _done;

    public static HeroFallWindow Build(SceneObject canvas) => Build<HeroFallWindow>(canvas, "Hero Falls", "LKey_Hero Defeated");

    /// <summary>The fallen hero's name, and whether his sidekicks fight on.</summary>
    public static string Tell(Player player) => player.AreSideKicksDefeated()
        ? LocalizationHelper.GetHeroName(player.PlayerCharacterType)
        : LocalizationHelper_core.GetLocalizedStringWithFormatParams("LKey_Sidekicks Fight On", LocalizationHelper.NameHero(player));

    /// <param name="player">Whose hero has fallen.</param>
    /// <param name="done">When the banner has gone.</param>
    public void Open(Player player, Action done)
    {
        _done = done;
        Show(SpritesManager.GetLargeEnding(player.PlayerCharacterType, won: false), Tell(player), waitedFor: true);
    }

    protected override void Closed()
    {
        var done = _done;
        _done = null;
        done?.Invoke();
    }
}
