/*
 * Adapts a drop-down to the gamepad as the hub reports changes of control type and button presses.
 * One class steps the value while its control is selected, the other switches arrow, alignment and
 * layout; both undo their changes for any other control type.
 */
namespace Spare;

/// <summary>Steps through a drop-down's options with the shoulder buttons while it holds the focus.</summary>
public sealed class DropdownGamepadValueChanger : HubListener
{
    public Dropdown? dropdown;
    public SelectableComponent? selectableComponent;
    public List<SceneObject> hideInGamepadController = [];

    protected override void OnControlTypeChanged(ControllType type) =>
        hideInGamepadController.ForEach(o => o.SetActive(type != ControllType.CONTROLLER));

    protected override void OnControllerButtonDown(ActionType buttonType)
    {
        // The or belongs to the pattern, so the conditions after && hold for both buttons. Needing
        // an option keeps the modulus above zero. Stepping back adds count - 1 to avoid a
        // negative: with 4 options, 0 goes to 3, and forward from 3 gives 0.
        if (buttonType is ActionType.NextTab or ActionType.PrevTab && selectableComponent is { Selected: true }
            && dropdown is { Options.Count: > 0 and var count })
            dropdown.Value = (dropdown.Value + (buttonType == ActionType.NextTab ? 1 : count - 1)) % count;
    }
}

/// <summary>With a gamepad a drop-down loses its arrow and centres its text.</summary>
public sealed class ChangeDropdownOnGamepad : HubListener
{
    public SceneObject? arrow;
    public Label? label;
    public Rectangle? rectTransform, normalRectTransform, gamepadRectTransform;

    protected override void OnControlTypeChanged(ControllType type)
    {
        var isGamepad = type == ControllType.CONTROLLER;
        arrow?.SetActive(!isGamepad);
        label?.Align = isGamepad ? Align.MiddleCentre : Align.MiddleLeft;
        rectTransform?.CopyRectTransformValues(isGamepad ? gamepadRectTransform : normalRectTransform);
    }
}
