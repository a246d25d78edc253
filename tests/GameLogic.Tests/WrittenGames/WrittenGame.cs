/*
 * Turns written sentences into a played game. The constructor uses up the title, the printed
 * numbers and the draws, in that order, and starts the game. Play then alternates between checking
 * statements and stepping Run, which asks this same object to decide for every player. Play and
 * Decide share one queue, whose front sentence stays until it has been checked or has given its
 * last answer, so one sentence can answer several questions. The expressions at the end are the
 * whole grammar.
 */
using System.Text.RegularExpressions;

namespace GameLogic.Tests.WrittenGames;

/// <summary>
/// Plays a game that somebody has written down in sentences. A sentence is a decision ("Merlin moves to 11") or tells what has to be
/// true at that point ("Medusa has 16 health"); confirmations and forced answers need none. Lines with # are remarks.
/// </summary>
internal sealed partial class WrittenGame : IDecider
{
    /// <summary>
    /// The number is the line in the written file and serves the fault messages.
    /// </summary>
    private readonly Queue<(int Number, string Text)> _sentences;
    private readonly GameNames _names;
    private readonly GameModel _game;

    private WrittenGame(IEnumerable<(int Number, string Text)> sentences)
    {
        _sentences = new(sentences);
        var (number, title) = _sentences.Dequeue();
        if (Title().Match(title) is not { Success: true } words)
            throw new GameFaultException($"Line {number} has to say who plays on which board, dealt with which seed.");

        var content = ContentFolder.Find();
        var numbers = new Dictionary<string, (int Value, int Boost)>(StringComparer.OrdinalIgnoreCase);
        // These lines have to be read before the game is created, because the decks are built with
        // their numbers. Naming a card twice throws.
        while (Prints().Match(_sentences.Peek().Text) is { Success: true } card)
        {
            numbers.Add(card.Groups["card"].Value, (int.Parse(card.Groups["value"].Value), int.Parse(card.Groups["boost"].Value)));
            _sentences.Dequeue();
        }

        // "King Arthur and Medusa" becomes KingArthurPlayer and MedusaPlayer, so the names have to
        // match the enum once the spaces are gone.
        _game = TestGames.Start(
            int.Parse(words.Groups["seed"].Value),
            [.. words.Groups["heroes"].Value.Split(" and ")
                .Select(hero => Enum.Parse<PlayerCharacterType>($"{hero.Replace(" ", "")}Player"))],
            new WrittenDecks(content, numbers),
            new BoardReader(content).Load(Enum.Parse<MapType>(words.Groups["map"].Value)).GetBoardModel());
        _names = new GameNames(TextTable.Load(content), _game);
        Run = new GameRun(_game, [.. _game.Players.Select(_ => this)]);
        // The decks are shuffled now; after that the written cards come on top.
        Run.Step();
        // With two such lines for one player, the cards of the later line lie above those of the
        // earlier one.
        while (Draws().Match(_sentences.Peek().Text) is { Success: true } hand)
        {
            PutOnTop(_game.Players.First(player => _names.Of(player.Id) == hand.Groups["who"].Value),
                hand.Groups["cards"].Value.Split(", "));
            _sentences.Dequeue();
        }
    }

    public GameRun Run { get; }

    /// <param name="file">Stands beside this class.</param>
    public static WrittenGame Load(string file) => new(File.ReadLines(Path.Combine(AppContext.BaseDirectory, "WrittenGames", file))
        .Select((line, index) => (index + 1, line.Trim()))
        .Where(line => line.Item2.Length > 0 && line.Item2[0] != '#'));

    /// <summary>
    /// Statements are checked before the first step too. It ends with the last sentence, whether or
    /// not the game is over.
    /// </summary>
    public void Play()
    {
        while (CheckWhatHasToBeTrue())
            Run.Step();
    }

    public PerformedActionData_core Decide(GameModel game, IReadOnlyList<ExpectedActionData_core> expected)
    {
        // Only looks at the sentence. If it fits none of the expected actions, a forced answer is
        // given instead and the sentence waits for the next question.
        var (number, sentence) = _sentences.Peek();
        if (expected.Select(action => Answer(action, sentence)).FirstOrDefault(answer => answer is not null) is { } answer)
        {
            if (IsFinal(answer))
                _sentences.Dequeue();
            return answer;
        }

        return GetOnlyAnswer(expected)
            ?? throw new GameFaultException(
                $"Line {number}, \"{sentence}\", doesn't answer {string.Join(", ", expected.Select(DescribeOffer))}.");
    }

