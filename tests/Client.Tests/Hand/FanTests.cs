/*
 * Builds a Sinbad hand for every size from one card to twelve and points at card after card, by
 * mouse or by stick, to see that exactly the one pointed at is lifted. A second test compares each
 * card of a Little Red hand with its right neighbour. Both register a scene and then open it with
 * the inherited Show, which must run before Row is read.
 */
namespace Client.Tests.Hand;

/// <summary>Hands of every size, walked from the first card to the last.</summary>
public sealed class FanTests : HandTest
{
    private static readonly int[] Designs = [1, 12, 7, 4, 13, 2, 3, 0, 8, 9, 10, 7];

    [Theory, InlineData(false), InlineData(true)]
    public void Each_card_of_one_to_twelve_is_lifted_alone(bool gamepad)
    {
        for (var count = 1; count <= Designs.Length; count++)
        {
            var designs = Designs[..count];
            Scenes.Register($"fan-{count}",
                () => HandStage.Build(PlayerCharacterType.SinbadPlayer, designs, stage => stage.LetCardsBePlayed()));
            Show($"fan-{count}");
            Assert.Equal(count, Row.CardsViews.Count);
            if (gamepad)
            {
                ScriptedInput.Pad(PadButton.LeftStick, frames: 3);
                Hand.GamepadFocusCards();
            }

            foreach (var slot in Row.CardsViews)
            {
                // Focusing the hand already lifts the first card, so the stick is pushed only from
                // the second on: three cards take two pushes.
                if (!gamepad)
                    ScriptedInput.MoveTo(PointOf(slot));
                else if (slot != Row.CardsViews[0])
                    ScriptedInput.Stick(Side.Left, Vector2.UnitX, 2);
                Pass(0.4f);
                Assert.Same(slot, Assert.Single(Row.CardsViews, card => card.IsSlideOut));
            }
        }
    }

    /// <summary>The order in which she discards is her game.</summary>
    [Fact]
    public void No_card_covers_the_sign_of_another_in_the_hand_of_Little_Red()
    {
        Scenes.Register("signs", () => HandStage.Build(PlayerCharacterType.LittleRedPlayer, [0, 1, 2, 3, 4, 5, 6, 8, 9, 11], _ => { }));
        Show("signs");
        Span<Vector3> corners = stackalloc Vector3[4];
        foreach (var (slot, next) in Row.CardsViews.Zip(Row.CardsViews.Skip(1)))
        {
            var sign = slot.CardView.Object.GetInChildren<CardLittleRedRibbonView>()!.Object.Child("Icon")!.Rect!;
            sign.Corners(corners);
            // In the neighbour's own space its left edge lies at minus half a card width, so a
            // corner left of that is uncovered.
            foreach (var corner in corners)
                Assert.True(next.CardTransform.ToLocal(corner).X < -CardView.DefaultCardWidth / 2);
        }
    }
}
