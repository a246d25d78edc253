namespace Engine;

/// <summary>Everything that is loaded by path or name. What is missing comes back as none.</summary>
public static class Resources
{
    public static Template? Template(string path) => Templates.Find(path);
    public static string? Text(string path) => null;
    public static T? Data<T>(string path) where T : class => null;
    public static Atlas? Atlas(string name) => PictureFiles.Atlas(name);
    public static Sprite? Sprite(string atlas, string name) => Atlas(atlas)?.Get(name);
    public static Texture? Texture(string path) => PictureFiles.Texture(path);
    public static Clip? Clip(string path) => null;
    public static Font Font(string name) => new(name);
    public static Mesh? Mesh(string path) => PictureFiles.Mesh(path);
    public static void TrimUnused() { }
}
