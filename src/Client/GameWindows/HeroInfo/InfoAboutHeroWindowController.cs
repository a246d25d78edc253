namespace Client;

/// <summary>All about a hero.</summary>
public sealed class InfoAboutHeroWindowController : ViewController
{
    public enum HeroInformationContentType { Invalid, Hero, Decklist, Discard, Hand }
    public void RequestOpenInfoAboutHero(PlayerCharacterType hero, HeroInformationContentType tab, bool animating) { }
    public override void Refresh(bool animating = true) { }
}
