namespace Client;

/// <summary>Lets a tile or figure grow a little while the pointer or the focus is on its control.</summary>
public sealed class GrowsWhenPointed : Component, IPointerEnter, IPointerExit
{
    private const float Grown = 1.04f, Seconds = 0.2f;

    public Place Target { get; set; } = null!;

    public void OnPointerEnter(PointerArgs e) => GrowTo(Grown);

    public void OnPointerExit(PointerArgs e) => GrowTo(1);

    protected override void BecameInactive()
    {
        Tweens.KillAll(Target);
        Target.LocalScale = Vector3.One;
    }

    private void GrowTo(float scale)
    {
        Tweens.KillAll(Target);
        Tweens.Scale(Target, new Vector3(scale), Seconds);
    }
}
