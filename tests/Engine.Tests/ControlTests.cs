/*
 * Tests the controls through scripted pointer, wheel and text input, with positions counted from
 * the middle of the screen. Handlers and listeners write into the shared log, and Taken returns
 * and empties it, so an assertion sees just what happened since the last Taken; leaving one out
 * moves its entries into the next. EngineHost.Step lets time pass where fades, scrolling or the
 * guard against late clicks depend on it.
 */
namespace Engine.Tests;

public sealed class ControlTests : ScriptedInputTest
{
    /// <summary>
    /// Logs the transitions instead of showing them. An exclamation mark stands for an instant one,
    /// so "Normal!" was set at once and "Normal" was not.
    /// </summary>
    private sealed class Stated : Button
    {
        protected override void DoTransition(SelectionState state, bool instant) => Traced.Log.Add($"{state}{(instant ? "!" : "")}");
    }

    [Fact]
    public void A_button_goes_through_its_states()
    {
        var button = Add<Stated>(Root, "A", 0, 0, 100, 100);
        Assert.Equal("Normal!", Taken());
        Move(0, 0);
        Press();
        Release();
        // The press selects the button before it counts as pressed, and the release leaves it
        // selected.
        Assert.Equal("Highlighted Selected Pressed Selected", Taken());
        Move(300, 0);
        // Leaving a selected button changes nothing; only the press elsewhere takes the selection
        // away and brings Normal.
        Assert.Equal("", Taken());
        Press();
        Assert.Equal("Normal", Taken());
        Release();

        Root.Add<OpacityGroup>(g => g.Interactable = false);
        button.ClearState();
        Root.Get<OpacityGroup>()!.Interactable = true;
        // Disabled comes from the group, the instant Disabled from ClearState, which still
        // respects the group, and Normal from the group being usable again.
        Assert.Equal("Disabled Disabled! Normal", Taken());
        Move(0, 0);
        button.Object.SetActive(false);
        button.Object.SetActive(true);
        // Switching off logs nothing. Switched on again, the button starts from an instant Normal,
        // although the pointer still lies over it.
        Assert.Equal("Highlighted Normal!", Taken());
    }

    [Fact]
    public void Groups_decide_about_use_sight_and_touch_separately()
    {
        var behind = Add<Button>(Root, "behind", 0, 0, 100, 100);
        var front = Box(Root, "front", 100, 100, o => o.Add<OpacityGroup>()).Object;
        var group = front.Get<OpacityGroup>()!;
        EngineHost.Step(30);
        var button = Add<Button>(front, "button", 0, 0, 100, 100);
        button.Object.Add<Listener>();
        behind.Clicked += () => Log.Add("behind");
        button.Clicked += () => Log.Add("clicked");

        group.Interactable = false;
        Assert.Equal(SelectionState.Disabled, button.State);
        Click(0, 0);
        EventSystem.Send(button.Object, EventKind.Submit, new SelectArgs());
        // A control out of use still gets the pointer, as the listener shows, but neither the
        // click nor Submit raises Clicked.
        Assert.Equal("button.enter button.down button.up button.click", Taken());
        group.Interactable = true;
        group.Alpha = 0;
        Click(0, 0);
        // There is no second enter, since the pointer has stayed over the button. Being invisible
        // does not keep it from being clicked.
        Assert.Equal("button.down button.up clicked button.click", Taken());
        group.BlocksPointer = false;
        // The button behind now takes the place under the pointer; the wait keeps the next click
        // from being taken for a late one.
        EngineHost.Step(30);
        Click(0, 0);
        Assert.Equal("button.exit behind", Taken());

        // The look follows when a control moves to another group.
        button.Colors = new() { Disabled = Color.Black, FadeDuration = 0 };
        group.Interactable = false;
        // With a fade of 0 the tint is there at once, so no step is needed before looking.
        Assert.Equal(Color.Black, button.TargetGraphic!.Tint);
        button.Object.SetParent(Root, true);
        Assert.Equal(Color.White, button.TargetGraphic.Tint);
    }

