namespace Client;

/// <summary>The gamepad on the game screen.</summary>
public sealed class GamepadSelectableController : Component
{
    public enum SelectableArea { Invalid, Cards, UpperPanel, Chat, PauseMenu, Window, Map, TogglesInCard, Nothing }
    public SelectableArea CurrentSelectableArea { get; set; } = SelectableArea.Cards;
    public bool IsFocusedOnMap() => CurrentSelectableArea == SelectableArea.Map;
    public bool IsChatVisable() => false;
    public bool WindowWithTabIsVisible() => false;
    public void FocusAtMap(bool saveLastState, bool actionOnMap, bool allowWindowArea) { }
    public void ResetSelection(bool loadLastState, bool actionOnMap) { }
    public void SetActionOnMap(bool actionOnMap) { }
    public void SelectCards() { }
    public void SelectWindow() { }
    public void SelectTogglesInCard() { }
    public void SelectNothing() { }
    public void SelectDefaultSelectable() { }
    public void focusOnArea(SelectableArea area) { }
    public void ShowGamepadConfrimButtonPressedImage() { }
    public void HideGamepadConfrimButtonPressedImage() { }
}
