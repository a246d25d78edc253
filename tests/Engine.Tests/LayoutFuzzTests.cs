/*
 * Builds random trees of groups, labels, elements and fitters under a canvas, alters one object
 * per move and compares two layouts. Each round steps once, records the places, marks every
 * rectangle dirty, steps again and expects the same places. Make fills _all, from which Places
 * reads and Change picks. The choices come from _random, so the seed and game in a failure message
 * replay that game as long as the order of draws is kept.
 */
namespace Engine.Tests;

/// <summary>Only what changed is arranged anew: that must give what arranging everything gives.</summary>
public sealed class LayoutFuzzTests : EngineTest
{
    private readonly List<SceneObject> _all = [];
    private Random _random = new();

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void A_change_reaches_everything_that_rests_on_it(int seed)
    {
        for (var game = 0; game < 250; game++)
        {
            // Seed 1 covers 1000 to 1249 and seed 2 covers 2000 to 2249, so no game is played
            // twice.
            _random = new Random(seed * 1000 + game);
            _all.Clear();
            Restart();
            Make(SceneObject.New("Canvas", null, o => o.Add<Canvas>()), 3);
            var change = "start";
            for (var move = 0; move < 12; move++)
            {
                EngineHost.Step();
                var places = Places();
                foreach (var o in _all)
                    Layout.MarkDirty(o.Rect);
                EngineHost.Step();
                Assert.True(places == Places(), $"seed {seed}, game {game}, move {move}: {change}\n{places}\nshould be\n{Places()}");
                // The next round judges this change and names it in its message; round 0 judges
                // the tree as it was built.
                change = Change(_all[_random.Next(_all.Count)]);
            }
        }
    }

    private int Number(int most) => _random.Next(most);

    /// <summary>
    /// Each read draws a new number, so two reads can differ.
    /// </summary>
    private bool Maybe => _random.Next(2) == 0;

    /// <summary>
    /// One decimal hides tiny float differences between the two layouts.
    /// </summary>
    private string Places() =>
        string.Join('\n', _all.Where(o => o.ActiveInHierarchy).Select(o => $"{o.Name}: {o.Rect!.Size:0.0} at {o.Rect.LocalPosition:0.0}"));

    /// <summary>
    /// The name is the count before the object adds itself, so it equals the index in _all.
    /// </summary>
    private void Make(SceneObject parent, int depth) => SceneObject.New($"{_all.Count}", parent, o =>
    {
        _all.Add(o);
        o.Rect!.SizeDelta = new Vector2(20 + Number(300), 20 + Number(300));
        if (parent.Get<LayoutGroup>() is null && Maybe)
            o.Rect.Stretch(Number(10), Number(10));
        // Two in five become a row or column, one in five a grid, one in five a label; a 4 adds
        // nothing.
        switch (Number(5))
        {
            case 0 or 1:
                o.Add<LinearGroup>(g =>
                {
                    g.Axis = (Axis)Number(2);
                    g.Spacing = Number(10);
                    g.Padding = new Padding(Number(10));
                    g.Align = (Align)Number(9);
                    g.ControlWidth = Maybe;
                    g.ControlHeight = Maybe;
                    g.ExpandWidth = Maybe;
                    g.ExpandHeight = Maybe;
                });
                break;
            case 2:
                o.Add<GridGroup>(g =>
                {
                    g.CellSize = new Vector2(10 + Number(50));
                    g.Columns = Number(3);
                });
                break;
            case 3:
                o.Add<Label>(l =>
                {
                    l.Text = "Some words";
                    l.Size = 10 + Number(20);
                });
                break;
        }

        if (Number(4) == 0)
            o.Add<LayoutElement>(e =>
            {
                e.PreferredWidth = Number(200);
                e.PreferredHeight = Number(200) - 1;
                e.FlexibleWidth = Number(2);
                e.MinWidth = Number(50);
            });
        if (Number(4) == 0)
            o.Add<SizeFitter>(f =>
            {
                f.Width = (Fit)Number(3);
                f.Height = (Fit)Number(3);
            });
        // Up to three children on each of three further levels: at most 1 + 3 + 9 + 27 = 40
        // objects.
        for (var i = Number(4); i > 0 && depth > 0; i--)
            Make(o, depth - 1);
    });

    private string Change(SceneObject o)
    {
        var kind = Number(8);
        // A kind whose guard fails falls through to the empty action, so a move may change
        // nothing. Kind 7 refuses a new parent that lies within the object, which would close a
        // loop, and leaves stretched objects where they are.
        Action change = kind switch
        {
            0 => () => o.SetActive(!o.ActiveSelf),
            1 => () => o.SiblingIndex = Number(5),
            2 => () => o.Rect!.SetSize(new Vector2(Number(300), Number(300))),
            3 when o.Get<Label>() is { } label => () => label.Text += " more",
            4 when o.Get<LayoutElement>() is { } element => () => element.Ignore = !element.Ignore,
            5 when o.Get<LayoutElement>() is { } element => () => element.PreferredWidth += 10,
            6 when o.GetInParents<LayoutGroup>(true) is { } group => () => group.Enabled = !group.Enabled,
            7 when _all[Number(_all.Count)] is var other && !other.IsWithin(o) && o.Rect!.AnchorMin == o.Rect.AnchorMax =>
                () => o.SetParent(other, Maybe),
            _ => () => { }
            ,
        };
        change();
        return $"change {kind} of {o.Name}";
    }
}
