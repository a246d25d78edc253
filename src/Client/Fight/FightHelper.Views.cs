/*
 * Brings banners, strip, board and camera in line with the fight that gameModel holds. FillLabels
 * gives the banners their fighters and cards; SetupOrderInCardDescriptionArrows then numbers the
 * effects on them phase by phase. That number, kept in each effect's Order, is what the letters in
 * the strip and the cancelling go by, so the numbering has to come before TakeLettersFrom. Methods
 * that accept null for the views, the window or the board do no work for it.
 */
namespace Client;

// The view updates that come again and again in a fight.
public sealed partial class FightHelper
{
    private const float NearestFightView = 16;

    /// <summary>A piece hides what stands so close behind it. On its space there is room for a small step.</summary>
    private const float Hiding = 5, PieceWidth = 1.8f, MostAside = 0.45f;

    /// <summary>The phases in which card effects happen, in their order.</summary>
    public static IReadOnlyList<TimingType> Timings { get; } = [TimingType.FightStart, TimingType.FightDurning, TimingType.FightAfter];

    /// <summary>
    /// Turns a phase into the flag that effects carry in their Type, for tests with HasFlag. Any
    /// other timing gives Default.
    /// </summary>
    public static DescriptionElementType KindOfEffect(TimingType timing) => timing switch
    {
        TimingType.FightStart => DescriptionElementType.FightStart,
        TimingType.FightDurning => DescriptionElementType.FightDurning,
        TimingType.FightAfter => DescriptionElementType.FightAfter,
        _ => DescriptionElementType.Default,
    };

    /// <summary>Fills both banners from the fight, with the local team on the left.</summary>
    public void RefreshCardViewsBasedOnFightData(GameplayHelper? hub, FightPhaseWindowController? window, bool animated)
    {
        // Both sides have to be known: with only an attacker nothing is touched.
        if (hub is null || window is null || gameModel.CurrentFightInfo is not { Attacker: { } attacker, Defender: { } defender })
            return;
        FillLabels(window, hub.GetLocalPlayerID(), attacker.SelectedCardID, true);
        // Still true when the reveal itself is the last step done, so the boosting card stays
        // until a further step follows.
        var beforeReveal = IsBeforeRevealCardsAction()
            || gameModel.Timeline.GetLastDoneTimelineElement()?.EAD is RevealCardsUsedToFightEAD or TutorialRevealCardsForFightEAD;
        SetKingsAthursBoostIfNeeded(window.GetLabel(FightParticipantType.Attacker), attacker, beforeReveal);
        SetKingsAthursBoostIfNeeded(window.GetLabel(FightParticipantType.Defender), defender, beforeReveal);
        window.RefreshCombatValues(animated, false);
    }

    /// <summary>Lays the card with which another player's King Arthur boosts face down on his banner, until the reveal.</summary>
    public void SetKingsAthursBoostIfNeeded(FightWindowLabel? label, PlayerFightInfo? side, bool beforeReveal)
    {
        // While the label plays its reveal it is left alone, so that a refresh cannot cover or
        // remove the card halfway.
        if (label is null || label.IsAnimatingReveal)
            return;
        // A side without this boost gives CardID.Invalid, which leads to hiding the card below.
        // The same happens with the local player's own card; without a GameplayHelper he counts as
        // player 0.
        var card = side?.GetFirstCombatValueChanger(CombatValueChangerSourceType.KingsArthurAbility)?.SourceCardID ?? CardID.Invalid;
        var isShown = beforeReveal && card != CardID.Invalid && card.PlayerID != (GameplayHelper.Instance?.GetLocalPlayerID() ?? 0);
        if (isShown)
        {
            label.BoostingCard.Setup(card, gameModel.GetPlayerCharacterTypeByPlayerID(card.PlayerID));
            label.BoostingCard.SetAsHidden();
        }

        label.BoostingCard.Object.SetActive(isShown);
    }

