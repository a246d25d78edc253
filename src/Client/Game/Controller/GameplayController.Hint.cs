/*
 * Takes the hint from the game state or from the player awaited, and hands it to the tooltip
 * controller. Both ways end in ShowHint, which sends waiting hints straight on and plain ones
 * through setupUpperTooltip. That method is also called directly to clear the line, so each public
 * entry checks IsHintSilent for itself.
 */
namespace Client;

// The hint line at the top of the screen.
public sealed partial class GameplayController
{
    /// <summary>
    /// During a replay, hints appear only while a fight is on.
    /// </summary>
    private bool IsHintSilent => ProceedingReplay && !gameplayHelper.FightHelper.IsDuringFight();

    public void setupUpperTooltip(string? mainMessage, float delay, int playerId)
    {
        if (IsHintSilent)
            return;
        // A delay of 0, as in the clearing calls, shows the text at once.
        if (delay > 0)
            Views.UpperTooltipsController.SetupTooltipDelayed(mainMessage, delay, playerId);
        else
            Views.UpperTooltipsController.SetupTooltip(mainMessage, playerId, true);
    }

    public void refreshTooltipBasedOnGameModelState(bool specialAbilityIconVisible)
    {
        if (IsHintSilent)
            return;
        gameplayHelper.HintHelper.GetLocalizedHintMessageForCurrentGameModelState(out var message);
        // NotFound empties the line, while Invalid leaves standing what it shows.
        if (message.Type == HintHelper.HintMessageType.NotFound)
            setupUpperTooltip("", 0, -1);
        else if (message.Type != HintHelper.HintMessageType.Invalid)
            ShowHint(message, specialAbilityIconVisible);
    }

    /// <summary>Names whom the game waits for, also where the next step needs no decision of his.</summary>
    public void TellWhoIsAwaited(int playerId)
    {
        if (!IsHintSilent)
            ShowHint(gameplayHelper.HintHelper.GetWaitHint(playerId), specialAbilityIconVisible: false);
    }

    private void ShowHint(HintHelper.HintMessage message, bool specialAbilityIconVisible)
    {
        var hints = Views.UpperTooltipsController;
        // Returns early, so a waiting hint uses neither message.delay nor the ability icon.
        if (message.Type == HintHelper.HintMessageType.WithWaitAnimation)
        {
            hints.ShowWaiting($"{message}", message.playerId);
            return;
        }

        setupUpperTooltip($"{message}", message.delay, message.playerId);
        // Only a message of this type whose Data is a hero goes on to the icons.
        if (message is not { Type: HintHelper.HintMessageType.SetSpecialAbilityIcon, Data: PlayerCharacterType hero })
            return;
        hints.ShowCharacerAbilityIcon(hero, specialAbilityIconVisible, false);
        hints.FightTooltipController.Message.ShowCharacerAbilityIcon(hero, specialAbilityIconVisible, false);
    }
}
