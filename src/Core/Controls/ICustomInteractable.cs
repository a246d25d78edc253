namespace Core;

/// <summary>The states of a control, as its look changers get them.</summary>
public enum CustomInteractabiltySelectionState { Normal = 0, Highlighted = 1, Pressed = 2, Selected = 3, Disabled = 4 }

/// <summary>A control that can look and sound out of use while it still takes input; its owner decides what a click then does.</summary>
public interface ICustomInteractable
{
    bool CustomInteractable { get; set; }
    CustomInteractabiltySelectionState CustomSelectionState { get; }
}
