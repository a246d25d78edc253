namespace Core;

/// <summary>Reports left clicks and submits on its object, whether or not a control there takes them.</summary>
[Cloneable]
public class UIOnClickEventDetector : Component, IPointerClick, ISubmit
{
    public event Action<SceneObject>? OnClick;

    public void OnPointerClick(PointerArgs e)
    {
        if (e.Button == MouseButton.Left)
            fireOnClickEvent();
    }

    public void OnSubmit(SelectArgs e) => fireOnClickEvent();

    public void fireOnClickEvent() => OnClick?.Invoke(Object);
}
