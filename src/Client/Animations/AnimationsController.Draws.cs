/*
 * Plays the flight of a card into a player's hand, whether it was drawn, fetched from the discard
 * pile or taken from the top of the deck. AddDrawRows ties those steps to their routines, and both
 * ways end in AnimateGainCertainCard, which chooses the picture. An ordinary draw first half
 * minimizes the fight window and notes in _reopenFightWindow that it was open; the flag outlives
 * the single routine, so a series of draws shares it until EndFlights opens the window again. The
 * done callbacks let the game go on.
 */
namespace Client;

// Cards that come into a hand: they fly in from above, face up for their own team.
public sealed partial class AnimationsController
{
    private const float QuickDrawCardDelay = 0.3f, TopCardShowTime = 0.8f;

    /// <summary>
    /// Held so that the next draw can stop the loop of the previous one; two loops would overwrite
    /// each other's hint in turn.
    /// </summary>
    private RoutineHandle _keepHintCoroutine;

    /// <summary>The fight window has made room for flying cards and waits to come back.</summary>
    private bool _reopenFightWindow;

    private PlayerCardsPanel Hand => Views.PlayerCardsPanel;

    private void AddDrawRows()
    {
        Row<DrawCardPAD>((_, show) => Start(AnimateDraw(show.LastDone, show.Finish)));
        Row<TakeCardsFomDiscardPAD>((pad, show) => Start(TakeCardsFromDiscardPile(pad, show)));
        Row<TakeTopCardToHandAndDealBoostDamagePAD>((pad, show) => Start(TakeCardsFromTop(pad, show)));
    }

    /// <summary>
    /// A last step of another type gives an empty list, and GetSpecificCards then calls the finish
    /// without a flight.
    /// </summary>
    private Routine TakeCardsFromDiscardPile(TakeCardsFomDiscardPAD pad, AnimationShow show) =>
        GetSpecificCards((show.LastDone?.EAD as TakeCardsFomDiscardEAD)?.Cards ?? [], pad, show.Finish, false, 0);

    private Routine TakeCardsFromTop(TakeTopCardToHandAndDealBoostDamagePAD pad, AnimationShow show) =>
        GetSpecificCards(FindMove(show.LastDone) is { } move ? [move.Card] : [], pad, show.Finish, false, TopCardShowTime);

    /// <summary>
    /// A step can carry several results; the last card move among them counts. None means that no
    /// card was moved.
    /// </summary>
    private static CardMovedRAD? FindMove(TimelineElement_core? step) => step?.Results.OfType<CardMovedRAD>().LastOrDefault();

    private PlayerCardsScroll? RowOf(int playerId) =>
        playerId == LocalPlayerId
            ? Hand.CardsScroll
            : Views.HeroesPanelController.GetHeroPanelOfPlayer(playerId)?.CardsScroll;

