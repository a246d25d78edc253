/*
 * Holds the fight window together: Build creates the two banners, the summary, the questions and
 * the button, and hands the moving parts to FightPhaseWindowView, which places and animates them.
 * Callers fill the banners through the panel methods and then look them up by role or player,
 * since left and right say nothing about who attacks. Once per frame EveryFrame settles what may
 * stand between the banners, and AfterUpdates has the camera centred again when the fighters' room
 * has changed. Opening also starts a routine that gives the gamepad its focus.
 */
namespace Client;

/// <summary>
/// The window of a fight: a banner for each side, the local team's on the left, and between them its questions and its result.
/// </summary>
public sealed partial class FightPhaseWindowController : AskingWindow
{
    /// <summary>
    /// QuestionBottom both places the questions and enters the height reported to FollowBottom, so
    /// the two uses have to stay the same.
    /// </summary>
    private const float QuestionBottom = 60, FocusDelay = 0.1f;

    /// <summary>
    /// Null leaves out the hiding of the heroes panel and the gamepad's focus.
    /// </summary>
    private ViewControllersManager? _viewControllersManager;
    private SceneObject _questions = null!;

    /// <summary>The fighters have to be brought between the banners anew.</summary>
    private bool _hasNewRoom;

    public FightWindowLabel LeftFightLabel { get; private set; } = null!;
    public FightWindowLabel RightFightLabel { get; private set; } = null!;
    public FightPhaseWindowView FightPhaseWindowView { get; private set; } = null!;
    public CombatSummaryView CombatSummaryView { get; private set; } = null!;

    /// <summary>Where on the screen the two fighters are to stand.</summary>
    public FightStage Stage => FightPhaseWindowView.Stage;
    public ChooseValueForCardEffectWindow ChooseValueForCardEffectWindow { get; private set; } = null!;
    public ChangeCardValueDecisionWindowView ChangeCardValueDecisionWindowView { get; private set; } = null!;
    public ChooseOneEffectDecisionWindowView ChooseOneEffectDecisionWindowView { get; private set; } = null!;
    public PredictionAnimationController PredictionAnimationControllerLeft { get; private set; } = null!;
    public PredictionAnimationController PredictionAnimationControllerRight { get; private set; } = null!;
    public SherlockSpecialAbilityAnimation SherlockSpecialAbilityAnimation { get; private set; } = null!;

    /// <summary>The effects that are printed on the two cards.</summary>
    public IEnumerable<CardDescriptionElement> Effects => LeftFightLabel.Effects.Concat(RightFightLabel.Effects);

    /// <summary>
    /// Looked up among the children at each read, so no question window has to report its opening
    /// or closing; null counts as none open.
    /// </summary>
    private DecisionPanel? OpenQuestion => _questions.GetInChildren<DecisionPanel>();

    /// <param name="parent">The canvas.</param>
    /// <param name="views">None where the window is shown alone.</param>
    public static FightPhaseWindowController Build(SceneObject parent, ViewControllersManager? views) =>
        SceneObject.New<FightPhaseWindowController>("Fight Window", parent, window =>
        {
            var o = window.Object;
            o.Rect!.Stretch();
            window._viewControllersManager = views;
            // The banners get a parent of their own because FightPhaseWindowView puts an opacity
            // group on it, and shows, hides and blocks both through that one group, apart from the
            // content between them.
            SceneObject.New("Labels", o, labels =>
            {
                labels.Rect!.Stretch();
                window.LeftFightLabel = FightWindowLabel.Build(labels, true, views?.CardEffectLabelsController);
                window.RightFightLabel = FightWindowLabel.Build(labels, false, views?.CardEffectLabelsController);
            });
            window.PredictionAnimationControllerLeft = AddPrediction(window.LeftFightLabel, 1);
            window.PredictionAnimationControllerRight = AddPrediction(window.RightFightLabel, -1);
            window.SherlockSpecialAbilityAnimation = SherlockSpecialAbilityAnimation.Build(o,
                window.LeftFightLabel.HeroSpecialAbilityIcon.Rect!, window.RightFightLabel.HeroSpecialAbilityIcon.Rect!);

            var content = SceneObject.New("Content", o, c => c.Rect!.Stretch());
            window.BuildViewBattlefieldButton(content);
            SceneObject.New("Between", content, window.BuildBetween);
            // Has to follow BuildBetween: the view takes the summary, and through its parent the
            // place between the banners.
            window.FightPhaseWindowView = o.Add<FightPhaseWindowView>(v =>
                v.Build(window.LeftFightLabel, window.RightFightLabel, content, window.CombatSummaryView, views?.FightVignette));
            window.view = window.FightPhaseWindowView;
            window.ListenToCards();
        });

    /// <summary>
    /// State is read before base.Open runs. A window that was away marks its room as new, while
    /// opening one that is already open does not move the camera on that account.
    /// </summary>
    public override void Open(bool animating = true)
    {
        _viewControllersManager?.HeroesPanelController.Hide(animating);
        // Meanwhile the camera may have shown something else.
        _hasNewRoom |= State != ViewState.OPENED;
        base.Open(animating);
        WaitAndSelect();
    }

