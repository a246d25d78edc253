/*
 * Passes on the events of the Clickable3D components below its object as events of the collection.
 * They are gathered once, in Created. Clicks go straight through, while entering, leaving and
 * selection are told only when no other member is in that state.
 */
namespace Spare;

/// <summary>Several colliders that the pointer takes for one thing.</summary>
public sealed class Clickable3DCollection : Component
{
    private readonly List<Clickable3D> _clickables = [];

    public event Action<Clickable3DCollection>? OnPointerEntered, OnPointerExited, OnClicked;

    /// <summary>Told when the first of them is selected and when the last one no longer is.</summary>
    public event Action<Clickable3DCollection, bool>? OnSelectedValueChanged;

    public bool IsPointerOver() => _clickables.Exists(clickable => clickable.IsPointerOver);

    public bool IsSelected() => _clickables.Exists(clickable => clickable.IsSelected);

    protected override void Created()
    {
        Object.GetAllInChildren(_clickables, true);
        foreach (var clickable in _clickables)
        {
            clickable.OnClicked += _ => OnClicked?.Invoke(this);
            // The event is read when the lambda runs, so listeners added later are told too.
            clickable.OnPointerEntered += entered => TellUnlessOther(entered, OnPointerEntered);
            clickable.OnPointerExited += left => TellUnlessOther(left, OnPointerExited);
            clickable.OnSelectedValueChanged += (changed, value) =>
            {
                // If A is selected, then B, then A is released, only the first is told; releasing
                // B then tells false.
                if (!_clickables.Exists(other => other != changed && other.IsSelected))
                    OnSelectedValueChanged?.Invoke(this, value);
            };
        }
    }

    private void TellUnlessOther(Clickable3D member, Action<Clickable3DCollection>? listeners)
    {
        if (!_clickables.Exists(other => other != member && other.IsPointerOver))
            listeners?.Invoke(this);
    }
}
