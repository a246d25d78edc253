using System.Text.RegularExpressions;

namespace GameLogic.Tests.Cards;

/// <summary>
/// Plays one card in a small scene and tells in words what it changed. The hero stands on space 2 of the ladder board and its
/// sidekicks on 8, 7, 6 and 1; Bigfoot stands on 3 and the Jackalope on 9: the hero is next to Bigfoot and the first sidekick next to
/// the Jackalope. All cards of the hero print 3 with boost 2. Bigfoot's hand holds Hoax (3), Larger Than Life (6) and Regroup (2). Fog lies
/// on 0, 6 and 11.
/// </summary>
internal sealed class CardScene
{
    private const int Own = 0;
    private const int Enemy = 1;

    private static readonly SceneDecks Loader = new();
    private static readonly int[] SidekickPlaces = [8, 7, 6, 1];

    private readonly GameModel _game;
    private readonly GameRun _run;
    private readonly Script _script = new();

    /// <param name="whoseTurn">0 for the hero, 1 for Bigfoot.</param>
    private CardScene(PlayerCharacterType hero, PlayerCharacterType opponent, int whoseTurn)
    {
        var seed = 0;
        do
            _game = TestGames.Start(++seed, [hero, opponent], Loader);
        while (_game.firstTurnOwnerPlayerId != whoseTurn);
        _run = new GameRun(_game, [_script, _script]);
        while (!_game.GenerateExpectedActionsList(whoseTurn).Any(action => action is StartManeuverEAD))
            _run.Step();

        foreach (var player in _game.Players)
        {
            foreach (var fighter in player.GetAllFighters())
                _game.PlaceFighter(fighter, []);
            player.SetStack(CardHolderType.DrawPile,
                [.. player.Deck.CardsOnDrawPile.Concat(player.cardInHand).OrderByDescending(card => card.IndexAtDeck)]);
            player.SetStack(CardHolderType.Hand, []);
        }

        Place(_game.Players[Own].Heroes[0], 2);
        for (var i = 0; i < _game.Players[Own].SideKicks.Count; i++)
            Place(_game.Players[Own].SideKicks[i], SidekickPlaces[i]);
        Place(_game.Players[Enemy].Heroes[0], 3);
        foreach (var sidekick in _game.Players[Enemy].SideKicks.Take(1))
            Place(sidekick, 9);
        Take(Enemy, [3, 6, 8]);
        foreach (var (token, field) in new[] { (0, 0), (1, 6), (2, 11) })
            PlaceFog(token, field);
    }

    /// <param name="play">
    /// "attack", "defend" or "scheme". Behind it, in any order: "sidekick" (it acts instead of the hero), "the Jackalope" (it is
    /// attacked instead of Bigfoot), "against N" (Bigfoot's card N answers or attacks).
    /// </param>
    /// <param name="before">What is special about the scene, see <see cref="Arrange"/>.</param>
    /// <param name="choices">The decisions to take when they come up, see <see cref="Script"/>. All others fall to the simplest
    /// answer.</param>
    /// <returns>What changed: health, places, cards, the heroes' own numbers.</returns>
    public static string Play(PlayerCharacterType hero, int card, string play, string before = "", string choices = "") =>
        Play(hero, card, play, before, choices, out _);

    /// <param name="steps">The kinds of all questions that came up, and of all answers.</param>
    /// <param name="opponent">Stands in Bigfoot's place.</param>
    /// <inheritdoc cref="Play(PlayerCharacterType, int, string, string, string)"/>
    public static string Play(PlayerCharacterType hero, int card, string play, string before, string choices, out HashSet<Type> steps,
        PlayerCharacterType opponent = PlayerCharacterType.BigfootPlayer)
    {
        var isDefence = play.StartsWith("defend");
        var scene = new CardScene(hero, opponent, isDefence ? Enemy : Own);
        scene.Take(Own, [card]);
        foreach (var part in Parts(before))
            scene.Arrange(part);
        scene._script.Choices = [.. Parts(choices)];
        var opposing = Regex.Match(play, @"against (\d+)") is { Success: true } match ? int.Parse(match.Groups[1].Value) : -1;
        if (opposing >= 0 && !scene._game.Players[Enemy].cardInHand.Any(held => held.IndexAtDeck == opposing))
            scene.Take(Enemy, [opposing]);

        var own = scene.Fighter(Own, play.Contains("sidekick") ? FighterType.Sidekick : FighterType.Hero);
        var enemy = scene.Fighter(Enemy, play.Contains("the Jackalope") ? FighterType.Sidekick : FighterType.Hero);
        scene._script.Roles = isDefence ? (enemy, own) : (own, enemy);
        scene._script.Cards = isDefence ? (opposing, card) : (card, opposing);
        var changes = scene.PlayAndTell(isScheme: play.StartsWith("scheme"));
        steps = [.. scene._script.Questions, .. scene._run.Answers.Select(answer => answer.Action.GetType())];
        return changes;
    }

