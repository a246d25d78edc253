namespace Spare;

/// <summary>Tints the mesh on its object, whatever other objects share with it.</summary>
public sealed class PerInstanceColorChanger : Component
{
    public Color PerInstanceColor
    {
        get;
        set
        {
            field = value;
            Apply();
        }
    } = Color.White;

    protected override void BecameActive() => Apply();

    private void Apply() => Object.Get<MeshView>()?.Values.Set("_PerInstanceColor", PerInstanceColor);
}
