/*
 * Shows cards on their way from hands and decks, and schemes and options of other players.
 * AddCardRows ties the answers to methods; most discards run through Discard or DiscardMovedCard
 * into AnimateDiscards, which sends the cards off one after another. The end of the animation is
 * handed down as done and must be called on each path, also if no card moves. A scheme with
 * options of another player takes two answers: AnimateStartScheme locks his row, and
 * ShowSelectedOptions unlocks it and plays the card. MustBeSeen is set while the local player
 * watches cards being taken from him.
 */
using AnimationCardScale = Client.PlayerCardsPanel.AnimationCardScale;

namespace Client;

// Cards that leave a hand or a deck: discarded, spent as a boost, or played by another player, with the options that he chose.
public sealed partial class AnimationsController
{
    /// <summary>A scheme with options stays in its row until its player has chosen.</summary>
    private const float OptionsLockTime = 3;

    /// <summary>So long a card that another player takes stays in the middle.</summary>
    private const float TakenCardReadingTime = 2.5f;

    /// <summary>
    /// Where a row is given two functions, the first decides whether it applies to the answer and
    /// the second animates it.
    /// </summary>
    private void AddCardRows()
    {
        AddDrawRows();
        // The owner of the answer goes along as the chooser, so that Discard can tell a card given
        // up from one that was taken.
        Row<SelectCardToDiscardPAD>((pad, show) => Discard(pad.CardsToDiscard, show, pad.OwnerPlayerId));
        Row<DiscardOpponentsCardAndDealDamageToOpponentHeroEqualtToItsBoostPAD>((pad, show) =>
            DiscardMovedCard(show, pad.OwnerPlayerId));
        // No chooser here: the player pays with a card of his own, and nobody has to be named as
        // the taker.
        Row<DiscardCardAndTakeDamageEqualToItsBoostPAD>((pad, show) => Discard([pad.SelectedCardID], show));
        Row<SelectCardToBoostManeuverPAD>(AnimateManeuverBoost);
        Row<DiscardRandomCardPAD>((_, show) => DiscardMovedCard(show, FindOpponentAtWork(show.Model)));
        Row<SelectCardAsFightExtraBoostPAD>((_, show) =>
        {
            // King Arthur's own boost moves no card, and stays a secret until the cards are revealed.
            if (FindMove(show.LastDone) is not null)
                FightWindow.RefreshCombatValues(true);
            DiscardMovedCard(show);
        });
        Row<DiscardTopCardAndAddItsBoostToFightPAD>((_, show) => DiscardMovedCard(show));
        Row<StartSchemeWithCardPAD>(IsNoTutorial, AnimateStartScheme);
        Row<FinishSchemePAD>(IsNoTutorial, (_, show) => AnimateFinishScheme(show.Finish));
        Row<StealFromTheRichCardPAD>((pad, show) => IsNoTutorial(pad, show) && pad.OwnerPlayerId != LocalPlayerId,
            (_, show) => AnimateFinishScheme(show.Finish));
        // Whether the card is shown depends on the player being an ally of the local one; schemes
        // are shown whoever plays them.
        Row<StartFightWithCardPAD>(IsNoTutorial, (pad, show) =>
            AnimateNonLocalPlayCard(pad.OwnerPlayerId, pad.CardID, GameModel.ArePlayersAllies(pad.OwnerPlayerId, LocalPlayerId),
                show.Finish));
        // The local player has just ticked the options himself, so only those of others are shown.
        Row<SelectOptionsFromListPAD>((pad, _) => pad.OwnerPlayerId != LocalPlayerId,
            (pad, show) => ShowSelectedOptions(pad.OwnerPlayerId, pad.SelectedOptions ?? [], show));
        // Also a scheme whose options are declined has been played.
        Row<SkipPAD_Core>((pad, show) => pad.OwnerPlayerId != LocalPlayerId && show.LastDone?.EAD is SelectOptionsFromListEAD
            && show.Model.CurrentSchemeInfo is not null,
            (pad, show) => ShowSelectedOptions(pad.OwnerPlayerId, [], show), "Declined options");
    }

    private static bool IsNoTutorial(PerformedActionData_core pad, AnimationShow show) => !show.Model.IsTutorialMode;

    /// <summary>Who makes the local player lose a card by chance: his opponent in the fight, or whoever plays a scheme.</summary>
    private static int FindOpponentAtWork(GameModel model) =>
        model.CurrentSchemeInfo?.PlayerID ?? model.GetBattleOpponent(LocalPlayerId)?.Id ?? LogicConsts_core.InvalidId;

