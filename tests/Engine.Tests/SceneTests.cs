/*
 * Covers changing scenes, building objects from templates and cloning them. Scenes and templates
 * are registered as builders under a name. A load is only a request that later steps carry out, so
 * the tests step the engine and then look at the load, the objects and the shared log. Templates
 * and clones are built at once and need no step.
 */
using System.Runtime.CompilerServices;

namespace Engine.Tests;

public sealed class SceneTests : EngineTest
{
    [Fact]
    public void A_scene_changes_in_the_next_frame_in_a_fixed_order()
    {
        var survivor = Build.Traced("kept", null, t => t.LogsFrames = false);
        Objects.KeepAcrossScenes(survivor.Object);
        // Logs the current scene's name in the middle of the change. The name is empty by then,
        // which is why the expected text has two blanks in a row.
        var old = Build.Traced("old", null, t => t.WhenDestroyed = () => Log.Add(Scenes.Current));
        EngineHost.Step();
        Taken();

        Scenes.Register("next", () =>
        {
            Log.Add("build");
            Build.Traced("P");
            Build.Traced("Q");
        });
        Scenes.Loaded += name => Log.Add($"loaded {name}");

        Routine Change()
        {
            var load = Scenes.LoadAsync("next");
            Log.Add("asked");
            yield return Wait.For(load);
            Log.Add($"{EngineHost.Phase} {load.IsDone}");
        }

        old.WhenFrame = () =>
        {
            // Clears itself first, so that the change is asked for only once.
            old.WhenFrame = null;
            survivor.Start(Change());
            Log.Add("after");
        };
        EngineHost.Step();
        // LoadAsync returns before anything is torn down: the frame that asked runs to its end
        // with the old scene.
        Assert.Equal("asked after", Taken());

        EngineHost.Step();
        // The old objects go first, and Loaded is raised before the builder runs. Both new objects
        // are created before either becomes active, and the waiting routine goes on later in the
        // same frame.
        Assert.Equal("old.inactive old.destroyed  loaded next build P.created Q.created P.active Q.active P.first Q.first Routines True",
            Taken());
        Assert.False(Objects.Exists(old));
        Assert.True(Objects.Exists(survivor));
        Assert.True(Scenes.IsLoaded("next"));
    }

    [Fact]
    public void The_pictures_of_the_old_scene_go_with_it()
    {
        Scenes.Register("old", () => SceneObject.New("canvas", null, canvas =>
        {
            canvas.Add<Canvas>();
            SceneObject.New<Image>("picture", canvas, i => i.Sprite = Resources.Sprite("controls", "disc"));
        }));
        Scenes.Register("new", () => { });
        Scenes.LoadAsync("old");
        EngineHost.Step(2);
        var picture = Seen();
        Assert.True(picture.IsAlive);
        Scenes.LoadAsync("new");
        EngineHost.Step(2);
        Assert.False(picture.IsAlive);

        // Must not be inlined: otherwise a reference to the texture could stay in the test's own
        // stack frame and keep it alive. Only the weak reference may leave this method.
        [MethodImpl(MethodImplOptions.NoInlining)]
        static WeakReference Seen() => new(Objects.First<Image>()!.Sprite!.Texture);
    }

    [Fact]
    public void What_cannot_be_loaded_says_so_and_the_game_goes_on()
    {
        ExpectFault("nowhere", "torn");
        var old = Build.Traced("old");
        Scenes.Register("broken", () =>
        {
            Build.Traced("half");
            throw new InvalidOperationException("torn");
        });
        var unknown = Scenes.LoadAsync("nowhere");
        var broken = Scenes.LoadAsync("broken");

        EngineHost.Step();
        Assert.True(unknown.IsDone);
        Assert.Contains("nowhere", unknown.Error);
        // An unknown name fails before the old scene is touched. The second request waits for the
        // next step.
        Assert.True(Objects.Exists(old));
        Assert.False(broken.IsDone);

        EngineHost.Step();
        Assert.Equal("torn", broken.Error);
        // Here the old scene is gone, because it is torn down before the builder gets to throw.
        Assert.False(Objects.Exists(old));
    }

    [Fact]
    public void Templates_build_fresh_trees_that_are_configured_before_they_start()
    {
        Templates.Register("Rows/Row", () => Build.Traced("row").Object);
        var parent = SceneObject.New("parent");
        // The callback runs before the object is told of its creation, so the log says "mine" and
        // not the "row" that the builder gave it.
        var row = Objects.Instantiate(Resources.Template("Rows/Row")!, parent, o => o.Get<Traced>()!.Name = "mine");
        Assert.Equal("mine.created mine.active", Taken());
        Assert.Same(parent, row.Parent);
        Assert.Null(Resources.Template("Rows/Other"));

        Assert.Throws<InvalidOperationException>(() =>
            Objects.Instantiate(Resources.Template("Rows/Row")!, parent, _ => throw new InvalidOperationException()));
        // The one child is the row from before. The failed one has neither been attached nor
        // logged anything.
        Assert.Equal((1, ""), (parent.Children.Count, Taken())); // half built is not there
    }

    /// <summary>
    /// Carries one member for each case of cloning: references into the tree and out of it, a list
    /// with both, a property, a field without the Configured attribute, and an event.
    /// </summary>
    [Cloneable]
    private sealed class Card : Component
    {
        [Configured] public Traced? Inside;
        [Configured] public SceneObject? Outside;
        [Configured] public List<Place> Places = [];
        [Configured] public string Title { get; set; } = "";
        public string Forgotten = "";
        public event Action? Clicked;

        public void Click() => Clicked?.Invoke();
    }

    [Fact]
    public void A_copy_refers_to_its_own_parts_and_has_none_of_the_listeners()
    {
        var outside = SceneObject.New("outside");
        var clicks = 0;
        var source = SceneObject.New("card", null, o =>
        {
            o.Place.LocalPosition = new Vector3(1, 2, 3);
            var inside = Build.Traced("inside", o);
            // Switched off while the tree is still being built, so neither the source nor the copy
            // logs anything, as the last assertion expects.
            inside.Object.SetActive(false);
            o.Add<Card>(c =>
            {
                c.Inside = inside;
                c.Outside = outside;
                c.Title = "Title";
                c.Forgotten = "x";
                c.Places = [inside.Place, outside.Place];
                c.Clicked += () => clicks++;
            });
        });

        var copy = Objects.Clone(source, outside);
        var card = copy.Get<Card>()!;
        Assert.Same(copy.Child("inside")!.Get<Traced>(), card.Inside);
        Assert.NotSame(source.Get<Card>()!.Inside, card.Inside);
        Assert.Same(outside, card.Outside);
        // References are replaced one by one, within lists too: the place inside the tree becomes
        // the copy's own, while the one outside stays the same.
        Assert.Equal([card.Inside!.Place, outside.Place], card.Places);
        // Forgotten lacks the attribute, so the copy has its initial value and not "x".
        Assert.Equal(("Title", ""), (card.Title, card.Forgotten));
        Assert.Equal(new Vector3(1, 2, 3), copy.Place.LocalPosition);
        Assert.False(copy.Child("inside")!.ActiveSelf);
        card.Click();
        Assert.Equal(0, clicks);
        Assert.Equal("", Taken());
    }
}
