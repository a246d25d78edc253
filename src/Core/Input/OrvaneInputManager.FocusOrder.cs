namespace Core;

/// <summary>
/// Decides who has the focus, and the caret with it: what held it last within the uppermost cover, or else that cover's first control.
/// </summary>
public sealed partial class OrvaneInputManager
{
    /// <summary>What held it last beneath all covers. None while the gamepad's ring is on the board.</summary>
    private SelectableComponent? LastBeneath
    {
        get => field = Objects.Exists(field) ? field : null;
        set;
    }

    /// <summary>Asked before anything gets the focus. What lies beneath a cover gets it when that is gone.</summary>
    internal bool HoldsBack(SceneObject o)
    {
        var isBeneath = IsFocusCovered(o);
        if (FocusCover?.LetsFocusGoTo(o, isBeneath) ?? !isBeneath)
            return false;
        if (isBeneath && o.ActiveInHierarchy && o.Get<SelectableComponent>() is { } waiting)
            Remember(waiting);
        return true;
    }

    /// <summary>Moves the focus on when its holder has gone, or when something lies over it now.</summary>
    internal void KeepFocus()
    {
        var last = LastBeneath; // read in any case: that is what lets a scene go that is over
        var (cover, focus) = (FocusCover, CurrentSelectedComponent);
        last = cover is null ? last : cover.LastFocus;
        // Without a cover the game itself finds the next one. What fades still has no use for it.
        var isKept = focus == last ? cover is null || IsFree(focus) : Cover == cover && IsFree(focus);
        if (isKept || WaitsForFade(cover, last))
            return;
        if (focus != last && CanHold(last))
            GiveBack(last);
        else
            cover?.TakeFocus();
        if (CurrentSelectedComponent is { } holder && !IsFree(holder))
            SetCurrentSelected(null);
    }

    protected override void AfterUpdates() => KeepFocus();

    /// <summary>A text goes on where it was left. Entered anew, it would be replaced.</summary>
    private static void GiveBack(SelectableComponent focus)
    {
        if (focus.Object.Get<InputField>()?.Resume() != true)
            focus.Enter(NavigationDirection.INVALID);
    }

    /// <summary>In a game the hand and the panels are the gamepad's alone.</summary>
    private bool CanHold([NotNullWhen(true)] SelectableComponent? focus) =>
        focus?.IsActive() == true && (CurrentControllType == ControllType.CONTROLLER || focus.IsLedByKeys);

    /// <summary>It is there, and nothing lies over it. An open list is painted above everything, but gives way to a pop-up.</summary>
    private bool IsFree([NotNullWhen(true)] SelectableComponent? focus) => focus is { Object.ActiveInHierarchy: true }
        && !IsFocusCovered(focus is SelectableDropdownListElement { parentDropDown.Object: var list } && FocusCover is PopUpWindow
            ? list
            : focus.Object);

    /// <summary>
    /// A message with its answer or a page that was left still fades, and a second press must not reach what lies behind. Only who was
    /// writing goes on at once, and who is led on to a page by his answer.
    /// </summary>
    private bool WaitsForFade(HubListener? cover, SelectableComponent? last) =>
        Cover is PopUpWindow or MainMenuWindowTemplate_core && Cover != cover && last?.Object.Get<InputField>() is null
        && (cover is null || cover.CameIn < (Cover as PopUpWindow)?.AnsweredIn);

    private void Remember(SelectableComponent focus)
    {
        if (FindUppermost(cover => cover.IsCover && focus.Object.IsWithin(cover.Object)) is not { } its)
            LastBeneath = focus;
        else if (its.KeepsFocus)
            its.LastFocus = focus;
    }
}