    [Fact]
    public void A_click_that_comes_late_does_not_reach_the_button_that_has_taken_the_place()
    {
        var skip = Add<Button>(Root, "skip", 0, 0, 100, 100);
        var confirm = Add<Button>(Root, "confirm", 0, 0, 100, 100);
        skip.Clicked += () => Log.Add("skip");
        confirm.Clicked += () => Log.Add("confirm");
        confirm.Object.SetActive(false);
        Click(0, 0);
        skip.Object.SetActive(false);
        confirm.Object.SetActive(true);
        EngineHost.Step(10);
        // Ten steps after confirm appeared and 2 pixels from the last click, this still counts as
        // meant for skip, so nothing is logged.
        Click(2, 0);
        Assert.Equal("skip", Taken());

        EngineHost.Step(10);
        // After ten more steps the same click counts, even without the pointer having left.
        Click(2, 0);
        Move(100, 0); // who comes from elsewhere has seen it
        Click(0, 0);
        Assert.Equal("confirm confirm", Taken());
    }

    [Fact]
    public void A_state_tints_the_graphic_and_leaves_its_color()
    {
        var button = Add<Button>(Root, "A", 0, 0, 100, 100, b => b.Colors = new() { Highlighted = Color.Black, FadeDuration = 0.5f });
        var image = button.Object.Get<Image>()!;
        ScriptedInput.MoveTo(Middle);
        // The numbers fit sixty steps a second, with the first spent on noticing the pointer: 15
        // of the 30 steps of the fade bring the tint to 0.5, and 15 more to black.
        EngineHost.Step(16);
        Assert.Equal(0.5f, image.Tint.R, 0.01f);
        EngineHost.Step(15);
        Assert.Equal((Color.Black, Color.White), (image.Tint, image.Color));
    }

    [Fact]
    public void One_toggle_of_a_group_is_on()
    {
        var group = Root.Add<ToggleGroup>();
        Toggle Make(string name, float x)
        {
            var toggle = Add<Toggle>(Root, name, x, 0, 50, 50, t => t.Group = group);
            toggle.Changed += on => Log.Add($"{name} {on}");
            return toggle;
        }
        var (a, b) = (Make("A", 0), Make("B", 100));
        // Logs nothing, so the "A False" below comes from B being switched on, and it comes before
        // B's own change.
        a.SetQuietly(true);
        b.IsOn = true;
        Assert.Equal("A False B True", Taken());
        Click(100, 0);
        // A click cannot switch off the last toggle of the group, yet it is reported. Setting the
        // same value from code, as below, is not.
        Assert.Equal((true, "B True"), (b.IsOn, Taken()));
        b.IsOn = true;
        Assert.Equal("", Taken());
        // The quiet way still keeps the group's rule: B goes off, but without its event.
        a.SetQuietly(true);
        Assert.Equal((false, ""), (b.IsOn, Taken()));
        Assert.Same(a, group.Active);

        group.AllowNone = true;
        Click(0, 0);
        // Submit works like a click and switches B on, after the click has left the group with
        // none.
        EventSystem.Send(b.Object, EventKind.Submit, new SelectArgs());
        Assert.Equal("A False B True", Taken());
    }

    [Fact]
    public void A_slider_jumps_to_the_press_and_follows_the_drag()
    {
        var slider = Add<Slider>(Root, "S", 0, 0, 200, 20, s =>
        {
            s.Max = 10;
            s.Whole = true;
            s.HandleRect = Box(s.Object, "handle", 20, 20, o => o.Add<Image>());
        });
        slider.Changed += v => Log.Add($"{v}");
        // The slider reaches from -100 to 100, so -60 is 40 of 200 along it, a fifth of 10.
        Move(-60, 0);
        Press();
        Assert.Equal(2, slider.Value);
        Near(Middle + new Vector2(-60, 0), new(slider.HandleRect!.WorldCentre.X, slider.HandleRect.WorldCentre.Y));
        // This would be 2.25 and is rounded to 2 again, so no change is raised. In the next moves
        // the height does not count, and 999 is held to the maximum.
        Move(-55, 0);
        Move(0, 300);
        Move(999, 0);
        Release();
        Assert.Equal("2 5 10", Taken());

        // Taken at its edge, the handle does not jump.
        slider.SetQuietly(5);
        Move(8, 0);
        Press();
        Assert.Equal((5f, ""), (slider.Value, Taken()));
    }

    private ScrollView List(float contentHeight, Action<ScrollView>? configure = null) =>
        Add<ScrollView>(Root, "view", 0, 0, 200, 200, view =>
    {
        // Pivot and anchors are in the upper left corner, so the content starts at the top of the
        // view and its Y grows as the list scrolls down.
        view.Content =
            Box(view.Object, "content", 200, contentHeight, o => o.Rect!.Pivot = o.Rect.AnchorMin = o.Rect.AnchorMax = new(0, 1));
        configure?.Invoke(view);
    });

