namespace Engine;

/// <summary>Reports clicks and submits.</summary>
public class Button : Control, IPointerClick, ISubmit
{
    public event Action? Clicked;

    public virtual void OnPointerClick(PointerArgs e)
    {
        if (e.Button == MouseButton.Left)
            Press();
    }

    public virtual void OnSubmit(SelectArgs e) => Press();

    private void Press()
    {
        if (IsOn && IsInteractable())
            Guard.Run(Clicked, this);
    }
}
