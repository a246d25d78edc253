/*
 * Adds the rows that show the answers of a tutorial game, and holds the animations they start.
 * Setup adds them before the fight, effect, hero and card rows, and AnimateLastPAD takes the first
 * row that applies, so a tutorial row wins over those for the same kind of answer. Whichever way a
 * row shows its answer, it has to end in show.Finish or show.Delayed; otherwise the game waits
 * until the watchdog ends the animation.
 */
namespace Client;

// Steps of the tutorial: most of them bring their own animation.
public sealed partial class AnimationsController
{
    private static TutorialController? Tutorial => GameplayHelper.Instance?.Controller?.RunningTutorial;

    /// <summary>They come before the rows of ordinary games, some of which they replace.</summary>
    private void AddTutorialRows()
    {
        // The mode is read once, while the views are set up, so the model must already exist and
        // be in tutorial mode by then.
        if (GameModel.Instance is not { IsTutorialMode: true })
            return;
        TutorialRow<GetSpecificCardsFromDeckAndDiscardPAD>((pad, show) => Start(GetSpecificCardTutorial(pad, show)));
        TutorialRow<TutorialPlayCardPAD>((pad, show) => PlayTutorialCard(show.Model, pad.playedCard, show.Delayed));
        TutorialRow<TutorialDummyPAD_core>(SimpleTutorialAnimation);
        TutorialRow<TutorialSetFighterPositionPAD>(SimpleTutorialAnimation);
        TutorialRow<TutorialStartFightPAD>(SimpleTutorialAnimation);
        TutorialRow<TutorialMovePAD>(SimpleTutorialAnimation);
        TutorialRow<ChangeFightPhasePAD>(SimpleTutorialAnimation);
        TutorialRow<TutorialRevealCardsForFightPAD>((_, show) => AnimateRevealCards(show.Model, show.Delayed));
        TutorialRow<IncreaseCurrentCombatValuePAD>((_, show) =>
        {
            FightWindow.RefreshCombatValues(false);
            show.Finish();
        });
        TutorialRow<TutorialSelectCardOptionsPAD>((pad, show) => ShowSelectedOptions(pad.OwnerPlayerId, pad.SelectedOptions ?? [], show));
    }

    /// <summary>
    /// The mode is asked again for each answer, because a row stays in the list once it is added.
    /// </summary>
    private void TutorialRow<T>(Action<T, AnimationShow> animate) where T : PerformedActionData_core =>
        Row((_, show) => show.Model.IsTutorialMode, animate, $"{typeof(T).Name} in the tutorial");

    private static void SimpleTutorialAnimation(PerformedActionData_core pad, AnimationShow show)
    {
        // The tutorial's own animation is looked up by the id of the step and takes over the duty
        // to call show.Finish. A step without one finishes at once.
        if (Tutorial is { } tutorial && tutorial.GetTutorialData(show.LastDone!.Id)?.postActionAnimation is { } animate)
            animate(tutorial, show.Finish);
        else
            show.Finish();
    }

    private Routine GetSpecificCardTutorial(PerformedActionData_core pad, AnimationShow show)
    {
        yield return Wait.Inner(MakeRoomForFlights());
        // The cards are taken from what was asked, not from the answer, so the last step done must
        // be of exactly this kind or the cast throws.
        var cards = ((GetSpecificCardsFromDeckAndDiscardEAD)show.LastDone!.EAD).Cards;
        yield return Wait.Inner(GetSpecificCards(cards, pad, () => EndFlights(show.Finish), pad.OwnerPlayerId != LocalPlayerId, 0));
    }

    private void PlayTutorialCard(GameModel model, CardID card, Action done)
    {
        if (card.PlayerID != LocalPlayerId)
        {
            var isScheme = model.CardManager.GetCardWithIdOrNULL(card)!.GetCardType(model) == CardType.Scheme;
            AnimateNonLocalPlayCard(card.PlayerID, card, isScheme, done);
            return;
        }

        // A card that has no container in the hand is added first, so that there is something to
        // move.
        var slot = Hand.CardsScroll?.GetCardContainer(card) ?? Hand.CardsScroll?.AddCard(card);
        Hand.AnimateCardToUpperEdgeWithScaleDownAndOverUpperEdge(slot, PlayerCardsPanel.AnimationCardScale.PlayedScheme, () =>
        {
            Hand.RefreshForCurrentTurnOwner();
            done();
        });
    }
}
