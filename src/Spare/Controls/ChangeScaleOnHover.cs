namespace Spare;

/// <summary>Lets its object grow a little while the pointer is over it.</summary>
public sealed class ChangeScaleOnHover : Component, IPointerEnter, IPointerExit
{
    private const float AnimationTime = 0.2f;

    public float normalSize = 0.6f, biggerSize = 0.63f;

    /// <summary>While it is set, the owner decides on the size.</summary>
    public bool IsSelected { get; set; }

    public void OnPointerEnter(PointerArgs e) => GrowTo(biggerSize);

    public void OnPointerExit(PointerArgs e) => GrowTo(normalSize);

    private void GrowTo(float size)
    {
        if (IsSelected)
            return;
        Tweens.KillAll(Place);
        Tweens.Scale(Place, new Vector3(size), AnimationTime);
    }
}
