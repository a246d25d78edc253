namespace Orvane.Logic;

public sealed partial class GameModel
{
    /// <summary>Moves a card from one place of the player to the top of another; false, and no change, when it isn't there.</summary>
    private bool MoveCardWithRAD(CardID card, int playerId, CardHolderType from, CardHolderType to)
    {
        var player = Players[playerId];
        var index = player.GetCardIndex(from, card);
        if (index < 0)
            return false;
        player.RemoveCardFromStack(from, card);
        player.AddCardToStack(to, card);
        Timeline.AddRADToCurrentAction(new CardMovedRAD(from, to, card, playerId, index));
        return true;
    }
}
