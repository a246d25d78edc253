namespace Client;

/// <summary>Asks which of two opponents a card is played against.</summary>
public sealed class SelectPlayerWindow : TwoTilesWindow
{
    public static SelectPlayerWindow Build(SceneObject parent) => Build<SelectPlayerWindow>(parent);

    public void Setup(Player? leftPlayer, Player? rightPlayer)
    {
        SetTitle("LKey_Choose Opponent Title");
        DeselectAll();
        Show(Left, leftPlayer);
        Show(Right, rightPlayer);
    }

    /// <summary>0 for the left player, 1 for the right one, -1 while none is chosen.</summary>
    public int GetSelectedIndex() => Chosen(0, 1, -1);

    private static void Show(ChoiceToggle tile, Player? player)
    {
        if (player is null)
            return;
        tile.Picture!.Sprite = SpritesManager.GetHeroRegularAvatarSprite(player.PlayerCharacterType, HeroSelectionType.NoType);
        tile.SetText(LocalizationHelper.GetHeroName(player.PlayerCharacterType),
            player.PlayerType == PlayerType.Human ? player.Name : LocalizationHelper.GetLocalizedPlayerType(player.PlayerType));
    }
}