    /// <param name="chooser">Who has chosen the cards, or makes them go.</param>
    private void Discard(IReadOnlyList<CardID> cards, AnimationShow show, int chooser = LogicConsts_core.InvalidId)
    {
        // The plain way, unless somebody else makes the local player lose cards. With local player
        // 1 and chooser 2, a card of player 1 goes on to the second way, while a card of player 2
        // stays on this one.
        if (chooser == LogicConsts_core.InvalidId || chooser == LocalPlayerId || !cards.Any(card => card.PlayerID == LocalPlayerId))
        {
            Start(AnimateDiscards(cards, null, show.Finish));
            return;
        }

        // Set before the routine starts and taken back just before Finish, so that it covers all
        // the cards but not the next answer.
        MustBeSeen = true;
        Start(AnimateDiscards(cards, null, () =>
        {
            MustBeSeen = false;
            show.Finish();
        }, chooser));
    }

    private void AnimateManeuverBoost(SelectCardToBoostManeuverPAD pad, AnimationShow show)
    {
        // Only others' boosts are explained, and only if the model knows the card.
        if (pad.OwnerPlayerId != LocalPlayerId && IsNoTutorial(pad, show)
            && show.Model.CardManager.GetCardWithIdOrNULL(pad.BoostCard) is { } card)
            Views.UpperTooltipsController.SetupTooltip(HintHelper.GetBoostMessage(card), pad.OwnerPlayerId, true);
        // An invalid card is sorted out in AnimateDiscards, which then finishes at once.
        Start(AnimateDiscards([pad.BoostCard], SoundType.Boost, show.Finish));
    }

    private void DiscardMovedCard(AnimationShow show, int chooser = LogicConsts_core.InvalidId)
    {
        // The answer may not name the card, so it is taken from the move in the step. Without a
        // move the list is empty and the animation ends at once; from the draw pile the card flies
        // off the deck instead of a hand.
        var move = FindMove(show.LastDone);
        if (move?.From == CardHolderType.DrawPile)
            Start(AnimateDiscardTopCardFromDeck(move.Card, show.Finish));
        else
            Discard(move is null ? [] : [move.Card], show, chooser);
    }

    /// <param name="sound">None for the usual one.</param>
    /// <param name="taker">The player who takes them from the local one.</param>
    private Routine AnimateDiscards(IReadOnlyList<CardID> cards, string? sound, Action done, int? taker = null)
    {
        // Invalid ids stand for no card; if none is left, done has to be called here, since no
        // flight will do it.
        cards = [.. cards.Where(card => card != CardID.Invalid)];
        if (cards.Count == 0)
        {
            done();
            yield break;
        }

        RefreshConfirmAndSkipButtonInteractability();
        // Has to be over before the first card starts; EndFlights at the end is its counterpart.
        yield return Wait.Inner(MakeRoomForFlights());
        // Each card but the last holds up the routine until it calls next. Of three cards, the
        // first two are waited for here, and the third carries done.
        foreach (var card in cards.SkipLast(1))
        {
            RenewWatchdog();
            yield return WaitFor(next => AnimateDiscardCardFromHand(card, sound, next, null, taker));
        }

        RenewWatchdog();
        // Not waited for: the routine ends here, and the callback of the last card ends the
        // animation.
        AnimateDiscardCardFromHand(cards[^1], sound, null, () => EndFlights(done), taker);
    }

    /// <param name="next">When the next card may follow.</param>
    private void AnimateDiscardCardFromHand(CardID card, string? sound, Action? next, Action? done, int? taker = null)
    {
        var isLocal = card.PlayerID == LocalPlayerId;
        var row = RowOf(card.PlayerID);
        // A card that isn't in the row is added, so that the flight has a place to start from.
        // Without a row slot stays null, and the callbacks are called without a flight unless the
        // card is the local player's.
        var slot = row?.GetCardContainer(card) ?? row?.AddCard(card);
        SoundType.Play(sound ?? (isLocal ? SoundType.DiscardCard : SoundType.DiscardCardAI));
        if (isLocal && taker is { } player)
        {
            var why = GameplayHelper.Instance!.HintHelper.GetMessageForTakenCard(player, card);
            Views.UpperTooltipsController.SetupTooltip(why, player, true);
            // Adding joins the two callbacks, of which the caller gives only one; null and a
            // callback make that callback. Only the panels of other players take them apart.
            Hand.AnimateCardToCenterAndOverUpperEdge(slot, AnimationCardScale.PlayedAICard, CardContainer.MoveDuration, next + done,
                TakenCardReadingTime);
        }
        else if (isLocal)
            Hand.AnimateCardToCenterAndOverUpperEdge(slot, AnimationCardScale.HandScale, CardContainer.MoveDuration, next + done);
        else if (slot is null)
            (next + done)?.Invoke();
        else
            Views.HeroesPanelController.GetHeroPanelOfPlayer(card.PlayerID)!.AnimateToDiscard(card, next, done);
    }

    /// <summary>
    /// Makes room and ends the flights like AnimateDiscards, but for a single card that was in no
    /// hand.
    /// </summary>
    private Routine AnimateDiscardTopCardFromDeck(CardID card, Action done)
    {
        yield return Wait.Inner(MakeRoomForFlights());
        SoundType.Play(SoundType.DiscardCard);
        Hand.AnimateDiscardCardFromDeck(card, RowOf(card.PlayerID), AnimationCardScale.HandScale, () => EndFlights(done));
    }

