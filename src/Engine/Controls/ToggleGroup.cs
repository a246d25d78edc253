/*
 * Holds the toggles that joined it and, when one is switched on, switches the others off; a toggle
 * calls this from its own setter, after storing its new state.
 */
namespace Engine;

/// <summary>Toggles of which one at most is on.</summary>
public class ToggleGroup : Component
{
    private readonly List<Toggle> _members = [];

    /// <summary>May a click switch the last one off?</summary>
    [Configured] public bool AllowNone { get; set; }

    public Toggle? Active
    {
        get
        {
            foreach (var member in _members)
                if (Objects.Exists(member) && member.IsOn)
                    return member;
            return null;
        }
    }

    internal void Join(Toggle toggle)
    {
        if (_members.Contains(toggle))
            return;
        // Destroyed toggles are dropped here, so other methods must still check that a member
        // exists.
        _members.RemoveAll(static member => !Objects.Exists(member));
        _members.Add(toggle);
    }

    internal void Leave(Toggle toggle) => _members.Remove(toggle);

    internal void SetOthersOff(Toggle chosen, bool quietly)
    {
        // Goes by index because listeners run inside the loop and may join or leave, which would
        // make a foreach throw.
        for (var i = 0; i < _members.Count; i++)
        {
            var member = _members[i];
            if (member == chosen || !Objects.Exists(member))
                continue;
            if (quietly)
                member.SetQuietly(false);
            else
                member.IsOn = false;
        }
    }
}
