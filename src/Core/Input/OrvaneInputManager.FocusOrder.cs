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
        if (isBeneath && o.Get<SelectableComponent>() is { } waiting)
            Remember(waiting);
        return true;
    }

    /// <summary>Moves the focus on when its holder has gone, or when something lies over it now.</summary>
    internal void KeepFocus()
    {
        var (cover, focus, beneath) = (FocusCover, CurrentSelectedComponent, LastBeneath);
        var last = cover is null ? beneath : cover.LastFocus;
        if (cover is null && focus == last)
            return; // in a game, the game itself finds the next one
        // A message with its answer still fades. Who was writing goes on at once, but a second press must not reach what lies behind.
        var isFading = Cover != cover;
        if (IsFree(focus) && (focus == last || !isFading))
            return;
        if (focus == last || !CanHold(last))
            cover?.TakeFocus();
        else if (!isFading || last.Object.Get<InputField>() is not null)
            GiveBack(last);
        else
            return;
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

    /// <summary>It is there, and nothing lies over it. An open list is painted above everything, but goes with its page.</summary>
    private bool IsFree([NotNullWhen(true)] SelectableComponent? focus) => focus is { Object.ActiveInHierarchy: true }
        && !IsFocusCovered((focus as SelectableDropdownListElement)?.parentDropDown?.Object ?? focus.Object);

    private void Remember(SelectableComponent focus)
    {
        if (FindUppermost(cover => cover.IsCover && focus.Object.IsWithin(cover.Object)) is not { } its)
            LastBeneath = focus;
        else if (its.KeepsFocus)
            its.LastFocus = focus;
    }
}
