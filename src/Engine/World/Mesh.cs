namespace Engine;

/// <summary>A shape made of triangles.</summary>
public class Mesh(string name)
{
    public string Name { get; } = name;
}