    /// <summary>Confirmations, and choices without an alternative. What a player does with an action is always told.</summary>
    private PerformedActionData_core? GetOnlyAnswer(IReadOnlyList<ExpectedActionData_core> expected) =>
        expected is [StartManeuverEAD] ? null : OfferedAnswers.OnlyAnswerTo(expected, _game);

    /// <summary>
    /// Null means that the sentence doesn't answer this action. Most branches fall back on
    /// EndMovement, because a sentence about something else first has to close a movement that is
    /// still open.
    /// </summary>
    private PerformedActionData_core? Answer(ExpectedActionData_core action, string sentence)
    {
        var owner = action.OwnerPlayerId;
        if (Maneuvers().IsMatch(sentence))
            return action is StartManeuverEAD ? new StartManeuverPAD(owner) : EndMovement(action);
        if (Moves().Match(sentence) is { Success: true } move)
        {
            // "Merlin moves to 11" first picks Merlin and then, while he is the one moving, the
            // space 11. If another fighter is still moving, his move is ended and the sentence
            // stays for the next question.
            return action switch
            {
                SelectFighterToStartMoveEAD => Choose(action, move.Groups["who"].Value),
                MoveFighterEAD when NameOfMoving() == move.Groups["who"].Value => Choose(action, move.Groups["where"].Value),
                FinishCurrentFighterMoveEAD when NameOfMoving() != move.Groups["who"].Value => new FinishCurrentFighterMovePAD(owner),
                _ => null,
            };
        }

        // Only the space is compared; the name in front of it isn't read.
        if (Places().Match(sentence) is { Success: true } place)
            return EndMovement(action) ?? Choose(action, place.Groups["where"].Value);

        if (Boosts().Match(sentence) is { Success: true } boost)
            return action is SelectCardToBoostManeuverEAD ? Choose(action, boost.Groups["card"].Value) : null;
        if (Attacks().Match(sentence) is { Success: true } attack)
        {
            // "Medusa attacks Merlin with Feint" answers up to three questions. Choosing the
            // defender uses the sentence up, so card and attacker have to be asked for before
            // that.
            return action switch
            {
                StartFightWithCardEAD => Choose(action, attack.Groups["card"].Value),
                SelectFighterAsAttackerEAD => Choose(action, attack.Groups["who"].Value),
                SelectFighterAsDefenderEAD => Choose(action, attack.Groups["whom"].Value),
                _ => EndMovement(action),
            };
        }

        if (Schemes().Match(sentence) is { Success: true } scheme)
        {
            return action switch
            {
                StartSchemeWithCardEAD => Choose(action, scheme.Groups["card"].Value),
                SelectFighterForSchemeEAD => Choose(action, scheme.Groups["who"].Value),
                _ => EndMovement(action),
            };
        }

        // A pass skips only what may be skipped. Otherwise it can still end a movement below.
        if (Passes().IsMatch(sentence) && action.CanBeSkipped == SkipStateType_core.CanBeSkipped)
            return new SkipPAD_Core(owner);
        return EndMovement(action)
            ?? (Chooses().Match(sentence) is { Success: true } choice ? Choose(action, choice.Groups["what"].Value) : null);
    }

    /// <summary>A sentence about something else ends a movement.</summary>
    private static PerformedActionData_core? EndMovement(ExpectedActionData_core action) => action switch
    {
        FinishCurrentFighterMoveEAD => new FinishCurrentFighterMovePAD(action.OwnerPlayerId),
        FinishCurrentMovementEAD => new FinishCurrentMovementPAD(action.OwnerPlayerId),
        _ => null,
    };

    /// <summary>An attack, a scheme and a move take several answers; the last one uses the sentence up.</summary>
    private static bool IsFinal(PerformedActionData_core answer) => answer switch
    {
        StartFightWithCardPAD or SelectFighterAsAttackerPAD or StartSchemeWithCardPAD or SelectFighterToStartMovePAD => false,
        FinishCurrentFighterMovePAD or FinishCurrentMovementPAD => false,
        _ => true,
    };

