/*
 * Checks the life of scene objects and their components: the order of the created, active, first,
 * frame, inactive and destroyed steps, and what moving, destroying or failing does to them. Traced
 * components write each step to Log as name.step, and Taken returns what has gathered and empties
 * it, so each assertion sees only what happened since the last one. A bare Taken() call throws
 * away steps from the setup. Created and active steps run inside the call that causes them,
 * whereas first and frame steps need EngineHost.Step.
 */
namespace Engine.Tests;

public sealed class ObjectTests : EngineTest
{
    [Fact]
    public void A_tree_is_created_from_the_top_then_activated_from_the_top_then_gets_its_first_frame()
    {
        SceneObject.New("root", null, root =>
        {
            // The name can be set after Add because no step runs until the callback of New has
            // ended, as the empty log below confirms.
            root.Add<Traced>().Name = "P";
            Build.Traced("C", root);
            Assert.Empty(Log);
        });
        // Created runs through the whole tree before the first active, so an active step can count
        // on its children being created.
        Assert.Equal("P.created C.created P.active C.active", Taken());

        EngineHost.Step();
        Assert.Equal("P.first C.first", Taken());
        EngineHost.Step();
        Assert.Equal("", Taken());
    }

    [Fact]
    public void Parents_start_before_their_children_even_when_they_were_made_after_them()
    {
        // The part is built before the window and parented later, yet the order follows the
        // finished tree: steps wait until the template is instantiated.
        Templates.Register("window", () =>
        {
            var part = Build.Traced("part").Object;
            var window = Build.Traced("window").Object;
            part.SetParent(window, false);
            return window;
        });
        Objects.Instantiate(Resources.Template("window")!);
        Assert.Equal("window.created part.created window.active part.active", Taken());
    }

    [Fact]
    public void An_object_that_starts_inactive_gets_its_steps_when_it_is_switched_on()
    {
        // Switching the object off in its setup holds back even the created step; a merely
        // disabled component would still get that one.
        var a = Build.Traced("A", null, t => t.Object.SetActive(false));
        EngineHost.Step();
        Assert.Equal("", Taken());

        a.Object.SetActive(true);
        Assert.Equal("A.created A.active", Taken());
        EngineHost.Step(2);
        Assert.Equal("A.first", Taken());

        a.Object.SetActive(false);
        a.Object.SetActive(true);
        EngineHost.Step();
        // Off and on again repeats neither created nor first, which come once in a lifetime.
        Assert.Equal("A.inactive A.active", Taken());
    }

    [Fact]
    public void A_parent_may_switch_its_child_off_before_the_child_gets_any_step()
    {
        SceneObject? child = null;
        SceneObject.New("root", null, root =>
        {
            root.Add<Traced>(t =>
            {
                t.Name = "P";
                // The child variable is already set here, because creation steps start only after
                // the root's callback, which fills it, has ended.
                t.WhenCreated = () => child!.SetActive(false);
            });
            child = Build.Traced("C", root).Object;
        });
        Assert.Equal("P.created P.active", Taken());

        child!.SetActive(true);
        Assert.Equal("C.created C.active", Taken());
    }

    [Fact]
    public void A_disabled_component_is_created_but_not_active_until_it_is_enabled()
    {
        var built = Build.Traced("A", null, t => t.Enabled = false);
        Assert.Equal("A.created", Taken());
        built.Enabled = true;
        EngineHost.Step();
        Assert.Equal("A.active A.first", Taken());

        Traced? self = null;
        // Disabling itself in its created step keeps the component from its active step until it
        // is enabled again.
        self = Build.Traced("B", null, t => t.WhenCreated = () => t.Enabled = false);
        EngineHost.Step();
        Assert.Equal("B.created", Taken());
        self.Enabled = true;
        EngineHost.Step();
        Assert.Equal("B.active B.first", Taken());
    }

