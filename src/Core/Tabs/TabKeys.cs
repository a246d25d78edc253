namespace Core;

/// <summary>Lets the shoulder buttons leaf through the tabs on its object while their window can be used.</summary>
public sealed class TabKeys : HubListener
{
    protected override void OnControllerButtonDown(ActionType buttonType)
    {
        if (Object.Get<TabsView>() is { } view && view.tabs.Exists(tab => tab.button?.IsInteractable() == true))
            view.onControllerButtonDown(buttonType);
    }
}