    public void SetToHalfMinimizedState(bool animating) => FightPhaseWindowView.SetHalfMinimizedState(animating);

    public void SetLeftPanelAsAttacker(Player? player, FighterType type, CardID card, CardManager? cards) =>
        LeftFightLabel.SetAsAttacker(player, type, card, cards);

    public void SetRightPanelAsAttacker(Player? player, FighterType type, CardID card, CardManager? cards) =>
        RightFightLabel.SetAsAttacker(player, type, card, cards);

    public void SetLeftPanelAsDefender(Player? player, FighterType type, bool cardAlreadyChosen, CardID card, CardManager? cards) =>
        LeftFightLabel.SetAsDefender(player, type, cardAlreadyChosen, card, cards);

    public void SetRightPanelAsDefender(Player? player, FighterType type, bool cardAlreadyChosen, CardID card, CardManager? cards) =>
        RightFightLabel.SetAsDefender(player, type, cardAlreadyChosen, card, cards);

    /// <summary>
    /// Only the left banner is ever set so from here, and the prompt to continue likewise hangs on
    /// the left card.
    /// </summary>
    public void SetLeftPanellAsDefenceless(Player? player, FighterType type) => LeftFightLabel.SetAsDefenceless(player, type);

    public void PlayDefencelessAnimation() => LeftFightLabel.PlayDefencelessAnimation();

    public void ShowDefenselessPromptWithAnim() => FightPhaseWindowView.ShowDefenselessPrompt();

    /// <summary>
    /// Ends a fade that is still running before it clears the prompt; the fade would otherwise
    /// raise the alpha again.
    /// </summary>
    public void HideDefenselessProptImmediately() => FightPhaseWindowView.HideDefenselessPromptImmediately();

    public void SetAsRevealed()
    {
        LeftFightLabel.SetAsRevealed(true);
        RightFightLabel.SetAsRevealed(true);
    }

    /// <summary>Covers the other team's card; the player always sees his own.</summary>
    public void SetAsHidden() => RightFightLabel.SetAsHidden();

    public bool IsAnyCardAnimatingReveal() => LeftFightLabel.IsAnimatingReveal || RightFightLabel.IsAnimatingReveal;

    public bool IsAnyBannerAnimatig() => IsValueChanging(LeftFightLabel) || IsValueChanging(RightFightLabel);

    /// <summary>
    /// Goes by the role each banner was last given. With the local team defending, Attacker yields
    /// the right banner; a role that neither banner has yields null.
    /// </summary>
    public FightWindowLabel? GetLabel(FightParticipantType side) =>
        LeftFightLabel.FightParticipantType == side
            ? LeftFightLabel
            : RightFightLabel.FightParticipantType == side ? RightFightLabel : null;

    public FightWindowLabel? GetLabelOf(PlayerFightInfo? side) => side is null ? null : GetLabelOf(side.FighterID.PlayerID);

    /// <summary>
    /// Null for a player who is on neither banner.
    /// </summary>
    public FightWindowLabel? GetLabelOf(int playerId) =>
        LeftFightLabel.PlayerId == playerId ? LeftFightLabel : RightFightLabel.PlayerId == playerId ? RightFightLabel : null;

    /// <summary>Shows on both cards what they count now.</summary>
    /// <param name="withAnim">False shows the numbers at once.</param>
    /// <param name="withDecreaseAnimation">Has no effect: a boost that was cancelled always falls.</param>
    public void RefreshCombatValues(bool withAnim, bool withDecreaseAnimation = false)
    {
        // Without a running fight the cards keep their numbers.
        if (GameplayHelper.Instance is not { GameModel.CurrentFightInfo: { } fight, FightHelper: var helper })
            return;
        Show(fight.Attacker, GetLabel(FightParticipantType.Attacker));
        Show(fight.Defender, GetLabel(FightParticipantType.Defender));

        void Show(PlayerFightInfo? side, FightWindowLabel? label)
        {
            // A banner may be empty or hold another card than the one selected in the fight data;
            // the total would then not belong to what it shows, so it is left alone.
            if (side is null || label is not { HasCard: true } || label.CardID != side.SelectedCardID)
                return;
            var total = helper.GetFightTotalValue(side, out var printed);
            // A covered card takes its new number without a show.
            var animated = withAnim && label.IsCardFaceUp;
            // Looks at the first boost only. With 3 printed, a cancelled boost that sets nothing
            // and a total of 3, the number falls back to 3; a total of 5 goes the other way and is
            // marked as differing from the print.
            if (animated && helper.GetBoost(side) is [{ IsCancelled: true, SetValue: CombatValueChanger.SetsNothing }, ..]
                && total == printed)
                label.CardView.SetNewDecreasedNumber(total);
            else
                label.CardView.SetNewNumber(total, total != printed, animated);
            label.CardView.SetPrintedNumber(printed);
        }
    }

    /// <summary>Gives the gamepad what there is to choose, a moment after the window has opened.</summary>
    public void WaitAndSelect()
    {
        // A local player with no side in the fight gets no focus, as there is nothing for him to
        // choose.
        if (_viewControllersManager is { } views && GameplayHelper.Instance is { } hub
            && hub.GameModel.GetFightSideOf(hub.GetLocalPlayerID()) is not null)
            Start(Select(views.GamepadSelectableController, hub));
    }