    private void AnimateStartScheme(StartSchemeWithCardPAD pad, AnimationShow show)
    {
        // A scheme without options is played right away. One with options of another player waits
        // for his choice, as its options are shown on the card.
        if (pad.OwnerPlayerId == LocalPlayerId || !GameplayHelper.Instance!.CardsHelper.IsSchemeOption(pad.SchemeCard))
        {
            AnimateNonLocalPlayCard(pad.OwnerPlayerId, pad.SchemeCard, true, show.Finish);
            return;
        }

        // The lock keeps the row from being refreshed while he chooses. ShowSelectedOptions lifts
        // it sooner if the choice comes before the time is up.
        RowOf(pad.OwnerPlayerId)?.LockRefresh(OptionsLockTime);
        // Ends at once, as the game must go on to the choice of options while the card stays where
        // it is.
        show.Finish();
    }

    private void AnimateNonLocalPlayCard(int playerId, CardID card, bool showCard, Action done)
    {
        // A player without a panel, or whose panel has no row of cards, has nothing to play the
        // card from, so done is called directly.
        if (Views.HeroesPanelController.GetHeroPanelOfPlayer(playerId) is { CardsScroll: not null } panel)
            panel.AnimatePlayCard(card, showCard, done);
        else
            done();
    }

    private void AnimateFinishScheme(Action done)
    {
        // Only this one card has a flight of its own here, and only while it lies played before
        // the local player; for anything else the animation is over at once.
        if (Hand.PlayedCard is { } played
            && GameplayHelper.Instance!.CardsHelper.GetSpecialCardType(played.CardView.CardID) == CardsHelper.SpecialCard.StealFromTheRich)
            Hand.AnimateCardToUpperEdgeWithScaleDownAndOverUpperEdge(played, AnimationCardScale.PlayedScheme, done);
        else
            done();
    }

    private void ShowSelectedOptions(int owner, IReadOnlyList<int> chosen, AnimationShow show)
    {
        // In a fight the options appear on the card in the fight window, in a scheme on the card
        // in the owner's row. With neither, only the usual pause remains.
        if (show.Model.CurrentFightInfo is not null)
        {
            // HasOptionsToShow goes by hero and card: any card of Alice passes, Beowulf's 5 and 9
            // don't, and heroes other than the three named there never do.
            if (FightWindow.GetLabelOf(owner)?.CardView is { } card && HasOptionsToShow(card.CardID) && chosen.Count > 0)
                Start(ShowOn(card, true, show.Delayed));
            else
                show.Delayed();
        }
        else if (show.Model.CurrentSchemeInfo is { } scheme && RowOf(owner) is { } row)
        {
            // Unlocked before the card is looked for. The row may have lost the card if the lock
            // ran out first, so PutIntoRow adds it again where needed.
            row.UnlockRefresh();
            PutIntoRow(row, scheme.CardID);
            if (Views.HeroesPanelController.GetHeroPanelOfPlayer(owner)?.GetCardViewOfId(scheme.CardID) is { } card && chosen.Count > 0)
                Start(ShowOn(card, false, null));
            // Ends the animation whether or not options were chosen. That is why ShowOn above gets
            // no callback; otherwise the end would be called twice.
            AnimateNonLocalPlayCard(owner, scheme.CardID, true, show.Delayed);
        }
        else
            show.Delayed();

        // Has no yield of its own, so the options are set up as soon as it is called; only the
        // sequence it returns runs over time.
        Routine ShowOn(CardView card, bool animated, Action? shown)
        {
            var options = card.CrateCheckboxIfNeeded();
            options.Setup(show.Model.GetPlayerCharacterTypeByPlayerID(owner), show.LastDone?.EAD as SelectOptionsFromListEAD, -1, -1,
                CheckboxContent.SelectionRulesType.ShowOnly);
            // Comes after Setup, which makes the options that the selection refers to, and before
            // they are shown.
            options.SetSelectedList(chosen);
            card.ShowCheckboxContent(animated);
            if (animated)
                card.GetCardDescriptionView().SetDescriptionArrowAsOption();
            return options.ShowOptionsAsSequence(chosen, animated, shown);
        }
    }

    private static void PutIntoRow(PlayerCardsScroll row, CardID card)
    {
        // Adds only what is missing, so that the row doesn't show the same card twice.
        if (row.GetCardContainer(card) is null)
            row.AddCard(card);
    }

    /// <summary>Some cards leave no choice, or only yes or no, and what follows tells which it was.</summary>
    private static bool HasOptionsToShow(CardID card) => (CardViewElement.GetHero(card), card.IndexAtDeck) switch
    {
        (PlayerCharacterType.BeowulfPlayer, 5 or 9) or (PlayerCharacterType.LittleRedPlayer, 6 or 10) => false,
        (PlayerCharacterType.AlicePlayer or PlayerCharacterType.BeowulfPlayer or PlayerCharacterType.LittleRedPlayer, _) => true,
        _ => false,
    };
}
