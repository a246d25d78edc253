/*
 * Opens a scene of the workbench and lends its tests the hand, the row of cards and the pointer
 * gestures. Show has to come first, since it fills the stage field through which Hand and Row are
 * read.
 */
namespace Client.Tests.Hand;

/// <summary>A scene of the workbench with the hand in it, and what a player does to its cards.</summary>
public abstract class HandTest : ClientFixture
{
    private HandStage? _stage;

    protected HandStage Stage => _stage!;
    protected PlayerCardsPanel Hand => Stage.Hand;
    protected PlayerCardsScroll Row => Hand.CardsScroll!;

    protected void Show(string scene)
    {
        GlobalPrefsExtensions.CombatSpeed = 0.5f;
        Open(scene);
        _stage = SceneQuery.Find("Hand Stage")!.Get<HandStage>();
        Pass(1);
    }

    /// <summary>
    /// Whole frames at 60 a second, rounded up: Pass(0.5f) steps 30 frames, and 0.01 would still
    /// step one.
    /// </summary>
    protected static void Pass(float seconds) => EngineHost.Step((int)MathF.Ceiling(seconds * 60));

    /// <summary>On the pennant, which no neighbour covers.</summary>
    protected static Vector2 PointOf(CardContainer slot) => slot.RoatetedContent.ToWorld(new Vector3(-150, 190, 0)).AsVector2();

    protected static void Click(CardContainer slot, int button = 0)
    {
        ScriptedInput.MoveTo(PointOf(slot));
        EngineHost.Step(2);
        ScriptedInput.Click(button);
    }

    protected static void MovePointerAway()
    {
        ScriptedInput.MoveTo(new Vector2(960, 1070));
        Pass(1);
    }

    /// <summary>
    /// A card still on its way fails here, so let its animation run out with Pass first.
    /// </summary>
    protected static void AssertAtHome(CardContainer slot)
    {
        Assert.Same(slot.RoatetedContent.Object, slot.CardView.Object.Parent);
        Assert.True(Vector3.Distance(slot.CardTransform.Position, slot.RoatetedContent.Position) < 0.5f);
        Assert.Equal((1, 1), (slot.CardTransform.LocalScale.X, slot.CardView.CardGroup.Alpha));
    }
}
