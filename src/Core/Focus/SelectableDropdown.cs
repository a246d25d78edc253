namespace Core;

/// <summary>A drop-down whose open list can be walked with gamepad and keyboard.</summary>
public class SelectableDropdown : CustomInteractabilityDropdown_core
{
    private const string DropdownListPath = "Dropdown List/Viewport/Content";

    public override void Open()
    {
        base.Open();
        attachReferences(false);
    }

    public override void Close()
    {
        // A click on a line takes the focus there, and the line goes with the list.
        if (IsOpen && OrvaneInputManager.Instance.CurrentSelectedComponent is SelectableDropdownListElement { parentDropDown: { } its }
            && its.Object == Object)
            its.Enter(NavigationDirection.DOWN);
        base.Close();
    }

    /// <summary>Links the lines of the open list and gives the focus to the chosen one.</summary>
    public void attachReferences(bool autoClick)
    {
        if (!IsInteractable() || Object.Find(DropdownListPath) is not { } content)
            return;
        var lines = new List<SelectableComponent>();
        content.GetAllInChildren(lines);
        foreach (var (upper, lower) in lines.Zip(lines.Skip(1)))
        {
            upper.selectableDown = lower;
            lower.selectableUp = upper;
        }

        lines.Find(line => line.Object.Get<Toggle>() is { IsOn: true })?.Enter(NavigationDirection.DOWN);
    }
}
