namespace Spare;

/// <summary>What concerns all windows of the game screen at once.</summary>
public static class AllWindows
{
    extension(ViewController controller)
    {
        public bool HasCloseButton => (controller.view ?? controller.Object.Get<BaseMinimizedView>())?.closeButton is not null;
    }

    extension(ViewControllersManager_core manager)
    {
        /// <summary>Windows without a close button stay as they are.</summary>
        public void CloseAllWindows()
        {
            foreach (var controller in manager.viewControllers)
                if (Objects.Exists(controller) && controller.State != ViewState.CLOSED && controller.HasCloseButton)
                    controller.RequestClosing();
        }

        public bool CheckIfAllViewControllersAreNotNull() => manager.viewControllers.All(controller => controller.OrvaneNullCheck());
    }
}
