/*
 * Gives each background image a random hero whenever the component becomes active, which happens
 * as the loading view switches its content on. Heroes are drawn from a shrinking pool that is
 * refilled once it is empty.
 */
namespace Client;

/// <summary>Puts other heroes on the loading screen each time; none comes twice before all were seen.</summary>
public sealed class LoadingScreenBackgroundsRandomizer : Component
{
    public List<Image> backgroundsImages = [];

    private readonly List<PlayerCharacterType> _availableHeroes = [];

    public void onSceneLoading(bool isLoading)
    {
        if (!isLoading)
            return;
        // An image keeps its former picture when there is no hero or no illustration for the one
        // drawn.
        foreach (var image in backgroundsImages)
            if (GetRandomHero() is { } hero && SpritesManager.GetHeroBackgroundIllustration(hero, 0) is { } picture)
                image.Sprite = picture;
    }

    public PlayerCharacterType? GetRandomHero()
    {
        if (_availableHeroes.Count == 0)
            _availableHeroes.AddRange(HeroDataHelper.GetAvailableHeroList());
        // Still empty after the refill: no hero is available, and a draw would have nothing to
        // choose from.
        if (_availableHeroes.Count == 0)
            return null;
        var hero = MenuChance.Draw(_availableHeroes);
        _availableHeroes.Remove(hero);
        return hero;
    }

    protected override void BecameActive() => onSceneLoading(true);
}
