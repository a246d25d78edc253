namespace Orvane.AI;

/// <summary>
/// Holds the simulation against the rules: plays one game with random moves in both, and compares them at every choice. At each
/// question a root is built, which has to offer only legal moves and to play on like the state that was simulated all along.
/// </summary>
public sealed class SimulationCheck
{
    private const int MostMoves = 50_000;
    private const string BothFall = "both sides fall in one move";
    private const string FallenDecides = "what is decided for a fallen player";

    private readonly GameModel _game;
    private readonly GameRun _run;
    private readonly SimulationTally _tally;
    private readonly AIGameStateFactory _factory;
    private readonly Chance _chance;
    private readonly GameRecord _record = new();

    /// <summary>The roots that were built since the action began.</summary>
    private readonly List<FollowingState> _roots = [];
    private FollowingState _simulation;
    private MoveAnswers _answers;
    private AIMoveTypeSkirmora _lastMove;

    /// <summary>The simplification that has come into play since the last comparison.</summary>
    private string? _excuse;

    /// <param name="game">A game that has just been started.</param>
    public SimulationCheck(GameModel game, SimulationTally tally)
    {
        _game = game;
        _tally = tally;
        _run = new GameRun(game, [], Watch);
        _factory = new AIGameStateFactory(game);
        _chance = new Chance(~game.Randomizer.TimeSeed);
        foreach (var card in game.Players.SelectMany(player => game.CardManager.CadrsAsList(player.Id)))
            tally.Know(CardOf(card).name);
        RootCheck.GoOn(_run);
        _answers = new MoveAnswers(game, _factory, boostsLate: false);
        _simulation = BuildRoot();
    }

    private bool IsBetweenActions => _game is { CurrentFightInfo: null, CurrentSchemeInfo: null };

    /// <exception cref="GameFaultException">The first difference that no simplification excuses.</exception>
    public void Run()
    {
        try
        {
            for (var moves = 0; PlayOn(); moves++)
            {
                if (moves == MostMoves)
                    throw new GameFaultException("The game doesn't end.");
            }
        }
        catch (Exception fault) when (fault is GameFaultException or DifferenceException)
        {
            throw new GameFaultException($"Step {_game.Timeline.DoneActions.Count}, at or after {_lastMove}: {fault.Message}");
        }
    }

    /// <returns>False when the game is over.</returns>
    private bool PlayOn()
    {
        try
        {
            var isOver = _simulation.State.GameEnded;
            if (isOver)
                CompareWinner();
            else
                PlayOneMove();
            return !isOver;
        }
        catch (DifferenceException) when (_excuse is not null)
        {
            _tally.Excuse(_excuse);
            return StartAnew();
        }
    }

    private bool StartAnew()
    {
        if (_run.Result is not null)
            return false;
        if (IsBetweenActions)
            _excuse = null;
        _roots.Clear();
        _answers = new MoveAnswers(_game, _factory, boostsLate: false);
        _simulation = BuildRoot();
        return true;
    }

    private void PlayOneMove()
    {
        var moves = _simulation.Moves;
        _tally.Reach(_simulation.Phase.GameState);
        if (moves.Length == 0)
            throw new GameFaultException($"{_simulation.Phase.GameState} offers no move.");
        var isChoice = moves.Length > 1;
        if (isChoice)
            Compare();

        var move = _lastMove = moves[_chance.Next(moves.Length)];
        var doorMoves = RootCheck.DoorMovesAfter(_simulation.State, move);
        var doors = doorMoves[_chance.Next(doorMoves.Length)];

        // The game passes by itself what has no alternative, so it may be with the next action or the next player already.
        var isAhead = !isChoice && (_game.GetFirstExpectedOwnerId() != _simulation.Phase.VertexOwner
            || AIGameStateFactory.CalculateMovesLeft(_game) < _simulation.State.Turn.movesLeft);
        var answers = isAhead ? null : _answers.For(move, doors);
        if (answers is null && isChoice)
            throw new DifferenceException($"the game asks {_game.GetFirstExpected()?.GetType().Name}");
        var rootAfter = Give(answers ?? [], move);

        _simulation.Play(move);
        foreach (var root in _roots)
        {
            // A discard without a choice can look like the next one, which is chosen, so nobody may fall behind there.
            if (isChoice || move.Id == MoveId.Discard && root.Moves is [var only] && only == move)
                Follow(root, move);
        }

        if (doors != default)
        {
            _tally.Reach(GameState.Doors);
            _simulation.Play(doors);
            _roots.ForEach(root => root.Play(doors));
        }

        if (rootAfter is not null)
            _roots.Add(rootAfter);
    }