    /// <summary>
    /// The end of the list is the top of the pile. For "A, B" the inserting at 0 gives B, A, so A
    /// lies last and is drawn first.
    /// </summary>
    private void PutOnTop(Player player, IReadOnlyList<string> cards)
    {
        var rest = player.Deck.CardsOnDrawPile.ToList();
        var top = new List<CardID>();
        foreach (var name in cards)
        {
            var card = rest.First(card => _names.Of(card) == name);
            // Taking the card out lets the same name find its second copy the next time.
            rest.Remove(card);
            top.Insert(0, card);
        }

        player.Deck.CardsOnDrawPile = [.. rest, .. top];
    }

    /// <summary>
    /// A discard can name several cards, which is no single choice, so its answer is put together
    /// here and a name that isn't offered throws. Everything else is looked up among the possible
    /// answers by name, with null if none bears it.
    /// </summary>
    private PerformedActionData_core? Choose(ExpectedActionData_core action, string what) => action is SelectCardToDiscardEAD discard
        ? new SelectCardToDiscardPAD([.. what.Split(" and ").Select(name => discard.CardList.First(card => _names.Of(card) == name))],
            action.OwnerPlayerId)
        : GetAnswers(action).Find(answer => NameOfChoice(answer).Equals(what, StringComparison.OrdinalIgnoreCase));

    /// <summary>Every answer to an action that offers one choice among several.</summary>
    private List<PerformedActionData_core> GetAnswers(ExpectedActionData_core action)
    {
        var answers = new List<PerformedActionData_core>();
        var choices = 1;
        // The number of choices is unknown at first. Roll stands in for the dice of PickTo and
        // learns it: if the first pass asks for one of 3, the loop goes on with 1 and 2.
        for (var choice = 0; choice < choices; choice++)
        {
            if (OfferedAnswers.PickTo(action, _game, Roll) is { } answer)
                answers.Add(answer);

            int Roll(int sides)
            {
                choices = Math.Max(choices, sides);
                // Stays in range when one answer needs several rolls. With 3 and 2 sides the
                // passes give 0 and 0, 1 and 1, 2 and 1, so not every combination is tried.
                return Math.Min(choice, sides - 1);
            }
        }

        return answers;
    }

    /// <summary>
    /// An answer is known by the first property that its own class declares; inherited ones, such
    /// as those common to all answers, are left out. An answer without any is called by the empty
    /// text.
    /// </summary>
    private string NameOfChoice(PerformedActionData_core answer) => answer.GetType().GetProperties()
        .Where(property => property.DeclaringType == answer.GetType())
        .Select(property => property.GetValue(answer))
        .Select(value => value switch
        {
            CardID card => _names.Of(card),
            FighterID fighter => _names.Of(fighter),
            IEnumerable<int> options => string.Join(" and ", options),
            _ => $"{value}",
        })
        .FirstOrDefault("");

    private string DescribeOffer(ExpectedActionData_core action) =>
        $"{action.GetType().Name} ({string.Join(", ", GetAnswers(action).Select(NameOfChoice))})";

    /// <summary>
    /// May be called only while a fighter is moving, since it takes the current movement for
    /// granted.
    /// </summary>
    private string NameOfMoving() => _names.Of(_game.CurrentMovementData!.CurrentFighterData!.fighterID);

    /// <summary>False when nothing is left of the game.</summary>
    private bool CheckWhatHasToBeTrue()
    {
        // The order matters: a statement is judged only once everything automatic has happened,
        // and a sentence without a truth value is a decision, which is left for Decide.
        while (_sentences.TryPeek(out var sentence) && IsDecisionDue() && GetTruth(sentence.Text) is { } isTrue)
        {
            Assert.True(isTrue, $"Line {sentence.Number}: {sentence.Text}");
            _sentences.Dequeue();
        }

        return _sentences.Count > 0;
    }

    /// <summary>What follows by itself comes first.</summary>
    private bool IsDecisionDue()
    {
        var owner = _game.GetFirstExpectedOwnerId();
        var expected = _game.GenerateExpectedActionsList(owner);
        // The start of a turn counts as due although it needs no decision, so that a sentence such
        // as "Turn 3, Medusa" can be checked just before it.
        return expected is [StartYourTurnEAD] || AutomaticAnswers.For(_game, expected, owner) is null && GetOnlyAnswer(expected) is null;
    }

