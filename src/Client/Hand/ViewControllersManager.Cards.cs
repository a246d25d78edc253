/*
 * Builds the hand and the cards window, prepares both for a game, and sends a dragged card home
 * from whichever of the two rows holds it. BuildCardViews has to run first, because it fills the
 * two properties that the other methods read.
 */
namespace Client;

// The hand, and the window in which cards are chosen.
public sealed partial class ViewControllersManager
{
    public PlayerCardsPanel PlayerCardsPanel { get; private set; } = null!;
    public OverviewAndSelectCardsWindow OverviewAndSelectCardsWindow { get; private set; } = null!;

    /// <summary>The card that the player drags goes back to its row. False when he drags none.</summary>
    public bool ReturnDraggedCard()
    {
        // The hand may have no row yet, hence the nullable elements. Of the window's rows, only
        // the one that is shown is searched.
        var row = ((PlayerCardsScroll?[])[PlayerCardsPanel.CardsScroll, OverviewAndSelectCardsWindow.CardsScroll])
            .FirstOrDefault(row => row?.DraggedCard is not null);
        row?.ReturnDraggedCardBackToHand();
        return row is not null;
    }

    partial void BuildCardViews()
    {
        // The hand comes first, since the window is handed the panel and keeps it.
        Ui.GameCanvas("Hand", CanvasOrder.Hand, canvas => PlayerCardsPanel = PlayerCardsPanel.Build(canvas));
        Ui.GameCanvas("Cards Window", OverviewAndSelectCardsWindow.Order,
            canvas => OverviewAndSelectCardsWindow = OverviewAndSelectCardsWindow.Build(canvas, PlayerCardsPanel));
        viewControllers.Add(OverviewAndSelectCardsWindow);
    }

    partial void SetupCardViews(GameModel game)
    {
        PlayerCardsPanel.SetupScrolls(game.Players.Count);
        PlayerCardsPanel.SetGamepadNeighbours(PlayersPanelController.PlayersPanelLeftContent.BackButton.Focus(),
            PlayersPanelController.PlayersPanelButtonContent.ManeuverButton.Focus());
        OverviewAndSelectCardsWindow.SetupEmptyCards();
    }
}
