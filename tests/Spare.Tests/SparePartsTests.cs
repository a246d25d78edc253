/*
 * Drives styled controls and a drag with scripted input, in a scene opened anew for each test.
 * Hover moves the pointer, lets the scene settle and returns the object, so its size can be read
 * at once.
 */
namespace Spare.Tests;

public sealed class SparePartsTests : ToolkitTest
{
    public SparePartsTests() => Open(SparePartsScene.Name, gamepad: false);

    [Fact]
    public void Styled_controls_answer_the_pointer()
    {
        Assert.Equal(1.08f, Hover("Styled").Place.LocalScale.X);
        Assert.Equal(320, Hover("Entry 2").Rect!.Size.X);
        // The pointer is on Entry 2 by now, so the style has to be back at its normal scale.
        Assert.Equal(1, SceneQuery.Find("Styled")!.Place.LocalScale.X);
        Hover("Reveal");
        Assert.Contains("swordfish", SceneQuery.TextsOnScreen());
        foreach (var control in new[] { "Tab 3", "Hero slot", "Glowing", "Unfold" })
            Press(control);

        Assert.DoesNotContain("swordfish", SceneQuery.TextsOnScreen());
        Assert.Equal((false, true), (The<HeaderTab>("Tab 1").IsSelected, The<HeaderTab>("Tab 3").IsSelected));
        Assert.True(SceneQuery.IsVisible(SceneQuery.Find("Hero slot/Glow")!) && SceneQuery.IsVisible(SceneQuery.Find("Glowing/On")!));
        Assert.Equal(66, SceneQuery.Find("Drawer")!.Rect!.Size.Y);
    }

    [Fact]
    public void A_drag_collects_what_it_passes_and_drops_all_together()
    {
        var dropped = new List<string>();
        // Subscribed before the drag, since the drop is reported once for all the coins, in the
        // order they were passed.
        Objects.First<DragAndCollectController_core>()!.OnObjectsDropped += all => dropped.AddRange(all.Select(one => one.Object.Name));
        // Twenty frames make the pointer pass over Coin 2 on the way instead of jumping from end
        // to end.
        ScriptedInput.Drag(SceneQuery.PointOf(SceneQuery.Find("Coin 3")!), SceneQuery.PointOf(SceneQuery.Find("Coin 1")!), frames: 20);
        Assert.Equal(["Coin 3", "Coin 2", "Coin 1"], dropped);
        Assert.True(SceneQuery.IsVisible(SceneQuery.Find("Coin 2/Icon")!));
        Assert.Null(SceneQuery.Find("Spare Parts/Icon"));
    }

    private static SceneObject Hover(string name)
    {
        ScriptedInput.MoveTo(SceneQuery.Find(name)!);
        Settle();
        return SceneQuery.Find(name)!;
    }
}
