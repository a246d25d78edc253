namespace Core;

/// <summary>Gives a control weight: it sinks under the pointer and springs back.</summary>
[Cloneable]
public sealed class PressFeel : Component, IPointerDown, IPointerUp
{
    [Configured] public float Depth { get; set; } = 0.03f;

    public void OnPointerDown(PointerArgs e)
    {
        if (e.Button == MouseButton.Left && Object.Get<Control>() is { } control && control.IsInteractable())
            Sink(1 - Depth, 0.06f, Ease.OutQuad);
    }

    public void OnPointerUp(PointerArgs e)
    {
        if (e.Button != MouseButton.Left)
            return;
        Sink(1, 0.22f, Ease.OutBack);
        // With a mouse, a clicked button looks like a hovered one: it shows no selection.
        EventSystem.Send(Object, EventKind.Deselect, new SelectArgs());
    }

    protected override void BecameInactive()
    {
        ValueTween.StopType(Object, "scale");
        Place.LocalScale = Vector3.One;
    }

    private void Sink(float scale, float seconds, Ease ease) => ValueTween.Scale(Object, new Vector3(scale), seconds, ease: ease);
}
