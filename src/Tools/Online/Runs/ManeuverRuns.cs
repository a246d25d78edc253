/*
 * Brings a headless client into a running game, lets Ann confirm a maneuver, makes trouble and
 * checks that the maneuver is still there. Each public run hands its trouble to Run, which gives
 * it a server and a thread of its own. The constructor first has two devices play up to a fitting
 * turn, then starts the client in Ann's place. Waiting goes through Turn, which steps the engine
 * and the devices' loop on that one thread, so neither moves on while a method here merely blocks.
 * At the end the client leaves the room, and the game that the server has stored must equal what
 * the client showed.
 */
using System.Diagnostics;
using Client;
using Core;
using CoreOnline;
using Engine;
using Orvane.Managers;
using Workbench;

namespace Tools;

/// <summary>
/// A whole client without a window, whose player has confirmed a maneuver. She may still take it back, so the server doesn't know of it
/// yet. Whatever happens to her line and her program then, the maneuver must be in the game.
/// </summary>
public sealed class ManeuverRuns : IDisposable
{
    private const string Ann = "ann";

    /// <summary>After so long the server gives automatic steps that no device gives.</summary>
    private static readonly TimeSpan LongThought = TimeSpan.FromSeconds(32);
    private static readonly TimeSpan Silence = TimeSpan.FromSeconds(25);

    private readonly LocalServer _server;
    private readonly FaultyLine _line;
    /// <summary>
    /// Work of the devices goes on only when Turn runs what was posted here.
    /// </summary>
    private readonly MainLoop _bobsLoop = new();
    private readonly string _roomId;
    private Device[] _devices = [];
    /// <summary>
    /// False while the constructor prepares the game, so that Turn doesn't step an engine that
    /// hasn't been started.
    /// </summary>
    private bool _hasClient;

    /// <summary>
    /// The order counts: the client needs the line to sign in through and the id of the room to
    /// join.
    /// </summary>
    private ManeuverRuns(LocalServer server)
    {
        _server = server;
        _line = new FaultyLine(server.Address);
        _roomId = Await(PrepareGame);
        StartClient();
    }

    private static OnlineSystems Systems => (OnlineSystems)OnlineManager_core.Instance!;
    /// <summary>
    /// Null while no game is on the screen. A return into the game is recognized by another object
    /// here.
    /// </summary>
    private static GameplayController? Controller => GameplayHelper.Instance?.Controller;

    /// <summary>Where the figures stand after how many steps.</summary>
    private static string Position => Describe(Controller!.gameModel);

    /// <summary>The network is gone for a while without a reset, and she plays on.</summary>
    public static Task<string> FreezeLine() => Run(run =>
    {
        run.StartManeuver();
        run.Pass(LongThought);
        // Both directions go silent while the connections stay open, so the client gets no sign of
        // a break from the socket.
        run._line.SwallowsCalls = run._line.SwallowsAnswers = true;
        var frozen = Stopwatch.StartNew();
        run.FinishManeuver();
        var position = Position;
        // The silence has run since before the maneuver was finished. If that took 4 s, 21 s are
        // left; if it took longer than the whole silence, Pass returns at once.
        run.Pass(Silence - frozen.Elapsed);
        run._line.SwallowsCalls = run._line.SwallowsAnswers = false;
        run.WaitForReturn();
        run.DemandHeldManeuver(position);
        return "thought for 32 s, played on into a silence of 25 s";
    });

    public static Task<string> CutLine() => Run(run =>
    {
        run.StartManeuver();
        run.FinishManeuver();
        // Noted before the cut, because the client comes back with a new controller and a new
        // model to compare with.
        var position = Position;
        run._line.Cut();
        run.WaitForReturn();
        run.DemandHeldManeuver(position);
        return "the line broke after the maneuver";
    });

    public static Task<string> CloseWindow() => Run(run =>
    {
        run.StartManeuver();
        run.FinishManeuver();
        var position = Position;
        App.Quit();
        // One more frame is stepped after the call to quit. Only then does StartClient set up
        // engine and scenes anew, sign in again and join the same room.
        EngineHost.Step();
        run.StartClient();
        Demand.That(Position == position, "the maneuver has ended with the program");
        return "the window was closed after the maneuver";
    });

