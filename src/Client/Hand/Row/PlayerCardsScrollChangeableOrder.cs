using MinimizedViewStyle = Client.OverviewAndSelectCardsWindow.MinimizedViewStyle;

namespace Client;

/// <summary>The two cards that go back to the deck. Dragging one onto or past the other exchanges them.</summary>
public sealed class PlayerCardsScrollChangeableOrder : PlayerCardsScroll
{
    public static PlayerCardsScrollChangeableOrder Build(SceneObject parent, Rectangle lift)
    {
        var row = Build<PlayerCardsScrollChangeableOrder>(parent, CardRowStyle.Window, lift);
        row.OnDraggedCardReleased += row.Drop;
        return row;
    }

    public void Setup(MinimizedViewStyle style)
    {
    }

    private void Drop(CardContainer dragged)
    {
        var from = GetAllCardIDs().IndexOf(dragged.CardView.CardID);
        var x = Place.ToLocal(dragged.CardTransform.Position).X;
        for (var to = 0; to < CardsViews.Count; to++)
        {
            var isPassed = (x - CardsViews[to].Place.LocalPosition.X) * (to - from) > 0;
            if (to == from || !(isPassed || CardsViews[to].IsPointerInside))
                continue;
            Exchange(from, to);
            break;
        }

        ReturnDraggedCardBackToHand();
    }
}
