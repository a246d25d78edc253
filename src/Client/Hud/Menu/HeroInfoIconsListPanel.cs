/*
 * Keeps a row of deck icons in step with the players of the game and passes their clicks on as one
 * event. Refresh builds icons only when there are too few and reuses those it has.
 */
namespace Client;

/// <summary>A row with the deck of each player of the game.</summary>
public sealed class HeroInfoIconsListPanel : Component
{
    private readonly List<HeroInfoIconElement> _heroInfoElements = [];

    public event Action<PlayerCharacterType>? OnHeroDeckInfoClick;

    public static HeroInfoIconsListPanel Build(SceneObject parent) =>
        Ui.Row(parent, "Decks", _ => { }, gap: 8).Add<HeroInfoIconsListPanel>();

    public HeroInfoIconElement? GetElement(PlayerCharacterType hero) => _heroInfoElements.Find(icon => icon.characterType == hero);

    public void Refresh()
    {
        var players = GameModel.Instance?.Players ?? [];
        while (_heroInfoElements.Count < players.Count)
            _heroInfoElements.Add(HeroInfoIconElement.Build(Object, hero => OnHeroDeckInfoClick?.Invoke(hero)));
        // Spare icons are hidden, not removed: going from 4 players to 2 switches off icons 2 and
        // 3.
        for (var i = 0; i < _heroInfoElements.Count; i++)
        {
            _heroInfoElements[i].Object.SetActive(i < players.Count);
            if (i < players.Count)
                _heroInfoElements[i].Setup(players[i].PlayerCharacterType);
        }
    }
}
