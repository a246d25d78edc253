/*
 * Tests the judging of moves, the duties of seats and the replay of games without a server. Start
 * deals a game from a seed, and Steps plays it and yields each position with the action taken
 * there. Referee.Judge rules on a move from a device, and Referee.Replay on one that has no
 * sender. Either ruling carries the game after the move, and Taken demands acceptance and hands
 * that game on. PlayWithComingsAndGoings imitates a room whose persons come, go and give up, and
 * records a StoredGame. Seeds fix the choices, so a failure can be repeated with its seed.
 */
using System.Collections.Concurrent;
using Orvane.Logic.ObjectCore;

namespace Server.Tests;

public sealed class RefereeTests
{
    private const string StoredGames = "StoredGames.json";

    /// <summary>
    /// Shared by all tests here, also by the games that run in parallel, so starting a game must
    /// work from several threads at once.
    /// </summary>
    private static readonly RoomGames Games = new(ContentFolder.Find());
    private static readonly PlayerType[] TwoPersons = [PlayerType.Human, PlayerType.Human];
    private static readonly PlayerType[] WithComputers = [PlayerType.Human, PlayerType.Human, PlayerType.AIEasy, PlayerType.AIHard];
    private static readonly PlayerType[] FourPersons = [PlayerType.Human, PlayerType.Human, PlayerType.Human, PlayerType.Human];

    /// <summary>
    /// Judges each step of real games as sent by seat 0, the master, and by seat 1. Seats 0 and 1
    /// are persons, seats 2 and 3 computers.
    /// </summary>
    [Fact]
    public void Each_step_may_come_only_from_who_has_the_right_to_it()
    {
        var seen = new HashSet<string>();
        // Seeds 1 and 2 are always played. Further ones follow, up to 20, only while fewer than
        // four kinds of step have been met. This works because the seeds are drawn lazily while
        // the loop below fills the set.
        var seeds = Enumerable.Range(1, 20).TakeWhile(seed => seed <= 2 || seen.Count < 4);
        foreach (var (game, action) in seeds.SelectMany(seed => Steps(seed, WithComputers)))
        {
            var owner = action.OwnerPlayerId;
            var standIn = game.WhatPlayerShouldDoAlternativeOwnerAction(game.GetFirstExpected(), out _);
            // The order of the cases matters, since an automatic step also has an owner but may
            // come from either seat. The array says for seat 0 and seat 1 whether the step is
            // allowed: a person's own step only from him, a computer's only from the master, and
            // from seat 1 too where he stands in for the owner.
            var (kind, allowed) = Duties.GetAutomaticAnswer(game) is not null ? ("automatic", new[] { true, true })
                : owner < 2 ? ("a person's", [owner == 0, owner == 1])
                : standIn == 1 ? ("a stand-in's", [true, true])
                : ("the computer's", [true, false]);
            seen.Add(kind);
            if (kind == "a stand-in's")
                Assert.Equal((1, null), (new Duties([0, 1]).WaitsFor(game), new Duties([0]).WaitsFor(game)));
            var verdicts =
                Enumerable.Range(0, 2).Select(seat => Referee.Judge(game, MoveData.Write(seat, action), new(seat, seat == 0)).Verdict);
            Assert.Equal(allowed.Select(may => may ? Verdict.Taken : Verdict.NotYours), verdicts);
            // A move that names another seat than its sender's is refused, even from the master.
            Assert.Equal(Verdict.NotYours, Referee.Judge(game, MoveData.Write(1, action), new(0, IsMaster: true)).Verdict);
            // Handing a seat over is the server's own move, so a device may not send it.
            Assert.Equal(Verdict.NotYours, Referee.Judge(game, Duties.HandOver(game, 0), new(0, IsMaster: true)).Verdict);
        }

        Assert.Equal(4, seen.Count);
    }

