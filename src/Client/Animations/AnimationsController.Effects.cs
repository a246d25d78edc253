/*
 * Shows how card effects change a running fight: a new phase, other combat values, cancelled or
 * ignored cards and an attack card taken back. AddEffectRows ties the steps to these animations
 * and decides which player counts as the one whose effect acts. The routines read the result from
 * the game model, mostly after opening the fight window, and refresh the labels from it. The game
 * waits for the show to end, so each branch has to reach show.Finish or show.Delayed, also when
 * there is nothing to animate.
 */
namespace Client;

// What card effects do to a fight: phases, changed values, cancelled and withdrawn cards.
public sealed partial class AnimationsController
{
    /// <summary>The card of Little Red's that cancels or ignores, depending on her basket.</summary>
    private const int LittleRedsIgnoringCard = 9;

    private void AddEffectRows()
    {
        Row<CancelAllOponentFightEffectsPAD>((_, show) => Start(CancellAllOpponentFightEffects(show.EffectTarget, show)));
        // Here the effect targets the side that is cancelled, so the acting player is looked up as
        // its opponent. The row above passes the target itself as the acting player.
        Row<CancelPAD_Core>((_, show) => show.LastDone?.EAD is CancelAllOponentFightEffectsEAD or IgnoreOpponentsCardsValueEAD,
            (_, show) => Start(CancellAllOpponentFightEffects(OpponentOf(show), show)));
        // The step reports an unfulfilled condition, yet with Little Red's card 9 in the fight it
        // is shown as a cancellation. Other unfulfilled conditions do not match this row.
        Row<ConditionNotFullfilledPAD_Core>((_, show) =>
            show.LastDone?.EAD is IgnoreOpponentsCardsValueEAD && IsLittleRedIgnoring(show.Model),
            (_, show) => Start(CancellAllOpponentFightEffects(show.EffectTarget, show)), "Value not ignored");
        Row<ChangeFightPhasePAD>((_, show) => Start(Then(AnimateChangeFightPhaseEnumerator(), show.Finish)));
        Row<IncreaseCurrentCombatValuePAD>((_, show) => Start(Then(AnimateIncreaseCurrentCombatValuesEnumerator(), show.Finish)));
        // The hint is set before the values change, so that the player can read the reason while
        // the banners move.
        Row<SetCombatValuePAD>((_, show) =>
        {
            Views.UpperTooltipsController.SetupTooltipUsingEAD(show.LastDone?.EAD, true);
            Start(Then(AnimateIncreaseCurrentCombatValuesEnumerator(), show.Delayed));
        });
        Row<BoostOwnerBattleValueByLastCardOnTargetDiscardPAD>((_, show) =>
            Start(Then(AnimateIncreaseCurrentCombatValuesEnumerator(), show.Delayed)));
        Row<IgnoreOpponentsCardsValuePAD>((_, show) => IgnoreOpponentsCardValue(show));
        Row<ReturnOpponentSelectedAttackCardPAD>((_, show) => Start(Then(AnimateWithdrawAttackerCard(), () => ShowHandAndFinish(show))));
        Row<SelectNewAttackCardForOpponentPAD>((_, show) => ShowHandAndFinish(show));
    }

    /// <summary>The attacker holds his card again for as long as the defender chooses, which online may be long.</summary>
    private void ShowHandAndFinish(AnimationShow show)
    {
        if (show.Model.CurrentFightInfo?.Attacker?.FighterID.PlayerID == LocalPlayerId)
            Views.PlayerCardsPanel.RefreshForPlayer(LocalPlayerId, true);
        show.Finish();
    }

    /// <summary>
    /// Gives -1 when there is no opposing side, for instance outside a fight.
    /// </summary>
    private static int OpponentOf(AnimationShow show) => show.Model.GetFightSideAgainst(show.EffectTarget)?.FighterID.PlayerID ?? -1;

