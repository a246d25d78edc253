namespace Client;

/// <summary>Puts other heroes on the loading screen each time; none comes twice before all were seen.</summary>
public sealed class LoadingScreenBackgroundsRandomizer : Component
{
    public List<Image> backgroundsImages = [];

    private readonly List<PlayerCharacterType> availableHeroes = [];

    public void onSceneLoading(bool isLoading)
    {
        if (!isLoading)
            return;
        foreach (var image in backgroundsImages)
            if (GetRandomHero() is { } hero && SpritesManager.GetHeroBackgroundIllustration(hero, 0) is { } picture)
                image.Sprite = picture;
    }

    public PlayerCharacterType? GetRandomHero()
    {
        if (availableHeroes.Count == 0)
            availableHeroes.AddRange(HeroDataHelper.GetAvailableHeroList());
        if (availableHeroes.Count == 0)
            return null;
        var hero = MenuChance.Draw(availableHeroes);
        availableHeroes.Remove(hero);
        return hero;
    }

    protected override void BecameActive() => onSceneLoading(true);
}