    [Fact]
    public void Components_that_enable_and_add_one_another_while_they_start_get_each_step_once()
    {
        SceneObject.New("root", null, root =>
        {
            var late = root.Add<Traced>(t =>
            {
                t.Name = "late";
                t.Enabled = false;
            });
            // Late has been created, so enabling it gives its active step at once. The component
            // added here is created before Add returns, but becomes active only after P and Z, in
            // the order of the list.
            root.Add<Traced>(t => (t.Name, t.WhenCreated) = ("P", () =>
            {
                late.Enabled = true;
                root.Add<Traced>(n => n.Name = "new");
                Log.Add("|");
            }
            ));
            root.Add<Traced>(t => t.Name = "Z");
        });
        Assert.Equal("late.created P.created late.active new.created | Z.created P.active Z.active new.active", Taken());
    }

    [Fact]
    public void What_a_creation_step_makes_elsewhere_is_complete_when_the_call_returns()
    {
        // Unlike a component added to the object being created, a separate object goes through
        // created and active before the bar is logged, while A is still waiting for its own active
        // step.
        Build.Traced("A", null, a => a.WhenCreated = () =>
        {
            Build.Traced("single");
            Log.Add("|");
        });
        Assert.Equal("A.created single.created single.active | A.active", Taken());
    }

    [Fact]
    public void What_a_click_opens_has_its_first_frame_at_once_and_what_a_frame_step_opens_in_the_next()
    {
        var window = Build.Traced("W", null, t => t.LogsFrames = true);
        window.Object.SetActive(false);
        Taken();
        // The Events phase comes before the frame steps, so the window still gets first and frame
        // in this very frame.
        Build.InPhase(Phase.Events, () => window.Object.SetActive(true));
        EngineHost.Step();
        Assert.Equal("W.active W.first W.frame", Taken());

        var second = Build.Traced("V", null, t =>
        {
            t.LogsFrames = true;
            t.Enabled = false;
        });
        window.LogsFrames = false;
        // Enabled from within a frame step, V becomes active at once but has to wait for the next
        // frame for its first. Setting Enabled again in that frame has no further effect.
        window.WhenFrame = () => second.Enabled = true;
        Taken();
        EngineHost.Step();
        Assert.Equal("V.active", Taken());
        EngineHost.Step();
        Assert.Equal("V.first V.frame", Taken());
    }

    [Fact]
    public void Children_may_be_destroyed_while_they_are_walked()
    {
        var parent = SceneObject.New("parent");
        for (var i = 0; i < 5; i++)
            Build.Traced($"{i}", parent);
        Taken();

        var visited = new List<SceneObject>();
        // Destroying takes effect at once and removes the child from the list being walked, yet
        // the loop must neither skip a child nor throw.
        foreach (var child in parent.Children)
        {
            visited.Add(child);
            Objects.Destroy(child);
        }

        Assert.Equal(5, visited.Count);
        Assert.Empty(parent.Children);
        Assert.Equal("0.inactive 0.destroyed 1.inactive 1.destroyed 2.inactive 2.destroyed 3.inactive 3.destroyed 4.inactive 4.destroyed",
            Taken());
        // The reference isn't null after destruction, so Objects.Exists is the test to use. The
        // name can still be read, and the calls below change nothing and log no step.
        Assert.False(Objects.Exists(visited[0]));
        Assert.False(Objects.Exists(visited[0].Get<Traced>()));
        Assert.Equal("0", visited[0].Name);
        visited[0].SetActive(false);
        visited[0].SiblingIndex = 3;
        visited[0].Add<Traced>().Enabled = false;
        Assert.Equal("", Taken());
    }

    [Fact]
    public void A_second_singleton_may_destroy_itself_while_it_is_created()
    {
        Traced? instance = null;
        // The first instance registers itself; a later one finds it and destroys its own object.
        // Destroying doesn't leave the method, so the rest of the step still runs.
        void Single(Traced t) => t.WhenCreated = () =>
        {
            if (Objects.Exists(instance))
                Objects.Destroy(t.Object);
            else
                instance = t;
            Log.Add("rest");
        };

        var first = Build.Traced("1", null, Single);
        Taken();
        var second = Build.Traced("2", null, Single);
        EngineHost.Step();
        // The second never became active, so it is destroyed without an inactive step and gets no
        // first.
        Assert.Equal("2.created 2.destroyed rest 1.first", Taken());
        Assert.Same(first, instance);
        Assert.False(Objects.Exists(second));
    }

