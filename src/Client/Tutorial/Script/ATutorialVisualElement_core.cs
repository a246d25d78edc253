namespace Client;

/// <summary>A guide on the screen, which steps find by its id: a dialog, an arrow, a highlight.</summary>
public abstract class ATutorialVisualElement_core : Component
{
    public abstract void Enable(bool animated);

    public abstract void Disable(bool animated);
}
