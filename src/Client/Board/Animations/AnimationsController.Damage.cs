/*
 * Shows damage, healing, defeat and the placing of figures and fog on the board. The game waits
 * for the callback that each animation is given, so it is also called when the step, the space or
 * the figure isn't found. Damage and healing first send the camera to the fighter's space and go
 * on when it reports back. Which fighter is concerned, and by how much, is read from the model's
 * timeline rather than from the answer.
 */
namespace Client;

// Damage, recovery, defeat, and the return to the board.
public sealed partial class AnimationsController
{
    private const float PauseBeforeHealing = 0.5f;

    private void animateDealDamage(DealDamagePAD pad, GameModel model, Action done)
    {
        // The answer gives only its owner; the fighter and the amount come from the newest
        // matching step in the timeline.
        if (FindDamage(model, pad.OwnerPlayerId) is not { } damage
            || _board.GetSpaceControllerWithFighterId(damage.FighterID) is not { } space)
        {
            done();
            return;
        }

        _cameraController.LookAt(space.Place.Position, PerspectiveCameraController.DefaultLookAtHeight, true,
            () => Start(dealDamageWithAnim()));

        Routine dealDamageWithAnim()
        {
            _fighterCanvas.DealDmageToFighters([damage.FighterID], damage.Damage, _cameraController);
            // This asks the canvas as a whole, not the plate of this one fighter.
            yield return Wait.While(() => _fighterCanvas.IsAnimating);
            done();
        }
    }

    // The newest damage of the turn that was really dealt.
    private static DealDamageEAD? FindDamage(GameModel model, int owner) =>
        (DealDamageEAD?)model.Timeline.GetGetDoneTimelineElementOfTypeExpectedTypeTUntilU<DealDamageEAD, StartActionEAD>(owner)
            .Find(element => element.PAD is not ConditionNotFullfilledPAD_Core)?.EAD;

    private Routine animateRecoverHealthEnumerator(GameModel model, Action done)
    {
        if (model.GetLastDoneAction()?.EAD is not RecoverHealthEAD recovery
            || _board.GetSpaceControllerWithFighterId(recovery.FighterID) is not { } space)
        {
            done();
            yield break;
        }

        // The camera reports through a callback while a routine waits by asking each time, so a
        // flag joins the two. The plate's hasLanded below works the same way.
        var hasArrived = false;
        _cameraController.LookAt(space.Place.Position, PerspectiveCameraController.DefaultLookAtHeight, true, () => hasArrived = true);
        yield return Wait.Until(() => hasArrived);
        yield return Wait.Seconds(PauseBeforeHealing);
        EngineLog.Write(LogKind.Note, "Sound - " + SoundType.RecoverHealth);
        FxSingleton_core.Instance.PlayFx(SoundType.RecoverHealth);
        space.PlayHealAnimation();
        // Without a plate the sound and the animation on the space still play; only the wait for
        // the plate falls away.
        if (_fighterCanvas.GetFighterInfoView(recovery.FighterID) is { } plate)
        {
            var hasLanded = false;
            plate.AnimateHeal(recovery.HowMuch, () => hasLanded = true);
            yield return Wait.Until(() => hasLanded);
        }

        // The usual pause is made here because the row hands over finish and not delayed. With
        // delayed the player would wait twice.
        yield return Wait.Seconds(GetDelayAfterAnimation);
        done();
    }

    private void AnimateDefeatFighter(GameModel model, Action done)
    {
        if (model.GetLastDoneAction()?.EAD is not DefeatFighterEAD defeat || _board.GetFighter(defeat.FighterToRemove) is not { } figure)
        {
            done();
            return;
        }

        // The end of the dissolving alone calls done. The plate is hidden alongside it, and
        // nothing waits for that.
        figure.PlayDissolveAnimation(done);
        _fighterCanvas.GetFighterInfoView(defeat.FighterToRemove)?.Hide(true);
    }

    /// <summary>Puts a figure or a fog token on the space that was chosen for it.</summary>
    public void AnimateSelectStartingPosition(SelectStartPositionPAD pad, GameModel model, Action? onFinished)
    {
        // If the step or the space doesn't fit, nothing is put down, yet onFinished is still
        // called. It doesn't wait for the placing animation of a sidekick either.
        if (model.GetLastDoneAction()?.EAD is SelectStartPositionEAD start && _board.GetSpaceControllerWithId(pad.Place) is { } space)
        {
            // Fog is found by its index alone, a fighter by its whole id.
            if (start.FighterType == FighterType.Fog)
                PutDownFog(start.FighterID.FighterIndex, space);
            else if (_board.GetFighter(start.FighterID) is { } figure)
                PutDown(figure, space);
            _fighterCanvas.Refresh();
        }

        onFinished?.Invoke();
    }

    private static void PutDown(FighterController figure, SpaceController space)
    {
        figure.Show();
        figure.RefreshSpaceId(space, false);
        figure.RefreshView();
        // Other figures just appear; the animation and the sound belong to sidekicks.
        if (figure is not SidekickController sidekick)
            return;
        sidekick.PlayPlaceAnimation();
        EngineLog.Write(LogKind.Note, "Sound - " + SoundType.Resurrection);
        FxSingleton_core.Instance.PlayFx(SoundType.Resurrection);
    }

    private void PutDownFog(int id, SpaceController space)
    {
        if (_board.GetFog(id) is not { } token)
            return;
        // The token's model gets the new field before the token is shown and moved, so both name
        // the same space.
        token.FogModel = token.FogModel with { FieldId = space.SpaceID };
        token.Show();
        token.RefreshSpaceId(space, false);
    }
}