    private string PlayAndTell(bool isScheme)
    {
        _game.invalidateCachedExpectedActionList();
        var before = Tell();
        var owner = _game.TurnOwnerPlayerId;
        // What it costs to play at all says nothing about the card.
        before["hand"] = (int)before["hand"] - 1;
        before["enemy hand"] = (int)before["enemy hand"] - (_script.Cards is (_, -1) || isScheme ? 0 : 1);
        before[owner == Own ? "actions" : "enemy actions"] = (int)before[owner == Own ? "actions" : "enemy actions"] - 1;
        _run.Give(new GivenAnswer(isScheme
            ? new StartSchemeWithCardPAD(Find(owner, _script.Cards.First), owner)
            : new StartFightWithCardPAD(Find(owner, _script.Cards.First), owner), PerformType_Core.Manually));
        while (_run.Result is null && _game.GetFirstExpected() is not (EndActionEAD or StartActionEAD or EndYourTurnEAD))
            _run.Step();
        Assert.True(_script.Choices.Count == 0, $"never asked: {string.Join(", ", _script.Choices)}");
        return string.Join(", ",
            Tell().Where(now => !before[now.Key].Equals(now.Value)).Select(now => Difference(now.Key, before[now.Key], now.Value)));
    }

    /// <summary>
    /// "hand 3 5" adds cards to the hero's hand, "enemy hand" with or without cards replaces Bigfoot's, "discard 3" and "enemy discard 3"
    /// put cards on the discard piles, "hero at 4" and "fog0 at 4" move somebody or something, "deck 2" leaves the hero 2 cards to draw and
    /// "no deck" none, and "hero 3 health", "sidekick gone", "Bigfoot moved" (come from elsewhere this turn), "rage 2", "Big" and "Hyde"
    /// say what they say.
    /// </summary>
    private void Arrange(string part)
    {
        var words = part.Split(' ');
        var numbers = words.Where(word => int.TryParse(word, out _)).Select(int.Parse).ToList();
        var hero = _game.Players[Own].Heroes[0];
        switch (words)
        {
            case ["hand", ..]:
                Take(Own, numbers);
                break;
            case ["enemy", "hand", ..]:
                _game.Players[Enemy].SetStack(CardHolderType.Hand, []);
                Take(Enemy, numbers);
                break;
            case ["discard", ..]:
                Take(Own, numbers, CardHolderType.DiscardPile);
                break;
            case ["enemy", "discard", ..]:
                Take(Enemy, numbers, CardHolderType.DiscardPile);
                break;
            case ["deck", _] or ["no", "deck"]:
                _game.Players[Own]
                    .SetStack(CardHolderType.DrawPile, [.. _game.Players[Own].Deck.CardsOnDrawPile.TakeLast(numbers.FirstOrDefault())]);
                break;
            case ["rage", _]:
                hero.GetFirstComponentOfType<RageComponent>()!.Rage = numbers[0];
                break;
            case ["Big"]:
                hero.GetFirstComponentOfType<AliceSizeComponent>()!.Size = AliceSize.Big;
                break;
            case ["Hyde"]:
                _game.Players[Own].GetFirstComponentOfType<JekyllAndHydeAbilityPlayerComponent>()!.Personality =
                    JekyllAndHydePersonality.Hyde;
                break;
            case [var name, "moved"]:
                Fighter(name).PositionAtTheBeginningOfTurn = [0];
                break;
            case [var token, "at", _] when token.StartsWith("fog"):
                PlaceFog(token[^1] - '0', numbers[0]);
                break;
            case [var name, "at", _]:
                Place(Fighter(name), numbers[0]);
                break;
            case [var name, "gone"]:
                Fighter(name).HitPointsLeft = 0;
                _game.PlaceFighter(Fighter(name), []);
                break;
            case [var name, _, "health"]:
                Fighter(name).HitPointsLeft = numbers[0];
                break;
            default:
                throw new ArgumentException(part);
        }
    }