    [Fact]
    public void A_view_scrolls_by_drag_beyond_the_threshold_without_a_click()
    {
        var view = List(1000);
        // The centre of the content lies 400 below that of the view, so 420 puts the button 20
        // above the middle, under the pointer.
        var button = Add<Button>(view.Content!.Object, "button", 0, 420, 200, 100);
        button.Clicked += () => Log.Add("clicked");
        Assert.Equal(new Vector2(0, 1), view.Normalized);
        Move(0, 0);
        Press();
        Assert.Equal(SelectionState.Pressed, button.State);
        Move(0, 15);
        // 15 is beyond the threshold: the drag takes over and the button loses its press, so the
        // release will not click it.
        Assert.NotEqual(SelectionState.Pressed, button.State);
        Move(0, 90);
        // The first 10 of the 90 are used up by the threshold. 1000 - 200 = 800 can be scrolled,
        // so the rest gives 1 - 80 / 800 = 0.9.
        Assert.Equal(80, view.Content.AnchoredPosition.Y, 0.1f);
        Assert.Equal(0.9f, view.Normalized.Y, 0.001f);
        Release();
        Assert.Equal("", Taken());
        Assert.True(view.Velocity.Y > 100);

        var before = view.Content.AnchoredPosition.Y;
        // The list runs on after the release and must come to a full stop, not just grow slow.
        EngineHost.Step(600);
        Assert.True(view.Content.AnchoredPosition.Y > before);
        Assert.Equal(0, view.Velocity.Y);
    }

    [Fact]
    public void Borders_give_way_and_pull_back()
    {
        var view = List(400);
        Move(0, 0);
        Press();
        // Pulls the list down although it is at its top. It follows only in part, by 20 to 60
        // instead of 110, and returns to 0 once released.
        Move(0, -110);
        EngineHost.Step(30);
        var beyond = view.Content!.AnchoredPosition.Y;
        Assert.InRange(beyond, -60, -20);
        Release();
        EngineHost.Step(30);
        Assert.Equal(0, view.Content.AnchoredPosition.Y, 0.01f);

        view.Movement = ScrollMovement.Clamped;
        view.Velocity = new(0, 5000);
        EngineHost.Step(30);
        // Clamped content stops at its limit, 400 - 200 = 200, and loses its speed there.
        Assert.Equal((200f, 0f), (view.Content.AnchoredPosition.Y, view.Velocity.Y));
    }

    [Fact]
    public void Wheel_bar_and_code_move_the_same_content()
    {
        var bar = Add<Scrollbar>(Root, "bar", 300, 0, 20, 200, b =>
        {
            b.Axis = Axis.Y;
            b.HandleRect = Box(b.Object, "handle", 20, 0, o => o.Add<Image>());
        });
        var view = List(400, v =>
        {
            v.VerticalBar = bar;
            v.Sensitivity = 50;
        });
        view.Changed += p => Log.Add($"{p.Y}");
        bar.Changed += value => Log.Add($"bar {value}");
        Move(0, 0);
        // Empties the log of what building the list has reported.
        Taken();
        ScriptedInput.Wheel(-1);
        // One notch moves 50 of the 200 that can be scrolled, from 1 to 0.75, but not at once:
        // right after it the view is still on its way.
        Assert.InRange(view.Normalized.Y, 0.76f, 0.95f);
        EngineHost.Step(15);
        Assert.Equal((0.75f, 0.75f, 0.5f), (MathF.Round(view.Normalized.Y, 4), MathF.Round(bar.Value, 4), bar.Size));
        ScriptedInput.Wheel(9);
        EngineHost.Step(15);
        // The bar reports its change before the view does.
        Assert.EndsWith("bar 1 1", Taken());

        Click(300, -90);
        Assert.Equal((0f, 0f), (bar.Value, view.Normalized.Y));
        view.Normalized = new(0.3f, 0.5f);
        EngineHost.Step();
        // The content is as wide as the view, so there is nothing to scroll sideways and the 0.3
        // becomes 0.
        Assert.Equal((0.5f, 0f), (bar.Value, view.Normalized.X));
        view.Content!.SetSize(Axis.Y, 150);
        EngineHost.Step(60);
        // Content of 150 fits into the view of 200: the bar is filled and the list returns to its
        // top.
        Assert.Equal((1f, 1f, 0f), (view.Normalized.Y, bar.Size, view.Content.AnchoredPosition.Y));
    }