    [Fact]
    public void A_move_is_taken_whole_or_not_at_all_and_brings_no_components()
    {
        var (game, action) = Steps(seed: 3, TwoPersons).First(step => step.Action is StartYourTurnPAD);
        var sender = new MoveSender(action.OwnerPlayerId, IsMaster: false);
        var before = StateText.HashOf(game);
        // The same action twice: the first would be legal and the second is not. The unchanged
        // hash shows that the first one was not left standing on the game.
        Assert.Equal(Verdict.Illegal, Referee.Judge(game, MoveData.Write(sender.PlayerId, action, action), sender).Verdict);
        Assert.Equal(before, StateText.HashOf(game));

        // Written before the component is added, so that the comparison shows that writing leaves
        // the component out.
        var bare = MoveData.Write(sender.PlayerId, action);
        action.AddComponent(new AlwaysLegalTag_core());
        var move = new MoveInfo_core { PlayerID = sender.PlayerId, Actions = [action] };
        Assert.Equal(bare, MoveData.Write(move));
        // In order: a move written with all types of the state, a move without actions, a saved
        // game, a move that lacks its last byte, and no data at all.
        byte[][] unreadable = [StateWriter.Write(move, StateTypes.All), MoveData.Write(sender.PlayerId), game.Save(), bare[..^1], []];
        Assert.All(unreadable, data => Assert.Equal(Verdict.Unreadable, Referee.Judge(game, data, sender).Verdict));
    }

    [Fact]
    public void An_answer_of_the_tutorial_is_refused_without_a_line_in_the_log()
    {
        // A position with an automatic answer would not do, as the test needs one in which a
        // person really decides.
        var (game, honest) = Steps(seed: 3, TwoPersons).First(step => Duties.GetAutomaticAnswer(step.Game) is null);
        var seat = honest.OwnerPlayerId;
        var (thread, logged) = (Environment.CurrentManagedThreadId, "");

        // Other tests log at the same time.
        void Note(string error)
        {
            // The event is static and hears errors of tests on other threads. The filter counts on
            // Judge doing its work on the calling thread.
            if (Environment.CurrentManagedThreadId == thread)
                logged += error;
        }

        DebugLogger_core.ErrorReported += Note;
        var ruling = Referee.Judge(game, MoveData.Write(seat, new TutorialDialogPAD(seat)), new(seat, IsMaster: true));
        DebugLogger_core.ErrorReported -= Note;
        Assert.Equal((Verdict.Illegal, ""), (ruling.Verdict, logged));
    }

    /// <summary>
    /// Changes honest moves at random, 20 times per decision, and judges them with the rights of
    /// the owner and the master together. A forged action that is taken must be one that the screen
    /// could have offered.
    /// </summary>
    [Fact]
    public void No_invented_answer_is_taken_that_a_screen_would_not_offer()
    {
        var forger = new Forger(1);
        var taken = new SortedSet<string>();
        foreach (var (game, honest) in Enumerable.Range(0, 24).SelectMany(seed => Steps(seed, seed % 3 == 0 ? WithComputers : TwoPersons)))
        {
            // Automatic steps leave nothing to choose. After more than eight findings the judging
            // stops, which keeps the failure message short.
            if (Duties.GetAutomaticAnswer(game) is not null || taken.Count > 8)
                continue;
            var seat = honest.OwnerPlayerId;
            var data = MoveData.Write(seat, honest);
            for (var i = 0; i < 20; i++)
            {
                var forged = forger.Change(data);
                // Only moves of a single action are compared with the offers, because IsOffered
                // looks at one expected action.
                if (Referee.Judge(game, forged, new(seat, IsMaster: true)).Verdict == Verdict.Taken
                    && MoveData.Read(forged)!.Actions is [var action] && !IsOffered(game, action))
                    taken.Add(StateText.Of(action));
            }
        }

        Assert.True(taken.Count == 0, string.Join('\n', taken));
    }

    [Fact]
    public void Games_end_whoever_comes_goes_and_gives_up()
    {
        for (var seed = 0; seed < 40; seed++)
            Assert.NotEmpty(PlayWithComingsAndGoings(seed).Moves);
    }

    [Fact]
    public void A_game_never_waits_for_an_absent_person_who_has_nothing_to_decide()
    {
        // Hides the static field of the same name within this method; Start still uses the field.
        const int Games = 20;
        // The games run in parallel, so the findings need a collection that several threads can
        // add to.
        var vain = new ConcurrentBag<string>();
        Parallel.For(0, Games, seed => PlayWithComingsAndGoings(seed, seed % 2 == 0 ? FourPersons : WithComputers, (game, awaited) =>
        {
            // A wait is in vain when none of the person's answers that were tried leads to another
            // position.
            if (!CanChangeCourse(game, awaited))
                vain.Add($"{game.GetFirstExpected()} of seed {seed}");
        }));
        Assert.Empty(vain);
    }