    // The banners follow a new size of the screen by themselves, the fighters between them don't.
    protected override void RectangleChanged() => _hasNewRoom = true;

    protected override void AfterUpdates()
    {
        // The operator |= calls FollowBottom even when the flag is already set, which matters
        // because that call also rearranges the view. It answers true only when the fighters lose
        // room: a question 200 high reports 260 and may push them up, while its closing does not
        // bring the camera back.
        _hasNewRoom |= FightPhaseWindowView.FollowBottom(OpenQuestion is { } question ? QuestionBottom + question.Rect!.Size.Y : 0);
        if (_hasNewRoom && State == ViewState.OPENED && GameplayHelper.Instance is { } hub)
            hub.FightHelper.CenterCameraOnFightersAndRotateFighters(_viewControllersManager, hub.GameModel, true);
        // Dropped even if the window was not open; Open raises it again for a window that was
        // away.
        _hasNewRoom = false;
    }

    // The summary, a question and the button share one place. Who waits has the button below the summary.
    protected override void EveryFrame()
    {
        // An open question takes precedence over the summary.
        if (CombatSummaryView.IsVisible && OpenQuestion is not null)
            CombatSummaryView.Hide(true);
        // In a replay or a tutorial the button stays hidden whatever the summary does.
        var isShownOnly = GameplayHelper.Instance is { } game && (game.IsDuringReplay() || game.IsDuringTutorial());
        ViewBattlefieldButton.Object.SetActive(!isShownOnly && (!CombatSummaryView.IsVisible || CombatSummaryView.IsForWaiting));
    }

    /// <summary>
    /// A covered card counts as still, whatever its banner does.
    /// </summary>
    private static bool IsValueChanging(FightWindowLabel label) => label.IsCardFaceUp && label.CardView.IsBannerAnimating();

    /// <summary>
    /// Hangs a medal on the card's side towards the middle of the screen, its centre 24 beyond the
    /// card's edge. The sign of inwards picks the side: 1 is right for the left card, -1 is left
    /// for the right one.
    /// </summary>
    private static PredictionAnimationController AddPrediction(FightWindowLabel label, int inwards)
    {
        const float Size = PredictionAnimationController.Size;
        var medal = PredictionAnimationController.Build(label.CardContainer.Object);
        medal.Pin(top: 16, x: inwards * (CardView.DefaultCardWidth / 2 + 24), width: Size, height: Size);
        return medal;
    }

    /// <summary>
    /// FightPhaseWindowView moves this object and scales it to the gap between the banners. Summary
    /// and questions both have to hang under it, or they would not shrink together on a narrow
    /// screen.
    /// </summary>
    private void BuildBetween(SceneObject o)
    {
        o.Pin(bottom: Ui.ViewBoardBottom, width: 0, height: 0);
        // The role is asked for when the summary needs it, because the banners get theirs only
        // after the window is built.
        CombatSummaryView = CombatSummaryView.Build(o, side => LeftFightLabel.FightParticipantType == side, _viewControllersManager);
        _questions = SceneObject.New("Questions", o, q => q.Pin(bottom: QuestionBottom, width: 0, height: 0));
        ChooseValueForCardEffectWindow = ChooseValueForCardEffectWindow.Build(_questions);
        ChangeCardValueDecisionWindowView = ChangeCardValueDecisionWindowView.Build(_questions);
        ChooseOneEffectDecisionWindowView = ChooseOneEffectDecisionWindowView.Build(_questions);
    }

    /// <summary>
    /// Picks one target in a fixed order: tick boxes, an open question, the summary's close button,
    /// the hand of cards, nothing. WaitAndSelect starts it only with a views manager, which the
    /// last choices rely on.
    /// </summary>
    private Routine Select(GamepadSelectableController gamepad, GameplayHelper hub)
    {
        yield return Wait.Seconds(FocusDelay);
        // Waits on while something covers the window, so the focus is not taken from what lies on
        // top.
        yield return Wait.While(() => Hub.IsCovered(Object));
        // Boxes that are still on a card when the summary can be closed only tell what was chosen.
        var close = CombatSummaryView.Object.GetInChildren<SelectableComponent>();
        // The window may have closed during the waits, so State is checked only now. FocusOn both
        // tries to move the focus and tells whether it did; it is not even called when the summary
        // offers something to close.
        if (State != ViewState.OPENED || (close is null && gamepad.FocusOn(GetActicveCheckbox())))
            yield break;
        if (OpenQuestion is { } question)
        {
            gamepad.SelectWindow();
            question.SelectFirstToggle();
        }
        else if (close is not null)
        {
            gamepad.SelectWindow();
            close.Enter(NavigationDirection.RIGHT);
        }
        else if (_viewControllersManager!.PlayerCardsPanel.OffersCards || hub.Expects<TutorialSelectCardForDefenceEAD>())
            gamepad.SelectCards();
        else
            gamepad.SelectNothing();
    }
}
