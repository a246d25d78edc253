namespace Spare;

/// <summary>A picture of what is in each pack. They lie in this program, because the game never shows them.</summary>
public static class PackPictures
{
    public static Sprite? Find(SkirmoraDLC pack)
    {
        using var file = typeof(PackPictures).Assembly.GetManifestResourceStream($"Packs/{pack}.jpg");
        if (file is null)
            return null;
        using var bytes = new MemoryStream();
        file.CopyTo(bytes);
        return Texture.FromBytes(bytes.ToArray())?.ToSprite();
    }
}
