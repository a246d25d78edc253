/*
 * Small guides that pass Enable and Disable on to a view of the game screen, so that steps can
 * switch board, fight strip, plates, skip button or a figure in the same way as a dialog. Each
 * needs its view assigned before the first call, as none checks for null. Apart from the running
 * tween of the position switch they keep no state of their own: Disable sets a fixed counterpart
 * and does not bring back what was there before.
 */
namespace Client;

/// <summary>A guide that marks all spaces alike.</summary>
public sealed class TutorialAllSpacesStateSwitch : ATutorialVisualElement_core
{
    public BoardController boardController { get; set; } = null!;
    public SpaceState spaceStateOnEnable { get; set; } = SpaceState.AVAILABLE;
    public SpaceState spaceStateOnDisable { get; set; } = SpaceState.NORMAL;

    public override void Enable(bool animated) => boardController.SetAllSpacesAsState(spaceStateOnEnable);

    /// <summary>
    /// Gives all spaces the same state, whatever each of them had before Enable.
    /// </summary>
    public override void Disable(bool animated) => boardController.SetAllSpacesAsState(spaceStateOnDisable);
}

/// <summary>A guide that lights up a phase on the strip of a fight, and dims it again.</summary>
public sealed class TutorialFightTooltipElementShadeOff : ATutorialVisualElement_core
{
    public FightTooltipElementController fightTooltipElement { get; set; } = null!;

    public override void Enable(bool animated) => fightTooltipElement.ShadeOffView(false);

    public override void Disable(bool animated) => fightTooltipElement.ShadeOffView(true);
}

/// <summary>A guide that moves something between two markers.</summary>
public sealed class TutorialSwitchElementPosition : ATutorialVisualElement_core
{
    private Tween? _move;

    public Rectangle objectToMove { get; set; } = null!;
    public Rectangle positionOnEnable { get; set; } = null!;
    public Rectangle positionOnDisable { get; set; } = null!;
    public float time { get; set; } = 1;

    public override void Enable(bool animated)
    {
        Object.SetActive(true);
        // The moved object may be inactive itself, so it is switched on along with the guide.
        // Disable only moves it back and leaves both active.
        objectToMove.Object.SetActive(true);
        MoveTo(positionOnEnable, animated);
    }

    public override void Disable(bool animated) => MoveTo(positionOnDisable, animated);

    private void MoveTo(Rectangle marker, bool animated)
    {
        // A tween that is still running would go on writing the position and fight with the new
        // target, so it ends first, also before a direct jump.
        _move?.Kill();
        // Under an inactive object the position is set at once, even if an animation was asked
        // for.
        if (animated && Object.ActiveInHierarchy)
            _move = AnimationHelper_core.MoveAnchoredPosition(objectToMove, marker.AnchoredPosition, time, easeType: Ease.InOutCubic);
        else
            objectToMove.AnchoredPosition = marker.AnchoredPosition;
    }
}

/// <summary>A guide that shows on the plates of fighters how far they may still move.</summary>
public sealed class TutorialSwitchMoveCountOnFightersUI : ATutorialVisualElement_core
{
    public FighterUICanvasController FighterUICanvasController { get; set; } = null!;

    /// <summary>
    /// The real way to switch this guide on, since it needs to know the fighters and their moves.
    /// Null for both is what Disable passes to take the counts away.
    /// </summary>
    public void EnableForFighters(IReadOnlyList<FighterID>? fighters, IReadOnlyList<int>? moves) =>
        FighterUICanvasController.SetMovesLeft(fighters, moves);

    public override void Enable(bool animated)
    {
        // The plain call brings no fighters, so it can only clear the counts and log a warning
        // that points to EnableForFighters.
        Disable(animated);
        EngineLog.Write(LogKind.Warning,
            "TutorialSwitchMoveCountOnFightersUI powinien być obsługiwany przez alternatywna funkcję EnablForFighters");
    }

    public override void Disable(bool animated) => EnableForFighters(null, null);
}

/// <summary>A guide that shows the skip button.</summary>
public sealed class TutorialSwitchSkipButton : ATutorialVisualElement_core
{
    public PlayersPanelRightButtonsContent playersPanelRightButtonsContent { get; set; } = null!;

    public override void Enable(bool animated) => playersPanelRightButtonsContent.SetSkipButtonVisible(true, animated);

    public override void Disable(bool animated) => playersPanelRightButtonsContent.SetSkipButtonVisible(false, animated);
}

/// <summary>A guide that lets a figure appear and dissolve.</summary>
public sealed class TutorialShowFighterWithAnimation : ATutorialVisualElement_core
{
    public FighterController fighterController { get; set; } = null!;

    public override void Enable(bool animated)
    {
        // RefreshView is handed over as the callback of the animation; the branch without
        // animation calls Show alone.
        if (animated)
            fighterController.PlayShowAnimation(fighterController.RefreshView);
        else
            fighterController.Show();
    }

    public override void Disable(bool animated)
    {
        if (animated)
            fighterController.PlayDissolveAnimation(null);
        else
            fighterController.HideByDissolve();
    }
}