    /// <summary>Shows a draw, if it has happened. The routine may end before the card has arrived.</summary>
    internal Routine AnimateDraw(TimelineElement_core? step, Action done)
    {
        var (target, move) = (GameModel.GetEffectTargetPlayerID(step?.EAD), FindMove(step));
        // Nothing flies without a step or a game, or when the card already lies in the target's
        // row, where a flight would show it twice. The caller is still told that it is done, and
        // the fight window comes back.
        if (step is null || GameModel.Instance is not { } model
            || move is not null && RowOf(target)?.GetCardContainer(move.Card) is not null)
        {
            EndFlights(done);
            yield break;
        }

        var isFlying = true;
        // Looks at what the game expects next: with two draws due, the first sees another
        // DrawCardEAD and is not the last, the second sees something else and is.
        var isLast = model.Timeline.GetFirstExpected() is not DrawCardEAD;
        RefreshConfirmAndSkipButtonInteractability();
        yield return Wait.Inner(MakeRoomForFlights());
        if (target == LocalPlayerId && move is not null)
        {
            Stop(_keepHintCoroutine);
            _keepHintCoroutine = Start(KeepTooltipOverwrittenWhile(step.EAD, () => isFlying));
        }

        // Both the animation and the catch below can call this, hence the wrapper. Clearing
        // isFlying ends the loop that holds the hint, and the last card of a series also brings
        // the fight window back.
        var landed = Once.Wrap(() =>
        {
            isFlying = false;
            if (isLast)
                EndFlights(done);
            else
                done();
        });
        // C# allows no yield inside a try that has a catch, so the waiting for the window is done
        // before this point.
        try
        {
            if (FightHelper.IsDuringFight())
                FightHelper.RefreshCardDescriptionHighlights(Views);
            SoundType.Play(SoundType.DrawCard);
            AnimateGainCertainCard(model, target, move?.Card, !GameModel.ArePlayersAllies(target, LocalPlayerId), isLast, 0, landed);
        }
        catch (Exception fault) // The card is drawn in any case; the game must not wait for its picture.
        {
            var source = model.CurrentSchemeInfo?.CardID ?? model.GetFightSideOf(target)?.SelectedCardID;
            AnalyticsHelper_core.Instance.SetCrashReportLog($"Draw of {move?.Card} by player {target}, caused by {source}, last: {isLast}"
                + _debug_AnimationCachedInfo);
            AnalyticsHelper_core.Instance.ReportException(fault);
            // Brings the window back even when more draws follow, then runs landed. If this was
            // the last draw, landed calls EndFlights again, which finds the flag cleared and just
            // calls done.
            EndFlights(landed);
        }
    }

    /// <param name="card">None when the deck was empty.</param>
    private void AnimateGainCertainCard(GameModel model, int owner, CardID? card, bool hidden, bool isLast, float delay, Action done)
    {
        if (card is not { } gained)
            Hand.AnimateExhaustedCardDraw(model.GetPlayerCharacterTypeByPlayerID(owner), done);
        else if (model.IsGameSet())
            Hand.AnimateGainCard(RowOf(owner), gained, isLast, hidden, done, delay);
        else
        {
            // The opening hands are dealt quickly, several cards in the air at once. The last ones land while the first question comes.
            Hand.AnimateGainCard(RowOf(owner), gained, false, hidden, null);
            // The flight above gets no callback, so done comes after 0.3 times the pace, whether
            // or not the card has landed.
            Start(CallAfter(QuickDrawCardDelay * CardContainer.Pace, done));
        }
    }

    /// <summary>
    /// Cards fly one after the other: the next starts when the previous calls next. The watchdog is
    /// renewed per card because the whole series can be long. An empty list goes straight to done.
    /// </summary>
    private Routine GetSpecificCards(IReadOnlyList<CardID> cards, PerformedActionData_core pad, Action done, bool hidden, float delay)
    {
        for (var i = 0; i < cards.Count; i++)
        {
            var (card, isLast) = (cards[i], i == cards.Count - 1);
            RenewWatchdog();
            SoundType.Play(SoundType.DrawCard);
            yield return WaitFor(next => AnimateGainCertainCard(GameModel.Instance!, pad.OwnerPlayerId, card, hidden, isLast, delay, next));
        }

        done();
    }

    private Routine MakeRoomForFlights()
    {
        // Uses |= because at the second draw of a series the window is already half minimized and
        // no longer counts as open; a plain assignment would forget that it has to come back.
        _reopenFightWindow |= IsFightWindowOpen;
        return SetFightWindowToHalfMinimizedState();
    }

    private void EndFlights(Action? done)
    {
        // The fight may have ended or the window been closed while cards flew, and then it must
        // stay shut. The flag is cleared in either case, so that it does not leak into a later
        // draw.
        if (_reopenFightWindow && FightHelper.IsDuringFight() && FightWindow.State != ViewState.CLOSED)
            FightWindow.Open();
        _reopenFightWindow = false;
        done?.Invoke();
    }
}