    /// <summary>Null for a sentence that is a decision.</summary>
    private bool? GetTruth(string sentence)
    {
        var fighters = _game.Players.SelectMany(player => player.GetAllFighters());
        if (HasHealth().Match(sentence) is { Success: true } health)
            return Find(health).HitPointsLeft == int.Parse(health.Groups["health"].Value);
        // A fighter who stands on several spaces, or on none, makes this false.
        if (StandsOn().Match(sentence) is { Success: true } place)
            return Find(place).PlacesOnBoard is [var field] && field == int.Parse(place.Groups["where"].Value);
        if (IsDefeated().Match(sentence) is { Success: true } defeat)
            return Find(defeat) is { IsAlive: false, IsOnBoard: false };
        if (Holds().Match(sentence) is { Success: true } hand)
            return _game.Players.First(player => _names.Of(player.Id) == hand.Groups["who"].Value).cardInHand.Count
                == int.Parse(hand.Groups["cards"].Value);
        // A turn begins when it is due; what comes before it ends by itself.
        if (_game.GetFirstExpected() is StartYourTurnEAD && Turn().Match(sentence) is { Success: true } turn)
            return _game.CurrentRoundNumber + 1 == int.Parse(turn.Groups["turn"].Value)
                && _names.Of(_game.TurnOwnerPlayerId) == turn.Groups["who"].Value;
        // A sentence about a turn that isn't due yet ends here as well and stays in the queue.
        return null;

        // A name that no fighter bears throws, so a misspelling can't pass as a false statement.
        Fighter Find(Match match) => fighters.First(fighter => _names.Of(fighter.fighterID) == match.Groups["who"].Value);
    }

    [GeneratedRegex("^(?<heroes>.+) play on (?<map>\\w+), dealt with seed (?<seed>\\d+)$")]
    private static partial Regex Title();

    [GeneratedRegex("^(?<card>.+) prints (?<value>\\d+) with boost (?<boost>\\d+)$")]
    private static partial Regex Prints();

    [GeneratedRegex("^(?<who>.+) will draw (?<cards>.+)$")]
    private static partial Regex Draws();

    [GeneratedRegex("^.+ maneuvers$")]
    private static partial Regex Maneuvers();

    [GeneratedRegex("^(?<who>.+) moves to (?<where>\\d+)$")]
    private static partial Regex Moves();

    [GeneratedRegex("^.+ (starts|returns) on (?<where>\\d+)$")]
    private static partial Regex Places();

    [GeneratedRegex("^.+ boosts with (?<card>.+)$")]
    private static partial Regex Boosts();

    /// <summary>
    /// The groups take as much as they can, so the last "with" separates the card from the
    /// defender.
    /// </summary>
    [GeneratedRegex("^(?<who>.+) attacks (?<whom>.+) with (?<card>.+)$")]
    private static partial Regex Attacks();

    [GeneratedRegex("^(?<who>.+) carries out (?<card>.+)$")]
    private static partial Regex Schemes();

    /// <summary>
    /// The verb isn't captured: choosing, discarding, defending and adding are told apart by the
    /// question that is open.
    /// </summary>
    [GeneratedRegex("^.+ (chooses|discards|defends with|adds) (?<what>.+)$")]
    private static partial Regex Chooses();

    [GeneratedRegex("^.+ (passes|doesn't defend|adds nothing)$")]
    private static partial Regex Passes();

    [GeneratedRegex("^(?<who>.+) has (?<health>\\d+) health$")]
    private static partial Regex HasHealth();

    [GeneratedRegex("^(?<who>.+) stands on (?<where>\\d+)$")]
    private static partial Regex StandsOn();

    [GeneratedRegex("^(?<who>.+) is defeated$")]
    private static partial Regex IsDefeated();

    [GeneratedRegex("^(?<who>.+) holds (?<cards>\\d+) cards?$")]
    private static partial Regex Holds();

    [GeneratedRegex("^Turn (?<turn>\\d+), (?<who>.+)$")]
    private static partial Regex Turn();
}