    public void Dispose()
    {
        EngineHost.Reset();
        Composition.Reset();
        Array.ForEach(_devices, device => device.Dispose());
        _line.Dispose();
    }

    // A client is static, and keeps to one thread.
    private static Task<string> Run(Func<ManeuverRuns, string> trouble) => Task.Factory.StartNew(() =>
    {
        var server = Task.Run(() => ServerInside.StartNew(TimeProvider.System)).Result;
        try
        {
            using var run = new ManeuverRuns(server);
            var told = trouble(run);
            // The position is read while the game is still on the screen. The server is asked only
            // after the client is out of the room, since the maneuver may have been held back
            // until then.
            var position = Position;
            Controller!.ExitToMenuOrLobby();
            run.WaitFor(() => !Systems.LobbySystem.IsInRoom, "the way out");
            var stored = run.Await(() => server.Export(run._roomId)).Game!.Replay()!;
            Demand.That(Describe(stored) == position, "the server has another game than the player has left");
            server.DemandNoError();
            return $"{told}; it stayed, and the server has it";
        }
        finally
        {
            // Also reached when a demand fails. By then the using above has disposed the client
            // and its line, so the server goes last.
            Task.Run(() => server.DisposeAsync().AsTask()).Wait();
        }
    }, CancellationToken.None, TaskCreationOptions.LongRunning, TaskScheduler.Default);

    /// <summary>
    /// The number of done actions, then the places of the fighters, player by player. A lost or
    /// doubled maneuver changes the number even if the figures stand alike.
    /// </summary>
    private static string Describe(GameModel game) => $"{game.Timeline.DoneActions.Count}: "
        + string.Join(' ', game.Players.SelectMany(player => player.GetAllFighters()).SelectMany(fighter => fighter.PlacesOnBoard));

    /// <summary>Two devices play until Ann has two actions before her. Bob's stays.</summary>
    private async Task<string> PrepareGame()
    {
        // Ann must come first, because device 0 leaves below and makes way for the client that
        // signs in under her name.
        _devices = [await Device.Register(_server.Address, Ann), await Device.Register(_server.Address, "bob")];
        var room = await Device.StartGameAt(IsStartOfAnnsTurn, _devices, places: 2);
        await _devices[0].Leave();
        return room;
    }

    /// <summary>
    /// At least two actions must be open to her: after the maneuver FinishManeuver waits for a
    /// further question to her, and with a single action her turn might be over.
    /// </summary>
    private static bool IsStartOfAnnsTurn(GameModel game) => game.Players[0].Deck.CardsOnDrawPile.Count > 1
        && game.GenerateExpectedActionsList(0).Exists(action => action is StartManeuverEAD)
        && game.Timeline.ExpectedActions.Count(step => step.EAD is StartActionEAD) > 1;

    private void StartClient()
    {
        EngineHost.StartHeadless(1280, 720);
        _hasClient = true;
        WorkbenchScenes.Compose();
        Scenes.LoadAsync(Composition.FirstScene);
        WaitFor(() => Scenes.Current == Composition.FirstScene && !SceneLoader_core.Instance.IsSceneLoading, "the menu");
        // The client goes through the faulty line, while the devices talk to the server directly.
        // Trouble on that line therefore strikes Ann's client alone.
        ChosenServer.Choose(_line.Address);
        Systems.AuthorizationSystem.SignIn(Ann, BarePlayer.Password);
        WaitFor(() => Systems.ClientStateSystem.IsConnected, "the sign-in");
        Systems.LobbySystem.JoinToRoom(_roomId);
        WaitFor(() => Systems.LobbySystem.IsInRoom, "the way into the room");
        GameplayController.StartNextSceneWithoutReplay();
        SceneLoader_core.Instance.LoadMultiplayerGame(Systems);
        WaitForQuestion();
    }

