/*
 * Lets the player choose a target on the board, or answers for him when only one step is possible.
 * RefreshState takes the legal targets from the question and may propose one; proposals, clicks
 * and undo all pass through Select, which stores the target, redraws the marks and refreshes the
 * buttons. ConfirmedAnswer is built from that stored target and is null without one. For Medusa
 * and Dracula an announcement opens first, and its event then brings the hero's icon to the hint
 * bar.
 */
namespace Client;

/// <summary>The player picks the fighter who takes the damage of a card or an ability, and confirms.</summary>
public sealed class SelectFighterToDealDamageState : GameplayControllerState
{
    /// <summary>The scheme of the Invisible Man whose damage is no choice.</summary>
    private const int StepLightly = 11;

    private IReadOnlyList<FighterID> _targets = [];

    /// <summary>A lone opponent is picked for the player. Hurting his own side takes a click on the fighter.</summary>
    private FighterID? _proposed;
    private FighterID? _selected;
    /// <summary>
    /// Not reset here, so a second question in the same state does not open the announcement again.
    /// </summary>
    private bool _wasAnnounced;

    protected override PerformedActionData_core? ConfirmedAnswer =>
        _selected is { } fighter ? new SelectFighterToDealDamagePAD(fighter, CurrentPlayerId) : null;

    /// <summary>
    /// A proposal the player has left alone is not his own pick, and Undo then goes to the base
    /// class.
    /// </summary>
    protected override bool HasOwnPick => _selected != _proposed;

    private HeroSpecialAbilityWindow Announcement => ViewControllersManager.HeroSpecialAbilityWindow;
    private PlayerCharacterType Hero => GameModel.GetPlayerCharacterTypeByPlayerID(CurrentPlayerId);

    private bool IsMedusasGaze => ActionHelper.IsActionFromSpecialAbility(GameModel.GetFirstExpected(), PlayerCharacterType.MedusaPlayer);

    /// <summary>
    /// Read from the last finished step of the timeline, whereas Medusa's ability is recognised by
    /// the action now expected.
    /// </summary>
    private bool IsDraculasBite =>
        ActionHelper.IsActionFromSpecialAbility(GameModel.Timeline.GetLastDoneTimelineElement()?.EAD, PlayerCharacterType.DraculaPlayer);

    public override ViewController? WhichViewControllerShouldBeActiveNow() => IsDuringFight ? Bar : null;

    public override ButtonInteractableResult ShouldSkipButtonBeVisible() =>
        When(Hero != PlayerCharacterType.InvisibleManPlayer || OwnSchemeCard?.IndexAtDeck != StepLightly);

    public override ConfirmButtonType WhatIconTypeShouldConfirmButtonShow() =>
        OwnSchemeCard is null ? ConfirmButtonType.Check : ConfirmButtonType.Scheme;

    public override bool Undo()
    {
        if (!HasOwnPick)
            return base.Undo();
        // Null is the right starting point: a proposal exists only for a lone target, so a
        // differing pick means that nothing was proposed.
        Select(null);
        return true;
    }

    protected override void OnEnter()
    {
        if (OwnSchemeCard is not null)
            OfferToPlayCards();
        ShowBoardInFight();
        ListenToSpaces(space =>
        {
            if (_targets.Contains(FighterOn(space)))
                Select(FighterOn(space));
        });
        Listen<Action>(handler => Announcement.OnHeroSpecialAbilityWindowShowed += handler,
            handler => Announcement.OnHeroSpecialAbilityWindowShowed -= handler, OnSpecialAbilityWindowShowed);
    }

    protected override void RefreshState()
    {
        if (!IsNewQuestion || !Expects<SelectFighterToDealDamageEAD>(out var offer))
            return;
        _targets = offer.Fighters;
        // Exactly one target, no ally, and no consent needed. With two opponents, or with one's
        // own fighter as the only target, nothing is proposed.
        _proposed = _targets is [var lone] && !IsAlly(lone) && !Parent.NeedsConsent(new SelectFighterToDealDamagePAD(lone, CurrentPlayerId))
            ? lone
            : null;
        ResetBoard();
        Select(_proposed);
        if (OnlyStep is { } step)
        {
            AnswerAutomatically(step);
        }
        else if ((IsMedusasGaze || IsDraculasBite) && !_wasAnnounced)
        {
            _wasAnnounced = true;
            Announcement.Open(Hero, null);
        }
    }

    private bool IsAlly(FighterID fighter) => GameModel.ArePlayersAllies(fighter.PlayerID, CurrentPlayerId);

    private void Select(FighterID? fighter)
    {
        _selected = fighter;
        ViewControllersManager.FighterTooltipController.ClearAllTooltips();
        // All marks are removed before the targets are marked again, or the previous selection
        // would stay visible. The chosen one is marked last, on top of the others.
        Board.SetAllSpacesAsNormal();
        Board.MarkFightersAsEndangered(_targets);
        if (fighter is { } target)
        {
            MarkAsSelected(SpaceOf(target), SpaceState.ENDANGERED);
            if (IsAlly(target))
                ShowFighterTooltip(SpaceOf(target), "LKey_Hurt Ally Warning");
        }

        RefreshMainButtons();
    }

    private void OnSpecialAbilityWindowShowed() =>
        HintBar.ShowCharacerAbilityIconWithAnimation(Hero, true, Announcement.GetHeroIconWorldPos(), Announcement.GetHeroIconSize());
}
