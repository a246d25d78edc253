/*
 * Moves the selected cards of a scripted fight to the reveal stack.
 */
namespace Orvane.Logic;

/// <summary>The cards of a scripted fight are turned over.</summary>
public sealed class TutorialRevealCardsForFightEAD(int ownerId) : ExpectedActionData_core(ownerId);
public sealed class TutorialRevealCardsForFightPAD(int ownerId) : PerformedActionData_core(ownerId);

public sealed partial class GameModel
{
    internal ActionStatus_core performAction_TutorialRevealCardsForFightPAD(TutorialRevealCardsForFightPAD pad)
    {
        // Attacker first, then defender. Both sides must exist by now, and each card goes to the
        // player named in that side's FighterID.
        foreach (var side in (PlayerFightInfo[])[CurrentFightInfo!.Attacker!, CurrentFightInfo.Defender!])
            MoveCardToRevealStackWithRAD(side.SelectedCardID, side.FighterID.PlayerID);
        return ActionStatus_core.Ok;
    }
}
