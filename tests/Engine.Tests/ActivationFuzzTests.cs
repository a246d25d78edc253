/*
 * Drives random trees of objects through 300 short games per seed and checks that the engine tells
 * each component of its life in the right order. Act makes one random move; a move can set off
 * component steps, which call Act again, so changes arrive in the middle of other changes.
 * Restless notes in flags what it has been told, throws when a step comes at the wrong time, and
 * compares its notes with the engine's view after every outer move.
 */
namespace Engine.Tests;

/// <summary>Components that switch, add, move and destroy one another at random, also from inside their own steps.</summary>
public sealed class ActivationFuzzTests : EngineTest
{
    private static Random _random = new();
    /// <summary>
    /// Filled by the constructor of Restless and cleared only between games, so destroyed
    /// components stay in it and can be picked for further moves.
    /// </summary>
    private static readonly List<Restless> All = [];
    private static readonly List<(RoutineHandle Routine, Restless Owner)> Routines = [];
    /// <summary>
    /// Limits the moves that one outer move can set off. Without it, steps that call Act could go
    /// on setting off one another without end.
    /// </summary>
    private static int _budget;

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Every_component_gets_its_steps_in_order_whatever_the_others_do(int seed)
    {
        AllowFault("A routine can't start", "can't become a child");
        for (var game = 0; game < 300; game++)
        {
            // Games stay below 300, so the numbers of different seeds don't meet: seed 2, game 17
            // gives 2017, and the same number leads to the same random choices.
            _random = new Random(seed * 1000 + game);
            _budget = 0;
            Restart();
            All.Clear();
            Routines.Clear();
            for (var move = 0; move < 40; move++)
            {
                _budget = 6;
                Act();
                // Frames run after moves 0, 5, 10 and so on, so several changes pile up between
                // them, and steps inside the frame spend what is left of the budget.
                if (move % 5 == 0)
                    EngineHost.Step();
                Assert.True(EngineHost.Errors == 0, $"seed {seed}, game {game}, move {move}: {EngineHost.ErrorLines.FirstOrDefault()}");
                // An unfinished routine needs a living owner on an active object; whether the
                // owner itself is enabled doesn't matter.
                Assert.All(Routines, r => Assert.True(r.Routine.IsDone || Objects.Exists(r.Owner) && r.Owner.Object.ActiveInHierarchy));
                foreach (var component in All)
                    component.Check($"seed {seed}, game {game}, move {move}");
            }
        }

        _budget = 0;
    }

    private static void Act()
    {
        if (_budget-- <= 0)
            return;
        if (All.Count == 0)
        {
            Make(null);
            return;
        }

        var one = All[_random.Next(All.Count)];
        var other = All[_random.Next(All.Count)];
        switch (_random.Next(10))
        {
            case 0 or 1:
                Make(_random.Next(3) == 0 ? null : one.Object);
                break;
            case 2:
                one.Object.Add<Restless>(c => c.Enabled = _random.Next(2) == 0);
                break;
            case 3 or 4:
                one.Object.SetActive(!one.Object.ActiveSelf);
                break;
            case 5:
                one.Enabled = !one.Enabled;
                break;
            case 6:
                // Going below its own descendant would close a loop, so the object moves to the
                // top instead.
                one.Object.SetParent(other.Object.IsWithin(one.Object) ? null : other.Object, _random.Next(2) == 0);
                break;
            case 7:
                Objects.Destroy(_random.Next(2) == 0 ? one : one.Object);
                break;
            case 8:
                Routines.Add((one.Start(Wait2()), one));
                break;
            default:
                Objects.Clone(one.Object);
                break;
        }
    }

    private static void Make(SceneObject? parent)
    {
        if (parent is not null && !Objects.Exists(parent))
            parent = null;
        SceneObject.New("o", parent, o =>
        {
            o.Add<Restless>();
            if (_random.Next(2) == 0)
                SceneObject.New("inner", o, i => i.Add<Restless>());
            if (_random.Next(4) == 0)
                o.SetActive(false);
        });
    }

    private static Routine Wait2()
    {
        yield return Wait.NextFrame;
        // Stands between two waits, so the move may stop the very routine that makes it while that
        // still has a frame to go.
        Act();
        yield return Wait.NextFrame;
    }

    [Cloneable]
    private sealed class Restless : Component
    {
        private bool _isCreated, _isActive, _hadFirst, _isGone;

        public Restless() => All.Add(this);

        public void Check(string when)
        {
            if (Object is null)
                return;
            Assert.True(_isActive == IsOn, $"{when}: told {_isActive}, is {IsOn}");
            Assert.True(!IsOn || _isCreated, when);
            Assert.True(Objects.Exists(this) || !_isActive, when);
        }

        private void Is(bool right, string step)
        {
            if (!right)
                throw new InvalidOperationException(
                    $"{step} at the wrong time: created {_isCreated}, active {_isActive}, first {_hadFirst}, gone {_isGone}, on {IsOn}");
        }

        protected override void Created()
        {
            Is(!_isCreated && !_isGone, "created");
            _isCreated = true;
            Act();
        }

        protected override void BecameActive()
        {
            Is(_isCreated && !_isActive && !_isGone && IsOn, "active");
            // Set before Act, which may switch this same component off at once; BecameInactive
            // would otherwise find the flag still false and throw.
            _isActive = true;
            Act();
        }

        protected override void FirstFrame()
        {
            // _hadFirst is never reset, so going off and on again must not bring a second first
            // frame.
            Is(_isActive && !_hadFirst, "first frame");
            _hadFirst = true;
            Act();
        }

        protected override void EveryFrame()
        {
            Is(_isActive && _hadFirst, "frame");
            if (_random.Next(10) == 0)
                Act();
        }

        protected override void BecameInactive()
        {
            Is(_isActive, "inactive");
            _isActive = false;
            Act();
        }

        protected override void Destroyed()
        {
            Is(_isCreated && !_isActive && !_isGone, "destroyed");
            _isGone = true;
            Act();
        }
    }
}
