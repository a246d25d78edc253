namespace Client;

// The hand, and the window in which cards are chosen.
public sealed partial class ViewControllersManager
{
    public PlayerCardsPanel PlayerCardsPanel { get; private set; } = null!;
    public OverviewAndSelectCardsWindow OverviewAndSelectCardsWindow { get; private set; } = null!;

    partial void BuildCardViews()
    {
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
