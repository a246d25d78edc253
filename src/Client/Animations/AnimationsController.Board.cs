/*
 * Shows on the board what an answer did to the figures. AddBoardRows ties each type of answer to
 * its animation, which reads the details from the step in show.LastDone and the outcome from the
 * model. Whatever it finds, an animation has to call show.Finish or show.Delayed in the end, also
 * when there is nothing to show. Damage, recovery and defeat bring the camera near, through LookAt
 * or the figure's own effect, and EndCloseLook then decides where it goes. The camera methods do
 * nothing but call back while IsCameraLeftAlone holds.
 */
namespace Client;

// What happens to the figures: moves, damage, recovery, defeat, and their first places.
public sealed partial class AnimationsController
{
    /// <summary>
    /// The first lies between the camera's arrival and the healing; the second limits how long
    /// MoveFigures waits.
    /// </summary>
    private const float PauseBeforeHealing = 0.5f, LongestTravel = 1.5f;

    /// <summary>Lets the figures travel to where the model has them.</summary>
    public Routine RefreshBoardAndWaitForAnimations(Action? afterDelay)
    {
        // Starts the travel; the spaces learn who stands on them only after it, so that they don't
        // change while figures are still under way.
        _board.Refresh(true);
        NoteWait("the figures");
        yield return Wait.While(_board.IsBoardAnimating);
        _board.RefreshHasCharacterOnSpaces();
        // The hand is refreshed after the callback, and so sees what the callback has changed.
        afterDelay?.Invoke();
        RefreshHand();
    }

    /// <summary>Sends the figures to where the model has them. On a long way the game goes on before they have arrived.</summary>
    public Routine MoveFigures()
    {
        _board.Refresh(true);
        NoteWait("the moved figures");
        var until = Time.Now + LongestTravel;
        // Ends when all have arrived or when LongestTravel is over, whichever comes first: a
        // travel of 1 is waited for in full, one of 4 only for 1.5.
        while (_board.IsBoardAnimating() && Time.Now < until)
            yield return Wait.NextFrame;
        _board.ForceStopAnimating();
    }

    /// <summary>Puts a figure or a fog token on the space that was chosen for it.</summary>
    public void AnimateSelectStartingPosition(SelectStartPositionPAD pad, Action? onFinished)
    {
        // The answer tells only the place; which fighter was put there stands in the step that
        // belongs to it.
        if (GameModel.Instance is { } model && FindStepOf(pad, model)?.EAD is SelectStartPositionEAD start
            && _board.GetSpaceControllerWithId(pad.Place) is { } space)
        {
            // Fog tokens are no fighters of the board: the index in the fighter's id serves to
            // find the token.
            if (start.FighterType == FighterType.Fog)
                PutDownFog(start.FighterID.FighterIndex, space);
            else if (_board.GetFighter(start.FighterID) is { } figure)
                PutDown(figure, space);
            _fighterCanvas.Refresh();
        }

        // Outside the condition, so that the game goes on even if step, space or figure wasn't
        // found.
        onFinished?.Invoke();
    }

    /// <summary>
    /// Goes by the spaces that the figures have on the screen, not by those in the model.
    /// </summary>
    public void MoveCameraToAllFighters(Action? afterAnimationAction) =>
        MoveCameraToSpaces([.. _board.FighterControllers.Select(figure => figure.SpaceID)], afterAnimationAction);

    /// <param name="spaces">Ids; -1 is passed over.</param>
    /// <param name="afterAnimationAction">Called when the camera has arrived.</param>
    public void MoveCameraToSpaces(IReadOnlyList<int> spaces, Action? afterAnimationAction)
    {
        if (IsCameraLeftAlone)
        {
            // The callback is due even if the camera doesn't move, as the caller may be waiting
            // for it.
            afterAnimationAction?.Invoke();
            return;
        }

        // Apart from -1, each id must belong to a space of the board; an unknown one would fail
        // here.
        _cameraController.MoveClearViewToTransformList(
            [.. spaces.Where(id => id != -1).Select(id => _board.GetSpaceControllerWithId(id)!.Place.Position)],
            new ClearViewParameters(LookAtOffset: -2, ZoomOffset: 8, MinimalDistance: 1, afterAnimationAction), 1.25f);
    }

