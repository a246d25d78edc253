/*
 * Gives a section an element's height, real or faked, and reports writes to it. The setter resizes
 * the rectangle and raises HeightChanged even while useFakeHeight makes the getter return
 * fakeHeight.
 */
namespace Spare;

/// <summary>Something in a foldable section that tells when its height changes.</summary>
public class FoldableLayoutElement_core : Component
{
    public bool useFakeHeight;
    public float fakeHeight;

    public event Action? HeightChanged;

    public float Height
    {
        get => useFakeHeight ? fakeHeight : Rect!.Size.Y;
        set
        {
            Rect!.SetSize(Axis.Y, value);
            HeightChanged?.Invoke();
        }
    }

    public virtual void Show(bool animate) => Object.SetActive(true);

    public virtual void Hide(bool animate) => Object.SetActive(false);
}