    [Fact]
    public void A_component_that_throws_costs_only_its_own_step()
    {
        // The exception must end up as a reported fault that names component and object, while the
        // other object's frame goes on.
        Build.Traced("bad", null, t => t.WhenFrame = () => throw new InvalidOperationException("no"));
        Build.Traced("good", null, t => t.LogsFrames = true);
        EngineHost.Step();
        Assert.Contains("good.frame", Taken());
        ExpectFault("Traced on bad");
    }

    [Fact]
    public void Moving_to_another_parent_keeps_what_is_asked_for_and_follows_its_activity()
    {
        // The fault comes from the last move below, where far is made its own parent; it is
        // refused and the parent stays null.
        ExpectFault("can't become a child");
        var far = SceneObject.New("far", null, o =>
        {
            o.Place.Position = new Vector3(10, 0, 0);
            o.Place.LocalScale = new Vector3(2);
            o.Place.Angles = new Vector3(0, 90, 0);
            o.Layer = 5;
        });
        var child = Build.Traced("C").Object;
        child.Place.Position = new Vector3(1, 2, 3);

        // With true the place in the world is kept, so the local values must make up for the
        // parent's shift, scale and turn. The layer is taken from the parent.
        child.SetParent(far, true);
        Assert.Equal(new Vector3(1, 2, 3), Round(child.Place.Position));
        Assert.Equal(Vector3.One, Round(child.Place.WorldScale));
        Assert.Equal(Vector3.Zero, Round(child.Place.Angles));
        Assert.Equal(5, child.Layer);

        child.SetParent(null, true);
        child.SetParent(far, false);
        Assert.Equal(new Vector3(1, 2, 3), Round(child.Place.LocalPosition));
        // With false the local (1, 2, 3) is kept: doubled to (2, 4, 6), turned by 90 degrees about
        // Y to (6, 4, -2), then moved by 10 along X.
        Assert.Equal(new Vector3(16, 4, -2), Round(child.Place.Position));

        Taken();
        far.SetActive(false);
        Assert.Equal("C.inactive", Taken());
        // Leaving the inactive parent makes the child active within the call, since it was never
        // switched off itself.
        child.SetParent(null, false);
        Assert.Equal("C.active", Taken());
        far.SetParent(far, false);
        Assert.Null(far.Parent);
    }

    /// <summary>
    /// Values such as 300 and 350 must come back as they are, not as -60 and -10.
    /// </summary>
    [Theory]
    [InlineData(30, 0, 0)]
    [InlineData(0, 200, 0)]
    [InlineData(0, 0, 350)]
    [InlineData(45, 120, 300)]
    [InlineData(300, 10, 20)]
    public void Angles_read_as_they_were_set(float x, float y, float z)
    {
        var place = SceneObject.New("o").Place;
        place.LocalAngles = new Vector3(x, y, z);
        Assert.True(Vector3.Distance(new Vector3(x, y, z), place.LocalAngles) < 0.01f, $"{place.LocalAngles}");
    }

    [Fact]
    public void Positive_angles_look_down_turn_right_and_roll_counter_clockwise()
    {
        // Z is forward, X is right and Y is up in these checks.
        static Vector3 Turned(Vector3 point, float x, float y, float z) =>
            Round(Vector3.Transform(point, Rotations.FromAngles(new Vector3(x, y, z))));
        Assert.Equal(-Vector3.UnitY, Turned(Vector3.UnitZ, 90, 0, 0));
        Assert.Equal(Vector3.UnitX, Turned(Vector3.UnitZ, 0, 90, 0));
        Assert.Equal(Vector3.UnitY, Turned(Vector3.UnitX, 0, 0, 90));
    }

    /// <summary>
    /// Adding 0f turns a negative zero into a plain one: -0.0001 rounds to -0 and comes out as 0.
    /// </summary>
    private static Vector3 Round(Vector3 v) => new(MathF.Round(v.X, 3) + 0f, MathF.Round(v.Y, 3) + 0f, MathF.Round(v.Z, 3) + 0f);
}
