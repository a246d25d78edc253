namespace Client;

/// <summary>Asks which of two opponents a card is played against.</summary>
public sealed class SelectPlayerWindow : TwoTilesWindow
{
    public static SelectPlayerWindow Build(SceneObject parent) => Build<SelectPlayerWindow>(parent, "LKey_Choose Opponent Title");

    public void Setup(Player? leftPlayer, Player? rightPlayer)
    {
        DeselectAll();
        Show(Left, leftPlayer);
        Show(Right, rightPlayer);
    }

    /// <summary>0 for the left player, 1 for the right one, -1 while none is chosen.</summary>
    public int GetSelectedIndex() => Chosen(0, 1, -1);

    private static void Show(ChoiceTile tile, Player? player)
    {
        if (player is null)
            return;
        tile.Show(SpritesManager.GetPlayedHeroAvatarSprite(player.PlayerCharacterType),
            LocalizationHelper.GetHeroName(player.PlayerCharacterType),
            GameplayHelper.Instance?.GetShownName(player) ?? player.Name);
    }
}
