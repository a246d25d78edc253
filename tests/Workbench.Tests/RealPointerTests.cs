/*
 * Drags a slider, a card of the hand, a card in an ordering window and the board with the system's
 * pointer. Each test presses with Hold, moves with Carry and ends with LetGo, and reads the
 * position or value between these steps. Points are in the scene's space, where y grows upwards.
 * Take joins the steps needed to grasp a card.
 */
namespace Workbench.Tests;

/// <summary>What is dragged follows the system's own pointer while the button is held, and stays where it is let go outside.</summary>
public sealed class RealPointerTests : RealWindowTest
{
    private static readonly Vector2 Above = new(600, 850);

    private static PlayerCardsPanel Hand => SceneQuery.Find("Hand Stage")!.Get<HandStage>()!.Hand;

    [RealWindowFact]
    public void A_slider() => Play("menu-settings", () =>
    {
        var music = The<Slider>("Music/Slider");
        var start = SceneQuery.PointOf(SceneQuery.Find("Music/Slider/Track/Range/Handle")!);
        List<float> values = [music.Value];
        Hold(start);
        for (var step = 1; step <= 3; step++)
        {
            Carry(start - new Vector2(20 * step, 0));
            values.Add(music.Value);
        }

        // Each step to the left must lower the value. Equal neighbours fail as well, since
        // Distinct would make the list shorter than the four values measured.
        Assert.Equal(values.Distinct().OrderDescending(), values);
        // As far left as the last step, but 600 higher. The height must not matter, so the value
        // stays the same.
        Carry(start - new Vector2(60, -600));
        LetGo();
        Assert.Equal(values[^1], music.Value);
    });

    [RealWindowFact]
    public void A_card_of_the_hand() => Play("hand", () =>
    {
        var slot = Hand.CardsScroll!.CardsViews[2];
        Take(slot, out var held);
        foreach (var point in (ReadOnlySpan<Vector2>)[new(700, 400), new(400, 500)])
        {
            Carry(point);
            EngineHost.Step(30);
            // The point of the card that was grasped has to stay under the pointer, with less than
            // 3 units between them.
            Assert.True(Vector2.Distance(point, slot.CardTransform.ToWorld(held).AsVector2()) < 3);
        }

        Carry(Above);
        LetGo();
        // Let go up there, the card is not played and returns to its slot. The second drag ends at
        // a height of 400 and does play it.
        Assert.Null(Hand.PlayedCard);
        Until(() => !Hand.IsAnimating);
        Assert.Same(slot.RoatetedContent.Object, slot.CardView.Object.Parent);

        Take(slot, out _);
        Carry(new(600, 400));
        LetGo();
        Assert.Same(slot, Hand.PlayedCard);
    });

    [RealWindowFact]
    public void The_order_of_cards() => Play("cards-window-order", () =>
    {
        var window = SceneQuery.Find("Hand Stage")!.Get<HandStage>()!.Views.OverviewAndSelectCardsWindow;
        Until(() => !window.IsAnimating);
        var before = window.GetCardIDsFromChangeableOrderScroll();
        var slot = window.CardsScroll.CardsViews[0];
        Take(slot, out _);
        Carry(PointOf(slot) + new Vector2(350, 0));
        LetGo();
        // The window holds two cards, so carrying the first one 350 to the right swaps them.
        Assert.Equal([before[1], before[0]], window.GetCardIDsFromChangeableOrderScroll());
    });

    [RealWindowFact]
    public void The_board() => Play("board:Sarpedon", () =>
    {
        var camera = Objects.First<PerspectiveCameraController>()!;
        // The pointer is put over the board first, so that the wheel turns there.
        ScriptedInput.MoveTo(new Vector2(640, 360));
        EngineHost.Step();
        ScriptedInput.Wheel(4);
        EngineHost.Step(60);
        var start = camera.Place.Position;
        Hold(new(640, 360));
        Carry(new(540, 360));
        var near = camera.Place.Position;
        Carry(new(440, 360));
        var far = camera.Place.Position;
        // The board goes along with the pointer, so dragging it to the left moves the camera to
        // the right.
        Assert.True(start.X < near.X && near.X < far.X, $"{start} {near} {far}");
        Carry(new(440, 800));
        EngineHost.Step(30);
        var last = camera.Place.Position;
        LetGo();
        EngineHost.Step(30);
        // Letting go ends the drag at once: the camera must not drift on in the 30 frames after
        // it.
        Assert.Equal(last, camera.Place.Position);
    });

    /// <summary>
    /// A fixed point in the card's own space, so it also fits cards that are turned in the hand.
    /// </summary>
    private static Vector2 PointOf(CardContainer slot) => slot.RoatetedContent.ToWorld(new Vector3(-150, 190, 0)).AsVector2();

    /// <param name="slot">Its card is lifted first by the pointer, and then taken.</param>
    /// <param name="held">The point of the card that is held.</param>
    private static void Take(CardContainer slot, out Vector3 held)
    {
        var point = PointOf(slot);
        // Worked out before the press, because the pointer lifts the card and the same world point
        // would then lie elsewhere on it.
        held = slot.RoatetedContent.ToLocal(new Vector3(point, 0));
        Hold(point);
    }
}
