namespace Core;

/// <summary>A window that knows where the gamepad's focus belongs.</summary>
public interface IGamepadControl
{
    SelectableComponent? DefaultSelectableComponent { get; }
    SelectableComponent? LastSelectableComponent { get; }

    bool SelectDefaultSelectable();

    void RefreshSelectables();
}