    /// <summary>Running games on a server are a start and moves, like these.</summary>
    [Fact]
    public void Stored_games_replay_to_the_same_end()
    {
        // Leads from the content folder to the source folder of the tests, so a newly written file
        // lies beside the code and not in the build output.
        var file = Path.Combine(ContentFolder.Find().Root, "..", "tests", "Server.Tests", StoredGames);
        if (!File.Exists(file))
        {
            // Without the file, three games of the present rules are recorded, each under the hash
            // of its end. The check below then compares these rules with themselves, and tells
            // something only after a later change.
            var played = Enumerable.Range(0, 3).Select(PlayWithComingsAndGoings);
            File.WriteAllText(file, Wire.Write(played.ToDictionary(game => StateText.HashOf(game.Replay()!))) + "\n");
        }

        Assert.All(Wire.Read<Dictionary<string, StoredGame>>(File.ReadAllText(file))!, stored => Assert.True(
            stored.Value.Replay() is { } end && StateText.HashOf(end) == stored.Key,
            $"This change breaks running games. Raise Protocol.Version, and delete {StoredGames} to have it written anew."));
    }

    /// <summary>
    /// Every draw of the dealing comes from the seeded generator, so the same seed and seats give
    /// the same game.
    /// </summary>
    private static GameModel Start(int seed, PlayerType[] players)
    {
        var seats =
            players.Select((type, seat) => new RoomSeat($"Player {seat}", type, SkirmoraActorCustomData.ForSeat(seat, default, [])));
        return Games.Start("room", "game", new(), [.. seats], new Random(seed).Next);
    }

    /// <summary>
    /// Yields the position before the step, together with the action as a server would read it from
    /// the message. The caller may change that action, because the game goes on with data written
    /// from the first one.
    /// </summary>
    private static IEnumerable<(GameModel Game, PerformedActionData_core Action)> Steps(int seed, PlayerType[] players)
    {
        var player = new RandomPlayer(seed);
        for (var game = Start(seed, players); !Duties.IsOver(game);)
        {
            // An automatic answer goes first; the random player is asked only where there is a
            // choice.
            var action = Duties.GetAutomaticAnswer(game) ?? player.Decide(game, game.generateExpectedActionsListForFirstAction())!;

            // A device sends an action after it has performed it, with all that the rules have noted on it.
            game.GetCopy().PerformAction(action, PerformType_Core.Manually);
            yield return (game, MoveData.Read(MoveData.Write(0, action))!.Actions[0]);
            game = Taken(Referee.Replay(game, MoveData.Write(0, action)));
        }
    }

    /// <summary>Plays his answers in many ways until somebody else is asked.</summary>
    private static bool CanChangeCourse(GameModel game, int person)
    {
        // Each of the 40 seeds plays on its own copy, so the running game is not touched.
        var outcomes = Enumerable.Range(0, 40).Select(seed =>
        {
            var (after, player) = (game.GetCopy(), new RandomPlayer(seed));
            // Plays through automatic steps as well, whoever owns them, and stops when a decision
            // belongs to somebody else or the game is over.
            while ((Duties.GetAutomaticAnswer(after) ?? Choose()) is { } answer)
                after.PerformAction(answer, PerformType_Core.Manually);

            return StateText.HashOf(after);

            PerformedActionData_core? Choose() => after.GetFirstExpectedOwnerId() == person && !Duties.IsOver(after)
                ? player.Decide(after, after.generateExpectedActionsListForFirstAction())
                : null;
        });
        // Two different ends are enough to show that the person's choice matters, and the search
        // stops at the second one.
        return outcomes.Distinct().Skip(1).Any();
    }

    private static StoredGame PlayWithComingsAndGoings(int seed) =>
        PlayWithComingsAndGoings(seed, seed % 2 == 0 ? TwoPersons : WithComputers, (_, _) => { });