    private Dictionary<string, object> Tell()
    {
        var told = new Dictionary<string, object>();
        foreach (var player in _game.Players)
        {
            var whose = player.Id == Own ? "" : "enemy ";
            foreach (var fighter in player.GetAllFighters())
            {
                told[$"{NameOf(fighter)}"] = fighter.HitPointsLeft;
                told[$"{NameOf(fighter)} at"] = fighter.PlacesOnBoard is [var place] ? place.ToString() : "nowhere";
                if (fighter.GetFirstComponentOfType<RageComponent>() is { } rage)
                    told["rage"] = rage.Rage;
                if (fighter.GetFirstComponentOfType<AliceSizeComponent>() is { } size)
                    told["size"] = size.Size.ToString();
            }

            told[$"{whose}hand"] = player.cardInHand.Count;
            told[$"{whose}actions"] =
                _game.Timeline.ExpectedActions.Count(element => element.EAD is StartActionEAD && element.EAD.OwnerPlayerId == player.Id);
            if (player.GetFirstComponentOfType<JekyllAndHydeAbilityPlayerComponent>() is { } two)
                told["personality"] = two.Personality.ToString();
            foreach (var fog in player.GetFirstComponentOfType<InvisibleManFogComponent>()?.FogFields ?? [])
                told[$"fog{fog.FogId} at"] = fog.FieldId.ToString();
        }

        told["known"] = _game.Players[Enemy].cardInHand.Count(card => _game.CardManager.WasSeenBy(card, Own));
        told["guess"] = _run.Answers.Select(answer => answer.Action switch
        {
            ConfirmSuspicionCardPAD guess => guess.predictionStatus,
            MakeOpponentAttackCardPrintedValuePredictionPAD guess => guess.predictionStatus,
            _ => PredictionStatus.Invalid,
        }).Max();
        return told;
    }

    private static string Difference(string what, object before, object now) =>
        now is int number
            ? $"{what} {number - (int)before:+#;-#}"
            : $"{what.Replace(" at", "")} {(what.EndsWith(" at") ? $"to {now}" : now)}";

    private Fighter Fighter(int player, FighterType type) => _game.Players[player].GetAllFighters().First(fighter => fighter.Type == type);

    private Fighter Fighter(string name) =>
        _game.Players.SelectMany(player => player.GetAllFighters()).First(fighter => NameOf(fighter) == name);

    internal static string NameOf(Fighter fighter) => fighter.fighterID switch
    {
        (Own, 0) => "hero",
        (Own, 1) => "sidekick",
        (Own, var index) => $"sidekick{index}",
        (_, 0) => "Bigfoot",
        _ => "Jackalope",
    };

    private void Place(Fighter fighter, int field)
    {
        _game.PlaceFighter(fighter, [field]);
        fighter.PositionAtTheBeginningOfTurn = fighter.PlacesOnBoard;
    }

    private void PlaceFog(int token, int field)
    {
        var fog = _game.Players[Own].GetFirstComponentOfType<InvisibleManFogComponent>();
        fog?.MoveFog(token, field);
        fog?.MoveStartingFog(token, field);
    }

    /// <summary>Takes cards from the draw pile by their numbers.</summary>
    private void Take(int player, IReadOnlyList<int> cards, CardHolderType to = CardHolderType.Hand)
    {
        foreach (var number in cards)
        {
            var card = _game.Players[player].Deck.CardsOnDrawPile.First(card => card.IndexAtDeck == number);
            _game.Players[player].RemoveCardFromStack(CardHolderType.DrawPile, card);
            _game.Players[player].AddCardToStack(to, card);
        }
    }

    private CardID Find(int player, int number) =>
        _game.CardManager.CadrsAsList(player).First(card => card.IndexAtDeck == number && _game.Players[player].cardInHand.Contains(card));

    private static IEnumerable<string> Parts(string text) => text.Split(", ", StringSplitOptions.RemoveEmptyEntries);
}
