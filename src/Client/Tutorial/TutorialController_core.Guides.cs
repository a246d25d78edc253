namespace Client;

// How steps and states reach the guides of the scene.
public abstract partial class TutorialController_core
{
    /// <inheritdoc cref="TutorialID_core.Find"/>
    public static ATutorialVisualElement_core? GetVisualTutorialElement(string id) => TutorialID_core.Find(id);
}