    /// <summary>Every move is the one that the duties ask for, of a device or of the server.</summary>
    /// <param name="stands">Hears when the game begins to wait for a person who is away.</param>
    private static StoredGame PlayWithComingsAndGoings(int seed, PlayerType[] players, Action<GameModel, int> stands)
    {
        // Comings and goings have their own generator, apart from the one that picks the moves.
        var (chance, moves) = (new Random(seed), new RandomMoves(seed));
        var game = Start(seed, players);
        // The number of stored moves at the last reported wait. It starts at -1, which no count
        // equals, so a wait before the first move is reported too.
        var stoodAt = -1;
        var start = game.Save();
        var stored = new List<StoredMove>();
        // Those who have not given up. Who is present is kept in order of arrival, and the first
        // of them acts as master.
        List<int> seated = [.. game.Players.Where(player => player.PlayerType == PlayerType.Human).Select(player => player.Id)];
        List<int> present = [];
        for (var round = 0; !Duties.IsOver(game); round++)
        {
            // A round may pass without a move while a person is away, so only a very high number
            // of rounds means that the game is stuck.
            Assert.True(round < 50_000, $"The game of seed {seed} stands still.");
            var somebody = seated[chance.Next(seated.Count)];
            // In one round of eight the drawn person changes sides: Remove takes him out if he is
            // there, and if it finds nobody he is added.
            if (chance.Next(8) == 0 && !present.Remove(somebody))
                present.Add(somebody);
            // Only an absent person can give up, and the last one never does, so somebody can
            // still come back and end the game.
            if (seated.Count > 1 && !present.Contains(somebody) && chance.Next(200) == 0)
                seated.Remove(somebody);

            // Duties are derived from who is present, so they are built anew after each change.
            var duties = new Duties(present);
            // The order decides who acts. A seat whose person has given up is handed over first,
            // then a present person answers, then the server gives the steps that nobody is there
            // for. Only when none of these applies does the game wait for an absent person.
            if (duties.WaitsFor(game) is { } late && !seated.Contains(late))
                Keep(Duties.HandOver(game, late), null);
            else if (duties.AnsweredBy(game) is { } seat)
                Keep(MoveData.Write(moves.Next(game, duties, seat)), new MoveSender(seat, seat == present[0]));
            else if (duties.GetOrphanedSteps(game) is { } steps)
                Keep(steps, null);
            else if (duties.WaitsFor(game) is { } absent && stoodAt != stored.Count)
            {
                // The loop goes round many times during one wait. Remembering the count reports it
                // once, until another move is stored.
                stoodAt = stored.Count;
                stands(game, absent);
            }
        }

        return new StoredGame(start, stored);

        void Keep(byte[] data, MoveSender? sender)
        {
            // A move of a device is checked against its sender's rights. One of the server has no
            // sender, and only the rules are checked.
            game = Taken(sender is { } device ? Referee.Judge(game, data, device) : Referee.Replay(game, data));
            stored.Add(new StoredMove(null, data));
        }
    }

    private static GameModel Taken(Ruling ruling)
    {
        Assert.Equal(Verdict.Taken, ruling.Verdict);
        return ruling.Game;
    }

    /// <summary>Draws among the offered answers until it meets this one. The order of chosen cards is the player's own.</summary>
    private static bool IsOffered(GameModel game, PerformedActionData_core action)
    {
        // A fixed seed gives the same verdict for the same position each time.
        var chance = new Random(0);
        var expected = game.generateExpectedActionsListForFirstAction();
        // The screen also takes a click on a door that opens with an offered one.
        if (action is ChangeDoorStatePAD { SelectedLineId: var clicked } && expected.OfType<ChangeDoorStateEAD>().Any(doors =>
            doors.LineIdsWithDoors.Any(line => game.Board.Lines[line].LinesIdsWithConnectedDoors.Contains(clicked))))
            return true;
        // Skipping is offered when the first expected action allows it. For other answers up to
        // 3000 rounds are drawn from the expected actions, and one that never turns up counts as
        // not offered.
        return action is SkipPAD_Core
            ? game.GetFirstExpected()!.CanBeSkipped == SkipStateType_core.CanBeSkipped
            : Enumerable.Range(0, 3000).SelectMany(_ => expected).Select(choice => OfferedAnswers.PickTo(choice, game, chance.Next))
                .Any(offered => offered?.GetType() == action.GetType() && Lines(offered).SequenceEqual(Lines(action)));

        // Writes and reads the answer first, so that only what a message carries is compared. The
        // text is then split into words and sorted: cards chosen as 5, 3 equal cards chosen as 3,
        // 5.
        static IEnumerable<string> Lines(PerformedActionData_core answer) =>
            StateText.Of(MoveData.Read(MoveData.Write(0, answer))!).Split(' ', '\n', '[', ']').Order();
    }
}
