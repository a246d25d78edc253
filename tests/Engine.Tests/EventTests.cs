/*
 * Checks which objects hear of the pointer and of the selection, and in what order. A test puts
 * listeners on the canvas, drives the scripted pointer and compares the log with a string. Taken
 * returns the log and empties it, so a comparison covers only what came since the one before.
 * Positions are pixels from the middle of the window, so 0, 0 lies on an object placed there. The
 * two tests at the end do the same with colliders before a camera.
 */
namespace Engine.Tests;

public sealed class EventTests : ScriptedInputTest
{
    [Fact]
    public void Moving_between_children_tells_them_and_not_their_parent()
    {
        // P reaches from -200 to 200, A from -150 to -50 and B from 50 to 150, so the move from A
        // to B stays within P. Only y 300, beyond P's half height of 50, leaves both, the child
        // first.
        var parent = Add<Listener>(Root, "P", 0, 0, 400, 100).Object;
        Add<Listener>(parent, "A", -100, 0, 100, 100);
        Add<Listener>(parent, "B", 100, 0, 100, 100);
        Move(-100, 0);
        Assert.Equal("P.enter A.enter", Taken());
        Move(100, 0);
        Assert.Equal("A.exit B.enter", Taken());
        Move(0, 300);
        Assert.Equal("B.exit P.exit", Taken());
    }

    [Fact]
    public void A_hidden_pointer_hovers_over_nothing_but_still_clicks()
    {
        Add<Listener>(Root, "A", 0, 0, 100, 100);
        Move(0, 0);
        // The next move takes the hover away although the pointer is still on A. The click brings
        // it back, hence a second enter before the press. What follows the click is left open.
        Cursor.Visible = false;
        Move(1, 0);
        Assert.Equal("A.enter A.exit", Taken());
        Click(1, 0);
        Assert.StartsWith("A.enter A.down A.up A.click", Taken());
    }

    [Fact]
    public void A_click_needs_press_and_release_on_the_same_object()
    {
        Add<Listener>(Root, "A", 0, 0, 100, 100);
        Add<Listener>(Root, "B", 200, 0, 100, 100);
        Move(0, 0);
        Taken();
        Press();
        Move(200, 0);
        Release();
        Assert.Equal("A.down A.exit B.enter A.up", Taken());

        Click(200, 0);
        Assert.Equal("B.down B.up B.click", Taken());
        Click(200, 0, button: 1);
        Assert.Equal("B.down B.up B.click", Taken());
    }

    /// <summary>
    /// A drag does not start at 9 pixels but does at 15. When the list takes it over, C gets its up
    /// at once, before L.begin. NoThreshold starts the drag at 4 pixels already, but so short a way
    /// still counts as a click, and C.click comes with the release, before L.end.
    /// </summary>
    [Theory]
    [InlineData(9, false, "C.down C.up C.click")]
    [InlineData(15, false, "C.down C.up L.begin L.drag L.end")]
    [InlineData(4, true, "C.down C.up L.begin L.drag C.click L.end")]
    [InlineData(15, true, "C.down C.up L.begin L.drag L.end")]
    public void A_drag_of_the_list_ends_the_press_on_its_child(float way, bool noThreshold, string expected)
    {
        var list = Add<DragListener>(Root, "L", 0, 0, 400, 400, l => l.NoThreshold = noThreshold);
        Add<Listener>(list.Object, "C", 0, 0, 200, 200);
        Move(0, 0);
        Taken();
        Press();
        Move(way, 0);
        Release();
        Assert.Equal(expected, Taken());
    }

    [Fact]
    public void A_dragged_object_is_not_clicked_where_it_is_let_go()
    {
        Add<DragListener>(Root, "card", 0, 0, 300, 300);
        Move(0, 0);
        Taken();
        Press();
        Move(50, 0);
        // Coming back to the start does not undo the drag. As the card itself is both pressed and
        // dragged, its up waits for the release.
        Move(0, 0);
        Release();
        Assert.Equal("card.down card.begin card.drag card.drag card.up card.end", Taken());
    }

    [Fact]
    public void A_click_that_closes_its_window_does_not_fall_through()
    {
        var window = Box(Root, "window", 600, 400, o => o.Add<Image>()).Object;
        Add<Listener>(Root, "behind", 0, 0, 600, 400).Object.ToFirst();
        var button = Add<Button>(window, "close", 0, 0, 100, 50);
        button.Clicked += () =>
        {
            window.SetActive(false);
            Log.Add($"over {EventSystem.PointerOverUi()}");
        };
        bool? later = null;
        Move(0, 0);
        Press();
        // Runs no frame by itself, so the callback below is in place before the one frame that
        // handles the click. To the end of that frame the closed window counts as under the
        // pointer; the object behind is entered a frame later.
        ScriptedInput.Release();
        Build.InPhase(Phase.Tweens, () => later = EventSystem.PointerOverUi());
        EngineHost.Step();
        Assert.Equal("over True", Taken());
        Assert.True(later);

        EngineHost.Step();
        Assert.Equal("behind.enter", Taken());
    }

