namespace Core;

/// <summary>Gives several meshes one tint.</summary>
public sealed class ChangeMeshColor_core : Component
{
    private Color _color = Color.White;

    public IReadOnlyList<MeshView> Renderers { get; set; } = [];

    public Color GetColor() => _color;

    public void SetMeshColor(Color color)
    {
        _color = color;
        foreach (var renderer in Renderers)
            if (Objects.Exists(renderer))
                renderer.Tint = color;
    }

    protected override void Created() => SetMeshColor(_color);
}
