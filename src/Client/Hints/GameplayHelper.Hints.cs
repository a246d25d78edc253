/*
 * Creates the HintHelper on first use and then keeps it.
 */
namespace Client;

public sealed partial class GameplayHelper
{
    public HintHelper HintHelper => field ??= new(this);
}
