/*
 * Guides that only pass a call on: one switches a single object, the other hands the call to the
 * guides it holds, in the order in which they were added, so that a caller can treat a group as
 * one guide.
 */
namespace Client;

/// <summary>A guide that shows and hides an object; with a fade where the object can be animated.</summary>
public sealed class TutorialEnableDisableGameObject_core : ATutorialVisualElement_core
{
    private const float FadeTime = 0.4f;

    public SceneObject objectToDisable { get; set; } = null!;

    public override void Enable(bool animated) => Switch(true, animated);

    public override void Disable(bool animated) => Switch(false, animated);

    private void Switch(bool visible, bool animated)
    {
        // Without a layout there is nothing to fade, so the object switches at once, whatever the
        // caller asked for.
        if (objectToDisable.Get<AnimatedLayout>() is not { } layout)
        {
            objectToDisable.SetActive(visible);
            return;
        }

        // A fade that still runs would work against the new one.
        layout.Cancel();
        if (visible)
            layout.GroupAlpha = 0;
        AnimationHelper_core.FadeAnimatedLayoutGroup(layout, FadeTime, visible, animating: animated);
    }
}

/// <summary>Several guides under one id.</summary>
public sealed class TutorialVisualElementsArray_core : ATutorialVisualElement_core
{
    private readonly List<ATutorialVisualElement_core> _elements = [];

    public void AddElement(ATutorialVisualElement_core element) => _elements.Add(element);

    public override void Enable(bool animated) => _elements.ForEach(element => element.Enable(animated));

    public override void Disable(bool animated) => _elements.ForEach(element => element.Disable(animated));
}
