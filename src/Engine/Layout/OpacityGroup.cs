/*
 * Enters itself in its rectangle's Flat.Opacity while it is on. Alpha and BlocksPointer are plain
 * values, whereas a change of Interactable is passed on to the controls below through
 * Control.RefreshBelow.
 */
namespace Engine;

/// <summary>Opacity, usability and pointer blocking for everything below; three independent values.</summary>
public class OpacityGroup : Component, ICopyState
{
    private bool _interactable = true;

    public float Alpha { get; set; } = 1;

    /// <summary>Off: every control below is disabled.</summary>
    public bool Interactable
    {
        get => _interactable;
        set
        {
            if (_interactable == value)
                return;
            _interactable = value;
            // Otherwise the value is only stored, and SwitchedOn refreshes the controls if it is
            // false.
            if (IsRunning)
                Control.RefreshBelow(Object);
        }
    }

    /// <summary>Off: the pointer finds nothing below.</summary>
    public bool BlocksPointer { get; set; } = true;

    internal override bool NeedsRectangle => true;

    internal override void SwitchedOn()
    {
        Rect!.Flat.Opacity = this;
        if (!_interactable)
            Control.RefreshBelow(Object);
    }

    internal override void SwitchedOff()
    {
        // Another group may have taken the place since, and its entry must stay.
        if (Rect is { } rect && rect.Flat.Opacity == this)
            rect.Flat.Opacity = null;
        // Comes after the entry is cleared, so that the refresh no longer meets this group there.
        if (!_interactable && Object.ActiveInHierarchy)
            Control.RefreshBelow(Object);
    }

    void ICopyState.CopyTo(Component copy, CloneMap map)
    {
        var c = (OpacityGroup)copy;
        c.Alpha = Alpha;
        c.Interactable = Interactable;
        c.BlocksPointer = BlocksPointer;
    }
}