    /// <summary>
    /// Rows whose animation takes several frames hand a routine to Start; the others run at once
    /// and end through a callback.
    /// </summary>
    private void AddBoardRows()
    {
        FiguresRow<MoveFighterPAD>();
        FiguresRow<SwapFightersPAD>();
        FiguresRow<MasterOfDisguiseCardPAD>();
        FiguresRow<TeleportToFogPAD>();
        FiguresRow<SelectNewPositionPAD>();
        Row<RespawnSidekickPAD>(AnimateRespawnSidekick);
        // At the end of a move the whole travel is waited for, however long, and the usual pause
        // follows. The rows through FiguresRow stop waiting after LongestTravel and finish without
        // a pause.
        Row<FinishCurrentFighterMovePAD>((_, show) => Start(RefreshBoardAndWaitForAnimations(show.Delayed)));
        Row<DealDamagePAD>((_, show) => Start(AnimateDealDamage(show)));
        Row<RecoverHealthPAD>((_, show) => Start(AnimateRecoverHealthEnumerator(show)));
        Row<DefeatFighterPAD>((_, show) => AnimateDefeatFighter(show));
        Row<SelectStartPositionPAD>((pad, show) => AnimateSelectStartingPosition(pad, show.Delayed));
    }

    /// <summary>For an answer that leaves figures on other spaces.</summary>
    private void FiguresRow<T>() where T : PerformedActionData_core => Row<T>((_, show) => Start(Then(MoveFigures(), show.Finish)));

    private void AnimateRespawnSidekick(RespawnSidekickPAD pad, AnimationShow show)
    {
        // The model has taken the answer already, so the field holds the sidekick that has just
        // returned.
        if (show.Model.Board.Fields[pad.Place].fighterId is var id && _board.GetFighter(id) is { } figure
            && _board.GetSpaceControllerWithId(pad.Place) is { } space)
            PutDown(figure, space);
        show.Delayed();
    }

    private Routine AnimateDealDamage(AnimationShow show)
    {
        if (show.LastDone?.EAD is DealDamageEAD damage && _board.GetSpaceControllerWithFighterId(damage.FighterID) is { } space)
        {
            RefreshConfirmAndSkipButtonInteractability();
            _viewControllersManager?.UpperTooltipsController.SetupTooltipUsingEAD(damage, true);
            HideSummary();
            // Waits for the camera, so that the damage doesn't show before the figure is in view.
            yield return LookAt(space);
            _fighterCanvas.DealDmageToFighters([damage.FighterID], damage.Damage, _cameraController);
            NoteWait("the damage");
            // The damage runs by itself; without this wait the camera would leave and the next
            // answer begin in the middle of it.
            yield return Wait.While(() => _fighterCanvas.IsAnimating);
            RefreshHand();
            EndCloseLook(show.Model);
        }

        show.Delayed();
    }

    private Routine AnimateRecoverHealthEnumerator(AnimationShow show)
    {
        if (show.LastDone?.EAD is not RecoverHealthEAD recovery
            || _board.GetSpaceControllerWithFighterId(recovery.FighterID) is not { } space)
        {
            // Nothing was shown, so there is nothing to pause for: Finish, not Delayed.
            show.Finish();
            yield break;
        }

        // Healing may happen inside or outside a fight, so the fight window is first brought in
        // line with the model.
        if (_viewControllersManager is not null)
            yield return Wait.Inner(show.Model.CurrentFightInfo is null ? CloseFightWindow() : OpenFightWindow());
        _viewControllersManager?.UpperTooltipsController.SetupTooltipUsingEAD(recovery, true);
        HideSummary();
        yield return LookAt(space);
        yield return Wait.Seconds(PauseBeforeHealing);
        SoundType.Play(SoundType.RecoverHealth);
        space.PlayHealAnimation();
        // Goes on only when the plate reports the end of its animation; a fighter without a plate
        // is not waited for.
        if (_fighterCanvas.GetFighterInfoView(recovery.FighterID) is { } plate)
            yield return WaitFor(landed => plate.AnimateHeal(recovery.HowMuch, landed));
        EndCloseLook(show.Model);
        show.Delayed();
    }