    [Fact]
    public void What_goes_away_under_the_pointer_gets_nothing_more()
    {
        var a = Add<DragListener>(Root, "A", 0, 0, 100, 100);
        Move(0, 0);
        Press();
        // Far enough for a drag and still on A, which is thus hovered, pressed and dragged when it
        // is turned off. It then hears no up, end or exit.
        Move(30, 0);
        Taken();
        a.Object.SetActive(false);
        Release();
        Assert.Equal("", Taken());
        a.Object.SetActive(true);
        EngineHost.Step();
        Assert.Equal("A.enter", Taken());
        Objects.Destroy(a.Object);
        EngineHost.Step();
        Assert.Equal("", Taken());
    }

    [Fact]
    public void All_components_of_the_nearest_object_hear_an_event_and_a_fault_stops_none()
    {
        ExpectFault("Button on A");
        var button = Add<Button>(Root, "A", 0, 0, 100, 100);
        button.Clicked += () => throw new InvalidOperationException("fault");
        button.Clicked += () => Log.Add("clicked");
        // Comes after the Button on the same object, so A.click follows clicked, even though the
        // first handler throws.
        button.Object.Add<Listener>();
        Click(0, 0);
        Assert.Equal("A.enter A.down A.up clicked A.click", Taken());
    }

    [Fact]
    public void The_selection_goes_from_one_to_the_next_and_ends_on_empty_ground()
    {
        var a = Add<Button>(Root, "A", 0, 0, 100, 100);
        var b = Add<Button>(Root, "B", 200, 0, 100, 100);
        a.Object.Add<EventTrigger>(t => t.Add(EventKind.Deselect, _ => Log.Add($"left for {EventSystem.Selected?.Name ?? "none"}")));
        b.Object.Add<EventTrigger>(t => t.Add(EventKind.Select, _ => Log.Add("B")));
        Click(0, 0);
        Assert.Same(a.Object, EventSystem.Selected);
        // Selected is already null when a hears that it is left, so a logs none and cannot learn
        // from it who comes next.
        Click(200, 0);
        Assert.Equal("left for none B", Taken());
        b.Interactable = false;
        Click(200, 0);
        Assert.Null(EventSystem.Selected);

        EventSystem.Select(a.Object);
        a.Object.SetActive(false);
        Assert.Null(EventSystem.Selected);
        Assert.Equal("", Taken());
    }

    [Fact]
    public void A_trigger_handles_only_the_kinds_that_it_has()
    {
        var parent = Add<Listener>(Root, "P", 0, 0, 200, 200);
        // The enter reaches both T and P. For down, up and click T has no entry, so these go on to
        // the parent.
        Add<EventTrigger>(parent.Object, "T", 0, 0, 100, 100,
            t => t.Add(EventKind.PointerEnter, e => Log.Add($"T over {((PointerArgs)e).Hit!.Name}")));
        Click(0, 0);
        Assert.Equal("P.enter T over T P.down P.up P.click", Taken());
    }

    [Fact]
    public void A_hovering_hand_allocates_nothing()
    {
        var parent = Add<Button>(Root, "P", 0, 0, 400, 400);
        for (var i = 0; i < 5; i++)
            parent = Add<Button>(parent.Object, $"{i}", i, 0, 300 - i, 300);
        // Goes three times from -200 to 196 in steps of 4, across the edges of the inner buttons.
        // The first run is not measured, so that what is allocated only once does not count.
        void Wander()
        {
            for (var i = 0; i < 300; i++)
                Move(i % 100 * 4 - 200, 0);
        }
        Wander();
        AssertNoGarbage(Wander);
    }

    private sealed class Touched : Component, IColliderPointer
    {
        public void OnColliderEnter() => Note("enter");
        public void OnColliderExit() => Note("exit");
        public void OnColliderDown() => Note("down");
        public void OnColliderUp() => Note($"up{(EventSystem.PointerOverUi() ? " under a window" : "")}");

        private void Note(string what) => Traced.Log.Add($"{Object.Name}.{what}");
    }

    private static BoxCollider Collider(string name, float x)
    {
        BoxCollider collider = null!;
        SceneObject.New(name, null, o =>
        {
            o.Place.LocalPosition = new(x, 0, 10);
            collider = o.Add<BoxCollider>();
            o.Add<Touched>();
        });
        return collider;
    }

    [Fact]
    public void Colliders_hear_the_mouse_and_the_pressed_one_hears_its_release()
    {
        SceneObject.New("camera", null, o => o.Add<Camera>(c =>
        {
            c.Orthographic = true;
            c.OrthographicSize = 5.4f;
        }));
        var a = Collider("A", 0);
        Collider("B", 2);
        Move(0, 0);
        Press();
        Move(200, 0);
        Release();
        Assert.Equal("A.enter A.down A.exit B.enter A.up", Taken());

        Move(0, 0);
        // Only the collider goes off and Touched stays active, so A still hears its exit, unlike a
        // canvas object that is turned off as a whole.
        a.Enabled = false;
        EngineHost.Step();
        Assert.Equal("B.exit A.enter A.exit", Taken());
    }

    [Fact]
    public void A_window_in_front_does_not_silence_colliders_but_is_known()
    {
        SceneObject.New("camera", null, o => o.Add<Camera>(c =>
        {
            c.Orthographic = true;
            c.OrthographicSize = 5.4f;
        }));
        Collider("space", 0);
        var close = Add<Button>(Root, "close", 0, 0, 50, 50);
        close.Clicked += () => close.Object.SetActive(false);
        Click(0, 0);
        Assert.Equal("space.enter space.down space.up under a window", Taken());
        EngineHost.Step();
        Assert.False(EventSystem.PointerOverUi());
    }
}