    /// <returns>The root at the question that follows the last answer.</returns>
    private FollowingState? Give(IEnumerable<PerformedActionData_core> answers, AIMoveTypeSkirmora move)
    {
        FollowingState? root = null;
        foreach (var answer in answers)
        {
            // A root in the middle of the move plays along, unless a fighter or token is already on its way.
            if (root is not null && _run.Answers[^1].Action is not (MoveFighterPAD or MoveFogPAD or ChangeDoorStatePAD)
                && root.Moves.Contains(move))
                _roots.Add(root);
            if (_game.IsActionLegal(answer) != ActionStatus_core.Ok)
                throw new DifferenceException($"the game refuses {answer.GetType().Name}");
            _run.Give(new GivenAnswer(answer, PerformType_Core.Manually));
            RootCheck.GoOn(_run);
            root = _run.Result is null ? BuildRoot() : null;
        }

        return root;
    }

    private FollowingState BuildRoot()
    {
        new RootCheck(_game, _factory, _chance, _tally).Run();
        return new FollowingState(_answers.BuildRoot(), _record);
    }

    private static void Follow(FollowingState root, AIMoveTypeSkirmora move)
    {
        root.CatchUp(move);
        if (!root.Moves.Contains(move))
            throw new DifferenceException($"the root built at {root.Origin} has come to {root.Phase.GameState} and doesn't offer the move");
        root.Play(move);
    }

    private void Compare()
    {
        var phase = _simulation.Phase;
        if (_game.GetFirstExpectedOwnerId() != phase.VertexOwner)
        {
            throw new DifferenceException($"player {phase.VertexOwner} is to decide on {phase.GameState}, but the game asks "
                + $"{_game.GetFirstExpectedOwnerId()} for {_game.GetFirstExpected()?.GetType().Name}");
        }

        if (!IsBetweenActions || _answers.Unspoken.Any(move => move.Id == MoveId.Discard))
            return;
        foreach (var state in _roots.Prepend(_simulation))
        {
            state.CatchUp();
            if (StateComparison.FindDifference(state.State, _game) is { } difference)
                throw new DifferenceException(state == _simulation
                    ? difference
                    : $"played on from the root at {state.Origin}, {difference}");
        }

        _excuse = null;
        if (phase.GameState == GameState.Action)
            _roots.Clear();
    }

    private void CompareWinner()
    {
        var state = _simulation.State;
        if (state.IsBeaten(0) && state.IsBeaten(1))
            _excuse = BothFall;
        if (_run.Result is not { } result || state.IsBeaten(result.winnerTeam))
            throw new DifferenceException("the simulation has ended with another winner than the game");
    }

    /// <summary>Notes what the game has just done, and which simplification it brings into play.</summary>
    private void Watch()
    {
        switch (_run.Answers[^1].Action)
        {
            case DiscardRandomCardPAD:
                var discard = _game.Timeline.DoneActions.Last(step => step.PAD is DiscardRandomCardPAD);
                _record.RandomDiscards.AddRange(discard.Results.OfType<CardMovedRAD>().Select(moved => _factory.Cards.IdOf(moved.Card)));
                break;
            case ResolveFightPAD when _game.CurrentFightInfo is { } fight:
                _record.Fights.Add((
                    _game.CalculateBattlePoints(fight.Attacker).TotalValue, _game.CalculateBattlePoints(fight.Defender).TotalValue,
                    fight.WinnerID));
                break;
            case RevealCardsUsedToFightPAD or SelectNewAttackCardForOpponentPAD
                when _game.CurrentFightInfo is { Attacker: { } attacker, Defender: { } defender }:
                NotePlayed(attacker.SelectedCardID);
                NotePlayed(defender.SelectedCardID);
                break;
            case (SelectCardFromHandToPutBackPAD or MakeChoiceToSwapOpponentsCardPrintedAndBoostValuesPAD) and var choice
                when _game.isPlayerDefeated(_game.Players[choice.OwnerPlayerId]):
                _excuse = FallenDecides;
                break;
            case ProceedSchemePAD when _game.CurrentSchemeInfo is { } scheme:
                NotePlayed(scheme.CardID);
                break;
        }
    }

    private void NotePlayed(CardID played)
    {
        if (played == CardID.Invalid)
            return;
        var card = CardOf(played);
        _tally.Reach(card.name);
        if (card.Scheme.OfType<CalmingResearch>().Any())
            _excuse = card.name;
    }

    private AICard CardOf(CardID card) => _factory.Cards[_factory.Cards.IdOf(card)];
}