    [Fact]
    public void The_bar_in_a_copied_list_moves_the_copy_alone()
    {
        // The bar lies inside the view and is copied with it, so the copy must refer to its own
        // bar and not to the one of the source.
        var list = List(400, v => v.VerticalBar = Add<Scrollbar>(v.Object, "bar", 90, 0, 20, 200, b => b.Axis = Axis.Y));
        var copy = Objects.Clone(list.Object, Root).Get<ScrollView>()!;
        EngineHost.Step();
        copy.VerticalBar!.Value = 0.5f;
        Assert.Equal((0.5f, 1f), (copy.Normalized.Y, list.Normalized.Y));
    }

    private Dropdown Dropdown(float y = 0) => Add<Dropdown>(Root, "choice", 0, y, 200, 40, d =>
    {
        d.Caption = SceneObject.New("caption", d.Object).Add<Label>();
        d.Model = SceneObject.New("model", d.Object, list =>
        {
            // The model stays switched off; what opens is a separate child named "Dropdown List".
            list.SetActive(false);
            var rect = list.Rect!;
            // Anchored along the lower edge of the control with its pivot at the top, so the list
            // hangs below at full width.
            rect.AnchorMin = default;
            rect.AnchorMax = new(1, 0);
            rect.Pivot = new(0.5f, 1);
            rect.SizeDelta = new(0, 300);
            SceneObject.New("Viewport", list, viewport =>
            {
                viewport.Rect!.Stretch();
                SceneObject.New("Content", viewport, content =>
                {
                    var inner = content.Rect!;
                    inner.AnchorMin = new(0, 1);
                    inner.AnchorMax = Vector2.One;
                    inner.Pivot = new(0.5f, 1);
                    inner.SizeDelta = default;
                    // The group stacks the entries and the fitter makes the content as high as
                    // they need together, three times 30, which gives the open list its height of
                    // 90.
                    content.Add<LinearGroup>(g =>
                    {
                        g.Axis = Axis.Y;
                        g.ControlWidth = true;
                        g.ExpandWidth = true;
                    });
                    content.Add<SizeFitter>(f => f.Height = Fit.Preferred);
                    Box(content, "Item", 0, 30, item =>
                    {
                        item.Add<Image>();
                        item.Add<DropdownItem>(i =>
                        {
                            i.Toggle = item.Add<Toggle>();
                            i.Label = SceneObject.New("label", item, l => l.Rect!.Stretch()).Add<Label>();
                        });
                    });
                });
            });
        });
        d.AddOptions("one", "two", "three");
    });

    [Fact]
    public void A_drop_down_opens_over_everything_and_takes_a_choice()
    {
        var choice = Dropdown();
        // Made after the control and lying where the list opens, so it would get the clicks if the
        // list were not above everything.
        Add<Listener>(Root, "cover", 0, -60, 600, 80);
        choice.Changed += i => Log.Add($"{i}");
        Click(0, 0);
        Assert.True(choice.IsOpen);
        var content = choice.Object.Find("Dropdown List/Viewport/Content")!;
        Assert.Equal(["one", "two", "three"], content.Children.Select(c => c.GetInChildren<Label>()!.Text));
        Assert.True(content.Children[0].Get<Toggle>()!.IsOn);
        Assert.Equal(90, choice.Object.Child("Dropdown List")!.Rect!.Size.Y);

        // The entries begin at -20 and are 30 high, so -65 falls on the second, index 1.
        Click(0, -65);
        Assert.Equal(("1", false, 1, "two"), (Taken(), choice.IsOpen, choice.Value, choice.Caption!.Text));

        // The chosen one closes the list, too; a press elsewhere reaches nothing else.
        Click(0, 0);
        Click(0, -65);
        Assert.False(choice.IsOpen);
        Taken();
        Click(0, 0);
        // Beside the list, which ends at 100, but on the cover, which ends at 300. The press only
        // closes the list; the cover notices the pointer but gets no down or click.
        Click(250, -60);
        Assert.Equal((false, "cover.enter"), (choice.IsOpen, Taken()));

        Click(0, 0);
        EngineHost.Step(30); // a hurried hand opens it only
        Click(0, 0);
        Assert.False(choice.IsOpen);
        Taken();

        choice.Open();
        var copy = Objects.Clone(choice.Object, Root).Get<Dropdown>()!;
        // A copy made while the list is open starts closed and without the list.
        Assert.Equal((false, null), (copy.IsOpen, copy.Object.Child("Dropdown List")));
        copy.Open();
        Assert.True(copy.IsOpen && choice.IsOpen);
        Objects.Destroy(copy.Object);
        choice.Object.SetActive(false);
        Assert.False(choice.IsOpen);
        choice.Value = 99;
        // 99 is held to the last index, and the change is reported.
        Assert.Equal((2, "2"), (choice.Value, Taken()));
    }