    /// <summary>Gives the effects of both cards their letters in the order in which they happen, and puts those into the strip.</summary>
    public List<CardDescriptionElement> SetupOrderInCardDescriptionArrows(ViewControllersManager? views, bool showLabelsInUpperTooltip)
    {
        List<CardDescriptionElement> ordered = [];
        if (views is null)
            return ordered;
        var window = views.FightPhaseWindowController;
        var strip = views.UpperTooltipsController.FightTooltipController;
        // The defender's effects stand first, so within a phase they also get the earlier numbers.
        List<CardDescriptionElement> effects =
            [.. window.GetLabel(FightParticipantType.Defender)?.Effects ?? [],
                .. window.GetLabel(FightParticipantType.Attacker)?.Effects ?? []];
        foreach (var timing in Timings)
        {
            // Where the numbers of this phase begin. If the defender has one effect at the start
            // and one after the fight, and the attacker one at the start, the defender's get 0 and
            // 2 and the attacker's gets 1.
            var first = ordered.Count;
            foreach (var effect in effects.Where(effect => effect.Type.HasFlag(KindOfEffect(timing))))
                Number(effect, ordered);
            var letters = strip.GetTooltipControllerForPhase(timing)!.CardEffectLabelsContainer;
            // The run of numbers that this phase has added: with first at 2 and three effects
            // ordered, just 2. A phase without effects gets an empty list.
            letters.Setup([.. Enumerable.Range(first, ordered.Count - first)], views.CardEffectLabelsController);
            letters.SetStateToDefaultIfIsInvalid(false);
            if (showLabelsInUpperTooltip)
                letters.ShowAll(false);
        }

        strip.RefreshTriangleCursorVisibility();
        return ordered;
    }

    public void RefreshOrderInCardsDescriptions(ViewControllersManager? views)
    {
        if (views is null)
            return;
        // Numbering comes first because the cancelling goes by Order, and the cancelling comes
        // before the last loop so that it can skip the arrows of cancelled effects. Those keep
        // their place in the list, so the letters of the others do not move up.
        var ordered = SetupOrderInCardDescriptionArrows(views, true);
        foreach (var effect in views.FightPhaseWindowController.Effects.OfType<CardDescriptionElementWithIcon>())
            effect.RefreshTextColor();
        RefreshCancelledEffects(views);
        foreach (var effect in ordered.Where(effect => !effect.Cancelled))
            effect.CardDescriptionArrow.Activate();
    }

    /// <summary>
    /// Order is left as it is, so this ends the display of the sequence but not the numbering.
    /// </summary>
    public void DisableAllOrderArrowsInCardsDescriptions(FightPhaseWindowController? window)
    {
        foreach (var effect in window?.Effects ?? [])
        {
            effect.SetState(CardDescriptionGraphicsState.Default, false);
            effect.CardDescriptionArrow.Deactivate();
        }
    }

    public void DisableAllEffectsLabelsInFightTooltipController(ViewControllersManager? views)
    {
        foreach (var phase in views?.UpperTooltipsController.FightTooltipController.FightTooltipElementControllersList ?? [])
            phase.CardEffectLabelsContainer.HideAll(false);
    }

    /// <summary>Lights the effect that happens now, on its card and in the strip.</summary>
    public void RefreshCardDescriptionHighlights(ViewControllersManager? views)
    {
        if (views is null)
            return;
        // Where no banner acts, neither branch runs and the present highlight stays.
        if (GetCurrentFightStateType() == FightStateType.FightFinished)
            views.CardEffectLabelsController.SetStateToAll(CardDescriptionGraphicsState.Default);
        else if (FindActingLabel(views.FightPhaseWindowController, GetActingStep()) is { } label)
            HighlightEffect(views, label, gameModel.GetCurrentFightPhase());
    }

    public void SetAttackerAsSelectedAndDefenderAsEndangered(GameModel? model, BoardController? board)
    {
        Mark(model?.CurrentFightInfo?.Attacker, SpaceState.AVAILABLE);
        Mark(model?.CurrentFightInfo?.Defender, SpaceState.ENDANGERED);

        void Mark(PlayerFightInfo? side, SpaceState state)
        {
            // A side that is missing, or that has no space on the board, is passed over.
            var space = SpaceOf(side, board);
            space?.SetState(state);
            space?.SetAsSelected();
        }
    }

