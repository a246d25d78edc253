/*
 * Creates the card helper on first use and then keeps it, bound to the GameModel of that moment.
 */
namespace Client;

public sealed partial class GameplayHelper
{
    public CardsHelper CardsHelper => field ??= new(GameModel);
}