    /// <summary>
    /// The index counts within one deck, so the card is looked up on the side of the Little Red
    /// player. Without such a player, or when she is not in the fight, the answer is false.
    /// </summary>
    private static bool IsLittleRedIgnoring(GameModel model) =>
        model.GetPlayerOfType(PlayerCharacterType.LittleRedPlayer) is { } player
        && model.GetFightSideOf(player.Id)?.SelectedCardID.IndexAtDeck == LittleRedsIgnoringCard;

    private Routine AnimateChangeFightPhaseEnumerator()
    {
        // The wait for the colour change is needed just when the strip reports a change; otherwise
        // the hand is refreshed at once.
        if (FightStrip.RefreshFightPhase(null))
        {
            FightHelper.RefreshCardDescriptionHighlights(Views);
            yield return Wait.Seconds(FightTooltipElementController.colorChangeTime);
        }

        RefreshHand();
    }

    private Routine AnimateIncreaseCurrentCombatValuesEnumerator()
    {
        RefreshConfirmAndSkipButtonInteractability();
        // Leaves this routine alone: the Then around it still runs its next step, so the show ends
        // outside a fight too.
        if (!FightHelper.IsDuringFight())
            yield break;
        yield return Wait.Inner(OpenFightWindow());
        FightWindow.RefreshCombatValues(true);
        yield return Wait.Inner(WaitWhile(FightWindow.IsAnyBannerAnimatig));
    }

    /// <param name="playerId">The player whose effect cancels.</param>
    /// <param name="show">Is ended here.</param>
    private Routine CancellAllOpponentFightEffects(int playerId, AnimationShow show)
    {
        yield return Wait.Inner(OpenFightWindow());
        FightWindow.RefreshCombatValues(true);
        // The label looked up is the one opposite the acting player. Without a card on it there is
        // nothing to strike out, and the show ends at once.
        if (FightWindow.GetLabelOf(show.Model.GetFightSideAgainst(playerId)) is not { HasCard: true } label)
        {
            show.Finish();
        }
        else if (FightHelper.CanBeCancelled(label.CardID))
        {
            // The cancel animation ends the show. The letters and the strip change in the same
            // moment, without waiting for it.
            label.CancelCardEffectAnimationController.AnimateCancel(label.CardView, show.Finish);
            FightHelper.TakeLettersFrom(label, Views);
            FightStrip.ShadeOffFeint();
        }
        else if (label.PlayerCharacterType == PlayerCharacterType.SherlockHolmesPlayer)
        {
            // Reached when Holmes's card cannot be cancelled: his ability icon is shown from the
            // side on which his label stands, and its end finishes the show.
            FightWindow.SherlockSpecialAbilityAnimation.Show(label == FightWindow.LeftFightLabel
                ? SherlockSpecialAbilityAnimation.IconSource.LeftPanel
                : SherlockSpecialAbilityAnimation.IconSource.RightPanel, show.Delayed);
        }
        else
            show.Delayed();
    }

    private void IgnoreOpponentsCardValue(AnimationShow show)
    {
        Views.UpperTooltipsController.SetupTooltipUsingEAD(show.LastDone?.EAD, true);
        if (FightWindow.GetLabelOf(show.Model.GetFightSideAgainst(show.EffectTarget)) is { HasCard: true } label)
            label.IgnoreCardValueAnimationController.AnimateIgnoreCardValue(show.Delayed);
        else
            show.Delayed();
    }

    private Routine AnimateWithdrawAttackerCard()
    {
        if (FightWindow.GetLabel(FightParticipantType.Attacker) is not { } label)
            yield break;
        // The order matters: the card leaves first, then its transform is put back, and then the
        // views are filled from the fight data. Resetting earlier would disturb the withdrawal
        // while it is still visible.
        yield return Wait.Inner(label.PlayWithdrawAnimation(0, null));
        label.ResetCardTransformToReferenceValues();
        Views.CardEffectLabelsController.ResetCancelledState();
        FightHelper.RefreshCardViewsBasedOnFightData(GameplayHelper.Instance, FightWindow, false);
    }
}