    /// <summary>Brings the two fighters between the banners and turns them to each other.</summary>
    public void CenterCameraOnFightersAndRotateFighters(ViewControllersManager? views, GameModel? model, bool animated)
    {
        var attacker = SpaceOf(model?.CurrentFightInfo?.Attacker, views?.BoardController);
        var defender = SpaceOf(model?.CurrentFightInfo?.Defender, views?.BoardController);
        // One of the two may have fallen.
        if (views is null || (attacker ?? defender) is not { } from)
            return;
        // With one fighter left both points are his, so the camera still frames him and the
        // turning below is left out.
        var to = defender ?? from;
        views.CameraController.FramePair(from.Place.Position, to.Place.Position, views.FightPhaseWindowController.Stage, NearestFightView,
            animated);
        if (from != to)
            RotateFighters(views.BoardController, from.SpaceID, to.SpaceID, animated);
    }

    public void RotateFighters(BoardController? board, int attackerSpaceId, int defenderSpaceId, bool animated)
    {
        // Both have to stand on their spaces, or neither is turned.
        if (board?.GetFighterControllerOnSpace(attackerSpaceId) is not { } attacker
            || board.GetFighterControllerOnSpace(defenderSpaceId) is not { } defender)
            return;
        var (from, to) = (board.GetSpaceControllerWithId(attackerSpaceId)!.Place.Position,
            board.GetSpaceControllerWithId(defenderSpaceId)!.Place.Position);
        attacker.LookAt(to, animated);
        defender.LookAt(from, animated);

        // Where one stands before the other, both give way. The health of the farther one stands to his right.
        var way = to - from;
        // Each gives half of the width that is missing: 1 apart on X gives (1.8 - 1) / 2 = 0.4. At
        // 0.5 apart, 0.65 is cut to 0.45. From 1.8 apart on X, or beyond 5 on Z, the step is 0.
        var step = MathF.Abs(way.Z) > Hiding ? 0 : Math.Clamp((PieceWidth - MathF.Abs(way.X)) / 2, 0, MostAside);
        // The fighter farther along the deciding axis gets the positive step, the other the
        // negative one. X decides unless the two are nearly in line, where its sign would hang on
        // tiny differences; then Z does.
        var right = MathF.Abs(way.X) > 0.3f ? MathF.Sign(way.X) : MathF.Sign(way.Z);
        attacker.StepAside(-step * right, animated);
        defender.StepAside(step * right, animated);
    }

    /// <summary>
    /// The attacker's card is handed in and not read from the fight, so the caller decides what his
    /// banner shows. The defender's comes from the fight, together with hasDefenderChosen.
    /// </summary>
    internal void FillLabels(FightPhaseWindowController window, int localPlayerId, CardID attackCard, bool hasDefenderChosen)
    {
        if (gameModel.CurrentFightInfo is not { Attacker: { } attacker, Defender: { } defender })
            return;
        var cards = gameModel.CardManager;
        GetPlayerAndFighterTypeForFighterId(attacker.FighterID, out var attackingPlayer, out var attackerType);
        GetPlayerAndFighterTypeForFighterId(defender.FighterID, out var defendingPlayer, out var defenderType);
        if (IsOfLocalTeam(attacker.FighterID.PlayerID, localPlayerId))
        {
            window.SetLeftPanelAsAttacker(attackingPlayer, attackerType, attackCard, cards);
            window.SetRightPanelAsDefender(defendingPlayer, defenderType, hasDefenderChosen, defender.SelectedCardID, cards);
        }
        else
        {
            window.SetRightPanelAsAttacker(attackingPlayer, attackerType, attackCard, cards);
            window.SetLeftPanelAsDefender(defendingPlayer, defenderType, hasDefenderChosen, defender.SelectedCardID, cards);
        }
    }

    /// <summary>
    /// The banner of the side for which a step acts; none when its card is cancelled or still a secret, or damage is dealt.
    /// </summary>
    internal FightWindowLabel? FindActingLabel(FightPhaseWindowController window, ExpectedActionData_core? step)
    {
        var side = gameModel.GetFightSideOf(GameModel.GetEffectTargetPlayerID(step));
        // Effects act before the fight is resolved and again in the phase after it; in between no
        // banner is returned.
        var isEffectPhase = IsBeforeResolveFightAction() || gameModel.GetCurrentFightPhase() == TimingType.FightAfter;
        return side is not null && isEffectPhase && !IsCancelled(side) && !IsBeforeRevealCardsAction() ? window.GetLabelOf(side) : null;
    }

