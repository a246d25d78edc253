/*
 * Remembers the last color and paints it on the meshes and pictures listed at that moment; lists
 * assigned later take it on with the next SetMeshColor.
 */
namespace Core;

/// <summary>Gives several meshes and pictures of the world one tint.</summary>
public sealed class ChangeMeshColor_core : Component
{
    private Color _color = Color.White;

    public IReadOnlyList<MeshView> Renderers { get; set; } = [];
    public IReadOnlyList<WorldPicture> Pictures { get; set; } = [];

    public Color GetColor() => _color;

    public void SetMeshColor(Color color)
    {
        _color = color;
        foreach (var renderer in Renderers)
            if (Objects.Exists(renderer))
                renderer.Tint = color;
        foreach (var picture in Pictures)
            picture.Color = color;
    }

    /// <summary>
    /// Applies a color that was set earlier, or else white.
    /// </summary>
    protected override void Created() => SetMeshColor(_color);
}
