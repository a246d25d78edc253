namespace Engine;

/// <summary>Reports clicks and submits.</summary>
public class Button : Control, IPointerClick, ISubmit
{
    public event Action? Clicked;

    /// <summary>Somebody listens, so a press may do something.</summary>
    public bool IsHeard => Clicked is not null;

    public virtual void OnPointerClick(PointerArgs e)
    {
        if (IsClick(e))
            Press();
    }

    public virtual void OnSubmit(SelectArgs e) => Press();

    private void Press()
    {
        if (IsOn && IsInteractable())
            Guard.Run(Clicked, this);
    }
}
