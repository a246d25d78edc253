namespace Core;

/// <summary>A line of an open drop-down list. Choosing it or going back returns the focus to the drop-down.</summary>
[Cloneable]
public class SelectableDropdownListElement : SelectableComponentUI
{
    [Configured] public SelectableComponent? parentDropDown;

    public void CloseList()
    {
        parentDropDown?.Enter(NavigationDirection.DOWN);
        parentDropDown?.Object.Get<Dropdown>()?.Close();
    }

    // Choosing destroys the list, and this line with it.
    protected override void OnClick(bool autoClick)
    {
        parentDropDown?.Enter(NavigationDirection.DOWN);
        base.OnClick(autoClick);
    }

    protected override void OnButtonDown(ActionType buttonType)
    {
        base.OnButtonDown(buttonType);
        if (buttonType == ActionType.Back)
            CloseList();
    }
}