    [Fact]
    public void A_drop_down_at_the_lower_edge_opens_upwards()
    {
        var choice = Dropdown(-500);
        choice.Open();
        var list = choice.Object.Child("Dropdown List")!.Rect!;
        // Only 20 pixels remain below the control, too few for 90. The control's centre is at 40,
        // its upper edge 20 higher, and the list's centre another 45.
        Assert.Equal(540 - 500 + 20 + 45, list.WorldCentre.Y, 0.1f);
    }

    [Fact]
    public void Copies_of_controls_keep_their_state_and_work_on_their_own_parts()
    {
        // The source lies 400 to the left and its copy 400 to the right, so a click reaches only
        // one of them.
        var source = Box(Root, "source", 400, 400, o => o.Rect!.AnchoredPosition = new(-400, 0)).Object;
        var group = source.Add<ToggleGroup>();
        Toggle Make(string name, float y) =>
            Add<Toggle>(source, name, 0, y, 50, 50, t => (t.Group, t.Checkmark) = (group, t.Object.Get<Image>()));
        var (a, b) = (Make("A", 100), Make("B", 160));
        a.IsOn = true;
        var page = SceneObject.New("page", source);
        Add<Toggle>(page, "C", 0, 0, 50, 50, t => t.Group = group);
        page.SetActive(false);
        var slider =
            Add<Slider>(source, "slider", 0, 0, 200, 20, s => (s.Max, s.Value, s.HandleRect) = (10, 4, Box(s.Object, "handle", 20, 20)));
        var field = Add<InputField>(source, "field", 0, -100, 200, 40, f =>
        {
            f.Label = SceneObject.New("text", f.Object).Add<Label>();
            f.SetQuietly("abc");
        });

        var copy = Objects.Clone(source, Root, o => o.Rect!.AnchoredPosition = new(400, 0));
        // The copied C must already belong to the copied group to switch the copied A off,
        // although its page has not been active.
        copy.Find("page/C")!.Get<Toggle>()!.IsOn = true; // on a page that nobody has opened yet
        Assert.False(copy.Child("A")!.Get<Toggle>()!.IsOn);
        copy.Child("A")!.Get<Toggle>()!.IsOn = true;
        Assert.False(copy.Find("page/C")!.Get<Toggle>()!.IsOn);
        T Copied<T>(string name) where T : class => copy.Child(name)!.Get<T>()!;
        Assert.Equal((true, 4f, "abc", "abc"), (Copied<Toggle>("A").IsOn, Copied<Slider>("slider").Value, Copied<InputField>("field").Text,
            Copied<InputField>("field").Label!.Text));
        Click(400, 160);
        // 90 right of the slider's centre is 190 of 200 along it, or 9.5 of 10.
        Click(400 + 90, 0);
        Click(400, -100);
        ScriptedInput.Type("d");
        Assert.Equal((false, true, 9.5f), (Copied<Toggle>("A").IsOn, Copied<Toggle>("B").IsOn, Copied<Slider>("slider").Value));
        // Four characters are the copied "abc" and the typed "d", wherever the click has put the
        // caret.
        Assert.Equal((1, 4),
            (copy.Child("field")!.Children.Count(c => c.Name == "field Input Caret"), Copied<InputField>("field").Text.Length));
        // Nothing done to the copy may show in the source.
        Assert.Equal((true, false, 4f, "abc"), (a.IsOn, b.IsOn, slider.Value, field.Text));
        Assert.Equal(0.4f, slider.HandleRect!.AnchorMin.X, 0.001f);
    }
}
