namespace Client;

/// <summary>Every card of a hero's deck, each design once.</summary>
public sealed class HeroDecklistWindow : MainMenuWindowTemplate_core
{
    private HeroDecklistView _deck = null!;
    private PlayerCharacterType _hero = PlayerCharacterType.AlicePlayer;

    public static HeroDecklistWindow Build(SceneObject parent) =>
        Ui.MenuWindow<HeroDecklistWindow>(parent, "LKey_Decklist", (window, page) =>
    {
        page.Add<WindowSky>(sky => sky.Brightness = 0.3f);
        window._deck = HeroDecklistView.Build(page);
    });

    /// <summary>The designs of a deck, one copy each. Outside a game cards carry the number of their deck.</summary>
    public static IEnumerable<Card> GetDesigns(PlayerCharacterType hero) =>
        new StandardDeckLoader(new ContentFolder(App.ContentFolder)).LoadCardsForPlayersInGame([hero])[0].SelectMany(copies => copies)
            .DistinctBy(card => card.ID.IndexAtDeck)
            .OrderBy(card => card.ID.IndexAtDeck)
            .Select(card => new Card(card.Effects, new CardID(hero.ToDeckID(), card.ID.IndexAtDeck, CardViewElement.SampleCopy),
                card.GetFirstComponentOfType<CardTypeComponentBase>()!,
                card.FighterType, card.PrintedValue, card.PrintedBoostValue, card.Name, card.NumberOfCopies,
                card.GetComponentsOfType<FixedComponent_core>().Where(tag => tag is not CardTypeComponentBase)));

    protected override void BecameActive()
    {
        _hero = GetParameters<HeroToShow>()?.Hero ?? _hero;
        Object.Find("Page/Title")!.Get<Label>()!.SayAsItIs(
            $"{LanguageManager.GetLocalized("LKey_Decklist")} – {LocalizationHelper.GetHeroName(_hero)}");
        _deck.Setup(_hero);
        base.BecameActive();
    }
}