    private void StartManeuver()
    {
        Click(() => Controller!.viewControllersManager.PlayersPanelController.PlayersPanelButtonContent.ManeuverButton.Object);
        WaitFor(() => Controller is { IsWaitingForPlayer: true, currentState: MovementState }, "the maneuver");
    }

    /// <summary>Moves figures until one has left its space, and confirms.</summary>
    private void FinishManeuver()
    {
        var views = Controller!.viewControllersManager;
        var (offers, mouse, game) = (new ScreenOffers(views), new MouseDevice(new Random(1)), Controller.gameModel);
        while (game.Timeline.GetLastPerformedAction() is not MoveFighterPAD)
        {
            // If no space is on offer, MaxBy gives null, nothing is clicked, and the loop looks
            // again after the next question.
            if (offers.Find().Where(offer => offer.Target is SpaceController).MaxBy(offer => offer.Liking) is { } space)
                mouse.Take(space);
            WaitForQuestion();
        }

        while (Controller.currentState is MovementState)
        {
            // Nothing can be confirmed before the question about a door behind the figure is answered.
            if (offers.Find().Find(offer => offer.Target.Object.GetInParents<CloseOrOpenDoorWindow>() is not null) is { } answer)
                mouse.Take(answer);
            else
                Click(() => views.PlayersPanelController.PlayersPanelButtonContent.ConfirmButton.Object);
            WaitForQuestion();
        }
    }

    /// <summary>
    /// Both must hold: an equal position shows that the maneuver was kept, and the possible undo
    /// that it hasn't become final through the trouble.
    /// </summary>
    private void DemandHeldManeuver(string position)
    {
        Demand.That(Position == position, $"the game has jumped from {position} to {Position}");
        Demand.That(Controller!.canUndoLastAction(0), "the maneuver can't be taken back any more");
    }

    private void WaitForReturn()
    {
        // Call this before the client can have built its game anew, or the new controller would be
        // taken for the old one. The wait also ends when there is no controller for a moment, so
        // the question is awaited afterwards.
        var before = Controller;
        WaitFor(() => Controller != before, "the way back into the game");
        WaitForQuestion();
    }

    private void WaitForQuestion() => WaitFor(() => Controller is { IsWaitingForPlayer: true, IsLeaving: false }
        && !SceneLoader_core.Instance.IsLoadingScreenVisible && !PopUpWindow.IsAnyPopupInstanceVisible(), "the player's next question");

    /// <summary>
    /// The object is looked up afresh on each try and once more for the click, as the scene may
    /// change between turns.
    /// </summary>
    private void Click(Func<SceneObject> find)
    {
        WaitFor(() => SceneQuery.CanClick(find()), "a button");
        ScriptedInput.Click(find());
    }

    private T Await<T>(Func<Task<T>> work)
    {
        // Blocking on the task would never end, since its work needs Turn to go on. GetResult then
        // throws the work's own exception, not an aggregate.
        var task = _bobsLoop.Do(work);
        while (!task.IsCompleted)
            Turn();
        return task.GetAwaiter().GetResult();
    }

    private void Pass(TimeSpan time)
    {
        for (var passed = Stopwatch.StartNew(); passed.Elapsed < time;)
            Turn();
    }

    private void WaitFor(Func<bool> condition, string what)
    {
        // The condition is asked before the first turn, so one that holds already costs no frame.
        for (var waited = Stopwatch.StartNew(); !condition(); Turn())
            Demand.That(waited.Elapsed < Demand.Patience, $"waited in vain for {what}");
    }

    /// <summary>A frame at about its real rate, and what the other devices do meanwhile.</summary>
    private void Turn()
    {
        if (_hasClient)
            EngineHost.Step();
        // Checked after each frame, so that a fault in the engine ends the run there and not in a
        // later wait that runs out of patience.
        Demand.That(EngineLog.Faults.Count == 0, string.Join('\n', EngineLog.Faults));
        _bobsLoop.RunPosted();
        Thread.Sleep(10);
    }
}