    internal void HighlightEffect(ViewControllersManager views, FightWindowLabel label, TimingType phase)
    {
        var ordered = SetupOrderInCardDescriptionArrows(views, true);
        // Searches the list numbered just now. If the card has several effects in this phase, the
        // first one is lit; if it has none, the highlight stays as it was.
        if (ordered.Find(effect => effect.CardID == label.CardID && effect.Type.HasFlag(KindOfEffect(phase))) is { } current)
            views.CardEffectLabelsController.SetActiveEffect(current, ordered);
    }

    /// <summary>
    /// Comparing with true takes in the null as well: a card that the manager does not find can be
    /// cancelled, like one without the tag. A single tagged effect protects the whole card.
    /// </summary>
    internal bool CanBeCancelled(CardID card) =>
        gameModel.CardManager.GetCardWithIdOrNULL(card)?.Effects.Any(effect =>
            effect.ExpectedToInvoke.HasComponentOfType<CantBeCancelledTag>())
        != true;

    /// <summary>Also for a screen that has not seen the cancelling: after loading, or after a skipped replay.</summary>
    internal void RefreshCancelledEffects(ViewControllersManager views)
    {
        // Both cards can be cancelled in the same fight, so each side is checked by itself.
        foreach (var side in (PlayerFightInfo?[])[gameModel.CurrentFightInfo?.Defender, gameModel.CurrentFightInfo?.Attacker])
        {
            if (side is not null && IsCancelled(side) && views.FightPhaseWindowController.GetLabelOf(side) is { } label)
                TakeLettersFrom(label, views);
        }
    }

    /// <summary>
    /// The letters are found by effect.Order, so the effects must have been numbered for the
    /// present cards. The Cancelled mark set here is what keeps RefreshOrderInCardsDescriptions
    /// from activating their arrows again.
    /// </summary>
    internal static void TakeLettersFrom(FightWindowLabel label, ViewControllersManager views)
    {
        foreach (var effect in label.Effects)
        {
            views.CardEffectLabelsController.DiableLabelsAndDescriptionArrowsWithOrder(effect.Order);
            effect.SetCancelled(true);
        }
    }

    /// <summary>
    /// The flag of the side is not enough: a card that carries CantBeCancelledTag keeps its effects
    /// in spite of it.
    /// </summary>
    private bool IsCancelled(PlayerFightInfo side) => side.CardsEffectsCancelled && CanBeCancelled(side.SelectedCardID);

    /// <summary>
    /// A negative local ID counts as player 0: with -1, the team of player 0 is taken as the local
    /// one, so the banners still have a left side.
    /// </summary>
    internal static bool IsOfLocalTeam(int playerId, int localPlayerId) =>
        GameModel.GetTeamIDForPlayer(playerId) == GameModel.GetTeamIDForPlayer(Math.Max(0, localPlayerId));

    private static SpaceController? SpaceOf(PlayerFightInfo? side, BoardController? board) =>
        side is null ? null : board?.GetSpaceControllerWithFighterId(side.FighterID);

    private void Number(CardDescriptionElement effect, List<CardDescriptionElement> ordered)
    {
        // Cleared first for the effects that get no place below; they would otherwise keep the
        // number from an earlier call.
        effect.SetupOrder(CardEffectLabel.NoOrder);
        // A second half gets no number of its own but is linked to the effect numbered last. This
        // works only while effects arrive in the order of their card.
        if (IsSecondHalfOfEffect(effect))
            (ordered.LastOrDefault() as CardDescriptionElementWithIcon)?.SetLinkedDescription(effect as CardDescriptionElementWithIcon);
        else if (effect is not CardDescriptionElementWithIcon withIcon || withIcon.HasGoodBasketItem())
        {
            // Effects without an icon always come here, those with one only if HasGoodBasketItem
            // agrees. The count before adding is the index in the list, so the first effect gets
            // 0.
            effect.SetupOrder(ordered.Count);
            ordered.Add(effect);
        }
    }

    // On two of Little Red's cards the wolfsbane only changes the effect above it.
    private bool IsSecondHalfOfEffect(CardDescriptionElement effect) =>
        effect.Type.HasFlag(DescriptionElementType.LittleRedWolfsbane) && effect.CardID.IndexAtDeck is 9 or 10
        && gameModel.GetPlayerCharacterTypeByPlayerID(effect.CardID.PlayerID) == PlayerCharacterType.LittleRedPlayer;
}