    private void AnimateDefeatFighter(AnimationShow show)
    {
        HideSummary();
        var fighter = (show.LastDone?.EAD as DefeatFighterEAD)?.FighterToRemove;
        if (fighter is null || _board.GetFighter(fighter.Value) is not { } figure)
        {
            // Without a figure there is no dissolving, whose callback would otherwise end the
            // animation.
            show.Delayed();
            return;
        }

        // The rage of a hero goes with him.
        OpenLabelOf(fighter.Value.PlayerID)?.HeroSpecialAbilityIcon.Setup(show.Model.GetPlayerWithId(fighter.Value.PlayerID));
        // The end depends on this callback: it calls Delayed itself or leaves that to the window
        // in TellFall, but never both.
        figure.PlayDissolveAnimation(() =>
        {
            EndCloseLook(show.Model);
            if (FindFallenHeroToTell(show.Model, fighter.Value) is { } player)
                TellFall(player, show.Delayed);
            else
                show.Delayed();
        });
        // Stands outside the callback, so the plate doesn't wait for the figure to be gone.
        _fighterCanvas.GetFighterInfoView(fighter.Value)?.Hide(true);
    }

    private void TellFall(Player player, Action done)
    {
        Views.PlayersPanelController.Refresh();
        // Holds from before the window opens until it is closed, and is taken back before done
        // lets the game go on.
        MustBeSeen = true;
        Views.HeroFallWindow.Open(player, () =>
        {
            MustBeSeen = false;
            done();
        });
    }

    /// <summary>With partners the game goes on. Who is out himself is told so by the question whether he wants to watch.</summary>
    private Player? FindFallenHeroToTell(GameModel game, FighterID fallen)
    {
        if (_viewControllersManager is null || game.Players.Count < 3 || game.GetFighterOfId(fallen)?.Type != FighterType.Hero)
            return null;
        var player = game.GetPlayerWithId(fallen.PlayerID);
        var isAskedToWatch = fallen.PlayerID == LocalPlayerId && game.isPlayerDefeated(player);
        // With two against two, the first hero to fall in a team is told of. When his partner's
        // hero falls too, the whole team is out and the result is null.
        return game.EveryHeroInTeamDied(fallen.PlayerID) || isAskedToWatch ? null : player;
    }

    /// <summary>
    /// Gives something to wait for in both cases, so that callers can yield it without asking about
    /// the camera.
    /// </summary>
    private Wait LookAt(SpaceController space) => IsCameraLeftAlone
        ? Wait.NextFrame
        : WaitFor(arrived =>
            _cameraController.LookAt(space.Place.Position, PerspectiveCameraController.DefaultLookAtHeight, true, arrived));

    /// <summary>Unless there is more to see from near, the camera returns to the fight, or to everybody.</summary>
    private void EndCloseLook(GameModel model)
    {
        // Of two hits in a row, the first leaves the camera near because another DealDamageEAD is
        // expected; after the second it goes back.
        if (_viewControllersManager is null || model.GetFirstExpected() is DealDamageEAD or DefeatFighterTriggerEAD or DefeatFighterEAD)
            return;
        if (IsFightWindowOpen)
            FightHelper.CenterCameraOnFightersAndRotateFighters(Views, model, true);
        else
            MoveCameraToAllFighters(null);
    }

    /// <summary>
    /// Any figure is shown and given its space; only a sidekick gets the animation and the sound as
    /// well.
    /// </summary>
    private static void PutDown(FighterController figure, SpaceController space)
    {
        figure.Show();
        figure.RefreshSpaceId(space, false);
        figure.RefreshView();
        if (figure is not SidekickController sidekick)
            return;
        sidekick.PlayPlaceAnimation();
        SoundType.Play(SoundType.Resurrection);
    }

    private void PutDownFog(int id, SpaceController space)
    {
        if (_board.GetFog(id) is not { } token)
            return;
        // The token keeps a record of its own, which is replaced by a copy with the new space; its
        // other values stay.
        token.FogModel = token.FogModel with { FieldId = space.SpaceID };
        token.Show();
        token.RefreshSpaceId(space, false);
    }
}
